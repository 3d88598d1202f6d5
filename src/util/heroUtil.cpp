#include "util/heroUtil.h"

#include <algorithm>
#include <stdexcept>

#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "data/heroSkin.h"
#include "globals/constObject.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "util/equipUtil.h"
#include "util/heroBonds.h"
#include "vo/legendVo.h"

namespace {

constexpr int UPGRADE_OFFSET = 794;  // id of the constant
constexpr int UPGRADED_GRADE = 10;
constexpr int ORNAMENT = 5, UNIVERSAL = 8;  // slots that belong to no suit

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

// Calls back with each held hero of a map and what that hero has there.
template <class Map, class Refill>
void eachWearer(const Map& worn, Refill refill) {
    for (const auto& [id, items] : worn) {
        const HeroRef hero = HeroUtil::getHeroByHeroID(id);
        if (!hero) continue;
        refill(*hero, items);
        HeroUtil::heroDataChanged(*hero);
    }
}

void refillEquipment(HeroVo& hero, const UserDataState::Worn& items) {
    auto& append = hero.equipAppend;
    append.resetNew();
    for (const EquipRef& item : items) {
        if (!item) continue;
        item->invalidateAttack();
        append += item->figures;
        append += item->jingLian;
        append += item->step;
        item->heroHtmlName = hero.colorName();
        if (item->position == ORNAMENT || item->position == UNIVERSAL) continue;
        append.addSuitType(item->tempData->suitTypeId);
        append.addSoulSuitType(item->tempData->suitTypeId, item->offerLv);
    }
    append.invalidateSuit();
    for (const EquipRef& item : items)
        if (item && item->position != UNIVERSAL) item->updateSuitState(&append);
}

}  // namespace

HeroRef HeroUtil::getHeroByHeroID(const Long& id) {
    return firstHero([&](const HeroVo& hero) { return hero.id == id; });
}

HeroRef HeroUtil::getItem(const Long& id, int heroCode) {
    if (HeroRef held = getHeroByHeroID(id)) return held;
    if (heroCode == 1) throw std::runtime_error("不存在的武将：" + id.text());
    return UserData.hero.emplace_back(getHeroItem(id, heroCode));
}

HeroRef HeroUtil::getHeroItem(const Long& id, int heroCode) {
    HeroRef hero = newHero(id, heroCode);
    fillFromTemplate(*hero);
    return hero;
}

HeroRef HeroUtil::getHeroVoByCodeID(int heroCode) { return getCodeHeroFormPool(splitCode(heroCode).code); }

HeroRef HeroUtil::getCodeHeroFormPool(int heroCode) {
    return firstHero([&](const HeroVo& hero) { return hero.heroCode == heroCode; });
}

void HeroUtil::deleteHeroItem(const Long& id) {
    EquipUtil::allEquipOff(id);
    if (const auto ridden = UserData.horseOnHero.find(id); ridden != UserData.horseOnHero.end()) {
        if (const EquipRef horse = ridden->second) horse->heroId = {}, horse->heroHtmlName.clear();
        UserData.horseOnHero.erase(ridden);
    }
    const auto held = std::ranges::find(UserData.hero, id, [](const HeroRef& hero) { return hero->id; });
    if (held != UserData.hero.end()) UserData.hero.erase(held);
}

HeroUtil::HeroCode HeroUtil::splitCode(int heroCode) {
    const auto offset = ConstObject.constData.find(UPGRADE_OFFSET);
    if (offset == ConstObject.constData.end() || heroCode <= offset->second) return {heroCode, false};
    return {heroCode - offset->second, true};
}

void HeroUtil::fillFromTemplate(HeroVo& hero) {
    const auto* row = heroData().find(hero.heroCode);
    if (!row) return;
    HeroTemplateData own = *row;
    const auto* upgraded = hero.isUpgrade ? heroGradeDict().find(hero.heroCode) : nullptr;
    if (upgraded) own.imgKey = upgraded->icon, own.name = upgraded->name;
    hero.tempData(own);
    hero.grade = hero.isUpgrade ? UPGRADED_GRADE : own.grade;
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

void HeroUtil::invalidateEquipAppend() {
    eachWearer(UserData.equipOnHero, [](HeroVo& hero, const UserDataState::Worn& items) {
        refillEquipment(hero, items);
        invalidateComboSuitAppend(hero);
    });
}

void HeroUtil::invalidateHorseAppend() {
    eachWearer(UserData.horseOnHero, [](HeroVo& hero, const EquipRef& horse) {
        hero.horseAppend = horse ? horse->figures : Attributes{};
        if (horse) horse->heroHtmlName = hero.colorName();
    });
}

void HeroUtil::invalidateSealAppend() {
    eachWearer(UserData.sealOnHero, [](HeroVo& hero, const EquipRef& seal) {
        hero.sealAppend = seal ? seal->figures : Attributes{};
        if (seal) seal->heroHtmlName = hero.colorName();
    });
}

void HeroUtil::invalidateLegendEquipAppend() {
    eachWearer(UserData.legendOnHero, [](HeroVo& hero, const LegendRef& legend) {
        hero.legendAppend = {legend ? legend->figures : Attributes{}, hero.colorName()};
    });
}

void HeroUtil::analysisFood() {
    for (const auto& food : UserData.foodDataList) {
        const HeroRef hero = getItem(food.heroId, food.heroCode);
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
