#pragma once
#include "manager/link/link.h"

// Games of chance, wheels and the tavern.
namespace LinkManager {

inline constexpr Packages WHEEL{"TurnPlateNewAssets costTurnAssets", "turnPlateNew monoPolyEffect"};

extern const Link toFreeCallHero, toBallGame, toDreamPanel, toGamble;
extern const Link toGambleResult;  // a GambleResult
extern const Link toGambleStorePanel, toLotteryPanel, toMyLotteryPanel, toLuckyStar, toTurnSanguoPanel, toLuckyBoxPanel,
    toCliffordShopPanel;
extern const Link toCliffordResultPanel;  // a CliffordResult
extern const Link toPokerScene, toCostTurnPanel, toTurnTablePanel, toTurnBetPanel;
extern const Link toCrazyBuyPanel, toCrazyAnminBuyPanel;  // CrazyPacks
extern const Link toTreasurePanel, toTreasureGetPanel, toDrawCardPanel, toEventLinkPanel, toMstchingPanel,
    toMysticalStorePanel;

void toPub();

inline constexpr uint32_t SLOT_MACHINE = 9000;  // the servers do not number it
void toSoltMachine(const auto& prizes) {        // opens itself, once in a run
    if (!prizes.empty()) showIn(SLOT_MACHINE, given(prizes));
}

}  // namespace LinkManager
