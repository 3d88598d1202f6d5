/*
 * Claims the honour award of a ranking by its kind, which is answered without data, and announces
 * the winners. Each Winner carries his own rank, so it need not be derived from his place in the
 * list.
 */
#pragma once
#include "net/wire/message.h"

// The top places of a ranking over all servers.

struct CG_Act_AnminAllSerever_RankHonorAwardMessage {
    static constexpr int type = 7006;
    int32_t kind = 2;
    void fields(Fields& f) { f(kind); }
};
using GC_Act_AnminAllSerever_RankHonorAwardMessage = Empty<7007>;

struct GC_Act_AnminAllSerever_HonorRadioMessage {
    static constexpr int type = 7011;
    struct Winner {
        std::string name{};
        int32_t rank = 0;
        void fields(Fields& f) { f(name, rank); }
    };
    std::vector<Winner> dataList{};
    void fields(Fields& f) { f(dataList); }
};
