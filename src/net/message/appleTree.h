/*
 * Declares the three request and reply pairs of the apple tree, 5201 to 5206: one reads its state,
 * one sends an apple's id, and one takes gold, free or paid.
 */
#pragma once
#include "net/wire/message.h"

using CG_Apple_InfoMessage = Empty<5201>;
struct GC_Apple_InfoMessage {
    static constexpr int type = 5202;
    static constexpr int32_t APPLES = 7;
    enum Status : int32_t { CHOOSING, RIPE, RESTING };
    std::string timeText;
    int32_t status = CHOOSING, appleId = 0;
    int32_t times = 0;  // picks so far
    int32_t totalGold = 0;
    void fields(Fields& f) { f(timeText, status, appleId, times, totalGold); }
};

struct CG_Apple_PutMessage {
    static constexpr int type = 5203;
    // RED is 1 and GREEN 2, so the default appleId 0 names neither.
    enum Apple : int32_t { RED = 1, GREEN };
    int32_t appleId = 0;
    void fields(Fields& f) { f(appleId); }
};
using GC_Apple_PutMessage = Empty<5204>;

struct CG_Apple_GetMessage {
    static constexpr int type = 5205;
    // Counts from 1; a paid pick has to be set, as kind starts at FREE.
    enum Kind : int32_t { FREE = 1, PAID };
    int32_t kind = FREE;
    void fields(Fields& f) { f(kind); }
};
struct GC_Apple_GetMessage {
    static constexpr int type = 5206;
    int32_t goldNum = 0, multiple = 0, totalGold = 0;
    void fields(Fields& f) { f(goldNum, multiple, totalGold); }
};
