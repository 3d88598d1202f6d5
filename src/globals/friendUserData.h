#pragma once
#include "base/long.h"

// The player whose home arrived last.
struct FriendUserDataState {
    Long uId;
    int npcDropNum = 0;  // gifts that his townspeople still carry
};
inline FriendUserDataState FriendUserData;
