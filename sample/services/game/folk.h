#pragma once
#include <algorithm>
#include <cstdint>
#include <string>

#include "../world.h"

// The other players of the sample's lists. The same number is the same player everywhere.
namespace Folk {

inline constexpr int64_t FIRST_ID = 13'000'000, COUNT = 100;

inline std::string name(int32_t number) {
    constexpr const char* FAMILIES[]{"Lưu", "Tào", "Tôn", "Triệu", "Mã", "Hoàng", "Chu"};
    constexpr const char* GIVEN[]{"Phong", "Vân", "Long", "Hổ", "Minh", "Khang", "Uy", "Dũng", "Tín", "Lâm", "Sơn"};
    const auto n = uint32_t(number);
    return std::string(FAMILIES[n % 7]) + " " + GIVEN[n % 11];
}
inline int32_t level(int32_t number) { return std::max(30, 118 - 7 * number); }
inline std::string face(int32_t number) { return "folk" + std::to_string(uint32_t(number) % 6 + 1) + ".png"; }
inline int32_t hero(int32_t number) { return 101001 + int32_t(uint32_t(number) % 4 * 1000 + uint32_t(number) / 4 % 3); }

// `service "prankster=1"`: a friend tries what a name or a letter can do to the windows of others.
struct Prankster {
    static constexpr const char* name = "prankster";
    static constexpr const char* OWN_NAME = "<b>Sói</b>";
    bool isAbout = false;
    void fields(Fields& f) { f(isAbout); }
};

}  // namespace Folk
