/*
 * Sells each lucky star once to a player, and draws prizes from a lucky box. What he has bought is
 * kept in his claims, under the type of the purchase reply, and the list of offers reads the same
 * marks. The box keeps no state of its own: its replies count the boxes and keys he holds.
 */
#include "data/luckyStar.h"

#include "draws.h"
#include "net/message/luckyBox.h"
#include "net/message/luckyStar.h"
#include "purse.h"
#include "till.h"

namespace {

constexpr int32_t STAR = GC_LuckStar_BuyMessage::type;

const Serves offers(CG_LuckStar_InfosMessage::type, [](Visit& visit) {
    GC_LuckStar_InfosMessage reply;
    for (const auto& row : luckyStarData())
        reply.entries.push_back({row.id, visit.player.record<Claims>().has(STAR, row.id)});
    visit.reply.add(reply);
});

const Serves purchase(CG_LuckStar_BuyMessage::type, [](Visit& visit) {
    const auto* const row = luckyStarData().find(visit.asked<CG_LuckStar_BuyMessage>().id);
    if (!row || visit.player.record<Claims>().has(STAR, row->id)) return visit.reply.refuse(STAR, Refusal::TAKEN);
    if (!pay(visit, GOLD, row->price)) return visit.reply.refuse(STAR, Refusal::NO_GOLD);
    // The purchase is confirmed if the claim succeeds; the row itself is the prize.
    if (claim(visit, STAR, row->id, true, {*row})) visit.reply.add(GC_LuckStar_BuyMessage{row->id});
});

// The lucky box: a draw takes one box and one key.
constexpr Prize BOX{ITEM, 5005, 1}, KEY{ITEM, 5, 1}, EXTRA{7, 10940, 1};
int32_t held(Visit& visit, const Prize& thing) { return heldOf(visit.player, thing.itemType, thing.itemId); }

const Serves box(CG_GOODGIFT_OPENMessage::type, [](Visit& visit) {
    visit.reply.add(GC_GOODGIFT_OPENMessage{held(visit, BOX), held(visit, KEY)});
});

const Serves draw(CG_GOODGIFT_ACTIONMessage::type, [](Visit& visit) {
    // The key is looked at before the box is taken, so a player who lacks either loses neither.
    // The key can then be paid without another check.
    if (!held(visit, KEY) || !pay(visit, BOX))
        return visit.reply.refuse(GC_GOODGIFT_ACTIONMessage::type, Refusal::NO_MATERIAL);
    pay(visit, KEY);
    const auto& prize = drawFrom(visit.player, luckyBoxData());
    // The extra comes with every draw, but the reply names just the drawn prize.
    grant(visit.player, {prize, EXTRA});
    visit.reply.add(GC_GOODGIFT_ACTIONMessage{held(visit, BOX), held(visit, KEY), prize.id});
});

}  // namespace
