#pragma once
#include "net/wire/message.h"

// The lord as he stands: his grade and figure, and the skills of his tower.
using CG_Main_Role_DataMessage = Empty<19020>;
struct GC_Main_Role_DataMessage {  // refused for a player who has no lord
    static constexpr int type = 19021;
    int32_t roleId = 1;  // the grade
    int32_t curXingXiangId = 0, curSkillId = 0;
    int32_t firstAoYi = 0, secondAoYi = 0;  // 0: an empty slot
    void fields(Fields& f) { f(roleId, curXingXiangId, curSkillId, firstAoYi, secondAoYi); }
};

// The figures that he may take on.
using CG_Xing_Xiang_Open_ListMessage = Empty<19024>;
struct GC_Xing_Xiang_Open_ListMessage {
    static constexpr int type = 19025;
    struct Figure {
        int32_t code = 0;
        int32_t time = 0;  // seconds that he keeps it; 0: for good
        void fields(Fields& f) { f(code, time); }
    };
    std::vector<Figure> figures{};
    void fields(Fields& f) { f(figures); }
};
