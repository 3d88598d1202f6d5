/*
 * Lets the player trade points from opening the blue diamond for three rewards. update stores the
 * points and a state whose decimal digits tell which rewards are claimed, and setBtnState works
 * out from both what is left and which buttons work. A successful claim sets its digit here,
 * without asking for the state again. The opening buttons use the offer stored from the last
 * reply.
 */
#include "net/message/memberGifts.h"
#include "ui/common/membership.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/window.h"

namespace {

struct Reward {
    int cost;
    int digit;  // of the state, which is not 0 once it has been claimed
};
// The order is that of giftType, which counts from 1, and of the claim buttons. The costs 1, 3 and
// 6 add up to ALL_POINTS, so ten points pay for everything and update then turns the opening
// buttons off.
constexpr Reward REWARDS[]{{1, 100}, {3, 10}, {6, 1}};
constexpr int ALL_POINTS = 10;

// Each opening of the blue diamond, for oneself or a friend, brings a point; the points buy three rewards.
class QQBlueYearFirePanel final : public BasePanel {
public:
    QQBlueYearFirePanel()
        : BasePanel({.panelId = 77,
                     .isMask = true,
                     .size = {620, 400},
                     .picture = "qqBlueFire_bg",
                     .close = {"qqYellowCdkey_panelCloseBtn", Point{588, 0}}}) {}

    void update(const GC_Vip_GiftMessage& reply) {
        if (reply.kind != CG_Vip_GiftMessage::ACTIVITY) return;
        _num = reply.number;
        _state = reply.state;
        _offer = offerOf(reply);
        for (const auto& one : _openings)
            if (_num >= ALL_POINTS) one->enable(false);
        setBtnState();
    }
    void getRewardSuccess(const GC_GetRoleAct_RewardMessage& claim) {
        // giftType is used as an index below, so values outside 1 to 3 are dropped.
        if (claim.giftType < 1 || claim.giftType > std::ssize(REWARDS)) return;
        // Adding works because the digit is 0 until the claim: state 100 becomes 110 after the
        // second reward.
        _state += REWARDS[claim.giftType - 1].digit;
        AutoTip::claimed();
        setBtnState();
    }
    void clear() override {
        _num = _state = 0;
        _points->mytext("");
        _guard.reset();
    }

private:
    void initChildUI() override {
        text({.at = {0, 26}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Mở Lam Toản, Tích Điểm Đổi Quà");
        for (const int target : {1, 2})
            _openings.push_back(button({.at = {target * 170.0 - 10, 80},
                                        .background = target == 1 ? "qqBlueFire_openBtn" : "qqBlueFire_openOtherBtn"},
                                       [this, target] { JSUtil::qqVipActive(_offer, target); }));
        text({.at = {240, 138}, .color = Ink::label, .size = 14})->mytext("Điểm hiện có:");
        _points = text({.at = {345, 138}, .color = Ink::gold, .size = 14, .bold = true});

        inset({25, 185, 570, 190});
        constexpr std::pair<Prize, double> SHOWN[]{
            {{3, 7, 1}, 70}, {{3, 17, 1}, 205}, {{2, 4102, 1}, 290}, {{2, 4101, 1}, 410}, {{2, 5101, 1}, 495}};
        for (int number = 0; const auto& [prize, left] : SHOWN)
            tooltip(*picture("qqBlueFire_reward_" + std::to_string(++number), {left, 215}, {72, 72}), itemTip(prize),
                    150);
        for (int number = 0; const double left : {57, 235, 440}) {
            ++number;
            _claims.push_back(untilTold(button(
                {.at = {left, 315}, .background = "qqBlueFire_btn_" + std::to_string(number), .id = uint32_t(number)},
                [this, number] { claim(number); })));
        }
    }

    // State 110 means that the first two rewards are claimed: 110 / 100 and 110 / 10 both end in
    // 1, while 110 / 1 ends in 0.
    bool isClaimed(const Reward& reward) const { return _state / reward.digit % 10 != 0; }
    // _num is the full number of points and is not lowered by claims, so the costs of claimed
    // rewards are taken off each time. With 7 points and state 110, 7 - 1 - 3 leaves 3, too few
    // for the last reward at 6.
    void setBtnState() {
        int left = _num;
        for (const Reward& reward : REWARDS)
            if (isClaimed(reward)) left = std::max(0, left - reward.cost);
        _points->mytext(std::to_string(left));
        for (size_t i = 0; i < _claims.size(); ++i)
            _claims[i]->enable(!isClaimed(REWARDS[i]) && left >= REWARDS[i].cost);
    }
    // One guard serves all three buttons, so a press soon after another sends nothing, whichever
    // reward it is for.
    void claim(int number) {
        if (!_guard.isOver()) return;
        _guard.start();
        send(CG_GetRoleAct_RewardMessage{.giftType = number});
    }

    int _num = 0, _state = 0;
    JSUtil::VipOffer _offer;
    // 28 frames at 24 a second, about 1167 milliseconds.
    Cooldown _guard{28 * 1000.0 / 24};  // frames
    Ref<GameTextField> _points;
    std::vector<Ref<Button>> _openings, _claims;
};
const PanelEntry<QQBlueYearFirePanel> entry{"qqBlueYearFirePanel", 102};
const ReplyTo<&QQBlueYearFirePanel::update> onState;
const ReplyTo<&QQBlueYearFirePanel::getRewardSuccess> onReward;

}  // namespace
