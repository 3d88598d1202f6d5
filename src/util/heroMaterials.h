#pragma once
#include <string>
#include <vector>

#include "vo/heroVo.h"

// Heroes that may be used up when another hero, or the lord, is raised. None that the player has locked, and none of
// those chosen already.
namespace HeroUtil {

std::vector<HeroRef> getSelectedHeroData(const std::vector<Long>& chosen, int grade);
HeroRef getSelected(const std::vector<Long>& chosen, int grade);  // the one to lose first; null: none
int getHeroNumForGrade(int grade);

}  // namespace HeroUtil
