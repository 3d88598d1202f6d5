/*
 * Keeps one buff id and its end time for each player, set by an order and reported with the
 * seconds left on request.
 */
#include "net/message/backBuff.h"

#include "../game.h"
#include "../order.h"
#include "calendar.h"

namespace {

struct BackBuff {
    static constexpr const char* name = "backBuff";
    int32_t id = 0;
    Long end{};
    void fields(Fields& f) { f(id, end); }
};

const Serves state(CG_GET_BACKBUFF_STATEMessage::type, [](Visit& visit) {
    const auto& buff = visit.player.record<BackBuff>();
    // Id 0 means no buff, so 0 seconds are sent then.
    visit.reply.add(GC_GET_BACKBUFF_STATEMessage{buff.id, buff.id ? std::max(0, Calendar::secondsTo(buff.end)) : 0});
});

const Order grant("backBuff", [](const Ordered& o) { o.player().record<BackBuff>() = {o.number(), Calendar::end()}; });

}  // namespace
