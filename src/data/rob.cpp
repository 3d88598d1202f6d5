/*
 * Loads robbing targets by id, and titles for robbers grouped into two lists.
 */
#include "data/rob.h"

namespace {

Table<RobFoodTemplateData> targets;
const TableFile targetFile("app_robFood.csv", targets, [](const Row& row, RobFoodTemplateData& d) {
    row(0, d.id, d.name, d.type, d.trait);
    row(5, d.needTime, d.sucTime, d.qqPFSucTime);  // minutes in the file
    // Turns minutes into seconds, so 30 in the file becomes 1800. needTime keeps the value of the
    // file.
    d.sucTime *= 60;
    d.qqPFSucTime *= 60;
    d.sucPrizeItems = row.run(8, 14);
    row(17, d.des);
    return d.id;
});

Table<std::vector<RobNickTemplateData>> titles;
std::optional<int> readTitle(const Row& row, RobNickTemplateData& d) {
    row(0, d.codeId, d.name, d.addRate, d.imgKey, d.openCondition, d.trait);
    // The hundreds of the code choose the list: 105 goes to list 1 and 203 to list 2. Codes below
    // 100 or from 300 up give no key, and their row is left out.
    const int list = d.codeId / 100;
    if (list != 1 && list != 2) return {};
    return list;
}
const TableFile titleFile("app_theTitleOf.csv", titles, readTitle);

}  // namespace

const Table<RobFoodTemplateData>& robFoodData() { return targets; }
const Table<std::vector<RobNickTemplateData>>& robNickData() { return titles; }
