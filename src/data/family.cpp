#include "data/family.h"

namespace {

Table<FamilyinformationTemplateData> levels;
const TableFile levelFile("app_familyinformation.csv", levels, [](const Row& row, auto& d) {
    row(0, d.code, d.familyexp, d.elderNum, d.population);
    return d.code;
});

Table<FamilystandardlistTemplateData> standards;
const TableFile standardFile("app_familystandardlist.csv", standards, [](const Row& row, auto& d) {
    row(0, d.index, d);
    return d.index;
});

}  // namespace

const Table<FamilyinformationTemplateData>& familyinformationData() { return levels; }
const Table<FamilystandardlistTemplateData>& familystandardlistData() { return standards; }
