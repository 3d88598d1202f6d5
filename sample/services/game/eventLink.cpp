/*
 * Serves a chain of events that are finished in order, and extra prizes that open as the chain
 * advances. One counter holds the progress, and statuses are derived from it on request; for the
 * extras the recorded claims tell which are taken.
 */
#include "data/eventLink.h"

#include "draws.h"
#include "net/message/eventLink.h"
#include "till.h"

namespace {

constexpr int32_t CHAIN = 5, EVENTS = 15, FINAL_PRIZE = 19, FINISH = GC_EventLink_FinishMessage::type;

struct EventChains {  // the events are done one after the other
    static constexpr const char* name = "eventChains";
    int32_t done = 0;
    void fields(Fields& f) { f(done); }
};

int32_t statusOf(Player& player, int32_t id) {
    const int32_t done = player.record<EventChains>().done;
    if (id <= EVENTS) return id <= done ? LinkEvent::DONE : id == done + 1 ? LinkEvent::OPEN : LinkEvent::LOCKED;
    if (player.record<Claims>().has(FINISH, id)) return LinkEvent::DONE;
    // Prize 16 opens after 5 events, 17 after 10 and 18 after 15. The final prize would come out
    // at 20, more than the chain has, so it opens at 15 as well.
    return done >= (id == FINAL_PRIZE ? EVENTS : (id - EVENTS) * CHAIN) ? LinkEvent::CLAIMABLE : LinkEvent::LOCKED;
}

const Serves list(CG_EventLink_GetListMessage::type, [](Visit& visit) {
    // Once the chain is complete this stays at the last event instead of pointing past it.
    const int32_t current = std::min(EVENTS, visit.player.record<EventChains>().done + 1);
    GC_EventLink_GetListMessage reply{LinkEvent::STAR, current, eventLinkData().find(current)->code};
    for (const auto& row : eventLinkData())
        reply.eventList.push_back({row.type, row.id, row.code, statusOf(visit.player, row.id)});
    visit.reply.add(reply);
});

const Serves finish(CG_EventLink_FinishMessage::type, [](Visit& visit) {
    const auto* const row = eventLinkData().find(visit.asked<CG_EventLink_FinishMessage>().eventid);
    const int32_t status = row ? statusOf(visit.player, row->id) : LinkEvent::LOCKED;
    if (status != LinkEvent::OPEN && status != LinkEvent::CLAIMABLE) return visit.reply.refuse(FINISH, Refusal::FAILED);
    if (!pay(visit, row->needItem)) return visit.reply.refuse(FINISH, Refusal::NO_MATERIAL);
    // Claiming an extra prize leaves the counter alone.
    if (status == LinkEvent::OPEN) ++visit.player.record<EventChains>().done;
    const auto& reward = row->rewardItem;
    // Uses the same pair of FINISH and id that statusOf looks up.
    if (claim(visit, FINISH, row->id, true, row->id == FINAL_PRIZE ? giftContents(reward.itemId) : std::vector{reward}))
        visit.reply.add(GC_EventLink_FinishMessage{row->id});
});

}  // namespace
