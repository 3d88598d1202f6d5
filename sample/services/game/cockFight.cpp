/*
 * Runs a cock fight against made-up rivals, driven wholly by the client's messages. Joining notes
 * the room, later polls fill it and charge the cost, items bought into the bout improve the odds,
 * and asking for the result settles it. The handlers share one Bout record per player, in which
 * room, polls and isOn tell whether he is idle, waiting or fighting.
 */
#include "data/cockFight.h"

#include "feastKit.h"
#include "folk.h"
#include "lord.h"
#include "net/message/cockFight.h"
#include "purse.h"

namespace {

using Start = GC_CHICKEN_STARTMessage;
using End = GC_CHICKEN_WAR_ENDMessage;

constexpr int32_t COSTS[]{10, 20, 50}, ROOMS = 3, ITEMS = 3, POLLS_TO_FILL = 2, PREPARATION = 10;

struct Bout {
    static constexpr const char* name = "cockFight";
    int32_t room = 0, polls = 0, isOn = 0;
    std::vector<int32_t> itemsUsed{};
    End last{};  // told again to whom it hasn't reached
    void fields(Fields& f) { f(room, polls, isOn, itemsUsed, last); }
};

// Returns 0 when no row matches the room and rank; settle uses the row it finds without a check,
// so the data must cover the ranks of each room.
int32_t prizeRow(int32_t room, int32_t rank) {
    for (const auto& [id, row] : cockFightData())
        if (row.room == room && row.rank == rank) return id;
    return 0;
}
// Room 1 gives rivals 1 to 3 the numbers 5 to 7, and room 2 gives them 9 to 11, so rooms don't
// overlap.
std::string rivalName(const Bout& bout, int32_t rival) { return Folk::name(bout.room * 4 + rival); }

void begin(Visit& visit, Bout& bout) {  // he pays only when the room is full
    if (!pay(visit, GOLD, COSTS[bout.room - 1])) {
        bout = {};
        visit.reply.add(GC_CHICKEN_CANCELMessage{});
        return;
    }
    // Polls restart at zero because from here they time the rivals' items instead of filling the
    // room.
    bout.isOn = true;
    bout.polls = 0;
    Start start{.seconds = PREPARATION};
    for (int32_t i = 0; i < int32_t(COCKS_A_BOUT); ++i)
        start.cocks.push_back({prizeRow(bout.room, i + 1), i + 1, i ? rivalName(bout, i) : visit.player.name});
    visit.reply.add(start);
}

End settle(Visit& visit, Bout& bout) {
    const auto items = int32_t(bout.itemsUsed.size());
    // Without items the weights are 1, 1, 1, 1; with two they are 5, 3, 1, 1, so first place rises
    // from 25% to 50%.
    const int32_t own = 1 + rollWeighted(std::array{1 + 2 * items, 1 + items, 1, 1});
    End end;
    for (int32_t rank = 1, rival = 0; rank <= int32_t(COCKS_A_BOUT); ++rank) {
        const int32_t row = prizeRow(bout.room, rank);
        if (rank == own) {
            end.places.push_back({visit.player.name, Long::of(int64_t{visit.player.uid}), row});
            give(visit, {cockFightData().find(row)->reward});
        } else {
            ++rival;
            end.places.push_back({rivalName(bout, rival), Long::of(Folk::FIRST_ID + rival), row});
        }
    }
    // Clears room and isOn so the prize can't be given twice, yet keeps the result for retelling.
    // It must follow the loop, which still reads the room.
    bout = {.last = end};
    return end;
}

const Serves rooms(CG_CHICKEN_PANLEMessage::type, [](Visit& visit) {
    const auto& bout = visit.player.record<Bout>();
    GC_CHICKEN_PANLEMessage state{.matching = bout.isOn ? 0 : bout.room};
    for (int32_t room = 1; room <= ROOMS; ++room) state.rooms.push_back({room, COSTS[room - 1], ROOMS - room});
    visit.reply.add(state);
});
const Serves cancel(CG_CHICKEN_CANCELMessage::type, [](Visit& visit) {
    // A running bout is already paid for and stays; a waiting one has cost nothing, so dropping it
    // needs no refund.
    if (auto& bout = visit.player.record<Bout>(); !bout.isOn) bout = {};
    visit.reply.add(GC_CHICKEN_CANCELMessage{});
});
const Serves join(CG_CHICKEN_STARTMessage::type, [](Visit& visit) {
    auto& bout = visit.player.record<Bout>();
    const int32_t room = visit.asked<CG_CHICKEN_STARTMessage>().room;
    if (room < 1 || room > ROOMS) return Feast::refuse<Start>(visit);
    // Only a check: begin takes the gold later and can still fail if it has been spent meanwhile.
    if (visit.player.record<Lord>().gold < COSTS[room - 1]) return Feast::refuse<Start>(visit, Refusal::NO_GOLD);
    if (bout.isOn) visit.reply.add(settle(visit, bout));  // one that he has walked out of
    bout = {.room = room};
    visit.reply.add(Start{});
});
const Serves poll(CG_CHICKEN_PER_GETMessage::type, [](Visit& visit) {
    auto& bout = visit.player.record<Bout>();
    if (!bout.room) return;
    ++bout.polls;
    if (!bout.isOn && bout.polls >= POLLS_TO_FILL) return begin(visit, bout);
    // Polls 2, 4 and 6 of a running bout announce rivals 1, 2 and 3, each with the item of his own
    // number; later polls add nothing.
    if (const int32_t rival = bout.polls / 2; bout.isOn && bout.polls % 2 == 0 && rival <= ITEMS)
        visit.reply.add(GC_USER_BUFF_BACKMessage{{{rival, rivalName(bout, rival)}}});
});
const Serves useItem(CG_CHICKEN_USE_BUFFMessage::type, [](Visit& visit) {
    auto& bout = visit.player.record<Bout>();
    const int32_t item = visit.asked<CG_CHICKEN_USE_BUFFMessage>().item;
    // Each item counts once a bout, which caps the weights in settle at 7, 4, 1, 1.
    if (!bout.isOn || item < 1 || item > ITEMS || std::ranges::count(bout.itemsUsed, item))
        return Feast::refuse<GC_CHICKEN_USE_BUFFMessage>(visit);
    bout.itemsUsed.push_back(item);
    visit.reply.add(GC_CHICKEN_USE_BUFFMessage{item});
    visit.reply.add(GC_USER_BUFF_BACKMessage{{{item, visit.player.name}}});
});
const Serves result(CG_CHICKEN_WAR_ENDMessage::type, [](Visit& visit) {
    auto& bout = visit.player.record<Bout>();
    if (bout.isOn)
        visit.reply.add(settle(visit, bout));
    else if (!bout.last.places.empty())
        visit.reply.add(bout.last);
    else
        Feast::refuse<End>(visit);
});

}  // namespace
