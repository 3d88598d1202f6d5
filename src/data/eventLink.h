/*
 * Declares an event link, whose name and desc are numbers.
 */
#pragma once
#include "data/table.h"

struct EventLinkTemplateData {
    int id = 0, type = 0, code = 0, name = 0, event = 0;
    Prize needItem, rewardItem;
    int desc = 0;
};
const Table<EventLinkTemplateData>& eventLinkData();
