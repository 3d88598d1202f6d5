/*
 * Loads the raffle prizes and score steps, the exchange offers, the gifts for love points and the
 * bonds. Prizes and offers are plain vectors, so their readers return nothing; the other three are
 * tables, whose readers return the key.
 */
#include "data/loveEvent.h"

namespace {

std::vector<RaffleTemplateData> prizes;
const TableFile prizeFile("app_loveWhirl.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.id);
    // Column 1 is passed over, as it is for the offers below.
    row(2, d.reward);
});

Table<RaffleStandardTemplateData> steps;
const TableFile stepFile("app_loveStandard.csv", steps, [](const Row& row, auto& d) {
    row(0, d.id, d.score, d.reward);
    return d.id;
});

std::vector<RaffleExchangeTemplateData> offers;
const TableFile offerFile("app_loveScore.csv", offers, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.score, d.item);
});

Table<BuyAndSendTemplateData> gifts;
const TableFile giftFile("app_actBuySend.csv", gifts, [](const Row& row, auto& d) {
    row(0, d.id, d.score);
    d.item = row.pair(2);
    return d.id;
});

Table<LoveDayTemplateData> bonds;
const TableFile bondFile("app_loveBind.csv", bonds, [](const Row& row, auto& d) {
    // getItem and costItem have the same type, so swapping them would still compile but exchange
    // gain and cost.
    row(0, d.code, d.score, d.getItem, d.costItem, d.buyTimes);
    return d.code;
});

}  // namespace

const std::vector<RaffleTemplateData>& raffleData() { return prizes; }
const Table<RaffleStandardTemplateData>& raffleStandardData() { return steps; }
const std::vector<RaffleExchangeTemplateData>& raffleExchangeData() { return offers; }
const Table<BuyAndSendTemplateData>& buyAndSendData() { return gifts; }
const Table<LoveDayTemplateData>& loveDayData() { return bonds; }
