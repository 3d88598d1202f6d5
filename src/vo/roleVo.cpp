/*
 * Works out the lord's figures and whether his tower skills are open. A RoleVo keeps the base
 * figures of its level, while its totals add gear, form and element bonuses afresh at each call.
 * parseXingXiangBuff turns text entries into a form's bonus, and WuXingAppend::update stores the
 * bonuses of the present element levels, so it has to run again after a level changes. RoleTowerVo
 * reads the same element levels directly.
 */
#include "vo/roleVo.h"

#include <algorithm>
#include <cmath>

#include "base/number.h"
#include "globals/constantType.h"
#include "globals/roleData.h"

namespace {

// The element whose level each of a skill's five requirements names.
constexpr std::array<int, 5> REQUIRED{ConstantTypeState::WU_XING_TU, ConstantTypeState::WU_XING_SHUI,
                                      ConstantTypeState::WU_XING_HUO, ConstantTypeState::WU_XING_MU,
                                      ConstantTypeState::WU_XING_JIN};

// An element that RoleData lacks counts as level 0; find keeps the lookup from adding an entry.
int elementLevel(int element) {
    const auto found = RoleData.wuXing.find(element);
    return found == RoleData.wuXing.end() ? 0 : found->second.lv;
}

}  // namespace

RoleVo::RoleVo(const RoleTemplateData& row, int level) : des(row.traitName) {
    // Level 1 and anything below give the plain row, level 4 adds the growth three times.
    const int64_t steps = std::max(0, level - 1);
    attack = row.attack + row.attackGrow * steps;
    attSpeed = row.attSpeed + row.attSpeedGrow * steps;
    range = row.range + row.rangeGrow * steps;
    hp = row.hp + row.hpGrow * steps;
    moveSpeed = row.moveSpeed + row.moveSpeedGrow * steps;
}

double RoleVo::attackTotal() const { return double(attack + equipAppend.attack + RoleData.xingXiangAppend.attack); }
double RoleVo::attSpeedTotal() const {
    return double(attSpeed + equipAppend.speed + RoleData.xingXiangAppend.attSpeed + RoleData.wuXingAppend.attSpeedAdd);
}
double RoleVo::rangeTotal() const { return double(range + equipAppend.range + RoleData.xingXiangAppend.range); }
double RoleVo::hpTotal() const {
    // The per mille bonus covers gear and form too: 10000 with 2000 of gear at hpAdd 500 makes
    // 18000, so hpAddDisplay gives 80.
    return double(hp + equipAppend.hp + RoleData.xingXiangAppend.hp) * (1 + RoleData.wuXingAppend.hpAdd / 1000.0);
}
double RoleVo::moveSpeedTotal() const { return double(moveSpeed + RoleData.xingXiangAppend.moveSpeed); }

double RoleVo::attackAddDisplay() const { return std::trunc((attackTotal() - double(attack)) / 100); }
double RoleVo::hpAddDisplay() const { return std::trunc((hpTotal() - double(hp)) / 100); }

RoleXingXiangVo::RoleXingXiangVo(int code) {
    if (const auto* row = xingXiangData().find(code)) static_cast<RoleXingXiangTemplateData&>(*this) = *row;
    // Set after the row is copied, so that the code stands even when the table has no row.
    codeId = code;
}

XingXiangAppend parseXingXiangBuff(const std::vector<std::string>& buff) {
    XingXiangAppend append;
    for (const auto& entry : buff) {
        auto parts = splitText(entry, ",");
        // An entry without a comma still gets a second part, which reads as 0.
        parts.resize(2);
        const int kind = toInt(parts[0]), value = toInt(parts[1]);
        // Only one kind of tower is kept: a later entry from 11 to 16 replaces both fields.
        if (kind >= 11 && kind <= 16) {
            append.typeKey = kind;
            append.towerAttack = value;
        }
        if (kind == 21) append.attack = value;
        if (kind == 22) append.attSpeed = value;
        if (kind == 23) append.range = value;
        if (kind == 24) append.hp = value;
        if (kind == 25) append.moveSpeed = value;
    }
    return append;
}

int XingXiangAppend::raised(int attack, int towerType) const {
    // Type 1 matches a typeKey of 1 or 11. With 25 percent an attack of 10 becomes 12.5, cut to
    // 12.
    const int percent = getTowerAttack(towerType) + getTowerAttack(towerType + 10);
    return toInt(attack * (1 + percent / 100.0));
}

int WuXingAppend::getHeroAttackAdd(int type) const {
    return type < 0 || static_cast<size_t>(type) >= _attack.size() ? 0 : _attack[type];
}

void WuXingAppend::update() {
    const auto bonus = [](int element) { return wuXingBuffNum(element, elementLevel(element)); };
    attSpeedAdd = bonus(ConstantType.WU_XING_JIN);
    hpAdd = bonus(ConstantType.WU_XING_HUO);
    const int physical = bonus(ConstantType.WU_XING_MU);
    // Hero types 1 and 2 share one bonus; type 0 gets none.
    _attack = {0, physical, physical, bonus(ConstantType.WU_XING_TU), bonus(ConstantType.WU_XING_SHUI)};
}

bool RoleTowerVo::isOpen() const {
    const auto wanted = roleAttr();
    for (size_t i = 0; i < wanted.size(); ++i)
        if (elementLevel(REQUIRED[i]) < wanted[i]) return false;
    return RoleData.roleId >= transformLevel;
}

RoleTowerVo::State RoleTowerVo::state() const {
    const auto& slots = RoleData.curAoYiArr;
    // Use is tested first, so a chosen skill stays InUse even if its requirements are not met.
    if (isAoYi ? std::ranges::find(slots, id) != slots.end() : RoleData.curSkillId == id) return InUse;
    if (isOpen()) return Open;
    // A skill shows what it is once the one before it is open.
    const auto* former = formerSkill ? RoleData.getRoleTowerVo(formerSkill, isAoYi) : nullptr;
    // A skill with no former one, or whose former one is not found, is Closed rather than Hidden.
    return former && !former->isOpen() ? Hidden : Closed;
}

int RoleTowerVo::attackTotal() const { return RoleData.xingXiangAppend.raised(attack, type); }
