/*
 * Turns the server's fight report into a Duel that can be shown and works out the figures around
 * it. prepareDuel builds both sides through sideOf, then replaces the first enemy by a boss where
 * the kind of fight has one. hangDrops spreads loot over recorded hits. The two blood functions
 * combine the Duel's hits with the boss globals, which must still hold the values from before the
 * fight, or the damage would be taken off twice.
 */
#include "ui/scene/pvp/duel.h"

#include <cmath>

#include "base/clock.h"
#include "globals/bossData.h"
#include "globals/heroBossData.h"
#include "globals/pvpFight.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "ui/scene/pvp/fightKinds.h"
#include "util/heroBuilders.h"

namespace {

using Builder = HeroRef (*)(const HeroPvpBean&);

HeroRef heroOf(HeroPvpBean bean, Builder build) {
    const HeroRef hero = build ? build(bean) : HeroUtil::getPvpHeroItem(bean);
    hero->id = bean.heroId;
    hero->lvStar(bean.lvStar);
    return hero;
}

// heroes keeps the order of entries, while fighters follows the bouts and gets heroes of its own
// from a second call of heroOf. The lord is added at the end of fighters and never to heroes.
DuelSide sideOf(const std::vector<HeroPvpBean>& entries, const PvpFightBean& record, int side, Builder build) {
    DuelSide party;
    for (const auto& bean : entries)
        if (bean.isLord())
            party.lord = bean;
        else
            party.heroes.push_back(heroOf(bean, build));
    for (const auto& bean : inOrderOfBouts(entries, record.items, side))
        party.fighters.emplace_back(bean, *heroOf(bean, build));
    if (party.lord) party.fighters.emplace_back(*party.lord);
    return party;
}

// Always five entries, keys 11 to 15 in order; a key that RoleData lacks gives a default
// WuXingBean.
std::vector<WuXingBean> ownElements() {
    constexpr int FIRST = 11, LAST = 15;
    std::vector<WuXingBean> elements;
    for (int key = FIRST; key <= LAST; ++key) {
        const auto found = RoleData.wuXing.find(key);
        elements.push_back(found == RoleData.wuXing.end() ? WuXingBean() : found->second);
    }
    return elements;
}

double sumOfHits(const Duel& duel, int isMe, std::optional<int> type = {}) {
    double sum = 0;
    for (const auto& bout : duel.record.items)
        for (const auto& hit : bout.attackItems)
            if (hit.isMe == isMe && (!type || hit.type == *type)) sum += hit.hp;
    return sum;
}

bool isGuildBoss(const Duel& duel) {
    return duel.type == FightType::PVP_SUPER_BOSS && SuperBossData.bossType() == SuperBossData.TYPE_UNION_BOSS;
}

}  // namespace

Duel prepareDuel(const PvpFightReport& report, int type) {
    const FightKind& kind = fightKind(type);
    Duel duel{.type = type, .record = report.beanData};
    duel.record.myName = UserData.userName;
    duel.record.myImage = UserData.faceUrl;

    const Builder ownHero = type == FightType::PVP_YEARMONSTER ? kind.enemyHero : nullptr;
    duel.own = sideOf(report.myHerobean, duel.record, FightSide::OWN, ownHero);
    duel.own.wuXing = ownElements();
    duel.own.pet = report.myPet;

    auto enemies = report.enemyHerobean;
    // The marker has to be set before sideOf, because heroes and fighters are built there from
    // copies of these beans.
    for (auto& bean : enemies)
        if (!bean.isLord()) bean.type = kind.marker;
    duel.enemy = sideOf(enemies, duel.record, FightSide::ENEMY, kind.enemyHero);
    for (const auto& one : report.enemyWuXing)
        duel.enemy.wuXing.push_back({one.wuXingKey, one.lv, one.exp, one.addExp});
    duel.enemy.pet = report.oPet;

    // A lord alone does not count as an enemy here: heroes is empty then, and boss stays null.
    if (!kind.bossVo || duel.enemy.heroes.empty()) return duel;
    Fighter& first = duel.enemy.fighters.front();
    duel.boss = kind.bossVo(first.bean);
    first = Fighter(first.bean, *duel.boss);
    return duel;
}

std::vector<int> getFightHeroList(const Duel& duel) {
    auto all = duel.own.fighters;
    all.insert(all.end(), duel.enemy.fighters.begin(), duel.enemy.fighters.end());
    return getFightHeroList(all);
}

LinkManager::FightOutcome outcomeOf(const PvpFightBean& fight) {
    return {{fight.iswin, fight.silver, fight.exploit, fight.addExp}, fight.poker, fight.pokerId, fight.multiple};
}

void hangDrops(std::vector<PvpFightOneBean>& bouts, const std::vector<BossDrop>& drops) {
    std::vector<PvpHit*> candidates;
    for (auto& bout : bouts)
        for (auto& hit : bout.attackItems)
            if (hit.isMe == FightSide::OWN && hit.hp > 0) candidates.push_back(&hit);
    for (const BossDrop& drop : drops) {
        if (candidates.empty()) return;
        // With three candidates and a random number of 0.5, 1.5 is cut to index 1; the number must
        // stay below 1 to keep within the list. Erasing the pick gives a hit one drop at most. The
        // pointers hold because no bout or hit is added or removed meanwhile.
        const auto picked = candidates.begin() + ptrdiff_t(randomNumber() * double(candidates.size()));
        (*picked)->dropInfo = drop;
        candidates.erase(picked);
    }
}

BossBlood bossBloodBefore(const Duel& duel) {
    if (!duel.boss) return {};
    const double hp = duel.enemy.fighters.front().bean.hp;
    if (duel.type == FightType::PVP_FIGHT_BOSS)
        return {HeroBossData.curHp > 0 ? HeroBossData.curHp : hp, HeroBossData.totalHp > 0 ? HeroBossData.totalHp : hp};
    if (duel.type != FightType::PVP_SUPER_BOSS) return {hp, hp};
    const bool isSecond = isGuildBoss(duel) && SuperBossData.selectBossType != 1;
    const auto blood = isSecond ? SuperBossData.curBossRelate() : SuperBossData.curBoss();
    return {blood.current, blood.total};
}

BossBlood bossBloodAfter(const Duel& duel) {
    BossBlood blood = bossBloodBefore(duel);
    blood.damage = sumOfHits(duel, FightSide::OWN);
    // A guild boss is charged no more than totalAtt, however much the hits add up to.
    if (isGuildBoss(duel)) blood.damage = std::min(blood.damage, SuperBossData.totalAtt.number());
    const auto sheet = fightKind(duel.type).sheet;
    // Rounding up comes before the damage: 1000.4 with 300 dealt gives 1001 - 300 = 701. For the
    // boss and guard sheets the enemy's recoil then comes off as well, so 50 of it leaves 651.
    if (sheet != FightKind::superBoss) blood.current = std::ceil(blood.current);
    blood.current -= blood.damage;
    if (sheet == FightKind::boss || sheet == FightKind::guard)
        blood.current -= sumOfHits(duel, FightSide::ENEMY, PvpHit::RECOIL);
    return blood;
}
