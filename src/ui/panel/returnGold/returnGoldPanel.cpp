/*
 * Shows a gold refund paid out by days, with its totals, the days in a row, the time left and a
 * button to claim. The server's state message fills all of it through updata. A granted claim
 * changes the button at once and, if the panel is still open, asks for the state again to bring
 * the other figures up to date.
 */
#include "base/seconds.h"
#include "net/message/returnGold.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"

namespace {

using Day = GC_ReGold_InfoMessage::Day;

// One day of the refund: its number, the amount and whether it can be claimed.
class ReturnGoldItem final : public View {
public:
    ReturnGoldItem() {
        constexpr double WIDTH = 125;
        inset({0, 0, WIDTH, 150});
        _day = text({.at = {0, 8}, .width = WIDTH, .color = Ink::label, .bold = true, .align = "center"});
        picture("returnGold_goldIcon", {35, 34}, {54, 54});
        _gold = text({.at = {0, 96}, .width = WIDTH, .align = "center"});
    }
    // Place counts from zero, so the cell at place 0 is headed as day 1.
    void update(const Day& day, int place) {
        const ClaimState state = day.status;
        // READY and TAKEN have words of their own; whatever else the state may be is shown as not
        // yet due.
        const std::string word = state == ClaimState::READY
                                     ? Ink::gain("Có thể nhận")
                                     : Ink::off(state == ClaimState::TAKEN ? "Đã nhận" : "Chưa tới");
        _day->mytext(substitute("Ngày {0}", {place + 1}));
        _gold->myHtmlText(Ink::gold(substitute("{0} Vàng", {day.gold})) + "<br>" + word);
    }

private:
    Ref<GameTextField> _day, _gold;
};

class ReturnGoldPanel final : public BasePanel {
public:
    ReturnGoldPanel()
        : BasePanel({.panelId = 394,
                     .isMask = true,
                     .size = {600, 400},
                     .picture = "returnGold_bg",
                     .title = "returnGold_title",
                     .close = {ButtonUtil::Panel2Close}}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // The shift must follow the base call, which places the panel. A panel opened without
        // centring keeps the position it was given.
        if (centred) y += 25;
    }

    void updata(const GC_ReGold_InfoMessage& state) {
        _daily->myHtmlText(labelValueHtml("Hoàn mỗi ngày: ", state.daily));
        _days->myHtmlText(labelValueHtml("Số ngày: ", std::to_string(state.days) + "天"));
        _total->myHtmlText(labelValueHtml("Tổng hoàn: ", state.total));
        // The message is const, so the amounts are filled in on a copy.
        auto days = state.entries;
        for (auto& day : days)
            if (day.gold == 0) day.gold = state.daily;
        _cells->show(days);
        _claim->state(state.state);
        showWait(state.millisecondsLeft.value());
    }
    void getSuccess(const GC_ReGold_AwardMessage&) {
        AutoTip::claimed();
        _claim->granted();
        // The reply's content is not read here; the new request brings the states of the days. A
        // closed panel has no use for them.
        if (isOpened) send(CG_ReGold_InfoMessage{});
    }

    // Emptying the cells keeps the days of the last visit from showing at the next opening before
    // the new state has come.
    void clear() override { _cells->show(std::vector<Day>()); }

private:
    void initChildUI() override {
        ruleButton({{480, 44}, "word2_ruleWord", "button2_normalBtn"}, "returnGold_rule");
        _cells = put(make<PagedCells<ReturnGoldItem>>(CellGrid{.columns = 4, .step = {135, 0}}), {35, 90});
        // The three figures are 180 wide and start 180 apart, so they fill the width from 30 to
        // 570 without overlapping.
        const auto figure = [this](double left) { return text({.at = {left, 256}, .width = 180, .align = "center"}); };
        _daily = figure(30);
        _days = figure(210);
        _total = figure(390);
        _time = put(make<TimerLabel>(), {215, 292});
        const ClaimLook look{
            .background = "returnGold_blueBtn", .ready = "returnGold_word", .taken = "returnGold_wordEnd"};
        centreAcross(
            *put(_claim = untilTold(make<ClaimButton>(look, [] { send(CG_ReGold_AwardMessage{}); })), {0, 330}));
    }

    void showWait(int64_t milliseconds) {
        constexpr int64_t DAY = 86'400'000;
        // Clearing comes before the early return, so a state with no time left also removes the
        // text of an earlier wait.
        _time->clear();
        _time->visible = milliseconds > 0;
        if (milliseconds <= 0) return;
        _time->prefixText(substitute("倒计时：{0}天", {milliseconds / DAY}));
        _time->countDown(wholeSeconds(milliseconds % DAY), [this] {
            _time->visible = false;
            _claim->state(ClaimState::READY);
        });
    }

    Ref<PagedCells<ReturnGoldItem>> _cells;
    Ref<GameTextField> _daily, _days, _total;
    Ref<TimerLabel> _time;
    Ref<ClaimButton> _claim;
};
constexpr int RETURN_GOLD = 321;
const PanelEntry<ReturnGoldPanel> entry{"returnGoldPanel", RETURN_GOLD};
const ReplyTo<&ReturnGoldPanel::updata> onState;
const ReplyTo<&ReturnGoldPanel::getSuccess> onClaimed;

}  // namespace
