/*
 * Declares the messages that read and collect payouts in three groups: plans by tab, packs of
 * goods, and recharge rebates. A panel reply lists rows with a BankReturn status; an award request
 * then names a row by its id, or a pack's payout by code and index. For the plans the reply's
 * number is one below the request's, as in 32766 and 32765; in the other groups it is one above.
 */
#pragma once
#include "net/wire/message.h"

// Deposits and packs of goods that pay out over days. They are bought in the shop.
struct BankTab {
    enum Id : int32_t { PLANS = 4001, LONG_PLAN = 5001, GOODS = 6001 };
    // Place 2 of plan 3, the long one, has the id 3 * 1000 + 2 = 3002. A place of 1000 or more
    // would run into the next plan's ids.
    static constexpr int32_t LONG_PLAN_NUMBER = 3, ROWS_OF_PLAN = 1000;  // a row's id is plan * 1000 + its place
};
struct BankReturn {
    // Counts from 0, so TAKEN is 2 and NOT_BOUGHT 3; the payouts of goods packs use these values
    // too.
    enum Status : int32_t { WAITING, READY, TAKEN, NOT_BOUGHT };
    int32_t id = 0, status = WAITING;
    void fields(Fields& f) { f(id, status); }
};

struct CG_InvestmentStatusMessage {
    static constexpr int type = 32766;
    int32_t tab = BankTab::PLANS;
    void fields(Fields& f) { f(tab); }
};
struct GC_InvestmentStatusMessage {
    static constexpr int type = 32765;
    std::vector<BankReturn> rows{};  // of investAwardData
    int32_t tab = BankTab::PLANS;
    std::vector<std::string> announcements{};
    int32_t plan = 0, mayBuy = 0;
    void fields(Fields& f) { f(rows, tab, announcements, plan, mayBuy); }
};
struct CG_InvestmentAwardMessage {
    static constexpr int type = 32764;
    int32_t tab = BankTab::PLANS, id = 0;
    void fields(Fields& f) { f(tab, id); }
};
using GC_InvestmentAwardMessage = Empty<32763>;

using CG_InvestGoods_Panel_InfoMessage = Empty<20901>;
struct GC_InvestGoods_Panel_InfoMessage {
    static constexpr int type = 20902;
    struct Payout {
        int32_t index = 0, leftDay = 0, status = BankReturn::WAITING;
        void fields(Fields& f) { f(index, leftDay, status); }
    };
    struct Pack {
        int32_t investGoodsCode = 0;
        std::vector<Payout> awardBean{};
        void fields(Fields& f) { f(investGoodsCode, awardBean); }
    };
    std::vector<Pack> packs{};
    void fields(Fields& f) { f(packs); }
};
// Request and reply share one layout, so the reply can repeat which payout it is for.
template <int Type>
struct InvestGoodsAward {
    static constexpr int type = Type;
    int32_t code = 0, index = 0;
    void fields(Fields& f) { f(code, index); }
};
using CG_InvestGoods_AwardMessage = InvestGoodsAward<20903>;
using GC_InvestGoods_AwardMessage = InvestGoodsAward<20904>;

using CG_InstRecharge_InfoMessage = Empty<14100>;
struct GC_InstRecharge_InfoMessage {
    static constexpr int type = 14101;
    int32_t first = 0, group = 0;
    std::vector<BankReturn> rows{};  // of rebateGoldData
    int32_t last = 0;
    void fields(Fields& f) { f(first, group, rows, last); }
};
struct CG_Get_InstRecharge_RewardMessage {
    static constexpr int type = 14102;
    int32_t rewardId = 0;
    void fields(Fields& f) { f(rewardId); }
};
using GC_Get_InstRecharge_RewardMessage = Empty<14103>;
