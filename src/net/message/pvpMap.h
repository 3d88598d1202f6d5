/*
 * Lists the players on the map and asks for a batch of fights against one of them, named by uid.
 * The batch reply does not repeat that uid or the number of fights asked for, so the sender must
 * keep both.
 */
#pragma once
#include "net/wire/message.h"

// The map on which players challenge each other.
struct PvpMapUserBean {
    std::string image{}, name{};
    int32_t lv = 0, win = 0, lose = 0;
    Long uid{};
    int32_t roleId = 0, vipLv = 0;
    int32_t bluelv = 0, isyearblue = 0, yellowLv = 0;
    // This order differs from the declaration: uid is declared sixth but passed first, and image
    // comes after vipLv. Rearranging the members is harmless, rearranging this list is not.
    void fields(Fields& f) { f(uid, roleId, name, lv, vipLv, image, win, lose, bluelv, isyearblue, yellowLv); }
};
using CG_PVP_Map_ListMessage = Empty<27000>;
struct GC_PVP_Map_ListMessage {
    static constexpr int type = 27001;
    int32_t win = 0, lose = 0;
    std::vector<PvpMapUserBean> players{};
    void fields(Fields& f) { f(win, lose, players); }
};

// Many fights at once, of which only the sum is told.
struct CG_PVP_FastFightMessage {
    static constexpr int type = 27006;
    Long uid{};
    int32_t pvpOrder = 0;  // how many
    void fields(Fields& f) { f(uid, pvpOrder); }
};
struct GC_PVP_FastFightMessage {
    static constexpr int type = 27007;
    struct Card {
        int32_t pokerId = 0, poker = 0;
        void fields(Fields& f) { f(pokerId, poker); }
    };
    int32_t iswin = 0, win = 0, lose = 0;
    Long silvers{};
    int32_t exploits = 0;
    Long nowExp{};
    int32_t addExp = 0, nowLv = 0, multiple = 1;
    std::vector<Card> cards{};
    void fields(Fields& f) { f(iswin, win, lose, silvers, exploits, nowExp, addExp, nowLv, multiple, cards); }
};
