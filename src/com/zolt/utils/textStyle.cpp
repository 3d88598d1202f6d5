/*
 * Makes text formats, puts a named outline on a field, and shrinks text until it fits a height.
 */
#include "com/zolt/utils/textStyle.h"

namespace zolt {

TextFormat TextStyle::getTextFormat(uint32_t color, int size, bool bold, std::string_view align, int leading,
                                    double letterSpacing, std::string_view font) {
    return {.font = std::string(font),
            .size = size,
            .color = color,
            .bold = bold,
            .align = std::string(align),
            .leading = leading,
            .letterSpacing = letterSpacing};
}

void TextStyle::addTextFrame(const Ref<TextField>& field, uint32_t color, double blurX, double blurY) {
    if (!field) return;
    // Alpha and strength carry over from an outline already there, while color and blur are
    // replaced. A first one gets alpha 1 and strength 4.
    const Effect* const before = field->effect(OUTLINE);
    constexpr double STRENGTH = 4;
    field->effect(OUTLINE,
                  Effect::glow(color, before ? before->alpha : 1, blurX, blurY, before ? before->strength : STRENGTH));
}

void TextStyle::fit(TextField& field, double height) {
    constexpr double SMALLEST = 8;  // what is smaller can't be read
    const auto isTooHigh = [&] { return field.numLines() > 1 && field.textHeight() > height; };
    // The condition measures anew after each smaller size. A field whose default format has no
    // size starts at 0 and so skips the loop.
    for (double size = field.defaultTextFormat().size.value_or(0); size >= SMALLEST && isTooHigh(); --size)
        field.setTextFormat({.size = size, .leading = 0});
    // The field takes the height of its text, even if that is still above the limit at the
    // smallest size.
    field.height(field.textHeight() + 2 * TextField::MARGIN);
}

}  // namespace zolt
