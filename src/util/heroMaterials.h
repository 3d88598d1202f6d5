#pragma once
#include <string>
#include <vector>

#include "vo/heroVo.h"

// Heroes that may be used up when another hero, or the lord, is raised: none of those chosen already, and for the first
// three none that the player has locked.
namespace HeroUtil {

std::vector<HeroRef> getSelectedHeroData(const std::vector<Long>& chosen, int grade);
HeroRef getSelected(const std::vector<Long>& chosen, int grade);  // the one to lose first; null: none
HeroRef getLeast(const std::vector<Long>& chosen, int heroCode);  // of those with that code

// For steps that ask for heroes of one kind, whatever else they are good for.
enum class MaterialBy { type = 1, grade, leastGrade, code };
std::vector<HeroRef> getSelectedHero1Data(const std::vector<HeroRef>& chosen, MaterialBy, int value,
                                          const std::vector<int>& codes = {});
int getHeroNumForGrade(int grade);

}  // namespace HeroUtil
