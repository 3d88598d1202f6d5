#pragma once
#include "net/wire/message.h"

struct ShopCount {  // so many of a row or of a voucher
    int32_t id = 0, num = 0;
    void fields(Fields& f) { f(id, num); }
};
template <int Type>
struct ShopCounts {
    static constexpr int type = Type;
    std::vector<ShopCount> list{};
    void fields(Fields& f) { f(list); }
};
template <int Type>
struct ShopOrder : ShopCount {
    static constexpr int type = Type;
};

// The black market: what is left of each of its goods.
using CG_Black_Shop_InfoMessage = Empty<10409>;
struct GC_Black_Shop_InfoMessage {
    static constexpr int type = 10410;
    int32_t seconds = 0;
    std::vector<ShopCount> list{};
    void fields(Fields& f) { f(seconds, list); }
};
struct CG_Black_Shop_BuyMessage {
    static constexpr int type = 10411;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
using GC_Black_Shop_BuyMessage = ShopCounts<10412>;
using CG_Black_Shop_openInfoMessage = Empty<10423>;
struct GC_Black_Shop_openInfoMessage {
    static constexpr int type = 10424;
    int32_t open = 0;
    void fields(Fields& f) { f(open); }
};

// The voucher shop: how many of each kind the player holds.
using CG_VOUCHER_PANELMessage = Empty<16060>;
using GC_VOUCHER_PANELMessage = ShopCounts<16061>;
using CG_VOUCHER_BUYMessage = ShopOrder<16062>;
using GC_VOUCHER_BUYMessage = ShopCounts<16063>;
constexpr int32_t voucherOfRow(int32_t rowId) { return rowId / 100 * 100 + 1; }  // 101, 201 or 301

// The points shop.
using CG_Act_YuanXiao_Exchange_OpenPanelMessage = Empty<7172>;
struct GC_Act_YuanXiao_Exchange_OpenPanelMessage {
    static constexpr int type = 7173;
    Long start{}, end{}, unused1{}, unused2{}, unused3{};
    int32_t points = 0;
    std::vector<ShopCount> exchanged{};
    void fields(Fields& f) { f(start, end, unused1, unused2, unused3, points, exchanged); }
};
using CG_Act_YuanXiao_ExchangeMessage = ShopOrder<7174>;
using GC_Act_YuanXiao_ExchangeMessage = Empty<7175>;
