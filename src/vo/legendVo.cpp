/*
 * Works out a legend item's figures from its code, level and grade; an unknown code leaves them
 * all zero.
 */
#include "vo/legendVo.h"

#include "data/legendEquip.h"

void LegendVo::invalidateAttack() {
    figures = {};
    const auto* row = legendEquipData().find(codeId);
    if (!row) return;
    const auto* quality = legendGradeData().find(grade);
    const int64_t thousandths = 1000 + (quality ? quality->attributePer : 0);
    // Base 100, growth 10, level 3 and a grade bonus of 500 give 120 * 1500 / 1000 = 180.
    const auto figure = [&](int64_t base, int64_t add) { return (base + add * (level - 1)) * thousandths / 1000; };
    figures.attack = figure(row->baseAttack, row->addAttack);
    figures.speed = figure(row->baseSpeed, row->addSpeed);
    figures.hp = figure(row->baseHp, row->addHp);
}
