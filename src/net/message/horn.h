#pragma once
#include "net/wire/message.h"

// What is called out to all players: by themselves with a horn, by activities and by the operator.
struct HornLine {
    std::string name{}, text{};  // the caller's name; "": nobody in particular
    void fields(Fields& f) { f(name, text); }
};
template <int Type>
struct HornList {
    static constexpr int type = Type;
    std::vector<HornLine> lines;
    void fields(Fields& f) { f(lines); }
};
using CG_Get_Horn_ListMessage = Empty<23006>;
using GC_Get_Horn_ListMessage = HornList<23007>;
using CG_Get_Barrage_Horn_ListMessage = Empty<23017>;
using GC_Get_Barrage_Horn_ListMessage = HornList<23018>;
using CG_Activity_Horn_ListMessage = Empty<11226>;
using GC_Activity_Horn_ListMessage = HornList<11227>;
using CG_Sys_Horn_ListMessage = Empty<23011>;
using GC_Sys_Horn_ListMessage = HornList<23012>;
using CG_Egg_PublicAwardMessage = Empty<5406>;
using GC_Egg_PublicAwardMessage = HornList<5407>;  // what others have won
