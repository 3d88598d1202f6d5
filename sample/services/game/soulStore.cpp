/*
 * Sells heroes and hero fragments for the souls on the player's Lord record, in two ways. The
 * handler fixed sells by row and holds the count in taken against the row's limit, while exchange
 * sells the offers that open shows and notes them in takenOffers. Both settle through sell, which
 * checks, deducts and delivers before the caller records the purchase. refresh moves the shelf on
 * to other offers and empties takenOffers, but leaves taken alone.
 */
#include "soulStore.h"

#include "calendar.h"
#include "data/heroOffer.h"
#include "globals/constObject.h"
#include "lord.h"
#include "net/message/gambleStore.h"
#include "net/message/soulStore.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t FRAGMENT = 5, OFFERS = 6;

struct SoulShelf {
    static constexpr const char* name = "soulStore";
    int32_t refreshes = 0, freeOn = 0;  // the day on which he has refreshed for nothing
    std::vector<int32_t> takenOffers;
    std::vector<SoulRowTaken> taken;
    // The first refresh of a day costs nothing, because freeOn holds an earlier day until refresh
    // sets it.
    int32_t price() const { return freeOn == Calendar::today() ? ConstObject.soulFreshCost : 0; }
    void fields(Fields& f) { f(refreshes, freeOn, takenOffers, taken); }
};

const HeroExchangeTempateData* rowOf(int32_t soulId) {
    const auto row = std::ranges::find(heroExchangeData(), soulId, &HeroExchangeTempateData::soulId);
    return row == heroExchangeData().end() ? nullptr : &*row;
}

bool sell(Visit& visit, const HeroExchangeTempateData& row) {  // the sample's rows cost plain souls
    int32_t& souls = visit.player.record<Lord>().soul;
    // Only the first item of the row is read as the price. The check stands before the deduction,
    // so a false return has changed nothing.
    if (souls < row.items.front().itemNum) return false;
    souls -= row.items.front().itemNum;
    give(visit, {row.isFragment ? Prize{FRAGMENT, row.code * 100, 1} : Prize{HERO, row.code, 1}});
    return true;
}

const Serves fixed(CG_EXCHANGEMessage::type, [](Visit& visit) {
    const auto* const row = rowOf(visit.asked<CG_EXCHANGEMessage>().soulId);
    if (!row) return visit.reply.refuse(GC_EXCHANGEMessage::type, Refusal::FAILED);
    auto& all = visit.player.record<SoulShelf>().taken;
    const auto found = std::ranges::find(all, row->soulId, &SoulRowTaken::soulId);
    // The reference points into the vector, so nothing may add to taken until num has been raised
    // below.
    SoulRowTaken& taken = found == all.end() ? all.emplace_back(SoulRowTaken{row->soulId}) : *found;
    if (taken.num >= row->limitedNumber) return visit.reply.refuse(GC_EXCHANGEMessage::type, Refusal::TAKEN);
    if (!sell(visit, *row)) return visit.reply.refuse(GC_EXCHANGEMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_EXCHANGEMessage{row->soulId, ++taken.num, visit.player.record<Lord>().soul});
});

}  // namespace

void SoulStoreService::tellHeld(Visit& visit) {
    GC_GET_SOUL_NUMMessage held;
    for (const Prize& soul : ConstObject.SOULS_ARR)
        held.soulArr.push_back({soul.itemType, soul.itemId, heldOf(visit.player, soul.itemType, soul.itemId)});
    visit.reply.add(held);
    visit.reply.add(GC_GET_SOUL_INFOMessage{{136011}});
    visit.reply.add(GC_GET_HAS_GOTMessage{visit.player.record<SoulShelf>().taken});
}

void SoulStoreService::open(Visit& visit) {
    const auto& shelf = visit.player.record<SoulShelf>();
    GC_COMFORT_OPENPANELMessage offer{SOUL_STORE_SHOP, visit.player.record<Lord>().soul, shelf.price()};
    for (int32_t i = 0; i < OFFERS; ++i) {
        // The window of six offers moves on by five of twelve rows at each refresh: no refresh
        // gives soulId 1 to 6, one gives 6 to 11, two give 11, 12 and 1 to 4. The result of rowOf
        // is used directly, so the table must hold every soulId from 1 to 12.
        const auto& row = *rowOf(1 + (shelf.refreshes * 5 + i) % 12);
        offer.goods.push_back({HERO, row.code, row.soulId, row.items.front().itemNum,
                               std::ranges::count(shelf.takenOffers, row.soulId) > 0});
    }
    tellHeld(visit);
    visit.reply.add(offer);
}

void SoulStoreService::exchange(Visit& visit, int32_t soulId) {
    auto& taken = visit.player.record<SoulShelf>().takenOffers;
    const auto* const row = rowOf(soulId);
    if (!row || std::ranges::count(taken, soulId))
        return visit.reply.refuse(GC_COMFORT_EXCHANGEMessage::type, Refusal::TAKEN);
    if (!sell(visit, *row)) return visit.reply.refuse(GC_COMFORT_EXCHANGEMessage::type, Refusal::NO_MATERIAL);
    taken.push_back(soulId);
    visit.reply.add(
        GC_COMFORT_EXCHANGEMessage{visit.player.record<Lord>().soul, HERO, row->code, 1, soulId, SOUL_STORE_SHOP});
}

void SoulStoreService::refresh(Visit& visit) {
    auto& shelf = visit.player.record<SoulShelf>();
    int32_t& souls = visit.player.record<Lord>().soul;
    if (souls < shelf.price()) return visit.reply.refuse(GC_COMFORT_FRESHMessage::type, Refusal::NO_MATERIAL);
    souls -= shelf.price();
    // Set only after the deduction: price() would otherwise already see today and charge for the
    // free refresh.
    shelf.freeOn = Calendar::today();
    ++shelf.refreshes;
    shelf.takenOffers.clear();
    visit.reply.add(GC_COMFORT_FRESHMessage{SOUL_STORE_SHOP});
}
