#pragma once
#include <string>
#include <vector>

#include "base/long.h"

struct BossBuff {  // a bonus of the line-up against a great boss
    int32_t buffType = 0, buffValue = 0;
    void fields(auto& f) { f(buffType, buffValue); }
};
struct BossHurtRank {
    int32_t rankIndex = 0;
    std::string name{};
    Long harmNum{};  // in hundredths
    void fields(auto& f) { f(rankIndex, name, harmNum); }
};

struct SuperBossMyData {                                // the player in the fight that is on
    int32_t bossId = 0, bossBlood = 0;                  // what it has left, in percent
    int32_t contractBossId = 0, contractBossBlood = 0;  // the second boss of a guild
    int32_t myRank = 0, fightState = 0, awardState = 0;
    Long myHurt{};
    int32_t attack = 0;       // of his line-up with its buffs, per mille
    int32_t waitSeconds = 0;  // until he may fight again
    std::vector<BossBuff> buffs{};
    std::vector<BossHurtRank> ranks{};
    int32_t buffGold = 0, reviveGold = 0;  // what one of either costs
    bool takesPart() const { return fightState == 1; }
    bool canClaim() const { return awardState == 1; }
    void fields(auto& f) {
        f(myRank, myHurt, fightState, bossBlood, bossId, contractBossBlood, contractBossId, awardState);
        f(attack, waitSeconds, buffs, ranks, buffGold, reviveGold);
    }
};
