#pragma once
#include <array>
#include <cstdint>
#include <limits>

#include "base/launch.h"

// When features open, and the codes that heroes, places and records go by.
struct ConstantTypeState {
    // Opening waves: offered once the player's best wave reaches them.
    static constexpr int32_t NEW_GUIDE_END_WAVE = 5, ARENA_WAVE = 122, DAILY_ACTIVE_WAVE = 201;
    static constexpr int32_t SUPER_BOSS_OPEN_WAVE = 301, WUXING_OPEN_WAVE = 303, COLLECTIONSTONE_WAVE = 303;
    static constexpr int32_t MSWAR_OPEN_WAVE = 401, EXTRACT_OPEN_WAVE = 402, BOSS_BATTLE_WAVE = 502;
    static constexpr int32_t HORSE_OPEN_WAVE = 602, HORSE_RACE_WAVE = 802;
    static constexpr int32_t zhuGongShowWave = 201;
    static int32_t zhuGongOpenWave() {
        return Launch.platform == Platform::XIN_MA ? std::numeric_limits<int32_t>::max() : 302;
    }
    int32_t arena_advance_wave = 1201;  // replaced by the global constants table

    // Opening levels.
    static constexpr int32_t CHAT_OPEN_LVL = 0, UNION_WAR_OPEN_LV = 30, FARM_OPEN_LV = 30, STONE_OPEN_LV1 = 60;
    static constexpr int32_t JEWELRY_OPEN_LV = 60, PET_OPEN_LV = 80, STONE_OPEN_LV2 = 80, SOLDIER_OPEN_LV = 100;
    static constexpr int32_t ARTIFACT_OPEN_LV = 100, CANON_OPEN_LV = 100, HOLYEQUIP_OPEN_LV = 100;
    static constexpr int32_t FENGHUO_OPEN_LV = 100, FAMILY_OPEN_LV = 100;

    int32_t heroTowerMaxFloor = 50;  // raised by the table of the tower's bosses

    static constexpr int32_t ZHU_GONG_ID = 1, AOYI2_OPEN_ID = 1;
    static constexpr int32_t WU_XING_JIN = 11, WU_XING_MU = 12, WU_XING_SHUI = 13;  // metal, wood, water
    static constexpr int32_t WU_XING_HUO = 14, WU_XING_TU = 15, WU_XING_AN = 16;    // fire, earth, dark
    static constexpr int32_t EQUIP_PLACE_BEIBAO = 1, EQUIP_TEMP_BAG = 2;            // bag, temporary bag
    static constexpr int32_t EQUIP_ON_HERO = 3, EQUIP_PLACE_ZHUGONG = 4;            // worn by a hero, by the lord
    static constexpr int32_t MATERIAL_TYPE_ZHUANGBEI = 1, MATERIAL_TYPE_DAOJU = 3;  // equipment, item
    static constexpr int32_t ACTIVITY_TENPAY = 1014, ACTIVITY_ADD_PANEL = 1015, ACTIVITY_QQ_RED = 1016;

    // Kinds of cooldown, as the speed-up request names them.
    static constexpr int32_t CD_UP_TYPE_TU_FEI = 1;             // training
    static constexpr int32_t CD_UP_TYPE_QIANG_HUA = 2;          // equipment strengthening
    static constexpr int32_t CD_UP_TYPE_ZHENG_SHOU = 4;         // tax
    static constexpr int32_t CD_UP_TYPE_JING_JI = 5;            // arena
    static constexpr int32_t CD_UP_TYPE_ZHUGONG_QIANG_HUA = 7;  // lord equipment strengthening
    static constexpr int32_t CD_UP_TYPE_CITYBATTLE = 13, CD_UP_TYPE_CITYLOOK = 14;

    // Kinds of guild records.
    static constexpr int32_t UNION_GONG_XIAN = 1;          // contribution
    static constexpr int32_t UNION_SHENG_ZHI = 2;          // promotion
    static constexpr int32_t UNION_SHENG_JI = 3;           // guild level-up
    static constexpr int32_t UNION_KUO_ZHAO = 4;           // expansion
    static constexpr int32_t UNION_QU_DAI_TUAN_ZHANG = 5;  // leader replaced
    static constexpr int32_t UNION_ZHUAN_LANG = 6;         // leadership transferred
    static constexpr int32_t UNION_KE_JI = 7;              // technology
    static constexpr int32_t UNION_WAR_WIN = 8, UNION_WAR_LOSE = 9;
    static constexpr int32_t UNION_TI_REN = 10, UNION_TUI_CHU = 11;  // expelled, left
    static constexpr int32_t UNION_TUI_JIAN = 12;                    // recommendation

    // Heroes whose tower figure comes in a package of its own.
    static constexpr std::array<int32_t, 97> SUPER_HERO_CODE_ARR{
        129004, 129006, 129104, 129204, 144004, 144007, 144020, 146001, 146004, 146007, 146020, 148004, 148007, 148020,
        154001, 154003, 154005, 154007, 154008, 154011, 154012, 156001, 156005, 156007, 156008, 156011, 158001, 158005,
        158007, 158008, 158011, 244007, 254003, 254004, 254006, 254007, 254009, 254011, 256003, 256004, 256006, 256007,
        256009, 258003, 258004, 258006, 258007, 258009, 344004, 346004, 346005, 348004, 348005, 349005, 352021, 354002,
        354003, 354004, 354007, 354008, 354010, 354018, 354019, 354027, 356002, 356003, 356004, 356007, 356008, 356010,
        356018, 356027, 358002, 358003, 358004, 358007, 358008, 444005, 444021, 446005, 446021, 448005, 448021, 454001,
        454002, 454003, 454006, 454008, 454030, 456001, 456002, 456003, 456008, 458001, 458002, 458003, 458008};
    // Heroes that are never sent out.
    static constexpr std::array<int32_t, 23> DISPATCH_HERO_ARR{
        120080, 120081, 120082, 120083, 150105, 150013, 150014, 150015, 150016, 150017, 150018, 150020,
        150021, 150022, 340091, 340092, 340093, 340094, 340095, 340096, 340097, 340098, 340099};
};
inline ConstantTypeState ConstantType;
