/*
 * Carries two families of messages about slots that are opened, filled with resources, hurried and
 * emptied. In the first, numbered from 13700, one panel serves several types and soulType says
 * which; in the second, from 21801, each tab has its own panel message, and both panels begin with
 * the same head. A panel reply brings the slots, and later messages name one by its location. The
 * small templates give one shape to many messages, while their number keeps each a type of its
 * own.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Soul gathering, and the treasure pavilion that succeeds it. Slots lie at the locations 1 to 3, those of jewelry at 4
// to 6.
struct SoulAmounts {
    Long silver;
    int32_t exploit = 0, soul = 0, comfort = 0;
    // Follows the order of fields: 0 is silver, 1 exploit, 2 soul. There is no range check, so 3
    // and every higher index give comfort. The result has 64 bits because silver is a Long, while
    // the other three have 32.
    int64_t operator[](size_t i) const { return i == 0 ? silver.value() : i == 1 ? exploit : i == 2 ? soul : comfort; }
    void fields(Fields& f) { f(silver, exploit, soul, comfort); }
};
// A default slot is locked, lies at location 1 and has no result. EMPTY is -1, which keeps a
// configid of 0 distinct from an empty slot. With PER_TYPE at 3, the second type starts at
// location 1 + 3 = 4.
struct SoulSlot {
    static constexpr int32_t EMPTY = -1, PER_TYPE = 3;
    int32_t time = 0, location = 1, configid = EMPTY;  // seconds left; where; the result
    int32_t state = 0;                                 // 0: locked
    void fields(Fields& f) { f(time, location, configid, state); }
};
template <int Type>
struct OfSoulType {
    static constexpr int type = Type;
    int32_t soulType = 0;
    void fields(Fields& f) { f(soulType); }
};
template <int Type>
struct AtSoulSlot {
    static constexpr int type = Type;
    int32_t location = 1;
    void fields(Fields& f) { f(location); }
};
// The price travels with the request, but the reply in both families is an AtSoulSlot: it tells
// neither what was paid nor the time left.
template <int Type>
struct SoulSpeedUp {
    static constexpr int type = Type;
    int32_t location = 1, price = 0;
    void fields(Fields& f) { f(location, price); }
};

using CG_JULING_OPENPANELMessage = OfSoulType<13700>;
struct GC_JULING_OPENPANELMessage {
    static constexpr int type = 13701;
    static constexpr bool hasResult = false;
    struct Prop {
        int32_t id = 0, num = 0;
        void fields(Fields& f) { f(id, num); }
    };
    int32_t polySoulType = 0;
    SoulAmounts held;
    // A list packed in a string: split it at the semicolons first, then each piece at the commas.
    // As every entry ends in a semicolon, a plain split leaves an empty piece at the end.
    std::string limitData;  // for each resource "kind,code,least,most;"
    std::string itemData;   // for each type "prop,count;"
    int32_t awardState = 0;
    std::vector<SoulSlot> slots;
    std::vector<Prop> userItemInfo;
    void fields(Fields& f) { f(polySoulType, held, limitData, itemData, awardState, slots, userItemInfo); }
};
using CG_JULING_SPEEDMessage = SoulSpeedUp<13702>;
using GC_JULING_SPEEDMessage = AtSoulSlot<13703>;
using CG_JULING_GETMessage = AtSoulSlot<13704>;
using GC_JULING_GETMessage = AtSoulSlot<13705>;
// The four amounts stand in the order of SoulAmounts, but silver has only 32 bits here. A value
// taken over from a Long must not exceed 2147483647.
struct CG_JULINGMessage {
    static constexpr int type = 13706;
    int32_t propId = 0, location = 1, silver = 0, exploit = 0, soul = 0, comfort = 0;
    void fields(Fields& f) { f(propId, location, silver, exploit, soul, comfort); }
};
using GC_JULINGMessage = Empty<13707>;
using CG_JULING_OPENMessage = OfSoulType<13708>;
// amount comes without a code for its currency, so the reader has to know which one pays for this
// slot. It is a remainder and replaces the old figure.
struct GC_JULING_OPENMessage {
    static constexpr int type = 13709;
    int32_t soulType = 0, location = 1, amount = 0;  // what is left of the currency that paid
    void fields(Fields& f) { f(soulType, location, amount); }
};
using CG_JULING_SHIPINMessage = OfSoulType<13712>;
struct GC_JULING_SHIPINMessage {
    static constexpr int type = 13713;
    struct Lucky {
        std::string name;
        int32_t configId = 0;
        SoulAmounts used;
        void fields(Fields& f) { f(name, configId, used); }
    };
    int32_t soulType = 0;
    std::vector<Lucky> users;
    void fields(Fields& f) { f(soulType, users); }
};
struct SoulRecord {
    int32_t itemId = 0;
    SoulAmounts used;
    int32_t configId = 0;
    void fields(Fields& f) { f(itemId, used, configId); }
};
using CG_JULING_MYRECARDMessage = OfSoulType<13714>;
struct GC_JULING_MYRECARDMessage {
    static constexpr int type = 13715;
    int32_t soulType = 0;
    std::vector<SoulRecord> records;
    void fields(Fields& f) { f(soulType, records); }
};
using CG_JULING_AWARDMessage = Empty<13716>;
using GC_JULING_AWARDMessage = Empty<13717>;

struct PavilionHead {  // what stands above both tabs
    struct Amount {
        int32_t itemType = 0, itemId = 0;
        Long num;
    };
    int32_t soulType = 0;
    Amount amounts[5];
    int32_t awardState = 0;
    void fields(Fields& f) {
        f(soulType);
        // The array has a fixed length, so no count is passed: five times three values follow
        // soulType, and awardState closes the head. Changing the length changes the position of
        // everything after it.
        for (Amount& one : amounts) f(one.itemType, one.itemId, one.num);
        f(awardState);
    }
};
using CG_TreasurePavilion_Panel_TacticalMessage = Empty<21801>;
struct GC_TreasurePavilion_Panel_TacticalMessage {
    static constexpr int type = 21802;
    PavilionHead head;
    std::vector<SoulSlot> slots;
    void fields(Fields& f) { f(head, slots); }
};
using CG_TreasurePavilion_Panel_OrnamentMessage = Empty<21803>;
struct GC_TreasurePavilion_Panel_OrnamentMessage {
    static constexpr int type = 21804;
    PavilionHead head;
    // Both lists hold prizes, and only their order in fields tells them apart.
    std::vector<Prize> pool, held;
    void fields(Fields& f) { f(head, pool, held); }
};
using CG_TreasurePavilion_AWARDMessage = Empty<21805>;
using GC_TreasurePavilion_AWARDMessage = Empty<21806>;
using CG_TreasurePavilion_Tripod_OpenMessage = AtSoulSlot<21807>;
struct GC_TreasurePavilion_Tripod_OpenMessage {
    static constexpr int type = 21808;
    int32_t location = 1, amount = 0;
    void fields(Fields& f) { f(location, amount); }
};
using CG_TreasurePavilion_Tactical_DoMessage = AtSoulSlot<21809>;
using GC_TreasurePavilion_Tactical_DoMessage = Empty<21810>;
using CG_TreasurePavilion_SpeedMessage = SoulSpeedUp<21811>;
using GC_TreasurePavilion_SpeedMessage = AtSoulSlot<21812>;
using CG_TreasurePavilion_GetMessage = AtSoulSlot<21813>;
using GC_TreasurePavilion_GetMessage = AtSoulSlot<21814>;
struct CG_TreasurePavilion_Ornament_DoMessage {
    static constexpr int type = 21815;
    int32_t times = 1;  // or 10
    void fields(Fields& f) { f(times); }
};
// Serves one reply and one request, so items from a draw can be put into the request to give them
// back without converting them.
template <int Type>
struct PavilionItems {
    static constexpr int type = Type;
    std::vector<Prize> items;
    void fields(Fields& f) { f(items); }
};
using GC_TreasurePavilion_Ornament_DoMessage = PavilionItems<21816>;
using CG_TreasurePavilion_Ornament_BackItemMessage = PavilionItems<21817>;
struct GC_TreasurePavilion_Ornament_BackItemMessage {
    static constexpr int type = 21818;
    std::vector<Prize> giftList, rebackList;
    void fields(Fields& f) { f(giftList, rebackList); }
};
