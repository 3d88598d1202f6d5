#pragma once
#include "net/message/sendGifts.h"

// What giving has brought a player, and what others have given him.
struct GiftLove {
    static constexpr const char* name = "giftLove";
    int32_t love = 0;
    std::vector<SendGiftsRecord> received;
    void fields(Fields& f) { f(love, received); }
};
