/*
 * Adds what a fight brought to the player's purse and standing and announces the changes, and
 * works out win rates.
 */
#include "util/fightGains.h"

#include "com/zolt/events/eventManager.h"
#include "globals/userData.h"
#include "util/purse.h"

void bookFightGains(const FightGains& gains) {
    changePurse(Currency::SILVER, gains.silver);
    changePurse(Currency::EXPLOIT, gains.exploit);
    if (gains.level < 1) return;
    // Kept from before holdStanding, as the comparison below needs the old level.
    const uint32_t before = UserData.level;
    holdStanding(gains.level, gains.exp);
    if (UserData.level > before) EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
    EventManager::dispatchEvent(GameEvent(GameEvent::PURSE_CHANGED, int(Currency::EXPERIENCE)));
}

int winRate(int wins, int losses) {
    // In 64 bits neither the sum nor 100 times the wins overflows. 2 wins and 1 loss give 66.
    const int64_t fights = int64_t(wins) + losses;
    return fights > 0 ? int(100 * int64_t(wins) / fights) : 0;
}
