/*
 * Loads the books, their upgrade steps and the exchange offers into three separate tables, with
 * the id as key in all of them.
 */
#include "data/pvpBook.h"

namespace {

Table<PvpBookTemplateData> books;
const TableFile bookFile("app_MilitaryBook.csv", books, [](const Row& row, auto& d) {
    row(0, d.id, d.icon, d.name);
    return d.id;
});

Table<PvpBookUpgradeTemplateData> levels;
const TableFile levelFile("app_bookExp.csv", levels, [](const Row& row, auto& d) {
    row(0, d.id, d.nextID, d.skill);
    // The cost stands apart in column 5; columns 3 and 4 are passed over.
    row(5, d.cost);
    return d.id;
});

Table<PvpBookExchangeTemplateData> offers;
const TableFile offerFile("app_bookMaterial.csv", offers, [](const Row& row, auto& d) {
    // The two prizes lie side by side, so their order here must follow the file.
    row(0, d.id, d.needItem, d.exchangeItem);
    return d.id;
});

}  // namespace

const Table<PvpBookTemplateData>& pvpBookData() { return books; }
const Table<PvpBookUpgradeTemplateData>& pvpBookUpgradeData() { return levels; }
const Table<PvpBookExchangeTemplateData>& pvpBookExchangeData() { return offers; }
