#pragma once
#include "ui/kit/view.h"

inline constexpr size_t LOTTERY_DIGITS = 5;
inline constexpr std::string_view BLANK_NUMBER = "_____";

std::string lotteryDigits(int number);  // always five
std::string lotteryFace(char digit);

// A lottery's number: each digit is a face on a tile.
class LotteryNumber final : public View {
public:
    explicit LotteryNumber(double step, double scale = 0.45, std::string_view tile = "lotteryPanel_slotBG2")
        : _step(step), _scale(scale), _tile(tile) {}
    void show(std::string_view digits);  // a blank leaves its tile empty

private:
    const double _step, _scale;
    const std::string_view _tile;
};
