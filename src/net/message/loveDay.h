/*
 * Carries the exchanges by which a player looks up another, sends, accepts or refuses letters, and
 * then plays as one of a pair, with shared tasks, tiers, a shop and a boss. The open request has
 * two panel replies, one of them for players already bound. Two of the requests change their
 * length with their kind, so there the kind must be passed before anything that depends on it.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The lovers' day: letters bind two players, who then have tasks and rewards together.

using CG_Act_Love_Bind_OpenPanelMessage = Empty<7144>;
struct GC_Act_Love_Bind_OpenPanelMessage {
    static constexpr int type = 7145;
    static constexpr int32_t BOUGHT = 2;
    Long start{}, end{};
    int32_t shopId = 0, buyState = 0, newLetters = 0;
    void fields(Fields& f) { f(start, end, shopId, buyState, newLetters); }
};
struct LoveDayTier {
    int32_t code = 0, status = 0;
    void fields(Fields& f) { f(code, status); }
};
struct GC_Act_Love_Bind_OpenPanel2Message {
    static constexpr int type = 7147;
    // Names 7144 as the request this answers, because the number next to that request, 7145,
    // already belongs to the panel for unbound players.
    static constexpr int answers = CG_Act_Love_Bind_OpenPanelMessage::type;  // for one who is bound already
    enum Task { RETURN_GIFT, BOSS, SHOP };
    enum Status : int32_t { OPEN, READY, DONE };
    static constexpr int32_t GIVER = 0;  // the role that buys the return gift
    Long start{}, end{};
    int32_t love = 0;
    std::string left{}, right{};
    std::vector<int32_t> tasks{};
    std::vector<LoveDayTier> tiers{};
    int32_t role = 0, shopId = 0;
    void fields(Fields& f) { f(start, end, love, left, right, tasks, tiers, role, shopId); }
};
struct CG_Act_Love_Bind_FriendMessage {
    static constexpr int type = 7148;
    // LOOK_UP is 1 and SEND is 2. The default kind of 0 is neither, so the sender has to set it.
    enum Kind : int32_t { LOOK_UP = 1, SEND };
    int32_t kind = 0;
    std::string playerId{}, letter{};
    void fields(Fields& f) { f(kind, playerId, letter); }
};
struct GC_Act_Love_Bind_FriendMessage {
    static constexpr int type = 7149;
    int32_t found = 0;  // 0: nobody; a look-up tells 1, a letter perhaps another number
    std::string name{};
    int32_t level = 0;
    void fields(Fields& f) { f(found, name, level); }
};
struct LoveLetter {
    int32_t book = 0;
    Long uidOther{};
    std::string name{};
    void fields(Fields& f) { f(book, uidOther, name); }
};
using CG_Act_Love_Bind_BookMessage = Empty<7150>;
struct GC_Act_Love_Bind_BookMessage {
    static constexpr int type = 7151;
    std::vector<LoveLetter> letters{};
    void fields(Fields& f) { f(letters); }
};
struct CG_Act_Love_Bind_Book_OptMessage {
    static constexpr int type = 7152;
    // The values run from 1 to 3. The sender is passed with every kind, REFUSE_ALL included, so
    // the layout does not vary here.
    enum Kind : int32_t { ACCEPT = 1, REFUSE, REFUSE_ALL };
    int32_t kind = 0;
    std::string sender{};
    void fields(Fields& f) { f(kind, sender); }
};
using GC_Act_Love_Bind_Book_OptMessage = Empty<7153>;
struct CG_Act_Love_Bind_AwardMessage {
    static constexpr int type = 7154;
    enum Kind : int32_t { TIER = 1, RETURN_GIFT };
    int32_t kind = 0, tier = 0;
    // The tier is passed for TIER alone: kind 1 with tier 3 passes 1 and then 3, while kind 2
    // passes just 2. The test looks at kind as it stands after f(kind), so the two steps cannot
    // change places.
    void fields(Fields& f) {
        f(kind);
        if (kind == TIER) f(tier);
    }
};
using GC_Act_Love_Bind_AwardMessage = Empty<7155>;
struct LoveDayGoods {
    int32_t code = 0, bought = 0;
    void fields(Fields& f) { f(code, bought); }
};
using CG_Act_Love_Bind_ShopMessage = Empty<7156>;
struct GC_Act_Love_Bind_ShopMessage {
    static constexpr int type = 7157;
    std::vector<LoveDayGoods> goods{};
    void fields(Fields& f) { f(goods); }
};
struct LoveDayAttack {
    int32_t win = 0;
    std::string name{};
    int32_t hurt = 0;
    void fields(Fields& f) { f(win, name, hurt); }
};
using CG_Act_Love_Bind_BossMessage = Empty<7158>;
struct GC_Act_Love_Bind_BossMessage {
    static constexpr int type = 7159;
    int32_t percent = 0;
    std::vector<LoveDayAttack> attacks{};
    int32_t left = 0;
    void fields(Fields& f) { f(percent, attacks, left); }
};
struct CG_Act_Love_Bind_OptMessage {
    static constexpr int type = 7160;
    enum Kind : int32_t { BUY = 1, ATTACK };
    int32_t kind = 0, code = 0;
    // As with the awards, the second number depends on the first: BUY with code 5 passes 1 and
    // then 5, and ATTACK passes just 2. A code set for an attack is left out.
    void fields(Fields& f) {
        f(kind);
        if (kind == BUY) f(code);
    }
};
using GC_Act_Love_Bind_OptMessage = Empty<7161>;
