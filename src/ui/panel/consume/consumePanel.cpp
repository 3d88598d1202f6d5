/*
 * Shows how far the gold spent has come through four tiers and lets the player claim one of two
 * gifts for a tier that is ready. A state message fills _tiers, from which the bars, the tabs and
 * the selection are drawn. Choosing a gift opens the second panel, whose confirm button sends the
 * claim. The answer to a claim asks for the state again, and that reply moves the selection on.
 * Tiers count from 1, so arrays are indexed with tier - 1.
 */
#include "data/gift.h"
#include "data/spending.h"
#include "net/message/consume.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"

namespace {

using Tier = GC_Act_Minus_OpenMessage::Tier;
constexpr int TIERS = 4;

Ref<RewardRow> makeGiftRow() {
    return make<RewardRow>(
        RewardLook{.step = {82, 0}, .centred = true, .iconScale = 0.65, .keys = {"Consume_slotBG", "Consume_slotBG"}});
}
// Shows at most five items of the gift and drops the rest. The counts are recoloured afterwards,
// since the text is read back from the cells that show has filled.
void showGift(RewardRow& row, int giftId) {
    constexpr size_t CELLS = 5;
    auto items = giftContents(giftId);
    if (items.size() > CELLS) items.resize(CELLS);
    row.show(items);
    for (const auto& cell : row.cells) cell->numTxt()->myHtmlText(Pigment{0xFEEF00}(cell->numTxt()->text()));
}
// Gives 0 for tier 0 and for a tier without a row, so the first step is measured from zero gold.
int goldOf(int tier) {
    const auto* const row = consumeData().find(tier);
    return row && tier > 0 ? row->gold : 0;
}

// Asks once more, since the other gift of the tier is lost.
class ConsumeConfirmPanel final : public BasePanel {
public:
    ConsumeConfirmPanel()
        : BasePanel({.panelId = 435,
                     .isMask = true,
                     .isPopType = true,
                     .size = {480, 270},
                     .picture = "ConsumeComfirm_bg",
                     .close = {"button2_close"}}) {}

    // The claim waits in _claim until the confirm button sends it. A gift without a row leaves the
    // name empty.
    void update(int giftId, int tier, int choice) {
        const auto* const gift = gifBoxData().find(giftId);
        _claim = {.tier = tier, .choice = choice};
        _name->mytext(gift ? gift->name : "");
        showGift(*_items, giftId);
    }

private:
    void initChildUI() override {
        picture("ConsumeComfirm_txt3", {30, 44}, {120, 24});
        _name = text({.at = {150, 45}, .width = 180, .color = Ink::gold, .size = 13, .bold = true, .align = "center"});
        picture("ConsumeComfirm_txt4", {330, 44}, {120, 24});
        _items = put(makeGiftRow(), {frameWidth() / 2, 92});
        button({{110, 210}, "ConsumeComfirm_txt1", "ConsumeComfirm_btn2", 1}, [this] {
            Session::sendOrAsk(_claim, CG_Act_Minus_OpenMessage{});
            closePanel();
        });
        button({{275, 210}, "ConsumeComfirm_txt2", "ConsumeComfirm_btn1", 2}, [this] { closePanel(); });
    }

    CG_Act_Minus_AwardMessage _claim;
    Ref<GameTextField> _name;
    Ref<RewardRow> _items;
};
const PanelEntry<ConsumeConfirmPanel> question{"consumeConfirmPanel"};

// Four tiers of gold spent today, each with two gifts to choose from.
class ConsumePanel final : public BasePanel {
public:
    ConsumePanel()
        : BasePanel({.panelId = 434,
                     .isMask = true,
                     .size = {780, 520},
                     .picture = "Consume_bg",
                     .title = "Consume_title",
                     .close = {"button2_close"}}) {}

    void update(const GC_Act_Minus_OpenMessage& state) {
        constexpr int64_t DAY = 86'400'000;
        // Both values are read from the old _tiers, so they must be taken before the next line
        // replaces it.
        const bool wasReady = statusOf(_selected) == ClaimState::READY, isKnown = !_tiers.empty();
        _tiers = state.tiers;
        const bool isOver = wasReady && statusOf(_selected) != ClaimState::READY;  // claimed, or of yesterday
        // The selection stays only if Occasion.isAnew is set, tiers were known before and the
        // selected one has not just stopped being READY.
        const bool staysPut = Occasion.isAnew && isKnown && !isOver;
        const int reached = std::clamp(state.reached, 0, TIERS);
        // With tiers at 100 and 300 gold, reached 1 and spent 180, 120 are missing. Where no row
        // follows, the result is 0 and the whole line is hidden.
        const int missing = consumeData().find(reached + 1) ? goldOf(reached + 1) - state.spent : 0;
        _toNext->visible = missing != 0;
        _missing->show(missing);
        _days->mytext(std::to_string(state.millisecondsLeft.value() / DAY));
        for (int tier = 1; const Step& step : _steps) {
            // Each bar covers only its own stretch. In the same example the second bar shows 180 -
            // 100 = 80 of 200, the first is full and the later ones are empty. A stretch of 0 or
            // less takes the other branch, whose total is 1.
            const int from = goldOf(tier - 1), way = goldOf(tier) - from;
            if (tier == reached + 1 && way > 0)
                step.bar->update(state.spent - from, way);
            else
                step.bar->update(tier <= reached + 1, 1);
            mark(tier++);
        }
        select(staysPut ? _selected : firstOpenTier());
    }
    // Takes nothing from the message but asks for the state; update then finds the tier no longer
    // READY and selects the first open one.
    void claimed(const GC_Act_Minus_AwardMessage&) {
        AutoTip::claimed();
        send(CG_Act_Minus_OpenMessage{});
    }

    // mark reads _tiers, so the list is emptied first; the tabs are then drawn for tiers of status
    // -1.
    void clear() override {
        _tiers.clear();
        for (int tier = 1; tier <= TIERS; ++tier) mark(tier);
        for (const auto& gift : _gifts) gift.items->show({});
    }

private:
    struct Step {
        Ref<Bar> bar;
        Ref<Button> tab;
    };
    struct Gift {
        Ref<RewardRow> items;
        Ref<Button> receive;
    };

    void initChildUI() override {
        picture("Consume_girl", {10, 215}, {170, 260});
        picture("Consume_bg2", {25, 42}, {730, 165});
        picture("Consume_bg3", {185, 228}, {570, 232});
        _toNext = put(make<View>(), {});
        _toNext->picture("Consume_txt1", {40, 52}, {100, 24});
        _missing = _toNext->put(make<DigitSlot>("ConsumeNum", DigitSlot::Align::middle), {178, 53});
        _toNext->picture("Consume_txt2", {215, 52}, {210, 24});
        picture("Consume_txt3", {470, 52}, {130, 24});
        _days = text({.at = {602, 53}, .color = Ink::gold, .size = 14, .bold = true});
        ruleButton({{655, 48}, "word2_ruleWord", "Consume_btn5"}, "consume");
        for (int tier = 1; tier <= TIERS; ++tier) addStep(tier);
        _triangle = picture("Consume_triangle", {0, 208});
        for (int choice = 1; Gift & gift : _gifts) {
            const double top = 236 + (choice - 1) * 116.0;
            gift.items = put(makeGiftRow(), {410, top});
            gift.receive = untilTold(button({{640, top + 32}, "Consume_receive", "Consume_btn6", uint32_t(19 + choice)},
                                            [this, choice] { offer(choice); }));
            ++choice;
        }
        picture("Consume_txt8", {652, 332}, {72, 22});
        text({.at = {185, 472}, .width = 570, .color = Ink::gold, .align = "center"})
            ->myHtmlText("本活动每日 <font color='#FFFFFF'>00:00</font> 重置状态，请主公及时领取当日奖励哦！");
    }
    // The steps lie 168 apart: tier 1 runs from 40 to 208, tier 2 from 208 to 376. The tab and the
    // gold number are placed by that end.
    void addStep(int tier) {
        const double end = 40 + tier * 168.0;
        Step& step = _steps[size_t(tier - 1)];
        step.bar = put(make<Bar>("Consume_proBar", "Consume_proBG"), {end - 168, 156});
        step.tab =
            button({.at = {end - 30, 92}, .background = substitute("Consume_btn{0}", {tier}), .id = uint32_t(9 + tier)},
                   [this, tier] { select(tier); });
        put(make<DigitSlot>("ConsumeNum2", DigitSlot::Align::middle), {end, 178})->show(goldOf(tier));
    }

    // -1 stands for a tier that the state did not list.
    int statusOf(int tier) const {
        const auto found = std::ranges::find(_tiers, tier, &Tier::itemType);
        return found == _tiers.end() ? -1 : found->status.number;
    }
    // Tiers that are not listed are skipped. If no tier is open, the last one is chosen when all
    // the listed ones are taken, which also holds for an empty list, and otherwise the first.
    int firstOpenTier() const {
        for (int tier = 1; tier <= TIERS; ++tier)
            if (statusOf(tier) == ClaimState::NOT_YET || statusOf(tier) == ClaimState::READY) return tier;
        return std::ranges::all_of(_tiers, &ClaimState::isTaken, &Tier::status) ? TIERS : 1;
    }

    void mark(int tier) {  // a lit tab can be claimed
        Button& tab = *_steps[size_t(tier - 1)].tab;
        tab.resetBgBitmapData(ButtonPictures::named(
            substitute(statusOf(tier) == ClaimState::READY ? "Consume_btn{0}_1" : "Consume_btn{0}", {tier})));
        ColorUtil::greyIf(statusOf(tier) == ClaimState::TAKEN, *tab.childAt(0));
    }

    int giftOf(int choice) const {
        const auto* const row = consumeData().find(_selected);
        return !row ? 0 : choice == 1 ? row->gift1 : row->gift2;
    }
    // Centres the triangle on the tab: a tab 60 wide at 178 and a triangle 20 wide give 178 + 20 =
    // 198. Both gifts are shown whatever the tier's status, but their buttons work only for a
    // READY one.
    void select(int tier) {
        _selected = tier;
        const Button& tab = *_steps[size_t(tier - 1)].tab;
        _triangle->x = tab.x + (tab.width() - _triangle->width()) / 2;
        for (int choice = 1; const Gift& gift : _gifts) {
            showGift(*gift.items, giftOf(choice++));
            gift.receive->enable(statusOf(tier) == ClaimState::READY);
        }
    }
    void offer(int choice) const { openWith(&ConsumeConfirmPanel::update, giftOf(choice), _selected, choice); }

    std::vector<Tier> _tiers;
    int _selected = 1;
    std::array<Step, TIERS> _steps;
    std::array<Gift, 2> _gifts;
    Ref<View> _toNext;
    Ref<DigitSlot> _missing;
    Ref<GameTextField> _days;
    Ref<Image> _triangle;
};
constexpr int DAILY_SPENDING = 334;
const PanelEntry<ConsumePanel> entry{"consumePanel", DAILY_SPENDING};
const ReplyTo<&ConsumePanel::update> onState;
const ReplyTo<&ConsumePanel::claimed> onClaimed;

}  // namespace
