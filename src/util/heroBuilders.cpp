#include "util/heroBuilders.h"

#include "util/heroUtil.h"

HeroRef HeroUtil::getHeroVo(int heroCode, int level) {
    const HeroRef hero = getHeroItem({}, heroCode);
    hero->level = level;
    hero->invalidateAttri();
    hero->invalidateAttack();
    return hero;
}
