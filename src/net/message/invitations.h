/*
 * Carries two separate exchanges: inviting friends, numbered from 23000, and calling old ones
 * back, numbered from 6030. In both, a request for the state is answered with what can be claimed,
 * and a claim then names a tier, except the last invite reward, which is asked for by its message
 * number alone. Members pass to f in wire order, so reordering them changes the message.
 */
#pragma once
#include "net/message/claimState.h"

// The one field carries nothing, but it still takes its place in the layout, so this is not the
// same as an Empty message.
struct CG_Invite_ListMessage {
    static constexpr int type = 23000;
    int32_t unused = 0;
    void fields(Fields& f) { f(unused); }
};
struct InviteTier {
    int32_t id = 0;
    ClaimState state{};
    void fields(Fields& f) { f(id, state); }
};
struct ActiveFriend {
    std::string name{}, image{};
    int32_t level = 0, state = 0;  // 1: his award can be claimed
    void fields(Fields& f) { f(name, image, level, state); }
};
struct GC_Invite_ListMessage {  // both lists, as both are asked for in the same way
    static constexpr int type = 23001;
    int32_t invited = 0, active = 0, day = 0;
    std::vector<InviteTier> tiers{};
    std::vector<ActiveFriend> friends{};
    void fields(Fields& f) { f(invited, active, day, tiers, friends); }
};
struct CG_Invite_RewardMessage {
    static constexpr int type = 23002;
    int32_t tier = 0;
    void fields(Fields& f) { f(tier); }
};
struct GC_Invite_RewardMessage {
    static constexpr int type = 23003;
    int32_t tier = 0;
    void fields(Fields& f) { f(tier); }
};
using CG_Last_Invite_RewardMessage = Empty<23009>;
using GC_Last_Invite_RewardMessage = Empty<23010>;

// Calling friends back into the game.
using CG_getInviteActInfosMessage = Empty<6030>;
struct GC_getInviteActInfosMessage {
    static constexpr int type = 6031;
    // A fixed array whose entries are passed one by one: a fifth state would need both a larger
    // array and another argument in fields().
    ClaimState status[4]{};
    void fields(Fields& f) { f(status[0], status[1], status[2], status[3]); }
};
struct CG_getInviteAct_AwardMessage {
    static constexpr int type = 6032;
    int32_t tier = 1;
    void fields(Fields& f) { f(tier); }
};
struct GC_getInviteAct_AwardMessage {
    static constexpr int type = 6033;
    static constexpr int32_t GRANTED = 2;
    // Starts at 0, which is not GRANTED, so a reply that was never filled in does not read as a
    // grant.
    int32_t tier = 0, result = 0;
    void fields(Fields& f) { f(tier, result); }
};
