#pragma once
#include "manager/link/link.h"

// Board games, catching games and the battle royale.
namespace LinkManager {

inline constexpr Packages BOARD{"MonoPolyAssets", "monoPolyEffect pvpHero pvpImgmc/pvpHero20"};

extern const Link toMonoPolyPanel, toMonoPolyBetPanel, toMonoPolyRewardPanel, toCatchTreasureScene, toMoneyTreePanel,
    toCockFightPanel, toCornucopiaPanel, toEatchickenPanel, toEatchickenScene;
extern const Link toEatShowGetPanel;  // 1 for a list, entries
extern const Link toEatResultPanel;   // place, -1 when thrown out, by whom, damage

extern const LinkWith<int, bool> toMoneyTreeScene;  // step, whether with the free fertiliser

void toEatRankPanel(int status);

}  // namespace LinkManager
