#pragma once
#include <string_view>

#include "runtime/display.h"
#include "util/stringUtil.h"

// Numbers drawn with pictures. A style has one for each digit, "<style>_0" to "<style>_9", and "_dot", "_plus" and
// "_slash" where it is used with such texts. Callers make a new one whenever the number changes.
class NumUtil {
public:
    static constexpr std::string_view STYLE = "num";

    static Ref<Container> getNumSp(const Value& number, std::string_view style = STYLE) {
        return getNum(number, style, 0);
    }
    static Ref<Container> getDotNumSp(const Value& number, std::string_view style) { return getNum(number, style, 0); }
    static Ref<Container> getNumSpHasPlus(std::string_view text, std::string_view style = STYLE) {
        return getNum(text, style, 0);
    }
    static Ref<Container> getNumSpHasSlash(std::string_view text, std::string_view style) {
        return getNum(text, style, 0);
    }
    static Ref<Container> getNum(const Value& number, std::string_view style,
                                 double pitch);                      // from digit to digit; 0: side by side
    static Ref<DisplayObject> glyph(std::string_view symbol, char);  // the letter itself where the picture is missing
};
