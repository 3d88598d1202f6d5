#pragma once
#include "data/table.h"

struct JewactTemplateData {  // a step of the recharge activity
    int id = 0, times = 0;
};
const std::vector<JewactTemplateData>& jewactData();
const std::vector<int>& jewactSelectData();  // the pieces to choose from

struct JewelryActiveTemplateData {  // what activating a piece costs
    int id = 0;
    std::array<Prize, 3> cost;
};
const SparseList<JewelryActiveTemplateData>& jewelryActiveData();

struct JewelryPotentialTemplateData {
    struct Potential {
        int index = 0;
        int type = 0;  // 1 attack, 2 speed, 3 life
        int max = 0;
    };
    int id = 0;                      // the code of the piece
    std::array<Potential, 6> poten;  // 1 to 5
    std::array<Prize, 3> cost;
};
const SparseList<JewelryPotentialTemplateData>& jewelryPotentialData();

// Of a piece that has a row of potentials. Its first activation may have a price of its own.
const std::array<Prize, 3>& potentialCost(int code, bool isFirst);
