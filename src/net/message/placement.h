#pragma once
#include "net/message/homeMap.h"

// Towers and heroes on build cells. Four kinds of maps ask and answer alike under ids of their own; the special copy
// names its map first, and two replies bring their result last.
struct TowerBuilt : TowerPlace {
    Long heroId;  // who came with it; 0: nobody
    void fields(Fields& f) {
        TowerPlace::fields(f);
        f(heroId);
    }
};
struct CellAt {
    int32_t xIndex = 0, yIndex = 0;
    void fields(Fields& f) { f(xIndex, yIndex); }
};

template <int Type, class Layout>
struct Placement : Layout {
    static constexpr int type = Type;
};
template <int Type, class Layout>
struct CopyPlacement : Layout {
    static constexpr int type = Type;
    int32_t mapId = 0;
    void fields(Fields& f) {
        f(mapId);
        Layout::fields(f);
    }
};
template <int Type>
struct LateResult : TowerPlace {
    static constexpr int type = Type;
    static constexpr bool hasResult = false;
    int32_t feedback = SUCCESS;
    void fields(Fields& f) {
        TowerPlace::fields(f);
        f(feedback);
    }
};

using GCInserHeroMessage = Placement<10304, HeroPlace>;
using GC_DieWarInserHeroMessage = Placement<4005, HeroPlace>;
using GC_HiddenMap_InserHeroMessage = Placement<4104, HeroPlace>;
using GC_SpecialCopy_InserHeroMessage = CopyPlacement<5111, HeroPlace>;

using GCInsertTowerMessage = Placement<10308, TowerBuilt>;
using GC_DieWarInsertTowerMessage = Placement<4009, TowerBuilt>;
using GC_HiddenMap_InsertTowerMessage = Placement<4108, TowerBuilt>;
using GC_SpecialCopy_InsertTowerMessage = CopyPlacement<5115, TowerBuilt>;

using GCRemoveHeroMessage = Placement<10306, HeroPlace>;
using GC_DieWarRemoveHeroMessage = Placement<4007, HeroPlace>;
using GC_HiddenMap_RemoveHeroMessage = Placement<4106, HeroPlace>;
using GC_SpecialCopy_RemoveHeroMessage = CopyPlacement<5113, CellAt>;

using GCRemoveTowerMessage = Placement<10310, TowerPlace>;
using GC_DieWarRemoveTowerMessage = Placement<4011, TowerPlace>;
using GC_HiddenMap_RemoveTowerMessage = LateResult<4110>;
using GC_SpecialCopy_RemoveTowerMessage = CopyPlacement<5117, CellAt>;

using GCTransformTowerMessage = Placement<10312, TowerPlace>;
using GC_DieWarTransformTowerMessage = LateResult<4013>;
using GC_HiddenMap_TransformTowerMessage = Placement<4112, TowerPlace>;
using GC_SpecialCopy_TransformTowerMessage = CopyPlacement<5119, TowerPlace>;

// The requests, by what they ask for. On the special copy a hero is sent away and a tower removed by the cell alone.
struct PlacementIds {
    int home, dieWar, hiddenMap, specialCopy;
};
inline constexpr PlacementIds INSERT_HERO{10303, 4004, 4103, 5110}, INSERT_TOWER{10307, 4008, 4107, 5114},
    REMOVE_HERO{10305, 4006, 4105, 5112}, REMOVE_TOWER{10309, 4010, 4109, 5116},
    TRANSFORM_TOWER{10311, 4012, 4111, 5118};

// Every idle hero at once, or nobody any more.
struct CGInsertManyTowerMessage {
    static constexpr int type = 10339;
    struct Entry {
        Long heroId;
        int32_t xIndex = 0, yIndex = 0, heroCode = 0, towerCode = 0;
        void fields(Fields& f) { f(heroId, xIndex, yIndex, heroCode, towerCode); }
    };
    std::vector<Entry> towers;
    void fields(Fields& f) { f(towers); }
};
struct GCInsertManyTowerMessage {
    static constexpr int type = 10340;
    struct Entry {
        Long heroId;
        int32_t towerCode = 0, xIndex = 0, yIndex = 0;
        void fields(Fields& f) { f(heroId, towerCode, xIndex, yIndex); }
    };
    std::vector<Entry> towers;
    void fields(Fields& f) { f(towers); }
};
using CG_RemoveAllTowersMessage = Empty<10342>;
using GC_RemoveAllTowersMessage = Empty<10343>;
