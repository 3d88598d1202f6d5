/*
 * Writes an offer's start and end as one labelled period, passing both times through
 * Utils::transDate.
 */
#pragma once
#include "net/message/packLadder.h"
#include "ui/kit/texts.h"
#include "util/utils.h"

inline std::string ladderPeriod(const GC_Get_Buy_Next_InfoMessage& offer) {
    const auto date = [](Long seconds) { return Utils::transDate(seconds, true); };
    return "活动时间:" + periodText(offer.startTime, offer.endTime, "---", date);
}
