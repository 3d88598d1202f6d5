/*
 * Moves the player's legend items between the bag list and the map from hero to worn item, both in
 * UserData. Server records enter through store, single changes through the two equip handlers. All
 * of them rely on move or takeOff, which keep an item's heroId in step with the place where it
 * lies.
 */
#include "util/legendUtil.h"

#include "data/legendEquip.h"
#include "data/pvpSkill.h"
#include "globals/userData.h"
#include "util/heroUtil.h"

namespace {

// Removes the hero's map entry even if it holds null; a real item returns to the bag list with its
// heroId cleared.
void takeOff(Long heroId) {
    const auto worn = UserData.legendOnHero.extract(heroId);
    if (!worn || !worn.mapped()) return;
    worn.mapped()->heroId = {};
    UserData.legendList.push_back(worn.mapped());
}

// The order matters: leaving the old hero puts the item in the bag list, so it can be erased only
// afterwards. A zero toHero stops before that and leaves it in the bag.
void move(const LegendRef& item, Long toHero) {
    if (item->heroId == toHero) return;
    takeOff(item->heroId);
    if (toHero.isZero()) return;
    takeOff(toHero);
    std::erase(UserData.legendList, item);
    item->heroId = toHero;
    UserData.legendOnHero[toHero] = item;
}

}  // namespace

LegendRef LegendUtil::store(const LegendBean& bean) {
    LegendRef item = getItemByLongId(bean.id);
    // A new item starts in the bag list, where move expects one that no hero wears.
    if (!item) item = UserData.legendList.emplace_back(std::make_shared<LegendVo>());
    item->id = bean.id;
    item->codeId = bean.codeId;
    item->trait = item->grade = bean.grade;
    item->level = bean.level;
    item->exp = bean.exp;
    item->starLv = bean.starLv;
    item->actionLv = bean.actionLv;
    item->actionExp = bean.actionExp;
    item->skillId = bean.skillId;
    item->infoList = bean.infoList;
    item->mwList = bean.mwList;
    if (const auto* row = legendEquipData().find(bean.codeId)) {
        item->name = row->name;
        item->imgKey = std::to_string(row->imgKey);
        item->heroCode = row->heroCode;
    }
    const auto* skill = skillPvpData().find(bean.skillId);
    item->des = skill ? skill->des : "";
    item->invalidateAttack();
    // Must be worked out before move, which overwrites heroId.
    const bool touchesHero = !item->heroId.isZero() || !bean.heroId.isZero();
    move(item, bean.heroId);
    if (touchesHero) HeroUtil::invalidateLegendEquipAppend();
    return item;
}

std::vector<LegendRef> LegendUtil::allItems() {
    std::vector<LegendRef> all = UserData.legendList;
    for (const auto& [hero, item] : UserData.legendOnHero)
        if (item) all.push_back(item);
    return all;
}

LegendRef LegendUtil::getItemByLongId(const Long& id) {
    for (const LegendRef& item : allItems())
        if (item->id == id) return item;
    return nullptr;
}

LegendRef LegendUtil::wornBy(const Long& heroId) {
    const auto worn = UserData.legendOnHero.find(heroId);
    return worn == UserData.legendOnHero.end() ? nullptr : worn->second;
}

void LegendUtil::dropItem(const Long& id) {
    // Searches the bag list alone; an item on a hero stays.
    std::erase_if(UserData.legendList, [&](const LegendRef& item) { return item->id == id; });
}

void LegendUtil::equipOnHandle(const Long& heroId, const Long& id) {
    if (const LegendRef item = getItemByLongId(id)) move(item, heroId);
    HeroUtil::invalidateLegendEquipAppend();
}

void LegendUtil::equipOffHandle(const Long& heroId) {
    takeOff(heroId);
    HeroUtil::invalidateLegendEquipAppend();
}
