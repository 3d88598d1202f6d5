/*
 * Keeps the records in UserData.hero: finds them by id or code, makes them from template rows,
 * moves them to another form and removes them. Bonuses come from maps of worn things, keyed by
 * hero id: refillAll clears one bonus, lets a small function fill it from the map and sends
 * HERO_DATA_CHANGE, so the maps must be up to date before an invalidate function is called. A
 * record holds the base code and a separate isUpgrade flag, which is why newHero and changeForm
 * split the code they are given.
 */
#include "util/heroUtil.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "data/gearPosition.h"
#include "data/heroSkin.h"
#include "globals/constObject.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "util/equipUtil.h"
#include "util/gone.h"
#include "util/heroBonds.h"
#include "util/horseUtil.h"
#include "util/legendUtil.h"
#include "util/outfits.h"

namespace {

constexpr int UPGRADE_OFFSET = 794;  // id of the constant

// A negative constant counts as 0 too, and splitCode then takes every code for a base form.
int upgradeOffset() {  // what the code of an upgraded hero has more; 0: the table does not say
    const auto found = ConstObject.constData.find(UPGRADE_OFFSET);
    return found == ConstObject.constData.end() ? 0 : std::max(0, found->second);
}

template <class Test>
HeroRef firstHero(Test test) {
    const auto found = std::ranges::find_if(UserData.hero, [&](const HeroRef& hero) { return test(*hero); });
    return found == UserData.hero.end() ? nullptr : *found;
}

HeroRef newHero(const Long& id, int heroCode) {
    const auto [code, isUpgrade] = HeroUtil::splitCode(heroCode);
    auto hero = std::make_shared<HeroVo>();
    hero->id = id;
    hero->heroCode = code;
    hero->isUpgrade = isUpgrade;
    return hero;
}

// Fills one bonus of all heroes anew. `refill` gets what the hero wears now, null for one who has just lost it all.
template <class Map, class Bonus, class Refill>
void refillAll(const Map& worn, Bonus HeroVo::*bonus, Refill refill) {
    for (const HeroRef& hero : UserData.hero) {
        const auto items = worn.find(hero->id);
        // Only the Attributes part is compared, so a hero name left in legendAppend does not count
        // as a bonus. A hero with no figures before and nothing worn now is passed over and sends
        // no event.
        const bool had = static_cast<const Attributes&>((*hero).*bonus) != Attributes{};
        if (!had && items == worn.end()) continue;
        (*hero).*bonus = {};
        refill(*hero, items == worn.end() ? nullptr : &items->second);
        HeroUtil::heroDataChanged(*hero);
    }
}

}  // namespace

void HeroUtil::refillEquipment(HeroVo& hero, const std::vector<EquipRef>& items) {
    auto& append = hero.equipAppend;
    // Two passes are needed: the suit types of all worn pieces are counted first, and each item
    // learns its suit state only when that count is complete.
    for (const EquipRef& item : items) {
        if (!item) continue;
        item->invalidateAttack();
        append += item->figures;
        append += item->jingLian;
        append += item->step;
        item->heroHtmlName = hero.colorName();
        // Ornaments and universal pieces give their figures but count towards no suit. In the
        // second pass an ornament still gets the suit state, a universal piece does not.
        if (item->position == GearPosition::ORNAMENT || item->position == GearPosition::UNIVERSAL) continue;
        append.addSuitType(item->tempData->suitTypeId);
        append.addSoulSuitType(item->tempData->suitTypeId, item->offerLv);
    }
    append.invalidateSuit();
    for (const EquipRef& item : items)
        if (item && item->position != GearPosition::UNIVERSAL) item->updateSuitState(&append);
}

HeroRef HeroUtil::getHeroByHeroID(const Long& id) {
    return firstHero([&](const HeroVo& hero) { return hero.id == id; });
}

HeroRef HeroUtil::getItem(const Long& id, int heroCode) {
    if (HeroRef held = getHeroByHeroID(id)) return held;
    // A code of 1 is the default argument and means that the caller gave none, so no record can be
    // made. For a held hero the code is not looked at.
    if (heroCode == 1) throw std::runtime_error("不存在的武将：" + id.text());
    return UserData.hero.emplace_back(getHeroItem(id, heroCode));
}

HeroRef HeroUtil::getHeroItem(const Long& id, int heroCode) {
    HeroRef hero = newHero(id, heroCode);
    fillFromTemplate(*hero);
    return hero;
}

// Records hold base codes, so the offset has to come off before the search. With an offset of
// 1000000, code 1128004 looks for 128004.
HeroRef HeroUtil::getHeroVoByCodeID(int heroCode) { return getCodeHeroFormPool(splitCode(heroCode).code); }

HeroRef HeroUtil::getCodeHeroFormPool(int heroCode) {
    return firstHero([&](const HeroVo& hero) { return hero.heroCode == heroCode; });
}

void HeroUtil::deleteHeroItem(const Long& id) {
    shell<Gone>().heroes.add(id);
    // This comes before the record is erased: refillAll, which horseOff runs, reaches only heroes
    // in the list, and would neither clear the bonus of an erased one nor tell of it.
    Outfits.make([id] {
        EquipUtil::allEquipOff(id);
        HorseUtil::horseOff(id);
        LegendUtil::equipOffHandle(id);
    });
    const auto held = std::ranges::find(UserData.hero, id, [](const HeroRef& hero) { return hero->id; });
    if (held != UserData.hero.end()) UserData.hero.erase(held);
}

HeroUtil::HeroCode HeroUtil::splitCode(int heroCode) {
    const int offset = upgradeOffset();
    // The offset itself still counts as a base code: with 1000000, code 1000000 stays as it is,
    // while 1000001 becomes code 1, upgraded.
    if (!offset || heroCode <= offset) return {heroCode, false};
    return {heroCode - offset, true};
}

void HeroUtil::fillFromTemplate(HeroVo& hero) {
    const auto* row = heroData().find(hero.heroCode);
    if (!row) return;
    // A copy, since the upgraded icon and name must not get into the shared table row. An upgraded
    // hero without a row in heroGradeDict keeps the base icon and name but still gets the grade
    // UPGRADED.
    HeroTemplateData own = *row;
    const auto* upgraded = hero.isUpgrade ? heroGradeDict().find(hero.heroCode) : nullptr;
    if (upgraded) {
        own.imgKey = upgraded->icon;
        own.name = upgraded->name;
    }
    hero.tempData(own);
    hero.grade = hero.isUpgrade ? HeroGrade::UPGRADED : own.grade;
    hero.name = own.name;
    hero.type = own.type;
    hero.desc = own.des;
    hero.imgKey = own.imgKey;
    hero.moneyType = own.moneyType;
    hero.moneyCost = own.moneyCost;
    hero.skillId = own.skillId;
    hero.pvpImg = own.pvpImg;
    hero.pvpSkillId = own.pvpSkillId;
    hero.pvp2SkillId = own.pvp2SkillId;
    hero.attackBase = own.attack;
    hero.luckyBase = own.lucky;
    hero.speedBase = own.speed;
    hero.rangeBase = own.square;
    hero.hpBase = toInt(own.hp);
    hero.superSkill = own.superSkill;
    hero.mixSuperNeedItems = own.mixSuperNeedItems;
    hero.canTraitUp = own.canTraitUp;
    hero.traitUpMaterial = own.traitUpMaterial;
}

int HeroUtil::getNewHeroCode(int heroCode) {
    // These codes leave the general rule below and must be tested first: 128004 goes to 129004,
    // then to 129104, then to 129204.
    if (heroCode == 128004 || heroCode == 128006 || heroCode == 348005) return heroCode + 1000;
    if (heroCode == 129004 || heroCode == 129104) return heroCode + 100;
    const int offset = upgradeOffset();
    // The offset is added only for a code with a row in heroGradeDict. Otherwise 130001, for
    // example, becomes 132001.
    return heroCode + (offset && heroGradeDict().has(heroCode) ? offset : 2000);
}

void HeroUtil::changeForm(HeroVo& hero, int heroCode) {
    const auto [code, isUpgrade] = splitCode(heroCode);
    hero.heroCode = code;
    // The flag is set here but not taken back: a later base code leaves an upgraded hero upgraded.
    hero.isUpgrade = hero.isUpgrade || isUpgrade;
    fillFromTemplate(hero);
    hero.invalidateAttack();
    hero.invalidateAttri();
    heroDataChanged(hero);
}

void HeroUtil::getTraitUpHero(const Long& id, int heroCode) {
    if (const HeroRef hero = getHeroByHeroID(id)) changeForm(*hero, getNewHeroCode(heroCode));
}

// The zero id is refused first, so it is not found even where curMapHeroInUse holds zeros.
bool HeroUtil::isInList(const Long& id) { return !id.isZero() && std::ranges::count(UserData.curMapHeroInUse, id); }

std::vector<HeroRef> HeroUtil::getPveHeroData() {
    std::vector<HeroRef> placed;
    for (const Long& id : UserData.curMapHeroInUse)
        if (HeroRef hero = getHeroByHeroID(id)) placed.push_back(std::move(hero));
    return placed;
}

bool HeroUtil::isSpecial(int heroCode, int jewelryId) {
    const auto* row = heroData().find(heroCode);
    return row && std::ranges::count(row->jewelryIdList, jewelryId);
}

void HeroUtil::invalidateEquipAppend() {
    // Bonds are worked out again even when nothing is worn any more, as the loss of a piece can
    // break one.
    refillAll(UserData.equipOnHero, &HeroVo::equipAppend, [](HeroVo& hero, const UserDataState::Worn* items) {
        if (items) refillEquipment(hero, *items);
        invalidateComboSuitAppend(hero);
    });
}

void HeroUtil::invalidateHorseAppend() {
    refillAll(UserData.horseOnHero, &HeroVo::horseAppend, [](HeroVo& hero, const EquipRef* horse) {
        if (horse && *horse) {
            hero.horseAppend = (*horse)->figures;
            (*horse)->heroHtmlName = hero.colorName();
        }
        invalidateComboSuitAppend(hero);  // a horse can complete a bond
    });
}

void HeroUtil::invalidateSealAppend() {
    refillAll(UserData.sealOnHero, &HeroVo::sealAppend, [](HeroVo& hero, const EquipRef* seal) {
        if (seal && *seal) {
            hero.sealAppend = (*seal)->figures;
            (*seal)->heroHtmlName = hero.colorName();
        }
    });
}

void HeroUtil::invalidateLegendEquipAppend() {
    refillAll(UserData.legendOnHero, &HeroVo::legendAppend, [](HeroVo& hero, const LegendRef* legend) {
        hero.legendAppend.heroHtmlName = hero.colorName();
        // Assigning through Attributes replaces the figures alone and leaves heroHtmlName, set
        // just above, in place.
        if (legend && *legend) static_cast<Attributes&>(hero.legendAppend) = (*legend)->figures;
    });
}

void HeroUtil::analysisFood() {
    for (const auto& food : UserData.foodDataList) {
        const HeroRef hero = getItem(food.heroId, food.heroCode);
        // One factor is widened before the multiplication, so 3000 points at 1000000 each give
        // 3000000000 instead of overflowing 32 bits. A hero without an entry in the list keeps the
        // foodAppend that he has.
        hero->foodAppend = {.attack = int64_t(food.attPoint) * ConstObject.addAttNum,
                            .speed = int64_t(food.speedPoint) * ConstObject.addSpeNum,
                            .hp = int64_t(food.hpPoint) * ConstObject.addHpNum};
        heroDataChanged(*hero);
    }
}

void HeroUtil::invalidateRoleEquipAppend() {
    if (!UserData.roleVo) return;
    auto& append = UserData.roleVo->equipAppend;
    append.resetNew();
    for (const EquipRef& item : RoleData.equipOnRole)
        if (item) append += item->figures;
}

void HeroUtil::heroDataChanged(const HeroVo& hero) {
    EventManager::dispatchEvent(GameEvent(GameEvent::HERO_DATA_CHANGE, hero.id));
}
