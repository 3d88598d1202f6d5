#include "net/message/smallShops.h"

#include "data/blackMarket.h"
#include "data/pointsShop.h"
#include "data/voucher.h"
#include "draws.h"
#include "purse.h"

namespace {

struct SmallShops {
    static constexpr const char* name = "smallShops";
    int32_t marketDay = 0, points = 1000;
    std::vector<ShopCount> market{}, exchanged{};
    int32_t pointsDay = 0;
    void fields(Fields& f) { f(marketDay, points, market, exchanged, pointsDay); }
};

int32_t& countOf(std::vector<ShopCount>& list, int32_t id) {
    const auto found = std::ranges::find(list, id, &ShopCount::id);
    return found == list.end() ? list.emplace_back(ShopCount{id}).num : found->num;
}
Prize times(const Prize& prize, int32_t count) { return {prize.itemType, prize.itemId, prize.itemNum * count}; }

// The trader brings three of his goods each day, and stays until midnight.
std::vector<ShopCount>& marketOf(Player& player) {
    auto& shops = player.record<SmallShops>();
    if (!Calendar::isNewDay(shops.marketDay)) return shops.market;
    shops.market.clear();
    for (const auto& goods : blackShopData())
        if ((goods.id + Calendar::today()) % 2) shops.market.push_back({goods.id, goods.num});
    return shops.market;
}
const Serves trader(CG_Black_Shop_openInfoMessage::type,
                    [](Visit& visit) { visit.reply.add(GC_Black_Shop_openInfoMessage{1}); });
const Serves market(CG_Black_Shop_InfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Black_Shop_InfoMessage{Calendar::secondsTo(Calendar::midnight(1)), marketOf(visit.player)});
});
const Serves marketSale(CG_Black_Shop_BuyMessage::type, [](Visit& visit) {
    auto& stall = marketOf(visit.player);
    const auto entry = std::ranges::find(stall, visit.asked<CG_Black_Shop_BuyMessage>().id, &ShopCount::id);
    if (entry == stall.end() || entry->num < 1)
        return visit.reply.refuse(GC_Black_Shop_BuyMessage::type, Refusal::SOLD_OUT);
    const auto& goods = *blackShopData().find(entry->id);
    if (!pay(visit, {goods.costType, goods.costId, goods.cost}))
        return visit.reply.refuse(GC_Black_Shop_BuyMessage::type, Refusal::NO_GOLD);
    --entry->num;
    visit.reply.add(GC_Black_Shop_BuyMessage{stall});
    give(visit, {goods});
});

std::vector<ShopCount> vouchersOf(Player& player) {
    std::vector<ShopCount> held;
    for (const int32_t code : {101, 201, 301}) held.push_back({code, heldOf(player, ITEM, code)});
    return held;
}
const Serves vouchers(CG_VOUCHER_PANELMessage::type, [](Visit& visit) {
    giveDaily(visit, GC_VOUCHER_PANELMessage::type, {{ITEM, 101, 60}, {ITEM, 201, 25}, {ITEM, 301, 4}});
    visit.reply.add(GC_VOUCHER_PANELMessage{vouchersOf(visit.player)});
});
const Serves voucherSale(CG_VOUCHER_BUYMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_VOUCHER_BUYMessage>();
    const auto* const row = voucherShopData().find(asked.id);
    if (!row || !row->isOn || asked.num < 1 || asked.num > 999 ||
        !pay(visit, {ITEM, voucherOfRow(row->id), row->costNum * asked.num}))
        return visit.reply.refuse(GC_VOUCHER_BUYMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_VOUCHER_BUYMessage{vouchersOf(visit.player)});
    give(visit, {times(*row, asked.num)});
});

const Serves points(CG_Act_YuanXiao_Exchange_OpenPanelMessage::type, [](Visit& visit) {
    constexpr int32_t DAILY_POINTS = 250;
    auto& shops = visit.player.record<SmallShops>();
    if (Calendar::isNewDay(shops.pointsDay)) shops.points += DAILY_POINTS;
    visit.reply.add(GC_Act_YuanXiao_Exchange_OpenPanelMessage{
        .start = Calendar::start(), .end = Calendar::end(), .points = shops.points, .exchanged = shops.exchanged});
});
const Serves pointsSale(CG_Act_YuanXiao_ExchangeMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_YuanXiao_ExchangeMessage>();
    auto& shops = visit.player.record<SmallShops>();
    const auto* const row = pointsShopDic().find(asked.id);
    if (!row || asked.num < 1 || int64_t{row->needScore} * asked.num > shops.points ||
        (row->maxNum && asked.num > row->maxNum - countOf(shops.exchanged, row->id)))
        return visit.reply.refuse(GC_Act_YuanXiao_ExchangeMessage::type, Refusal::NO_POINTS);
    shops.points -= row->needScore * asked.num;
    countOf(shops.exchanged, row->id) += asked.num;
    visit.reply.add(GC_Act_YuanXiao_ExchangeMessage{});
    give(visit, {times(row->exchangeObj, asked.num)});
});

}  // namespace
