/*
 * Takes the player to another player's home and back again. begin() notes the host in UserData,
 * changes the scene and asks for the home; the reply comes in at arrive(), which loads the towers
 * and then lets showHome() fill the map. A refusal, or ten seconds without an answer, leads to
 * returnHome().
 */
#include "ui/panel/friends/friendVisit.h"

#include "globals/friendUserData.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "net/message/friends.h"
#include "ui/face/friendFaceLayer.h"
#include "ui/kit/window.h"
#include "ui/map/mapManager.h"
#include "ui/panel/common/playerFace.h"
#include "util/heroBuilders.h"

namespace {

struct Journey : Counted {
    Life waiting;  // for the home that was asked for last
};

void returnHome() {
    shell<Journey>().waiting.end();
    if (!UserData.isFriendHome) return;
    LinkManager::enterMainScene(UserData.curMapId, UserData.curWaveId);
}

void showHome(const GC_Get_Friend_InfoMessage& home) {
    FriendUserData = {home.uid, home.npcDropNum};
    std::vector<MapManager::Manned> manned;
    for (const auto& hero : home.heroes)
        manned.push_back({.cell = {hero.xIndex, hero.yIndex}, .hero = HeroUtil::getHeroVo(hero.heroCode, hero.level)});
    MapManager::updateFriendHomeMap({home.mapId, home.waveId, {}, home.towers}, manned);
}

void arrive(const GC_Get_Friend_InfoMessage& home, const CG_Get_Friend_InfoMessage& asked) {
    // Checked twice, since the player may go elsewhere both before the reply comes and while the
    // towers load.
    const auto stillWanted = [uid = asked.uid] { return UserData.isFriendHome && UserData.curFriendUId == uid; };
    if (!stillWanted()) return;
    shell<Journey>().waiting.end();
    FriendUserData.uId = home.uid;
    shell<FriendFaceLayer>().update(home.name, home.level);
    MapManager::loadTowers(sceneLife(), {.towersHadBuild = home.towers}, [=] {
        if (stillWanted()) showHome(home);
    });
}
const OnReply<&arrive> onHome;

}  // namespace

void FriendVisit::begin(const FriendBean& host, bool isNpc) {
    if (host.id == UserData.uId) return returnHome();
    if (UserData.isFriendHome && UserData.curFriendUId == host.id) return;
    UIManager::clear();
    UIManager::hideTowerAttackRange();
    // Set before the request is sent, because arrive() compares the reply's host with it.
    UserData.curFriendUId = host.id;
    const FriendMarks marks{host.openId,
                            {.blueLv = host.bluelv, .isYearBlue = host.isyearblue, .yellowLv = host.yellowLv},
                            host.isInvite == 1};
    if (isNpc)
        shell<FriendFaceLayer>().updataNpcImg(host.image, marks);
    else
        shell<FriendFaceLayer>().updateFriendImg(faceAddress(host.image), marks);
    LinkManager::toCityHome(false);

    // Only the home's arrival brings the back button.
    constexpr double PATIENCE = 10'000;
    Life& waiting = shell<Journey>().waiting;
    // Ends the wait for an earlier host. Otherwise, with visits begun at 0 and 6 seconds, the
    // first time limit would send the player home after 4 seconds of the second.
    waiting.end();
    send(CG_Get_Friend_InfoMessage{.uid = host.id}, waiting, {.refused = returnHome});
    after(waiting, PATIENCE, returnHome);
}
