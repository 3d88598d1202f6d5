#include "net/message/lineUp.h"

#include <utility>

#include "globals/replyModes.h"
#include "globals/userData.h"
#include "net/reply.h"
#include "vo/heroVo.h"

namespace {

void takeLineUp(const GC_PVP_Hero_UPMessage& stored, const CG_PVP_Hero_UPMessage& asked) {
    const bool wasOnlyLookedAt = asked.heroIds.empty();
    if (wasOnlyLookedAt || !std::exchange(ReplyModes.changeHero, false)) return;
    for (const auto& hero : UserData.hero) {
        const auto place = std::ranges::find(stored.heroIds, hero->id);
        hero->pvpState = place == stored.heroIds.end() ? 0 : int(place - stored.heroIds.begin()) + 1;
    }
}
const OnReply<&takeLineUp> onLineUp;

}  // namespace
