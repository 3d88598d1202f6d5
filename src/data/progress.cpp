/*
 * Loads the numbers behind growth over time: hero and player levels, trainings, refilling orders,
 * and the texts for result codes. The readers return the first column as the key of the row. Hero
 * levels are the exception in shape, since one row holds the values of six traits and heroExpData
 * picks one of them.
 */
#include "data/progress.h"

namespace {

constexpr int TRAITS = 6;

Table<std::array<HeroExpTemplateData, TRAITS>> heroLevels;
Table<double> playerLevels;
Table<TrainTypeTemplateData> trainings;
Table<TokenTemplateData> tokens;
Table<std::string> errors;

const TableFile heroLevelFile("app_heroexp.csv", heroLevels,
                              [](const Row& row, std::array<HeroExpTemplateData, TRAITS>& d) {
                                  // Column 0 is the level, shared by the six traits. Three columns
                                  // follow for each trait, so trait 1 takes columns 1 to 3, trait
                                  // 2 takes 4 to 6 and trait 6 takes 16 to 18.
                                  size_t column = 1;
                                  for (int trait = 1; trait <= TRAITS; ++trait, column += 3) {
                                      auto& of = d[trait - 1];
                                      of.level = row.i(0);
                                      of.trait = trait;
                                      row(column, of.expLimit, of.trainTime, of.speedMoneyCost);
                                  }
                                  return row.i(0);
                              });
const TableFile playerLevelFile("app_playerexp.csv", playerLevels, [](const Row& row, double& limit) {
    // Read as a double, which holds whole numbers exactly far beyond the range of an int.
    limit = row.n(1);
    return row.i(0);
});
const TableFile trainingFile("app_trainType.csv", trainings, [](const Row& row, TrainTypeTemplateData& d) {
    row(0, d.id, d.needTime, d.expTimes, d.imgKey);
    return d.id;
});
const TableFile tokenFile("app_token.csv", tokens, [](const Row& row, TokenTemplateData& d) {
    row(0, d.id, d.name, d.restoreType, d.restoreTime, d.restoreNum, d.max);
    return d.id;
});
const TableFile errorFile("app_errorInfo.csv", errors, [](const Row& row, std::string& text) {
    text = row.text(2);
    return row.i(0);
});

}  // namespace

// Traits count from 1 but the array from 0, so trait 6 is element 5. An unknown level or a trait
// outside 1 to 6 gives null, which callers must check. The pointer leads into the table itself,
// not to a copy.
const HeroExpTemplateData* heroExpData(int level, int trait) {
    const auto* row = heroLevels.find(level);
    return row && trait >= 1 && trait <= TRAITS ? &(*row)[trait - 1] : nullptr;
}
const Table<double>& playerExpData() { return playerLevels; }
const Table<TrainTypeTemplateData>& trainTypeData() { return trainings; }
const Table<TokenTemplateData>& tokenData() { return tokens; }
const Table<std::string>& errorData() { return errors; }
