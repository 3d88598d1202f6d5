#pragma once
#include <cstdint>
#include <string>

// The other players of the sample's lists. The same number is the same player everywhere.
namespace Folk {

inline constexpr int64_t FIRST_ID = 13'000'000;

inline std::string name(int32_t number) {
    constexpr const char* FAMILIES[]{"Lưu", "Tào", "Tôn", "Triệu", "Mã", "Hoàng", "Chu"};
    constexpr const char* GIVEN[]{"Phong", "Vân", "Long", "Hổ", "Minh", "Khang", "Uy", "Dũng", "Tín", "Lâm", "Sơn"};
    const auto n = uint32_t(number);
    return std::string(FAMILIES[n % 7]) + " " + GIVEN[n % 11];
}
inline std::string face(int32_t number) { return "folk" + std::to_string(uint32_t(number) % 6 + 1) + ".png"; }
inline int32_t hero(int32_t number) { return 101001 + int32_t(uint32_t(number) % 4 * 1000 + uint32_t(number) / 4 % 3); }

inline constexpr const char* HOSTILE_NAME = "<b>Sói</b>";  // a friend of everybody, whom no window may take for markup

}  // namespace Folk
