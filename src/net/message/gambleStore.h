#pragma once
#include "net/wire/message.h"

// The comfort store's two shelves (shop types 1 and 2), and the store of hero souls (3).

struct CG_COMFORT_OPENPANELMessage {
    static constexpr int type = 13450;
    int32_t shopType = 1;
    void fields(Fields& f) { f(shopType); }
};
struct ComfortGood {
    int32_t itemType = 0, itemId = 0, itemKey = 0, itemMoney = 0;
    bool hasChange = false;  // it has been taken
    void fields(Fields& f) { f(itemType, itemId, itemKey, itemMoney, hasChange); }
};
struct GC_COMFORT_OPENPANELMessage {
    static constexpr int type = 13451;
    int32_t shopType = 1;
    int32_t coins = 0, seconds = 0;  // for heroes: the souls, and what a refresh costs
    std::vector<ComfortGood> goods{};
    void fields(Fields& f) { f(shopType, coins, seconds, goods); }
};

struct CG_COMFORT_EXCHANGEMessage {
    static constexpr int type = 13452;
    int32_t itemType = 0, itemId = 0, itemKey = 0, shopType = 1;
    void fields(Fields& f) { f(itemType, itemId, itemKey, shopType); }
};
struct GC_COMFORT_EXCHANGEMessage {
    static constexpr int type = 13453;
    int32_t count = 0;  // coins left
    int32_t itemType = 0, id = 0, num = 0, key = 0, shopType = 1;
    void fields(Fields& f) { f(count, itemType, id, num, key, shopType); }
};

struct CG_COMFORT_FRESHMessage {
    static constexpr int type = 13454;
    int32_t shopType = 1;
    void fields(Fields& f) { f(shopType); }
};
struct GC_COMFORT_FRESHMessage {
    static constexpr int type = 13455;
    int32_t shopType = 1;
    void fields(Fields& f) { f(shopType); }
};
