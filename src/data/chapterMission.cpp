/*
 * Groups mission rows into chapters: each row is split into section and mission number, its
 * chapter is found or created, and the row lands in the mission list or in one of two award slots.
 */
#include "data/chapterMission.h"

#include "globals/guideLimits.h"

namespace {

Table<SectionMissionListTempData> chapters;

SectionMissionListTempData& chapter(int number, const Row& firstRow) {
    // Must be asked before group, which creates a missing chapter; only the first row of a chapter
    // sets its image.
    const bool known = chapters.has(number);
    auto& list = chapters.group(number);
    if (known) return list;
    list.sectionId = number;
    firstRow(7, list.sectionImage);
    GuideLimits.totalSectionNum = std::max(GuideLimits.totalSectionNum, number);
    return list;
}

const TableFile missionFile(
    "app_baguaDacheng.csv",
    [](const Row& row) {
        SectionMissionTempData d;
        d.sectionId = row.i(0) / 1000;
        // 3009 gives section 3 and mission 9, the low award; 3010 gives the high one, and 3002
        // joins the list.
        d.missionId = row.i(0) % 1000;
        row(3, d.completeNum, d.desc, d.giftId, d.awardScore);

        auto& list = chapter(d.sectionId, row);
        if (d.missionId == d.LOW_AWARD)
            list.scoreGiftIdLow = d;
        else if (d.missionId == d.HIGH_AWARD)
            list.scoreGiftIdHight = d;
        else
            list.missionList.push_back(d);
    },
    [] { chapters.clear(); });

}  // namespace

const Table<SectionMissionListTempData>& sectionMissionData() { return chapters; }
