/*
 * An all-star gift, which is a Prize with two more numbers, and the list of them.
 */
#pragma once
#include "data/table.h"

struct AllstarGiftTemplateData : Prize {
    int id = 0, noticeOpen = 0;
};
const std::vector<AllstarGiftTemplateData>& allstarGiftData();
