/*
 * Draws a window of four tabs that raise a horse's level, raise its stars, or pass stars or level
 * on to another horse. Each tab has a module that lists the player's horses, previews the chosen
 * one and sends the request. Replies come in through the ReplyTo constants at the end, and the
 * panel then fills the module in view again from UserData, so a result shows once the server has
 * answered. HorseBench holds what levelling and inheriting share, a chosen horse plus picked
 * others; raising stars uses up items, so its module builds on WorkBench directly.
 */
#include "data/horse.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "net/message/horse.h"
#include "ui/kit/ask.h"
#include "ui/kit/hangingPanel.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/kit/workBench.h"
#include "ui/panel/equip/workMeans.h"
#include "ui/panel/horseSystem/horseOneKeySurePanel.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/horseUtil.h"

namespace {

// A horse without a codeId, or one on the list of those that cannot be raised, is refused.
bool canGrow(const EquipVo& horse) {
    return horse.codeId && !std::ranges::count(ConstObject.noUpHorseCodeIdList, horse.codeId);
}
Prize asPrize(const EquipVo& horse) { return {2, horse.codeId, 0}; }

// Builds the preview lines by working out the horse's figures afresh from its template at the
// given level and star. A figure that stays the same is shown once, one that changes as a pair:
// level 5 going to 6 reads "5 → 6". Passing the horse's own level and star therefore gives plain
// current values.
std::vector<GrowthLine> growth(const EquipVo& horse, int level, int star, bool inStars) {
    const Attributes now = horse.figures, next = equipFigures(*horse.tempData, {level, star});
    const auto line = [](const char* label, int64_t from, int64_t to) {
        return GrowthLine{label, from == to ? std::to_string(from) : substitute("{0} → {1}", {from, to}), double(from)};
    };
    return {inStars ? line("Sao", horse.starLevel, star) : line("Cấp", horse.level, level),
            line("Công", now.attackDisplay(), next.attackDisplay()), line("Tốc", now.speed, next.speed),
            line("Phạm vi", now.range, next.range), line("Sinh lực", now.hpDisplay(), next.hpDisplay())};
}

// The first horse that the player presses is worked on; those that he presses then are used for it.
class HorseBench : public WorkBench {
protected:
    using WorkBench::WorkBench;
    // The two rules that a subclass sets: leads() says which horse may be chosen first, follows()
    // which may be picked after it. follows() is asked only while a horse is chosen, so it may
    // read chosen().
    virtual bool leads(const EquipVo& horse) const { return canGrow(horse); }
    virtual bool follows(const EquipVo&) const = 0;
    // Adds to the others by default; a subclass that wants just one replaces them instead.
    virtual void picked(const EquipRef& horse) { others.push_back(horse); }
    std::vector<EquipRef> others;

    std::vector<WorkMaterial> othersAsMaterials() const {
        std::vector<WorkMaterial> all;
        for (const auto& horse : others) all.push_back({.prize = asPrize(*horse), .piece = horse});
        return all;
    }

private:
    // The chosen horse is tested by leads() again, not by follows(), so it stays acceptable and
    // can be pressed to drop the choice. A horse already among the others is refused, which keeps
    // it from being counted twice.
    bool takes(const EquipVo& horse) const override {
        if (!chosen() || chosen().get() == &horse) return leads(horse);
        return follows(horse) && !std::ranges::count(others, &horse, [](const EquipRef& one) { return one.get(); });
    }
    void clicked(const EquipRef& horse) override {
        // Listing the same pieces anew drops the choice.
        if (horse == chosen()) return list(pieces());
        if (!chosen()) return WorkBench::clicked(horse);
        picked(horse);
        renew();
    }
    // The others were picked to suit the chosen horse, so they go when it does.
    void unchosen() override { others.clear(); }

public:
    // Refills the list and then restores the picks. They are matched by id, since the new list may
    // hold other objects for the same horses, and each must pass takes() again: one that was used
    // up or no longer fits is left out.
    void update(const std::vector<EquipRef>& horses, Refill refill) {
        // A copy, because list() can end the choice, and unchosen() empties others.
        const std::vector<EquipRef> before = others;  // some perhaps picked while the answer was on its way
        list(horses, refill);
        if (!chosen()) return;
        for (const auto& one : before)
            for (const auto& horse : pieces())
                if (horse->id == one->id && takes(*horse)) others.push_back(horse);
        renew();
    }
};

// Feeds the picked horses to the chosen one for experience. Feeding sends the ids of the others,
// while the batch action hands only the chosen horse's id to another panel.
class HorseUpLevelModule final : public HorseBench {
public:
    HorseUpLevelModule()
        : HorseBench(
              {.table = {"Ngựa dùng để cường hóa",
                         "Chọn ngựa cần cường hóa, rồi chọn những con làm nguyên liệu. Nhấn lại nó để bỏ chọn."}}) {
        _feed = table->action({.label = "Cường Hóa"}, [this] { feed(); });
        table->action({.label = "Hàng Loạt"}, [this] { LinkManager::toHorseStrongBatchPanel(chosen()->id); });
    }

private:
    // Food may be a horse that cannot itself be raised, but it must not belong to a hero.
    bool follows(const EquipVo& horse) const override { return horse.codeId && horse.heroId.isZero(); }
    void preview(const EquipVo& horse) override {
        const auto* step = horseExpData().find(horse.level);
        // With no experience step for this level the horse is at its highest, and bool(step) adds
        // 0, so the figures show without arrows. At level 5 with a step, the preview is for level
        // 6.
        table->changes(growth(horse, horse.level + bool(step), horse.starLevel, false));
        if (!step) return table->status("Đã đạt cấp tối đa");
        int64_t gain = 0;
        // Counts what each horse's template gives, not the experience that horse has gathered.
        // Three horses worth 100 each show as "+300 (3 ngựa)".
        for (const auto& food : others) gain += food->tempData->horseExp;
        table->materials(othersAsMaterials());
        table->status(substitute("Kinh nghiệm: {0}/{1}", {horse.exp, step->exp}) +
                      (others.empty() ? "" : Ink::gain(substitute("  +{0} ({1} ngựa)", {gain, others.size()}))));
        // The table is ready with the chosen horse alone, since the batch action needs no others;
        // feeding needs at least one.
        table->ready(true);
        _feed->enable(!others.empty());
    }
    void feed() {
        // Built before the question is asked and captured by value, so what is sent is what the
        // player was asked about, even if the picks change meanwhile.
        const CG_improveHorseMessage request{.id = chosen()->id, .used = idsOf(others)};
        const std::string loss = trainedLoss("Ngựa đã huấn luyện", others);
        // No loss text means that there is nothing to confirm.
        if (loss.empty()) return send(request);
        confirmThen(lifeAround(*this), loss, [this, request] { send(request, wholeRun(), {.until = rest()}); });
    }
    Ref<Button> _feed;
};

// Raises the chosen horse by one star, either for items or at once for a price. The needed items
// show as soon as a horse is chosen, and the amounts held follow when the server answers, which
// also settles whether the raise button is enabled.
class HorseUpStarModule final : public WorkBench {
public:
    HorseUpStarModule() : WorkBench({.table = {.note = "Chỉ danh mã mới thăng sao được."}}) {
        _raise = table->action({.label = "Thăng Sao"}, [this] { send(CG_horse_starMessage{chosen()->id}); });
        table->action({.label = "Thăng Nhanh"}, [this] { buyStar(); });
    }
    void update(const std::vector<EquipRef>& horses, Refill refill) { list(horses, refill); }
    // Lays the amounts held beside the amounts needed. An item that the reply does not name stays
    // at 0. A horse must be chosen, since cost() reads it; the panel checks that before calling.
    void showHeld(const std::vector<Prize>& held) {
        std::vector<WorkMaterial> materials;
        for (const Prize& need : cost().materialList) {
            materials.push_back({need, 0});
            for (const Prize& one : held)
                if (one.itemType == need.itemType && one.itemId == need.itemId) materials.back().held = one.itemNum;
        }
        _raise->enable(table->materials(materials));
    }

private:
    // Requiring an entry in the material table is what lets cost() use its lookup without a check.
    bool takes(const EquipVo& horse) const override {
        return canGrow(horse) && horseUpStarMaterialData().has(horse.codeId);
    }
    const HorseUpStarMaterial& cost() const { return *horseUpStarMaterialData().find(chosen()->codeId); }
    void preview(const EquipVo& horse) override {
        const bool isHighest = horse.starLevel >= ConstObject.HORSE_HIGH_STAR;
        // Adds one star below the highest and none at it: 3 stars preview 4, while a horse at the
        // top shows its present figures.
        table->changes(growth(horse, horse.level, horse.starLevel + !isHighest, true));
        if (isHighest) return table->status("Đã đạt cấp sao tối đa");
        table->ready(true);
        std::vector<WorkMaterial> materials;
        for (const Prize& need : cost().materialList) materials.push_back({need});
        table->materials(materials);
        // The answer comes back through HorseStrongPanel::materials() to showHeld().
        send(CG_HorseStar_Material_StatusMessage{horse.id});
    }
    void buyStar() {
        const BagItemVo item = EquipUtil::getBagItemVo(cost().oneKeyUpCost);
        // The id is captured now, so agreeing raises the horse that was chosen when the question
        // appeared.
        askHorseOneKey(substitute("Dùng {0} {1} và {2} Vàng để thăng một sao?",
                                  {item.num, coloured(item.trait, item.name), cost().oneKeyMoney}),
                       [id = chosen()->id] { send(CG_horse_star_fastMessage{id}); });
    }
    Ref<Button> _raise;
};

// One horse hands its stars or its level to another of its breed.
class HorseExtendModule final : public HorseBench {
public:
    using Kind = CG_Horse_ExtendsMessage::Kind;
    explicit HorseExtendModule(Kind kind)
        : HorseBench(
              {.table = {"Ngựa được kế thừa", "Chọn ngựa truyền thừa, rồi chọn một con cùng giống kém hơn nó."}}),
          _kind(kind) {
        table->action({.label = "Kế Thừa"}, [this] {
            // The chosen horse gives and others[0] receives. preview() makes the table ready only
            // once that second horse is picked.
            send(CG_Horse_ExtendsMessage{chosen()->id, others[0]->id, _kind});
        });
        table->ruleButton({.at = {318, 118}}, kind == Kind::star ? "horseExtendStarRule" : "horseExtendLevelRule");
        _items = table->text({.at = {10, 268}, .width = 340, .align = "center"});
    }
    void itemCount(int count) { _items->myHtmlText(labelValueHtml("Kế Thừa Đan hiện có: ", count)); }

private:
    // How far a horse is above its start in what this module hands over. Levels count from 1, so
    // level 1 gives 0 and level 5 gives 4; stars are taken as they are. A grade of 0 leaves
    // nothing to give, and leads() refuses it.
    int grade(const EquipVo& horse) const { return _kind == Kind::star ? horse.starLevel : horse.level - 1; }
    bool leads(const EquipVo& horse) const override { return canGrow(horse) && grade(horse) > 0; }
    bool follows(const EquipVo& horse) const override {
        // The heir must be strictly lower, or it would gain nothing or even lose.
        return horse.codeId == chosen()->codeId && grade(horse) < grade(*chosen());
    }
    // One heir at a time: pressing another replaces the first.
    void picked(const EquipRef& horse) override { others = {horse}; }
    void preview(const EquipVo& source) override {
        const bool inStars = _kind == Kind::star;
        // Until there is an heir, the giver's own level and star go in, so its figures show
        // unchanged.
        if (others.empty()) return table->changes(growth(source, source.level, source.starLevel, inStars));
        const EquipVo& heir = *others[0];
        // The heir takes over one value and keeps the other. If a giver with 5 stars meets an heir
        // with 2 stars at level 10, the preview is for level 10 with 5 stars and reads "2 → 5";
        // when levels are handed over, the heir's stars stay instead.
        table->changes(inStars ? growth(heir, heir.level, source.starLevel, true)
                               : growth(heir, source.level, heir.starLevel, false));
        table->materials(othersAsMaterials());
        table->ready(true);
    }
    const Kind _kind;
    Ref<GameTextField> _items;
};

class HorseStrongPanel final : public HangingPanel, public Shows<int> {
public:
    // The values are positions in _tabs, so their order must match the order in which
    // initChildUI() adds the tabs.
    enum Tab { TYPE_UP_LEVEL, TYPE_UP_STAR, TYPE_EXTEND_STAR, TYPE_EXTEND_LEVEL };
    HorseStrongPanel()
        : HangingPanel({.panelId = 177,
                        .isMask = true,
                        .isPopType = true,
                        .size = {704, 486},
                        .title = "horseStrongPanel_title"}) {}

    // A number outside the tabs goes to the nearest one: -1 opens the first and 7 the last.
    void show(int tab) override { _tabs.choose(std::clamp<int>(tab, TYPE_UP_LEVEL, TYPE_EXTEND_LEVEL)); }

    void listed(const GC_getHorseInfosMessage&) { update(Refill::samePage); }
    // A template because single and batch levelling have different reply types but the same
    // effect. The reply itself is not read; the new figures come from UserData.
    template <class Reply>
    void upLevelSuccess(const Reply&) {
        celebrate("EquipStrongSuccess", {380, 140});
    }
    template <class Reply>
    void upStarSuccess(const Reply&) {
        celebrate("HorseUpStarSuccess", {380, 140});
        playOnce(shown, {"HorseUpStarSuccessLeft", "upMovie"}, {.at = Point{170, 250}, .parent = this});
    }
    void inherited(const GC_Horse_ExtendsMessage&) {
        update(Refill::firstPage);
        AutoTip::addItem("Kế thừa thành công!");
        // Asks again how many inheritance items are left; items() shows the answer.
        send(CG_Horse_ExtendsItemsNumMessage{});
    }
    void materials(const GC_HorseStar_Material_StatusMessage& held, const CG_HorseStar_Material_StatusMessage& asked) {
        // The player may have chosen another horse since asking, so an answer about a different
        // one is dropped.
        if (const auto& horse = _star->chosen(); horse && horse->id == asked.id) _star->showHeld(held.materials);
    }
    void items(const GC_Horse_ExtendsItemsNumMessage& held) {
        // Both inheriting modules show the same stock, so both are set, whichever is in view.
        _extendStar->itemCount(held.num);
        _extendLevel->itemCount(held.num);
    }

private:
    void initChildUI() override {
        // Picture names count from 1, tabs from 0: tab 0 uses word 1 at x 26, and tab 3 uses word
        // 4 at 26 + 116 * 3 = 374.
        for (int n = 1; n <= 4; ++n) {
            const std::string word = "horseStrongPanel_btnStrong_" + std::to_string(n);
            _tabs.add(tab({.at = {26 + 116.0 * (n - 1), 42},
                           .background = "horseStrongPanel_tab",
                           .selected = "horseStrongPanel_tabSelected",
                           .word = word,
                           .selectedWord = word + "_selected"}));
        }
        _tabs.chosen = [this](int) { update(Refill::firstPage); };
        _tabs.all()[TYPE_UP_STAR]->enable(HorseUtil::HORSE_OPEN_STAR);
        if (!HorseUtil::HORSE_OPEN_STAR) tooltip(*_tabs.all()[TYPE_UP_STAR], getString("horse_up_star_not_open"));
        constexpr Point AT{22, 74};
        // All four modules lie on the same spot; update() lets one be seen.
        _level = put(make<HorseUpLevelModule>(), AT);
        _star = put(make<HorseUpStarModule>(), AT);
        _extendStar = put(make<HorseExtendModule>(CG_Horse_ExtendsMessage::star), AT);
        _extendLevel = put(make<HorseExtendModule>(CG_Horse_ExtendsMessage::level), AT);
    }

    // Shows the selected tab's module and refills that one alone. A hidden module may hold an old
    // list, which is harmless because choosing its tab comes through here as well.
    void update(Refill refill) {
        const auto offer = [&](Tab tab, auto& view) {
            view.visible = tab == _tabs.selected();
            if (view.visible) view.update(UserData.horse, refill);
        };
        offer(TYPE_UP_LEVEL, *_level);
        offer(TYPE_UP_STAR, *_star);
        offer(TYPE_EXTEND_STAR, *_extendStar);
        offer(TYPE_EXTEND_LEVEL, *_extendLevel);
    }
    void celebrate(std::string_view symbol, Point at) {
        update(Refill::samePage);
        playOnce(shown, {symbol, "upMovie"}, {.at = at, .parent = this});
    }

    TabGroup<> _tabs;
    Ref<HorseUpLevelModule> _level;
    Ref<HorseUpStarModule> _star;
    Ref<HorseExtendModule> _extendStar, _extendLevel;
};
const PanelEntry<HorseStrongPanel> entry{"horseStrongPanel"};
const ReplyTo<&HorseStrongPanel::listed> onHorses;
const ReplyTo<&HorseStrongPanel::upLevelSuccess<GC_improveHorseMessage>> onLevel;
const ReplyTo<&HorseStrongPanel::upLevelSuccess<GC_batch_improveHorseMessage>> onLevels;
const ReplyTo<&HorseStrongPanel::upStarSuccess<GC_horse_starMessage>> onStar;
const ReplyTo<&HorseStrongPanel::upStarSuccess<GC_horse_star_fastMessage>> onBoughtStar;
const ReplyTo<&HorseStrongPanel::inherited> onInheritance;
const ReplyTo<&HorseStrongPanel::materials> onMaterials;
const ReplyTo<&HorseStrongPanel::items> onItems;

}  // namespace
