/*
 * Loads combination suits and equipment suits, and works out the property values shown to the
 * player. Equipment suits lie in a table of tables, and their ids also go to GlobalVarData in file
 * order.
 */
#include "data/suit.h"

#include "globals/globalVarData.h"

namespace {

Table<ComboSuitTemplateData> comboSuits;
const TableFile comboSuitFile("app_comboSuit.csv", comboSuits, [](const Row& row, ComboSuitTemplateData& d) {
    row(0, d.id, d.name, d.des, d.type);
    // Empty cells are skipped, so a group's place in items need not match its column.
    for (size_t column = 4; column <= 9; ++column)
        if (row.filled(column)) d.items.push_back(row.split(column, '|'));
    // Up to five properties of three cells each start at columns 10, 13, 16, 19 and 22. A negative
    // value counts as 0.
    for (size_t column = 10; column <= 22; column += 3) {
        if (!row.filled(column)) continue;
        auto& property = d.propertyList.emplace_back();
        row(column, property.grade, property.addType, property.addValue);
        property.addValue = std::max(property.addValue, 0);
    }
    return d.id;
});

Table<Table<SuitTemplateData>> suits;
const TableFile suitFile(
    "app_suit.csv",
    [](const Row& row) {
        SuitTemplateData d;
        row(0, d.id, d.name, d.trait, d.range, d.attack, d.speed, d.hp);
        GlobalVarData.suitIds.push_back(d.id);
        // Id 1203 goes into group 12 under its full id.
        suits.group(d.id / 100).put(d.id, d);
    },
    [] { suits.clear(); });

}  // namespace

// Integer division drops the rest: an attack of 1550 shows as 15, a hit of 25 as 2.
int ComboSuitPropertyTempData::shownValue() const {
    using Suit = ComboSuitTemplateData;
    if (addType == Suit::TYPE_ATTACK || addType == Suit::TYPE_HP) return addValue / 100;
    if (addType == Suit::TYPE_HIT || addType == Suit::TYPE_DODGE) return addValue / 10;
    return addValue;
}

// The last property of the grade wins. If that leaves 0, the first property stands in, whatever
// its grade; without properties the result is 0.
int ComboSuitTemplateData::propertyGradeValue(int grade) const {
    int value = 0;
    for (const auto& property : propertyList)
        if (property.grade == grade) value = property.shownValue();
    if (value == 0 && !propertyList.empty()) return propertyList.front().shownValue();
    return value;
}

const Table<ComboSuitTemplateData>& comboSuitData() { return comboSuits; }
const Table<Table<SuitTemplateData>>& suitData() { return suits; }
