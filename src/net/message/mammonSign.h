/*
 * Carries the panel of the sign-in, the signing itself, the making up of missed days and the
 * taking of earned coins. The panel reply holds two lists, one of days with their sign-in status
 * and one of coins with their claim state. Signing for today and making up for missed days go
 * through the same request, told apart by its number of days.
 */
#pragma once
#include "net/message/claimState.h"

// The sign-in of the god of wealth: signed days earn gold, and missed ones can be made up for.

struct MammonDay {
    enum Status : int32_t { TO_COME, SIGNED, MISSED };
    Long time{};
    int32_t status = TO_COME;
    void fields(Fields& f) { f(time, status); }
};
struct MammonCoins {
    Long time{};
    int32_t coinNum = 0;
    ClaimState status{};
    void fields(Fields& f) { f(time, coinNum, status); }
};
using CG_MammonSignAct_Panel_InfoMessage = Empty<21101>;
struct GC_MammonSignAct_Panel_InfoMessage {
    static constexpr int type = 21102;
    int32_t hasSignDay = 0;
    int32_t canGetNum = 0, surplusNum = 0;  // earned in all, and not taken yet
    int32_t totalSignDay = 0;
    Long signBeginTime{}, signEndTime{}, resignBeginTime{}, resignEndTime{};
    int32_t cansign = 0, canResign = 0;
    std::vector<MammonDay> days{};
    std::vector<MammonCoins> coins{};
    void fields(Fields& f) {
        f(hasSignDay, canGetNum, surplusNum, totalSignDay, signBeginTime, signEndTime, resignBeginTime, resignEndTime,
          cansign, canResign, days, coins);
    }
};

// Request and reply are both made from this template, so a change to the layout changes both at
// once.
template <int Type>
struct MammonSigning {
    static constexpr int type = Type;
    int32_t days = 0;  // to make up for; 0 signs today
    void fields(Fields& f) { f(days); }
};
using CG_MammonSignAct_SignMessage = MammonSigning<21103>;
using GC_MammonSignAct_SignMessage = MammonSigning<21104>;

struct CG_MammonSignAct_Award {
    static constexpr int type = 21105;
    int32_t row = 0;  // from 1
    void fields(Fields& f) { f(row); }
};
struct GC_MammonSignAct_AwardMessage {
    static constexpr int type = 21106;
    // Since 0 stands for the last row, subtracting 1 does not always give an index: row 1 becomes
    // 0, but 0 would become -1 and has to be handled first.
    int32_t awardRow = 0;  // from 1; 0 is the last
    int32_t canGet = 0;
    void fields(Fields& f) { f(awardRow, canGet); }
};

using CG_MammonSignAct_Resign_ShowMessage = Empty<21107>;
struct GC_MammonSignAct_Resign_ShowMessage {
    static constexpr int type = 21108;
    int32_t canResignDay = 0, costItemType = 0, costItemCode = 0, hasItemNum = 0, hasSignDay = 0;
    void fields(Fields& f) { f(canResignDay, costItemType, costItemCode, hasItemNum, hasSignDay); }
};
