#pragma once
#include "globals/arenaHub.h"
#include "manager/link/link.h"

struct GC_CrossArena_PanleMessage;

// Arenas, championships and tournaments.
namespace LinkManager {

inline constexpr Link getArenaHornMsg{.ask = {30003}};
inline constexpr Link toExchangePanel{.panel = 50, .ask = {30009}};
inline constexpr Link toTopWarPrize{.panel = 328};
inline constexpr Link toAreanActivePanel{.load = {"ArenaActiveAssets"}, .ask = {13100}, .replyOpens = 137};
inline constexpr Link toNewArenaScene{
    .load = {"NewArenaAssets VipAssets"}, .scene = scenes::NEWARENASCENE, .ask = {32400}};
inline constexpr Link toMSWarRulePanel{.panel = 140};
inline constexpr Link toMSWarBetRulePanel{.panel = 150};
inline constexpr Link toMSWarBetPanel{.panel = 144};
inline constexpr Link toMSWarExchangePanel{.load = {"ArenaAssets"}, .panel = 168, .ask = {32009}};
inline constexpr Link toHeroTemplatePvpSelectPanel{.load = {"PvpAssets"}, .panel = 374};  // heroes, those chosen
inline constexpr Link toFinalPvPRank{.load = {"FinalPvP"}, .panel = 375, .ask = {21405}};
inline constexpr Link toFinalPvPReach{.load = {"FinalPvP"}, .panel = 376, .ask = {21407}};
inline constexpr Link toFinalPvPHistory{.load = {"FinalPvP"}, .panel = 377, .ask = {21409}};
inline constexpr Link toFuzionHistory{.load = {"FinalPvP"}, .panel = 377, .ask = {21505}};
inline constexpr Link toBudokaiScene{
    .set = PackageSet::lords,
    .load = {"BudokaiAssets", "BudokaiEffect BudokaiFace wuXingShow vexilMix finalpvp_equipeffect BudokaiTxt"},
    .scene = scenes::BUDOKAI_SCENE,
    .ask = {21901}};
inline constexpr Link toBudokaiBattleScene{.scene = scenes::BUDOKAI_BATTLE_SCENE};

void enterArenaScene();
void enterMSArena();
void toTopWarScene();
void toMSChoosePanel(const GC_CrossArena_PanleMessage&);
void toMSArenaRecordPanel();
void toMSArenaRankPanel(bool ofTopWar = false);
void toMSArenaTop5Panel();
void toArenaRankPanel();

void toMSWarScene(bool afterFight = false);  // its state says which of the two
void toMSWarBetRecordPanel();
void toMSWarMyScorePanel();
void toMSWarHistoryRankPanel();

void toFinalPvPScene();
void toFuzionScene();

}  // namespace LinkManager
