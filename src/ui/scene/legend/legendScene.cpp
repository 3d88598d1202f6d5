/*
 * Shows one hero with the legend item he wears and opens the panels that work on such items.
 * show() receives the heroes and chooses one; choose() redraws everything for him and asks the
 * server for his details. Replies about items come back through listed(), informed(), paid() and
 * changed(), which redraw from LegendUtil and, where the reply carries money, the counters too.
 * _hero decides whose data is drawn, and the card holds the worn item that the buttons act on.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "manager/link/equipment.h"
#include "manager/link/home.h"
#include "manager/tooltipManager.h"
#include "net/message/legend.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroItem.h"
#include "ui/scene/legend/legendCells.h"
#include "ui/scene/legend/legendHero.h"
#include "ui/scene/legend/legendRules.h"
#include "util/legendUtil.h"

namespace {

using namespace LinkManager;

class LegendHeadItem final : public View {
public:
    LegendHeadItem(const HeroRef& chosen, std::function<void(const HeroRef&)> choose) : _chosen(chosen) {
        // Hands over a copy of the reference: choosing redraws the heads, this one included, while
        // the hero passed in is still being read.
        _head = put(make<HeroItem>([choose](HeroItem& head) { choose(HeroRef(head.data())); }), {});
    }
    void update(const HeroRef& hero) {
        _head->update(hero);
        _head->selected(hero == _chosen);
    }
    void clear() {
        _head->clear();
        _head->selected(false);
    }

private:
    // Refers to the scene's own _hero, so a redrawn head compares itself with the present choice.
    // The referred variable must outlive the head.
    const HeroRef& _chosen;
    Ref<HeroItem> _head;
};

// One hero with the legend item that he wears, and the ways to all that can be done with such items.
class LegendScene final : public Scene, public Shows<std::vector<HeroRef>, Long, int> {
public:
    void enter() override {
        // The card exists once the page is built, and later visits reuse the page.
        if (_card) return;
        sceneGround(*this, "legend_bg", "");
        View& page = *put(make<View>(), {Global.STAGE_MOVECENTER(), 0});
        buildHero(page);
        buildItem(page);
        buildMenu(page);
    }
    void clear() override {
        _name->text("");
        TooltipManager::closeTip();
        // Empties the head cells only; _heroes stays as it is.
        _heads->show(std::vector<HeroRef>{});
    }

    // Needs the page built by enter(), since it fills the heads and the name.
    void show(std::vector<HeroRef> heroes, Long heroId, int cameFrom) override {
        _heroes = std::move(heroes);
        _cameFrom = cameFrom;
        auto found = std::ranges::find(_heroes, heroId, [](const HeroRef& hero) { return hero->id; });
        // A hero who is not in the list gives way to the first one; an empty list ends the call.
        if (found == _heroes.end()) found = _heroes.begin();
        if (found == _heroes.end()) return;
        // Forgets the last choice, because choose() ignores the hero already chosen and would
        // otherwise skip the redraw when the same one is shown again.
        _hero = {};
        choose(*found);
        _heads->reveal(size_t(found - _heroes.begin()));
    }
    Long curHeroId() const { return _hero ? _hero->id : Long{}; }

    void listed(const GC_LegendEquip_ListMessage&) {
        updataData();
        // The list carries no money here, so the details are asked for as well; their reply fills
        // the counters.
        if (_hero) send(CG_LegendEquip_GetInfoMessage{LegendOp::QUERY, _hero->id});
    }
    void informed(const GC_LegendEquip_GetInfoMessage& info) {
        // Drops the answer for a hero whom the player has left meanwhile, or his amounts would
        // stand under another name.
        if (info.heroId == curHeroId()) paid(info);
    }
    // Serves every reply that has a money field.
    template <class Reply>
    void paid(const Reply& reply) {
        updataCost(reply.money);
        updataData();
    }
    // Serves putting on and taking off, where only the item is redrawn and the counters keep their
    // amounts.
    template <class Reply>
    void changed(const Reply&) {
        updataData();
    }

private:
    void buildHero(View& page) {
        page.inset({325, 70, 320, 380});
        _name =
            page.text({.at = {325, 80}, .width = 320, .color = Ink::gold, .size = 16, .bold = true, .align = "center"});
        _figure = page.put(make<View>(), {485, 320});
        _figure->handCursor = true;
        page.inset({180, 456, 620, 140});
        const CellGrid grid{
            .columns = 5,
            .step = {100, 0},
            .empty = EmptyCell::cleared,
            .pager = Point{-50, 32},
            .pagerLook = {.gap = 550, .label = false, .left = "legend_leftArrow", .right = "legend_rightArrow"}};
        const auto head = [this] { return make<LegendHeadItem>(_hero, [this](const HeroRef& hero) { choose(hero); }); };
        _heads = page.put(make<PagedCells<LegendHeadItem>>(grid, head), {246, 464});
    }
    void buildItem(View& page) {
        page.inset({10, 70, 308, 380});
        _card = page.put(make<LegendCard>(std::array<std::string_view, 4>{"Cộng hưởng: ", "Công: ", "Tốc: ", "S.Lực: "},
                                          [this](const LegendRef&) { toLegendBagPanel(curHeroId()); }),
                         {22, 84});
        (_description = page.text({.at = {22, 204}, .width = 284, .color = Ink::faint}))->mytext("Mô tả");
        (_star = page.text({.at = {22, 268}, .color = Ink::gold}))->mytext("Cấp sao: ");
        _elements = page.put(make<LegendElements>(), {22, 294});
        page.inset({652, 70, 320, 380});
        // Following worn() without a test is sound here: a row takes a press only if it has an
        // inscription, and updataData() fills rows and card from the same item.
        const auto inscribe = [this](const LegendMwBean& row) { tolegendInscriptionPanel(row.index, *worn()); };
        _rows = page.put(make<LegendMwRows>(LegendMwItem::SCENE, "Chưa mở", inscribe), {662, 84});
        page.text({.at = {652, 342}, .width = 320, .color = Ink::faint, .align = "center"})
            ->mytext("Hoạt động reset 0:00 thứ 2 hàng tuần!");
        _repair = page.button({.at = {826, 396}, .background = "legend_needRepairBtn"}, [this] {
            send(CG_LegendEquip_GetInfoMessage{LegendOp::ACT, curHeroId()});
        });
        _repair->visible = false;
        page.inset({10, 14, 470, 42});
        for (const char* icon : {"legend_icon1", "legend_icon1", "legend_icon3"}) {
            // The number of amounts so far gives the place: 22, 174 and 326. The amount must
            // therefore be added last in each round.
            const auto counter =
                _counters.emplace_back(page.put(make<View>(), {22 + 152.0 * double(_amounts.size()), 21}));
            counter->picture(icon);
            _amounts.push_back(counter->text({.at = {34, 4}, .bold = true}));
        }
    }
    void buildMenu(View& page) {
        const auto word = [&page](int number, Point at, Call press) {
            page.button({.at = at, .word = "legend_word" + std::to_string(number), .background = "legend_btn"}, press);
        };
        // A heroCode of 0 tells the panel that no hero is chosen.
        word(1, {500, 18}, [this] { tolegendForgingPanel(_hero ? _hero->heroCode : 0); });
        word(2, {596, 18}, [] {
            if (UserData.legendList.empty())
                AutoTip::addItem("没有可以炼化的装备");
            else
                tolegendArtificePanel(UserData.legendList);
        });
        word(3, {692, 18}, [] { tolegendExtendsPanel(); });
        word(4, {788, 18}, [this] {
            if (_hero) tolegendRefineEquipPanel(_hero->id);
        });
        word(5, {22, 396}, withItem(toLegendLevelUpPanel));
        word(6, {118, 396}, withItem(toLegendStarLvPanel));
        // An item without inscriptions gets a hint in place of the panel.
        word(7, {716, 396}, withItem([](const LegendVo& item) {
                 if (item.mwList.empty())
                     AutoTip::addItem("星力到达1级时解锁镌刻功能");
                 else
                     toLegendEngravePanel(item);
             }));
        page.button({.at = {214, 396}, .background = "legend_changeBtn"}, [this] {
            if (worn()) send(CG_LegendEquip_PutOffMessage{curHeroId()});
        });
        page.ruleButton({.at = {60, 500}, .background = "legend_helpBtn"}, "legend_rule", 9);
        page.button({.at = {830, 496}, .background = "legend_makeBtn"}, [] {
            Link{.load = {"LegendEquip1Assets", "LegendEquipEffect"}, .panel = 1052}();
        });
        page.button({.at = {926, 14}, .background = "legend_close"}, [this] {
            // Read at the press, so the way back follows the latest show(), although the button is
            // built once.
            if (_cameFrom == HOME)
                backToMainScene();
            else
                toMainTownScene();
        });
    }
    Call withItem(std::function<void(const LegendVo&)> go) {
        // The worn item is looked up at each press, not when the menu is built, so the button
        // follows every change of hero or item.
        return [this, go] {
            if (worn())
                go(*worn());
            else
                AutoTip::addItem("未穿戴传说装备");
        };
    }
    const LegendRef& worn() const { return _card->item->data(); }

    void choose(const HeroRef& hero) {
        // A second press on the same head sends no new query.
        if (!hero || hero == _hero) return;
        // Must precede the redraw of the heads, which compare themselves with _hero to mark the
        // chosen one.
        _hero = hero;
        _heads->show(_heroes, Refill::samePage);
        // Set before the query goes out, because updataCost() puts this name into a tooltip when
        // the answer arrives.
        _name->mytext(hero->name);
        showFigure(*hero);
        updataData();
        send(CG_LegendEquip_GetInfoMessage{LegendOp::QUERY, hero->id});
    }

    void showFigure(const HeroVo& hero) {
        _figure->removeChildren();
        if (!std::ranges::count(ConstantType.SUPER_HERO_CODE_ARR, hero.heroCode))  // only those have one
            return _figure->put(make<SWFLoader>(ResourcePath.getHeroUrl(hero.imgKey)), {-108, -150})->scale(1.5);
        const std::string code = std::to_string(hero.heroCode);
        const auto figure = _figure->clip({"SuperHero" + code, "towerHero" + code});
        figure->scale(2);
        figure->gotoAndPlay("stand");
    }

    void updataData() {
        // Without a hero the id is zero. A null item is allowed below: the card and elements go
        // blank, no row is unlocked and the repair button hides.
        const LegendRef item = LegendUtil::wornBy(curHeroId());
        _card->update(item);
        _description->myHtmlText(item ? item->des : "未穿戴装备");
        _star->mytext("星力等级：" + (item ? std::to_string(item->starLv) : ""));
        _elements->update(item);
        _rows->update(item, item ? LegendRules::unlockedRows(item->starLv) : 0);
        _repair->visible = item && LegendRules::isNeedRepairEquip(*item);
    }
    void updataCost(const LegendMoney& money) {
        // General and exclusive amounts are added up for UserData, while the counters show them
        // apart.
        UserData.currentMoney = money.general.number() + money.exclusive.number();
        UserData.specialItem = money.special;
        const std::string amounts[]{money.general.text(), money.exclusive.text(), std::to_string(money.special)};
        // The order of the texts must match that of the amounts and of the counters built in
        // buildItem().
        const std::string tips[]{
            "陨金<br>通用类型<br>英雄战吕布、家族活跃获得<br>共鸣、星力、铭文、镌刻、继承所需物品，所有武将可用",
            "陨金<br>专属类型<br>提炼专属装备、回收专属传说装备获得<br>共鸣、星力、铭文、镌刻、继承所需物品，仅" +
                _name->text() + "可用",
            "星纹钢<br>通用类型<br>通过活动获得<br>第3、5条铭文专用物品"};
        for (size_t i = 0; i < _counters.size(); ++i) {
            _amounts[i]->mytext(amounts[i]);
            tooltip(*_counters[i], tips[i]);
        }
    }

    static constexpr int HOME = 1;  // the scene of the home battlefield
    std::vector<HeroRef> _heroes;
    HeroRef _hero;
    int _cameFrom = 0;
    Ref<PagedCells<LegendHeadItem>> _heads;
    Ref<View> _figure;
    Ref<LegendCard> _card;
    Ref<LegendElements> _elements;
    Ref<LegendMwRows> _rows;
    Ref<GameTextField> _name, _description, _star;
    Ref<Button> _repair;
    std::vector<Ref<View>> _counters;
    std::vector<Ref<GameTextField>> _amounts;
};
const SceneEntry<LegendScene> entry{SceneType.LEGEND_MAIN_SCENE};
const ReplyTo<&LegendScene::listed> onList;
const ReplyTo<&LegendScene::informed> onInfo;
const ReplyTo<&LegendScene::changed<GC_LegendEquip_PutOnMessage>> onPutOn;
const ReplyTo<&LegendScene::changed<GC_LegendEquip_PutOffMessage>> onPutOff;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_RecoverMessage>> onRecovered;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_RefineMessage>> onSmelted;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_ResonateMessage>> onResonance;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_StarOptMessage>> onStar;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_InscriptionMessage>> onInscription;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_EngraveMessage>> onEngraving;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_InheritMessage>> onInheritance;
const ReplyTo<&LegendScene::paid<GC_LegendEquip_RecoverOptMessage>> onRefined;

}  // namespace

// Follows the scene's choice, so callers should ask again after the player may have picked another
// head.
Long legendHeroId() { return scene<LegendScene>().curHeroId(); }
