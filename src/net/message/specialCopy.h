#pragma once
#include "net/message/warEnd.h"

// The special copies: battles against time on maps of their own. How towers are placed there stands in placement.h.
struct CG_SpecialCopy_OpenPanelMessage {
    static constexpr int type = 5122;
    int32_t kind = 0;  // curType of DuplicateData
    void fields(Fields& f) { f(kind); }
};
struct GC_SpecialCopy_OpenPanelMessage {
    static constexpr int type = 5123;
    int32_t free = 0, freeMax = 0, paid = 0, paidMax = 0;  // attempts left today
    void fields(Fields& f) { f(free, freeMax, paid, paidMax); }
};

struct CG_SpecialCopy_MapMessage {
    static constexpr int type = 5124;
    int32_t mapId = 0;
    void fields(Fields& f) { f(mapId); }
};
struct GC_SpecialCopy_MapMessage : MapBean {  // for a wave it names how many copies may still be played
    static constexpr int type = 5125;
};

struct CG_SpecialCopyStartMessage {
    static constexpr int type = 5126;
    int32_t mapId = 0;
    void fields(Fields& f) { f(mapId); }
};
struct GC_SpecialCopyStartMessage {
    static constexpr int type = 5127;
    struct Tool {
        int32_t itemId = 0, itemNum = 0;
        void fields(Fields& f) { f(itemId, itemNum); }
    };
    int32_t mapId = 0, warRan = 0;  // the number of this battle
    std::vector<Tool> tools{};      // that the player has for its skills
    void fields(Fields& f) { f(mapId, warRan, tools); }
};

struct CG_SpecialCopy_USEITEMMessage {
    static constexpr int type = 5130;
    int32_t mapId = 0, itemId = 0;
    void fields(Fields& f) { f(mapId, itemId); }
};
using GC_SpecialCopy_USEITEMMessage = Empty<5131>;

struct CG_SpecialCopy_EndMessage {
    static constexpr int type = 5120;
    int32_t result = 0;  // winNum or loseNum of GlobalVarData
    int32_t warRan = 0, mapId = 0;
    std::string note{};  // always empty
    std::vector<FightingHero> heroes;
    std::vector<FightingTower> towers;
    std::vector<KilledMonster> monsters;
    void fields(Fields& f) { f(result, warRan, mapId, note, heroes, towers, monsters); }
};
struct GC_SpecialCopy_EndMessage {
    static constexpr int type = 5121;
    struct Earned : Prize {  // for all monsters of a kind
        int32_t monsterId = 0, count = 0;
        void fields(Fields& f) {
            f(monsterId, count);
            Prize::fields(f);
        }
    };
    int32_t mapCode = 0;
    std::vector<Earned> normalPrizeList{}, specialPrizeList{};
    std::vector<Prize> alllPrizeList{};
    void fields(Fields& f) { f(mapCode, normalPrizeList, specialPrizeList, alllPrizeList); }
};
