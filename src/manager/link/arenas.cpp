/*
 * Opens the windows and scenes of arenas and tournaments and asks the server for what they show.
 * Simple ways in are constant links; the functions below first load packages or set the shared
 * state in ArenaHub, MSWarData and PvpFight. The two flags of ArenaHub are set before the map
 * scene is entered, and the record and top five windows later choose their request by them. The
 * same scene and window numbers serve several arenas, so this state and the request tell them
 * apart.
 */
#include "manager/link/arenas.h"

#include "globals/arenaHub.h"
#include "globals/msWarData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "manager/link/openings.h"
#include "net/message/arena.h"
#include "net/message/budokai.h"
#include "net/message/championship.h"
#include "net/message/finalPvP.h"
#include "net/message/fuzion.h"
#include "net/message/qualifying.h"
#include "net/message/warShops.h"
#include "ui/scene/sceneManager.h"
#include "util/arenaUtil.h"

namespace LinkManager {

const Link getArenaHornMsg{.ask = {CG_Arena_Horn_ListMessage{}}};
const Link toExchangePanel{.panel = 50, .ask = {CG_Arena_Exchange_TokenMessage{}}};
const Link toTopWarPrize{.panel = 328};
const Link toAreanActivePanel{.load = {"ArenaActiveAssets"}, .ask = {CG_REWARD_INFOMessage{}}, .replyOpens = 137};
const Link toNewArenaScene{
    .load = {"NewArenaAssets VipAssets"}, .scene = scenes::NEWARENASCENE, .ask = {CG_QUALIFYING_OPENPANALMessage{}}};
const Link toMSWarRulePanel{.panel = 140};
const Link toMSWarBetRulePanel{.panel = 150};
const Link toMSWarBetPanel{.panel = 144};
const Link toMSWarExchangePanel{.load = {"ArenaAssets"}, .panel = 168, .ask = {CG_Cross_Exchange_TokenMessage{}}};
const Link toHeroTemplatePvpSelectPanel{.load = {"PvpAssets"}, .panel = 374};
const Link toFinalPvPRank{.load = {"FinalPvP"}, .panel = 375, .ask = {CG_UltTounament_ScoreRankInfoMessage{}}};
const Link toFinalPvPReach{.load = {"FinalPvP"}, .panel = 376, .ask = {CG_UltTounament_CompleteInfoMessage{}}};
const Link toFinalPvPHistory{.load = {"FinalPvP"}, .panel = 377, .ask = {CG_UltTounament_FightLogListMessage{}}};
// Shares window 377 with toFinalPvPHistory; only the request differs.
const Link toFuzionHistory{.load = {"FinalPvP"}, .panel = 377, .ask = {CG_Fuzion_FightLogListMessage{}}};
const Link toBudokaiScene{
    .set = PackageSet::lords,
    .load = {"BudokaiAssets", "BudokaiEffect BudokaiFace wuXingShow vexilMix finalpvp_equipeffect BudokaiTxt"},
    .scene = scenes::BUDOKAI_SCENE,
    .ask = {CG_InteractiveArena_PanelMessage{}}};
const Link toBudokaiBattleScene{.scene = scenes::BUDOKAI_BATTLE_SCENE};

}  // namespace LinkManager

namespace {

// Both flags are written together, so that neither keeps its value from the arena visited before.
void changeArena(bool acrossServers, bool topWar) {
    ArenaHub.isInMSArena = acrossServers;
    ArenaHub.isTopWar = topWar;
}

// The three lines across servers ask services of their own, numbered one after the other.
int ofLine(int firstKind) {
    return firstKind + (ArenaHub.lineNum == 1 || ArenaHub.lineNum == 2 ? ArenaHub.lineNum - 1 : 2);
}

void askForHome() { askSide({SideKind::ARENA, int(UserData.arenaLv), 0}); }
// The arena is taken when this runs and travels with the callback, so a later change of the
// current arena does not alter the question.
void askAcross() {
    askWithScene([arena = ArenaUtil::current()] { LinkManager::askForArena(arena); });
}

template <class List>
void askForList(int topWarKind, int firstKind) {
    // Top war goes before the lines across servers. With neither isTopWar nor hasApplay set,
    // nothing is asked.
    if (ArenaHub.isTopWar)
        askSide({topWarKind, List::topWarView});
    else if (ArenaHub.hasApplay)
        askSide({ofLine(firstKind), List::view});
}

void toTournament(int fightType, int scene, const Request& request) {
    constexpr Packages TOURNAMENT{"SuperBossAssets FinalPvP", "wuXingShow vexilMix finalpvp_equipeffect"};
    // The fight type is set only in the follow-up of the first link, just before the scene is
    // entered, so final and fuzion each enter with their own.
    Link{.load = TOURNAMENT}.then([=] {
        PvpFight.type = fightType;
        Link{.set = PackageSet::pvpFight, .scene = scene, .ask = {request}}();
    });
}

}  // namespace

// Top war has one service, the ordinary arena is asked with a message besides its side request,
// and other arenas only with a number from 1 to 3. Any other number asks nothing.
void LinkManager::askForArena(const Arena& arena) {
    if (arena.kind == Arena::topWar) return askSide({SideKind::TOP_WAR, SideCrossArena::topWarView});
    if (arena.kind == Arena::ordinary) {
        linkWorld().insistOnLast(CG_Arena_InfoMessage{});
        askForHome();
    } else if (arena.number >= 1 && arena.number <= 3) {
        askSide({ofLine(SideKind::LINE_ARENA), SideCrossArena::view});
    }
}
void LinkManager::enterArenaScene() {
    Link{.set = PackageSet::lords}.then([] {
        changeArena(false, false);
        Link{.scene = SceneType.ARENA_MAP, .ask = {CG_Arena_InfoMessage{}}}.go(given(), askForHome);
    });
}
void LinkManager::enterMSArena() {
    Link{.set = PackageSet::lords}.then([] {
        changeArena(true, false);
        Link{.scene = SceneType.ARENA_MAP}.go(given(), askAcross);
    });
}
// Unlike the two entrances above, this one names no package set, so the flags can change at once.
void LinkManager::toTopWarScene() {
    changeArena(false, true);
    Link{.scene = SceneType.ARENA_MAP}.go(given(), askAcross);
}
void LinkManager::toMSChoosePanel(const GC_CrossArena_PanleMessage& lines) {
    // The message is copied into the callback, which must not depend on the caller's reference
    // still being valid.
    Link{.load = {"ArenaAssets"}}.then([lines] {
        changeArena(true, false);
        Link{.panel = 314}(lines);
    });
}

void LinkManager::toMSArenaRecordPanel() {
    Link{.panel = 226}();
    askForList<SideCrossRecords>(SideKind::TOP_WAR_RECORDS, SideKind::LINE_RECORDS);
}
void LinkManager::toMSArenaRankPanel(bool ofTopWar) { Link{.panel = 227, .showFirst = true}(ofTopWar); }
void LinkManager::toMSArenaTop5Panel() {
    Link{.panel = 237}();
    askForList<SideCrossTopFive>(SideKind::TOP_WAR_TOP_FIVE, SideKind::LINE_TOP_FIVE);
}
void LinkManager::toArenaRankPanel() {
    Link{.panel = 49}();
    // Asks for the ranks of the player's own arena level, UserData.arenaLv.
    askSide({SideKind::ARENA_RANKS, int(UserData.arenaLv), SideArenaYesterday::view, 1});
}

void LinkManager::toMSWarScene(bool afterFight) {
    const int code = afterFight ? MSWarType::SERVER_MESSAGE_BACK_FROM_FIGHT : MSWarType::SERVER_MESSAGE_SCENE;
    askSide({SideKind::CHAMPIONSHIP, code, MSWarData.matchNum});
}
void LinkManager::toMSWarBetRecordPanel() {
    Link{.ask = {CG_BET_LISTMessage{MSWarData.matchNum}}, .replyOpens = 143}();
}
void LinkManager::toMSWarMyScorePanel() {
    // A score list already held is shown directly; otherwise window 142 is left to the reply.
    if (MSWarData.hasBeenObsoleteed && MSWarData.myScoreInfoList)
        Link{.panel = 142}(*MSWarData.myScoreInfoList);
    else
        Link{.replyOpens = 142}.then([] {
            askSide({SideKind::CHAMPIONSHIP, MSWarType::SERVER_MESSAGE_MY_SCORE, MSWarData.matchNum});
        });
}
void LinkManager::toMSWarHistoryRankPanel() {
    const int match = MSWarData.matchNum;
    Link{.panel = 141}(match);
    // A first match has no predecessor, so the window gets an empty history instead of a request
    // for match 0.
    if (match <= 1) {
        showIn(141, given(SideMatchHistory()));
        return;
    }
    // In match 5 this looks for the record of match 4. If it is not held, match 4 is asked for,
    // and MatchAsked{4} goes along with the request to tell which match was meant.
    if (const auto known = MSWarData.htyRecordList.find(match - 1); known != MSWarData.htyRecordList.end())
        showIn(141, given(known->second));
    else
        askSide({SideKind::CHAMPIONSHIP, MSWarType::SERVER_MESSAGE_HTY_RANK, match - 1},
                {.carries = MatchAsked{match - 1}});
}

void LinkManager::toFinalPvPScene() {
    toTournament(FightType::PVP_FINAL, SceneType.FINAL_PVP_SCENE, CG_UltTounament_InfoMessage{});
}
void LinkManager::toFuzionScene() {
    toTournament(FightType::PVP_FUZION, SceneType.FUZION_SCENE, CG_Fuzion_InfoMessage{});
}
