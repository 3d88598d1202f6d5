#include "manager/link/arenas.h"

#include "globals/arenaHub.h"
#include "globals/msWarData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/arena.h"
#include "ui/scene/sceneManager.h"

namespace {

void changeArena(bool acrossServers, bool topWar) {
    ArenaHub.isInMSArena = acrossServers;
    ArenaHub.isTopWar = topWar;
}

// The three lines across servers ask services of their own, numbered one after the other.
int ofLine(int firstKind) {
    return firstKind + (ArenaHub.lineNum == 1 || ArenaHub.lineNum == 2 ? ArenaHub.lineNum - 1 : 2);
}

struct ArenaList {
    int topWarKind, topWarView, firstKind, view;
};
void askList(const ArenaList& list) {
    if (ArenaHub.isTopWar)
        askSide({list.topWarKind, list.topWarView});
    else if (ArenaHub.hasApplay)
        askSide({ofLine(list.firstKind), list.view});
}

void toTournament(int fightType, int scene, int request) {
    constexpr Packages TOURNAMENT{"SuperBossAssets FinalPvP", "wuXingShow vexilMix finalpvp_equipeffect"};
    Link{.load = TOURNAMENT}.then([=] {
        PvpFight.type = fightType;
        Link{.set = PackageSet::pvpFight, .scene = scene, .ask = {request}}();
    });
}

}  // namespace

void LinkManager::enterArenaScene() {
    Link{.set = PackageSet::lords}.then([] {
        changeArena(false, false);
        ask(30000);
        askSide({4, int(UserData.arenaLv), 0});
        Link{.scene = SceneType.ARENA_MAP, .shows = true}();
    });
}
void LinkManager::enterMSArena() {
    Link{.set = PackageSet::lords}.then([] {
        changeArena(true, false);
        Link{.scene = SceneType.ARENA_MAP}.go(given(), [] {
            if (ArenaHub.lineNum >= 1 && ArenaHub.lineNum <= 3) askSide({ofLine(26), 861});
        });
    });
}
void LinkManager::toTopWarScene() {
    changeArena(false, true);
    Link{.scene = SceneType.ARENA_MAP}.go(given(), [] { askSide({47, 961}); });
}
void LinkManager::toMSChoosePanel(const GC_CrossArena_PanleMessage& lines) {
    Link{.load = {"ArenaAssets"}}.then([lines] {
        changeArena(true, false);
        Link{.panel = 314}(lines);
    });
}

void LinkManager::toMSArenaRecordPanel() {
    Link{.panel = 226}();
    askList({51, 962, 38, 862});
}
void LinkManager::toMSArenaRankPanel(bool ofTopWar) { Link{.panel = 227, .showFirst = true}(ofTopWar); }
void LinkManager::toMSArenaTop5Panel() {
    Link{.panel = 237}();
    askList({50, 965, 35, 865});
}
void LinkManager::toArenaRankPanel() {
    Link{.panel = 49}();
    askSide({5, int(UserData.arenaLv), 6, 1});  // yesterday's
}

void LinkManager::toMSWarScene(bool afterFight) {
    const int code = afterFight ? MSWarType::SERVER_MESSAGE_BACK_FROM_FIGHT : MSWarType::SERVER_MESSAGE_SCENE;
    askSide({MSWarType::SERVICE, code, MSWarData.matchNum});
}
void LinkManager::toMSWarBetRecordPanel() { Link{.ask = {{15005, MSWarData.matchNum}}, .replyOpens = 143}(); }
void LinkManager::toMSWarMyScorePanel() {
    if (MSWarData.hasBeenObsoleteed && MSWarData.myScoreInfoList)
        Link{.panel = 142}(*MSWarData.myScoreInfoList);
    else
        Link{.replyOpens = 142}.then([] { askSide({9, 801, MSWarData.matchNum}); });
}
void LinkManager::toMSWarHistoryRankPanel() {
    const int match = MSWarData.matchNum;
    Link{.panel = 141}(match);
    if (match <= 1) return void(showIn(141, given(SideMatchHistory())));
    if (const auto known = MSWarData.htyRecordList.find(match - 1); known != MSWarData.htyRecordList.end())
        showIn(141, given(known->second));
    else
        askSide({9, 802, match - 1}, {.carries = MatchAsked{match - 1}});
}

void LinkManager::toFinalPvPScene() { toTournament(FightType::PVP_FINAL, SceneType.FINAL_PVP_SCENE, 21401); }
void LinkManager::toFuzionScene() { toTournament(FightType::PVP_FUZION, SceneType.FUZION_SCENE, 21501); }
