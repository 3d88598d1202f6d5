/*
 * Brings together the soldier table, the server's list of owned soldiers and the troops a hero
 * leads. soldiersOf() lays the server's numbers over what getSoldierVoByTempID() makes from the
 * table, and its map is what getSoldierDataByType() chooses from. The bonus of led troops goes
 * into the hero through updateSoldierNum(). SealUtil stands apart and only filters the roster.
 */
#include "util/soldierUtil.h"

#include <limits>

#include "globals/userData.h"
#include "util/bagItem.h"
#include "util/heroUtil.h"

SoldierVo SoldierUtil::getSoldierVoByTempID(int soldierCode) {
    constexpr int SOLDIER = 19;
    SoldierVo soldier;
    // Assigns the bag item part alone; the soldier's own fields keep their defaults until a caller
    // fills them.
    static_cast<BagItemVo&>(soldier) = EquipUtil::getBagItemVo({SOLDIER, soldierCode, 0});
    soldier.soldierTemp = soldierData().find(soldierCode);
    return soldier;
}

std::map<int, SoldierVo> SoldierUtil::soldiersOf(const GC_Soldier_InfosMessage& list) {
    std::map<int, SoldierVo> owned;
    for (const auto& bean : list.soldiers) {
        SoldierVo one = getSoldierVoByTempID(bean.code);
        if (!one.soldierTemp) continue;
        one.id = bean.soldierID;
        one.num = bean.num;
        one.max = bean.max;
        one.hasSoldier = bean.hasSoldier;
        one.expandLevel = bean.expandLevel;
        one.point = bean.point;
        one.soul = bean.soul;
        one.growthLv = bean.growthLv;
        one.growthPoint = bean.growthPoint;
        owned[bean.code] = std::move(one);
    }
    return owned;
}

std::vector<SoldierVo> SoldierUtil::getSoldierDataByType(int category, const std::map<int, SoldierVo>& owned) {
    std::map<int, SoldierVo> kinds;
    for (const auto& row : soldierData()) {
        if (row.type != category) continue;
        // An owned row replaces what its kind has so far, while a row not owned only fills an
        // empty place. With rows A, B, C of one kind and B owned, A goes in, B replaces it and C
        // is passed over. The last owned row wins, so the result depends on the order of the
        // table.
        if (const auto own = owned.find(row.soldierCode); own != owned.end())
            kinds[row.soldierType()] = own->second;
        else if (!kinds.contains(row.soldierType()))
            kinds[row.soldierType()] = getSoldierVoByTempID(row.soldierCode);
    }
    std::vector<SoldierVo> list;
    for (const auto& [kind, soldier] : kinds) list.push_back(soldier);
    std::ranges::sort(list, std::greater(),
                      [](const SoldierVo& s) { return std::tuple(s.isActive(), s.grade(), s.code()); });
    return list;
}

Attributes SoldierUtil::bonusOf(const std::vector<LedSoldiers::Troop>& troops) {
    Attributes sum;
    for (const auto& [code, count] : troops)
        if (const auto* row = soldierData().find(code)) {
            // Widened before the multiplication, so that a large count cannot overflow an int.
            sum.attack += int64_t{row->heroaddAct} * count;
            sum.speed += int64_t{row->heroaddSpd} * count;
            sum.hp += int64_t{row->heroaddHp} * count;
        }
    return sum;
}

void SoldierUtil::updateSoldierNum(HeroVo& hero, const std::vector<LedSoldiers::Troop>& troops) {
    // The bonus is replaced, not added to, so repeated calls do not pile up. It is stored before
    // the hero is reported as changed.
    hero.soldierAppend = bonusOf(troops);
    HeroUtil::heroDataChanged(hero);
}

int SoldierUtil::mostToLead(const SoldierSlot& slot, int64_t points) {
    const auto* row = soldierData().find(slot.soldierCode);
    if (!row) return 0;
    int64_t most = int64_t{slot.hasNum} + slot.upNum;
    // With 30 led, 20 more at hand, 90 points and a cost of 4, the result is min(50, 22) = 22. A
    // cost of zero sets no limit and must not be divided by; negative points end as 0 in the clamp
    // below.
    if (row->costAbility > 0) most = std::min(most, points / row->costAbility);
    return static_cast<int>(std::clamp<int64_t>(most, 0, std::numeric_limits<int>::max()));
}

std::vector<HeroRef> SealUtil::getComAbilityList() {
    std::vector<HeroRef> holders;
    for (const auto& hero : UserData.hero)
        if (UserData.sealOnHero.contains(hero->id)) holders.push_back(hero);
    return holders;
}
