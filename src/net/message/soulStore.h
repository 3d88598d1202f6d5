#pragma once
#include "net/message/workShapes.h"

// The store that takes souls for heroes. Its random offers travel as those of the comfort store, see gambleStore.h.

inline constexpr int32_t SOUL_STORE_SHOP = 3, SOUL_STORE_ROWS = 10;  // its shop type, and the soul type of its rows

struct GC_GET_SOUL_NUMMessage {  // what the player holds; comes by itself, as do the next two
    static constexpr int type = 11945;
    static constexpr bool hasResult = false;
    std::vector<Prize> soulTypeArr{}, soulArr{};
    void fields(Fields& f) { f(soulTypeArr, soulArr); }
};
struct GC_GET_SOUL_INFOMessage {  // the heroes that an activity offers
    static constexpr int type = 11946;
    static constexpr bool hasResult = false;
    std::vector<int32_t> heroCodes{};
    void fields(Fields& f) { f(heroCodes); }
};
struct SoulRowTaken {
    int32_t soulId = 0, num = 0;
    void fields(Fields& f) { f(soulId, num); }
};
struct GC_GET_HAS_GOTMessage {
    static constexpr int type = 11951;
    static constexpr bool hasResult = false;
    std::vector<SoulRowTaken> taken{};
    void fields(Fields& f) { f(taken); }
};

struct CG_EXCHANGEMessage {
    static constexpr int type = 11948;
    int32_t soulId = 0, count = 1;
    void fields(Fields& f) { f(soulId, count); }
};
struct GC_EXCHANGEMessage {
    static constexpr int type = 11949;
    int32_t soulId = 0, taken = 0, souls = 0;
    void fields(Fields& f) { f(soulId, taken, souls); }
};
