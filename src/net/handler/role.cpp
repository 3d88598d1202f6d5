/*
 * Copies the server's account of the player into `UserData` and the purse, then tells the rest of
 * the client. `takeRole` chooses between a full entry, which fills everything and asks for
 * activities and the home map, and a renewal, which touches the figures alone. The fill functions
 * are divided along that line. Both ways end their filling with `announce`, which needs the level
 * from before it.
 */
#include "net/message/role.h"

#include "com/zolt/events/eventManager.h"
#include "globals/userData.h"
#include "net/message/activityList.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "ui/common/session.h"
#include "ui/map/homeMap.h"
#include "util/purse.h"

namespace {

void fillPurse(const GC_Loading_RoleMessage& role) {
    holdMoney({role.gold, role.silver, role.exploit, role.vipLv, role.vipScore});
    holdStanding(role.level, role.curExp.number());
    holdOrders(role.armyOrder, role.pvpOrderNum);
    holdSouls(role.soul);
    UserData.heroGold = countOf(role.heroGold);
    UserData.armyOrderLimit = countOf(role.armyOrderLimit);
    UserData.pvpOrderLimit = countOf(role.pvpOrderLimit);
}

void fillLimits(const GC_Loading_RoleMessage& role) {
    UserData.pvpHeroNum = countOf(role.pvpHeroNum);
    UserData.arenaLv = countOf(role.arenaLv);
    UserData.arenaBattleNum = countOf(role.arenaBattleNum);
    UserData.npcDropNum = countOf(role.npcDropNum);
    UserData.heroMax = role.heroMax;
    UserData.addedHeroGrid = countOf(role.addedHeroGrid);
    UserData.heroGridNeed = countOf(role.heroGridNeed);
    UserData.bagMax = role.bagMax;
    UserData.openTopPub = role.openTopPub;
    UserData.openTopTrain = role.openTopTrain;
    UserData.gambleLv = role.gambleLv;
}

// Applied on entry alone. A renewal must not call this, or the map and wave the player is at would
// be overwritten under him.
void fillProgress(const GC_Loading_RoleMessage& role) {
    UserData.maxMapId = role.maxMapId;
    UserData.maxWaveId = role.maxWaveId;
    UserData.curMapId = role.curMapId;
    UserData.curWaveId = role.curWaveId;
    UserData.curWaveBossId = role.curWaveBossId;
    UserData.mapWarHardLevel = role.mapWarHardLevel;
    UserData.newGuidIndex = role.newGuidIndex;
    UserData.newGuidTotal = role.newGuidTotal;
    UserData.dayNum = role.dayNum;
}

void fillMemberships(const GC_Loading_RoleMessage& role) {
    UserData.yellowLv = role.yellowLv;
    UserData.isYearYellow = role.isYearYellow;
    UserData.isSuperYellow = role.isSuperYellow;
    UserData.blueLv = role.blueLv;
    UserData.isYearBlue = role.isYearBlue;
    UserData.isSuperBlue = role.isSuperBlue;
    UserData.qqVipLv = role.qqVipLv;
    UserData.isYearQQVip = role.isYearQQVip;
    UserData.isSuperQQVip = role.isSuperQQVip;
    UserData.thr366Lv = role.thr366Lv;
}

// The part shared by entry and renewal. A field added here is overwritten in both cases, one added
// to `fillPlayer` or `fillProgress` on entry only.
void fillFigures(const GC_Loading_RoleMessage& role) {
    UserData.userName = role.userName;  // he may have changed it unheard
    fillPurse(role);
    fillLimits(role);
    fillMemberships(role);
}

void fillPlayer(const GC_Loading_RoleMessage& role) {
    UserData.uId = role.uId;
    UserData.faceUrl = role.faceUrl;
    // Sent in hundredths: 150 becomes a rate of 1.5.
    UserData.incomeRate = role.incomeRate / 100.0;
    UserData.chenMiOnlineHour = role.chenMiOnlineHour;
    UserData.isOpenClock = role.isOpenClock;
    // The switches share one number, and each is picked out by its mask. With `switches` at 5,
    // mask 4 is on and mask 2 is off.
    const auto has = [&](int bit) { return (role.switches & bit) != 0; };
    UserData.backOpen = has(role.backOpen);
    UserData.backTempOpen = has(role.backTempOpen);
    UserData.tenYearBackOpen = has(role.tenYearBackOpen);
    UserData.leaderOpen = has(role.leaderOpen);
    UserData.isOpenLv = has(role.isOpenLv);
    fillFigures(role);
    fillProgress(role);
}

// The caller must read `levelBefore` before filling `UserData`. Going from 10 to 11 sends both
// events, the second with 11; an unchanged or lower level sends the first alone.
void announce(uint32_t levelBefore) {
    EventManager::dispatchEvent(GameEvent(GameEvent::PLAYER_LOADED));
    if (UserData.level > levelBefore) EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
}

void enterGame(const GC_Loading_RoleMessage& role) {
    // Has to be read before `fillPlayer`, which sets `uId` and would make every load look like a
    // later one.
    const bool isFirst = UserData.uId.isZero();  // his level is no news then
    // On the first load the level comes from the reply itself, so `announce` compares equal levels
    // and reports no rise.
    const uint32_t levelBefore = isFirst ? countOf(role.level) : UserData.level;
    fillPlayer(role);
    announce(levelBefore);
    if (!UserData.inTutorial()) EventManager::dispatchEvent(GameEvent(GameEvent::NEW_GUIDE, true));
    Session::insistOnEach(CG_Get_Act_Type_ListMessage{});
    HomeMap::askAgain();  // it also comes after a battle whose end was not answered, wherever he is by then
}

void takeRole(const GC_Loading_RoleMessage& role) {
    if (!Occasion.isAnew) return enterGame(role);
    // Kept before `fillFigures` so that a level gained while the connection was away is still
    // announced.
    const uint32_t levelBefore = UserData.level;
    fillFigures(role);  // he stays where he is
    announce(levelBefore);
}
const OnReply<&takeRole> onRole;

}  // namespace
