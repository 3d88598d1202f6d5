#pragma once
#include <string>

#include "base/long.h"
#include "ui/kit/panel.h"

// The windows of war souls that lead to each other.
struct SoulPanels {
    enum : uint32_t { ESSENCE = 685, SHOP, MAIN, STRENGTHEN, REFINE, GEMS, EXCHANGE = 704, GATHER = 1125 };
    static constexpr CloseLook CLOSE{"PvpSoulShop_close"};
};

std::string soulName(int soulCode);  // markup, as the next ones
std::string wearerName(Long heroId);
std::string stepPrice(int requestId, int times = 1);  // "Tiêu hao: ..."; "" without a row
std::string soulPicture(int soulCode);                // its address
