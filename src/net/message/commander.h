/*
 * Defines the messages about hero seals and the soldiers a hero commands. Each request has an odd
 * number and its reply the next even one, such as 21203 and 21204. Every struct here passes its
 * members to a Fields visitor in one call, so the argument order there fixes the order in which
 * they are visited. HeroSeal, SoldierSlot and LedSoldiers have no number, since they are parts of
 * messages.
 */
#pragma once
#include "net/message/workShapes.h"

// A hero who holds a seal commands soldiers, as many as his ability allows.
struct HeroSeal {
    Long heroId{}, sealId{};
    int32_t code = 0;  // its stage
    void fields(Fields& f) { f(heroId, sealId, code); }
};
using CG_CommanderSeal_ListMessage = Empty<21201>;
struct GC_CommanderSeal_ListMessage {
    static constexpr int type = 21202;
    std::vector<HeroSeal> seals{};
    void fields(Fields& f) { f(seals); }
};

using CG_CommanderSeal_InfoMessage = AboutId<21203>;  // the hero
struct GC_CommanderSeal_InfoMessage {
    static constexpr int type = 21204;
    Long commanderSealId{};
    int32_t code = 0, exp = 0;
    int32_t materialType = 0, materialCode = 0, materialNum = 0;  // the fragment, and how many are held
    void fields(Fields& f) { f(commanderSealId, code, exp, materialType, materialCode, materialNum); }
};

struct CG_CommanderSeal_StrengthenMessage {
    static constexpr int type = 21205;
    // WHOLE_LEVEL follows ONCE and so is 2; 0 names no kind, which is why the field below starts
    // at ONCE and not at zero.
    enum Kind : int32_t { ONCE = 1, WHOLE_LEVEL };
    Long sealId{};
    int32_t kind = ONCE;
    void fields(Fields& f) { f(sealId, kind); }
};
using GC_CommanderSeal_StrengthenMessage = Empty<21206>;
using CG_CommanderSeal_ResetMessage = AboutId<21207>;  // the seal
using GC_CommanderSeal_ResetMessage = Empty<21208>;

struct SoldierSlot {
    int32_t soldierCode = 0, upNum = 0, hasNum = 0;  // led by the hero, and in reserve
    void fields(Fields& f) { f(soldierCode, upNum, hasNum); }
};
using CG_CommanderAbility_InfoMessage = AboutId<21301>;  // the hero
struct GC_CommanderAbility_InfoMessage {
    static constexpr int type = 21302;
    int32_t leadCode = 0, abilityCode = 0, abilityExp = 0;
    std::vector<SoldierSlot> soldierList{};
    void fields(Fields& f) { f(leadCode, abilityCode, abilityExp, soldierList); }
};

using CG_CommanderAbility_LvUpMessage = AboutIdAndNumber<21303>;  // hero, experience
struct GC_CommanderAbility_LvUpMessage {
    static constexpr int type = 21304;
    // Only these two values come back; leadCode and the soldier list are found in the info reply,
    // 21302.
    int32_t abilityCode = 0, abilityExp = 0;
    void fields(Fields& f) { f(abilityCode, abilityExp); }
};

struct CG_CommanderAbility_UpSoldierMessage {
    static constexpr int type = 21305;
    Long heroId{};
    int32_t oldCode = 0, newCode = 0;  // 0: into an empty slot
    void fields(Fields& f) { f(heroId, oldCode, newCode); }
};
using GC_CommanderAbility_UpSoldierMessage = Empty<21306>;

// Shared by the save request and the list reply, so a change to its fields alters both messages at
// once.
struct LedSoldiers {
    struct Troop {
        int32_t soldierCode = 0, count = 0;
        void fields(Fields& f) { f(soldierCode, count); }
    };
    Long heroId{};
    std::vector<Troop> troops{};
    void fields(Fields& f) { f(heroId, troops); }
};
// Adds only the number and inherits fields from LedSoldiers. A member added here would not be
// visited unless this struct got its own fields that also calls the base one.
struct CG_CommanderAbility_SaveSoldierMessage : LedSoldiers {
    static constexpr int type = 21307;
};
using GC_CommanderAbility_SaveSoldierMessage = Empty<21308>;

using CG_CommanderAbility_ListMessage = Empty<21309>;
struct GC_CommanderAbility_ListMessage {
    static constexpr int type = 21310;
    std::vector<LedSoldiers> heroes{};
    void fields(Fields& f) { f(heroes); }
};

using CG_CommanderReturnMessage = AboutId<9031>;  // the hero
using GC_CommanderReturnMessage = Empty<9032>;
