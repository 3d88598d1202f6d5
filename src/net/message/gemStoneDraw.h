/*
 * Carries the draws from the stone boxes. The panel answer brings the period, the state of the
 * boxes, the log and the prizes; a draw names its box, whether it is a free one, and a count. Its
 * answer brings the prizes and a log, but no GemStoneBox, so countdown and luck are not renewed by
 * it.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Two treasure boxes of stones.
struct GemStoneBox {
    Long freeCountdown{};              // milliseconds
    int32_t nexLuck = 0, useFree = 0;  // draws until a win is certain; free ones used
    void fields(Fields& f) { f(freeCountdown, nexLuck, useFree); }
};
struct GemStoneDrawn {
    // One log serves both boxes, so each entry has to say which it came from.
    int32_t box = 1;
    std::string name{};
    Prize prize{};
    void fields(Fields& f) { f(box, name, prize); }
};
using CG_Act_OpenGemStone_OpenPanelMessage = Empty<7122>;
struct GC_Act_OpenGemStone_OpenPanelMessage {
    static constexpr int type = 7123;
    Long start{}, end{};
    std::vector<GemStoneBox> boxes{};
    std::vector<GemStoneDrawn> log{};
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(start, end, boxes, log, prizes); }
};
struct CG_Act_OpenGemStoneMessage {
    static constexpr int type = 7124;
    int32_t box = 1;
    bool free = false;
    int32_t count = 1;
    void fields(Fields& f) { f(box, free, count); }
};
struct GC_Act_OpenGemStoneMessage {
    static constexpr int type = 7125;
    std::vector<Prize> prizes{};
    std::vector<GemStoneDrawn> log{};
    void fields(Fields& f) { f(prizes, log); }
};
