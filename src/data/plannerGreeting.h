/*
 * Declares a greeting that is itself a Prize, and its table.
 */
#pragma once
#include "data/table.h"

struct PlannerGreetingTemplateData : Prize {
    int id = 0;
    std::string name;
    int headIcon = 0;
    std::string weightDes, congratulations;
};
const Table<PlannerGreetingTemplateData>& plannerGreetingData();
