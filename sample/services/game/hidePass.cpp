/*
 * Runs the hidden map, where each battle costs silver and tickets. Entering hands out the daily
 * tickets and shows the towers; start takes the price and numbers the battle; end accepts a result
 * only under the latest number, keeps the best stars and gives the spoils. Sweep skips the battle
 * and pays for several runs at once. Start and sweep share the local pay(), so both charge alike.
 */
#include "net/message/hidePass.h"

#include "draws.h"
#include "globals/globalVarData.h"
#include "home.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t WAVE = 1;
constexpr Prize SILVER_COST{CURRENCY, SILVER, 5000}, TICKETS{ITEM, 13, 2};  // of app_japanMoney.csv

// battle is the number of the latest start; the client has to send it back with the result.
struct HidePass {
    static constexpr const char* name = "hidePass";
    int32_t stars = 0, battle = 0;
    void fields(Fields& f) { f(stars, battle); }
};

int32_t pay(Visit& visit, int32_t runs) {  // both or nothing; gives what he is refused with, 0 for nothing
    if (runs < 1) return Refusal::FAILED;
    // Dividing the tickets held avoids multiplying an unchecked number of runs: 5 tickets at 2 a
    // run allow 2 runs, so 3 are refused.
    if (runs > heldOf(visit.player, ITEM, TICKETS.itemId) / TICKETS.itemNum) return Refusal::NO_BOAT_TICKETS;
    // Silver is the payment that can still fail, so it goes first. The tickets were counted above,
    // and taking them afterwards means a refusal takes neither.
    if (!::pay(visit, SILVER, SILVER_COST.itemNum * runs)) return Refusal::NO_SILVER;
    ::pay(visit, {ITEM, TICKETS.itemId, TICKETS.itemNum * runs});
    return 0;
}

const Serves enter(CG_HiddenMap_InItMessage::type, [](Visit& visit) {
    // The 20 tickets are enough for ten runs at 2 each.
    giveDaily(visit, CG_HiddenMap_InItMessage::type, {{ITEM, TICKETS.itemId, 20}});
    GC_HiddenMap_InItMessage reply{{Home::HIDDEN, WAVE}, visit.player.record<HidePass>().stars};
    visit.player.record<Home>().map(Home::HIDDEN).tell(reply);
    visit.reply.add(reply);
});

const Serves start(CG_HiddenMap_WarStartMessage::type, [](Visit& visit) {
    // Tested before pay(), so a wrong map costs nothing.
    if (visit.asked<CG_HiddenMap_WarStartMessage>().mapId != Home::HIDDEN)
        return visit.reply.refuse(GC_HiddenMap_WarStartMessage::type, Refusal::NOT_OPEN);
    if (const int32_t refusal = pay(visit, 1)) return visit.reply.refuse(GC_HiddenMap_WarStartMessage::type, refusal);
    // Raised only once paid. Starting again makes the former number stale, and a late result for
    // it is refused.
    visit.reply.add(GC_HiddenMap_WarStartMessage{.warRan = ++visit.player.record<HidePass>().battle});
});

const Serves end(CG_HidHiddenMap_WarEndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_HidHiddenMap_WarEndMessage>();
    auto& pass = visit.player.record<HidePass>();
    if (asked.warRan != pass.battle) return visit.reply.refuse(GC_HidHiddenMap_WarEndMessage::type, Refusal::NOT_OPEN);
    GC_HidHiddenMap_WarEndMessage reply;
    if (asked.result == GlobalVarData.winNum) {
        // A poorer victory doesn't lower the record: 3 stars followed by 2 stay 3.
        pass.stars = std::max(pass.stars, asked.stars);
        reply.silver = 3000;
        reply.exploit = 60;
        reply.exp = 40;
        reply.items = {{ITEM, 9, 2}, {ITEM, 11, 1}, {CURRENCY, GOLD, 5}};
    }
    visit.reply.add(reply);
    give(visit,
         {{CURRENCY, SILVER, reply.silver}, {CURRENCY, EXPLOIT, reply.exploit}, {CURRENCY, EXPERIENCE, reply.exp}});
    award(visit, reply.items);
});

const Serves sweep(CG_HiddenMap_FastWarMessage::type, [](Visit& visit) {
    const int32_t runs = visit.asked<CG_HiddenMap_FastWarMessage>().num;
    if (const int32_t refusal = pay(visit, runs)) return visit.reply.refuse(GC_HiddenMap_FastWarMessage::type, refusal);
    // The spoils grow with the runs, so 3 runs bring 9000 silver and 6 of item 9. Stars are left
    // as they are. pay() has already ruled out zero and negative runs.
    const GC_HiddenMap_FastWarMessage reply{.items = {{CURRENCY, SILVER, 3000 * runs}, {ITEM, 9, 2 * runs}}};
    visit.reply.add(reply);
    give(visit, reply.items);
});

const Serves tickets(CG_HIDMAP_INFOMessage::type, [](Visit& visit) {
    visit.reply.add(GC_HIDMAP_INFOMessage{.tickets = heldOf(visit.player, ITEM, TICKETS.itemId)});
});

}  // namespace
