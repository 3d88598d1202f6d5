#pragma once
#include <string>

#include "vo/bagItemVo.h"

namespace BagItemUtil {

std::string getPrizeToolTip(const BagItemVo&);    // whatever its kind
std::string getBagItemToolTip(const BagItemVo&);  // of what the player holds: with what its sale gives
std::string getVexilAddDes(int bannerCode);       // its bonuses

}  // namespace BagItemUtil
