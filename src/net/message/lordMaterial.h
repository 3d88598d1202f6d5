#pragma once
#include "net/wire/message.h"

// What the lord's five elements are refined with.
using CG_Material_ListMessage = Empty<19037>;
struct GC_Material_ListMessage {
    static constexpr int type = 19038;
    static constexpr bool hasResult = false;
    struct Stack {
        Long id{};
        int32_t itemId = 0, num = 0;
        int32_t place = 0;  // 1 bag, 2 temporary bag
        Long time{};        // when it is gone, as `timeNow`
        void fields(Fields& f) { f(id, itemId, num, place, time); }
    };
    int32_t openNum = 0;
    Long timeNow{};  // milliseconds
    std::vector<Stack> arr{};
    void fields(Fields& f) { f(openNum, timeNow, arr); }
};

struct CG_Ti_Lian_StartMessage {
    static constexpr int type = 19042;
    Long id{};
    int32_t count = 1;
    void fields(Fields& f) { f(id, count); }
};
using GC_Ti_Lian_StartMessage = Empty<19041>;
