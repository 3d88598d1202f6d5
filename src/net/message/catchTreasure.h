/*
 * Messages of a catching game: opening its panel brings the plays left, and the rows caught are
 * handed in as one string.
 */
#pragma once
#include "net/wire/message.h"

using CG_OPEN_TREASURE_PANNALMessage = Empty<28021>;

struct GC_OPEN_TREASURE_PANNALMessage {
    static constexpr int type = 28022;
    int32_t playsLeft = 0;
    void fields(Fields& f) { f(playsLeft); }
};

struct CG_GET_AWARDMessage {
    static constexpr int type = 28025;
    std::string ids{};  // of the rows caught, between commas
    void fields(Fields& f) { f(ids); }
};

using GC_GET_AWARDMessage = Empty<28026>;
