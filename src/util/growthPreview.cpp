/*
 * Lists what a piece or skill has now and, where a next step is known, what it would have then, as
 * lines of label and text. The public functions differ in how they get the next figures: by level,
 * star or recast. They pass both sets to figures, and withLordAttributes appends the lord's
 * percentages for those screens that show them.
 */
#include "util/growthPreview.h"

#include "base/lang.h"
#include "util/equipTooltips.h"
#include "util/stringUtil.h"

namespace {

using Lines = std::vector<GrowthLine>;

std::string change(const Value& now, const Value& next) { return now.text + " → " + next.text; }

// The sum of named and now decides which attributes appear. getChange passes next as named, so one
// that rises from 0 to 5 is listed as "0 → 5"; without that, an attribute that the piece lacks so
// far is left out. Without next, a line holds the present value alone.
Lines figures(const Attributes& now, const Attributes* next = nullptr, Attributes named = {}) {
    named += now;  // what it has is always named
    Lines lines;
    const auto add = [&](int64_t raw, std::string_view key, int64_t shown, int64_t then) {
        if (raw > 0)
            lines.push_back({getString(key), next ? change(shown, then) : std::to_string(shown), double(shown)});
    };
    const Attributes& then = next ? *next : now;
    add(named.attack, "attack", now.attackDisplay(), then.attackDisplay());
    add(named.speed, "attackSpeed", now.speed, then.speed);
    add(named.range, "range", now.range, then.range);
    add(named.hp, "addBlood", now.hpDisplay(), then.hpDisplay());
    return lines;
}

enum class Beside { nothing, itself, nextStar };  // what stands behind the value of one of the lord's attributes

Lines withLordAttributes(Lines lines, const EquipVo& equip, Beside beside) {
    const auto now = equip.tempData->addZhuGongAttribute, next = equip.addZhuGongNextStarAttribute();
    for (size_t i = 0; i < now.size(); ++i) {
        // The two lists are matched by index, and a shorter next list is filled up with an empty
        // attribute. One that has no type yet takes its type from the next star, so its name can
        // already be shown.
        const auto then = i < next.size() ? next[i] : EquipTemplateData::LordAttribute{};
        const int type = now[i].type ? now[i].type : then.type;
        GrowthLine line{EquipUtil::getNewAttributeName(type), ""};
        const std::string value = now[i].value + "%";
        if (type && beside == Beside::nothing) line.value = value;
        if (type && beside == Beside::itself) line.value = change(value, value);
        if (type && beside == Beside::nextStar) line.value = change(value, then.value + "%");
        // A line is added even when neither side has a type. It is then without a value, and the
        // lines still match the attributes one to one.
        lines.push_back(line);
    }
    return lines;
}

}  // namespace

Lines EquipUtil::getChange(const Attributes& now, const Attributes& next) { return figures(now, &next, next); }

Lines EquipUtil::getAttriStrong(const EquipVo& equip) {
    const Attributes next = equip.atNextLevel();
    return withLordAttributes(figures(equip.figures, &next), equip, Beside::itself);
}

Lines EquipUtil::getJewelryStarUpNature(const EquipVo& equip) {
    const Attributes next = equip.atNextStar();
    return figures(equip.figures, &next);
}

Lines EquipUtil::getZhuGongAttriLvUp(const EquipVo& equip) {
    return withLordAttributes(getJewelryStarUpNature(equip), equip, Beside::nextStar);
}

Lines EquipUtil::getZhuGongRecast(const EquipVo& equip) {
    return withLordAttributes(figures(equip.figures), equip, Beside::nothing);
}

Lines EquipUtil::getZhuGongRecastLvUp(const EquipVo& equip) {
    // Level and stars stay as they are and the recast level alone goes up by one, so the
    // difference shown comes from the recast.
    const Attributes next = equipFigures(*equip.tempData, {equip.level, equip.starLevel, equip.recastLevel + 1});
    return withLordAttributes(figures(equip.figures, &next), equip, Beside::nothing);
}

Lines EquipUtil::getBattleFieldSkill(const BattlefieldSkillTemplateData& skill) {
    // The next level of a skill is the row with the following code. At the last one there is no
    // such row, and the lines show the present values without an arrow.
    const auto* next = battleFieldSkillData().find(skill.code + 1);
    const auto line = [next](std::string_view label, double now, double then) {
        return GrowthLine{std::string(label), next ? change(now, then) : Value(now).text, now};
    };
    // Falls back to the skill itself so that the arguments below can be read without a next row.
    // The cooldown is divided as a double: 1500 becomes 1.5.
    const auto& then = next ? *next : skill;
    return {line("等级：", skill.level, then.level), line("伤害：", skill.damage, then.damage),
            line("策略值：", skill.cost, then.cost),
            line("冷却(秒)：", skill.cooldown / 1000.0, then.cooldown / 1000.0)};
}
