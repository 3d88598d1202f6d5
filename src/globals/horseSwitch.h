#pragma once

namespace HorseUtil {

inline bool HORSE_OPEN = true;  // read at the start: without horses their replies are unknown

}  // namespace HorseUtil
