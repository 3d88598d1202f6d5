#pragma once
#include "net/wire/message.h"

// The player's equipment and jewelry. The bag asks for blocks of ten pages by the first page of each (1, 11 ...), all
// other screens for the whole.
using CG_Get_Bag_ListMessage = Empty<11000>;
struct CG_Get_Bag_PageMessage {
    static constexpr int type = 11000;
    int32_t page = 1;
    void fields(Fields& f) { f(page); }
};

struct EquipItemBean {
    Long id;
    int32_t code = 0;
    int32_t place = 0;  // 1 bag, 2 temporary bag, 3 on a hero, 4 on the lord, 5 in a hero's universal slot
    Long heroId;        // who wears it; zero: nobody
    int32_t lv = 0;     // packed, see EquipVo::readLevel()
    int32_t time = 0;   // milliseconds left in the temporary bag
    int32_t jingLianTimes = 0;
    void fields(Fields& f) { f(id, code, place, heroId, lv, time, jingLianTimes); }
};
struct JewelryStateBean {
    Long id;
    int32_t state = 0;             // 0: not active
    std::vector<int32_t> posList;  // what its potentials give, by their index from 1
    void fields(Fields& f) { f(id, state, posList); }
};
struct GC_Send_Bag_ListMessage {
    static constexpr int type = 11001;
    int32_t currentPage = 1;  // the first of the block
    std::vector<EquipItemBean> dataProvider;
    std::vector<JewelryStateBean> jewelryList;
    int32_t totalSize = 0, bagCount = 0;  // their difference lies in the temporary bag
    int32_t openNum = 0;                  // open cells
    void fields(Fields& f) { f(currentPage, dataProvider, jewelryList, totalSize, bagCount, openNum); }
};
