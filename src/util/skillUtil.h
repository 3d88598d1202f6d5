#pragma once
#include <optional>
#include <string>

#include "runtime/clip.h"
#include "vo/skillVo.h"

// The one maker of battle skills. What a hit does to the target, `attack`, is left to whoever casts it.
namespace SkillUtil {

std::optional<SkillVo> createSkillData(int skillId);
std::optional<SkillVo> createRoleSkillData(int battlefieldSkillCode);
std::optional<SkillVo> getPetPveSkill();  // with its attack; the pet may have none

Ref<Clip> getPveSelectedSign();  // the one mark of the skill button that is selected; null while its file is missing

// On its button in a battle, with the number of the key that casts it.
std::string getInPveSkillTip(const SkillVo&, std::string_view heroNameHtml, int shortcut);
std::string getInParadePveSkillTip(const SkillVo&, int shortcut);
std::string getPetPveSkillTip(const SkillVo&);  // it has no key

}  // namespace SkillUtil
