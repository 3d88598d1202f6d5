#pragma once
#include <map>
#include <set>

#include "net/message/side.h"

// The hotel of famous heroes.
struct SuperManHotelDataState {
    bool opened = false;
    std::map<int32_t, SideHotelRanks> rankListData;  // by the kind of task, as last received
    std::set<int32_t> knownTasks;                    // kinds whose tasks have come in this run
};
inline SuperManHotelDataState SuperManHotelData;
