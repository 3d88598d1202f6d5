/*
 * Carries small gifts, each with its own ids and its own way of claiming. Two events ask and claim
 * through one request with an operation; the others use a separate claim or nothing but a claim.
 * States come as a ClaimState where there is one gift, and as text where there are several.
 */
#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// One-off gifts for what the player does on a platform.

using CG_FastIcon_AwardMessage = Empty<11402>;
using GC_FastIcon_AwardMessage = Empty<11403>;

struct CG_NewAct_InfoMessage {
    static constexpr int type = 11260;
    enum Operation : int32_t { ASK = 1, CLAIM };
    // One message serves many gifts, so giftCode must be set for asking as well as for claiming;
    // the reply repeats it.
    int32_t giftCode = 0, operation = ASK;
    void fields(Fields& f) { f(giftCode, operation); }
};
struct GC_NewAct_InfoMessage {
    static constexpr int type = 11261;
    int32_t giftCode = 0, operation = CG_NewAct_InfoMessage::ASK;
    ClaimState state{};
    void fields(Fields& f) { f(giftCode, operation, state); }
};

struct CG_WeiYunMessage {
    static constexpr int type = 11406;
    // Starts at 0, unlike the operation of CG_NewAct_InfoMessage, which starts at 1.
    enum Operation : int32_t { ASK, CLAIM };
    int32_t operation = ASK;
    void fields(Fields& f) { f(operation); }
};
// Does not say whether it answers ASK or CLAIM; the state is what counts after either.
struct GC_WeiYunMessage {
    static constexpr int type = 11407;
    int32_t giftId = 0;
    ClaimState state{};
    void fields(Fields& f) { f(giftId, state); }
};

struct GC_Dthl_InfoMessage {  // unasked, for a player who has come back
    static constexpr int type = 11315;
    int32_t giftId = 0;
    void fields(Fields& f) { f(giftId); }
};
using CG_Dthl_Get_RewardMessage = Empty<11316>;
using GC_Dthl_Get_RewardMessage = Empty<11317>;

using CG_Brush_ListMessage = Empty<11236>;
struct GC_Brush_ListMessage {
    static constexpr int type = 11237;
    // Each state brings its id, so "7:1,9:2" can be read in any order.
    std::string states{};  // "id:state,id:state"
    int32_t giftId = 0;
    Long start{}, end{};
    void fields(Fields& f) { f(states, giftId, start, end); }
};
using CG_Online_ListMessage = Empty<11240>;
struct GC_Online_ListMessage {
    static constexpr int type = 11241;
    // No ids here: the position alone tells the row, so the receiver needs the rows in the same
    // order to find the activityId for a claim.
    std::string states{};  // "2,3,1", row by row
    void fields(Fields& f) { f(states); }
};
struct CG_Online_RewardMessage {
    static constexpr int type = 11242;
    int32_t activityId = 0;
    void fields(Fields& f) { f(activityId); }
};
struct GC_Online_RewardMessage {
    static constexpr int type = 11243;
    int32_t activityId = 0;
    void fields(Fields& f) { f(activityId); }
};
