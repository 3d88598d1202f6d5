#pragma once
#include <string>
#include <vector>

#include "vo/heroVo.h"
#include "vo/roleVo.h"

// What heroes and the lord say about themselves while the pointer is over them.
namespace HeroUtil {

std::string getHeroTooltip(const HeroVo&, bool bonuses = true);
std::string getHeroFightTooltip(const HeroVo&, bool fightBonus = false);  // in a fight: with what the server adds
std::string getRoleTooltip(const RoleVo&, bool fightBonus = true);
std::string getRoleTooltip(const RoleOtherVo&);
std::string getQingYuanTips(const std::vector<ComboSuitSingleBean>&);  // bonds, green while they hold
std::string getCailiaoTips(const HeroVo&);                             // what it is made of

std::string getBaseAttriColorNumStr(int value, int scale = 1);  // high figures stand out

}  // namespace HeroUtil
