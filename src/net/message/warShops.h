/*
 * Gives the token shops their messages: an order names a row and a count, the answer to it carries
 * a Prize, and an empty request asks for the token counts. The templates take the message id as
 * parameter, so shops share a layout while each alias stays a type of its own. The corps shop has
 * its own opening reply, and its exchange is answered without goods.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The token shops of the guild wars and the arenas. Each is asked for its tokens, and again after an exchange.
template <int Type>
struct WarShopOrder {
    static constexpr int type = Type;
    // An order that sets only rowId asks for one piece.
    int32_t rowId = 0, count = 1;
    void fields(Fields& f) { f(rowId, count); }
};
template <int Type>
struct WarShopGoods {
    static constexpr int type = Type;
    Prize goods{};
    void fields(Fields& f) { f(goods); }
};
template <int Type, size_t Kinds>
struct WarShopTokens {
    static constexpr int type = Type;
    // No length is handed to Fields: Kinds alone says how many numbers are visited. With 5 the
    // loop passes exactly five, so a wrong Kinds would put all later reading out of place.
    std::array<int32_t, Kinds> counts{};
    void fields(Fields& f) {
        for (auto& count : counts) f(count);
    }
};

using CG_ARMYFIGHT_EXCHANGEMessage = WarShopOrder<23822>;
using GC_ARMYFIGHT_EXCHANGEMessage = WarShopGoods<23823>;
using CG_ARMYFIGHT_EXCHANGE_TOKENMessage = Empty<23824>;
using GC_ARMYFIGHT_EXCHANGE_TOKENMessage = WarShopTokens<23825, 5>;
// Goes by index with the counts of the reply with five kinds: counts[1] belongs to item 110061.
inline constexpr std::array<int32_t, 5> CITY_WAR_TOKENS{61, 110061, 120061, 130061, 140061};  // items, in that order

using CG_Arena_ExchangeMessage = WarShopOrder<30007>;
using GC_Arena_ExchangeMessage = WarShopGoods<30008>;
using CG_Arena_Exchange_TokenMessage = Empty<30009>;
using GC_Arena_Exchange_TokenMessage = WarShopTokens<30010, 8>;  // four tiers at home, four across servers

using CG_Cross_ExchangeMessage = WarShopOrder<32007>;
using GC_Cross_ExchangeMessage = WarShopGoods<32008>;
using CG_Cross_Exchange_TokenMessage = Empty<32009>;
using GC_Cross_Exchange_TokenMessage = WarShopTokens<32010, 2>;

using CG_QUALIFYING_EXCHANGE_OPENMessage = Empty<32423>;
using GC_QUALIFYING_EXCHANGE_OPENMessage = WarShopTokens<32424, 1>;
using CG_QUALIFYING_EXCHANGEMessage = WarShopOrder<32425>;
using GC_QUALIFYING_EXCHANGEMessage = WarShopGoods<32426>;

using CG_CORPS_Exchange_OpenPanelMessage = Empty<32700>;
struct GC_CORPS_Exchange_OpenPanelMessage {
    static constexpr int type = 32701;
    struct Exchanged {
        int32_t rowId = 0, count = 0;
        void fields(Fields& f) { f(rowId, count); }
    };
    int32_t tokens = 0;
    std::vector<Exchanged> exchanged{};
    void fields(Fields& f) { f(tokens, exchanged); }
};
using CG_CORPS_ExchangeMessage = WarShopOrder<32702>;
using GC_CORPS_ExchangeMessage = Empty<32703>;
