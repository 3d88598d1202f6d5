#pragma once
#include <string>
#include <vector>

#include "base/long.h"
#include "vo/attributes.h"

// Small records of what one source adds to a hero; equipment with its suits is an EquipAppend.

struct ComboSuitAppend : Attributes {  // active bonds
    int64_t hit = 0, dodge = 0, speedPercent = 0;
};

struct LegendAppend : Attributes {
    std::string heroHtmlName;
};

struct SkinAppend : Attributes {
    int attackPer = 0, speedPer = 0, hpPer = 0;
    void init(int skinId);
};

struct ComboSuitSingleBean {  // one bond of a hero
    int id = 0;
    int state = 0;  // 1: active
    int grade = 0;
    std::vector<int> list;
};

struct ComboSuitData {  // the slots of a hero's bonds and who fills them
    struct Partner {
        Long id;
        int code = 0;
    };
    int equipOpenRoom = 0, equipTotalRoom = 0, heroOpenRoom = 0, heroTotalRoom = 0;
    std::vector<Partner> comboSuitEquipList, comboSuitHeroList;
};
