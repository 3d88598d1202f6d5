/*
 * Sends strengthening requests for one piece from a timer until the attempts run out, the server
 * gives a stop code or refuses, or the player presses the button again. _awaits lets only one
 * request be under way, and the timer idles until its answer comes. Hero and lord equipment use
 * different messages, chosen by _ofLord, but both replies end in strongResult(). Each request
 * carries the number of the window's opening, by which replies to an earlier one are dropped.
 */
#include <deque>

#include "com/zolt/views/component/scrollContainer.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "net/message/cooldown.h"
#include "net/message/equipWork.h"
#include "net/message/lordEquip.h"
#include "runtime/html.h"
#include "runtime/stage.h"
#include "ui/common/errorTip.h"
#include "ui/common/newGuide.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/clearWait.h"
#include "ui/kit/countField.h"
#include "ui/kit/window.h"
#include "ui/panel/equip/workMeans.h"

namespace {

struct AttemptAsked {
    int opening = 0;  // of the window: what was asked for before it counts for nothing here
    // Taken down when the request is sent, as the piece's price may be another by the time the
    // reply is logged.
    int cost = 0;
};

// Strengthens one piece again and again, once a second, and writes down what came of it.
class OneKeyStrongPanel final : public BasePanel, public Shows<int>, public Shows<EquipRef, int> {
public:
    OneKeyStrongPanel()
        : BasePanel(
              {.panelId = 157, .isMask = true, .isPopType = true, .size = {380, 390}, .picture = "panel_smallBg"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        ++_opening;
        // The error bar stays hidden while this window is open: refused() writes its text to the
        // log instead, and clear() makes it visible again.
        ErrorTip::getInstance().visible = false;
    }
    void show(int type) override { _ofLord = type == 1; }
    void show(EquipRef piece, int cooldown) override {
        // A null piece leaves the former one in place, so a caller can pass on a cooldown alone.
        if (piece) _piece = std::move(piece);
        // The label is built in initChildUI(), so the cooldown is handed on only while the window
        // is open.
        if (isOpened) setCooldown(cooldown);
    }
    void heroResult(const GC_Equip_Update_OperatorMessage& result, const AttemptAsked& asked) {
        strongResult(asked, result.success, result.stopCode, result.cooldown);
    }
    void lordResult(const GC_ZG_EQUIP_ENHANCEMessage& result, const AttemptAsked& asked) {
        strongResult(asked, result.success, result.stopCode, result.forge.cooldown);
    }
    void cooled(const GC_Reduce_CDMessage&, const CG_Reduce_CDMessage& asked) {
        if (asked.kind != cooldownKind()) return;
        addMsg(getString("oneK_useF"));
        setCooldown(0);
    }
    void clear() override {
        ErrorTip::getInstance().close();
        ErrorTip::getInstance().visible = true;
        stop();
        // A request still unanswered must not hold up the next opening, hence the reset of
        // _awaits.
        _ofLord = _awaits = false;
        _cooldown->clear();
        _protect->selected(false);
        _autoClear->selected(false);
        _attempts->value(15);
        _lines.clear();
        _log->mytext("");
    }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_littlePanelTitleBg", {0, -14}));
        centreAcross(*picture("equipStrong_word6", {0, -8}));
        inset({20, 36, 340, 196});
        _scroll = put(make<ScrollContainer>(324, 184), {28, 42});
        _log = text({.width = 300});
        _scroll->addMyChild(_log);
        const auto tickBox = [this](double top, std::string_view key) {
            const auto box = put(make<CheckBox>(), {26, top});
            box->htmlText(substitute(getString(key), {"#feef00"}));
            return box;
        };
        _protect = tickBox(242, "use_f1");
        _autoClear = tickBox(270, "use_f2");
        _cooldown = put(make<TimerLabel>(getString("coolTime") + ": "), {26, 301});
        _cooldown->limit = ConstObject.cdTimerLimit;
        _clearCd = put(make<ClearWait>("cancelTrainCD", [this] { clearCooldown(); }), {200, 297});
        // With each tick of the label the price of clearing is worked out again from the time
        // left, by the lord's or the hero's column of the cooldown table.
        _cooldown->tick = [this] {
            const auto price = _ofLord ? &CDTemplateData::taxCostNum : &CDTemplateData::equipUpLvCostNum;
            _clearCd->wait(_cooldown->leaveTime(), price);
        };
        picture("equipStrong_word7", {26, 340}, {60, 22});
        _attempts = put(make<CountField>(CountField::Look{.buttons = false, .digits = 3}), {92, 340});
        _attempts->value(15);
        _start = button({.at = {250, 334}, .word = "equipStrong_word1", .background = ButtonUtil::BigYellow, .id = 1},
                        [this] {
                            Stage::hasOrdered = true;  // what it begins or ends orders later
                            // One button both starts and stops; whether the timer runs decides
                            // which.
                            if (_timer.running())
                                stop();
                            else
                                start();
                        });
    }

    int cooldownKind() const {
        return _ofLord ? ConstantType.CD_UP_TYPE_ZHUGONG_QIANG_HUA : ConstantType.CD_UP_TYPE_QIANG_HUA;
    }
    void clearCooldown() {
        send(CG_Reduce_CDMessage{cooldownKind()}, shown, {.refused = [this] { refused(); }});
    }
    void setCooldown(int seconds) {
        _cooldown->countDown(seconds);
        // Called by hand so that the clearing button follows the new time at once and not at the
        // next tick.
        _cooldown->tick();
    }

    void start() {
        if (!_piece) return;
        // The number is read once. Changes to the field during a run do not count, since
        // strongResult() writes the remaining attempts over them.
        _left = _attempts->value();
        _start->setIcon2("equipStrong_word2");
        _timer.start(shown, [this] { tick(); });
        NewGuide::getInstance().obeyedAll(SideGuide::equipStrongGuide);
    }
    void stop() {
        // _awaits is left alone: if the player starts again at once, tick() still waits for the
        // answer under way before it sends another request.
        _timer.reset();
        _start->setIcon2("equipStrong_word1");
    }
    void tick() {
        // The run ends only when the last answer is in. With one attempt, the first tick sends,
        // the reply brings _left to 0 and the tick after that stops; a start at 0 stops without
        // sending.
        if (!_awaits && _left <= 0) return stop();
        // While the cooldown is at its limit, no attempt is sent or used up. The timer keeps
        // running, so the run goes on by itself once the time has dropped, helped by a clearing
        // request if that box is ticked.
        if (_cooldown->leaveTime() >= ConstObject.cdTimerLimit) {
            if (_autoClear->selected()) clearCooldown();
            return;
        }
        // Tests and sets in one step: the first tick finds false and goes on to send, later ones
        // find true and leave.
        if (std::exchange(_awaits, true)) return;
        const FollowUp then{.refused = [this] { refused(); },
                            .carries = AttemptAsked{_opening, int(_piece->upNeedPrice())},
                            .afterTwin = true};  // which may be of an earlier opening
        if (_ofLord)
            send(CG_ZG_EQUIP_ENHANCEMessage{_piece->id, _protect->selected()}, shown, then);
        else
            send(CG_Equip_Update_OperatorMessage{_piece->id, _protect->selected()}, shown, then);
    }
    void refused() {  // the bar that would say why is hidden
        // A refused request brings no result, so the flag is released here, or a new start would
        // wait for ever.
        _awaits = false;
        // The log is shown as HTML, so the bar's plain text has to be escaped.
        addMsg(Ink::lacking(escapeHtml(ErrorTip::getInstance().text())));
        stop();
    }
    void strongResult(const AttemptAsked& asked, bool success, int stopCode, int cooldown) {
        // Checked before _awaits is touched, or a late reply from an earlier opening would release
        // the request of this one.
        if (asked.opening != _opening) return;
        _awaits = false;
        setCooldown(cooldown);
        // A stop code ends the run without counting an attempt or logging a cost.
        if (stopCode > 0) {
            addMsg(getString(stopKey(stopCode)));
            stop();
            return;
        }
        addMsg(getString(success ? "oneK_suc" : "oneK_fall") + std::to_string(asked.cost) + "。");
        // Failures count as well as successes: after the first result of 15 attempts, _left and
        // the field both show 14.
        _attempts->value(--_left);
    }
    void addMsg(std::string line) {
        constexpr size_t MSG_NUM = 20;
        _lines.push_back(std::move(line));
        // The log keeps the latest 20 lines; the 21st pushes out the oldest.
        if (_lines.size() > MSG_NUM) _lines.pop_front();
        _log->myHtmlText(StringUtil::join({_lines.begin(), _lines.end()}, "<br>"));
        // The scroll area is brought up to date first, so that the position taken below is the end
        // of the new text.
        _scroll->updateDisplayList();
        _scroll->scrollPosition(_scroll->maxScrollPosition());
    }

    EquipRef _piece;
    bool _ofLord = false, _awaits = false;
    int _opening = 0, _left = 0;  // attempts
    GameTimer _timer{1000};
    std::deque<std::string> _lines;
    Ref<ScrollContainer> _scroll;
    Ref<GameTextField> _log;
    Ref<CheckBox> _protect, _autoClear;
    Ref<TimerLabel> _cooldown;
    Ref<CountField> _attempts;
    Ref<ClearWait> _clearCd;
    Ref<Button> _start;
};
const PanelEntry<OneKeyStrongPanel> entry{"oneKeyStrongPanel"};
const ReplyTo<&OneKeyStrongPanel::heroResult> onHeroResult;
const ReplyTo<&OneKeyStrongPanel::lordResult> onLordResult;
const ReplyTo<&OneKeyStrongPanel::cooled> onCooled;

}  // namespace
