#pragma once
#include <concepts>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/long.h"

// What may stand for a placeholder. Reals print in their shortest form.
class Value {
public:
    template <std::integral T>
    Value(T number) : text(std::to_string(number)) {}
    Value(double);
    Value(Long number) : text(number.text()) {}
    Value(std::string_view text) : text(text) {}
    Value(const std::string& text) : text(text) {}
    Value(const char* text) : text(text) {}

    std::string text;
};

// Fills "{0}", "{1}" ... one after the other, so that a placeholder within an earlier value is filled too. A
// placeholder without a value stays.
std::string substitute(std::string_view text, std::initializer_list<Value>);
std::string substitute(std::string_view text, const std::vector<Value>&);

class StringUtil {
public:
    // Whitespace is a space, a tab, a line end or a form feed, nothing else.
    static bool isWhitespace(std::string_view character);
    static std::string trim(std::string_view);
    static std::string trimArrayElements(std::string_view, std::string_view delimiter);
    static std::string repeat(std::string_view, int count);
    static std::string join(const std::vector<std::string>&, std::string_view separator);
    static std::string formatNumToString(int number, int width);  // with zeros in front, also in front of a minus

    static std::string restrict(std::string_view, std::optional<std::string_view> rule);  // see ruleAllows()
    static bool hasChineseCharacter(std::string_view);
    static bool check(std::string_view);  // whether any character is a blank or beyond ASCII

    static std::string shortened(std::string_view name, int count);  // a name as long as that is cut as well
    static std::string getRuleName(std::string_view name) { return shortened(name, 12); }
    static std::string getChar(std::string_view, uint32_t widthLimit);  // letters beyond ASCII count twice
    static std::string dealName(std::string_view name);  // as it is stored; markup takes escapeHtml() of it

    static std::string getFormatNum(double);      // "2 ức", "5 vạn"
    static std::string getTimeHour(int seconds);  // "1 ngày 2 giờ"

    // Markup
    static std::string setColor(std::string_view html, std::string_view color);
    static std::string setUnderLine(std::string_view html);
    static std::string setEvent(std::string_view html, std::string_view event = "", bool underline = true);
};
