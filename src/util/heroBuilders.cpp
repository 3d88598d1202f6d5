/*
 * Builds hero, boss and lord records from data tables and from the fighters the server sends. Most
 * builders make a bare record, copy a table row into it with the take helpers, set trait, level or
 * stars, and then have the derived figures refreshed. Those for fights finish by storing how far
 * the server's figures lie above the record's own, so whatever changes those figures has to come
 * before takeFightBonus(). A missing row is tolerated: the record then keeps its defaults where
 * the row would have filled it.
 */
#include "util/heroBuilders.h"

#include <algorithm>
#include <cmath>

#include "base/number.h"
#include "data/battleChess.h"
#include "data/food.h"
#include "data/heroVisit.h"
#include "data/relatedBoss.h"
#include "data/sixYearWar.h"
#include "data/thousandTower.h"
#include "data/yearMonster.h"
#include "globals/bossData.h"
#include "util/heroUtil.h"

namespace {

constexpr int EVENT_TRAIT = 5, VISITOR_LEVEL = 100, TOP_TOWER_TRAIT = 4;
constexpr int RELATED = 1000;  // a related boss's code is his name times this plus his strength

// The tables have unrelated row types that share field names, hence the templates: a row fits if
// it has all the fields read here.
template <class Row>
void takeLook(HeroVo& hero, const Row& row) {
    hero.name = row.name;
    hero.type = row.type;
    hero.grade = row.grade;
    hero.desc = row.des;
    hero.imgKey = row.imgKey;
    hero.pvpImg = row.pvpImg;
    hero.pvpSkillId = row.pvpSkillId;
}

template <class Row>
void takeFigures(HeroVo& hero, const Row& row) {
    hero.attack = row.attack;
    hero.speed = row.speed;
    hero.hp = row.hp;
}

// For rows that also have a square, which becomes the range. Tower and visitor builders call the
// two parts above instead and leave the range alone.
template <class Row>
void take(HeroVo& hero, const Row& row) {
    takeLook(hero, row);
    takeFigures(hero, row);
    hero.range = row.square;
}

// The title is looked up by type and trait, so both must be set before the call. Where there is no
// title the old name stays.
void takePostName(HeroVo& hero) {
    if (const auto title = heroPostNameData(hero.type, hero.trait); !title.empty()) hero.postName = title;
}

// Differences, not totals: a record with attack 1200 and a fighter with 1500 give 300. Call it
// last, since a later change to attack, speed or hp would leave the bonus measured from the old
// figure.
void takeFightBonus(HeroVo& hero, const HeroPvpBean& bean) {
    hero.attackPvpAdd = bean.attack - hero.attack;
    hero.attSpeedPvpAdd = double(bean.speed) - hero.speed;
    hero.hpPvpAdd = bean.hp - hero.hp;
}

// Takes only identity, trait and level from the fighter. His attack, speed and hp are left for
// guard() to compare with.
HeroRef fighter(const HeroPvpBean& bean) {
    auto hero = std::make_shared<HeroVo>();
    hero->id = bean.heroId;
    hero->heroCode = bean.heroCode;
    hero->trait = bean.trait;
    hero->level = bean.lv;
    return hero;
}

// Guards of towers and visitors show whole figures, and no trait above the fourth.
HeroRef guard(const HeroRef& hero, const HeroPvpBean& bean) {
    // Cut down to full hundreds before the bonus is taken, so that the part cut off goes into the
    // bonus: 12345 becomes 12300, and a fighter with 12500 then has a bonus of 200.
    hero->attack = std::trunc(hero->attack / 100) * 100;
    hero->hp = std::trunc(hero->hp / 100) * 100;
    takeFightBonus(*hero, bean);
    // The cap comes before the title is looked up, so a fighter of trait 5 gets the title of trait
    // 4.
    hero->trait = std::min(hero->trait, TOP_TOWER_TRAIT);
    takePostName(*hero);
    return hero;
}

// Adds growth for the current floor to figures already copied from the row. Rates are in tenths
// per floor: with rate 25, floor 60 and amendLevel 50 the gain is 2.5 times 10, that is 25. Each
// gain loses its fraction.
void growWithTower(HeroVo& hero) {
    const int floor = ThousandTowerData.battleLevel;
    // One row serves fifty floors: 1 to 50 use row 1, and 51 to 100 row 2. The division must stay
    // a floating one, or ceil() would have nothing to round up.
    const auto* growth = thousandTowerGrowthData().find(toInt(std::ceil(floor / 50.0)));
    if (!growth) return;
    const double floors = double(floor) - growth->amendLevel;
    hero.attack += std::trunc(growth->attackRate / 10.0 * floors);
    hero.hp += std::trunc(growth->hpRate / 10.0 * floors);
    hero.speed = toInt(hero.speed + std::trunc(growth->speedRate / 10.0 * floors));
}

// Copies what it needs and keeps no pointer to the row, so the caller may pass a row that lives
// only for the call. Null gives a boss with nothing but his code.
BossRef boss(int code, const BossTemplateData* row) {
    auto boss = std::make_shared<BossVo>();
    boss->heroCode = code;
    if (!row) return boss;
    take(*boss, *row);
    boss->lucky = row->lucky;
    boss->level = row->level;
    boss->section = row->section;
    boss->pokerId = row->pokerId;
    return boss;
}

// Changes the boss passed in and returns the same record. The trait is set before the figures are
// refreshed, and the bonus is measured after that.
BossRef asFought(BossRef boss, const HeroPvpBean& bean) {
    boss->trait = bean.trait;
    boss->invalidateAttri();
    takeFightBonus(*boss, bean);
    return boss;
}

// Serves both kinds of lord, which name these fields alike. The lord's own figures stay as they
// are; only the three bonus fields are written.
template <class Lord>
void takeLordBonus(const HeroPvpBean& bean, Lord& lord) {
    lord.attackPvpAdd = bean.attack - double(lord.attack);
    lord.attSpeedPvpAdd = bean.speed - double(lord.attSpeed);
    lord.hpPvpAdd = bean.hp - double(lord.hp);
}

}  // namespace

// Made with an empty id, since he is nobody's hero. The level has to be set before the two
// refreshing calls.
HeroRef HeroUtil::getHeroVo(int heroCode, int level) {
    const HeroRef hero = getHeroItem({}, heroCode);
    hero->level = level;
    hero->invalidateAttri();
    hero->invalidateAttack();
    return hero;
}

HeroRef HeroUtil::getSixHeroVo(int code, int level) {
    auto hero = std::make_shared<HeroVo>();
    hero->heroCode = code;
    hero->isReadOly = true;
    if (const auto* row = sixYearheroData().find(code)) {
        take(*hero, *row);
        // Clears the hp that take() has just copied from the row, so this must stay after it.
        hero->hp = 0;
        hero->tempData(*row);
        hero->trait = row->trait;
        hero->skillId = row->skillId;
        hero->superSkill = row->superSkill;
    }
    hero->level = level;
    hero->invalidateAttri();
    return hero;
}

HeroRef HeroUtil::getChessHeroVo(int code, int stars) {
    auto hero = std::make_shared<HeroVo>();
    hero->heroCode = code;
    if (const auto* row = chessheroData().find(code)) {
        take(*hero, *row);
        hero->tempData(*row);
        // The row's grade serves twice: take() has put it into the hero's grade, and here it
        // becomes his trait as well.
        hero->trait = row->grade;
        hero->skillId = row->skillId;
        hero->superSkill = row->superSkill;
        hero->nationality = row->nationality;
        hero->valueNum = row->valueNum;
        hero->chesshit = row->hitChance;
        hero->chessdodge = row->dodgeChance;
    }
    hero->lvStar(stars);
    hero->invalidateAttri();
    return hero;
}

HeroRef HeroUtil::getYearMonsterHeroVo(int code) {
    auto hero = std::make_shared<HeroVo>();
    hero->heroCode = code;
    hero->trait = EVENT_TRAIT;
    if (const auto* row = yearMonsterHeroData().find(code)) take(*hero, *row);
    // Must follow the row, which supplies the type that the title depends on; the trait is the
    // fixed one from above.
    takePostName(*hero);
    return hero;
}

HeroRef HeroUtil::getYearMonsterBossVo(int code) {
    auto hero = std::make_shared<HeroVo>();
    hero->heroCode = code;
    hero->trait = EVENT_TRAIT;
    if (const auto* row = yearMonsterBossData().find(code)) {
        take(*hero, *row);
        hero->level = row->level;
        hero->pvp2SkillId = row->pvp2SkillId;
    }
    takePostName(*hero);
    return hero;
}

BossRef HeroUtil::getBossVo(int code) { return boss(code, getBossTemplate(code)); }
BossRef HeroUtil::getSuperBossVo(int code) {
    const auto* const row = getSuperBossTemplate(code);
    // The record bears the id of the row found, not the code asked for: 3007 finds row 7 and gives
    // heroCode 7. Without a row the code is kept as it came.
    return boss(row ? row->id : code, row);
}

HeroRef HeroUtil::getPvpHeroItem(HeroPvpBean& bean) {
    const HeroRef hero = getHeroItem(bean.heroId, bean.heroCode);
    hero->trait = bean.trait;
    hero->level = bean.lv;
    hero->lvStar(bean.lvStar);
    if (hero->hasTemplate()) {
        // Both bases are cleared before the figures are refreshed below, and only for a hero who
        // has a template.
        hero->luckyBase = hero->rangeBase = 0;
        bean.pvpSkillId = hero->pvpSkillId;
        const auto& jewels = hero->tempData().jewelryIdList;
        // The special image is for a fighter who wears one of the jewels named in his template.
        // The flag is only ever raised here, in the hero and the fighter alike; without a match
        // both keep what they had.
        if (std::ranges::find(jewels, bean.jewelryCodeId) != jewels.end())
            hero->isSpecialImage = bean.isSpecialImage = true;
    }
    hero->invalidateAttri();
    hero->invalidateAttack();
    takeFightBonus(*hero, bean);
    return hero;
}

HeroRef HeroUtil::getYearMonsterPvpHeroVo(const HeroPvpBean& bean) {
    const HeroRef hero = getYearMonsterHeroVo(bean.heroCode);
    if (const auto* row = yearMonsterHeroData().find(bean.heroCode)) {
        // The id becomes that of the row, not the fighter's. Without a row there are no figures to
        // compare with, so no bonus is set either.
        hero->id = Long::of(int64_t{row->id});
        takeFightBonus(*hero, bean);
    }
    return hero;
}

HeroRef HeroUtil::getThousandTowerVo(const HeroPvpBean& bean) {
    const HeroRef hero = fighter(bean);
    if (const auto* row = thousandTowerBattleData().find(bean.heroCode)) {
        takeLook(*hero, *row);
        takeFigures(*hero, *row);
    }
    // Growth goes between the row and guard(): it builds on the row's figures, and guard() rounds
    // the result and measures the bonus from it.
    growWithTower(*hero);
    return guard(hero, bean);
}

HeroRef HeroUtil::getHeroTowerVo(const HeroPvpBean& bean) {
    const HeroRef hero = fighter(bean);
    for (const auto& row : heroTowerData()) {
        if (row.id != bean.heroCode) continue;
        takeLook(*hero, row);
        takeFigures(*hero, row);
        break;
    }
    return guard(hero, bean);
}

HeroRef HeroUtil::getHeroVisitVo(const HeroPvpBean& bean) {
    const HeroRef hero = fighter(bean);
    // Replaces the level that fighter() took from the server; visitors are shown at this one.
    hero->level = VISITOR_LEVEL;
    for (const auto& row : heroVisitData()) {
        // Visitors are matched by hero code, unlike the guards of the hero tower above, who are
        // matched by the id of their row.
        if (row.heroCode != bean.heroCode) continue;
        takeLook(*hero, row);
        takeFigures(*hero, row);
        break;
    }
    return guard(hero, bean);
}

BossRef HeroUtil::getWarBossVo(const HeroPvpBean& bean) { return asFought(getBossVo(bean.heroCode), bean); }
BossRef HeroUtil::getWarSuperBossVo(const HeroPvpBean& bean) { return asFought(getSuperBossVo(bean.heroCode), bean); }
BossRef HeroUtil::getWarRelatedBossVo(const HeroPvpBean& bean) { return asFought(getRelatedBossVo(bean), bean); }

BossRef HeroUtil::getRelatedBossVo(const HeroPvpBean& bean) {
    const BossTemplateData row = getUnionBoss(bean.heroCode);
    const BossRef related = boss(bean.heroCode, &row);
    // Drops the luck that came with the strength row.
    related->lucky = 0;
    return related;
}

BossRef HeroUtil::getWarFootBossVo(const HeroPvpBean& bean) {
    const BossRef footBoss = boss(bean.heroCode, foodBossData().find(bean.heroCode));
    // Luck and range from the row do not count for this boss, so both are cleared after it was
    // copied.
    footBoss->lucky = footBoss->range = 0;
    return footBoss;
}

void HeroUtil::parsePveRoleItem(const HeroPvpBean& bean, RoleVo& lord) { takeLordBonus(bean, lord); }
// This kind of lord also takes his level from the fighter, and the fighter's trait becomes his
// xingXiangId.
void HeroUtil::parsePveRoleItem(const HeroPvpBean& bean, RoleOtherVo& lord) {
    lord.lv = bean.lv;
    lord.xingXiangId = bean.trait;
    takeLordBonus(bean, lord);
}

// Searches section by section and returns a pointer into the table itself, so nothing is copied
// and the caller must not free it.
const BossTemplateData* HeroUtil::getBossTemplate(int code) {
    for (const auto& section : bossBattleData())
        for (const auto& row : section)
            if (row.id == code) return &row;
    return nullptr;
}

const BossTemplateData* HeroUtil::getSuperBossTemplate(int code) {
    // 1000 itself is looked up as it is; 1001 becomes 1 and 2000 becomes 0.
    return superBossBattleData().find(code > RELATED ? code % RELATED : code);
}

// Joins two rows: code 12003 takes name and looks from row 12 and strength from row 3. If either
// is missing, the result is a row of defaults in which even the id is unset, so compare the id to
// tell.
BossTemplateData HeroUtil::getUnionBoss(int code) {
    BossTemplateData both;
    const auto* ability = bossAbilityData().find(code % RELATED);
    const auto* related = latedBossData().find(code / RELATED);
    if (!ability || !related) return both;
    both.id = code;
    both.name = related->name;
    both.type = related->type;
    both.grade = related->grade;
    both.des = related->des;
    both.imgKey = related->imgKey;
    both.pvpImg = related->pvpImg;
    both.pvpSkillId = related->pvpSkillId;
    both.level = ability->level;
    both.attack = ability->attack;
    both.lucky = ability->lucky;
    both.speed = ability->speed;
    both.hp = ability->hp;
    both.pokerId = ability->pokerId;
    return both;
}
