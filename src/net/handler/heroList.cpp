/*
 * Brings the client's heroes in line with the server's list. takeHeroes first settles losses and
 * forms against what was held when asking, then adds or updates heroes, then sets bonds and skins,
 * which need the heroes to be there. Sorting and announcing come last, so that listeners find the
 * whole list up to date. Heroes in Gone, or with news in HeroNews, do not take their values from
 * the list.
 */
#include "net/message/heroList.h"

#include "globals/userData.h"
#include "net/reply.h"
#include "ui/common/dropHero.h"
#include "util/gone.h"
#include "util/heldWhenAsked.h"
#include "util/heroBonds.h"
#include "util/heroChanged.h"

namespace {

// The form is not touched here. Attack and attributes are invalidated last, after the values have
// changed.
void take(HeroVo& hero, const HeroBean& bean) {
    hero.level = bean.level;
    hero.trait = bean.trait;
    hero.pvpState = bean.pvpState;
    hero.exp = bean.exp;
    hero.append = {bean.attackAppend, bean.luckyAppend, bean.speedAppend, bean.squareAppend, bean.hpAppend};
    hero.lvStar(bean.lvStar);
    hero.wnEquipOpenType = bean.wnEquipOpenType;
    hero.isLock = bean.isLock;
    hero.invalidateAttack();
    hero.invalidateAttri();
}

// Only bonds with state 1 are kept; if there are none, an empty list is still handed on. The two
// beans order grade and state differently, hence the swap below.
void take(const HeroBondsBean& bean) {
    std::vector<ComboSuitSingleBean> holding;
    for (const auto& [id, grade, state] : bean.bonds)
        if (state == 1) holding.push_back({id, state, grade, {}});
    if (const HeroRef hero = HeroUtil::getHeroByHeroID(bean.heroId)) hero->activeBonds(holding);
}

// The tuple holds copies, so one taken before an update can be compared with one taken after it.
// Experience, lock and pvpState are left out: a change in those alone is not announced by
// takeHeroes.
auto strength(const HeroVo& hero) { return std::tuple(hero.level, hero.trait, hero.lvStar(), hero.append); }

bool isFurther(const HeroVo& hero, int heroCode) {  // in another form, or upgraded since
    const auto [code, isUpgrade] = HeroUtil::splitCode(heroCode);
    // An upgrade counts in one direction only: a code without it does not set back a hero who has
    // it.
    return code != hero.heroCode || (isUpgrade && !hero.isUpgrade);
}

void bringInStep(const GC_Loading_HeroMessage& list, const HeroesAsked& asked) {
    // Only heroes held at the time of asking are judged, so one gained since is not dropped for
    // being absent from the list. The form is changed only if he still has the one he had then;
    // otherwise he has moved on and the answer is older.
    for (const auto& [id, form] : asked.forms) {
        const HeroRef hero = HeroUtil::getHeroByHeroID(id);
        const auto bean = std::ranges::find(list.dataProvider, id, &HeroBean::heroId);
        if (bean == list.dataProvider.end())
            dropHero(id);
        else if (hero && hero->heroCode == form && isFurther(*hero, bean->heroCode))
            HeroUtil::changeForm(*hero, bean->heroCode);
    }
}

// Adds and updates; a hero that the reply does not name stays, but after a lost answer. Towers hear of those whose
// strength or bonds are new.
void takeHeroes(const GC_Loading_HeroMessage& list, const HeroesAsked& asked) {
    bringInStep(list, asked);
    // Read before the loop adds heroes. On the first filling nobody is put down as changed.
    const bool isFirst = UserData.hero.empty();
    std::vector<HeroRef> changed;
    for (const auto& bean : list.dataProvider) {
        if (shell<Gone>().heroes.has(bean.heroId) || HeroNews[bean.heroId].isNews()) continue;
        const HeroRef hero = HeroUtil::getItem(bean.heroId, bean.heroCode);
        const auto before = strength(*hero);
        take(*hero, bean);
        if (!isFirst && before != strength(*hero)) changed.push_back(hero);
    }
    for (const auto& bean : list.bonds) take(bean);
    for (const auto& [heroId, skinCode, state] : list.skins)
        if (const HeroRef hero = HeroUtil::getHeroByHeroID(heroId); hero && !HeroNews[heroId].isNews()) {
            hero->skinID(skinCode);
            hero->isShowSkin = !state;
        }
    // Goes through the whole roster, not just the heroes in the reply, once the updates above are
    // done. The sum before judging is a copy, so that a difference shows.
    for (const HeroRef& hero : UserData.hero) {
        const Attributes before = hero->comboSuitAppend;
        HeroUtil::judgeBonds(*hero);
        if (!isFirst && before != hero->comboSuitAppend) changed.push_back(hero);
    }
    UserData.sortHeroes();
    for (const HeroRef& hero : changed) HeroUtil::heroDataChanged(*hero);
}
const OnReply<&takeHeroes> onHeroes;

}  // namespace
