/*
 * Shows seven sign-in days in a row, the running count and the prize for consecutive days.
 * Pressing today's item calls punchIn, which asks for the punch info after it, and updateData then
 * sets the items, both counters and the prize from the reply.
 */
#include "net/message/punchIn.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/punchIn/punchPrize.h"

namespace {

// One gift for each day in order; the number of entries also sets how many day items are built.
constexpr int DAY_GIFTS[]{2864, 2864, 2864, 2864, 2864, 2865, 2866};

// Only counts of 2 and 7 have a gift; others give 0.
int prizeOf(int daysInARow) { return daysInARow == 2 ? 2867 : daysInARow == 7 ? 2868 : 0; }

class DayItem final : public View {
public:
    DayItem(int day, int giftId) : _day(day) {
        _bg = picture("");
        picture("smSign_day_img_" + std::to_string(day), {12, 34});
        _dayText = picture("", {6, 8});
        _across = picture("", {3, 112});
        _markBg = picture("", {6, 104});
        _upright = picture("", {8, 110});
        _shine = clip({"signBtnAct", "smSign"}, {38, 80});
        _shine->visible = _shine->mouseEnabled = _shine->mouseChildren = false;
        mouseChildren = false;
        tooltip(*this, giftBoxTip(giftId), 150);
        // The shine doubles as the permission to punch: updateState shows it only on today's item
        // while that day is open.
        onClick([this] {
            if (_shine->visible) punchIn(_day);
        });
    }
    void updateState(int today, const PunchDay& row) {
        const bool isOpen = row.status == PunchDay::OPEN;
        // On day 3, day 2 is over whether punched or not, day 3 is over once punched, and day 4 is
        // not over.
        const bool isOver = _day < today || (_day == today && !isOpen);
        _bg->show(isOver ? "smSign_dayOverBg" : "smSign_dayCurBg");
        _dayText->show((isOver ? "smSign_day_over_" : "smSign_day_cur_") + std::to_string(_day));
        _across->show(!isOver ? "" : isOpen ? "smSign_sign_over" : "smSign_sign_got");
        _markBg->show(isOver ? "" : "smSign_signBg");
        _upright->show(isOver ? "" : _day == today ? "smSign_sign_get" : "smSign_sign_not");
        _shine->visible = handCursor = _day == today && isOpen;
    }

private:
    const int _day;
    Ref<Image> _bg, _dayText, _across, _markBg, _upright;
    Ref<Clip> _shine;
};

class SMSignPanel final : public BasePanel {
public:
    SMSignPanel() : BasePanel({.panelId = 252, .isMask = true, .size = {620, 400}, .title = "smSign_title"}) {}

    void updateData(const GC_PUNCH_INFOMessage& event) {
        _inARow->show(event.daysInARow);
        _prizeDays->show(event.dayNum);
        // The prize goes by dayNum, the count shown as needed, and not by the running count.
        _prize->update(prizeOf(event.dayNum), event.state);
        // A day the reply has no row for gets a default one, so no item keeps an old state.
        for (size_t i = 0; i < _days.size(); ++i)
            _days[i]->updateState(event.day, i < event.days.size() ? event.days[i] : PunchDay{});
    }

private:
    void initChildUI() override {
        for (int day = 1; const int giftId : DAY_GIFTS) {
            _days.push_back(put(make<DayItem>(day, giftId), {26.0 + 82 * (day - 1), 54}));
            ++day;
        }
        inset({20, 228, 580, 90});
        _inARow = addCounter("Số ngày báo danh liên tục:", 246);
        _prizeDays = addCounter("Số ngày cần để nhận quà:", 282);
        _prize = untilTold(put(make<PunchPrize>("smSign_prizeBg", "smSign_stateBtnNo"), {340, 240}));
        text({.at = {28, 328}, .width = 564, .color = Ink::faint})->myHtmlText(getString("smSign_disc"));
    }
    Ref<DigitSlot> addCounter(std::string_view caption, double top) {
        text({.at = {40, top}, .color = Ink::label, .size = 13})->mytext(caption);
        return put(make<DigitSlot>("smSign_num", DigitSlot::Align::middle), {240, top - 2});
    }

    std::vector<Ref<DayItem>> _days;
    Ref<DigitSlot> _inARow, _prizeDays;
    Ref<PunchPrize> _prize;
};
const PanelEntry<SMSignPanel> entry{"smSignPanel", 229};
const ReplyTo<&SMSignPanel::updateData> onEvent;

}  // namespace
