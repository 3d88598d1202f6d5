#pragma once
#include <string>
#include <vector>

#include "globals/roleData.h"
#include "util/stringUtil.h"

// What the lord's forms, skills and elements ask for and give.
namespace HeroUtil {

bool canOpenXingXiang(const RoleXingXiangVo&);
std::string getOpenFigureCondition(const RoleXingXiangVo&);  // each condition, white once it is met
std::string getZhuGongXingXiangTips(const RoleXingXiangVo&);
std::string getZhuGongXingXiangTipsforChange(const RoleXingXiangVo&);  // of the form that the next grade brings

std::string getHeroSkillTips(int skillId, bool isAoYi);  // "" for an unknown one
std::vector<RoleTowerVo> getOpenedSkillList(bool isAoYi);

int getWuXingBuffNum(int element);  // what it gives at the lord's level of it
int getWuXingExp(int level);        // reached with that level
int getWuXingExpTotal(int level);   // needed for the next; the last level names its own
std::string getWuXingMaterialTips(int element, const Value& have, const Value& need);

}  // namespace HeroUtil
