/*
 * Brings the player's VIP level and score, the gift of the day and the cheap daily articles. The
 * reply to a purchase is empty, so who buys has to remember shopId and count, or ask for the
 * offers again to see their times.
 */
#pragma once
#include "net/wire/message.h"

using CG_Vip_InfoMessage = Empty<28001>;
struct GC_Vip_InfoMessage {
    static constexpr int type = 28002;
    int32_t vipLv = 0, vipScore = 0;
    int32_t dayGiftState = 0;  // 1: today's is taken
    void fields(Fields& f) { f(vipLv, vipScore, dayGiftState); }
};

using CG_Vip_Get_DayGiftMessage = Empty<28019>;
struct GC_Vip_Get_DayGiftMessage {
    static constexpr int type = 28020;
    // A string, unlike the int32_t giftId of other messages, so it has to be converted before it
    // is compared with a number.
    std::string giftid{};
    void fields(Fields& f) { f(giftid); }
};

// Two articles a day at a tenth of their price.
using CG_Vgift_InfoMessage = Empty<5573>;
struct GC_Vgift_InfoMessage {
    static constexpr int type = 5574;
    struct Offer {
        int32_t shopId = 0, times = 0;
        void fields(Fields& f) { f(shopId, times); }
    };
    Long start{}, end{};
    int32_t seconds = 0;  // until the next day's
    std::vector<Offer> offers{};
    void fields(Fields& f) { f(start, end, seconds, offers); }
};
struct CG_Vgift_BuyMessage {
    static constexpr int type = 5575;
    int32_t shopId = 0, count = 1;
    void fields(Fields& f) { f(shopId, count); }
};
using GC_Vgift_BuyMessage = Empty<5576>;
