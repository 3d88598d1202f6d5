#pragma once
#include "data/table.h"

struct SectionMissionTempData {
    static constexpr int LOW_AWARD = 9, HIGH_AWARD = 10;  // in place of a mission: what the score brings
    int sectionId = 0, missionId = 0, completeNum = 0;
    std::string desc;
    int giftId = 0, awardScore = 0;
};
struct SectionMissionListTempData {  // a chapter
    int sectionId = 0, sectionImage = 0;
    std::optional<SectionMissionTempData> scoreGiftIdLow, scoreGiftIdHight;  // the awards for its score
    std::vector<SectionMissionTempData> missionList;
};
const Table<SectionMissionListTempData>& sectionMissionData();
