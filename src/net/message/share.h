/*
 * Lays out three reports and their replies, each reply numbered one above its request. The two
 * share reports send the same fields in the same order and differ only in type. Their replies give
 * shareId back, so an answer can be matched to its report.
 */
#pragma once
#include "net/wire/message.h"

// What a hosting page reports: a share made, a trial share, a reminder set.
struct CG_Share_InfoMessage {
    static constexpr int type = 23013;
    int32_t shareId = 0, platform = 0;
    void fields(Fields& f) { f(shareId, platform); }
};
struct GC_Share_InfoMessage {
    static constexpr int type = 23014;
    int32_t shareId = 0;
    void fields(Fields& f) { f(shareId); }
};

struct CG_TryPlayShareMessage {
    static constexpr int type = 23015;
    int32_t shareId = 0, platform = 0;
    void fields(Fields& f) { f(shareId, platform); }
};
struct GC_TryPlayShareMessage {
    static constexpr int type = 23016;
    static constexpr bool hasResult = false;
    int32_t shareId = 0, silver = 0;
    void fields(Fields& f) { f(shareId, silver); }
};

struct CG_Alarm_ClockMessage {
    static constexpr int type = 11228;
    int32_t value = 0;
    void fields(Fields& f) { f(value); }
};
using GC_Alarm_ClockMessage = Empty<11229>;
