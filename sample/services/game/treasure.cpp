/*
 * Lets the player stake materials on treasures that have a fixed number of places. Nearly
 * everything is worked out from two stored things, his own numbers and the period: `stakeOn`
 * counts, `isDrawn` and `hasWon` judge by it, and the lists for the client follow. `stake` adds a
 * number while the treasure is open. Afterwards `reward` hands out what was won, and `takeBack`
 * returns the stakes on treasures that were not filled in time. `Claims` remembers what has been
 * collected.
 */
#include "data/treasure.h"

#include "../order.h"
#include "draws.h"
#include "net/message/treasure.h"
#include "till.h"

namespace {

// Others have staked on each treasure already. Whoever fills one draws it, and its last number wins.
struct Treasures {
    static constexpr const char* name = "treasures";
    // One entry for each stake, so several may name the same treasure.
    std::vector<TreasureNumber> own;
    Calendar::Period time{};

    TreasureStake stakeOn(const TreasureTemplateData& row) const {
        const auto mine = int32_t(std::ranges::count(own, row.id, &TreasureNumber::id));
        // The others leave (id - 1) % 3 * id places free: none for id 4, 5 for id 5, 12 for id 6.
        // With 100 places, id 6 and 3 own stakes, 91 are taken.
        const int32_t all = row.capacity - (row.id - 1) % 3 * row.id + mine;
        return {row.id, mine, all, time.isOver() || all >= row.capacity};
    }
    bool isDrawn(const TreasureTemplateData& row) const { return stakeOn(row).all >= row.capacity; }
    // The others' share is fixed, so a treasure that had free places is filled by this player's
    // own stake. Having any stake in a full one therefore means having the last number.
    bool hasWon(const TreasureTemplateData& row) const { return isDrawn(row) && stakeOn(row).mine; }
    void fields(Fields& f) { f(own, time); }
};
const Order over("treasureOver", [](const Ordered& o) {  // with a stake on that treasure
    auto& state = o.player().record<Treasures>();
    state.own.push_back({o.number(), 1000});
    state.time.end = Calendar::midnight(0);
});

// Kinds of claim: REWARD is claimed for each treasure by its id, TAKE_BACK once for all stakes,
// under the key 1.
constexpr int32_t REWARD = GC_PICK_REWARD_CIMELIAMessage::type, TAKE_BACK = GC_PICK_BACK_MATERIALMessage::type;

Prize costOf(const TreasureTemplateData& row) { return {row.costItemType, row.costItemId, row.costItemNum}; }

std::vector<TreasureStake> stakesOf(Player& player) {
    std::vector<TreasureStake> stakes;
    for (const auto& row : treasureData()) stakes.push_back(player.record<Treasures>().stakeOn(row));
    return stakes;
}
std::vector<TreasureClaim> claimsOf(Player& player) {
    std::vector<TreasureClaim> claims;
    const auto& state = player.record<Treasures>();
    for (const auto& row : treasureData())
        if (state.isDrawn(row))
            claims.push_back({row.id, player.record<Claims>().state(REWARD, row.id, state.hasWon(row))});
    return claims;
}
std::vector<Prize> materialsOf(Player& player) {
    std::vector<Prize> materials;
    const auto& state = player.record<Treasures>();
    // The cost comes back for each stake, so three on one treasure return it three times. Every id
    // in `own` must have a row, as the result of `find` is used at once.
    for (const auto& stake : state.own)
        if (const auto& row = *treasureData().find(stake.id); state.time.isOver() && !state.isDrawn(row))
            materials.push_back(costOf(row));
    // Once taken back the list is empty, which also makes `takeBack` fail its condition.
    return player.record<Claims>().has(TAKE_BACK, 1) ? std::vector<Prize>() : materials;
}

const Serves view(CG_GET_CIMELIA_INFOMessage::type, [](Visit& visit) {
    using View = CG_GET_CIMELIA_INFOMessage;
    Player& player = visit.player;
    const auto& state = player.record<Treasures>();
    GC_CIMELIA_CAN_LISTMessage winners{claimsOf(player)};
    GC_CIMELIA_NUMBER_LISTMessage numbers{state.own};
    for (const auto& row : treasureData()) {
        if (!state.isDrawn(row)) continue;
        winners.winners.push_back({state.hasWon(row) ? player.name : "Mã Siêu", row.id});
        // The winning number is the last one: 100 places carry the numbers 1001 to 1100.
        numbers.winning.push_back({row.id, 1000 + row.capacity});
    }
    // A view that is none of the three named ones gets the main panel.
    switch (visit.asked<View>().view) {
        case View::WINNERS:
            return visit.reply.add(winners);
        case View::NUMBERS:
            return visit.reply.add(numbers);
        case View::TAKE_BACK:
            return visit.reply.add(GC_BACK_MATERIAL_LISTMessage{materialsOf(player)});
        default:
            return visit.reply.add(
                GC_CIMELIA_ACT_INFOMessage{state.time.isOver(), state.time.start, state.time.end, stakesOf(player)});
    }
});

const Serves stake(CG_DO_CIMELIAMessage::type, [](Visit& visit) {
    const auto* const row = treasureData().find(visit.asked<CG_DO_CIMELIAMessage>().id);
    auto& state = visit.player.record<Treasures>();
    // Unknown, closed and fully used treasures get the same refusal. `state` is set when the
    // period is over or no place is free.
    if (!row || state.stakeOn(*row).state || state.stakeOn(*row).mine >= row->investLimit)
        return visit.reply.refuse(GC_DO_CIMELIAMessage::type, Refusal::NO_TURNS);
    if (!pay(visit, costOf(*row))) return visit.reply.refuse(GC_DO_CIMELIAMessage::type, Refusal::NO_MATERIAL);
    // The number is worked out before the entry is added, so `all` does not yet include it: with
    // 99 of 100 places taken the stake gets 1100, the winning number.
    state.own.push_back({row->id, 1001 + state.stakeOn(*row).all});
    visit.reply.add(GC_DO_CIMELIAMessage{stakesOf(visit.player)});
});

const Serves reward(CG_PICK_REWARD_CIMELIAMessage::type, [](Visit& visit) {
    const auto* const row = treasureData().find(visit.asked<CG_PICK_REWARD_CIMELIAMessage>().id);
    if (!row) return visit.reply.refuse(REWARD, Refusal::FAILED);
    if (claim(visit, REWARD, row->id, visit.player.record<Treasures>().hasWon(*row), {*row}))
        visit.reply.add(GC_PICK_REWARD_CIMELIAMessage{claimsOf(visit.player)});
});

const Serves takeBack(CG_PICK_BACK_MATERIALMessage::type, [](Visit& visit) {
    const auto materials = materialsOf(visit.player);
    if (claim(visit, TAKE_BACK, 1, !materials.empty(), materials)) visit.reply.add(GC_PICK_BACK_MATERIALMessage{});
});

}  // namespace
