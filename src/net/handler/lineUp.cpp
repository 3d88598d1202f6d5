/*
 * Writes each hero's place in the stored line-up to his pvpState.
 */
#include "net/message/lineUp.h"

#include "globals/userData.h"
#include "net/newestState.h"
#include "net/reply.h"
#include "vo/heroVo.h"

namespace {

NewestState fighting;

void takeLineUp(const GC_PVP_Hero_UPMessage& stored, const LineUpAsked& asked) {
    // The request is tested first, so that an answer to one that changed no heroes does not reach
    // fighting.
    if (!asked.changeHero || !fighting.takes()) return;
    for (const auto& hero : UserData.hero) {
        const auto place = std::ranges::find(stored.heroIds, hero->id);
        // Places count from 1: the third id gives 3, a hero not named gets 0.
        hero->pvpState = place == stored.heroIds.end() ? 0 : int(place - stored.heroIds.begin()) + 1;
    }
}
const OnReply<&takeLineUp> onLineUp;

}  // namespace
