/*
 * Reads the greetings into a table keyed by id.
 */
#include "data/plannerGreeting.h"

namespace {

Table<PlannerGreetingTemplateData> greetings;
const TableFile greetingFile("app_plannerGreeting.csv", greetings, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.headIcon);
    // Starts at 4 because column 3 is passed over; the bare d is the Prize.
    row(4, d.weightDes, d, d.congratulations);
    return d.id;
});

}  // namespace

const Table<PlannerGreetingTemplateData>& plannerGreetingData() { return greetings; }
