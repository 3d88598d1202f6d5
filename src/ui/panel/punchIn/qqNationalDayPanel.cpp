/*
 * Shows seven punch-in days along a folded path, with today's punch button, a prize for days in a
 * row and a special gift. A press only sends: punchIn asks for the punch info afterwards, and
 * updateData redraws from that reply. initChildUI must have built the days, segments and prize by
 * then, as updateData uses them unchecked.
 */
#include "data/gift.h"
#include "net/message/punchIn.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/punchIn/punchPrize.h"

namespace {

constexpr int DAYS = 7, UPPER_DAYS = 3, FIRST_DAY_GIFT = 4888;
constexpr double STEP = 140;

// Counts 1 to 7 give 2000061 to 2000067. A count of 8 does not follow that sum, so it is tested
// first; other counts give 0.
int prizeOf(int daysInARow) {
    if (daysInARow == 8) return 2000069;
    return daysInARow >= 1 && daysInARow <= DAYS ? 2000060 + daysInARow : 0;
}

// Indexes 0 to 2 stand at x 200, 340 and 480; 3 to 6 go back through 480, 340, 200 and 60. So 2
// and 3 share an x, by which initChildUI knows the downward segment.
Point placeOf(int index) {  // three to the right, and four back beneath them
    return index < UPPER_DAYS ? Point{60 + STEP * (index + 1), 56} : Point{60 + STEP * (DAYS - 1 - index), 160};
}

class DayShow final : public View {
public:
    explicit DayShow(int index) : _date("QQ10_1_time10_" + std::to_string(index + 2)) {
        _bg = picture("");
        _word = picture("", {10, 10});
        mouseChildren = false;
        tooltip(*this, giftBoxTip(FIRST_DAY_GIFT + index), 150);
        update({}, false);
    }
    void update(const PunchDay& row, bool isToday) {
        // A punched day looks punched even when it is today, so today's look is left for a day
        // still open.
        const bool isPunched = row.status != PunchDay::OPEN;
        _bg->show(isPunched ? "QQ10_1_bottonBgLight" : isToday ? "QQ10_1_bottonBgSelect" : "QQ10_1_bottonBgBlack");
        _word->show(_date + (isPunched ? "Yellow" : isToday ? "White" : "Black"));
    }

private:
    const std::string _date;
    Ref<Image> _bg, _word;
};

class QQNationalDayPanel final : public BasePanel {
public:
    QQNationalDayPanel() : BasePanel({.panelId = 120, .isMask = true, .size = {620, 460}, .title = "QQ10_1_title"}) {}

    void updateData(const GC_PUNCH_INFOMessage& event) {
        // Hidden first, so it stays away unless the loop meets today's row still open.
        _sign->visible = false;
        for (int i = 0; i < std::min(DAYS, int(event.days.size())); ++i) {
            const auto& row = event.days[size_t(i)];
            const bool isToday = i + 1 == event.day;
            _days[size_t(i)]->update(row, isToday);
            if (!isToday || row.status != PunchDay::OPEN) continue;
            _order = row.order;
            _sign->moveTo({placeOf(i).x + 3, placeOf(i).y + 38});
            _sign->visible = true;
        }
        showProgress(event.day);
        _prize->update(prizeOf(event.dayNum), event.state);
        showSpecial(event.specialGifts.empty() ? std::vector<Prize>() : giftContents(event.specialGifts.front()));
    }

private:
    void initChildUI() override {
        inset({20, 44, 580, 200});
        for (int k = 0; k + 1 < DAYS; ++k) {
            const Point from = placeOf(k), to = placeOf(k + 1);
            // On the way back the next day has the smaller x, so min finds the left end in both
            // directions: 200 and 340 put the picture at 278.
            _segments.push_back(picture("", from.x == to.x ? Point{from.x + 34, from.y + 70}
                                                           : Point{std::min(from.x, to.x) + 78, from.y + 30}));
        }
        showProgress(1);
        for (int i = 0; i < DAYS; ++i) _days.push_back(put(make<DayShow>(i), placeOf(i)));
        text({.at = {32, 58}, .width = 156, .color = Ink::gold})->myHtmlText(getString("active_disc"));
        _sign = button({.word = "dailySign_btnLabel_1", .background = "dailySign_afterBtn_default", .id = 1},
                       [this] { punchIn(_order); });
        _sign->visible = false;

        inset({20, 252, 270, 120});
        text({.at = {20, 260}, .width = 270, .color = Ink::label, .align = "center"})->mytext("Quà báo danh liên tục");
        _prize = untilTold(put(make<PunchPrize>("QQ10_1_prizeBg", "activity_big_getRightNow"), {44, 290}));
        inset({298, 252, 302, 120});
        text({.at = {298, 260}, .width = 302, .color = Ink::label, .align = "center"})->mytext("Quà đặc biệt");
        _special = put(make<View>(), {309, 290});
        text({.at = {28, 382}, .width = 564, .color = Ink::faint})->myHtmlText(getString("qqNewYearDesc"));
    }
    void showProgress(int today) {
        // Segment k leads on from day k + 1 and lights once that day is past: on day 3, segments 0
        // and 1 are lit.
        for (int k = 0; k + 1 < DAYS; ++k)
            _segments[size_t(k)]->show(
                std::string(k == UPPER_DAYS - 1 ? "QQ10_1_progressVerBg" : "QQ10_1_progressRowBg") +
                (k + 1 < today ? "Light" : "Black"));
    }
    void showSpecial(const std::vector<Prize>& gift) {
        constexpr double STRIP = 280, CELL = 67, ROOM = 285;  // for four; more would cover the claim
        _special->removeChildren();
        if (gift.empty()) return;
        const double count = double(gift.size()), gap = count > 3 ? 5 : 20;
        const SmallPrizesLook look{.background = "common_itemBg", .step = {CELL + gap, 0}, .room = ROOM};
        // There is one gap fewer than there are cells: two gifts take 2 * 87 - 20 = 154 and start
        // at 63. Five would take 355 and are held to 285.
        const double width = std::min(ROOM, count * (CELL + gap) - gap);
        _special->put(make<SmallPrizes>(look), {(STRIP - width) / 2, 0})->show(gift);
    }

    int32_t _order = 0;  // of today
    std::vector<Ref<DayShow>> _days;
    std::vector<Ref<Image>> _segments;
    Ref<Button> _sign;
    Ref<PunchPrize> _prize;
    Ref<View> _special;
};
const PanelEntry<QQNationalDayPanel> entry{"qqNationalDayPanel"};
const ReplyTo<&QQNationalDayPanel::updateData> onEvent;

}  // namespace
