/*
 * Keeps a list of claim buttons in step with the server's states. Subclasses add the buttons,
 * which stay hidden until showStates() or showState() reveals them, and a granted reward is
 * matched to its button by activity id.
 */
#include "ui/panel/onlineRewardPanel.h"

#include "base/number.h"
#include "ui/kit/window.h"

void OnlineRewardPanel::showStates(const GC_Online_ListMessage& list) {
    // States go to the buttons by position, in the order of the addClaim() calls. For three
    // buttons, "2,3" makes the first READY, the second CLAIMED and the third NOT_REACHED.
    auto states = splitText(list.states, ",");
    if (states.empty()) states.emplace_back();
    for (size_t row = 0; row < _claims.size(); ++row)
        showState(*_claims[row], row < states.size() ? toInt(states[row]) : NOT_REACHED);
}

void OnlineRewardPanel::getRewardSuccess(const GC_Online_RewardMessage& reward) {
    for (const auto& claim : _claims) {
        if (int(claim->id) != reward.activityId) continue;
        showState(*claim, CLAIMED);
        AutoTip::claimed();
    }
}

void OnlineRewardPanel::clear() {
    // A fresh opening isn't held up by a claim made in the last one.
    _guard.reset();
    for (const auto& claim : _claims) claim->visible = false;
}

void OnlineRewardPanel::addClaim(int activityId, Point at, std::string_view background) {
    _claims.push_back(button({.at = at, .background = background, .id = uint32_t(activityId)}, [this, activityId] {
        // One guard serves all the buttons, so a click on one also holds back the others until it
        // is over.
        if (!_guard.isOver()) return;
        _guard.start();
        send(CG_Online_RewardMessage{.activityId = activityId});
    }));
    _claims.back()->visible = false;
}

void OnlineRewardPanel::showState(Button& claim, int state) const {
    // States count from 1 and words from 0, so READY, which is 2, takes word 1. An unknown state
    // keeps the former word but disables the button.
    if (state >= NOT_REACHED && state <= OVER) claim.setIcon2(_words[size_t(state - NOT_REACHED)]);
    claim.enable(state == READY);
    claim.visible = true;
}

namespace {
const ReplyTo<&OnlineRewardPanel::getRewardSuccess> onReward;
}
