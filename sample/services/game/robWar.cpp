#include "net/message/robWar.h"

#include "stock.h"

namespace {

constexpr int32_t START = 5532, REFUSED = -1, BLOOD = 10, MAGIC = 40;

struct ReverseWar {
    static constexpr const char* name = "robWar";
    int32_t begun = 0, ended = 0;  // the number of the latest war, which its end has to name
    void fields(Fields& f) { f(begun, ended); }
};

const Serves start(START, [](Visit& visit) {
    visit.reply.add(GC_RobWar_StartMessage{BLOOD, MAGIC, ++visit.player.record<ReverseWar>().begun});
});

const Serves end(CG_RobWar_EndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_RobWar_EndMessage>();
    auto& war = visit.player.record<ReverseWar>();
    if (asked.ran != war.begun || war.ended == war.begun)
        return visit.reply.refuse(GC_RobWar_EndMessage::type, REFUSED);
    war.ended = war.begun;
    GC_RobWar_EndMessage reply;
    reply.silver = 2000 * std::clamp(asked.stars, 0, 3);
    if (reply.silver) give(visit, {{1, 1, reply.silver}});
    visit.reply.add(reply);
});

}  // namespace
