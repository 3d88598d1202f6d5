#pragma once
#include "net/message/packLadder.h"
#include "ui/kit/texts.h"

inline std::string ladderPeriod(const GC_Get_Buy_Next_InfoMessage& offer) {
    return "活动时间:" + periodText(Long::of(offer.startTime.number() * 1000), Long::of(offer.endTime.number() * 1000),
                                    "---", DateForm::withoutYear);
}
