#pragma once
#include "net/wire/message.h"

// The cards of tasks whose rows and columns bring gifts. States: 0 not yet, 1 it can be taken, 2 taken.

struct CrossCardSlot {
    static constexpr int32_t WHOLE_CARD = 100, ALL_DAYS = 1000;  // milestones lie above the second
    static constexpr int32_t cell(int32_t row, int32_t column) { return 10 * row + column; }  // both from 1
    static constexpr int32_t ofRow(int32_t row) { return cell(row, 0); }
    static constexpr int32_t ofColumn(int32_t column) { return column; }
    static constexpr int32_t ofDay(int32_t day) { return WHOLE_CARD * day; }
};
struct CrossCardRecord {
    int32_t id = 0;
    int32_t value = 0;  // a cell's progress; the state of a gift or a day
    void fields(Fields& f) { f(id, value); }
};
using CrossCardRecords = std::vector<CrossCardRecord>;

template <int Type>
struct CrossCardClaim {
    static constexpr int type = Type;
    int32_t slot = 0;
    void fields(Fields& f) { f(slot); }
};

using CG_FREELY_OPENPANELMessage = Empty<13580>;
struct GC_FREELY_OPENPANELMessage {
    static constexpr int type = 13581;
    static constexpr int32_t DAYS = 5;
    int32_t day = 0;
    CrossCardRecords days{}, cells{}, gifts{};
    void fields(Fields& f) { f(day, days, cells, gifts); }
};
using CG_FREELY_AWARDMessage = CrossCardClaim<13582>;
using GC_FREELY_AWARDMessage = Empty<13583>;

using CG_BRANKD_OPENPANELMessage = Empty<13590>;
struct GC_BRANKD_OPENPANELMessage {
    static constexpr int type = 13591;
    int32_t daysDone = 0;
    CrossCardRecords cells{}, gifts{};
    void fields(Fields& f) { f(daysDone, cells, gifts); }
};
using CG_BRANKD_AWARDMessage = CrossCardClaim<13592>;
struct GC_BRANKD_AWARDMessage {
    static constexpr int type = 13593;
    int32_t daysDone = 0, slot = 0;
    void fields(Fields& f) { f(daysDone, slot); }
};
