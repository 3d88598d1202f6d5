/*
 * Loads soldiers, their level-up costs, their skills and the soldier additions, and derives values
 * from a soldier's code. The code carries both kind and level, and it is also the key into the
 * level-up table. Additions have no key and stay a list in a vector.
 */
#include "data/soldier.h"

#include "base/lang.h"
#include "base/number.h"

namespace {

Table<SoldierTemplateData> soldiers;
const TableFile soldierFile("app_soldier.csv", soldiers, [](const Row& row, auto& d) {
    // Within a call the fields follow the columns, so adding or removing one shifts all that come
    // after it in that call. The next call has its own start and does not move.
    row(0, d.soldierCode, d.name, d.type, d.grade, d.des, d.imgKey, d.moneyType, d.cost, d.attack, d.hp, d.pvpImg);
    row(11, d.skill, d.critProb, d.critEffect, d.trumpet, d.hitChance, d.dodgeChance);
    row(19, d.material2, d.exp, d.startLimit, d.costGold);
    row(24, d.costAbility, d.heroaddAct, d.heroaddSpd, d.heroaddHp, d.defense, d.tough, d.startRage, d.limitRage);
    row(32, d.animation, d.startGrowth, d.limitGrowth, d.attackGrowth, d.hpGrowth, d.defGrowth, d.normalSkill);
    d.imgKey.insert(0, "soldier/");
    // Column 39 decides for the item too: if it is empty, columns 40 to 42 are not read. It also
    // keeps split() from giving a list with one empty entry.
    if (row.filled(39)) {
        d.activeSoldierList = row.split(39, '|');
        d.activeSoldierItem = row.triple(40);
    }
    return d.soldierCode;
});

Table<SoldierLevelupTemplateData> levels;
const TableFile levelFile("app_soldierLevelup.csv", levels, [](const Row& row, auto& d) {
    row(0, d.levelCode, d.nextLevel, d.costNum);
    return d.levelCode;
});

Table<SoldierSkillTemplateData> skills;
const TableFile skillFile("app_soldierSkill.csv", skills, [](const Row& row, auto& d) {
    row(0, d.skillCode, d.name);
    // The cell passes through an int, so the path holds a plain number: 12 gives soldierSkill/12.
    d.imgKey = "soldierSkill/" + std::to_string(row.i(2));
    row(3, d.namebar, d.des, d.effect, d.skillEffect, d.hurtEffect, d.skillUseType, d.isBullet, d.bulletID);
    row(11, d.skillOwner, d.skillLevel, d.skillType, d.attrClass, d.attrValua, d.attrisPercent, d.skillScope);
    row(18, d.nDamge, d.damageIsPercent, d.buffAttr, d.buffAttrValue, d.buffIsPercent, d.buffStay, d.buffEffect);
    row(25, d.isSpecial, d.specialType, d.probability, d.skillBeginEffect, d.isHurtAct, d.isAll, d.targetNumber);
    row(32, d.isAim, d.buffBegin, d.buffEnd, d.damageEff, d.isRageSkill);
    return d.skillCode;
});

std::vector<SoldierAddTemplateData> additions;
const TableFile additionFile("app_soldierAdd.csv", additions,
                             [](const Row& row, auto& d) { row(0, d.id, d.soldierCount, d.item); });

}  // namespace

// The first four digits name the kind: 100203 gives 1002. A shorter code is returned whole.
int SoldierTemplateData::soldierType() const { return toInt(std::to_string(soldierCode).substr(0, 4)); }

// The last two digits are the level: 100203 gives 3. The length test keeps size() - 2 from
// wrapping around for a code of one digit.
int SoldierTemplateData::level() const {
    const std::string digits = std::to_string(soldierCode);
    return toInt(digits.size() > 2 ? digits.substr(digits.size() - 2) : digits);
}

// Joins the bonuses that are not 0 as label and number, each followed by a space, so a non-empty
// result ends in one. With no bonus at all the text is empty.
std::string SoldierTemplateData::heroAddStr() const {
    std::string line;
    const auto add = [&line](std::string_view key, double bonus) {
        if (bonus != 0) line += getString(key) + numberText(bonus) + " ";
    };
    // Attack and health are stored in hundredths, so 250 stands for 2.5; dividing by 100.0 keeps
    // the fraction. Speed is used as it is.
    add("currentattack", heroaddAct / 100.0);
    add("currentspeed", heroaddSpd);
    add("currenthp", heroaddHp / 100.0);
    return line;
}

const Table<SoldierTemplateData>& soldierData() { return soldiers; }
const Table<SoldierLevelupTemplateData>& soldierLevelupData() { return levels; }
const Table<SoldierSkillTemplateData>& soldierSkillData() { return skills; }
const std::vector<SoldierAddTemplateData>& soldierAdd() { return additions; }

// Looks for the whole soldier code, not for level(), among the level-up rows. A soldier without a
// row there falls back on the exp of its own record.
int soldierExpNeeded(const SoldierTemplateData& kind) {
    const auto* const step = levels.find(kind.soldierCode);
    return step ? step->costNum : kind.exp;
}
