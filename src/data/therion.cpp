/*
 * Loads the beasts' trees, costs, combinations and grid from four CSV files. The first file feeds
 * three tables at once: nodes by id, the same nodes gathered by group, and the beast list by hero.
 * It therefore has its own row reader and clearing step, while the other readers just return a
 * key.
 */
#include "data/therion.h"

namespace {

Table<TherionTemplateData> nodes;
Table<std::vector<TherionTemplateData>> points;
Table<std::vector<std::string>> horses;
const auto readNode = [](const Row& row) {
    TherionTemplateData d;
    readTreeNode(row, d);
    row(2, d.horseList);
    row(11, d.index, d.therionID);
    nodes.put(d.id, d);
    points.group(d.group).push_back(d);
    horses.put(d.heroID, d.horseList);
};
// The clearing step matters most for points: readNode only appends to its groups, so rows read
// again over old contents would appear twice.
const TableFile nodeFile("app_therionPoint.csv", readNode, [] {
    nodes.clear();
    points.clear();
    horses.clear();
});

Table<TherionUpgradeTemplateData> levels;
const TableFile levelFile("app_therionCost.csv", levels, [](const Row& row, auto& d) {
    row(0, d.ID, d.expendList);
    return d.ID;
});

Table<std::vector<TherionComboTemplateData>> combos;
const TableFile comboFile("app_therionCombo.csv", combos, [](const Row& row, TherionComboTemplateData& d) {
    row(0, d.ID);
    // The places count: 3,0,5 must stay three texts, with the empty place in the middle.
    d.needType = row.split(1, ',');
    row(2, d.icon, d.attr, d.item, d.heroID);
    return d.heroID;
});

Table<TherionGridTemplateData> cells;
const TableFile cellFile("app_therionGrid.csv", cells, [](const Row& row, auto& d) {
    row(0, d.ID, d.type, d.icon);
    row(4, d.attr, d.level);
    return d.ID;
});

}  // namespace

const Table<TherionTemplateData>& therionData() { return nodes; }
const Table<std::vector<TherionTemplateData>>& therionItemData() { return points; }
const Table<std::vector<std::string>>& therionHeroData() { return horses; }
const Table<TherionUpgradeTemplateData>& therionUpgradeData() { return levels; }
const Table<std::vector<TherionComboTemplateData>>& therionComboData() { return combos; }
const Table<TherionGridTemplateData>& therionGridData() { return cells; }
