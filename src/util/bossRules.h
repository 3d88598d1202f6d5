#pragma once
#include <string>

#include "data/fightBoss.h"
#include "globals/bossData.h"

struct SuperBossAwardTemplateData;

namespace SuperBossUtil {
const SuperBossAwardTemplateData* getAward(int rank, bool ofGuildBoss);  // null: that place gets none
const Prize* getRewardItem(double damage);   // of the highest step that the damage reaches; null: none
std::string getAttributeName(int buffType);  // "{0}" is its value; "" for an unknown one
}  // namespace SuperBossUtil

namespace UnionUtil {
bool isProtect(const SuperBossMyData&, bool mainBoss);  // a guild's two bosses shield each other near their end
}  // namespace UnionUtil
