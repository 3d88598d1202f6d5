/*
 * Defines the layout of the role message and names four replies of the server in one file-local
 * object.
 */
#include "net/message/role.h"

// The six calls form one sequence, broken up for reading. Moving, adding or dropping a field
// shifts whatever comes after it, down to switches.
void GC_Loading_RoleMessage::fields(Fields& f) {
    f(uId, userName, faceUrl, level, curExp, incomeRate, gold, silver, exploit, soul, heroGold);
    f(armyOrder, armyOrderLimit, pvpOrderNum, pvpOrderLimit, pvpHeroNum, arenaLv, arenaBattleNum, npcDropNum);
    f(heroMax, addedHeroGrid, heroGridNeed, bagMax, openTopPub, openTopTrain, gambleLv);
    f(maxMapId, maxWaveId, curMapId, curWaveId, curWaveBossId, mapWarHardLevel, newGuidIndex, newGuidTotal);
    f(vipLv, vipScore, yellowLv, isYearYellow, isSuperYellow, blueLv, isYearBlue, isSuperBlue);
    f(qqVipLv, isYearQQVip, isSuperQQVip, thr366Lv, isOpenClock, chenMiOnlineHour, dayNum, switches);
}

namespace {
const Layouts<GC_Loading_RoleMessage, GC_Loading_FB_RoleMessage, GC_BlackUser_InfoMessage, GC_Re_LoginMessage> messages;
}
