#include "util/fightGains.h"

#include "com/zolt/events/eventManager.h"
#include "data/progress.h"
#include "globals/userData.h"
#include "net/newestState.h"
#include "util/purse.h"

void bookFightGains(const FightGains& gains) {
    changePurse(Currency::SILVER, gains.silver);
    changePurse(Currency::EXPLOIT, gains.exploit);
    static NewestState standing;  // of two fights under way the later one tells where he stands now
    if (gains.level < 1 || !standing.takes()) return;
    const bool rose = uint32_t(gains.level) > UserData.level;
    if (const double* const limit = playerExpData().find(gains.level)) UserData.curExpLimit = *limit;
    UserData.level = uint32_t(gains.level);
    UserData.curExp = gains.exp;
    if (rose) EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
    EventManager::dispatchEvent(GameEvent(GameEvent::PURSE_CHANGED, int(Currency::EXPERIENCE)));
}

int winRate(int wins, int losses) {
    const int64_t fights = int64_t(wins) + losses;
    return fights > 0 ? int(100 * int64_t(wins) / fights) : 0;
}
