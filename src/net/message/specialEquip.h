/*
 * Gives the layouts of the messages by which a hero's special pieces are listed, activated and
 * strengthened. A struct binds its message number to a `fields` method, which hands the members to
 * a `Fields` visitor; the order of that call is part of the layout and must not change alone. Hero
 * and place select a piece, and item stacks are what is offered for it.
 */
#pragma once
#include "net/message/workShapes.h"

// Five special pieces for each of the highest heroes, capped by one level of the player.
using CG_SpecialEquip_OpenMessage = Empty<3150>;
struct GC_SpecialEquip_OpenMessage {
    static constexpr int type = 3151;
    // The two unused numbers are still handed over, because the layout consists of three numbers.
    int32_t level = 1, unused1 = 0, unused2 = 0;
    void fields(Fields& f) { f(level, unused1, unused2); }
};
using CG_SpecialEquip_UpgradeMessage = Empty<3152>;
using GC_SpecialEquip_UpgradeMessage = AboutNumber<3153>;  // the new level

struct SpecialStack {
    Long itemId{};
    int32_t itemType = 0, itemCode = 0, itemNum = 0;
    void fields(Fields& f) { f(itemId, itemType, itemCode, itemNum); }
};
// The number is a template parameter so that two answers with the same content, 3155 and 3161,
// remain different types.
template <int Type>
struct SpecialStacks {
    static constexpr int type = Type;
    std::vector<SpecialStack> itemList{};
    void fields(Fields& f) { f(itemList); }
};
using CG_SpecialEquip_MaterialMessage = Empty<3154>;
using GC_SpecialEquip_MaterialMessage = SpecialStacks<3155>;

struct SpecialPiece {
    int32_t place = 0, state = 0;  // 1 to 5; 0: not activated
    int32_t hujia = 0, pojia = 0;  // armour, and armour-break
    // Goes by the place alone: 1 and 4 give true, while 2, 3 and 5 give false, whatever the state
    // or the two values are.
    bool breaksArmour() const { return place == 1 || place == 4; }
    void fields(Fields& f) { f(place, state, hujia, pojia); }
};
using CG_SpecialEquip_Hero_InfoMessage = AboutId<3156>;
struct GC_SpecialEquip_Hero_InfoMessage {
    static constexpr int type = 3157;
    std::vector<SpecialPiece> pieces{};
    void fields(Fields& f) { f(pieces); }
};

using CG_SpecialEquip_ActivateMessage = AboutIdAndNumber<3158>;  // hero, place
using GC_SpecialEquip_ActivateMessage = Empty<3159>;

using CG_SpecialEquip_Strengthen_OpenMessage = AboutNumber<3160>;  // the place
using GC_SpecialEquip_Strengthen_OpenMessage = SpecialStacks<3161>;

struct CG_SpecialEquip_StrengthenMessage {
    static constexpr int type = 3162;
    Long heroId{};
    int32_t place = 0;
    Long itemId{};
    int32_t count = 0;
    void fields(Fields& f) { f(heroId, place, itemId, count); }
};
using GC_SpecialEquip_StrengthenMessage = Empty<3163>;
