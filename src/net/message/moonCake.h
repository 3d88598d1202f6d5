#pragma once
#include "net/wire/message.h"

// Mid-autumn: the shops of moon cakes and of wine, and the baking event.

template <int Type>
struct MoonShopState {
    static constexpr int type = Type;
    Long start{}, end{};
    std::string already{};  // "4,5": the blessings bought, or the drinks used on each tab
    void fields(Fields& f) { f(start, end, already); }
};
template <int Type>
struct MoonShopOrder {
    static constexpr int type = Type;
    int32_t kind = 0, first = 0, second = 0;  // crust and filling, or wine and snack; each from 1
    int32_t number = 0;                       // the blessing, or how many drinks
    int32_t row() const { return kind * 100 + first * 10 + second; }
    void fields(Fields& f) { f(kind, first, second, number); }
};
using CG_MoonCakeOpenPanelMessage = Empty<6880>;
using GC_MoonCakeOpenPanelMessage = MoonShopState<6881>;
using CG_MoonCakeBuyMessage = MoonShopOrder<6882>;
using GC_MoonCakeBuyMessage = Empty<6883>;
using CG_WineTalkHeroPanelOpenMessage = Empty<6898>;
using GC_WineTalkHeroPanelOpenMessage = MoonShopState<6899>;
using CG_WineTalkHeroBuyMessage = MoonShopOrder<6900>;
using GC_WineTalkHeroBuyMessage = Empty<6901>;

using CG_Act_Mooncakes_OpenPanelMessage = Empty<7108>;
struct GC_Act_Mooncakes_OpenPanelMessage {
    static constexpr int type = 7109;
    enum ShopRow : int32_t { BASE = 10872, PACK_A, PACK_C, PACK_B };
    Long start{}, end{};
    int32_t baseBought = 0, chosenPack = 0, claimed = 0;
    int32_t giftA = 0, giftC = 0, giftB = 0;
    void fields(Fields& f) { f(start, end, baseBought, chosenPack, claimed, giftA, giftC, giftB); }
};
using CG_Act_Mooncakes_AwardMessage = Empty<7110>;
using GC_Act_Mooncakes_AwardMessage = Empty<7111>;
