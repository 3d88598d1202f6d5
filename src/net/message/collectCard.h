/*
 * Messages of a card event in two periods, each with its own start and end. The opening reply
 * brings the cards, the draws and the state; a draw answers with an item number, and opening the
 * result answers with gold.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The five-blessing cards: first they are drawn, then gold is shared out.

struct BlessingCard {
    int32_t card = 0, num = 0;
    Prize reward{};
    void fields(Fields& f) { f(card, num, reward); }
};
using CG_Act_CollectCard_OpenpanelMessage = Empty<7000>;
struct GC_Act_CollectCard_OpenpanelMessage {
    static constexpr int type = 7001;
    enum State : int32_t { COLLECTING = 1, RESULT, CLAIMED };
    Long start{}, end{}, resultStart{}, resultEnd{};
    int32_t draws1 = 0, draws2 = 0, draws3 = 0;
    std::vector<BlessingCard> cards{};
    // The named states begin at 1, so a state of 0 is none of them and marks a reply that has not
    // been filled.
    int32_t own = 0, collected = 0, state = 0;
    void fields(Fields& f) {
        f(start, end, resultStart, resultEnd, draws1, draws2, draws3, cards, own, collected, state);
    }
};
struct CG_Act_CollectCard_PokerMessage {
    static constexpr int type = 7002;
    int32_t draw = 0;
    void fields(Fields& f) { f(draw); }
};
struct GC_Act_CollectCard_PokerMessage {
    static constexpr int type = 7003;
    int32_t itemNum = 0;
    void fields(Fields& f) { f(itemNum); }
};
using CG_Act_CollectCard_OpenMessage = Empty<7004>;
struct GC_Act_CollectCard_OpenMessage {
    static constexpr int type = 7005;
    int32_t gold = 0;
    void fields(Fields& f) { f(gold); }
};
