#pragma once

// What the reply to a request that several screens send is to lead to. Set right before the request.
struct ReplyModesState {
    bool openVipPanel = false;
    int vipGiftType = 0;  // for whom a membership is to be bought, see buyMembership()
};
inline ReplyModesState ReplyModes;
