#include "../game.h"

namespace {

// Every activity runs, so that each window can be opened.
const Serves list(11200, [](Visit& visit) {
    constexpr int32_t FIRST = 100, LAST = 400, OPEN_TO_ALL = 1;
    constexpr int64_t WEEK = 7 * 24 * 3'600'000;
    auto& body = visit.reply.message(11201);
    body.writeInt(1000);
    body.writeInt(LAST - FIRST + 1);
    for (int32_t id = FIRST; id <= LAST; ++id) {
        body.writeInt(id);
        body.writeInt(OPEN_TO_ALL);
        body.writeLong(Long::of(WEEK));
    }
});

}  // namespace
