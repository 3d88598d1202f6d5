#pragma once
#include "net/message/workShapes.h"

// Heroes, equipment, soul stones and fragments are given up for items.
using CG_LEACH_HEROMessage = AboutIds<13460>;
using GC_LEACH_HEROMessage = GivenUp<13461>;
using CG_LEACH_EQUIPMessage = AboutIds<13462>;
using GC_LEACH_EQUIPMessage = GivenUp<13463>;
using CG_LEACH_HERO_LISTMessage = AboutIds<13464>;  // several at once
using GC_LEACH_HERO_LISTMessage = GivenUp<13465>;
using CG_LEACH_EQUIP_LISTMessage = AboutIds<13466>;
using GC_LEACH_EQUIP_LISTMessage = GivenUp<13467>;

struct CG_LEACH_HeroFragmentMessage {
    static constexpr int type = 13468;
    Long id{};  // a stack; zero: all of the quality
    int32_t quality = 0;
    void fields(Fields& f) { f(id, quality); }
};
using GC_LEACH_HeroFragmentMessage = AboutThings<13469>;

using CG_DOGZ_STONE_INFOSMessage = Empty<13650>;
struct GC_DOGZ_STONE_INFOSMessage {
    static constexpr int type = 13651;
    struct Stack {
        Long id{};
        int32_t code = 0, count = 0;
        void fields(Fields& f) { f(id, code, count); }
    };
    std::vector<Stack> stacks{};
    void fields(Fields& f) { f(stacks); }
};

using CG_DOGZ_STONE_EXTRACTIONMessage = AboutIdAndNumber<13652>;  // a stack, and how many of it
struct GC_DOGZ_STONE_EXTRACTIONMessage {
    static constexpr int type = 13653;
    struct Rest {
        Long id{};
        int32_t count = 0;
        void fields(Fields& f) { f(id, count); }
    };
    std::vector<Rest> left{};
    std::vector<Prize> gained{};
    void fields(Fields& f) { f(left, gained); }
};
