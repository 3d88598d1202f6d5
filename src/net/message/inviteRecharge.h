#pragma once
#include "net/message/claimState.h"

// A leader buys a pack and invites others to buy theirs. The pages' data come from a side service, see SideInvite.
struct InvitePack {
    static constexpr int32_t LEADER = 10849, INVITED = 10850;  // of shopData
};
using GC_Act_PyramidSelling_BuyMessage = Empty<7067>;

using CG_Act_PyramidSelling_RadioMessage = Empty<7068>;  // the invitation goes to everybody
using GC_Act_PyramidSelling_RadioMessage = Empty<7069>;

using CG_Act_PyramidSelling_LuckMessage = Empty<7070>;
struct GC_Act_PyramidSelling_LuckMessage {
    static constexpr int type = 7071;
    int32_t recharged = 0, needed = 0, invited = 0, gold = 0;
    ClaimState state{};
    std::string text{};
    void fields(Fields& f) { f(recharged, needed, invited, gold, state, text); }
};
using CG_Act_PyramidSelling_Luck_AwardMessage = Empty<7072>;
using GC_Act_PyramidSelling_Luck_AwardMessage = Empty<7073>;

using CG_Act_PyramidSelling_AwardMessage = Empty<7074>;  // for those who were invited
using GC_Act_PyramidSelling_AwardMessage = Empty<7075>;
