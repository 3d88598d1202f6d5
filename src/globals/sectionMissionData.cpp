/*
 * Turns rows of the chapter table into chapters that carry the player's progress. A chapter is
 * built when first asked for and kept from then on, so what callers write through the returned
 * pointers lasts.
 */
#include "globals/sectionMissionData.h"

#include <algorithm>

#include "globals/guideLimits.h"

namespace {

SectionVO chapter(const SectionMissionListTempData& row) {
    SectionVO chapter;
    chapter.sectionId = row.sectionId;
    chapter.imageKey = row.sectionImage;
    for (const auto& mission : row.missionList) chapter.missionList.push_back({mission});
    if (row.scoreGiftIdLow) chapter.awardLow = {*row.scoreGiftIdLow};
    if (row.scoreGiftIdHight) chapter.awardHigh = {*row.scoreGiftIdHight};
    return chapter;
}

SectionMissionVO* addressOf(std::optional<SectionMissionVO>& award) { return award ? &*award : nullptr; }

}  // namespace

SectionVO* SectionMissionDataState::sectionVO(int sectionId) {
    const auto known = std::ranges::find(_chapters, sectionId, &SectionVO::sectionId);
    if (known != _chapters.end()) return &*known;
    const auto* row = sectionMissionData().find(sectionId);
    // A deque leaves its elements in place when it grows at the end, so pointers given out earlier
    // stay valid.
    return row ? &_chapters.emplace_back(chapter(*row)) : nullptr;
}

SectionMissionVO* SectionMissionDataState::sectionMissionVO(int sectionId, int missionId) {
    SectionVO* const section = sectionVO(sectionId);
    if (!section) return nullptr;
    if (missionId == SectionMissionTempData::LOW_AWARD) return addressOf(section->awardLow);
    if (missionId == SectionMissionTempData::HIGH_AWARD) return addressOf(section->awardHigh);
    const auto mission = std::ranges::find(section->missionList, missionId, &SectionMissionVO::missionId);
    return mission == section->missionList.end() ? nullptr : &*mission;
}

// Goes only by chapters already asked for, in that order: with 1 and 2 open and 3 closed it gives
// 3.
int SectionMissionDataState::visibleSectionID() const {
    const auto closed = std::ranges::find(_chapters, false, &SectionVO::isOpen);
    return closed == _chapters.end() ? GuideLimits.totalSectionNum : closed->sectionId;
}

auto SectionMissionDataState::getOneCompleteMission(const std::vector<Mission>& done) -> std::optional<Mission> {
    // insert() succeeds only for a mission not seen before. Of two new ones the first call returns
    // the first, the next call the second, and a third call nothing.
    for (const Mission& mission : done)
        if (_announced.insert(mission).second) return mission;
    return std::nullopt;
}
