#include "net/message/dailyActive.h"

#include "../game.h"
#include "data/activity.h"

namespace {

// In the sample they run all day.
const Serves states(CG_LoadActivityBannerMessage::type, [](Visit& visit) {
    GC_LoadActivityBannerMessage reply;
    for (const auto& activity : dailyActive()) reply.dataProvider.push_back({activity.codeId, 1});
    visit.reply.add(reply);
});

const Serves pass(CG_CDK_OpenInfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_CDK_OpenInfoMessage{std::to_string(visit.player.uid), std::to_string(visit.player.server)});
});

}  // namespace
