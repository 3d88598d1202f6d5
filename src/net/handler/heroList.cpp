#include "net/message/heroList.h"

#include "globals/userData.h"
#include "net/reply.h"
#include "util/heroBonds.h"
#include "util/heroUtil.h"

namespace {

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

// Adds and updates; a hero that the reply does not name stays. Whoever shows one hears of it from the last step.
void takeHeroes(const GC_Loading_HeroMessage& list) {
    for (const auto& bean : list.dataProvider) take(*HeroUtil::getItem(bean.heroId, bean.heroCode), bean);
    for (const auto& [heroId, skinCode, state] : list.skins)
        if (const HeroRef hero = HeroUtil::getHeroByHeroID(heroId)) hero->skinID(skinCode), hero->isShowSkin = !state;
    for (const auto& bean : list.dataProvider) HeroUtil::invalidateComboSuitAppend(bean.heroId);
    UserData.sortHeroes();
}
const OnReply<&takeHeroes> onHeroes;

}  // namespace
