/*
 * Runs the prize ring: draws paid in gold bring prizes and points, and the points buy wares in a
 * shop. Points and the news of what was won lie in the PrizeRing record, which drawOnRing fills
 * and the two handlers read or spend from.
 */
#include "prizeRing.h"

#include "data/playSanguo.h"
#include "net/message/turnPlate.h"
#include "net/message/turnSanguo.h"
#include "net/message/turnSanguoShop.h"
#include "newCharacter.h"
#include "purse.h"

namespace {

const Past drawn([](Player& player) { player.record<PrizeRing>().points = 120; });
const Serves score(CG_GETSANGUO_SCOREMessage::type, [](Visit& visit) {
    const auto& ring = visit.player.record<PrizeRing>();
    visit.reply.add(GC_GETSANGUO_SCOREMessage{ring.points, ring.won.news});
});

const Serves exchange(CG_PLAYSANGUO_EXCHANGEMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_PLAYSANGUO_EXCHANGEMessage>();
    const auto* const ware = scoreShopData().find(asked.id);
    int32_t& points = visit.player.record<PrizeRing>().points;
    // Dividing the points avoids a product of price and count that could overflow, and the minimum
    // of 1 avoids dividing by zero. With 250 points and a price of 100, up to 2 can be bought.
    if (!ware || asked.count < 1 || asked.count > points / std::max(1, ware->needGold))
        return visit.reply.refuse(GC_PLAYSANGUO_EXCHANGEMessage::type, Refusal::NO_POINTS);
    give(visit, {{ware->itemType, ware->itemId, ware->itemNum * asked.count}});
    visit.reply.add(GC_PLAYSANGUO_EXCHANGEMessage{points -= ware->needGold * asked.count});
});

}  // namespace

void drawOnRing(Visit& visit, int32_t mode) {
    using Draw = CG_LUCK_RANDOMMessage;
    // A mode that is neither of the first two is taken as fifty draws.
    const auto [draws, price] = mode == Draw::RING_ONE   ? std::pair(1, 100)
                                : mode == Draw::RING_TEN ? std::pair(10, 950)
                                                         : std::pair(50, 4500);
    if (!pay(visit, GOLD, price)) return visit.reply.refuse(GC_LUCK_RANDOMMessage::type, Refusal::NO_GOLD);
    auto& ring = visit.player.record<PrizeRing>();
    GC_LUCK_RANDOMMessage won;
    for (int i = 0; i < draws; ++i) {
        // The number drawn is used as the row's id, so the ids must cover whatever drawOf can
        // give.
        const auto& cell = *playSanguoData().find(drawOf(visit.player, int32_t(playSanguoData().size())));
        won.positionList.push_back(cell.pointId);
        ring.points += cell.integral;
        // Equal prizes are added up into one entry, while positionList keeps every stop in order:
        // a cell of 5 hit twice gives one entry of 10 and two positions.
        const auto same = std::ranges::find_if(
            won.itemList, [&](const Prize& one) { return one.itemType == cell.itemType && one.itemId == cell.itemId; });
        if (same == won.itemList.end())
            won.itemList.push_back(cell);
        else
            same->itemNum += cell.itemNum;
    }
    ring.won.add(visit.player, won.itemList);
    grant(visit.player, won.itemList);
    visit.reply.add(won);
}
