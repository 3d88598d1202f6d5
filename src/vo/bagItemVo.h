#pragma once
#include <cstdint>
#include <string>

#include "base/long.h"

// One item as the screens show it: a thing that the player holds, or a reward, price or prize. Equipment, banners and
// other kinds extend it.
struct BagItemVo {
    virtual ~BagItemVo() = default;

    Long id;  // zero for an item that only a prize describes
    int codeId = 0;
    std::string name, des, imgKey;
    int trait = 1;  // quality
    int place = 1;  // 2 is the temporary bag
    uint32_t time = 0;
    int num = 1;
    int itemType = 0;
    int sellPrice = 0;
    int equipType = 0, heroGrade = 0;                           // of equipment, and of a hero's fragment
    int rank() const { return heroGrade ? heroGrade : trait; }  // colours its name
};

struct PropVo : BagItemVo {
    int isAdd = 0, addMax = 0, moneyType = 0, cost = 0, canSell = 0, discount = 0;
    int type = 0, sellBackItemId = 0;  // with sellPrice as the count: what the sale of one gives back
    int canChange = 0;
};
