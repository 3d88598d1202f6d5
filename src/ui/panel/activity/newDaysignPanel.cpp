/*
 * Shows a sign-in calendar as six rows of four prizes, with a sign button for each row and three
 * buttons that open further columns. Each calendar reply goes through updata() to the rows, which
 * look up their own cells by sid and set pictures and buttons from the states found there. Signing
 * and opening send the same operation message with different codes. The reply to an operation
 * changes nothing by itself; it only asks for the calendar again, and the new calendar brings the
 * window up to date.
 */
#include "data/activitySign.h"
#include "net/message/newDaySign.h"
#include "ui/common/session.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/utils.h"

namespace {

using Operation = CG_SignAct_OperateMessage;
// Used as the day of the last row. Its cells get the sids 1001 to 1004, well clear of 11 to 54 for
// the days 1 to 5.
constexpr int FINAL_ROW = 100;
constexpr double COLUMN = 96;

// A sid that the calendar doesn't hold counts as LATER, so an empty calendar is valid input and
// gives cells with neither veil nor stamp.
int stateOf(const GC_SignAct_PanelMessage& calendar, int sid) {
    const auto cell = std::ranges::find(calendar.cells, sid, &SignActCell::sid);
    return cell == calendar.cells.end() ? SignActCell::LATER : cell->state;
}
bool isLocked(int state) { return state == SignActCell::LOCKED || state == SignActCell::LOCKED_AND_MISSED; }

// The constructor adds the cell, the veil and the stamp in drawing order, so the stamp stays
// readable above the veil.
class NewDayPrizeItem final : public View {
public:
    NewDayPrizeItem(int place, const Prize& prize) {
        const auto cell =
            put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{"newdaySign_" + std::to_string(place), ""}), {});
        cell->setIconScale(0.6);
        cell->nameTextField()->removeFromParent();
        // A prize with item type 0 leaves the cell without content.
        if (prize.itemType) cell->update(prize);
        _veil = picture("newdaySign_maskBtm");
        _veil->alpha = 0.55;
        _stamp = picture("", {56, 8});
        // Veil and stamp lie over the cell and would take its mouse events if they were enabled.
        _veil->mouseEnabled = _stamp->mouseEnabled = _veil->visible = false;
    }
    void update(int state) {
        _veil->visible = isLocked(state);
        const bool isMissed = state == SignActCell::MISSED || state == SignActCell::LOCKED_AND_MISSED;
        // LOCKED_AND_MISSED gets the veil together with the stamp for a missed day, because the
        // first test here matches plain LOCKED only.
        _stamp->show(state == SignActCell::LOCKED   ? "newdaySign_noOpen"
                     : state == SignActCell::SIGNED ? "newdaySign_signed"
                     : isMissed                     ? "newdaySign_limit"
                                                    : "");
    }

private:
    Ref<Image> _veil, _stamp;
};

class SignItem final : public View {
public:
    explicit SignItem(int day) : _day(day) {
        // For the last row the day and the value differ: the table and the sign request use
        // FINAL_PRIZE, while the day picture and the sids use FINAL_ROW.
        const int value = isFinal() ? Operation::FINAL_PRIZE : day;
        inset({0, 0, 620, 62});
        _lantern = picture("", {8, 11});
        picture("newdaySign_day" + std::to_string(day), {48, 20});
        const auto* const row = signActData().find(value);
        for (int place = 0; place < 4; ++place)
            _cells.push_back(put(make<NewDayPrizeItem>(place, row ? row->rewardList[size_t(place)] : Prize{}),
                                 {126 + COLUMN * place, 4}));
        _sign = button({.at = {516, 15},
                        .background = isFinal() ? "newdaySign_sign2Btn" : "newdaySign_sign1Btn",
                        .id = uint32_t(value)},
                       [value] {
                           Session::sendOrAsk(Operation{Operation::SIGN, value}, CG_SignAct_PanelMessage{});
                       });
        _sign->resetBgBitmapData({.disable = ButtonPictures::named("newdaySign_signBtn").up});
        // An empty calendar gives the row its resting look, with the button off, until a reply
        // arrives.
        update({});
    }
    void enable(bool on) { _sign->enable(on); }
    void update(const GC_SignAct_PanelMessage& calendar) {
        bool isReady = false, isSigned = false;
        for (int place = 0; place < 4; ++place) {
            // A sid is the day times ten plus the column counted from 1, so day 3 at place 1 gives
            // 32. One ready cell is enough to enable the button, and one signed cell is enough for
            // the signed word.
            const int state = stateOf(calendar, _day * 10 + place + 1);
            _cells[size_t(place)]->update(state);
            isReady |= state == SignActCell::READY;
            isSigned |= state == SignActCell::SIGNED;
        }
        enable(isReady);
        // The last row leaves here, so its lantern keeps the empty picture from the constructor.
        if (isFinal()) return _sign->setIcon2(isSigned ? "newdaySign_getEdWord" : "newdaySign_getWord");
        _sign->setIcon2(isSigned ? "newdaySign_signEdWord" : "newdaySign_signWord");
        _lantern->show(isSigned || isReady ? "newdaySign_lantern1" : "newdaySign_lantern2");
    }

private:
    bool isFinal() const { return _day == FINAL_ROW; }

    const int _day;
    Ref<Image> _lantern;
    std::vector<Ref<NewDayPrizeItem>> _cells;
    Ref<Button> _sign;
};

class NewDaysignPanel final : public BasePanel {
public:
    NewDaysignPanel()
        : BasePanel({.panelId = 344,
                     .isMask = true,
                     .isPopType = true,
                     .size = {660, 520},
                     .picture = "newdaySign_bg5",
                     .title = "newdaySign_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Relative to the place that the base class has just given the window, so it has to come
        // after that call.
        y -= 25;
    }
    void updata(const GC_SignAct_PanelMessage& calendar) {
        _time->myHtmlText(substitute(getString("newDaysign_time"), {Utils::transDate(calendar.time)}));
        for (const auto& row : _rows) row->update(calendar);
        // The column runs along with _opens, which initChildUI() fills in the order 2, 3, 4. The
        // sids asked for are 12, 23 and 34, so column 2 is judged on day 1, column 3 on day 2 and
        // column 4 on day 3.
        for (int column = 2; const auto& open : _opens) {
            open->enable(isLocked(stateOf(calendar, (column - 1) * 10 + column)));  // its first day that counts
            ++column;
        }
    }
    void operated(const GC_SignAct_OperateMessage&) { send(CG_SignAct_PanelMessage{}); }

private:
    void initChildUI() override {
        // The size is read before the new row goes in, so the rows stand 65 apart from 80 down to
        // 405.
        for (const int day : {1, 2, 3, 4, 5, FINAL_ROW})
            _rows.push_back(untilTold(put(make<SignItem>(day), {20, 80 + 65.0 * double(_rows.size())})));
        for (const int column : {2, 3, 4}) {
            _opens.push_back(untilTold(button({.at = {130 + COLUMN * (column - 1), 46},
                                               .word = "newdaySign_open" + std::to_string(column - 1),
                                               .background = "newdaySign_openBtn",
                                               .id = uint32_t(10 + column)},
                                              [this, column] {
                                                  // The done callback captures nothing of the window,
                                                  // so it doesn't depend on the panel that is closed
                                                  // right after sending.
                                                  send(Operation{Operation::OPEN, column}, wholeRun(),
                                                       {.done = [] { AutoTip::addItem("Đã mở cột thưởng!"); }});
                                                  closePanel();
                                              })));
        }
        _time = text({.at = {26, 482}, .width = 500, .color = Ink::gold});
        ruleButton({{560, 476}, "newdaySign_ruleWord", "button_smallYellow", RuleLook::guildWar}, "newDaysign_rule");
    }

    std::vector<Ref<SignItem>> _rows;
    std::vector<Ref<Button>> _opens;
    Ref<GameTextField> _time;
};
const PanelEntry<NewDaysignPanel> entry{"newDaysignPanel", 304};
const ReplyTo<&NewDaysignPanel::updata> onCalendar;
const ReplyTo<&NewDaysignPanel::operated> onOperated;

}  // namespace
