#pragma once
#include "net/wire/message.h"

// Things are exchanged for others. Where a piece of equipment or a gift box is asked for, the player says which.

struct CG_DIEEXCHANGE_OPENPANELMessage {
    static constexpr int type = 13686;
    int32_t tab = 1;
    void fields(Fields& f) { f(tab); }
};
struct FestivalExchangeCount {
    int32_t exchangeId = 0, used = 0;
    void fields(Fields& f) { f(exchangeId, used); }
};
struct GC_DIEEXCHANGE_OPENPANELMessage {
    static constexpr int type = 13681;
    int32_t tab = 1;
    std::vector<FestivalExchangeCount> rows{};
    Long start{}, end{};
    void fields(Fields& f) { f(tab, rows, start, end); }
};

struct CG_DIEEXCHANGE_CHOICE_EQUIPMessage {
    static constexpr int type = 13684;
    enum Kind : int32_t { EQUIPMENT, GIFT_BOX };
    int32_t code = 0, kind = EQUIPMENT;
    void fields(Fields& f) { f(code, kind); }
};
struct GC_DIEEXCHANGE_CHOICE_EQUIPMessage {
    static constexpr int type = 13685;
    struct Piece {
        Long id{};
        int32_t level = 0;
        void fields(Fields& f) { f(id, level); }
    };
    int32_t kind = 0, code = 0;
    std::vector<Piece> pieces{};
    void fields(Fields& f) { f(kind, code, pieces); }
};

struct CG_DIEEXCHANGE {
    static constexpr int type = 13682;
    int32_t exchangeId = 0;
    std::vector<Long> pieces{};  // those chosen, in the order of the costs
    void fields(Fields& f) { f(exchangeId, pieces); }
};
using GC_DIEEXCHANGEMessage = Empty<13683>;
