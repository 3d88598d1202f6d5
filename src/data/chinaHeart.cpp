/*
 * Loads five csv files: honours, wakes and stories go into tables, beasts and reforms into sparse
 * lists. The last two share one layout and so one reader. In each file the id in column 0 is what
 * the reader returns for the row.
 */
#include "data/chinaHeart.h"

namespace {

int readStage(const Row& row, ChinaStageTemplateData& d) {
    row(0, d.id);
    // need is column 3 and the reward starts at column 4; the story is read from column 8 on its
    // own.
    row(3, d.need, d.reward);
    row(8, d.storyID);
    return d.id;
}

Table<ChinaHeartHonourTemplateData> honours;
const TableFile honourFile("app_chinaHeartHonour.csv", honours, [](const Row& row, auto& d) {
    row(0, d.id);
    // Column 1 is passed over, so startDay comes from column 2.
    row(2, d.startDay, d.endDay, d.name, d.storyID);
    return d.id;
});

Table<ChinaHeartWakeTemplateData> wakes;
const TableFile wakeFile("app_chinaHeartWake.csv", wakes, [](const Row& row, auto& d) {
    row(0, d.id, d.rewardType1, d.rewardId1, d.rewardNum1, d.rewardType2, d.rewardId2, d.rewardNum2, d.name, d.storyID);
    return d.id;
});

Table<ChinaHeartStoryTemplateData> stories;
const TableFile storyFile("app_chinaHeartStory.csv", stories, [](const Row& row, auto& d) {
    row(0, d.id, d.time, d.photo, d.title, d.story);
    return d.id;
});

SparseList<ChinaStageTemplateData> beasts;
const TableFile beastFile("app_chinaHeartTherion.csv", beasts, readStage);

SparseList<ChinaStageTemplateData> reforms;
const TableFile reformFile("app_chinaHeartReform.csv", reforms, readStage);

}  // namespace

const Table<ChinaHeartHonourTemplateData>& chinaHeartHonourData() { return honours; }
const Table<ChinaHeartWakeTemplateData>& chinaHeartWakeData() { return wakes; }
const Table<ChinaHeartStoryTemplateData>& chinaHeartStoryData() { return stories; }
const SparseList<ChinaStageTemplateData>& chinaTherionData() { return beasts; }
const SparseList<ChinaStageTemplateData>& reformData() { return reforms; }
