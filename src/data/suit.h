#pragma once
#include "data/table.h"

struct ComboSuitPropertyTempData {
    int addType = 0, grade = 0, addValue = 0;
    int shownValue() const;  // attack and hit points are kept in hundredths, hit and dodge in tenths
};

// A hero together with equipment or other heroes: while the set is complete, the hero gains the property of its grade.
struct ComboSuitTemplateData {
    static constexpr int TYPE_ATTACK = 1, TYPE_SPEED = 2, TYPE_HP = 3, TYPE_RANGE = 4, TYPE_HIT = 5, TYPE_DODGE = 6;
    static constexpr int TYPE_SPEED_PERCENT = 7;

    int id = 0;
    std::string name, des;
    int type = 0;                                 // 2 and 17: worn equipment; 10: heroes
    std::vector<std::vector<std::string>> items;  // groups of member codes
    std::vector<ComboSuitPropertyTempData> propertyList;

    int propertyGradeValue(int grade) const;  // as it is shown
};
const Table<ComboSuitTemplateData>& comboSuitData();

struct SuitTemplateData {  // what so many pieces of one equipment suit add
    int id = 0;            // suit type * 100 + pieces
    std::string name;
    int trait = 1;
    int attack = 0, speed = 0, range = 0, hp = 0, lucky = 0;
    int attackDisplay() const { return attack / 100; }
    int hpDisplay() const { return hp / 100; }
};
const Table<Table<SuitTemplateData>>& suitData();  // by suit type, then by id
