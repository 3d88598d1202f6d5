#pragma once
#include <cstdint>
#include <cstdio>
#include <optional>
#include <string>
#include <vector>

// The figures that the windows of discount packs work out themselves.
namespace PackPrices {

inline std::string beforeDiscount(int cost, int percent) {  // without the noise of the division
    char digits[32];
    std::snprintf(digits, sizeof digits, "%.12g", percent ? double(cost) / percent * 100 : cost);
    return digits;
}

// Each purchase has a percentage of its own. What is still to be bought is priced in whole tenths.
inline int64_t ofBox(int64_t full, const std::vector<int>& percents, size_t purchases, std::optional<size_t> boughtAs) {
    const size_t step = boughtAs.value_or(purchases);
    if (step >= percents.size()) return full;
    return boughtAs ? full * percents[step] / 100 : full * (percents[step] / 10) / 10;
}

}  // namespace PackPrices
