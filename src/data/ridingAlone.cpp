/*
 * Reads the steps of the ride, with their prize, city and scores, into a table by id.
 */
#include "data/ridingAlone.h"

namespace {

Table<RidingAloneTemplateData> steps;
const TableFile stepFile("app_ridingalone.csv", steps, [](const Row& row, auto& d) {
    row(0, d.id, d.item, d.need, d.city, d.name, d.score, d.addScore);
    return d.id;
});

}  // namespace

const Table<RidingAloneTemplateData>& ridingAloneData() { return steps; }
