#pragma once
#include "net/message/claimState.h"

// Login rewards for the players of a union of platforms. A claim is answered with the whole state too.

struct UnionActivityBean {
    int32_t giftBoxId = 0;
    ClaimState getStatus{};
    int32_t giftType = 0, giftDay = 0;
    void fields(Fields& f) { f(giftBoxId, getStatus, giftType, giftDay); }
};
using CG_GET_IWAN_INFOMessage = Empty<11915>;
struct GC_GET_IWAN_INFOMessage {
    static constexpr int type = 11916;
    UnionActivityBean everyDay{};
    std::vector<UnionActivityBean> loginDays{};
    void fields(Fields& f) { f(everyDay, loginDays); }
};
struct CG_GET_IWAN_REWARDMessage {
    static constexpr int type = 11917;
    int32_t giftType = 0, giftDay = 0;
    void fields(Fields& f) { f(giftType, giftDay); }
};
