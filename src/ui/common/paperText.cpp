/*
 * Finds six-digit colours in an html text and darkens the bright ones, keeping the proportions of
 * red, green and blue.
 */
#include "ui/common/paperText.h"

#include <charconv>

#include "ui/kit/ink.h"

namespace {

Pigment onPaper(uint32_t rgb) {
    constexpr double BRIGHTEST = 75;
    const auto part = [rgb](int shift) { return rgb >> shift & 0xff; };
    const double brightness = 0.3 * part(16) + 0.59 * part(8) + 0.11 * part(0);
    // Colours up to 75 keep a scale of 1. #ffd800 has a brightness of about 204, so the scale is
    // 0.368 and it becomes #5d4f00.
    const double scale = BRIGHTEST / std::max(BRIGHTEST, brightness);
    const auto darker = [&](int shift) { return uint32_t(part(shift) * scale) << shift; };
    return {darker(16) | darker(8) | darker(0)};
}

}  // namespace

std::string onPaper(std::string_view html) {
    constexpr size_t LENGTH = 7;  // "#ffd800"
    std::string text(html);
    for (size_t at = text.find('#'); at != text.npos && at + LENGTH <= text.size(); at = text.find('#', at + 1)) {
        // Only a "#" with six hex digits behind it counts as a colour; anything else stays.
        const char* const end = text.data() + at + LENGTH;
        uint32_t rgb = 0;
        if (std::from_chars(text.data() + at + 1, end, rgb, 16).ptr == end)
            text.replace(at, LENGTH, onPaper(rgb).code());
    }
    return text;
}
