#pragma once
#include "net/wire/message.h"

// What players of some level are advised to buy.
using CG_Suggest_Buy_InfoMessage = Empty<10413>;
struct GC_Suggest_Buy_InfoMessage {
    static constexpr int type = 10414;
    static constexpr bool hasResult = false;
    struct Bought {
        int32_t lv = 0, id = 0;
        void fields(Fields& f) { f(lv, id); }
    };
    std::vector<Bought> dataProvider;
    void fields(Fields& f) { f(dataProvider); }
};
using GC_Suggest_Item_BuyMessage = Empty<10416>;
