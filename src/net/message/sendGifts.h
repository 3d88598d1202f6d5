/*
 * Lays out the messages for opening the gift panel, naming a player by id and claiming a tier.
 * Each reply's number is its request's plus one, and fields() sets the order in which the members
 * travel. The panel's reply brings offers, records and tiers together.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// Gifts are bought, and given to other players for love points.
struct SendGiftsOffer {
    int32_t shopId = 0, buyNum = 0;
    void fields(Fields& f) { f(shopId, buyNum); }
};
struct SendGiftsRecord {
    std::string nameOther;
    Prize item;
    void fields(Fields& f) { f(nameOther, item); }
};
struct SendGiftsTier {
    int32_t aid = 0;
    ClaimState status{};
    void fields(Fields& f) { f(aid, status); }
};

using CG_Act_BuySend_OpenPanelMessage = Empty<7086>;
struct GC_Act_BuySend_OpenPanelMessage {
    static constexpr int type = 7087;
    Long start, end;
    int32_t love = 0;
    std::vector<SendGiftsOffer> offers{};
    std::vector<SendGiftsRecord> records{};
    std::vector<SendGiftsTier> tiers{};
    void fields(Fields& f) {
        // Two places in the order, one before love and one before tiers, belong to no member, and
        // this local stands in both. Without it love and what follows would move up one place and
        // tiers two.
        int32_t unused = 0;
        f(start, end, unused, love, offers, records, unused, tiers);
    }
};

struct CG_Act_BuySend_BindMessage {
    static constexpr int type = 7088;
    std::string playerId;
    void fields(Fields& f) { f(playerId); }
};
struct GC_Act_BuySend_BindMessage {
    static constexpr int type = 7089;
    std::string name;
    int32_t level = 0;
    std::string playerId;
    void fields(Fields& f) { f(name, level, playerId); }
};

struct CG_Act_BuySend_AwardMessage {
    static constexpr int type = 7164;
    int32_t aid = 0;
    void fields(Fields& f) { f(aid); }
};
using GC_Act_BuySend_AwardMessage = Empty<7165>;
