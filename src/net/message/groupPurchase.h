/*
 * Carries two kinds of joint purchase. In the first, the goods are loaded with the player's cart
 * and the gold due to him, then bought and received; those answers are empty, so new counts come
 * only with another load. The second has just a purchase, by the id of a row in another table.
 */
#pragma once
#include "net/wire/message.h"

// Goods that all players of a server buy together, and collect later.
struct GroupGoods {
    int32_t id = 0, flag = 0;
    int32_t codeId = 0;  // of purchaseData
    int32_t own = 0, all = 0;
    void fields(Fields& f) { f(id, flag, codeId, own, all); }
};

using CG_GroupBuyLoadGoodsMessage = Empty<32754>;
struct GC_GroupBuyLoadGoodsMessage {
    static constexpr int type = 32753;
    struct InCart {
        int32_t codeId = 0, count = 0;
        void fields(Fields& f) { f(codeId, count); }
    };
    // Text keeps the leading zero: as a number, "0930" would shrink to 930 and lose its four
    // digits.
    std::string time{};  // "0930"
    std::vector<GroupGoods> goods{};
    std::vector<InCart> cart{};
    int32_t gold = 0;  // due to the player
    void fields(Fields& f) { f(time, goods, cart, gold); }
};

struct CG_GroupBuyDoingMessage {
    static constexpr int type = 32752;
    int32_t id = 0, flag = 0, codeId = 0, count = 1;
    void fields(Fields& f) { f(id, flag, codeId, count); }
};
using GC_GroupBuyDoingMessage = Empty<32751>;

using CG_GroupBuyReceiveMessage = Empty<32750>;
using GC_GroupBuyReceiveMessage = Empty<32749>;

struct CG_GroupBuyNew_BuyMessage {
    static constexpr int type = 31804;
    int32_t goodId = 0, count = 1;  // of groupBuyNewData
    void fields(Fields& f) { f(goodId, count); }
};
using GC_GroupBuyNew_BuyMessage = Empty<31805>;
