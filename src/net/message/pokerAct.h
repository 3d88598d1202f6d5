/*
 * Two requests, one empty and one with an index, share the reply 5537, so its type alone does not
 * tell which of them was sent. The change request 5539 has a reply of its own. In each struct the
 * list in fields, not the declaration, sets the order of the values.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The table of thirty cards.

struct PokerWinner {
    std::string roleName{};
    Prize prize{};
    void fields(Fields& f) { f(roleName, prize); }
};
struct PokerPlace {
    int32_t pos = 0;  // from 1
    Prize prize{};
    void fields(Fields& f) { f(pos, prize); }
};
using CG_PokerAct_InfoMessage = Empty<5536>;
struct CG_PokerAct_OpenMessage {
    static constexpr int type = 5538;
    int32_t index = 1;
    void fields(Fields& f) { f(index); }
};
// rewards and opened have the same element type, so swapping them in fields would still compile
// and would mix up the two lists.
struct GC_PokerAct_InfoMessage {  // answers both
    static constexpr int type = 5537;
    std::vector<PokerWinner> winners{};
    std::vector<PokerPlace> rewards{}, opened{};
    int32_t openings = 0, silver = 0, coins = 0;
    void fields(Fields& f) { f(winners, rewards, opened, openings, silver, coins); }
};

struct CG_PokerAct_ChangeMessage {
    static constexpr int type = 5539;
    int32_t id = 0;  // of pokerActData
    void fields(Fields& f) { f(id); }
};
struct GC_PokerAct_ChangeMessage {
    static constexpr int type = 5540;
    int32_t coins = 0;
    void fields(Fields& f) { f(coins); }
};
