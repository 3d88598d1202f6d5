/*
 * Answers for the lord's items, forms and tower skills from template tables and the state in
 * RoleData. The lists of forms and skills are built when first asked for and then kept, so the
 * tables must be filled by then. Choosing a form looks it up in that list and renews the bonus
 * taken from it.
 */
#include "globals/roleData.h"

#include <algorithm>

#include "globals/constantType.h"

namespace {

std::vector<RoleTowerVo> skillsOf(const Table<RoleBuildTemplatData>& rows, bool isAoYi) {
    std::vector<RoleTowerVo> skills;
    for (const auto& row : rows) skills.emplace_back(row, isAoYi);
    return skills;
}

}  // namespace

// One code may lie in several stacks, so their numbers are added up; 0 if there is none.
int RoleDataState::itemCount(int code) const {
    int64_t count = 0;
    for (const auto& item : proDataArr)
        if (item.codeId == code) count += item.num;
    return static_cast<int>(count);
}

const std::vector<std::shared_ptr<RoleXingXiangVo>>& RoleDataState::xingXiangList() {
    if (_forms.empty())
        for (const auto& row : xingXiangData()) _forms.push_back(std::make_shared<RoleXingXiangVo>(row.codeId));
    return _forms;
}

void RoleDataState::curXingXiangId(int id) {
    _form = id;
    const auto known = std::ranges::find(xingXiangList(), id, [](const auto& form) { return form->codeId; });
    // A listed form is shared with the list, so a change to it shows in both. An unknown id gets
    // an object of its own that the list does not hold.
    _formData = known == _forms.end() ? std::make_shared<RoleXingXiangVo>(id) : *known;
    invalidateXingXiangAppend();
}

void RoleDataState::invalidateXingXiangAppend() {
    if (_formData->isOpen) xingXiangAppend = parseXingXiangBuff(_formData->buff);
}

const std::vector<RoleTowerVo>& RoleDataState::towerNormalData() {
    if (_normalSkills.empty()) _normalSkills = skillsOf(roleBuildNData(), false);
    return _normalSkills;
}
const std::vector<RoleTowerVo>& RoleDataState::towerAoYiData() {
    if (_specialSkills.empty()) _specialSkills = skillsOf(roleBuildSData(), true);
    return _specialSkills;
}

const RoleTowerVo* RoleDataState::getRoleTowerVo(int id, bool isAoYi) {
    const auto& skills = isAoYi ? towerAoYiData() : towerNormalData();
    const auto found = std::ranges::find(skills, id, &RoleTowerVo::id);
    // Points into the kept list, not to a copy.
    return found == skills.end() ? nullptr : &*found;
}

std::vector<int> RoleDataState::zhugongMcList() {
    std::vector<int> pictures;
    // 69 pictures: 2 to 71 without 34.
    for (int picture = 2; picture <= 71; ++picture)
        if (picture != 34) pictures.push_back(picture);
    return pictures;
}

// The columns do not follow the order of the elements: WU_XING_TU at level 3 reads att1Add of row
// 3, WU_XING_JIN att5Add. An unknown element gives 0.
int wuXingBuffNum(int element, int level) {
    const auto* row = pveBuffData().find(level);
    if (!row) return 0;
    switch (element) {
        case ConstantType.WU_XING_JIN:
            return row->att5Add;
        case ConstantType.WU_XING_MU:
            return row->att4Add;
        case ConstantType.WU_XING_SHUI:
            return row->att2Add;
        case ConstantType.WU_XING_HUO:
            return row->att3Add;
        case ConstantType.WU_XING_TU:
            return row->att1Add;
        case ConstantType.WU_XING_AN:
            return row->att6Add;
        default:
            return 0;
    }
}
