/*
 * Shows a sign-in round of seven days and the large prize the player is working towards. The panel
 * passes each day's cell its state with two counts, and the cell works out from these which table
 * row to show. Signing in and taking the large prize send the same message with a different day,
 * so signedIn answers both and asks for the round again.
 */
#include "data/activitySign.h"
#include "net/message/signRounds.h"
#include "ui/common/session.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

using Round = GC_SigninNew_OpenMessage;
constexpr int DAYS = 7, LAST_TIER = 21;
constexpr Point CELL{132, 160};

void showRecord(PrizeItem& cell, int id) {
    const auto* const prize = signinNewData().find(id);
    fillCell(cell, prize);
}

class SigninNewItem final : public View {
public:
    explicit SigninNewItem(int day) : _day(day) {
        constexpr double WIDTH = CELL.x - 8;
        inset({0, 0, WIDTH, CELL.y - 8});
        text({.at = {0, 4}, .width = WIDTH, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext(substitute("Ngày {0}", {day}));
        _prize = put(make<PrizeItem>(), {23, 22});
        _state = text({.at = {0, 126}, .width = WIDTH, .bold = true, .align = "center"});
        _sign = button({.id = uint32_t(day + 10), .label = "Điểm danh"}, [day] {
            Session::sendOrAsk(CG_SigninNew_SigninMessage{.day = day}, CG_SigninNew_OpenMessage{});
        });
        // The button is centred by its own width, which is known only once it has been made.
        _sign->moveTo({(WIDTH - _sign->width()) / 2, 121});
        _sign->visible = false;
    }
    void update(int state, int signedDays, int signedThisRound) {
        // Gives the sign-ins made before this round, held between 0 and 14. With 10 in all and 3
        // in this round it is 7, so day 2 shows row 9. With 24 and 3 it is capped at 14, which
        // keeps the cells on the last rows, 15 to 21.
        const int earlier =
            std::clamp(signedDays, signedThisRound, LAST_TIER - DAYS + signedThisRound) - signedThisRound;
        showRecord(*_prize, earlier / DAYS * DAYS + _day);
        _sign->visible = state == Round::TO_SIGN;
        // The text stays blank on a day that can be signed, since the button takes its place. A
        // state that matches none of the three reads as not yet come.
        _state->myHtmlText(state == Round::SIGNED   ? Ink::gain("Đã điểm danh")
                           : state == Round::MISSED ? Ink::lacking("Đã lỡ")
                           : _sign->visible         ? ""
                                                    : Ink::off("Chưa tới"));
    }

private:
    const int _day;
    Ref<PrizeItem> _prize;
    Ref<GameTextField> _state;
    Ref<Button> _sign;
};

// Rounds of seven days to sign in on, with a big prize for 7, 14 and 21 of them.
class SigninNewPanel final : public BasePanel {
public:
    SigninNewPanel() : BasePanel({.panelId = 560, .isMask = true, .size = {740, 440}}) {}

    void update(const Round& round) {
        _time->mytext("活动时间：" + periodText(round.start, round.end, "-", DateForm::withoutYear));
        _claim->state(round.prizeState);
        auto states = round.days;
        // Brings a copy of the list to exactly seven entries, so the loop below can index it even
        // if the message is shorter.
        states.resize(DAYS);
        const auto count = int(std::ranges::count(states, Round::SIGNED));
        for (size_t day = 0; day < DAYS; ++day) _days[day]->update(states[day], round.signedDays, count);
        // A tier stays up while it is just reached: 7 signed days still show 7, 8 show 14, and 15
        // show 21.
        const int tier = round.signedDays > 14 ? LAST_TIER : round.signedDays > 7 ? 14 : 7;
        // The large prizes have rows of their own in the same table: 1007, 1014 and 1021.
        showRecord(*_prize, 1000 + tier);
        _goal->mytext(substitute("Điểm danh đủ {0} ngày", {tier}));
        _signed->myHtmlText("Đã điểm danh<br>" + Ink::gain(substitute("<b>{0}</b> ngày", {round.signedDays})));
    }
    void signedIn(const GC_SigninNew_SigninMessage&) {
        AutoTip::claimed();
        send(CG_SigninNew_OpenMessage{});
    }

private:
    void initChildUI() override {
        text({.at = {0, 30}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Điểm Danh Bảy Ngày");
        _time = text({.at = {0, 64}, .width = frameWidth(), .color = Ink::gain, .align = "center"});
        _signed = text({.at = {28, 146}, .width = CELL.x - 8, .size = 15, .align = "center"});
        // Counting from 1 leaves the first place of the grid of four columns free for the _signed
        // text; day 4 begins the second row.
        for (int day = 1; day <= DAYS; ++day)
            _days.push_back(put(make<SigninNewItem>(day), {28 + day % 4 * CELL.x, 98 + day / 4 * CELL.y}));
        inset({562, 98, 152, 312});
        _goal = text({.at = {562, 150}, .width = 152, .color = Ink::gold, .bold = true, .align = "center"});
        _prize = put(make<PrizeItem>(), {599, 190});
        _prize->bgVisible(false);
        const auto take = [] { send(CG_SigninNew_SigninMessage{.day = CG_SigninNew_SigninMessage::PRIZE}); };
        _claim = untilTold(put(make<ClaimButton>(BIG_CLAIM, take), {588, 320}));
    }

    std::vector<Ref<SigninNewItem>> _days;
    Ref<GameTextField> _time, _signed, _goal;
    Ref<PrizeItem> _prize;
    Ref<ClaimButton> _claim;
};
const PanelEntry<SigninNewPanel> entry{"signinNewPanel"};
const ReplyTo<&SigninNewPanel::update> onRound;
const ReplyTo<&SigninNewPanel::signedIn> onSigned;

}  // namespace
