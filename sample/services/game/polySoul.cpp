// Soul gathering, and the treasure pavilion, whose tripods are the slots of the first type.
#include "net/message/polySoul.h"

#include "../order.h"
#include "calendar.h"
#include "data/soulGathering.h"
#include "gamble.h"
#include "globals/globalVarData.h"
#include "lord.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"

namespace {

// PROPS is indexed by type: 9021 is used up by the first, 9022 by the second. GATHERING is in
// seconds.
constexpr int32_t SOUL = 9003, COMFORT = 9004, PROPS[]{9021, 9022}, RESULTS = 6, JEWEL = 17, GATHERING = 600;
constexpr int32_t DRAW_GOLD = 30, BACK_SILVER = 8000;

// One record serves both types. Locations 1 to 3 belong to type 0 and 4 to 6 to type 1, and the
// records of both lie in one list, newest first.
struct Souls {
    static constexpr const char* name = "souls";
    struct Slot {
        bool isOpen = false;
        // Drawn when the gathering starts and kept until it is collected; EMPTY means that the
        // slot is free.
        int32_t result = SoulSlot::EMPTY;
        Long readyAt{};
        SoulAmounts used{};
        // Seconds still to wait. Both an empty slot and a finished one give 0, so callers who need
        // to tell them apart must look at the result.
        int32_t left() const { return result == SoulSlot::EMPTY ? 0 : std::max(0, Calendar::secondsTo(readyAt)); }
        void fields(Fields& f) { f(isOpen, result, readyAt, used); }
    };
    std::vector<Slot> slots;
    std::vector<SoulRecord> records;
    int32_t day = 0, giftDay = 0;  // on which he last got scrolls, and the gift
    void fields(Fields& f) { f(slots, records, day, giftDay); }
};

// The way to the slots: it creates the six at first use, with locations 1 and 4 open, and hands
// out the daily scrolls. Code that shows how many scrolls he holds has to come through here first,
// or it shows the count from before the gift.
Souls& of(Visit& visit) {
    auto& souls = visit.player.record<Souls>();
    if (souls.slots.empty()) souls.slots = {{true}, {}, {}, {true}, {}, {}};
    if (Calendar::isNewDay(souls.day)) give(visit, {{ITEM, PROPS[0], 5}, {ITEM, PROPS[1], 5}});
    return souls;
}
// Null for a location outside 1 to 6, which handlers that take it from the client must check. The
// pointer stays good during a request because the slots aren't resized once they are filled.
Souls::Slot* slotAt(Visit& visit, int32_t location) {
    return location >= 1 && location <= 6 ? &of(visit).slots[size_t(location - 1)] : nullptr;
}
int32_t typeAt(int32_t location) { return (location - 1) / SoulSlot::PER_TYPE; }
// Type 0 gives 101 to 106 and type 1 gives 201 to 206, for numbers 0 to 5.
int32_t resultOf(int32_t type, int32_t number) { return 101 + 100 * type + number; }
// Not a mere question: through of it may also hand out the day's scrolls.
bool hasGift(Visit& visit) { return of(visit).giftDay != Calendar::today(); }

std::vector<SoulSlot> slotsOf(Visit& visit, int32_t type) {
    std::vector<SoulSlot> all;
    for (int32_t location = 3 * type + 1; location <= 3 * type + 3; ++location) {
        const auto& slot = *slotAt(visit, location);
        all.push_back({slot.left(), location, slot.result, slot.isOpen});
    }
    return all;
}

// Jewels are pieces of equipment and are put into the Stock one by one; anything else goes through
// give.
void receive(Visit& visit, const Prize& thing) {
    if (thing.itemType != JEWEL) return give(visit, {thing});
    visit.player.record<Stock>().addPiece(thing.itemId, 0);
}

int32_t drawResult(const SoulAmounts& used) {  // the more of each material, the better, as far as the recipes tell
    constexpr double STEP[]{20'000, 100, 10, 10};
    double steps = 0;
    // Each material adds a quarter of its own steps. 60'000 silver, 100 exploit, 10 soul and 10
    // comfort make (3 + 1 + 1 + 1) / 4 = 1.5, rounded up to 2.
    for (size_t i = 0; i < std::size(STEP); ++i) steps += double(used[i]) / STEP[i] / 4;
    const auto reached = int32_t(std::ceil(steps));
    // The roll's range climbs with the steps: 2 gives 0 to 2, and 10, from 200'000, 1000, 100 and
    // 100, gives 4 to 5. Up to 6 steps the lowest result remains possible.
    return rollBetween(std::max(0, reached - RESULTS), std::min(RESULTS - 1, reached));
}

// Starts a gathering, or returns false. The slot, the amounts and the balances are checked first,
// so that the record is changed after everything has been paid.
bool gather(Visit& visit, int32_t location, const SoulAmounts& used) {
    auto* const slot = slotAt(visit, location);
    auto& lord = visit.player.record<Lord>();
    int32_t& comfort = visit.player.record<Gamble>().coins;
    if (!slot || !slot->isOpen || slot->result != SoulSlot::EMPTY) return false;
    // The amounts may come from the client. A negative one would add to his soul or comfort when
    // it is subtracted below.
    for (size_t i = 0; i < 4; ++i)
        if (used[i] <= 0) return false;
    const Prize prices[]{
        {CURRENCY, SILVER, int32_t(used[0])}, {CURRENCY, EXPLOIT, used.exploit}, {ITEM, PROPS[typeAt(location)], 1}};
    // Soul and comfort aren't among the prices, so they are compared by hand, and before payAll:
    // if one is short, nothing has been taken yet.
    if (used.soul > lord.soul || used.comfort > comfort || !payAll(visit, prices)) return false;
    lord.soul -= used.soul;
    comfort -= used.comfort;
    // The result is settled now, not at collecting, so waiting or speeding up doesn't change it.
    slot->result = resultOf(typeAt(location), drawResult(used));
    slot->readyAt = Long::of(epochMilliseconds() + GATHERING * 1000);
    slot->used = used;
    return true;
}

int32_t unlock(Visit& visit, int32_t type) {  // the next slot: its location, or why not. The second costs exploit.
    // Type 0 has its second slot at 2, type 1 at 5. Once that is open the third is next, and if it
    // is open too the request fails below.
    const int32_t second = 3 * type + 2, location = slotAt(visit, second)->isOpen ? second + 1 : second;
    const std::string key = (location == second ? "polySoulSecondCost_" : "polySoulThirdCost_") + std::to_string(type);
    auto& slot = *slotAt(visit, location);
    if (slot.isOpen) return Refusal::FAILED;
    // The second slot is paid in exploit and the third in gold. Callers tell a refusal from a
    // location by its sign, so the refusals returned here must be negative.
    if (!pay(visit, {CURRENCY, location == second ? EXPLOIT : GOLD, GlobalVarData.polySoulOpenDic[key]}))
        return location == second ? Refusal::NO_EXPLOIT : Refusal::NO_GOLD;
    slot.isOpen = true;
    return location;
}

// Shared by both windows, which differ just in their messages.
template <class Request, class Reply>
void speedUp(Visit& visit) {
    const auto asked = visit.asked<Request>();
    auto* const slot = slotAt(visit, asked.location);
    // One gold for each five minutes begun: 600 seconds cost 2, 301 also 2, and 1 second costs 1.
    const int32_t price = slot ? (slot->left() + 299) / 300 : 0;
    // The price asked is the most he agreed to. What he pays is worked out here and may be lower,
    // as time has passed since his window showed it.
    if (!slot || price > asked.price || !pay(visit, GOLD, price))
        return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
    slot->readyAt = Long::of(epochMilliseconds());
    visit.reply.add(Reply{asked.location});
}
// Takes the result out of a finished slot and leaves the slot open for the next gathering.
template <class Request, class Reply>
void collect(Visit& visit) {
    const int32_t location = visit.asked<Request>().location;
    auto* const slot = slotAt(visit, location);
    if (!slot || slot->result == SoulSlot::EMPTY || slot->left())
        return visit.reply.refuse(Reply::type, Refusal::MUST_WAIT);
    auto& records = of(visit).records;  // no sooner: the result has been a secret
    records.insert(records.begin(), {PROPS[typeAt(location)], slot->used, slot->result});
    // The exchange empties the slot while handing over the old result, so the record above has to
    // be written first. The row found is used directly, which requires soulGainData to have one
    // for each id that resultOf can make.
    receive(visit, *soulGainData().find(std::exchange(slot->result, SoulSlot::EMPTY)));
    visit.reply.add(Reply{location});
}
// Both windows share giftDay, so the gift taken in one is gone from the other until tomorrow.
template <class Reply>
void giveGift(Visit& visit) {
    if (!hasGift(visit)) return visit.reply.refuse(Reply::type, Refusal::TAKEN);
    of(visit).giftDay = Calendar::today();
    give(visit, {{Prize::GIFT_BOX, GlobalVarData.polySoulGiftId, 1}});
    visit.reply.add(Reply{});
}
const Serves speed(CG_JULING_SPEEDMessage::type, speedUp<CG_JULING_SPEEDMessage, GC_JULING_SPEEDMessage>);
const Serves tripodSpeed(CG_TreasurePavilion_SpeedMessage::type,
                         speedUp<CG_TreasurePavilion_SpeedMessage, GC_TreasurePavilion_SpeedMessage>);
const Serves result(CG_JULING_GETMessage::type, collect<CG_JULING_GETMessage, GC_JULING_GETMessage>);
const Serves tripodResult(CG_TreasurePavilion_GetMessage::type,
                          collect<CG_TreasurePavilion_GetMessage, GC_TreasurePavilion_GetMessage>);
const Serves gift(CG_JULING_AWARDMessage::type, giveGift<GC_JULING_AWARDMessage>);
const Serves pavilionGift(CG_TreasurePavilion_AWARDMessage::type, giveGift<GC_TreasurePavilion_AWARDMessage>);

const Serves panel(CG_JULING_OPENPANELMessage::type, [](Visit& visit) {
    // The comparison turns soulType into an index: 1 stays 1 and anything else becomes 0, which
    // keeps PROPS and the locations within bounds.
    const int32_t type = visit.asked<CG_JULING_OPENPANELMessage>().soulType == 1;
    const auto& lord = visit.player.record<Lord>();
    GC_JULING_OPENPANELMessage data{type,
                                    {lord.silver, lord.exploit, lord.soul, visit.player.record<Gamble>().coins},
                                    "1,1,10000,200000;1,3,50,1000;1,9003,5,100;1,9004,5,100",
                                    "9021,1;9022,1",
                                    hasGift(visit),
                                    slotsOf(visit, type),
                                    {}};
    // Counted after hasGift above, so scrolls that came with the new day are included.
    for (const int32_t prop : PROPS) data.userItemInfo.push_back({prop, heldOf(visit.player, ITEM, prop)});
    visit.reply.add(data);
});
const Serves gathering(CG_JULINGMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_JULINGMessage>();
    const SoulAmounts used{Long::of(int64_t{asked.silver}), asked.exploit, asked.soul, asked.comfort};
    // gather doesn't say what was wrong, so a busy or locked slot is also answered with
    // NO_MATERIAL.
    if (gather(visit, asked.location, used))
        visit.reply.add(GC_JULINGMessage{});
    else
        visit.reply.refuse(GC_JULINGMessage::type, Refusal::NO_MATERIAL);
});
const Serves opening(CG_JULING_OPENMessage::type, [](Visit& visit) {
    const int32_t type = visit.asked<CG_JULING_OPENMessage>().soulType == 1, location = unlock(visit, type);
    if (location < 0) return visit.reply.refuse(GC_JULING_OPENMessage::type, location);
    // The exploit is read after the payment, so the client gets the new balance.
    visit.reply.add(GC_JULING_OPENMessage{type, location, visit.player.record<Lord>().exploit});
});
const Serves lucky(CG_JULING_SHIPINMessage::type, [](Visit& visit) {
    GC_JULING_SHIPINMessage list{visit.asked<CG_JULING_SHIPINMessage>().soulType == 1, {}};
    // Counts down with the names, best first: the first has result number 5 for 126'000 silver and
    // 528 exploit, the sixth number 0 for 21'000 and 88.
    int32_t n = RESULTS;
    for (const char* name : {"Thiên Hạ", "Tiểu Long", "Vân Trường", "Bạch Hổ", "Ngọc Lan", "Phi Yến"}) {
        list.users.push_back(
            {name, resultOf(list.soulType, n - 1), {Long::of(int64_t{21'000} * n), 88 * n, 9 * n, 12 * n}});
        --n;
    }
    visit.reply.add(list);
});
const Serves records(CG_JULING_MYRECARDMessage::type, [](Visit& visit) {
    GC_JULING_MYRECARDMessage list{visit.asked<CG_JULING_MYRECARDMessage>().soulType == 1, {}};
    for (const auto& record : of(visit).records)
        if (record.itemId == PROPS[list.soulType]) list.records.push_back(record);
    visit.reply.add(list);
});

// Fills in records of the second type. The remainder runs through the six results: 1 gives 202, 5
// gives 206 and 6 gives 201.
const Order past("gathered", [](const Ordered& o) {  // so many jewels, earlier on
    for (int32_t n = 1; n <= o.number(); ++n)
        o.player().record<Souls>().records.push_back(
            {PROPS[1], {Long::of(int64_t{20'000} * n), 100, 10, 10}, resultOf(1, n % RESULTS)});
});

PavilionHead headOf(Visit& visit) {
    const bool gift = hasGift(visit);  // first: with the new day come new scrolls
    const auto& lord = visit.player.record<Lord>();
    const auto amount = [](int32_t kind, int32_t code, int64_t num) {
        return PavilionHead::Amount{kind, code, Long::of(num)};
    };
    return {0,
            {amount(CURRENCY, SILVER, lord.silver.value()), amount(CURRENCY, EXPLOIT, lord.exploit),
             amount(CURRENCY, SOUL, lord.soul), amount(CURRENCY, COMFORT, visit.player.record<Gamble>().coins),
             amount(ITEM, PROPS[0], heldOf(visit.player, ITEM, PROPS[0]))},
            gift};
}
const Serves tactics(CG_TreasurePavilion_Panel_TacticalMessage::type, [](Visit& visit) {
    visit.reply.add(GC_TreasurePavilion_Panel_TacticalMessage{headOf(visit), slotsOf(visit, 0)});
});
// The pavilion fixes the mixture. It comes to 2 steps in drawResult, so the result number is 0, 1
// or 2.
const Serves brewing(CG_TreasurePavilion_Tactical_DoMessage::type, [](Visit& visit) {
    if (!gather(visit, visit.asked<CG_TreasurePavilion_Tactical_DoMessage>().location,
                {Long::of(int64_t{60'000}), 100, 10, 10}))
        return visit.reply.refuse(GC_TreasurePavilion_Tactical_DoMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_TreasurePavilion_Tactical_DoMessage{});
});
const Serves tripod(CG_TreasurePavilion_Tripod_OpenMessage::type, [](Visit& visit) {
    const int32_t location = unlock(visit, 0);
    if (location < 0) return visit.reply.refuse(GC_TreasurePavilion_Tripod_OpenMessage::type, location);
    visit.reply.add(GC_TreasurePavilion_Tripod_OpenMessage{location, visit.player.record<Lord>().exploit});
});

// Spare is a piece in the bag that hasn't been raised. Pieces worn or raised are left out, both
// from the counts shown and from giving back.
bool isSpare(const EquipItemBean& piece, int32_t code) {
    return piece.code == code && piece.place == Stock::BAG && !piece.lv;
}
const Serves ornaments(CG_TreasurePavilion_Panel_OrnamentMessage::type, [](Visit& visit) {
    GC_TreasurePavilion_Panel_OrnamentMessage data{headOf(visit), {}, {}};
    for (int32_t i = 0; i < RESULTS; ++i) {
        // The six results of the second type make up the pool, whether he holds them or not; the
        // held list leaves out those he has none of.
        const Prize jewel = data.pool.emplace_back(*soulGainData().find(resultOf(1, i)));
        const auto held = std::ranges::count_if(visit.player.record<Stock>().equipment,
                                                [&](const auto& piece) { return isSpare(piece, jewel.itemId); });
        if (held) data.held.push_back({JEWEL, jewel.itemId, int32_t(held)});
    }
    visit.reply.add(data);
});
const Serves drawing(CG_TreasurePavilion_Ornament_DoMessage::type, [](Visit& visit) {
    // Any number other than 10 counts as a single draw, so the price is 30 or 300.
    const int32_t times = visit.asked<CG_TreasurePavilion_Ornament_DoMessage>().times == 10 ? 10 : 1;
    GC_TreasurePavilion_Ornament_DoMessage drawn;
    if (!pay(visit, GOLD, DRAW_GOLD * times)) return visit.reply.refuse(drawn.type, Refusal::NO_GOLD);
    // The payment covers all the draws and was made before the first. Each item is received as
    // soon as it is added, while the reference to it still holds.
    for (int32_t i = 0; i < times; ++i)
        receive(visit, drawn.items.emplace_back(*soulGainData().find(resultOf(1, rollBetween(0, RESULTS - 1)))));
    visit.reply.add(drawn);
});
const Serves givingBack(CG_TreasurePavilion_Ornament_BackItemMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_TreasurePavilion_Ornament_BackItemMessage>();
    int32_t count = 0;
    // A copy, as its number is counted down while asked.items goes back to the client unchanged.
    for (Prize jewel : asked.items)
        count += int32_t(std::erase_if(visit.player.record<Stock>().equipment, [&](const auto& piece) {
            // The order matters: the number goes down just for spare pieces. Asked for 2 with 3
            // spare, it removes two, and the third finds 0 and stays.
            return isSpare(piece, jewel.itemId) && jewel.itemNum-- > 0;
        }));
    // Paid by the pieces really removed, not by those asked for: two bring 16'000 silver, even if
    // he asked for five.
    const GC_TreasurePavilion_Ornament_BackItemMessage back{asked.items, {{CURRENCY, SILVER, BACK_SILVER * count}}};
    give(visit, back.rebackList);
    visit.reply.add(back);
});

}  // namespace
