/*
 * Stands a waiting monster up from its code, with the given prize, and reports whether it is
 * shown.
 */
#include "ui/scene/zhuGongBattle/zhuGongBattleMonster.h"

#include "data/lordBattle.h"
#include "data/wave.h"

bool ZhuGongBattleMonster::init(int monsterCode, const Prize& carried) {
    const auto monster = MonsterVo::of({.monsterCode = monsterCode});
    if (monster) static_cast<Prize&>(*monster) = carried;
    const auto* const row = marsMonsterData().find(monsterCode);
    // stand() has to see the row's own domain, so the map's key is swapped out and put back
    // afterwards.
    const std::string ofMap = std::exchange(domainKey, row ? row->monsterDomainType : "1");
    const bool isShown = stand(monster);
    domainKey = ofMap;
    return isShown;
}
