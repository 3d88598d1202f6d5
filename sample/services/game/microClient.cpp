/*
 * Hands out one gift pack to a player whose record says the client is installed. The order sets
 * that flag; the serving reads it, tries the claim if one is asked for, and reports the state
 * last, so that a gift just taken already shows as such.
 */
#include "net/message/microClient.h"

#include "../order.h"
#include "feastKit.h"

namespace {

using Info = GC_WeiDuan_InfoMessage;
constexpr int32_t GIFT = 18511;

struct MicroClient {
    static constexpr const char* name = "microClient";
    int32_t isInstalled = 0;
    void fields(Fields& f) { f(isInstalled); }
};
const Order install("installed", [](const Ordered& o) { o.player().record<MicroClient>().isInstalled = o.number(); });

const Serves info(CG_WeiDuan_InfoMessage::type, [](Visit& visit) {
    const bool isInstalled = visit.player.record<MicroClient>().isInstalled;
    const bool isClaim = visit.asked<CG_WeiDuan_InfoMessage>().operation == CG_WeiDuan_InfoMessage::CLAIM;
    if (isClaim && !claim(visit, Info::type, GIFT, isInstalled, giftContents(GIFT))) return;
    visit.reply.add(Info{GIFT, Feast::claimState<Info>(visit.player, GIFT, isInstalled)});
});

}  // namespace
