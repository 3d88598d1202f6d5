#pragma once
#include <algorithm>
#include <array>
#include <charconv>
#include <cstdint>
#include <string>
#include <string_view>

// Colours of the qualities: of an item, a hero's grade, the lord. 1 white, 2 green, 3 blue, 4 red, 5 gold and above.
inline constexpr std::array<std::string_view, 11> QUALITY_COLORS{
    "FFFFFF", "FFFFFF", "41E02E", "3DB2FF", "FF3B30", "FFCC00", "D76BFF", "FF8A1E", "FF5FA8", "FF4FF0", "5FF5E6"};

inline std::string colorStr(int quality) {  // six hexadecimal digits
    return std::string(QUALITY_COLORS[std::clamp(quality, 0, int(QUALITY_COLORS.size()) - 1)]);
}
inline uint32_t qualityColor(int quality) {
    const std::string digits = colorStr(quality);
    uint32_t number = 0;
    std::from_chars(digits.data(), digits.data() + digits.size(), number, 16);
    return number;
}
inline std::string coloured(int quality, std::string_view text) {
    return "<font color='#" + colorStr(quality) + "'>" + std::string(text) + "</font>";
}
