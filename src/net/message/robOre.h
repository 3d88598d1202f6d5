/*
 * Lays out the messages for robbing mines. A mine is asked for by its type and comes back with its
 * target, its defenders and the cost of searching. A formation is fetched as the soldiers at hand
 * plus the filled slots, and sent back as pairs of slot and soldier. The log closes the circle:
 * each entry carries an id with which its battle can be shown or a revenge begun.
 */
#pragma once
#include "net/message/soldierBattle.h"
#include "net/message/workShapes.h"

// Robbing the mines of other players with a formation of soldiers.

struct OreType {
    // Has no name and is unscoped, so its values pass as int32_t without a cast while still
    // needing OreType:: in front.
    enum : int32_t { IRON = 1, SILVER, GOLD };
};
inline constexpr int FORMATION_SLOTS = 6, FORMATION_TO_ROB = 2;

using CG_RobOre_InfoMessage = AboutNumber<21601>;  // the mine's type
struct OreDefender {
    int32_t slot = 0, soldierCode = 0;
    void fields(Fields& f) { f(slot, soldierCode); }
};
struct OreMine {
    int32_t oreType = 0, produce = 0, canRobNum = 0;
    std::string canRobName{};
    Long time{};  // milliseconds in which it can still be robbed; 0: there is no target
    int32_t hasNewLog = 0;
    std::vector<OreDefender> soldierList{};
    Prize searchCost{};
    void fields(Fields& f) { f(oreType, produce, canRobNum, canRobName, time, hasNewLog, soldierList, searchCost); }
};
// Takes over the fields and the layout of OreMine and adds only the number; a field added to the
// base changes this message too.
struct GC_RobOre_InfoMessage : OreMine {
    static constexpr int type = 21602;
};

struct CG_RobOre_Embattle_InfoMessage {
    static constexpr int type = 21603;
    // Defaults to 0, while CG_RobOre_Embattle_UpMessage defaults to FORMATION_TO_ROB; set it here
    // before asking for that formation.
    int32_t battleType = 0, oreType = 0;
    Long battleLog{};
    void fields(Fields& f) { f(battleType, oreType, battleLog); }
};
struct FormationSoldier {
    Long soldierID{};
    int32_t soldierCode = 0;
    void fields(Fields& f) { f(soldierID, soldierCode); }
};
struct FormationSlot {
    int32_t battleIndex = 0;
    FormationSoldier soldier{};
    void fields(Fields& f) { f(battleIndex, soldier); }
};
// Filling the slots in list order, each entry replacing what was there, keeps the rule for
// doubles: of two entries with battleIndex 3, the second stays.
struct GC_RobOre_Embattle_InfoMessage {
    static constexpr int type = 21604;
    std::vector<FormationSoldier> soldierList{};
    std::vector<FormationSlot> battleList{};  // of two for one slot the later counts
    void fields(Fields& f) { f(soldierList, battleList); }
};

struct CG_RobOre_Embattle_UpMessage {
    static constexpr int type = 21605;
    // Names the soldier by id alone, without the soldierCode that FormationSoldier has.
    struct Place {
        int32_t slot = 0;
        Long soldierID{};
        void fields(Fields& f) { f(slot, soldierID); }
    };
    int32_t battleType = FORMATION_TO_ROB, oreType = 0;
    std::vector<Place> places{};
    void fields(Fields& f) { f(battleType, oreType, places); }
};
using GC_RobOre_Embattle_UpMessage = Empty<21606>;

using CG_RobOre_Refresh_OreMessage = AboutNumber<21607>;  // the mine's type
using GC_RobOre_Refresh_OreMessage = Empty<21608>;        // the answer to a revenge is read as this one

using CG_RobOre_Log_ListMessage = Empty<21609>;
struct OreLogEntry {
    Long log{};
    std::string name{};
    int32_t iswin = 0, amount = 0;
    Long time{};
    void fields(Fields& f) { f(log, name, iswin, amount, time); }
};
struct GC_RobOre_Log_ListMessage {
    static constexpr int type = 21610;
    std::vector<OreLogEntry> entries{};
    void fields(Fields& f) { f(entries); }
};

// Showing a battle and taking revenge both need just the id of a log entry, so they share one
// shape and differ in the number.
template <int Type>
struct AboutOreLog {
    static constexpr int type = Type;
    Long log{};
    void fields(Fields& f) { f(log); }
};
using CG_RobOre_Log_ShowMessage = AboutOreLog<21611>;
struct GC_RobOre_Log_ShowMessage : SoldierBattleRecord {
    static constexpr int type = 21612;
};
using CG_RobOre_Fight_RevengeMessage = AboutOreLog<21613>;
