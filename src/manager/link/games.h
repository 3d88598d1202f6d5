#pragma once
#include "manager/link/link.h"

// Board games, catching games and the battle royale.
namespace LinkManager {

inline constexpr Packages BOARD{"MonoPolyAssets", "monoPolyEffect pvpHero pvpImgmc/pvpHero20"};

inline constexpr Link toMonoPolyPanel{.set = PackageSet::ownLord, .load = BOARD, .panel = 220, .ask = {{19100, 0}}};
inline constexpr Link toMonoPolyBetPanel{.panel = 221};
inline constexpr Link toMonoPolyRewardPanel{.panel = 219};
inline constexpr Link toCatchTreasureScene{.load = {"CatchTreasureAssets", "CatchTreasure"},
                                           .scene = scenes::CATCH_TREASURE_SCENE,
                                           .askFirst = true,
                                           .ask = {28021}};
inline constexpr Link toMoneyTreePanel{.load = {"MoneyTreeAssets", "moneyTree"}, .panel = 297};
inline constexpr Link toCockFightPanel{.load = {"CockFightAssets", "CockFightEffect"}, .panel = 448, .ask = {19935}};
inline constexpr Link toCornucopiaPanel{.load = {"cornucopiaAssets", "cornucopiaMc"}, .panel = 772, .ask = {4450}};
inline constexpr Link toEatchickenPanel{
    .set = PackageSet::lords, .load = {"eatChickenAssets", "eatChickenMc roleTower"}, .panel = 514, .ask = {32581}};
inline constexpr Link toEatchickenScene{.scene = scenes::EAT_CHICKEN_SCENE};
inline constexpr Link toEatShowGetPanel{.panel = 516};  // 1 for a list, entries
inline constexpr Link toEatResultPanel{.panel = 517};   // place, -1 when thrown out, by whom, damage

inline constexpr LinkWith<int, bool> toMoneyTreeScene{
    {.scene = scenes::MONEY_TREE_SCENE}};  // step, whether with the free fertiliser

void toEatRankPanel(int status);

}  // namespace LinkManager
