/*
 * Carries a board game: the panel, the dice, a game of gestures, the claims of mission and favor
 * rewards and a buff. The panel reply restores the whole state of a board, while the later replies
 * bring single changes. Claimed rewards travel as text, not as lists, so they have to be split
 * before use.
 */
#pragma once
#include "net/wire/message.h"

struct CG_MONOPOLY_OPENPANELMessage {
    static constexpr int type = 19100;
    int32_t boardType = 0;
    void fields(Fields& f) { f(boardType); }
};

struct GC_MONOPOLY_OPENPANELMessage {
    static constexpr int type = 19101;
    int32_t position = 0, usedRolls = 0;
    // With missions 1 and 4 claimed the text is "1,4". Look for whole entries and not for a
    // substring, or 1 would also be found in "12".
    std::string missions{};  // those claimed, between commas
    int32_t favor = 0;
    // The offset keeps the two kinds apart: row 2 of the final reward is 102 and cannot be taken
    // for the second of the ordinary ones.
    std::string favorRewards{};  // 1 to 4, and 100 + the row of the final one
    std::string landed{};        // rows of the board; "_" follows one that paid double
    int32_t extraRolls = 0, doubleRewards = 0, doubleSteps = 0, boardType = 0, bets = 0;
    void fields(Fields& f) {
        f(position, usedRolls, missions, favor, favorRewards, landed, extraRolls, doubleRewards, doubleSteps, boardType,
          bets);
    }
};

struct CG_MONOPOLY_DICEMessage {
    static constexpr int type = 19102;
    int32_t board = 0;
    void fields(Fields& f) { f(board); }
};

struct GC_MONOPOLY_DICEMessage {
    static constexpr int type = 19103;
    int32_t steps = 0;
    // The two parts add up, so 3 is a paid roll with doubled rewards and 1 a free one with them.
    // Testing flag & 2 tells whether it was paid, flag & 1 whether it doubled.
    int32_t flag = 0;  // 0 a free roll, 2 a paid one; 1 more with doubled rewards
    Long giftBox{};    // in the bag; 0: none
    void fields(Fields& f) { f(steps, flag, giftBox); }
};

struct CG_MONOPOLY_HANDMessage {
    static constexpr int type = 19104;
    int32_t gesture = 0;
    void fields(Fields& f) { f(gesture); }
};

struct GC_MONOPOLY_HANDMessage {
    static constexpr int type = 19105;
    // Both gestures come back with the outcome, so the round can be shown from the reply alone.
    int32_t outcome = 0, own = 0, heros = 0;
    void fields(Fields& f) { f(outcome, own, heros); }
};

struct CG_MONOPOLY_AWARD_PASSMessage {
    static constexpr int type = 19106;
    int32_t mission = 0;
    void fields(Fields& f) { f(mission); }
};

struct GC_MONOPOLY_AWARD_PASSMessage {
    static constexpr int type = 19107;
    std::string missions{};
    void fields(Fields& f) { f(missions); }
};

struct CG_MONOPOLY_AWARD_GOODMessage {
    static constexpr int type = 19108;
    int32_t reward = 0;
    void fields(Fields& f) { f(reward); }
};

struct GC_MONOPOLY_AWARD_GOODMessage {
    static constexpr int type = 19109;
    std::string favorRewards{};
    void fields(Fields& f) { f(favorRewards); }
};

using CG_MONOPOLY_ADD_BUFFMessage = Empty<19110>;

struct GC_MONOPOLY_ADD_BUFFMessage {
    static constexpr int type = 19111;
    int32_t unread = 0;
    void fields(Fields& f) { f(unread); }
};
