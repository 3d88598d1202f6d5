#pragma once
#include <vector>

struct RoleTowerVo;

std::vector<RoleTowerVo> takeNewlyOpenSkills();  // of the lord, since the last call
void showNewSkillOpenPanel();                    // presents those, one after the other
