/*
 * Exchanges points of the prize ring: the request names a row of scoreShopData and a count, the
 * reply brings points.
 */
#pragma once
#include "net/wire/message.h"

struct CG_PLAYSANGUO_EXCHANGEMessage {
    static constexpr int type = 5062;
    int32_t id = 0, count = 1;  // of scoreShopData
    void fields(Fields& f) { f(id, count); }
};
struct GC_PLAYSANGUO_EXCHANGEMessage {
    static constexpr int type = 5063;
    int32_t points = 0;
    void fields(Fields& f) { f(points); }
};
