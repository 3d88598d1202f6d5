#pragma once
#include <string>

#include "data/fightBoss.h"
#include "globals/bossData.h"

struct AutoFightData;
struct SuperBossAwardTemplateData;

namespace SuperBossUtil {
bool allowsAutoFight(const AutoFightData&, const SuperBossMyData&);      // a condition of 0 is off
std::string getBuffText(const std::vector<BossBuff>&, int buffType);     // the value of the first of that type
const SuperBossAwardTemplateData* getAward(int rank, bool ofGuildBoss);  // null: that place gets none
const Prize* getRewardItem(double damage);   // of the highest step that the damage reaches; null: none
std::string getAttributeName(int buffType);  // "{0}" is its value; "" for an unknown one
}  // namespace SuperBossUtil

namespace UnionUtil {
bool isProtect(const SuperBossMyData&, bool mainBoss);  // a guild's two bosses shield each other near their end
}  // namespace UnionUtil
