/*
 * Defines the three longest field orders of side.h and lists its answers in one Layouts object, in
 * the order of their numbers from SIDE + 1 to SIDE + 27. A type new to the header is not in that
 * list until it is named here.
 */
#include "net/message/side.h"

// Position alone tells these values apart. Swapping two numbers, such as yellowNum and redNum,
// still compiles and quietly exchanges them.
void SideRankRow::fields(Fields& f) {
    f(uid, rank, lv, endNum, shengNum, godNum, goldNum, yellowNum, redNum, userName, totalAttack, heroName, attack,
      blood, heroTotalNum, marks, arenaLv, unionName, unionHead, unionNum, unionLv, starPoint, heroCode, heroNum);
}

void SideCrossArena::fields(Fields& f) {
    f(serverState, surplusCalBeginTime, curRank, awardRank, awardState, maxWin, total, calBeginTime, applyState,
      chaCount, chaCD, cdCount, fightBeginTime, fightEndTime, addWin, decreaseWin, updateCD, yesFiveRanks, enemyInfos);
}

void SideInvite::fields(Fields& f) {
    f(page, start, end, places, infoList, inviteList, inviteRecord, inviteText, inviteNumber, status, lastNumber,
      roleText);
}

namespace {

const Layouts<SideRanks, SideRankHeroes, SideNotices, SideGiftCode, SideGiftClaim, SideArena, SideArenaYesterday,
              SideArenaToday, SideBossRanks, SideMatchScores, SideMatchHistory, SideMatch, SideHotelRanks,
              SideCrossArena, SideCrossRanks, SideCrossTopFive, SideCrossRecords, SideAllRanks, SideGambleRanks,
              SideScoreRanks, SideSpendingRanks, SideGlory, SideInvite, SideGiftRanks, SideGiftsByMoney,
              SideGiftsByLove, SideBillion>
    answers;

}  // namespace
