/*
 * Declares the rewards and tasks of the pass; both are a Prize themselves, so a row can be used
 * wherever a Prize is expected.
 */
#pragma once
#include "data/table.h"

struct PassRewardTemplateData : Prize {
    int id = 0, type = 0, score = 0;
};
const Table<PassRewardTemplateData>& passRewardData();

struct PassTaskTemplateData : Prize {
    int id = 0, type = 0;
    std::string dsc;
    int taskPoint = 0;
    /* Has four places even when a task has fewer answers or none. */
    std::array<std::string, 4> answerList;
    std::string dscw, dscr;
};
const Table<PassTaskTemplateData>& passTaskData();
