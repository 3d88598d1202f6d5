#pragma once
#include "net/message/wheelRecord.h"

// The lucky wheel and the board on which the lord moves. Replies do not tell of which they are: their request does.

struct CG_Wheel_InfoMessage {
    static constexpr int type = 5565;
    enum Kind : int32_t { BOARD, WHEEL };
    int32_t kind = BOARD;
    void fields(Fields& f) { f(kind); }
};
struct GC_Wheel_InfoMessage {
    static constexpr int type = 5566;
    int32_t tries = 0;
    std::vector<WheelRecord> notices{};
    void fields(Fields& f) { f(tries, notices); }
};

struct CG_Wheel_TryMessage {
    static constexpr int type = 5567;
    int32_t count = 1, kind = CG_Wheel_InfoMessage::BOARD;
    void fields(Fields& f) { f(count, kind); }
};
struct GC_Wheel_TryMessage {
    static constexpr int type = 5568;
    int32_t position = 0;         // from 1
    std::vector<Prize> prizes{};  // the client books them
    int32_t tries = 0;
    int32_t bet = 0;  // 1: a bet follows on the board
    void fields(Fields& f) { f(position, prizes, tries, bet); }
};

struct CG_Wheel_HandMessage {
    static constexpr int type = 22105;
    int32_t hand = 1;  // 1 to 3
    void fields(Fields& f) { f(hand); }
};
struct GC_Wheel_HandMessage {
    static constexpr int type = 22106;
    int32_t outcome = 0, ownHand = 0, heroHand = 0;
    void fields(Fields& f) { f(outcome, ownHand, heroHand); }
};
