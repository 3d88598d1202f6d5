#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Refining a piece of equipment by one step, and breaking up all pieces of some qualities.
struct CG_Refinement_EquipMessage {
    static constexpr int type = 10532;
    Long id{};
    void fields(Fields& f) { f(id); }
};
struct GC_Refinement_EquipMessage {
    static constexpr int type = 10533;
    Long id{};
    int32_t jingLianTime = 0, unused = 0, stones = 0;
    void fields(Fields& f) { f(id, jingLianTime, unused, stones); }
};

using CG_Get_Refine_ItemMessage = Empty<10534>;
struct GC_Get_Refine_ItemMessage {
    static constexpr int type = 10535;
    int32_t stones = 0;
    void fields(Fields& f) { f(stones); }
};

struct CG_Split_Fast_EquipMessage {
    static constexpr int type = 10540;
    std::string qualities{};  // joined by ","
    std::string password{};   // of the security lock
    int32_t mode = 2;
    void fields(Fields& f) { f(qualities, password, mode); }
};
struct GC_Split_Fast_EquipMessage {
    static constexpr int type = 10541;
    std::vector<Long> broken{};
    std::vector<Prize> gained{};
    void fields(Fields& f) { f(broken, gained); }
};
