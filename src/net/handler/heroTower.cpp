/*
 * Keeps HeroTowerData in step with the server, each state passing through store. A sweep has two
 * handlers, one for its state and one that shows its prizes.
 */
#include "globals/heroTowerData.h"
#include "ui/common/sweepPrizes.h"
#include "ui/kit/replyTo.h"

namespace {

void store(HeroTowerState state) {
    // The highest floor is not left below the current one: 12 with a maximum of 10 is stored as
    // 12.
    state.maxFloor = std::max(state.maxFloor, state.curFloor);
    HeroTowerData = state;
}

void takePanel(const GC_KillHero_PanelMessage& tower) { store(tower.state); }
const OnReply<&takePanel> onPanel;

void takeReset(const GC_KillHero_ResetMessage& now) {
    store({now.curFloor, HeroTowerData.maxFloor, now.freeTime, now.resetTime});
}
const OnReply<&takeReset> onReset;

void takeFight(const GC_KillHero_ChallengeMessage& now) {
    // The reply brings only the floor; the rest is carried over from what is held.
    store({now.curFloor, HeroTowerData.maxFloor, HeroTowerData.freeTime, HeroTowerData.resetTime});
}
const OnReply<&takeFight> onFight;

void takeSweep(const GC_KillHero_RushMessage& sweep) { store(sweep.state); }
const OnReply<&takeSweep> onSweep;

void showSweep(const GC_KillHero_RushMessage& sweep) { LinkManager::toFastFightPvpPrizePanel(prizesOf(sweep.gains)); }
const GoOnReply<&showSweep> onGains;

}  // namespace
