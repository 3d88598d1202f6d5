#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// A pack on each of four days, and a gift for all four.
using CG_SHOPBUY_OPENPANELMessage = Empty<19112>;
struct GC_SHOPBUY_OPENPANELMessage {
    static constexpr int type = 19113;
    static constexpr int32_t READY = 1, DONE = 2;
    Long timeLeft{};
    int32_t shopId = 0, buyState = 0;
    std::vector<int32_t> days{};
    int32_t rewardState = 0, giftId = 0;
    void fields(Fields& f) { f(timeLeft, shopId, buyState, days, rewardState, giftId); }
};

// Boxes that get cheaper with each that is bought.
using CG_NewSale_InfoMessage = Empty<5425>;
struct GC_NewSale_InfoMessage {
    static constexpr int type = 5426;
    std::vector<int32_t> bought{};  // gift boxes, in the order of purchase
    void fields(Fields& f) { f(bought); }
};
struct CG_NewSale_BuyMessage {
    static constexpr int type = 5431;
    int32_t itemId = 0;
    void fields(Fields& f) { f(itemId); }
};
struct GC_NewSale_BuyMessage : GC_NewSale_InfoMessage {
    static constexpr int type = 5432;
};

// Three packs, three goods, and these three together.
using CG_Act_Buy_Discount_OpenPanelMessage = Empty<7142>;
struct GC_Act_Buy_Discount_OpenPanelMessage {
    static constexpr int type = 7143;
    struct Offer {
        int32_t shopId = 0, status = 0;
        bool isOpen() const { return status == 1; }
        void fields(Fields& f) { f(shopId, status); }
    };
    Long start{}, end{};
    std::vector<Offer> offers{};
    void fields(Fields& f) { f(start, end, offers); }
};

// A pack whose buyers may shoot for a prize.
using CG_Act_BuyGift_Game_OpenPanelMessage = Empty<7062>;
struct GC_Act_BuyGift_Game_OpenPanelMessage {
    static constexpr int type = 7063;
    static constexpr int32_t FOR_SALE = 1;
    Long start{}, end{};
    int32_t state = FOR_SALE, shopId = 0, giftId = 0, total = 0;
    void fields(Fields& f) { f(start, end, state, shopId, giftId, total); }
};
struct CG_Act_BuyGift_Game_AddScoreMessage {
    static constexpr int type = 7064;
    int32_t score = 0;
    void fields(Fields& f) { f(score); }
};
struct GC_Act_BuyGift_Game_AddScoreMessage {
    static constexpr int type = 7065;
    int32_t giftId = 0, total = 0;
    void fields(Fields& f) { f(giftId, total); }
};

// Goods whose price falls as all players buy them.
using CG_GroupBuyNew_OpenPanelMessage = Empty<31800>;
struct GC_GroupBuyNew_OpenPanelMessage {
    static constexpr int type = 31801;
    struct Goods {
        int32_t goodId = 0, buyNum = 0, ownBuyNum = 0;
        void fields(Fields& f) { f(goodId, buyNum, ownBuyNum); }
    };
    Long countdown{};
    std::vector<Goods> goods{};
    std::vector<Prize> prizes{};  // these and the gold wait to be claimed
    int32_t gold = 0;
    void fields(Fields& f) { f(countdown, goods, prizes, gold); }
};
using CG_GroupBuyNew_AwardMessage = Empty<31802>;
using GC_GroupBuyNew_AwardMessage = Empty<31803>;
