/*
 * Lists the events of one kind, with the current one beside the rows, and finishes a single event
 * by its kind and id.
 */
#pragma once
#include "net/wire/message.h"

// The tavern's chains of events: five for each of three heroes, then their prizes and the final one.

struct LinkEvent {
    enum Kind : int32_t { STAR = 1, PRIZE };
    // The values run 0, 1, 2 and then 5, so a status cannot index a table of four entries.
    enum Status : int32_t { LOCKED, OPEN, DONE, CLAIMABLE = 5 };
    int32_t eventType = STAR, eventid = 0, typeCode = 0, status = LOCKED;
    void fields(Fields& f) { f(eventType, eventid, typeCode, status); }
};
struct CG_EventLink_GetListMessage {
    static constexpr int type = 26120;
    int32_t kind = 1;
    void fields(Fields& f) { f(kind); }
};
struct GC_EventLink_GetListMessage {
    static constexpr int type = 26121;
    int32_t eventType = 0, curEventId = 0, curTypeCode = 0;
    std::vector<LinkEvent> eventList{};
    void fields(Fields& f) { f(eventType, curEventId, curTypeCode, eventList); }
};

struct CG_EventLink_FinishMessage {
    static constexpr int type = 26122;
    int32_t eventType = LinkEvent::PRIZE, eventid = 0;
    void fields(Fields& f) { f(eventType, eventid); }
};
struct GC_EventLink_FinishMessage {
    static constexpr int type = 26123;
    // The kind is not sent back; whoever needs it has to remember it from the request.
    int32_t eventid = 0;
    void fields(Fields& f) { f(eventid); }
};
