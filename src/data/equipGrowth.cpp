/*
 * Loads the star steps, refining steps, soul suits and the prizes given back on a reset. A soul
 * suit's key is computed from three of its columns, while the other rows are keyed by column 0.
 */
#include "data/equipGrowth.h"

namespace {

Table<EquipStarUpTemplateData> starSteps;
const TableFile starStepFile("app_equipStarUp.csv", starSteps, [](const Row& row, EquipStarUpTemplateData& d) {
    row(0, d.id, d.needEquipNum, d.addProRate);
    // Integer division drops the remainder, so 250 becomes 2, and addRate gets the reduced value.
    d.addProRate /= 100;
    d.addRate = d.addProRate;
    return d.id;
});

Table<JingLianTemplateData> refineSteps;
const TableFile refineStepFile("app_refine.csv", refineSteps, [](const Row& row, JingLianTemplateData& d) {
    row(0, d.id);
    row(2, d.cost, d.attack, d.speed, d.hp);
    return d.id;
});

Table<SoulSuitTemplateData> soulSuits;
const TableFile soulSuitFile("app_refinedSuit.csv", soulSuits, [](const Row& row, SoulSuitTemplateData& d) {
    int level = 0;
    row(1, d.suitId, level, d.num, d.attack, d.speed, d.hp, d.range);
    // Suit 3 with 4 pieces at level 12 gets 30412. Level and num must stay below 100, or keys of
    // different rows can collide.
    d.id = d.suitId * 10000 + d.num * 100 + level;
    return d.id;
});

Table<std::array<Prize, 6>> returned;
const TableFile returnedFile("app_refinedBack.csv", returned, [](const Row& row, std::array<Prize, 6>& items) {
    row(1, items);
    return row.i(0);
});

}  // namespace

const Table<EquipStarUpTemplateData>& equipStarUpData() { return starSteps; }
const Table<JingLianTemplateData>& jingLianData() { return refineSteps; }
const Table<SoulSuitTemplateData>& soulSuitData() { return soulSuits; }
const Table<std::array<Prize, 6>>& equipOfferingBackDic() { return returned; }
