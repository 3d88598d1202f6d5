/*
 * Declares the links and functions that lead to arenas, championships and tournaments. Links are
 * plain constants to be called; functions stand where the arena's flags, a match number or a
 * message must be dealt with first.
 */
#pragma once
#include "globals/arenaHub.h"
#include "manager/link/link.h"

struct Arena;
struct GC_CrossArena_PanleMessage;

// Arenas, championships and tournaments.
namespace LinkManager {

extern const Link getArenaHornMsg, toExchangePanel, toTopWarPrize, toAreanActivePanel, toNewArenaScene,
    toMSWarRulePanel, toMSWarBetRulePanel, toMSWarBetPanel, toMSWarExchangePanel;
extern const Link toHeroTemplatePvpSelectPanel;  // heroes, those chosen
extern const Link toFinalPvPRank, toFinalPvPReach, toFinalPvPHistory, toFuzionHistory, toBudokaiScene,
    toBudokaiBattleScene;

void enterArenaScene();
void enterMSArena();
void toTopWarScene();
void askForArena(const Arena&);  // for its state
void toMSChoosePanel(const GC_CrossArena_PanleMessage&);
void toMSArenaRecordPanel();
void toMSArenaRankPanel(bool ofTopWar = false);
void toMSArenaTop5Panel();
void toArenaRankPanel();

void toMSWarScene(bool afterFight = false);  // its state says which of the two
void toMSWarBetRecordPanel();
void toMSWarMyScorePanel();
// Shows the match before the current one, from the records held if possible; up to match 1 the
// history is empty.
void toMSWarHistoryRankPanel();

void toFinalPvPScene();
void toFuzionScene();

}  // namespace LinkManager
