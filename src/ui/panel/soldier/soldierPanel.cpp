/*
 * Shows the player's soldiers by category, three rows to a page, with buttons to recruit, enlarge,
 * strengthen or activate a kind, and a daily chest. Answers gather in _owned, while _told
 * remembers which categories have been heard of; the rows are filled from _owned for the open tab.
 * Replies about recruiting and enlarging go through change(), those about strengthening and
 * exchanging ask for the category again. Activation may use kinds of other categories, so
 * exchange() first asks for those not yet in _told, then opens the exchange window.
 */
#include "base/number.h"
#include "globals/globalVarData.h"
#include "manager/link/link.h"
#include "net/message/commander.h"
#include "ui/kit/actionCard.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/soldier/soldierViews.h"
#include "util/colorUtil.h"
#include "util/soldierUtil.h"

namespace {

class SoldierContentItem final : public View {
public:
    SoldierContentItem() {
        inset({0, 0, 660, 120});
        _head = put(make<SoldierHead>(), {4, 4});
        _figures = text({.at = {120, 10}, .width = 420, .leading = 7});
        // The buttons stand 37 apart at 8, 45 and 82; the prices at 14 and 51 sit 6 below the tops
        // of the first two.
        for (size_t i = 0; i < _prices.size(); ++i)
            _prices[i] = text({.at = {430, 14 + 37.0 * double(i)}, .width = 124, .align = "right"});
        const auto add = [this](double y, std::string_view label, Call press) {
            return button({.at = {560, y}, .background = ButtonUtil::MiddleYellow, .label = label}, std::move(press));
        };
        _produce = add(8, "Chiêu Mộ", [this] { send(CG_Soldier_ProduceMessage{_soldier.code()}); });
        _expand = add(45, "Mở Rộng", [this] { send(CG_Soldier_ExpandMessage{_soldier.code()}); });
        // The arguments follow the order of SoldierUpgradePanel::show(): experience, experience
        // needed, code, souls.
        _strengthen = add(82, "Cường Hóa", [this] {
            Link{.panel = 393}(_soldier.point, soldierExpNeeded(*_soldier.soldierTemp), _soldier.code(), _soldier.soul);
        });
        // Shares its place with _expand; update() shows that one for active kinds and this one for
        // inactive ones, so the two never overlap.
        _activate = add(45, "Kích Hoạt", [this] { exchange(_soldier); });
    }

    void update(const SoldierVo& soldier) {
        // Kept as a copy because the buttons read it when pressed, after the caller's reference
        // may have gone.
        _soldier = soldier;
        const auto& kind = *soldier.soldierTemp;
        _head->updata(soldier);
        ColorUtil::greyUnless(soldier.isActive(), *_head);
        _figures->myHtmlText(StringUtil::join(
            {soldier.isActive() ? labelValueHtml("Số lượng: ", substitute("{0} / {1}", {soldier.num, soldier.max}))
                                : Ink::off("Chưa kích hoạt"),
             labelValueHtml("Công: ", soldier.attackTotal()) + labelValueHtml("    Sinh lực: ", soldier.hpTotal()) +
                 labelValueHtml("    Thủ: ", soldier.defenseTotal()),
             labelValueHtml("Mỗi lính cho tướng: ", kind.heroAddStr()),
             labelValueHtml("Thống lĩnh cần: ", kind.costAbility)},
            "<br>"));
        for (const auto& one : {_produce, _expand, _strengthen}) one->visible = soldier.isActive();
        _produce->enable(soldier.num < soldier.max);
        tooltip(*_produce, "Chiêu mộ đến khi đầy");
        tooltip(*_expand, "Tăng sức chứa");
        // The price is for filling up in one go: 30 of 50 at a cost of 10 gives 20 * 10 = 200. A
        // full kind shows no price.
        const int missing = soldier.max - soldier.num;
        _prices[0]->myHtmlText(missing > 0 ? priceHtml({Prize::CURRENCY, kind.moneyType, kind.cost * missing}) : "");
        _prices[1]->myHtmlText(soldier.isActive() ? Ink::gold(substitute("{0} Vàng", {kind.costGold})) : "");
        _activate->visible = !soldier.isActive() && kind.activeSoldierItem;
    }

    // Must be set before the button can be pressed, as calling an empty std::function throws.
    std::function<void(const SoldierVo&)> exchange;

private:
    SoldierVo _soldier;
    Ref<SoldierHead> _head;
    Ref<GameTextField> _figures;
    std::array<Ref<GameTextField>, 2> _prices;  // of the first two buttons
    Ref<Button> _produce, _expand, _strengthen, _activate;
};

// The player's kinds of soldiers by category, and a free chest each day.
class SoldierPanel final : public DropInPanel {
public:
    SoldierPanel()
        : DropInPanel({.panelId = 361, .size = {720, 560}, .picture = "panel_bg", .title = "soldier_titleWord"}, 14) {}

    void askAnew() override {
        _tabs->askAgain();
        send(CG_CommanderAbility_ListMessage{});  // soldiers strengthened unheard strengthen heroes too
    }
    void clear() override {
        _tabs->reset();
        // Both are emptied together: a category left in _told without its soldiers in _owned would
        // make exchange() offer nothing instead of asking.
        _owned.clear();
        _told.clear();
        _rows->show(std::vector<SoldierVo>());
    }

    void updateSoldier(const GC_Soldier_InfosMessage& list, const CG_Soldier_InfosMessage& asked) {
        _told.insert(asked.value);
        // Drops the old entries of this category first, so kinds absent from the new list do not
        // linger. If 21 and 22 are held beside 11 of another category, and 22 and 23 are told,
        // then 11, 22 and 23 remain.
        std::erase_if(_owned, [&asked](const auto& own) { return own.second.soldierTemp->type == asked.value; });
        auto told = SoldierUtil::soldiersOf(list);
        // merge() moves in only the codes that told lacks, so a fresh entry wins over an old one.
        told.merge(_owned);
        _owned = std::move(told);
        // The list is stored whichever tab is open, since exchange() needs it; only the chest and
        // the rows depend on the open tab.
        if (asked.value != _tabs->category()) return;
        _chest->visible = list.chest == 1;
        showKinds();
    }
    void updateSoldierMax(const GC_Soldier_ExpandMessage& kind) {
        change(kind.code, [&kind](SoldierVo& soldier) {
            soldier.max = kind.max;
            soldier.expandLevel = kind.expandLevel;
        });
    }
    void updateSoldierCurrent(const GC_Soldier_ProduceMessage& kind) {
        change(kind.code, [&kind](SoldierVo& soldier) { soldier.num = kind.num; });
    }
    // Reads nothing from the reply: the fresh figures come with the list, through updateSoldier().
    template <class Reply>
    void updateStrengthen(const Reply&) {
        _tabs->askAgain();
    }
    void getGiftAwardSuccess(const GC_Soldier_DayAwardMessage&) {
        AutoTip::claimed();
        _chest->visible = false;
    }

private:
    void initChildUI() override {
        _tabs = put(make<SoldierTabs>([this] { _rows->show(std::vector<SoldierVo>()); }), {30, 62});
        const auto row = [this] {
            const auto made = make<SoldierContentItem>();
            made->exchange = [this](const SoldierVo& target) { exchange(target); };
            return made;
        };
        const CellGrid grid{.rows = 3, .step = {0, 124}, .pager = Point{282, 374}, .leastPages = 0};
        _rows = put(make<PagedCells<SoldierContentItem>>(grid, row), {30, 98});
        text({.at = {30, 506}, .width = 300, .color = Ink::gold, .size = 11})
            ->mytext("mỗi ngày miễn phí 1 Rương Quân Bị Binh Sĩ");
        text({.at = {340, 506}, .width = 350, .color = Ink::faint, .size = 11, .align = "right", .leading = 1})
            ->myHtmlText(
                "Binh Sĩ tối đa cấp 20, tiếp tục tăng cấp sẽ tăng độ<br>Trưởng Thành, nhưng 0 tăng thuộc tính Tướng "
                "Lĩnh");

        _chest = put(make<View>(), {600, 14});
        _chest->clip({"giftBg", "polySoul"}, {34, 34})->mouseEnabled = false;
        const auto gift = _chest->put(make<GiftItem>(), {});
        gift->setIconPng(GlobalVarData.soldierAwardID, GiftItem::gift);
        gift->setBgVisible(false);
        gift->scale(0.8);
        _chest->picture("soldier_giftBoxWord", {-4, 60});
        _chest->handCursor = true;
        _chest->visible = false;
        _chest->onClick([] { send(CG_Soldier_DayAwardMessage{}); });
    }

    bool isShown(const SoldierVo& soldier) const { return soldier.soldierTemp->type == _tabs->category(); }
    // A code not in _owned is ignored; a kind of another tab is changed, but the rows are left
    // alone.
    void change(int code, const std::function<void(SoldierVo&)>& by) {
        const auto own = _owned.find(code);
        if (own == _owned.end()) return;
        by(own->second);
        if (isShown(own->second)) showKinds();
    }
    void showKinds() { _rows->show(SoldierUtil::getSoldierDataByType(_tabs->category(), _owned), Refill::samePage); }

    void exchange(const SoldierVo& target) {  // maybe for soldiers of a category that he has not looked at yet
        // Asks for one unheard category at a time and starts over after the answer, until none is
        // left. This ends only because updateSoldier() puts the answered category into _told. The
        // target is captured by value, as the row it came from may be refilled meanwhile.
        for (const auto& code : target.soldierTemp->activeSoldierList)
            if (const auto* const kind = soldierData().find(toInt(code)); kind && !_told.contains(kind->type))
                return send(CG_Soldier_InfosMessage{kind->type}, shown, {.done = [this, target] { exchange(target); }});
        Link{.panel = 461}(target, offersFor(target));
    }
    // Follows the order of activeSoldierList and skips kinds that are not owned or have no
    // soldiers. The result may be empty, which the exchange window allows for.
    std::vector<SoldierVo> offersFor(const SoldierVo& target) const {
        std::vector<SoldierVo> offers;
        for (const auto& code : target.soldierTemp->activeSoldierList)
            if (const auto own = _owned.find(toInt(code)); own != _owned.end() && own->second.num > 0)
                offers.push_back(own->second);
        return offers;
    }

    std::map<int, SoldierVo> _owned;
    std::set<int> _told;  // the categories that these are of
    Ref<SoldierTabs> _tabs;
    Ref<PagedCells<SoldierContentItem>> _rows;
    Ref<View> _chest;
};
const PanelEntry<SoldierPanel> entry{"soldierPanel"};
const ReplyTo<&SoldierPanel::updateSoldier> onSoldiers;
const ReplyTo<&SoldierPanel::updateSoldierMax> onExpanded;
const ReplyTo<&SoldierPanel::updateSoldierCurrent> onProduced;
const ReplyTo<&SoldierPanel::updateStrengthen<GC_Soldier_StrengthenMessage>> onStrengthened;
const ReplyTo<&SoldierPanel::updateStrengthen<GC_SOLDIER_EXCHANGEMessage>> onExchanged;
const ReplyTo<&SoldierPanel::getGiftAwardSuccess> onChest;

}  // namespace
