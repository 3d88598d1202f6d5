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
using GC_Get_Horn_ListMessage = HornList<23007>;
using GC_Get_Barrage_Horn_ListMessage = HornList<23018>;
using GC_Activity_Horn_ListMessage = HornList<11227>;
using GC_Sys_Horn_ListMessage = HornList<23012>;
using GC_Egg_PublicAwardMessage = HornList<5407>;  // what others have won
