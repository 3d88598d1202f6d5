/*
 * Sells gift boxes for gold and cards for silver, as many as the player asks for. Both requests
 * run through one template, which checks the count, takes the price and hands out the goods.
 */
#include "net/message/currencyExchange.h"

#include "feastKit.h"
#include "purse.h"

namespace {

template <class Request, class Reply>
void exchange(Visit& visit, CurrencyCode currency, int32_t price, int32_t giftId) {
    const int32_t count = visit.asked<Request>().count;
    // Dividing avoids the overflow that count * price could cause: at a price of 1000 the largest
    // count is 2147483.
    if (count < 1 || count > INT32_MAX / price) return Feast::refuse<Reply>(visit);
    if (!pay(visit, currency, count * price))
        return Feast::refuse<Reply>(visit, currency == GOLD ? Refusal::NO_GOLD : Refusal::NO_SILVER);
    give(visit, {{Prize::GIFT_BOX, giftId, count}});
    visit.reply.add(Reply{});
}

const Serves boxes(CG_Exchange_One_GoldMessage::type, [](Visit& visit) {
    exchange<CG_Exchange_One_GoldMessage, GC_Exchange_One_GoldMessage>(visit, GOLD, 1, GOLD_EXCHANGE_GIFT);
});
const Serves cards(CG_Silver_changeMessage::type, [](Visit& visit) {
    constexpr int32_t SILVER_CARD = 18510;
    exchange<CG_Silver_changeMessage, GC_Silver_changeMessage>(visit, SILVER, SILVER_A_CARD, SILVER_CARD);
});

}  // namespace
