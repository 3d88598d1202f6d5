/*
 * Loads two CSV files into tables keyed by the id in column 0 and lends them by const reference.
 * The egg reader passes over column 1.
 */
#include "data/tavern.h"

namespace {

Table<PubHeroEggTemplateData> eggs;
const TableFile eggFile("app_heroEgg.csv", eggs, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.heroList, d.gift);
    return d.id;
});

Table<PubHeroStoryTemplateData> stories;
const TableFile storyFile("app_heroStory.csv", stories, [](const Row& row, auto& d) {
    row(0, d.id, d.title, d.content);
    return d.id;
});

}  // namespace

const Table<PubHeroEggTemplateData>& pubHeroEggData() { return eggs; }
const Table<PubHeroStoryTemplateData>& pubHeroStoryData() { return stories; }
