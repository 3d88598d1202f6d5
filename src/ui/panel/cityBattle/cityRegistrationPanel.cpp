/*
 * Signs the player up for the city battle and takes him to its map once it runs. Each
 * GC_Robcity_InfoMessage goes to leadOn(), which either enters the map or opens the panel on
 * updata(). That sets the button and starts the countdown, at whose end timeIsUp() asks for the
 * state anew or enters the map. A sign-up that the server accepts comes back to checkInSuss().
 */
#include "manager/link/equipment.h"
#include "manager/link/fights.h"
#include "net/message/robCity.h"
#include "ui/common/session.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/window.h"

namespace {

using State = GC_Robcity_InfoMessage;

constexpr double SECOND = 1000;

// Signs up for the robbing of cities, and waits with the player until it begins.
class CityRegistrationPanel final : public BasePanel {
public:
    CityRegistrationPanel() : BasePanel({.panelId = 269, .size = {460, 420}, .picture = "citySign_bg"}) {}

    void updata(const State& state) {
        // A slot outside the known range is ignored as a whole, so the panel keeps its last valid
        // state.
        if (state.slot < State::SIGN_UP || state.slot > State::ENDED) return;
        _isOpen = state.slot == State::SIGN_UP;
        _isSigned = state.state != 0;
        _title->show(_isOpen ? "citySign_word0" : "citySign_word1");
        _time->countDown(state.seconds, [this] { timeIsUp(); });
        // Zero seconds get one more second before timeIsUp(), which gives the server time to reach
        // the next slot before it is asked again.
        if (state.seconds <= 0) after(shown, SECOND, [this] { timeIsUp(); });  // its last moment, rounded down
        _sign->enable(_isOpen && !_isSigned);
        // A closed sign-up takes precedence, so a player who has signed also sees
        // citySign_signOver once the slot has moved on.
        _sign->setIcon2(!_isOpen ? "citySign_signOver" : _isSigned ? "citySign_signEd" : "citySign_sign");
    }
    void checkInSuss(const GC_Robcity_UpInfoMessage&) {
        _sign->enable(false);
        // Noted at once, because timeIsUp() relies on it to decide who is taken to the map.
        _isSigned = true;
        _title->show("citySign_word1");
    }
    void clear() override { _time->clear(); }

private:
    void initChildUI() override {
        _title = picture("citySign_word0", {100, 20}, {260, 36});
        _time = put(make<TimerLabel>("Còn lại: "), {175, 64});
        _time->countDown(0);
        inset({32, 94, 396, 140});
        text({.at = {42, 102}, .width = 376})->myHtmlText(getString("city_info"));
        put(make<IconRow>(
                std::vector<RowIcon>{RowIcon::heroes(),
                                     {{"FaceEquipStrongIcon", "arenaIcon"}, [] { LinkManager::equipToStrong(); }},
                                     RowIcon::banners(),
                                     RowIcon::lineUp()}),
            {62, 254});
        _sign = button({.at = {90, 352}, .word = "citySign_sign", .background = ButtonUtil::BigYellow},
                       [this] { confirmThen(shown, getString("city_chackIn"), CG_Robcity_UpInfoMessage{}); });
        ruleButton({{260, 352}, "citySign_rule", ButtonUtil::BigYellow, RuleLook::guildWar}, "CityBattle");
    }
    void timeIsUp() {
        _sign->enable(!_isOpen);
        // The end of the sign-up only means that the next slot is due. The answer to this request
        // passes through leadOn() again, which decides between map and panel.
        if (_isOpen) return Session::insistOnLast(CG_Robcity_InfoMessage{}, shown);  // does it run by now?
        // Whoever has not signed up stays in the panel when the battle begins.
        if (!_isSigned) return;
        closePanel();
        LinkManager::enterCityBattleScene(1);
    }

    bool _isOpen = false, _isSigned = false;
    Ref<Image> _title;
    Ref<TimerLabel> _time;
    Ref<Button> _sign;
};
const PanelEntry<CityRegistrationPanel> entry{"cityRegistrationPanel"};
const ReplyTo<&CityRegistrationPanel::checkInSuss> onSigned;

// Also the way back from a fight, so whoever takes part goes straight to the map.
void leadOn(const State& state) {
    // From RUNNING onwards a player with a nonzero state skips the panel. The argument is 1 while
    // the battle runs and 0 for a later slot.
    if (state.slot >= State::RUNNING && state.state != 0)
        return LinkManager::enterCityBattleScene(state.slot == State::RUNNING);
    openWith(&CityRegistrationPanel::updata, state);
}
const GoOnReply<&leadOn> onState;

}  // namespace
