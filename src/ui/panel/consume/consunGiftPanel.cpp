/*
 * Shows three recharge steps as done or not and offers one gift with a claim button. A state
 * message carries the steps as text, which stepsDone turns into flags in step order; these choose
 * the pictures, the grey tones and the number of filled bars. The claim button follows the status
 * in the same message, and a successful claim changes that button alone, without asking for the
 * state again.
 */
#include "base/number.h"
#include "data/row.h"
#include "manager/link/platform.h"
#include "net/message/recharge.h"
#include "ui/component/bar.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"

namespace {

// Sorts by the number before the equals sign, so the sample gives {true, false}: step 1 is done,
// step 2 is not. Entries without an equals sign are dropped, and an empty text gives an empty
// list.
std::vector<bool> stepsDone(std::string_view states) {  // "2=0,1=1"
    std::vector<std::pair<int, bool>> steps;
    for (const auto& entry : splitText(states, ","))
        if (const auto sides = splitText(entry, "="); sides.size() > 1)
            steps.emplace_back(toInt(sides[0]), toInt(sides[1]) == 1);
    std::ranges::stable_sort(steps, {}, &std::pair<int, bool>::first);
    std::vector<bool> done;
    for (const auto& step : steps) done.push_back(step.second);
    return done;
}

// One gift for three steps of recharge.
class ConsunGiftPanel final : public BasePanel {
public:
    ConsunGiftPanel()
        : BasePanel({.panelId = 450,
                     .isMask = true,
                     .size = {620, 460},
                     .picture = "panel2_bg",
                     .title = "openServiceProp_title",
                     .close = {"button2_close"}}) {}

    void updata(const GC_Act_RechargeGift_OpenpanelMessage& state) {
        _claim->state(state.status);
        const auto done = stepsDone(state.statusStr);
        size_t lit = 0;
        // The shorter of the two lengths limits the loop, so surplus entries are ignored and
        // missing ones leave their step's pictures as they were.
        for (size_t i = 0; i < std::min(done.size(), _steps.size()); ++i) {
            _steps[i].state->show(done[i] ? "openServiceProp_comWord" : "openServiceProp_unComBtm");
            ColorUtil::greyUnless(done[i], *_steps[i].picture);
            // Ends as the place after the last done step, so {true, false, true} fills all three
            // bars.
            if (done[i]) lit = i + 1;
        }
        light(lit);
        _rewards->showGift(state.giftId);
        _gold->mytext(std::to_string(state.goldNum));
    }
    void success(const GC_Act_RechargeGift_AwardMessage&) {
        AutoTip::claimed();
        _claim->granted();
    }

    void clear() override { light(0); }

private:
    struct Step {
        Ref<Image> picture, state;
        Ref<Bar> bar;
    };

    void initChildUI() override {
        picture("openServiceProp_info", {60, 50}, {400, 28});
        _gold = text({.at = {465, 52}, .color = 0xffff00, .size = 16, .bold = true});
        picture("openServiceProp_contentBg", {30, 92}, {560, 290});
        for (int i = 0; auto& step : _steps) {
            const double left = 55 + 170.0 * i++;
            step.picture = picture(substitute("openServiceProp_item{0}Bg", {i}), {left + 45, 108}, {80, 80});
            step.bar = put(make<Bar>("openService_proBar", "openService_proBG"), {left, 198});
            step.state = picture("", {left + 35, 220});
        }
        const CellKeys cell{"openService_tubiaokuang", "openService_tubiaokuang"};
        _rewards = put(
            make<RewardRow>(RewardLook{.step = {75, 0}, .centred = true, .iconScale = 0.7, .keys = cell, .room = 540}),
            {frameWidth() / 2, 268});
        button({{170, 400}, "openServiceProp_get1Word", "button2_selectBtn", 1}, LinkManager::toVirtual);
        const ClaimLook look{.background = "button2_selectBtn", .ready = "openServiceProp_get2Word"};
        _claim = untilTold(put(make<ClaimButton>(look, [] { send(CG_Act_RechargeGift_AwardMessage{}); }), {350, 400}));
    }
    // Fills the first bars with 1 of 1 and empties the others, so 0 clears them all.
    void light(size_t bars) {
        for (size_t i = 0; i < _steps.size(); ++i) _steps[i].bar->update(i < bars, 1);
    }

    std::array<Step, 3> _steps;
    Ref<RewardRow> _rewards;
    Ref<GameTextField> _gold;
    Ref<ClaimButton> _claim;
};
const PanelEntry<ConsunGiftPanel> entry{"consunGiftPanel"};
const ReplyTo<&ConsunGiftPanel::updata> onState;
const ReplyTo<&ConsunGiftPanel::success> onClaimed;

}  // namespace
