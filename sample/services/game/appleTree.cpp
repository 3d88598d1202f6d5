/*
 * Grows one apple for the player, red or green, and pays gold for picking it once a day until
 * State::APPLES picks are used up. Planting fixes the apple and picking needs it ripe; the Orchard
 * record carries the apple, the picks and the gold from one request to the next.
 */
#include "net/message/appleTree.h"

#include "data/appleTree.h"
#include "feastKit.h"
#include "globals/constObject.h"

namespace {

using State = GC_Apple_InfoMessage;
constexpr int32_t PAID_PICK = 100;

struct Orchard {
    static constexpr const char* name = "orchard";
    int32_t appleId = 0, times = 0, totalGold = 0, pickedOn = 0;

    // After a pick the tree rests until the date changes, so no timer runs; once times reaches
    // APPLES it rests for good.
    int32_t status() const {
        if (!appleId) return State::CHOOSING;
        return times < State::APPLES && pickedOn != Calendar::today() ? State::RIPE : State::RESTING;
    }
    void fields(Fields& f) { f(appleId, times, totalGold, pickedOn); }
};

const Serves state(CG_Apple_InfoMessage::type, [](Visit& visit) {
    const auto& tree = visit.player.record<Orchard>();
    visit.reply.add(State{"Táo chín lúc 0:00 mỗi ngày", tree.status(), tree.appleId, tree.times, tree.totalGold});
});
const Serves plant(CG_Apple_PutMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Apple_PutMessage>();
    auto& tree = visit.player.record<Orchard>();
    if (tree.appleId || (asked.appleId != asked.RED && asked.appleId != asked.GREEN))
        return Feast::refuse<GC_Apple_PutMessage>(visit);
    tree.appleId = asked.appleId;
    visit.reply.add(GC_Apple_PutMessage{});
});
const Serves pick(CG_Apple_GetMessage::type, [](Visit& visit) {
    const bool isPaid = visit.asked<CG_Apple_GetMessage>().kind == CG_Apple_GetMessage::PAID;
    auto& tree = visit.player.record<Orchard>();
    // Ripeness is checked before the 100 for a paid pick is charged, so an unripe tree costs
    // nothing.
    if (tree.status() != State::RIPE) return Feast::refuse<GC_Apple_GetMessage>(visit, Refusal::NOT_NOW);
    if (isPaid && !pay(visit, Feast::gold(PAID_PICK)))
        return Feast::refuse<GC_Apple_GetMessage>(visit, Refusal::NO_GOLD);
    // The count rises first, so the first pick rolls on row 1; the table needs a row for each pick
    // up to APPLES.
    const auto& chances = appleTreeDic().find(++tree.times)->valueItemArr;
    std::vector<int32_t> weights;
    for (const auto& chance : chances) weights.push_back(chance.value);
    const int32_t multiple = chances[size_t(rollWeighted(weights))].times;
    const int32_t gold = multiple * (isPaid ? ConstObject.get2Gold : ConstObject.get1Gold);
    tree.totalGold += gold;
    tree.pickedOn = Calendar::today();
    give(visit, {Feast::gold(gold)});
    visit.reply.add(GC_Apple_GetMessage{gold, multiple, tree.totalGold});
});

}  // namespace
