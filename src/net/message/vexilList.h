#pragma once
#include "net/wire/message.h"

// The banners of a player. Several screens ask for them; each takes the answer while it is shown.
struct CG_Get_Vexillum_ListMessage {
    static constexpr int type = 26001;
    std::string name{};  // or
    Long uid{};
    void fields(Fields& f) { f(name, uid); }
};
struct VexilBean {
    Long id{};
    int32_t codeId = 0, num = 1, place = 0;
    void fields(Fields& f) { f(id, codeId, num, place); }
};
struct GC_Get_Vexillum_ListMessage {
    static constexpr int type = 26002;
    std::vector<VexilBean> worn{}, bag{};  // of others only the first
    int32_t maxLv = 0, refresh = 0;
    void fields(Fields& f) { f(worn, bag, maxLv, refresh); }
};
