#include "ui/kit/fitText.h"

Ref<GameTextField> fitText(Ref<GameTextField> field, double height) {
    constexpr double SMALLEST = 6;
    field->changed = [height](GameTextField& text) {
        const auto isTooHigh = [&] { return text.numLines() > 1 && text.textHeight() > height; };
        for (double size = text.defaultTextFormat().size.value_or(0); size >= SMALLEST && isTooHigh(); --size)
            text.setTextFormat({.size = size, .leading = 0});
        text.height(text.textHeight() + 2 * TextField::MARGIN);
    };
    return field;
}
