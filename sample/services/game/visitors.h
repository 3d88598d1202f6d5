#pragma once
#include "calendar.h"

// The famous heroes on the world map stay for two days.
namespace Visitors {

inline int32_t stay() { return Calendar::today() / 2; }
inline int32_t secondsLeft() { return Calendar::secondsTo(Calendar::midnight(2 - Calendar::today() % 2)); }

}  // namespace Visitors
