#include "activities.h"

#include "../game.h"
#include "net/message/activityList.h"
#include "net/message/loginGift.h"
#include "net/message/randomAct.h"

namespace {

const Serves list(11200, [](Visit& visit) {
    constexpr int32_t FIRST = 100, LAST = 500, OPEN_TO_ALL = 1;
    constexpr int64_t HOUR = 3'600'000, WEEK = 7 * 24 * HOUR;
    std::vector<int32_t> ids{27, 29, 999};
    for (int32_t id = FIRST; id <= LAST; ++id) ids.push_back(id);
    auto& body = visit.reply.message(11201);
    body.writeInt(1000);
    body.writeInt(static_cast<int32_t>(ids.size()));
    for (const int32_t id : ids) {
        body.writeInt(id);
        body.writeInt(OPEN_TO_ALL);
        body.writeLong(Long::of(!Activities::hasIcon(id) ? 0 : id % 5 ? WEEK : HOUR));
    }
});

const Serves bonus(CG_RandomAct_InfoMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_RandomAct_InfoMessage{.activityId = 1, .seconds = 3600}); });

const Serves loginGifts(11202, [](Visit& visit) {
    GC_Get_Activity_InfoMessage reply{.kind = visit.body.readInt(), .day = 1, .gifts = {}};
    const int32_t days = reply.kind == reply.SEVEN_DAYS ? 7 : 3;
    for (int32_t day = 1; day <= days; ++day)
        reply.gifts.push_back({.id = day,
                               .actId = day,
                               .state = reply.kind == reply.SEVEN_DAYS && day == reply.day,
                               .param = 600 * day,
                               .items = {{1, 1, 1000 * day}}});
    visit.reply.add(reply);
});

}  // namespace

bool Activities::hasIcon(int32_t id) {
    constexpr int32_t SHOWN[]{101, 230, 232, 238, 240, 242, 261, 268, 272, 288, 309, 315, 331, 341, 343, 353, 385, 400};
    constexpr int32_t MANY = 40;
    return iconsFrom ? id >= iconsFrom && id < iconsFrom + MANY : std::ranges::count(SHOWN, id) > 0;
}
