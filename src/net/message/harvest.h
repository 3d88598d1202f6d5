/*
 * Carries two events: the exchange of boss tokens, and thanksgiving with its purchases, awards and
 * cards. The thanksgiving panel comes whole in one answer, partly as text to be split. Buying,
 * claiming and opening a card each send one number and share the template Numbered. Only opening a
 * card is answered with data, namely the gifts, step and states it may have changed.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// After the harvest: the autumn bosses with their tokens, and thanksgiving.

using CG_Food_BossInfoMessage = Empty<5756>;
struct GC_Food_BossInfoMessage {
    static constexpr int type = 5757;
    Long start{}, end{};
    int32_t count1 = 0, count2 = 0, count3 = 0;  // fights left
    void fields(Fields& f) { f(start, end, count1, count2, count3); }
};
using CG_Food_Exchange_InfoMessage = Empty<5758>;
struct GC_Food_Exchange_InfoMessage {
    static constexpr int type = 5759;
    // The position is the tab, counted from 0: tab 1 is item 11460. The ids are not in ascending
    // order, so sorting them would break the match.
    static constexpr int32_t TOKENS[]{11470, 11460, 11480};  // their items, by tab
    struct Held {
        int32_t id = 0, itemId = 0, itemNum = 0;
        void fields(Fields& f) { f(id, itemId, itemNum); }
    };
    std::vector<Held> tokens{};
    void fields(Fields& f) { f(tokens); }
};
struct CG_Food_ExchangeMessage {
    static constexpr int type = 5760;
    int32_t id = 0, count = 1;
    void fields(Fields& f) { f(id, count); }
};
using GC_Food_ExchangeMessage = Empty<5761>;

namespace Thanksgiving {
inline constexpr int32_t VIP_ROWS = 1000, FIRST_ARTICLE = 11047, STEPS = 7;
enum GiftState : int32_t { GREY, ON_SALE, SOLD };
struct Gift {
    Prize prize{};
    int32_t day = 0;
    void fields(Fields& f) { f(prize, day); }
};
// Each Type gives a distinct C++ type with the same layout, so the requests cannot be mixed up
// although they look alike.
template <int Type>
struct Numbered {
    static constexpr int type = Type;
    int32_t number = 0;  // a row of thanksGivingData(), or a day
    void fields(Fields& f) { f(number); }
};
}  // namespace Thanksgiving
using CG_Thanksgiving_InfoMessage = Empty<5340>;
struct GC_Thanksgiving_InfoMessage {
    static constexpr int type = 5341;
    std::string numbers{};  // "3-20-5"
    int32_t count = 0;
    // Split at the semicolons, then at the comma: "2,1" is row 2 with state 1, which is not open,
    // and "1000,0" is row 1000, which is.
    std::string states{};  // "1,0;2,1;...;1000,0": each row with its state, of which 0 is open
    // unused keeps its place in fields(): without it, gifts and what follows would be read one
    // value too early.
    int32_t day = 0, cardState = 0, unused = 0;
    std::vector<Thanksgiving::Gift> gifts{};
    int32_t step = 0, giftState = 0;
    void fields(Fields& f) { f(numbers, count, states, day, cardState, unused, gifts, step, giftState); }
};
using CG_Thanksgiving_BuyMessage = Thanksgiving::Numbered<5342>;
using GC_Thanksgiving_BuyInfoMessage = Empty<5343>;
using CG_Thanksgiving_AwardMessage = Thanksgiving::Numbered<5344>;
using GC_Thanksgiving_AwardMessage = Empty<5345>;
using CG_Act_Thanksgiving_OpenCardMessage = Thanksgiving::Numbered<7048>;
struct GC_Act_Thanksgiving_OpenCardMessage {
    static constexpr int type = 7049;
    int32_t giftState = 0;
    std::vector<Thanksgiving::Gift> gifts{};
    int32_t step = 0, cardState = 0;
    // The order differs from that of GC_Thanksgiving_InfoMessage, where cardState comes before the
    // gifts and giftState last.
    void fields(Fields& f) { f(giftState, gifts, step, cardState); }
};
