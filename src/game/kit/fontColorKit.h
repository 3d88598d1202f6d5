/*
 * Holds the text colours as 0xRRGGBB values and picks the colour of a name by its quality.
 */
#pragma once
#include <cstdint>

namespace FontColorKit {

inline constexpr uint32_t nomarl = 0xFFF9C6, nomarl1 = 0xB39661, nomarl2 = 0xCCB986, nomarl3 = 0xFFCC00,
                          error = 0xFF0000, pass = 0x65FF00, zhuyi = 0xFF9900, wuxiao = 0x999999, zongse = 0xD8AE6E,
                          style1 = 0xC6B392, style2 = 0xFFFFFF, style3 = 0xBCBCBC, style4 = 0x65FF00,
                          styleTX = 0xF19E3C, styleWL = 0xE76C6C, styleZL = 0x7FAAF0;

enum Quality { WHITE, GREEN, BLUE, PURPLE, YELLOW, RED, HERO = 10 };
// Qualities 0 to 4 index the array, so 3 gives 0x8547BB. The rest, RED, HERO and negative numbers
// among them, get the red at the end.
constexpr uint32_t getNameColor(int quality) {
    constexpr uint32_t colours[]{0xFFFFFF, 0x258B1F, 0x3788BF, 0x8547BB, 0xD48711};
    return quality >= WHITE && quality <= YELLOW ? colours[quality] : 0xD8202A;
}

}  // namespace FontColorKit
