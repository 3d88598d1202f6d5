/*
 * Loads what is sold or given around recharging: packages, menu entries, ranking prizes, purchase
 * advice and two kinds of month cards. Simple columns are read by position, and lists of prizes
 * come from runs of columns. The two card files look alike but order their columns differently, so
 * their readers cannot be exchanged.
 */
#include "data/recharge.h"

namespace {

Table<VirtualMoneyTemplateData> packages;
const TableFile packageFile("app_recharge.csv", packages, [](const Row& row, VirtualMoneyTemplateData& d) {
    row(0, d.id);
    // Columns 1 to 3 are passed over, so the name, description and image key of a package stay
    // empty here.
    row(4, d.qDian, d.getWingNumber, d.givingWingNumber, d.giftId, d.pro);
    return d.id;
});

Table<TopUpData> menu;
const TableFile menuFile("app_topUp.csv", menu, [](const Row& row, TopUpData& d) {
    row(0, d.menuId, d.goldNum);
    return d.menuId;
});

Table<ChargeActiveTemplateData> places;
const TableFile placeFile("app_topupranking.csv", places, [](const Row& row, ChargeActiveTemplateData& d) {
    row(0, d.codeId, d.des, d.prizeId);
    return d.codeId;
});

Table<UpgradeToBuyTempData> suggestions;
const TableFile suggestionFile("app_suggest.csv", suggestions, [](const Row& row, UpgradeToBuyTempData& d) {
    // Fills the part shared with ordinary shop goods, including the id that is returned as the
    // key.
    readArticle(row, d);
    row(22, d.lv, d.giftDesc, d.discountNum);
    // The presents follow straight after the discount in column 24.
    d.presentItems = row.run(25, 40);
    return d.id;
});

Table<MonthCardTempateData> cards;
const TableFile cardFile("app_monthcard.csv", cards, [](const Row& row, MonthCardTempateData& d) {
    row(0, d.cardId, d.vipLv, d.itemId, d.time);
    // The bounds are the columns where the first and the last prize start. The last one takes
    // columns 25 to 27, and isUp follows in 28.
    d.items = row.run(4, 25);
    row(28, d.isUp);
    return d.cardId;
});

Table<MonthNewCardTempateData> newCards;
const TableFile newCardFile("app_newMonthcard.csv", newCards, [](const Row& row, MonthNewCardTempateData& d) {
    // The time is the second column here, but the fourth in the older card file.
    row(0, d.cardId, d.time, d.itemId, d.shopId);
    d.items = row.run(4, 19);
    return d.cardId;
});

}  // namespace

const Table<VirtualMoneyTemplateData>& virtualMoneyData() { return packages; }
const Table<TopUpData>& topUpData() { return menu; }
const Table<ChargeActiveTemplateData>& chargeActiveData() { return places; }
const Table<UpgradeToBuyTempData>& upgradeBuyData() { return suggestions; }
const Table<MonthCardTempateData>& monthCardData() { return cards; }
const Table<MonthNewCardTempateData>& newMonthCardData() { return newCards; }
