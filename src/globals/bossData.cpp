/*
 * Keeps two sets of boss state, one for the guild's boss and one shared by the other two kinds.
 * The scene type decides which set is on show: entering a scene swaps them when needed, and
 * answers are filed by the kind they belong to. The blood, table row and taunt are all worked out
 * from the set on show.
 */
#include "globals/bossData.h"

#include "base/clock.h"
#include "base/drawing.h"
#include "data/globalDes.h"
#include "util/heroBuilders.h"

namespace {

constexpr double PAUSE = 6000;  // from an answer to the next request

SuperBossDataState::Blood bloodOf(const BossTemplateData* boss, int percent) {
    // The table gives hit points in millions and the state gives a percentage: 2 with 50 percent
    // makes 2,000,000 in total and 1,000,000 left. Without a row both are 0.
    const double total = boss ? boss->hp * 1'000'000 : 0;
    return {total, total * percent / 100};
}

}  // namespace

// The comparison serves as index: 1 for the guild's boss, 0 for the others, so one kind's pause
// doesn't hold up the other.
void SuperBossDataState::addTimeSign() { _asked[curSceneType == TYPE_UNION_BOSS] = clockMilliseconds(); }
bool SuperBossDataState::canSend() const {
    return clockMilliseconds() - _asked[curSceneType == TYPE_UNION_BOSS] >= PAUSE;
}

void SuperBossDataState::enter(int32_t sceneType) {
    // Must run before curSceneType changes, as it compares old with new. Going between the world
    // boss and the new-year monster swaps nothing, since they share a set.
    if ((sceneType == TYPE_UNION_BOSS) != (curSceneType == TYPE_UNION_BOSS)) {
        std::swap(myData, _otherData);
        std::swap(readyAt, _otherReadyAt);
    }
    curSceneType = sceneType;
}

void SuperBossDataState::take(bool isOfGuild, const SuperBossMyData& state, double readyAtThen) {
    const bool isShown = isOfGuild == (curSceneType == TYPE_UNION_BOSS);
    (isShown ? myData : _otherData) = state;
    (isShown ? readyAt : _otherReadyAt) = readyAtThen;
}

int32_t SuperBossDataState::bossType() const {
    // The id's range tells the kind: up to 1000 the world boss, 1001 to 2000 the new-year monster,
    // above that the guild's.
    if (!myData || myData->bossId <= 1000) return TYPE_SUPER_BOSS;
    return myData->bossId > 2000 ? TYPE_UNION_BOSS : TYPE_NIAN_SHOU;
}

const BossTemplateData* SuperBossDataState::curBossTempData() const {
    if (!myData) return nullptr;
    // The new-year monster's ids carry an offset that the table lacks: 1003 looks up row 3.
    return superBossBattleData().find(bossType() == TYPE_NIAN_SHOU ? myData->bossId % 1000 : myData->bossId);
}
SuperBossDataState::Blood SuperBossDataState::curBoss() const {
    return bloodOf(curBossTempData(), myData ? myData->bossBlood : 0);
}
SuperBossDataState::Blood SuperBossDataState::curBossRelate() const {
    if (!myData) return {};
    const auto boss = HeroUtil::getUnionBoss(myData->contractBossId);
    return bloodOf(&boss, myData->contractBossBlood);
}

std::string SuperBossDataState::monsterTalkStr() const {
    constexpr int FIRST_TAUNTS = 13;
    // Types count from 1, so the three kinds read rows 13, 14 and 15.
    const auto* row = globalDes().find(FIRST_TAUNTS + bossType() - 1);
    if (!row) return "";
    const auto taunts = splitText(row->des1, "|");
    return anyOf(taunts);
}
