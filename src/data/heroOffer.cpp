/*
 * Loads heroes on sale, gold returned for heroes and soul exchanges. Sales and exchanges are plain
 * lists without a key; the returned gold is a table that gathers all rows of one petId into a
 * single record.
 */
#include "data/heroOffer.h"

namespace {

std::vector<BuyHeroTemplateData> offers;
const TableFile offerFile("app_buyhero.csv", offers,
                          [](const Row& row, BuyHeroTemplateData& d) { row(0, d.petId, d.index, d.price, d.grade); });

Table<HeroBackTemplateData> returned;
const TableFile returnedFile("app_heroback.csv", returned, [](const Row& row, HeroBackTemplateData& d) {
    row(0, d.onlyId, d.petId, d.backTimes, d.backGold);
    if (const auto* first = returned.find(d.petId)) {
        // Saved before d is overwritten. The first row's other fields stay and only the gold
        // grows: rows of 100 and 50 leave 150.
        const int more = d.backGold;
        d = *first;
        d.backGold += more;
    }
    return d.petId;
});

std::vector<HeroExchangeTempateData> souls;
const TableFile soulFile("app_soul.csv", souls, [](const Row& row, HeroExchangeTempateData& d) {
    row(0, d.soulId, d.soulType, d.code, d.grade, d.order);
    d.items = row.run(5, 11);
    row(14, d.limitedNumber);
    row(18, d.vipLimit);
    d.isActivity = row.i(19) > 0;
    d.isFragment = row.i(20) > 0;
});

}  // namespace

const std::vector<BuyHeroTemplateData>& heroListData() { return offers; }
const Table<HeroBackTemplateData>& heroBackListData() { return returned; }
const std::vector<HeroExchangeTempateData>& heroExchangeData() { return souls; }
