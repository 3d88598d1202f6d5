/*
 * Works out which bonds a hero's worn gear completes and sums what the active ones add to his
 * figures. Lists from the server enter through updateHeroComboSuit(), which stores them on the
 * hero and then judges him just as invalidateComboSuitAppend() does. judgeBonds() takes one
 * picture of the gear from UserData, sets state and grade of equipment and jewelry bonds by it,
 * and rebuilds comboSuitAppend. The last two functions turn bonds with other heroes into hero
 * records for display.
 */
#include "util/heroBonds.h"

#include <algorithm>

#include "base/debugLog.h"
#include "base/number.h"
#include "data/equip.h"
#include "data/gearPosition.h"
#include "data/suit.h"
#include "globals/userData.h"
#include "util/heroBuilders.h"
#include "util/heroUtil.h"

namespace {

using Bond = ComboSuitTemplateData;

// A picture of the gear at one moment, taken once per judging so that all bonds of a hero are
// measured against the same pieces.
struct Wearing {
    std::vector<int> codes;  // in the order of the slots, the horse last
    int ornamentTrait = 0;

    bool has(const std::string& code) const { return std::ranges::find(codes, toInt(code)) != codes.end(); }
};

Wearing wearingOf(const Long& hero) {
    Wearing wearing;
    if (const auto worn = UserData.equipOnHero.find(hero); worn != UserData.equipOnHero.end())
        for (const EquipRef& item : worn->second) {
            // Empty slots and universal pieces add no code, so a hero who wears nothing else
            // counts as wearing nothing.
            if (!item || item->position == GearPosition::UNIVERSAL) continue;
            wearing.codes.push_back(item->codeId);
            if (item->position == GearPosition::ORNAMENT) wearing.ornamentTrait = item->trait;
        }
    const auto horse = UserData.horseOnHero.find(hero);
    if (horse != UserData.horseOnHero.end() && horse->second) wearing.codes.push_back(horse->second->codeId);
    return wearing;
}

// Complete when each group has a worn member; its grade is the lowest quality among them. A horse, which never has the
// higher ones, sets it only where nothing else does.
void judgeEquipment(ComboSuitSingleBean& bond, const Bond& row, const Wearing& wearing) {
    // 0 stands for "none found yet". Pieces of trait 4 and 3 with a horse of trait 2 give grade 3;
    // the horse alone gives 2.
    int lowest = 0, ofHorse = 0;
    // Complete until a group proves otherwise; the first group without a worn member clears it and
    // ends the search.
    bond.state = 1;
    for (const auto& group : row.items) {
        // The first worn code in the group's own order speaks for the group, even if others of it
        // are worn too.
        const auto member = std::ranges::find_if(group, [&](const std::string& code) { return wearing.has(code); });
        if (member == group.end()) {
            bond.state = 0;
            break;
        }
        const auto* equip = equipData().find(*member);
        // A worn code without an equipment row still fills its group but has no say in the grade.
        if (!equip) continue;
        int& grade = equip->position == GearPosition::HORSE ? ofHorse : lowest;
        if (!grade || equip->trait < grade) grade = equip->trait;
    }
    bond.grade = lowest ? lowest : ofHorse;
}

void judgeJewelry(ComboSuitSingleBean& bond, const Bond& row, const Wearing& wearing) {
    // Only the first group counts here, and one worn member of it is enough.
    const bool worn = !row.items.empty() &&
                      std::ranges::any_of(row.items[0], [&](const std::string& code) { return wearing.has(code); });
    bond.state = worn;
    if (worn) {
        // The grade comes from the piece in the ornament slot, not from the code that matched.
        bond.grade = wearing.ornamentTrait;
    } else if (const auto lowest = std::ranges::min_element(row.propertyList, {}, &ComboSuitPropertyTempData::grade);
               lowest != row.propertyList.end()) {
        // Unworn jewelry gets the lowest grade that the row lists, so the bond still has a grade
        // with a property behind it. With an empty list the old grade stays.
        bond.grade = lowest->grade;
    }
}

void judge(ComboSuitSingleBean& bond, const Bond& row, const Wearing& wearing) {
    // Bonds of other types keep the state and grade they came with; judgeBonds() still adds their
    // property if they are active.
    if (row.type != Prize::EQUIPMENT && row.type != Prize::JEWELRY) return;
    if (wearing.codes.empty())
        bond.state = 0;
    else if (row.type == Prize::EQUIPMENT)
        judgeEquipment(bond, row, wearing);
    else
        judgeJewelry(bond, row, wearing);
}

// Values of the same type add up over all active bonds; a type not listed here adds nothing.
void add(ComboSuitAppend& append, const ComboSuitPropertyTempData& property) {
    switch (property.addType) {
        case Bond::TYPE_ATTACK:
            append.attack += property.addValue;
            break;
        case Bond::TYPE_SPEED:
            append.speed += property.addValue;
            break;
        case Bond::TYPE_HP:
            append.hp += property.addValue;
            break;
        case Bond::TYPE_RANGE:
            append.range += property.addValue;
            break;
        case Bond::TYPE_HIT:
            append.hit += property.addValue;
            break;
        case Bond::TYPE_DODGE:
            append.dodge += property.addValue;
            break;
        case Bond::TYPE_SPEED_PERCENT:
            append.speedPercent += property.addValue;
            break;
        default:
            break;
    }
}

}  // namespace

void HeroUtil::updateHeroComboSuit(const std::vector<ComboSuitBean>& beans) {
    for (const auto& bean : beans) {
        const HeroRef hero = getHeroByHeroID(bean.heroId);
        if (!hero) continue;
        hero->activeBonds(bean.comboSuitList);
        hero->comboSuitData = bean.rooms;
        invalidateComboSuitAppend(*hero);
    }
}

void HeroUtil::invalidateComboSuitAppend(HeroVo& hero) {
    // Judge first, so that the sums are already new when heroDataChanged() is called.
    judgeBonds(hero);
    heroDataChanged(hero);
}

void HeroUtil::judgeBonds(HeroVo& hero) {
    const Wearing wearing = wearingOf(hero.id);
    // Start from nothing, or judging the same hero twice would count his bonds twice.
    hero.comboSuitAppend = {};
    for (auto& bond : hero.comboSuit()) {
        const Bond* row = comboSuitData().find(bond.id);
        if (!row) {  // one missing row must not cost the player the heroes that come after this one
            debugLog("情缘配置表中没有ID为：" + std::to_string(bond.id) + "的情缘");
            continue;
        }
        judge(bond, *row, wearing);
        if (bond.state != 1) continue;
        // The grade must match a property exactly. An active bond whose grade has none adds
        // nothing.
        const auto property = std::ranges::find(row->propertyList, bond.grade, &ComboSuitPropertyTempData::grade);
        if (property != row->propertyList.end()) add(hero.comboSuitAppend, *property);
    }
}

void HeroUtil::invalidateComboSuitAppend(const Long& heroId) {
    if (heroId.isZero()) return;
    if (const HeroRef hero = getHeroByHeroID(heroId)) invalidateComboSuitAppend(*hero);
}

std::vector<HeroRef> HeroUtil::getHeroComboSuitHeroList(const HeroVo& hero) {
    std::vector<HeroRef> partners;
    for (const auto& [id, code] : hero.comboSuitData.comboSuitHeroList) partners.push_back(getItem(id, code));
    return partners;
}

std::vector<HeroRef> HeroUtil::getHeroAllComboSuitHeroList(const HeroVo& hero) {
    std::vector<HeroRef> candidates;
    const std::string own = std::to_string(hero.heroCode);
    for (const auto& bond : hero.comboSuit()) {
        const Bond* row = comboSuitData().find(bond.id);
        if (!row || row->type != Prize::HERO) continue;
        for (const auto& group : row->items) {
            // A group that contains the hero himself is the place he fills, so none of its other
            // members is a partner for it.
            if (std::ranges::find(group, own) != group.end()) continue;
            for (const auto& code : group) {
                HeroRef held = getCodeHeroFormPool(toInt(code));
                // The player's own record is preferred, and a fresh one at level 1 stands in for a
                // hero not held. A code that occurs in several bonds is listed once for each.
                if (held.get() != &hero) candidates.push_back(held ? held : getHeroVo(toInt(code)));
            }
        }
    }
    return candidates;
}
