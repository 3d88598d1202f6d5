#pragma once
#include "net/message/heroList.h"

// The highest form of heroes, and their skins.
struct GC_Hero_UpGradeMessage {  // heroes that have just reached it
    static constexpr int type = 4671;
    struct Entry {
        Long id;
        int32_t heroCode = 0;
        void fields(Fields& f) { f(id, heroCode); }
    };
    std::vector<Entry> heroList;
    void fields(Fields& f) { f(heroList); }
};

struct CG_Skin_OptMessage {
    static constexpr int type = 3842;
    enum Option { hide = 3, show = 4 };
    Long heroId;
    int32_t skinCode = 0, option = show;
    void fields(Fields& f) { f(heroId, skinCode, option); }
};
struct GC_Skin_OptMessage : HeroSkinBean {
    static constexpr int type = 3843;
};
