/*
 * Tells the client which daily activities are running now, and gives it the player's id and server
 * as text for a gift code window. Neither answer changes anything.
 */
#include "net/message/dailyActive.h"

#include "../game.h"
#include "base/clock.h"
#include "data/activity.h"

namespace {

// In the sample they run all day, but for the gift of the evening.
bool runs(int32_t activity) {
    constexpr int32_t EVENING_GIFT = 1106;
    const LocalTime now = localTime(epochMilliseconds());
    // Minute 30 is included, so the gift runs from 20:00:00 until 20:30:59 local time.
    return activity != EVENING_GIFT || (now.hour == 20 && now.minute <= 30);
}

const Serves states(CG_LoadActivityBannerMessage::type, [](Visit& visit) {
    GC_LoadActivityBannerMessage reply;
    for (const auto& activity : dailyActive()) reply.dataProvider.push_back({activity.codeId, runs(activity.codeId)});
    visit.reply.add(reply);
});

const Serves pass(CG_CDK_OpenInfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_CDK_OpenInfoMessage{std::to_string(visit.player.uid), std::to_string(visit.player.server)});
});

}  // namespace
