#pragma once
#include "net/message/packLadder.h"
#include "util/utils.h"

inline std::string ladderPeriod(const GC_Get_Buy_Next_InfoMessage& offer) {
    return "活动时间:" + Utils::transDate(offer.startTime, true) + "---" + Utils::transDate(offer.endTime, true);
}
