/*
 * Lets the player back one of two teams by buying its pack, and opens a gift box to him if that
 * team becomes champion. The purchase in his Till is the sole record of his choice, and its day
 * also decides the winner, unless an order has set one for the whole world. The panel and the
 * reward work both out anew on each request, so no result is stored.
 */
#include "net/message/champion.h"

#include "../game.h"
#include "../order.h"
#include "calendar.h"
#include "saleTerms.h"
#include "till.h"

namespace {

using State = GC_Act_Champion_OpenMessage;
constexpr int32_t CHAMPION_GIFT = 13003;

struct Championship {
    static constexpr const char* name = "championTeam";
    int32_t champion = 0;
    void fields(Fields& f) { f(champion); }
};
const Order decided("champion", [](const Ordered& o) { World.record<Championship>().champion = o.number(); });

int32_t supportedBy(Player& player) {
    const auto& till = player.record<Till>();
    return till.count(State::GOODS[0]) ? State::LEFT : till.count(State::GOODS[1]) ? State::RIGHT : 0;
}
int32_t championFor(Player& player) {  // the final is played the day after he has backed a team
    if (const int32_t ordered = World.record<Championship>().champion) return ordered;
    // Needs a purchase from before today. Its day alone decides, not the team: bought on day
    // 20001, an odd one, LEFT wins whichever pack it was.
    for (const int32_t pack : State::GOODS)
        if (const auto* const backed = player.record<Till>().find(pack); backed && backed->day < Calendar::today())
            return backed->day % 2 ? State::LEFT : State::RIGHT;
    return 0;
}
bool hasWon(Player& player) { return supportedBy(player) && supportedBy(player) == championFor(player); }

const Serves state(CG_Act_Champion_OpenMessage::type, [](Visit& visit) {
    const int32_t team = supportedBy(visit.player), champion = championFor(visit.player);
    // The fourth value is 2 once he has backed a team, else 1 while no champion is known and 0
    // after that.
    visit.reply.add(State{
        Calendar::start(), Calendar::end(), team, team ? 2 : !champion,
        visit.player.record<Claims>().state(GC_Act_Champion_RewardMessage::type, 0, hasWon(visit.player)), champion});
});
// One team, once, as long as no champion is known.
const SaleTerms onlyOne(State::GOODS[0], State::GOODS[1], [](Player& player, const ShopTemplateData& pack) {
    return supportedBy(player) || World.record<Championship>().champion ? std::nullopt : std::optional(pack.due());
});
const OnPurchase backed({State::GOODS[0], State::GOODS[1]},
                        [](Visit& visit, const auto&) { visit.reply.add(GC_Act_Champion_BuyMessage{}); });
const Serves reward(CG_Act_Champion_RewardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_Act_Champion_RewardMessage::type, 0, hasWon(visit.player),
              {{Prize::GIFT_BOX, CHAMPION_GIFT, 1}}))
        visit.reply.add(GC_Act_Champion_RewardMessage{});
});

}  // namespace
