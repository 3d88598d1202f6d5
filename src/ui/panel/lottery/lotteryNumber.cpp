/*
 * Formats a lottery number as digits and draws them as faces on tiles.
 */
#include "ui/panel/lottery/lotteryNumber.h"

#include "util/numUtil.h"

// Negative numbers count as 0 and digits beyond the last five are dropped: 123456 gives 23456.
std::string lotteryDigits(int number) {
    return StringUtil::formatNumToString(std::max(0, number) % 100'000, LOTTERY_DIGITS);
}
std::string lotteryFace(char digit) { return std::string("soltMachine_") + digit; }

void LotteryNumber::show(std::string_view digits) {
    removeChildren();
    for (double left = 0; const char digit : digits) {
        picture(_tile, {left, 0});
        if (digit != ' ') put(NumUtil::glyph(lotteryFace(digit), digit), {left + 4, 5})->scale(_scale);
        left += _step;
    }
}
