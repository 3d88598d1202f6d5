#pragma once
#include <deque>
#include <optional>
#include <set>

#include "data/chapterMission.h"
#include "net/message/chapterMission.h"

struct SectionMissionVO : SectionMissionTempData {
    int completeDegree = 0, getStatus = 0;
};
struct SectionVO {  // a chapter
    int sectionId = 0, imageKey = 0;
    bool isOpen = false;
    int totalScore = 0;
    std::vector<SectionMissionVO> missionList;
    std::optional<SectionMissionVO> awardLow, awardHigh;  // for its score; they go by the numbers 9 and 10
};

// The missions of the campaign's chapters, as far as the player has looked at them.
class SectionMissionDataState {
public:
    int curSectionId = 1, curMissionId = 1;  // shown last

    SectionVO* sectionVO(int sectionId);  // null: no such chapter
    SectionMissionVO* sectionMissionVO(int sectionId, int missionId);
    int visibleSectionID() const;  // the first that is still closed, else the last there is

    using Mission = GC_getCompletedMapTasksMessage::Mission;
    std::optional<Mission> getOneCompleteMission(const std::vector<Mission>&);  // each is announced once

private:
    std::deque<SectionVO> _chapters;  // in the order in which they were asked for
    std::set<Mission> _announced;
};
inline SectionMissionDataState SectionMissionData;
