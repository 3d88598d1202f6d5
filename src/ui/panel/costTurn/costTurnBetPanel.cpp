/*
 * Lets the player choose one hand against a hero and shows both hands as animated clips. The panel
 * has two faces, switched by showOutcome: the three hand buttons, or the two clips with the
 * confirm button. A click sends the hand, and the reply brings the outcome.
 */
#include "net/message/turnTable.h"
#include "ui/kit/window.h"

namespace {

// Rock, paper, scissors against a hero.
class CostTurnBetPanel final : public BasePanel {
public:
    CostTurnBetPanel()
        : BasePanel({.panelId = 431,
                     .isMask = true,
                     .isPopType = true,
                     .size = {440, 250},
                     .picture = "costTurn_betBg",
                     .title = "costTurn_betTitle",
                     .close = {""}}) {}

    void askAnew() override { send(CG_Wheel_InfoMessage{}); }  // or a lost answer would close it, unplayed
    void update(const GC_Wheel_HandMessage& bet) {
        // Must come before the clips are started, because showOutcome stops both of them.
        showOutcome(true);
        _own->gotoAndPlay("step" + std::to_string(bet.ownHand));
        _heros->gotoAndPlay("step" + std::to_string(bet.heroHand));
    }
    void clear() override { showOutcome(false); }

private:
    void initChildUI() override {
        _hands = put(make<View>(), {42, 75});
        // Hands are sent as 1 to 3, while their positions and pictures count from 0.
        for (int hand = 1; hand <= 3; ++hand)
            _hands->button({.at = {130.0 * (hand - 1), 0},
                            .background = "costTurn_btn" + std::to_string(hand - 1),
                            .id = uint32_t(hand)},
                           [this, hand] {
                               // A refused hand brings no outcome, so the confirm button is shown
                               // here; without it the player could not leave.
                               send(CG_Wheel_HandMessage{.hand = hand}, shown,
                                    {.refused = [this] { _sure->visible = true; }});
                           });
        _own = clip({"BetEffect", "monoPolyEffect"}, {130, 115});
        // Mirrored, so that the two hands face each other.
        _own->scaleX = -1;
        _heros = clip({"BetEffect", "monoPolyEffect"}, {310, 115});
        _sure = button({.at = {0, 192}, .background = "costTurn_sure", .id = 4},
                       [this] { closeHandler(); });  // the only way out
        centreAcross(*_sure);
        // Needs the buttons and clips above to exist, so it comes last.
        clear();
    }
    void showOutcome(bool on) {
        _hands->visible = !on;
        _own->visible = _heros->visible = _sure->visible = on;
        _own->stop();
        _heros->stop();
    }

    Ref<View> _hands;
    Ref<Clip> _own, _heros;
    Ref<Button> _sure;
};
const PanelEntry<CostTurnBetPanel> entry{"costTurnBetPanel"};
const ReplyTo<&CostTurnBetPanel::update> onBet;

}  // namespace
