#pragma once
#include "net/message/vexilList.h"
#include "net/message/workShapes.h"

// Wearing banners, and the work on them. A stack shares one id; in a reply it has the count that is left of it.
inline constexpr int32_t FIRST_HERO_BANNER = 2000;  // those below stand before a formation

using CG_UpVex_StyleMessage = AboutNumber<10334>;  // the formation; the list of banners answers

struct CG_Wear_VexillumMessage {
    static constexpr int type = 26008;
    Long id{}, replaces{};  // zero: into a free place
    int32_t place = 0, formation = 1;
    void fields(Fields& f) { f(id, replaces, place, formation); }
};
struct GC_Wear_VexillumMessage {
    static constexpr int type = 26009;
    VexilBean worn{};
    std::vector<VexilBean> replaced{};  // one or none
    void fields(Fields& f) { f(worn, replaced); }
};
using CG_Take_VexillumMessage = AboutIdAndNumber<26010>;  // banner, formation
struct GC_Take_VexillumMessage {
    static constexpr int type = 26011;
    VexilBean banner{};
    void fields(Fields& f) { f(banner); }
};

struct CarriedVexil {
    VexilBean banner{};
    Long heroId{};
    void fields(Fields& f) { f(banner, heroId); }
};
using CG_Get_VexHero_ListMessage = Empty<26024>;
struct GC_Get_VexHero_ListMessage {
    static constexpr int type = 26025;
    std::vector<CarriedVexil> worn{};
    std::vector<VexilBean> bag{};
    int32_t maxLv = 0;
    void fields(Fields& f) { f(worn, bag, maxLv); }
};

template <int Type>
struct VexilAndHero {
    static constexpr int type = Type;
    Long id{}, heroId{};
    void fields(Fields& f) { f(id, heroId); }
};
using CG_Wear_VexHeroMessage = VexilAndHero<26034>;
struct GC_Wear_VexHeroMessage {
    static constexpr int type = 26035;
    CarriedVexil worn{};
    VexilBean source{};
    void fields(Fields& f) { f(worn, source); }
};
using CG_TakeOff_VexHeroMessage = VexilAndHero<26036>;
struct GC_TakeOff_VexHeroMessage {
    static constexpr int type = 26037;
    VexilBean banner{};
    Long wornId{};
    void fields(Fields& f) { f(banner, wornId); }
};

// Each kind of work has one pair for the banners of formations and one for those of heroes.
template <int Type>
struct VexilMixed {
    static constexpr int type = Type;
    VexilBean result{}, used{};
    void fields(Fields& f) { f(result, used); }
};
using CG_Synthesis_VexillumMessage = AboutId<26003>;
using GC_Synthesis_VexillumMessage = VexilMixed<26004>;
using CG_Syn_VexHeroMessage = AboutId<26026>;
using GC_Syn_VexHeroMessage = VexilMixed<26027>;

template <int Type>
struct VexilBroken {
    static constexpr int type = Type;
    bool success = false;
    std::vector<Prize> gained{};
    void fields(Fields& f) { f(success, gained); }
};
using CG_Vexillum_excreteOutMessage = AboutIdAndNumber<26016>;  // stack, count
using GC_Vexillum_excreteOutMessage = VexilBroken<26017>;
using CG_Broken_VexHeroMessage = AboutIdAndNumber<26028>;
using GC_Broken_VexHeroMessage = VexilBroken<26029>;

using CG_Vexillum_exchangeMessage = AboutIdAndNumber<26018>;  // stack, the code that it is to become
using GC_Vexillum_exchangeMessage = AboutNumber<26019>;       // 1: success
using CG_Exchage_VexHeroMessage = AboutIdAndNumber<26030>;
using GC_Exchage_VexHeroMessage = AboutNumber<26031>;

using CG_Sell_VexHeroMessage = AboutIdAndNumber<26032>;  // stack, count
using GC_Sell_VexHeroMessage = Empty<26033>;

using CG_Vexillum_combinationMessage = AboutId<26020>;      // with the partner that its row names
using GC_Vexillum_combinationMessage = AboutNumber<26021>;  // 1: success

using CG_VexHero_ClearUpMessage = Empty<26038>;  // joins the stacks of one kind
using GC_VexHero_ClearUpMessage = Empty<26039>;
