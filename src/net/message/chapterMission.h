#pragma once
#include "net/wire/message.h"

// Missions of the campaign's chapters that are done but not rewarded yet.
using CG_getCompletedMapTasksMessage = Empty<6004>;
struct GC_getCompletedMapTasksMessage {
    static constexpr int type = 6005;
    struct Mission {
        int32_t sectionId = 0, missionId = 0;
        void fields(Fields& f) { f(sectionId, missionId); }
        friend auto operator<=>(const Mission&, const Mission&) = default;
    };
    std::vector<Mission> missions;
    void fields(Fields& f) { f(missions); }
};
