/*
 * Asks the server for the player's own map and lays it out when it comes. A reply first has the
 * packages of its towers loaded, and only then goes to MapManager. If the player is elsewhere by
 * then, isBackFromDieWar notes that the map has to be asked for again. All requests share one
 * Life, so that a new one puts an end to the repeats of the one before.
 */
#include "ui/map/homeMap.h"

#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/homeMap.h"
#include "net/message/role.h"
#include "net/serviceManager.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/session.h"
#include "ui/kit/replyTo.h"
#include "ui/map/mapManager.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"

namespace {

// How long to wait before a request without an answer is sent again.
constexpr double PAUSE = 5000;
constexpr std::array FIELD_TAKEN{scenes::BATTLE,
                                 scenes::DIE_WORLD,
                                 scenes::DIE_BATTLE,
                                 scenes::DUPLICATE_WORLD_SCENE,
                                 scenes::DUPLICATE_BATTLE_SCENE,
                                 scenes::HIDE_PASS_SCENE,
                                 scenes::HIDE_PASS_BATTLE_SCENE,
                                 scenes::SIX_YEAR_WAR_SCENE,
                                 scenes::PARADE_WARMAIN_SCENE,
                                 scenes::PARADE_WARBATTLE_SCENE};  // another map lies beneath them, or a battle is on

Life& lastQuestion() {
    static Life life;
    return life;
}

void insistOn(const CGInitMapMessage& place) {
    linkWorld().send(place, {.refused = [place, isLast = lastQuestion().token()](int feedback) {
                         // A newer request has ended the Life behind this token, so the old one
                         // must not start another round.
                         if (!isLast) return;
                         const bool isAnswered = feedback != Feedback::LOST && feedback != Feedback::SILENT;
                         // A real refusal would only be repeated for the same place, so the role
                         // is asked for instead. Only a lost or silent request is sent again
                         // unchanged.
                         if (isAnswered) return Session::insistOnEach(CG_Loading_RoleMessage{});  // where may he be?
                         Session::askLater(lastQuestion(), PAUSE, [place] { insistOn(place); });
                     }});
}

void layOut(const MapBean& map) {
    if (UserData.isFriendHome || scenes::shows(FIELD_TAKEN)) {
        GlobalVarData.isBackFromDieWar = true;  // it comes too late, and is asked for again when he returns
        return;
    }
    MapManager::updateMyHomeMap(map);
    // The mask stays while an open panel still needs it.
    if (std::ranges::none_of(UIManager::madePanels(), [](const auto* one) { return one->isMask && one->isOpened; }))
        UIManager::hideMask();
    BackgroundLoadManager.loadTower();
    BackgroundLoadManager.loadOtherResource();
}

bool isAtHome() {  // else the map is asked for when he returns
    const bool isThere = SceneType.curType == SceneType.MAIN && !UserData.isFriendHome;
    // Not only a test: being elsewhere also leaves the note that home is to be laid out later.
    if (!isThere) GlobalVarData.isBackFromDieWar = true;
    return isThere;
}

void arrived(const GCInitMapMessage& reply) {
    if (replyIsOvertaken()) return;
    // Loading takes time, and the player may leave meanwhile; that is why layOut() looks at the
    // scene itself when it runs.
    MapManager::loadTowers(wholeRun(), reply, [map = MapBean(reply)] { layOut(map); });
}
const OnReply<&arrived> onHome;

}  // namespace

void HomeMap::ask(int mapId, int waveId) {
    // With no scene set, MapManager::mayPlace() refuses clicks on the main scene until home has
    // been laid out.
    CurrentMap.scene = 0;
    GlobalVarData.isBackFromDieWar = false;
    // Has to come before insistOn(), which takes its token from the Life as it is then.
    lastQuestion().end();
    insistOn({mapId, waveId});
}

void HomeMap::refresh() {
    if (isAtHome()) ask(UserData.curMapId, UserData.curWaveId);
}

void HomeMap::askAgain() {
    if (!isAtHome()) return;
    // Unlike ask(), this leaves CurrentMap.scene as it is, so the map on show can still be used
    // while the answer is awaited.
    lastQuestion().end();
    Session::demand(CGInitMapMessage{UserData.curMapId, UserData.curWaveId}, lastQuestion());
}
