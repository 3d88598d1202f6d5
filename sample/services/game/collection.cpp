/*
 * Lets a player trade collected items for gifts by recipe, up to a daily limit for each. One
 * handler lists the recipes and the other carries out an exchange, and both rest on canExchange,
 * so the list and the exchange agree. The record holds today's exchanges, and the goods themselves
 * are taken from the Stock record.
 */
#include "data/collection.h"

#include "calendar.h"
#include "feastItems.h"
#include "net/message/gatherGift.h"
#include "refusals.h"
#include "stock.h"

namespace {

struct Collections {
    static constexpr const char* name = "collections";
    std::vector<int32_t> exchanged;  // today: a recipe for each time
    int32_t day = 0;
    void fields(Fields& f) { f(exchanged, day); }
};

// Scales one need to the number of exchanges, so 3 pieces asked twice become 6, and swaps the
// data's fragment type for the one the stock uses.
Prize needed(const Prize& need, int32_t times) {
    constexpr int32_t EQUIP_FRAGMENT = 15;
    const int32_t kind = need.itemType == EQUIP_FRAGMENT ? BagItemType::EQUIP_FRAGMENTS : need.itemType;
    return {kind, need.itemId, need.itemNum * times};
}
std::vector<int32_t>& exchangedToday(Player& player) {
    auto& collections = player.record<Collections>();
    // The list is emptied on the first access of a new day, so reads and writes must go through
    // this function or they would count old exchanges.
    if (Calendar::isNewDay(collections.day)) collections.exchanged.clear();
    return collections.exchanged;
}
int32_t timesOf(Player& player, int32_t recipe) { return int32_t(std::ranges::count(exchangedToday(player), recipe)); }

// Fragments have no kind of their own in the stock, so they are found by their tab.
Stock::Stack* stackFor(Player& player, const Prize& need) {
    // One stack must cover the whole amount: two stacks of 5 don't meet a need of 8.
    for (auto& stack : player.record<Stock>().stacks)
        if (stack.itemType == need.itemType && stack.codeId == need.itemId && stack.num >= need.itemNum) return &stack;
    return nullptr;
}
bool canExchange(Player& player, const CollectionTempData& row, int32_t times) {
    // With a limit of 5 and 3 done, at most 2 more pass. The count is bounded before needed
    // multiplies by it.
    return times > 0 && times <= row.exchangeNum - timesOf(player, row.id) &&
           std::ranges::all_of(row.needItems, [&](const Prize& need) { return stackFor(player, needed(need, times)); });
}
std::vector<CollectRecipeState> recipesOf(Player& player) {
    constexpr int32_t OF_COLLECTION = 1;
    std::vector<CollectRecipeState> all;
    // The flag answers for a single exchange, whatever larger count the player may ask for later.
    for (const auto& row : collectionData())
        if (row.type == OF_COLLECTION) all.push_back({row.id, timesOf(player, row.id), canExchange(player, row, 1)});
    return all;
}

const Serves recipes(CG_Get_GatherGift_ListMessage::type,
                     [](Visit& visit) { visit.reply.add(GC_Get_GatherGift_ListMessage{recipesOf(visit.player)}); });

const Serves exchange(CG_Exchange_GatherGift_ListMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Exchange_GatherGift_ListMessage>();
    if (asked.exchangeType == EXCHANGE_FOR_SCORE) return exchangeForChristmasScore(visit);
    const auto* row = collectionData().find(asked.id);
    if (!row || !canExchange(visit.player, *row, asked.count))
        return visit.reply.refuse(GC_Exchange_GatherGift_ListMessage::type, Refusal::NO_MATERIAL);
    // Relies on canExchange having passed, since the stack found is used without a null check.
    for (const Prize& need : row->needItems) {
        const Prize due = needed(need, asked.count);
        visit.player.record<Stock>().take(Long(stackFor(visit.player, due)->id), due.itemNum);
    }
    auto& exchanged = exchangedToday(visit.player);
    // Adds the recipe once per exchange, so a count of 3 adds three entries for timesOf to count.
    exchanged.insert(exchanged.end(), size_t(asked.count), asked.id);
    for (const Prize& gift : row->exchangeItems)
        give(visit, {{gift.itemType, gift.itemId, gift.itemNum * asked.count}});
    // The recipes are built last, so the reply already shows the reduced stock and the used-up
    // limit.
    visit.reply.add(
        GC_Exchange_GatherGift_ListMessage{asked.id, asked.count, asked.exchangeType, recipesOf(visit.player)});
});

}  // namespace
