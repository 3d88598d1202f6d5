/*
 * Draws a number as a row of masked windows, each with a strip of digits behind it. show() builds
 * the strips at rest, and rollTo() builds them for the final number, then moves them frame by
 * frame until the last digit stops and the caller is told.
 */
#include "ui/panel/goldComing/numScrollCanva.h"

#include "base/clock.h"
#include "com/zolt/frame.h"

namespace {

constexpr Extent CELL{56, 72};
constexpr double GAP = 8;
// With five digits the first stops after 1500 and the last after 1500 + 4 * 200 = 2300.
constexpr double ROLLING = 1500, BETWEEN_STOPS = 200, FOR_A_DIGIT = 55;  // milliseconds

}  // namespace

NumScrollCanva::NumScrollCanva(int digits) : _digits(size_t(digits)) { resetNum(); }

void NumScrollCanva::resetNum() {
    _rolling.end();
    show(std::string(_digits, '0'));
}

void NumScrollCanva::show(const std::string& digits) {
    removeChildren();
    _strips.clear();
    // Five cells of 56 with gaps of 8 are 312 wide, so the first starts at -156 and the row is
    // centred on x.
    double left = -(double(digits.size()) * (CELL.width + GAP) - GAP) / 2;
    for (const char digit : digits) {
        picture("goldComing_digitBg", {left, 0}, CELL);
        const auto window = put(make<View>(), {left, 0});
        window->mask = Box{0, 0, CELL.width, CELL.height};
        _strips.push_back(window->put(make<View>(), {0, -(digit - '0') * CELL.height}));
        // The eleventh glyph is a second 0, which fills the window while the strip passes from 9
        // back to 0.
        for (int i = 0; i <= 10; ++i) {
            const auto glyph = _strips.back()->picture(substitute("goldComingNum_{0}", {i % 10}));
            glyph->moveTo({(CELL.width - glyph->width()) / 2, i * CELL.height + (CELL.height - glyph->height()) / 2});
        }
        left += CELL.width + GAP;
    }
}

void NumScrollCanva::rollTo(int value, Call end) {
    // A negative value counts as 0.
    const std::string digits = StringUtil::formatNumToString(std::max(value, 0), int(_digits));
    _rolling.end();
    show(digits);
    everyFrame(_rolling, [this, digits, end = std::move(end), start = clockMilliseconds()] {
        double left = 0;
        for (size_t i = 0; i < digits.size(); ++i) {
            left = std::max(0.0, start + ROLLING + BETWEEN_STOPS * double(i) - clockMilliseconds());
            // With digit 3 and 110 ms left, place is 3 - 2 = 1 and y is -72; at 0 ms it is 3 and y
            // is -216. Taking off whole tens keeps a negative place within the strip.
            const double place = digits[i] - '0' - left / FOR_A_DIGIT;
            _strips[i]->y = -(place - 10 * std::floor(place / 10)) * CELL.height;
        }
        // After the loop, left belongs to the last digit, which stops latest, so 0 means that the
        // others rest too.
        if (left > 0) return;
        _rolling.end();
        end();
    });
}
