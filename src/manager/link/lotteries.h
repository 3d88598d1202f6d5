#pragma once
#include "manager/link/link.h"

// Games of chance, wheels and the tavern.
namespace LinkManager {

inline constexpr Packages WHEEL{"TurnPlateNewAssets costTurnAssets", "turnPlateNew monoPolyEffect"};

inline constexpr Link toFreeCallHero{.load = {"FreeCallHeroAssets"}, .panel = 125};
inline constexpr Link toBallGame{.load = {"FootballAssets"}, .panel = 193, .ask = {11411}};
inline constexpr Link toDreamPanel{.load = {"dreamAssets", "slotEffect"}, .panel = 249, .ask = {13550}};
inline constexpr Link toGamble{.load = {"MallAssets", "GambleMc"}, .panel = 30, .ask = {29000}};
inline constexpr Link toGambleResult{.panel = 31};  // a GambleResult
inline constexpr Link toGambleStorePanel{.load = {"MallAssets"}, .panel = 173};
inline constexpr Link toLotteryPanel{.load = {"LotteryAssets", "lottery"}, .panel = 127, .ask = {19880}};
inline constexpr Link toMyLotteryPanel{.load = {"LotteryAssets", "lottery"}, .panel = 134, .ask = {19884}};
inline constexpr Link toLuckyStar{.load = {"LuckyStarAssets"}, .panel = 265, .ask = {5417}};
inline constexpr Link toTurnSanguoPanel{
    .load = {"turnSanguoAssets qmChangeAssets TurnPlateAssets", "turnPlate"}, .panel = 279, .ask = {5060}};
inline constexpr Link toLuckyBoxPanel{.load = {"MallAssets", "LuckyBoxTurnplate turnPlateNew"}, .panel = 291};
inline constexpr Link toCliffordShopPanel{
    .load = {"CliffordAssets TurnPlateAssets", "turnPlate"}, .panel = 312, .ask = {16070}};
inline constexpr Link toCliffordResultPanel{.load = {"CliffordAssets TurnPlateAssets MonoPolyAssets"},
                                            .panel = 313};  // a CliffordResult
inline constexpr Link toPokerScene{.load = {"poker", "pokerEffect"}, .scene = scenes::POKER_SCENE, .ask = {5536}};
inline constexpr Link toCostTurnPanel{.set = PackageSet::ownLord, .load = WHEEL, .panel = 424, .ask = {{5565, 0}}};
inline constexpr Link toTurnTablePanel{.load = WHEEL, .panel = 388, .ask = {{5565, 1}}};
inline constexpr Link toTurnBetPanel{.load = WHEEL, .panel = 431};
inline constexpr Link toCrazyAnminBuyPanel{.load = {"MallAssets"}, .panel = 402};  // CrazyPacks
inline constexpr Link toTreasurePanel{.load = {"treasureAssets"}, .panel = 427};
inline constexpr Link toTreasureGetPanel{.load = {"treasureAssets"}, .panel = 428, .ask = {{16601, 4}}};
inline constexpr Link toDrawCardPanel{.load = {"drawcardAssets", "DrawCardEffect"}, .panel = 543, .ask = {7230}};
inline constexpr Link toEventLinkPanel{
    .load = {"EventLinkAssets", "EventLinkEffect"}, .ask = {{26120, 1}}, .replyOpens = 551};
inline constexpr Link toMstchingPanel{.load = {"mstchingAssets"}, .panel = 567, .ask = {3140}};
inline constexpr Link toMysticalStorePanel{
    .load = {"MysticalStoreAssets MonoPolyAssets", "MysticalStoreEffect"}, .panel = 574, .ask = {3190}};

void toPub();

inline constexpr uint32_t SLOT_MACHINE = 9000;  // the servers do not number it
void toSoltMachine(const auto& prizes) {        // opens itself, once in a run
    if (!prizes.empty()) showIn(SLOT_MACHINE, given(prizes));
}

}  // namespace LinkManager
