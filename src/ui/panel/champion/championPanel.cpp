/*
 * Shows two teams with a pack each, and a button for the extra prize. What may be clicked and
 * which team is marked come from the state message in update. A purchase or a claim changes none
 * of this by its own reckoning: the reply to either asks for the state again, and update then sets
 * the buttons anew.
 */
#include "data/shop.h"
#include "net/message/champion.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

using State = GC_Act_Champion_OpenMessage;

// State 1 enables the button, and 0 and 2 disable it. Any other number leaves it as it was.
void enableBy(Button& button, int state) {
    if (state >= 0 && state <= 2) button.enable(state == 1);
}

// The player backs one of two teams by buying its pack.
class ChampionPanel final : public DropInPanel {
public:
    ChampionPanel()
        : DropInPanel({.panelId = 555,
                       .isMask = true,
                       .isPopType = true,
                       .size = {640, 540},
                       .picture = "champion_bg",
                       .close = {.at = Point{600, 10}}},
                      0) {}

    void update(const State& state) {
        // The member is emptied along with the removal, so the test after the loop finds only an
        // effect made for this state.
        removeChild(std::exchange(_effect, {}));
        for (int side = 0; side < 2; ++side) {
            // Teams are numbered from LEFT on, so side 0 is LEFT and side 1 the number after it.
            // Both buttons follow the same buyState, and only the supported team's gets the other
            // background.
            const int team = State::LEFT + side;
            enableBy(*_buy[side], state.buyState);
            _buy[side]->resetBgBitmapData(
                ButtonPictures::named(state.supported == team ? "champion_btn3" : "champion_btn2"));
            if (state.champion == team) _effect = clip({"ChampionEffect", "ChampionEffect"}, {MIDDLE[side], 140});
        }
        // The effect is decoration and must not catch clicks.
        if (_effect) _effect->mouseEnabled = _effect->mouseChildren = false;
        enableBy(*_claim, state.claimState);
    }
    void bought(const GC_Act_Champion_BuyMessage&) {
        for (const auto& buy : _buy) buy->enable(false);  // until the new state: only one team may be supported
        anew([] { send(CG_Act_Champion_OpenMessage{}); });
    }
    void claimed(const GC_Act_Champion_RewardMessage&) {
        AutoTip::claimed();
        send(CG_Act_Champion_OpenMessage{});
    }

private:
    // A quarter and three quarters of the window's width of 640. Everything of a team is placed
    // around its middle: the flag, 110 wide, starts at 160 - 55 = 105.
    static constexpr double MIDDLE[]{160, 480};

    void initChildUI() override {
        centreAcross(*picture("champion_title", {0, 26}));
        centreAcross(*picture("champion_vs", {0, 120}, {90, 60}));
        for (int side = 0; side < 2; ++side) addTeam(side);
        _claim = untilTold(
            button({.at = {0, 384}, .background = "champion_btn1"}, [] { send(CG_Act_Champion_RewardMessage{}); }));
        centreAcross(*_claim);
        inset({26, 434, 588, 84});
        text({.at = {34, 440}, .width = 572, .color = Ink::faint})
            ->mytext(
                "说明：选择我支持的球队，为我支持的球队打call！如果我支持的球队夺得冠军，将额外领取球队是冠军礼包一份！"
                "活动期间仅限支持一支球队，支持机会仅限一次。购买时间：7月14日11：00-7月15日22：00。"
                "额外奖励领取时间：7月16日11：00-7月17日23：59。");
    }
    void addTeam(int side) {
        const double middle = MIDDLE[side];
        picture("champion_flag" + std::to_string(side + 1), {middle - 55, 86}, {110, 110});
        picture("champion_name" + std::to_string(side + 1), {middle - 70, 204}, {140, 28});
        // Looked up once, when the window is built, and kept by the button's callback as a
        // pointer, so the row must stay where it is. If the shop has no such pack, the click does
        // nothing, and neither picture nor price is added.
        const auto* const pack = shopData().find(State::GOODS[side]);
        _buy[side] = untilTold(button({.at = {middle - 60, 384}, .background = "champion_btn2"}, [this, pack] {
            if (!pack) return;
            confirmThen<AlertNew>(
                shown, substitute("花费{0}Q点购买{1}购买后无法购买其他礼包，是否购买？", {pack->cost, pack->name}),
                [this, id = pack->id] { buyShopRow(id, 1, shown, {.until = _buying.off()}); });
        }));
        // Both buy buttons join one lock, and buying either pack passes _buying.off() along, so
        // the lock covers the pair and not just the button clicked.
        _buying.add(*_buy[side]);
        if (!pack) return;
        const auto cell = put(make<PrizeItem>(), {middle - 43, 246});
        cell->bgVisible(false);
        // The pack is drawn as a single gift box, with giveGift as the code of what it holds.
        cell->update(Prize{Prize::GIFT_BOX, pack->giveGift, 1});
        text({.at = {middle - 80, 356}, .width = 160, .color = Ink::gold, .size = 14, .align = "center"})
            ->mytext(substitute("售价：{0}Q点", {pack->cost}));
    }

    ButtonLock _buying;
    Ref<Button> _buy[2], _claim;
    Ref<Clip> _effect;
};
const PanelEntry<ChampionPanel> entry{"championPanel"};
const ReplyTo<&ChampionPanel::update> onState;
const ReplyTo<&ChampionPanel::bought> onBought;
const ReplyTo<&ChampionPanel::claimed> onClaimed;

}  // namespace
