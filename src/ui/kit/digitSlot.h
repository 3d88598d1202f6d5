#pragma once
#include "ui/kit/view.h"
#include "util/numUtil.h"

// A number in digit pictures that changes in its place.
class DigitSlot final : public View {
public:
    enum class Align { left, middle, right };  // what of the number stands at x
    explicit DigitSlot(std::string_view style = NumUtil::STYLE, Align align = Align::left)
        : _style(style), _align(align) {}

    void show(const Value& number) {
        removeChildren();
        const auto digits = NumUtil::getNumSp(number, _style);
        addChild(digits);
        digits->x = -digits->width() * static_cast<int>(_align) / 2;
    }

private:
    const std::string _style;
    const Align _align;
};
