/*
 * Loads what the horse race needs: horses, their states, awards by rank, the token shop, tips and
 * costs. All are tables with a key except the token shop, which is a list put in order of id. Its
 * rows give only the amount to pay, so readTokenOffer sets the rest of the price itself.
 */
#include "data/horseRace.h"

namespace {

Table<GambleHorseTemplateData> horses;
const TableFile horseFile("app_horseRacing.csv", horses, [](const Row& row, GambleHorseTemplateData& d) {
    row(0, d.id, d.name, d.desc, d.icon, d.model, d.qualityDesc);
    // Column 6 is passed over; the five states take 7 to 11 and trait takes 12.
    row(7, d.state1, d.state2, d.state3, d.state4, d.state5, d.trait);
    return d.id;
});

Table<GambleHorseStateTemplateData> states;
const TableFile stateFile("app_horseState.csv", states, [](const Row& row, GambleHorseStateTemplateData& d) {
    row(0, d.id, d.state, d.colorStr);
    return d.id;
});

Table<GambleHorseAwardTemplateData> awards;
const TableFile awardFile("app_horseRacingReward.csv", awards, [](const Row& row, GambleHorseAwardTemplateData& d) {
    row(0, d.rank);
    row(2, d.awardRate);
    // Triples starting at columns 3, 6, 9 and 12.
    d.items = row.run(3, 12);
    return d.rank;
});

void readTokenOffer(const Row& row, ExchangeTempData& d) {
    row(0, d.id, d.desc, d.needObj.itemNum, d.exchangeObj, d.changeMax);
    d.type = 3;
    // The price is in one fixed item, so a 20 in column 2 means twenty of item 95. A change of
    // token has to be made here, not in the file.
    d.needObj.itemType = Prize::ITEM;
    d.needObj.itemId = 95;
}
std::vector<ExchangeTempData> tokenShop;
// The sort makes the list independent of the order of rows in the file.
const TableFile tokenShopFile("app_RacingShop.csv", tokenShop, readTokenOffer,
                              sortedBy(tokenShop, &ExchangeTempData::id));

Table<GambleHorseSecretTemplateData> secrets;
const TableFile secretFile("app_insiderInformation.csv", secrets, [](const Row& row, GambleHorseSecretTemplateData& d) {
    row(0, d.id);
    row(2, d.desc);
    return d.id;
});

Table<GambleHorseExpendTemplateData> costs;
const TableFile costFile("app_horseRacingExpend.csv", costs, [](const Row& row, GambleHorseExpendTemplateData& d) {
    row(0, d.index, d);
    return d.index;
});

}  // namespace

const Table<GambleHorseTemplateData>& gambleHorseData() { return horses; }
const Table<GambleHorseStateTemplateData>& gambleHorseStateData() { return states; }
const Table<GambleHorseAwardTemplateData>& gambleHorseAwardData() { return awards; }
const std::vector<ExchangeTempData>& gambleHorseExchangeData() { return tokenShop; }
const Table<GambleHorseSecretTemplateData>& gambleHorseSecretData() { return secrets; }
const Table<GambleHorseExpendTemplateData>& gambleHorseExpendData() { return costs; }
