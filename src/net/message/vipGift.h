#pragma once
#include "net/wire/message.h"

// What the windows of all platforms' memberships share: the offer that the hosting page sells, and the members' hero.

struct CG_Vip_GiftMessage {
    static constexpr int type = 11222;
    enum Kind : int32_t { HERO = 2, ACTIVITY, REMINDER };
    int32_t kind = HERO;
    void fields(Fields& f) { f(kind); }
};
struct GC_Vip_GiftMessage {
    static constexpr int type = 11223;
    int32_t kind = CG_Vip_GiftMessage::HERO;
    std::string openId{}, token{}, mid{}, actId{};  // for the hosting page alone: never shown, logged or stored
    int32_t zoneId = 0, serviceType = 1;
    int32_t number = 0;  // players who have joined, openings, or boxes
    static constexpr int32_t JOINABLE = 1;
    int32_t state = 0;
    std::string states{};
    int32_t heroCode = 0, giftId = 0;
    void fields(Fields& f) {
        f(kind, openId, token, mid, actId, zoneId, serviceType, number, state, states, heroCode, giftId);
    }
};

using CG_Vip_DueRemindMessage = Empty<11333>;
struct GC_Vip_DueRemindMessage {
    static constexpr int type = 11334;
    enum Kind : int32_t { RAN_OUT = -1, NOT_DUE, RUNS_OUT };
    int32_t kind = NOT_DUE;
    void fields(Fields& f) { f(kind); }
};

using CG_Vip_Hero_InfoMessage = Empty<28011>;
struct GC_Vip_Hero_InfoMessage {  // also answers CG_Up_Hero_InfoMessage
    static constexpr int type = 28012;
    struct Remedy {
        std::string desc{};
        int32_t num = 0;
        std::string imgKey{};
        void fields(Fields& f) { f(desc, num, imgKey); }
    };
    std::vector<Remedy> remedies{};
    int32_t status = 0;  // 1 to 8
    void fields(Fields& f) { f(remedies, status); }
};
