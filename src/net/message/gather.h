#pragma once
#include "net/message/bag.h"

// Collection items, and what sets of them can be exchanged for.
using CG_Get_Gather_ListMessage = Empty<21000>;
struct GC_Get_Gather_ListMessage {
    static constexpr int type = 21001;
    static constexpr int32_t itemType = BagItemType::COLLECTION_ITEMS;
    std::vector<BagStack> stacks;
    int32_t openNum = 0;                // open cells of the bag
    int32_t useNum = 0, dayUseNum = 0;  // of the couplet event
    void fields(Fields& f) { f(stacks, openNum, useNum, dayUseNum); }
};

struct CG_Exchange_GatherGift_ListMessage {
    static constexpr int type = 21004;
    int32_t id = 0, count = 1, exchangeType = 0;
    void fields(Fields& f) { f(id, count, exchangeType); }
};
struct GC_Exchange_GatherGift_ListMessage {
    static constexpr int type = 21005;
    static constexpr int32_t SCORE_ALONE = -1;  // as the id: nothing was exchanged, it only tells the Christmas score
    struct Recipe {
        int32_t codeId = 0, exchangeNum = 0, state = 0;
        void fields(Fields& f) { f(codeId, exchangeNum, state); }
    };
    int32_t exchangeId = 0, exchangeNum = 0, exchangeType = 0;
    std::vector<Recipe> recipes;
    void fields(Fields& f) { f(exchangeId, exchangeNum, exchangeType, recipes); }
};
