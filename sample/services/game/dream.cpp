/*
 * Sells a spin for gold and plays it out: a spin pays gold times a drawn multiplier, together with
 * a drawn event that may add an item or leave the spin in hand. Buying and spinning share the
 * player's Dream record, and one click message serves both, told apart by its action.
 */
#include "net/message/dream.h"

#include "data/shop.h"
#include "data/slotMachine.h"
#include "draws.h"
#include "purse.h"

namespace {

constexpr int32_t GOODS = 10258, MULTIPLIERS[]{2, 3, 4, 8, 10, 15, 25}, ONE_MORE_SPIN = 2;

struct Dream {  // one spin can be bought each day
    static constexpr const char* name = "dream";
    int32_t boughtOn = 0, spins = 0;
    // A spin left over from an earlier day also blocks buying, so spins do not pile up.
    bool mayBuy() const { return !spins && boughtOn != Calendar::today(); }
    void fields(Fields& f) { f(boughtOn, spins); }
};

const Serves state(CG_DREAM_OPENPANELMessage::type, [](Visit& visit) {
    const auto& dream = visit.player.record<Dream>();
    visit.reply.add(GC_DREAM_OPENPANELMessage{dream.mayBuy(), dream.spins});
});

void buy(Visit& visit, Dream& dream) {
    const auto& goods = *shopData().find(GOODS);
    if (!dream.mayBuy()) return visit.reply.refuse(GC_DREAM_CLICKMessage::type, Refusal::NO_TURNS);
    if (!pay(visit, GOLD, goods.due())) return visit.reply.refuse(GC_DREAM_CLICKMessage::type, Refusal::NO_GOLD);
    dream = {Calendar::today(), 1};
    give(visit, {goods});
    visit.reply.add(GC_DREAM_CLICKMessage{});
}

void spin(Visit& visit, Dream& dream) {
    if (dream.spins < 1) return visit.reply.refuse(GC_DREAM_CLICKMessage::type, Refusal::NO_TURNS);
    // Braces are evaluated left to right, so queued draws settle the slot first and the event
    // second.
    const GC_DREAM_CLICKMessage won{drawOf(visit.player, std::size(MULTIPLIERS)),
                                    drawOf(visit.player, int32_t(dreamEventData().size()))};
    const auto& event = *dreamEventData().find(won.eventId);
    if (event.type != ONE_MORE_SPIN) --dream.spins;
    // Slot 3 holds the multiplier 4 and pays 120 gold.
    give(visit, {{CURRENCY, GOLD, 30 * MULTIPLIERS[won.slot - 1]}});
    if (event.item.itemType) give(visit, {event.item});
    visit.reply.add(won);
}

const Serves click(CG_DREAM_CLICKMessage::type, [](Visit& visit) {
    (visit.asked<CG_DREAM_CLICKMessage>().action == CG_DREAM_CLICKMessage::BUY ? buy : spin)(
        visit, visit.player.record<Dream>());
});

}  // namespace
