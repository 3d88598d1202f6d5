#pragma once
#include "net/wire/message.h"

// One line of chat. The player may write to WORLD, COUNTRY and PERSONAL.
struct ChatMessage {
    enum Channel : int32_t { SYSTEM = 1, WORLD, LEGION, PERSONAL, COUNTRY };  // the last: all of this server
    int32_t type = SYSTEM;
    std::string src{};  // who wrote it; of one that goes out: whom it is for
    std::string text{}, vipLevel{};
    void fields(Fields& f) { f(type, src, text, vipLevel); }
};

using CG_ChatPullMesMessage = Empty<32697>;
struct GC_ChatPullMesMessage {  // what is new for this player, oldest first
    static constexpr int type = 32696;
    std::vector<ChatMessage> lines;
    void fields(Fields& f) { f(lines); }
};

struct CG_ChatSendMesMessage {
    static constexpr int type = 32699;
    int32_t channel = ChatMessage::WORLD;
    std::string toPlayer{}, mes{};
    void fields(Fields& f) { f(channel, toPlayer, mes); }
};
using GC_ChatSendMesMessage = Empty<32698>;
