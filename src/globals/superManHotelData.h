#pragma once
#include <map>

#include "net/message/side.h"

// The hotel of famous heroes.
struct SuperManHotelDataState {
    std::map<int32_t, SideHotelRanks> rankListData;  // by the kind of task, as last received
};
inline SuperManHotelDataState SuperManHotelData;
