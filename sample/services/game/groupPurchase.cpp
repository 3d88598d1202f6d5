/*
 * Answers three requests around a daily group purchase: show the goods, buy some, collect them.
 * The state is one GroupCart per player. Buying takes gold and only notes what is waiting, and
 * collecting hands over the goods and any gold owed. The first two reach the cart through cartOf,
 * which starts a new day, while collecting takes the record as it is, since it needs no daily
 * count.
 */
#include "net/message/groupPurchase.h"

#include "calendar.h"
#include "data/discount.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

// Once enough has been bought all get the lower price: who has paid more gets the difference with his goods. Each day
// sells anew.
struct GroupCart {
    static constexpr const char* name = "groupCart";
    struct Line {
        int32_t codeId = 0, bought = 0, waiting = 0;
        void fields(Fields& f) { f(codeId, bought, waiting); }
    };
    std::vector<Line> lines;
    int32_t goldDue = 0, day = 0;

    Line& of(int32_t codeId) {
        // Adding a line can move the vector, so a reference from an earlier call must not be used
        // after this one.
        const auto found = std::ranges::find(lines, codeId, &Line::codeId);
        return found == lines.end() ? lines.emplace_back(Line{codeId}) : *found;
    }
    void fields(Fields& f) { f(lines, goldDue, day); }
};
GroupCart& cartOf(Visit& visit) {
    auto& cart = visit.player.record<GroupCart>();
    // Only the daily count starts again; goods waiting and gold due stay until they are collected.
    if (Calendar::isNewDay(cart.day))
        for (auto& line : cart.lines) line.bought = 0;
    return cart;
}

// Of the first goods too few for the lower price, which the player can reach alone.
int32_t boughtByOthers(const PurchaseTemplateData& row) { return row.totalNumMin * (2 + row.codeId) / 4; }
// With totalNumMin 100, codeId 1 counts 75 from others, so the player needs 25; codeId 2 counts
// 100 and is cheap at once.
bool hasLowerPrice(const PurchaseTemplateData& row, const GroupCart::Line& line) {
    return line.bought + boughtByOthers(row) >= row.totalNumMin;
}

const Serves state(CG_GroupBuyLoadGoodsMessage::type, [](Visit& visit) {
    auto& cart = cartOf(visit);
    GC_GroupBuyLoadGoodsMessage state{.time = "2400", .gold = cart.goldDue};
    for (const auto& row : purchaseData()) {
        const auto line = cart.of(row.codeId);
        state.goods.push_back({row.codeId, 1, row.codeId, line.bought, line.bought + boughtByOthers(row)});
        state.cart.push_back({row.codeId, line.waiting});
    }
    visit.reply.add(state);
});

const Serves purchase(CG_GroupBuyDoingMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_GroupBuyDoingMessage>();
    auto& cart = cartOf(visit);
    const auto* const row = purchaseData().find(asked.codeId);
    auto& line = cart.of(asked.codeId);
    if (!row || asked.count < 1 || asked.count > row->selfNumMax - line.bought)
        return visit.reply.refuse(GC_GroupBuyDoingMessage::type, Refusal::SOLD_OUT);
    const bool wasLower = hasLowerPrice(*row, line);
    if (!pay(visit, GOLD, (wasLower ? row->prizeNow : row->prizeOld) * asked.count))
        return visit.reply.refuse(GC_GroupBuyDoingMessage::type, Refusal::NO_GOLD);
    line.bought += asked.count;
    line.waiting += asked.count;
    // This holds only for the purchase that crosses the threshold, so all of today's units were
    // paid at prizeOld, these included. With 20 bought and 10 more crossing it, the difference is
    // owed 30 times.
    if (!wasLower && hasLowerPrice(*row, line)) cart.goldDue += (row->prizeOld - row->prizeNow) * line.bought;
    visit.reply.add(GC_GroupBuyDoingMessage{});
});

const Serves collection(CG_GroupBuyReceiveMessage::type, [](Visit& visit) {
    auto& cart = visit.player.record<GroupCart>();
    for (auto& line : cart.lines)
        if (const auto* const row = line.waiting ? purchaseData().find(line.codeId) : nullptr)
            give(visit, {{row->itemType, row->itemId, row->itemNum * std::exchange(line.waiting, 0)}});
    if (cart.goldDue) give(visit, {{CURRENCY, GOLD, std::exchange(cart.goldDue, 0)}});
    visit.reply.add(GC_GroupBuyReceiveMessage{});
});

}  // namespace
