/*
 * Fills three tables of Prize-based records from CSV files, each keyed by the number in column 0,
 * and hands them out read-only.
 */
#include "data/heroEvent.h"

namespace {

Table<ComposeHeroTemplateData> compositions;
const TableFile compositionFile("app_composeHero.csv", compositions, [](const Row& row, auto& d) {
    row(0, d.id, d.ultimateType);
    // Column 2 is passed over. Passing d itself fills its Prize part from the columns that follow
    // heroCode.
    row(3, d.heroCode, d);
    return d.id;
});

Table<HeroEventTemplateData> events;
const TableFile eventFile("app_heroEvent.csv", events, [](const Row& row, auto& d) {
    row(0, d.indexId, d.event, d, d.num);
    return d.indexId;
});

Table<HeroEventCardTemplateData> cards;
const TableFile cardFile("app_heroCard.csv", cards, [](const Row& row, auto& d) {
    row(0, d.indexId, d.event, d.proportion, d, d.quality);
    return d.indexId;
});

}  // namespace

const Table<ComposeHeroTemplateData>& composeHeroData() { return compositions; }
const Table<HeroEventTemplateData>& heroEventData() { return events; }
const Table<HeroEventCardTemplateData>& heroEventCardData() { return cards; }
