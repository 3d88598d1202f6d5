/*
 * Two windows around the same kind of task card. The first has a card for each of five days, with
 * a gift per day and one for all of them; the second has one larger card and milestone gifts
 * beside a bar of completed days. An opening message fills each window, and a click on a gift
 * sends a claim with its slot. After a grant the first window asks for its whole state again,
 * while the second marks the gift itself and asks again just for the gift of the whole card.
 */
#include "globals/constObject.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/kit/window.h"
#include "ui/panel/vertical/crossCard.h"

namespace {

// A small card on each of five days.
class VerticalPanel final : public BasePanel {
public:
    VerticalPanel()
        : BasePanel({.panelId = 260,
                     .isMask = true,
                     .size = {830, 490},
                     .picture = "vertical_Bg",
                     .title = "vertical_title",
                     .close = {.background = "vertical_close"}}) {}

    void updata(const GC_FREELY_OPENPANELMessage& state) {
        // A state with a day outside the five changes nothing in the window.
        if (state.day < 1 || state.day > state.DAYS) return;
        // The counter starts at 1 because days do, while the list starts at 0; it is raised at the
        // end of the body.
        for (int day = 1; const auto& [caption, gift] : _days) {
            const auto name = substitute("Ngày {0}", {day});
            // On day 3, days 1 and 2 are dimmed, the third reads as today in gold, and days 4 and
            // 5 stay plain.
            caption->myHtmlText(day == state.day ? Ink::gold("Hôm nay") : day < state.day ? Ink::off(name) : name);
            // The states of the day gifts come in a list of their own, keyed by the day, while the
            // button must carry the slot; hence the two numbers.
            gift->setData(CrossCardSlot::ofDay(day), crossCardValue(state.days, day));
            ++day;
        }
        // The corner of the card holds the gift of the current day, so its slot changes from day
        // to day.
        _card->show(state.cells, state.gifts, CrossCardSlot::ofDay(state.day));
        _fiveDays->setData(CrossCardSlot::ALL_DAYS, state.gifts);
    }
    void granted(const GC_FREELY_AWARDMessage&) {
        AutoTip::claimed();
        // The grant is not read here; the answer to this request brings the new states of all
        // gifts through updata.
        send(CG_FREELY_OPENPANELMessage{});
    }
    void clear() override {
        _card->clear();
        for (const auto& day : _days) day.gift->clear();
    }

private:
    void initChildUI() override {
        const auto take = [](int slot) {
            Session::sendOrAsk(CG_FREELY_AWARDMessage{slot}, CG_FREELY_OPENPANELMessage{});
        };
        picture("vertical_allCom", {24, 48}, {154, 24});
        for (int i = 0; i < GC_FREELY_OPENPANELMessage::DAYS; ++i) {
            // Boxes are 72 high and 77 apart, which leaves 5 between them.
            const double top = 80 + 77.0 * i;
            inset({24, top, 154, 72});
            _days.push_back(
                {text({.at = {98, top + 12}, .width = 70, .bold = true, .align = "center"}),
                 put(make<CrossCardGift>(verticalGitData(), CrossCardGift::buttonBeside, take), {32, top + 7})});
        }
        // Three steps of 136 and a gap make 412, and the row gifts reach 8 + 66 further, so the
        // card ends at 190 + 486 = 676, before the next box at 690.
        const CrossCard::Look look{3, {136, 106}, false, "vertical_contentBg", verticalInfoData(), verticalGitData()};
        _card = put(make<CrossCard>(look, take), {190, 50});
        inset({690, 160, 118, 150});
        picture("vertical_fiveCom", {694, 172}, {110, 24});
        _fiveDays = put(make<CrossCardGift>(verticalGitData(), CrossCardGift::buttonBelow, take), {716, 208});
    }

    struct Day {
        Ref<GameTextField> caption;
        Ref<CrossCardGift> gift;
    };
    std::vector<Day> _days;
    Ref<CrossCard> _card;
    Ref<CrossCardGift> _fiveDays;
};
const PanelEntry<VerticalPanel> fiveDays{"verticalPanel", 273};
const ReplyTo<&VerticalPanel::updata> onFiveDays;
const ReplyTo<&VerticalPanel::granted> onFiveDayGift;

std::vector<int> milestones() {  // falling by their digits, so that 9999 comes before 10000
    std::vector<int> slots;
    for (const auto& row : verticalDailyGitData())
        if (row.cardId > CrossCardSlot::ALL_DAYS) slots.push_back(row.cardId);
    // Compared as text from the highest down: 9999 stands before 9998, and 10000 comes last
    // because 1 is less than 9. A comparison by value would put 10000 first.
    std::ranges::sort(slots, std::greater(), [](int slot) { return std::to_string(slot); });
    return slots;
}

// A large card on every day, and milestones for the days on which it was completed.
class VerticalDailyPanel final : public BasePanel {
public:
    VerticalDailyPanel()
        : BasePanel({.panelId = 263,
                     .isMask = true,
                     .size = {840, 550},
                     .picture = "verticalDaily_Bg",
                     .title = "verticalDaily_title",
                     .close = {.background = "verticalDaily_close"}}) {}

    void updata(const GC_BRANKD_OPENPANELMessage& state) {
        _card->show(state.cells, state.gifts, CrossCardSlot::WHOLE_CARD);
        // The first milestone is in the list twice, and both of its gifts are filled by this loop.
        for (const auto& [slot, gift] : _milestones) gift->setData(slot, state.gifts);
        showDays(state.daysDone);
    }
    void updateSuccess(const GC_BRANKD_AWARDMessage& grant) {
        AutoTip::claimed();
        // The card and the milestones are both told, since the slot alone decides whose gift it
        // was.
        _card->granted(grant.slot);
        for (const auto& milestone : _milestones) milestone.gift->granted(grant.slot);
        // The grant carries its own count of days, so the bar is right without a new opening
        // message.
        showDays(grant.daysDone);
        if (grant.slot == CrossCardSlot::WHOLE_CARD) send(CG_BRANKD_OPENPANELMessage{});
    }
    void clear() override {
        tooltip(*_bar, "");
        _card->clear();
    }

private:
    // Needs nothing of the panel, so it can be handed on as a plain function to the card and to
    // the milestones.
    static void take(int slot) { Session::sendOrAsk(CG_BRANKD_AWARDMessage{slot}, CG_BRANKD_OPENPANELMessage{}); }

    void initChildUI() override {
        // With the column gifts above, they start 86 + 4 = 90 over the card, at 134 - 90 = 44,
        // level with the boxes on the left.
        const CrossCard::Look look{
            4, {124, 90}, true, "verticalDaily_contentBg", verticalDailyInfoData(), verticalDailyGitData()};
        _card = put(make<CrossCard>(look, take), {244, 134});
        picture("verticalDaily_infoBtm", {244, 506}, {570, 24});
        addMilestones();
    }
    void addMilestones() {
        constexpr double BOTTOM = 510, LENGTH = 320, STEP = 106;
        inset({22, 44, 210, 116});
        inset({22, 168, 210, 362});
        picture("verticalDaily_dacheng", {32, 54}, {190, 24});
        _bar = put(make<Bar>("verticalDaily_lineF", "verticalDaily_lineBg"), {66, BOTTOM});
        // Turned to the left by a quarter, the bar grows upwards from BOTTOM.
        _bar->rotation = -90;
        for (int quarter = 0; quarter <= 4; ++quarter)
            text({.at = {22, BOTTOM - 10 - LENGTH / 4 * quarter}, .width = 42, .color = Ink::faint, .align = "right"})
                ->mytext(substitute("{0}%", {25 * quarter}));
        for (int i = 0; i < 3; ++i)
            picture("verticalDaily_dayBtm" + std::to_string(i), {160, 412 - STEP * i}, {66, 22});

        const auto slots = milestones();
        const auto add = [this](int slot, Point at) {
            _milestones.push_back(
                {slot, put(make<CrossCardGift>(verticalDailyGitData(), CrossCardGift::buttonBeside, take), at)});
        };
        // The first slot stands alone in the upper box and is added again beside the bar.
        if (!slots.empty()) add(slots[0], {58, 88});
        // From the top down at 198, 304 and 410. With fewer than three milestones in the table the
        // rest of the places stay empty.
        for (size_t i = 0; i < std::min<size_t>(3, slots.size()); ++i) add(slots[i], {92, 198 + STEP * double(i)});
    }
    void showDays(int done) {
        _bar->update(done, ConstObject.verticalMax);
        _bar->text("");
        tooltip(*_bar, substitute("đã hoàn thành {0} Ngày", {done}), 100);
    }

    struct Milestone {
        int slot;
        Ref<CrossCardGift> gift;
    };
    Ref<CrossCard> _card;
    std::vector<Milestone> _milestones;  // the highest stands twice
    Ref<Bar> _bar;
};
const PanelEntry<VerticalDailyPanel> daily{"verticalDailyPanel"};
const ReplyTo<&VerticalDailyPanel::updata> onDaily;
const ReplyTo<&VerticalDailyPanel::updateSuccess> onDailyGift;

}  // namespace
