/*
 * Takes the server's message about the player's role into UserData and then asks for his map.
 * takeRole() is the entry and spreads the fields over four helpers. Everything is stored before
 * inTutorial() is asked and before the NEW_GUIDE event goes out, so that listeners find the new
 * values. The request for the map comes last.
 */
#include "net/message/role.h"
#include "com/zolt/events/eventManager.h"
#include "data/progress.h"
#include "globals/userData.h"
#include "net/message/homeMap.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/uiManager.h"

namespace {

// Holds the furthest map and wave beside the current ones, and the position in the tutorial beside
// its length.
void takeCampaign(const GC_Loading_RoleMessage& r) {
    UserData.maxMapId = r.maxMapId;
    UserData.maxWaveId = r.maxWaveId;
    UserData.curMapId = r.curMapId;
    UserData.curWaveId = r.curWaveId;
    UserData.curWaveBossId = r.curWaveBossId;
    UserData.mapWarHardLevel = r.mapWarHardLevel;
    UserData.newGuidIndex = r.newGuidIndex;
    UserData.newGuidTotal = r.newGuidTotal;
}

// The casts to unsigned would wrap a negative number, -1 becoming 4294967295, so these amounts are
// expected to be zero or more. Silver comes in a wider type and is converted by number().
void takePurse(const GC_Loading_RoleMessage& r) {
    UserData.gold = static_cast<uint32_t>(r.gold);
    UserData.silver = r.silver.number();
    UserData.exploit = static_cast<uint32_t>(r.exploit);
    UserData.soul = static_cast<uint32_t>(r.soul);
    UserData.heroGold = static_cast<uint32_t>(r.heroGold);
    UserData.armyOrder = static_cast<uint32_t>(r.armyOrder);
    UserData.armyOrderLimit = static_cast<uint32_t>(r.armyOrderLimit);
    UserData.pvpOrderNum = static_cast<uint32_t>(r.pvpOrderNum);
    UserData.pvpOrderLimit = static_cast<uint32_t>(r.pvpOrderLimit);
}

void takeLimits(const GC_Loading_RoleMessage& r) {
    UserData.pvpHeroNum = static_cast<uint32_t>(r.pvpHeroNum);
    UserData.arenaLv = static_cast<uint32_t>(r.arenaLv);
    UserData.arenaBattleNum = static_cast<uint32_t>(r.arenaBattleNum);
    UserData.npcDropNum = static_cast<uint32_t>(r.npcDropNum);
    UserData.heroMax = r.heroMax;
    UserData.addedHeroGrid = static_cast<uint32_t>(r.addedHeroGrid);
    UserData.heroGridNeed = static_cast<uint32_t>(r.heroGridNeed);
    UserData.bagMax = r.bagMax;
    UserData.openTopPub = r.openTopPub;
    UserData.openTopTrain = r.openTopTrain;
    UserData.gambleLv = r.gambleLv;
}

// The message's vipLv lands in ownVipLv; the other fields keep their names. The yellow, blue and
// QQ memberships each have a level and two flags, while thr366Lv stands alone.
void takeMemberships(const GC_Loading_RoleMessage& r) {
    UserData.ownVipLv = static_cast<uint32_t>(r.vipLv);
    UserData.vipScore = r.vipScore;
    UserData.yellowLv = r.yellowLv, UserData.isYearYellow = r.isYearYellow, UserData.isSuperYellow = r.isSuperYellow;
    UserData.blueLv = r.blueLv, UserData.isYearBlue = r.isYearBlue, UserData.isSuperBlue = r.isSuperBlue;
    UserData.qqVipLv = r.qqVipLv, UserData.isYearQQVip = r.isYearQQVip, UserData.isSuperQQVip = r.isSuperQQVip;
    UserData.thr366Lv = r.thr366Lv;
}

void takeRole(const GC_Loading_RoleMessage& r) {
    UserData.uId = r.uId;
    UserData.userName = r.userName;
    UserData.faceUrl = r.faceUrl;
    UserData.level = static_cast<uint32_t>(r.level);
    UserData.curExp = r.curExp.number();
    // A level without a row in the table gives null, and the limit becomes 0. Whoever divides
    // curExp by the limit has to expect that.
    const double* const limit = playerExpData().find(r.level);
    UserData.curExpLimit = limit ? *limit : 0;
    // Arrives in percent and is kept as a factor: 125 becomes 1.25. Dividing by 100.0 instead of
    // 100 keeps the fraction.
    UserData.incomeRate = r.incomeRate / 100.0;
    UserData.isOpenClock = r.isOpenClock;
    UserData.chenMiOnlineHour = r.chenMiOnlineHour;
    UserData.dayNum = r.dayNum;
    using Role = GC_Loading_RoleMessage;
    // Five switches travel in one number; each mask picks its own, and a result other than zero
    // means on.
    UserData.backOpen = r.switches & Role::backOpen;
    UserData.backTempOpen = r.switches & Role::backTempOpen;
    UserData.tenYearBackOpen = r.switches & Role::tenYearBackOpen;
    UserData.leaderOpen = r.switches & Role::leaderOpen;
    UserData.isOpenLv = r.switches & Role::isOpenLv;
    takeCampaign(r);
    takePurse(r);
    takeLimits(r);
    takeMemberships(r);

    // A returning player's home was entered before anybody knew that his tutorial lies behind him.
    if (!UserData.inTutorial()) EventManager::dispatchEvent(GameEvent(GameEvent::NEW_GUIDE, true));
    // Bound to the whole run, so the answer doesn't depend on a window staying open. A refusal
    // takes the mask away, which would otherwise keep covering the screen.
    send(CGInitMapMessage{r.curMapId, r.curWaveId}, wholeRun(), {.refused = [] { UIManager::hideMask(); }});
}
// Constructing this object ties takeRole() to its message, so nothing has to call it by name.
const OnReply<&takeRole> onRole;

}  // namespace
