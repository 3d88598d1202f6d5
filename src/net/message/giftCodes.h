#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Codes that the game server keeps for the player. Typed ones go to a service of their own, see side.h.

struct CDKBean {  // an activity that hands out codes
    int32_t picId = 0;
    std::string actName{}, actDesc{}, linkUrl{};
    void fields(Fields& f) { f(picId, actName, actDesc, linkUrl); }
};
using CG_CdkeyMessage = Empty<11230>;
struct GC_CdkeyMessage {
    static constexpr int type = 11231;
    std::vector<CDKBean> activities{};
    void fields(Fields& f) { f(activities); }
};

using GC_OPEN_CDKEYGIFT_PANALMessage = Empty<5863>;  // unasked: the game hall has a code for him

using CG_GetBlueCdkStatusMessage = Empty<5435>;
struct GC_GetBlueCdkStatusMessage {
    static constexpr int type = 5436;
    int32_t state = 0;  // 0: the membership is not for sale
    void fields(Fields& f) { f(state); }
};

using CG_GetBlueCdkStrsMessage = Empty<5437>;
struct GC_GetBlueCdkStrsMessage {
    static constexpr int type = 5438;
    std::vector<std::string> codes{};
    void fields(Fields& f) { f(codes); }
};

struct CG_Cdkey_InfoMessage {
    static constexpr int type = 20201;
    int32_t kind = 1;
    void fields(Fields& f) { f(kind); }
};
struct GC_Cdkey_InfoMessage {
    static constexpr int type = 20202;
    int32_t status = 0;  // 0: the claim is open
    Prize prize{};
    std::string cdkeyContent1{}, cdkeyContent2{};
    void fields(Fields& f) { f(status, prize, cdkeyContent1, cdkeyContent2); }
};
struct CG_Cdkey_UpdateMessage {
    static constexpr int type = 20203;
    int32_t actId = 0;
    Prize prize{};
    std::string iosCdkey{}, androidCdkey{};
    void fields(Fields& f) { f(actId, prize, iosCdkey, androidCdkey); }
};
using GC_Cdkey_UpdateMessage = Empty<20204>;

struct PelmTier {
    int32_t code = 0;
    int32_t status = 0;  // not 0: it can be claimed
    void fields(Fields& f) { f(code, status); }
};
using CG_PelmCdkeyAct_infoMessage = Empty<22201>;
struct GC_PelmCdkeyAct_infoMessage {
    static constexpr int type = 22202;
    Long beginTime{}, endTime{};
    int32_t hasRechargeNum = 0;
    std::vector<PelmTier> dataProvider{};
    void fields(Fields& f) { f(beginTime, endTime, hasRechargeNum, dataProvider); }
};
struct CG_PelmCdkeyAct_CdkeyMessage {
    static constexpr int type = 22203;
    int32_t tier = 1;
    void fields(Fields& f) { f(tier); }
};
struct GC_PelmCdkeyAct_CdkeyMessage {
    static constexpr int type = 22204;
    int32_t tier = 0;
    std::string code{};
    void fields(Fields& f) { f(tier, code); }
};
