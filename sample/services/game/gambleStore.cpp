/*
 * Runs a store that trades the coins of the Gamble record for goods, on two shelves of six, and
 * passes a third shop type on to SoulStoreService. Opening, exchange and refresh all go through
 * shelfOf, which checks that the player may use the shelf and fills it if it is empty. A refresh
 * replaces a whole shelf, free of charge once its timer has run out and for gold before that.
 * Goods get new keys at each restocking, and the exchange finds a good by its key.
 */
#include "net/message/gambleStore.h"

#include "gamble.h"
#include "lord.h"
#include "memberships.h"
#include "purse.h"
#include "soulStore.h"

namespace {

// FREE_AFTER is in milliseconds: 2 * 3'600'000 is two hours.
constexpr int32_t REFRESH_GOLD = 20, FREE_AFTER = 2 * 3'600'000, SECOND_SHELF_VIP = 5, SOUL_STORE = 3;
// Indexed by shopType - 1. The order counts, because a shelf shows six neighbours from its list,
// and an item id must not occur twice in one list, because firstOf finds the place by id.
const std::vector<ComfortGood> WARES[]{{{2, 2001, 0, 120},
                                        {3, 4, 0, 30},
                                        {3, 9, 0, 60},
                                        {2, 2003, 0, 120},
                                        {3, 2, 0, 15},
                                        {3, 11, 0, 20},
                                        {3, 8, 0, 25},
                                        {2, 2002, 0, 120},
                                        {2, 2004, 0, 120},
                                        {2, 2006, 0, 120}},
                                       {{2, 3001, 0, 400},
                                        {2, 4001, 0, 1200},
                                        {3, 5, 0, 90},
                                        {2, 3003, 0, 400},
                                        {3, 10, 0, 150},
                                        {2, 3002, 0, 400},
                                        {3, 9, 0, 50},
                                        {2, 3004, 0, 400},
                                        {2, 3006, 0, 400},
                                        {2, 4002, 0, 1200},
                                        {2, 4003, 0, 1200},
                                        {2, 4004, 0, 1200},
                                        {2, 4006, 0, 1200}}};

struct Shelf {
    std::vector<ComfortGood> goods;
    // Starts at zero, a time long past, so the first refresh is free.
    Long freeAt{};
    // Saved with the shelf and not reset by stock, so that a key from an earlier stocking does not
    // match a new good.
    int32_t lastKey = 0;

    // Needs a shelf that has been stocked, as it reads the front good. If that good is no longer
    // in the list, the result is wares.size(), which stock wraps round to 0.
    size_t firstOf(const std::vector<ComfortGood>& wares) const {
        return size_t(std::ranges::find(wares, goods.front().itemId, &ComfortGood::itemId) - wares.begin());
    }
    void stock(const std::vector<ComfortGood>& wares, size_t first) {
        goods.clear();
        // The window wraps at the end of the list: with ten wares and first = 8 it takes places 8,
        // 9, 0, 1, 2, 3.
        for (size_t i = 0; i < 6; ++i) goods.emplace_back(wares[(first + i) % wares.size()]).itemKey = ++lastKey;
    }
    void fields(Fields& f) { f(goods, freeAt, lastKey); }
};
struct ComfortStore {
    static constexpr const char* name = "comfortStore";
    Shelf first, second;
    void fields(Fields& f) { f(first, second); }
};

Shelf* shelfOf(Player& player, int32_t shopType) {  // null: not for him
    // Besides the privilege, this keeps shopType to 1 or 2, which the index into WARES below
    // depends on.
    if (shopType != 1 && (shopType != 2 || vipLevelOf(player) < SECOND_SHELF_VIP)) return nullptr;
    auto& store = player.record<ComfortStore>();
    Shelf& shelf = shopType == 1 ? store.first : store.second;
    // Filled on first use, so callers can count on goods being there. The pointer leads into the
    // player's record, and changes made through it stay.
    if (shelf.goods.empty()) shelf.stock(WARES[shopType - 1], 0);
    return &shelf;
}

const Serves opening(CG_COMFORT_OPENPANELMessage::type, [](Visit& visit) {
    const int32_t shopType = visit.asked<CG_COMFORT_OPENPANELMessage>().shopType;
    if (shopType == SOUL_STORE) return SoulStoreService::open(visit);
    const auto* const shelf = shelfOf(visit.player, shopType);
    if (!shelf) return visit.reply.refuse(GC_COMFORT_OPENPANELMessage::type, Refusal::LOW_VIP);
    const int32_t seconds = Calendar::millisecondsTo(shelf->freeAt) > 0 ? Calendar::secondsTo(shelf->freeAt) : 0;
    visit.reply.add(GC_COMFORT_OPENPANELMessage{shopType, visit.player.record<Gamble>().coins, seconds, shelf->goods});
});

const Serves deal(CG_COMFORT_EXCHANGEMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_COMFORT_EXCHANGEMessage>();
    if (asked.shopType == SOUL_STORE) return SoulStoreService::exchange(visit, asked.itemKey);
    const auto refuse = [&](int32_t code) { visit.reply.refuse(GC_COMFORT_EXCHANGEMessage::type, code); };
    auto* const shelf = shelfOf(visit.player, asked.shopType);
    if (!shelf) return refuse(Refusal::LOW_VIP);
    const auto good = std::ranges::find(shelf->goods, asked.itemKey, &ComfortGood::itemKey);
    int32_t& coins = visit.player.record<Gamble>().coins;
    // An unknown key, such as one from before a refresh, gets the same answer as a good already
    // taken.
    if (good == shelf->goods.end() || good->hasChange) return refuse(Refusal::TAKEN);
    if (coins < good->itemMoney) return refuse(Refusal::NO_POINTS);
    // The good stays on the shelf, marked as taken, until the next restocking clears it away.
    good->hasChange = true;
    give(visit, {{good->itemType, good->itemId, 1}});
    // The price is deducted within the reply itself, which thus carries the coins that remain.
    visit.reply.add(GC_COMFORT_EXCHANGEMessage{coins -= good->itemMoney, good->itemType, good->itemId, 1, good->itemKey,
                                               asked.shopType});
});

const Serves restocking(CG_COMFORT_FRESHMessage::type, [](Visit& visit) {
    const int32_t shopType = visit.asked<CG_COMFORT_FRESHMessage>().shopType;
    if (shopType == SOUL_STORE) return SoulStoreService::refresh(visit);
    auto* const shelf = shelfOf(visit.player, shopType);
    if (!shelf) return visit.reply.refuse(GC_COMFORT_FRESHMessage::type, Refusal::LOW_VIP);
    // A free refresh starts a new wait of two hours. A paid one leaves the timer as it is, so
    // paying does not put off the next free one.
    if (Calendar::millisecondsTo(shelf->freeAt) <= 0)
        shelf->freeAt = Long::of(epochMilliseconds() + FREE_AFTER);
    else if (!pay(visit, GOLD, REFRESH_GOLD))
        return visit.reply.refuse(GC_COMFORT_FRESHMessage::type, Refusal::NO_GOLD);
    const auto& wares = WARES[shopType - 1];
    // The window moves on from where it stood by a drawn number: from place 7 a draw of 4 gives
    // 11, which is place 1 in a list of ten. firstOf is worked out before stock clears the goods
    // it reads.
    shelf->stock(wares, shelf->firstOf(wares) + size_t(drawOf(visit.player, 6)));
    visit.reply.add(GC_COMFORT_FRESHMessage{shopType});
});

}  // namespace
