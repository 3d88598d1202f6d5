/*
 * Loads the buildings, rewards and score bands of the excavation. Buildings and rewards are keyed
 * by their index in column 0, while the bands stay a plain list in file order. Columns without a
 * field are skipped.
 */
#include "data/excavation.h"

namespace {

Table<ExcavateBuildTemplateData> buildings;
const TableFile buildingFile("app_excavateBuild.csv", buildings, [](const Row& row, auto& d) {
    row(0, d.buildIndex);
    row(2, d.buildType);
    row(6, d.buildIcon);
    return d.buildIndex;
});

Table<ExcavateRewardTemplateData> rewards;
const TableFile rewardFile("app_excavateReward.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.rewardIndex);
    // The inherited Prize takes columns 3 to 5, so score is column 6 and show column 7.
    row(3, d, d.score, d.show);
    return d.rewardIndex;
});

std::vector<ExcavateScoreTemplateData> bands;
const TableFile bandFile("app_excavateEvaluation.csv", bands,
                         [](const Row& row, auto& d) { row(0, d.evaluationIndex, d.scoreMin, d.scoreMax, d.scoreLv); });

}  // namespace

const Table<ExcavateBuildTemplateData>& excavateBuild() { return buildings; }
const Table<ExcavateRewardTemplateData>& excavateRewardData() { return rewards; }
const std::vector<ExcavateScoreTemplateData>& excavateScoreData() { return bands; }
