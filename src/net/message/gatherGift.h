#pragma once
#include "net/message/gather.h"

// The recipes of the collection exchange, as far as the player has used them.
using CollectRecipeState = GC_Exchange_GatherGift_ListMessage::Recipe;

using CG_Get_GatherGift_ListMessage = Empty<21002>;
struct GC_Get_GatherGift_ListMessage {
    static constexpr int type = 21003;
    std::vector<CollectRecipeState> recipes;
    void fields(Fields& f) { f(recipes); }
};
