/*
 * Works out a hero's figures in two stages. invalidateAttack stores what base, level growth and
 * the server's additions give; the total methods then add equipment, bonds, horse, seal and the
 * other sources at each read. Changing a source therefore needs no call, while changing level,
 * grade, trait or template does. Skin and star bonuses are looked up when their setters run and
 * kept from then on.
 */
#include "vo/heroVo.h"

#include <algorithm>
#include <cmath>

#include "base/number.h"
#include "data/heroGrowth.h"
#include "data/heroSkin.h"
#include "data/progress.h"
#include "data/suit.h"
#include "globals/constObject.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "util/constUtil.h"

namespace {

constexpr int EQUIP_BOND = 2, JEWELRY_BOND = 17;

// 12345 hundredths are shown as 124.
double shown(double hundredths) { return std::ceil(hundredths / 100); }

std::string oneDecimal(double value) { return numberText(std::round(value * 10) / 10); }

// Only the two equipment bonds start with the grade of their first property row; other bonds start
// at 0.
int firstGrade(int bond) {
    const auto* row = comboSuitData().find(bond);
    if (!row || (row->type != EQUIP_BOND && row->type != JEWELRY_BOND) || row->propertyList.empty()) return 0;
    return row->propertyList.front().grade;
}

}  // namespace

void SkinAppend::init(int skinId) {
    *this = {};
    const auto* skin = heroSkinData().find(skinId);
    if (!skin) return;
    attack = skin->attack;
    speed = skin->speed;
    hp = skin->hp;
    attackPer = skin->attackPer;
    speedPer = skin->speedPer;
    hpPer = skin->hpPer;
}

// The new bonds are all inactive, so activeBonds has to run after this, not before.
void HeroVo::tempData(const HeroTemplateData& row) {
    _template = row;
    _hasTemplate = true;
    _bonds.clear();
    for (const int bond : row.comboSuitIDs)
        _bonds.push_back({.id = bond, .state = 0, .grade = firstGrade(bond), .list = {}});
}

void HeroVo::activeBonds(const std::vector<ComboSuitSingleBean>& active) {
    for (auto& own : _bonds) {
        own.state = 0;
        // A bond that the template doesn't list is ignored, and if one is given twice the later
        // entry wins.
        for (const auto& given : active)
            if (given.id == own.id) own = {own.id, 1, given.grade, given.list};
    }
}

void HeroVo::skinID(int id) {
    _skin = id;
    skinAppend.init(id);
}

// Reads the grade and the template's attack and speed, so both must be set first; a later change
// of either needs another call.
void HeroVo::lvStar(int star) {
    _lvStar = star;
    // The table ends at grade 9, which an upgraded hero of grade 10 shares: star 3 gives key 903
    // for both.
    const auto* row = heroWakeData().find(std::min(grade, 9) * 100 + star);
    _wake = row ? Attributes{row->attack, 0, row->speed, row->range, row->blood} : Attributes{};
    if (!row) return;
    _skillAddition = row->skillAddition;
    // With row attack 10000, speed 50 and blood 20000 this is (100 * 100 / 100 * 7 + 200) / 10 =
    // 90.
    const double woken = (toInt(row->attack / 100.0) * (row->speed + 50.0) / 100 * 7 + toInt(row->blood / 100.0)) / 10;
    _starAttackNum = toInt(woken + (_template.attack / 100.0 + _template.speed) / 10 * grade);
}

void HeroVo::invalidateAttack() {
    const auto* growth = heroGrowUpData(type, grade, trait);
    // Without a growth row the earlier figures stay in place.
    if (!growth) return;
    // The base figures are those of level 1, so growth counts from the second level.
    const double steps = level - 1.0;
    attack = attackBase + double(append.attack) + steps * growth->attack;
    hp = hpBase + double(append.hp) + steps * growth->hp;
    lucky = toInt(luckyBase + double(append.lucky) + steps * growth->lucky);
    speed = toInt(speedBase + double(append.speed) + steps * growth->speed);
    range = toInt(rangeBase + double(append.range) + steps * growth->range);
}

void HeroVo::invalidateAttri() {
    // An empty title keeps the present one.
    if (const auto title = heroPostNameData(type, trait); !title.empty()) postName = title;
    const auto* row = level > 0 ? heroExpData(level, trait) : nullptr;
    if (!row) return;
    expLimit = row->expLimit;
    maxExpLimit = expLimit - exp;
    const int last = std::min<int64_t>(UserData.level, ConstObject.maxLv);
    // Sums what is left of this level and the full need of the levels between it and the cap. At
    // level 5 with a cap of 8 these are the rest of 5, then 6 and 7.
    for (int next = level + 1; next < last; ++next)
        if (const auto* further = heroExpData(next, trait)) maxExpLimit += further->expLimit;
}

double HeroVo::attackTotal() const {
    if (isReadOly) return attack;
    const double sum = attack + double(equipAppend.attackTotal() + comboSuitAppend.attack + horseAppend.attack +
                                       sealAppend.attack + soldierAppend.attack + legendAppend.attack);
    // This share is per mille and raises only the sources summed above. Star and skin amounts join
    // after it, and the skin's percentage covers everything: a sum of 1000 with 100 per mille, 50
    // flat and 10 percent gives (1100 + 50) * 1.1 = 1265.
    const double raised = sum * (1 + RoleData.wuXingAppend.getHeroAttackAdd(type) / 1000.0);
    return (raised + double(_wake.attack + skinAppend.attack)) * (1 + skinAppend.attackPer / 100.0);
}

int HeroVo::speedTotal() const {
    if (isReadOly) return speed;
    const double sum = toInt(speed + double(equipAppend.speedTotal() + comboSuitAppend.speed +
                                            RoleData.wuXingAppend.attSpeedAdd + horseAppend.speed + sealAppend.speed +
                                            soldierAppend.speed + legendAppend.speed + _wake.speed));
    // The bonds' percentage is taken of the sum without the skin's flat speed, while the skin's
    // own percentage below includes it.
    const double bonded = toInt(sum + sum * double(comboSuitAppend.speedPercent) / 100 + double(skinAppend.speed));
    return toInt(bonded * (1 + skinAppend.speedPer / 100.0));
}

int HeroVo::rangeTotal() const {
    if (isReadOly) return range;
    return toInt(range + double(equipAppend.rangeTotal() + comboSuitAppend.range + horseAppend.range + _wake.range));
}

// Follows the order of attackTotal, but hit points are summed for a hero with isReadOly as well,
// as only attack, speed and range are fixed there.
double HeroVo::hpTotal() const {
    const double sum = hp + double(equipAppend.hpTotal() + comboSuitAppend.hp + horseAppend.hp + sealAppend.hp +
                                   soldierAppend.hp + legendAppend.hp);
    const double raised = sum * (1 + RoleData.wuXingAppend.hpAdd / 1000.0);
    return (raised + double(skinAppend.hp + _wake.hp)) * (1 + skinAppend.hpPer / 100.0);
}

int HeroVo::luckyTotal() const {
    // Takes the equipment's own luck directly, since suits add none.
    return toInt(lucky + double(equipAppend.lucky + comboSuitAppend.lucky + horseAppend.lucky));
}

double HeroVo::attackDisplay() const { return shown(attack); }
double HeroVo::hpDisplay() const { return shown(hp); }
// The difference is rounded up by itself, so the two shown parts can exceed the shown total: 150
// of 280 shows 2 and 2, the total 3.
double HeroVo::attackAddDisplay() const { return shown(attackTotal() - attack); }
double HeroVo::hpAddDisplay() const { return shown(hpTotal() - hp); }

std::string HeroVo::attackGrow() const {
    const auto* growth = heroGrowUpData(type, grade, trait);
    return growth ? oneDecimal(growth->attack * 0.01) : "";
}
std::string HeroVo::hpGrow() const {
    const auto* growth = heroGrowUpData(type, grade, trait);
    return growth ? oneDecimal(growth->hp * 0.01) : "";
}

std::vector<TransferTemplateData::Cost> HeroVo::upTraitCost() const {
    const auto* step = trait < ConstObject.heroMaxTrait ? transferData().find(trait) : nullptr;
    // Grade 1 pays by the first entry. Grade 0 wraps round to a huge index, which the size check
    // below turns into an empty list.
    const auto place = static_cast<size_t>(std::min(grade, 9) - 1);  // an upgraded hero pays as before
    return step && place < step->upTraitCost.size() ? step->upTraitCost[place]
                                                    : std::vector<TransferTemplateData::Cost>();
}

int HeroVo::pvpAllFight() const {
    if (!_hasTemplate) return 0;
    const double fight = (attackTotal() / 1000 * (speedTotal() + 50.0) / 1000 * 7 + hpTotal() / 1000) / 10;
    return toInt(fight + _template.pvpAdded + _starAttackNum);
}

int HeroVo::pvpBaseFight() const {
    if (!_hasTemplate) return 0;
    // Uses the level figures alone, without equipment or other bonuses: shown attack 100, speed 50
    // and shown hit points 200 give 90 before pvpAdded.
    return toInt((attackDisplay() * (speed + 50.0) / 100 * 7 + hpDisplay()) / 10 + _template.pvpAdded);
}

std::string HeroVo::colorName() const { return coloured(grade, name); }
