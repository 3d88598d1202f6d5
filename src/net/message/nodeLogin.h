#pragma once
#include "net/wire/message.h"

// Says who speaks on a socket; whatever follows counts for this player.
struct CG_MSG_NODE_LOGIN_REVMessage {
    static constexpr int type = 98;
    Long uid;
    void fields(Fields& f) { f(uid); }
};
using GC_MSG_NODE_LOGIN_RESPONSEMessage = Empty<99>;
