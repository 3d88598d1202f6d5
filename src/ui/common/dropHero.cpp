/*
 * Takes heroes out of the client's own data, and asks the server for the hero list once per batch
 * instead of once per hero.
 */
#include "ui/common/dropHero.h"

#include "base/lang.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "ui/map/placement.h"
#include "ui/panel/alertNotice.h"
#include "util/heroUtil.h"

void dropHero(const Long& heroId) {
    const Long id = heroId;  // the caller's may be part of the hero
    MapManager::deleteHero(id);
    HeroUtil::deleteHeroItem(id);
    UserData.sealOnHero.erase(id);
}

void dropHeroes(const std::vector<Long>& heroIds) {
    if (heroIds.empty()) return;
    for (const Long& id : std::vector(heroIds)) dropHero(id);
    anew([] { send(CG_Loading_HeroMessage{}); });
}

bool mayDropHeroes(size_t count) {
    // Strictly fewer: of 3 heroes 2 may go, while a count of 3 is refused.
    if (count < UserData.hero.size()) return true;
    AlertNotice::show(getString("word_deleteLastHero"));
    return false;
}
