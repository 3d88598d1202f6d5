/*
 * Fills placeholders, trims, cuts and pads text, prints numbers and times for display, and wraps
 * text in markup. Both forms of substitute() end in filled(), which replaces one placeholder
 * number after the other. Functions that judge characters step through UTF-8 with utf8::next(),
 * which moves the offset on, so a cut falls between two characters and not inside one. No function
 * keeps state between calls.
 */
#include "util/stringUtil.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "base/characterRule.h"
#include "base/lang.h"
#include "base/number.h"
#include "base/utf8.h"
#include "runtime/html.h"

namespace {

constexpr std::string_view WHITESPACE = " \t\r\n\f";

// The search goes on behind the inserted text, so a replacement that contains the searched text
// does not loop. The searched text must not be empty, or the loop would never end.
void replaceAll(std::string& text, std::string_view what, std::string_view with) {
    for (size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += with.size())
        text.replace(at, what.size(), with);
}

std::string filled(std::string_view text, std::span<const Value> values) {
    std::string result(text);
    // The order matters: if value 0 is "{1}", it is filled in the next round, but a "{0}" inside
    // value 1 stays as it is.
    for (size_t i = 0; i < values.size(); ++i) replaceAll(result, "{" + std::to_string(i) + "}", values[i].text);
    return result;
}

template <class Which>
bool anyCharacter(std::string_view text, Which which) {
    for (size_t at = 0; at < text.size();)
        if (which(utf8::next(text, at))) return true;
    return false;
}

// Printable ASCII without the space is narrow. A space therefore counts as wide, which matters to
// both check() and getChar().
bool isWide(char32_t c) { return c < 0x21 || c > 0x7E; }

}  // namespace

Value::Value(double number) : text(numberText(number)) {}

std::string substitute(std::string_view text, std::initializer_list<Value> values) { return filled(text, values); }
std::string substitute(std::string_view text, const std::vector<Value>& values) { return filled(text, values); }

bool StringUtil::isWhitespace(std::string_view c) {
    // The size is tested because find() also succeeds for an empty view and for a run such as "
    // \t".
    return c.size() == 1 && WHITESPACE.find(c) != std::string_view::npos;
}

std::string StringUtil::trim(std::string_view text) {
    const size_t first = text.find_first_not_of(WHITESPACE);
    // Text of nothing but whitespace ends here, so the search from the back below is sure to find
    // something.
    if (first == std::string_view::npos) return "";
    return std::string(text.substr(first, text.find_last_not_of(WHITESPACE) + 1 - first));
}

std::string StringUtil::trimArrayElements(std::string_view text, std::string_view delimiter) {
    // An empty delimiter would be found at the start each time and the loop would not end.
    if (delimiter.empty()) return std::string(text);
    std::string result;
    while (true) {
        const size_t end = text.find(delimiter);
        // Without a further delimiter, substr() takes the whole rest, so the last piece is trimmed
        // too: " a , b " with "," becomes "a,b".
        result += trim(text.substr(0, end));
        if (end == std::string_view::npos) return result;
        result += delimiter;
        text.remove_prefix(end + delimiter.size());
    }
}

std::string StringUtil::repeat(std::string_view text, int count) {
    std::string result;
    for (int i = 0; i < count; ++i) result += text;
    return result;
}

std::string StringUtil::join(const std::vector<std::string>& parts, std::string_view separator) {
    std::string result;
    for (size_t i = 0; i < parts.size(); ++i) result += (i ? std::string(separator) : "") + parts[i];
    return result;
}

std::string StringUtil::formatNumToString(int number, int width) {
    const std::string digits = std::to_string(number);
    // A number wider than the width makes the count negative, for which repeat() gives nothing, so
    // digits are never cut. 7 at width 3 gives "007", and -5 at width 4 gives "00-5".
    return repeat("0", width - static_cast<int>(digits.size())) + digits;
}

std::string StringUtil::restrict(std::string_view text, std::optional<std::string_view> rule) {
    std::string kept;
    for (size_t at = 0; at < text.size();) {
        const size_t begin = at;
        const char32_t c = utf8::next(text, at);
        // Copies the original bytes of the character instead of encoding it again. Without a rule
        // everything is kept.
        if (!rule || ruleAllows(*rule, c)) kept += text.substr(begin, at - begin);
    }
    return kept;
}

bool StringUtil::hasChineseCharacter(std::string_view text) {
    return anyCharacter(text, [](char32_t c) { return c >= 0x4E00 && c <= 0x9FA5; });
}
bool StringUtil::check(std::string_view text) { return anyCharacter(text, isWide); }

std::string StringUtil::shortened(std::string_view name, int count) {
    // A negative count has to become zero before the cast, which would otherwise turn it into a
    // huge length.
    const auto longest = static_cast<size_t>(std::max(0, count));
    if (name.empty() || utf8::length(name) < longest) return std::string(name);
    return std::string(utf8::sub(name, 0, longest)) + "..";
}

std::string StringUtil::getChar(std::string_view text, uint32_t widthLimit) {
    uint32_t width = 0;
    for (size_t at = 0; at < text.size();) {
        // The limit is tested before the next character is read, so a text that just fills it gets
        // no dot: at limit 4 "abcd" stays and "abcde" becomes "abcd.". A wide letter may overshoot
        // by one.
        if (width >= widthLimit) return std::string(text.substr(0, at)) + ".";
        width += isWide(utf8::next(text, at)) ? 2 : 1;
    }
    return std::string(text);
}

std::string StringUtil::dealName(std::string_view name) {
    std::string clean(name);
    // Takes out the first of each of the three characters, not all of them: "a b c" becomes "ab
    // c".
    for (const char one : {' ', '<', '>'})
        if (const size_t at = clean.find(one); at != std::string::npos) clean.erase(at, 1);
    return clean;
}

std::string StringUtil::getFormatNum(double number) {
    constexpr double YI = 100'000'000, WAN = 10'000;
    // Rounds down to whole units, with the larger unit tried first: 250,000,000 shows 2 of "yi",
    // and 59,999 shows 5 of "wan".
    if (number >= YI) return numberText(std::floor(number / YI)) + getString("yi");
    if (number >= WAN) return numberText(std::floor(number / WAN)) + getString("wan");
    return numberText(number);
}

std::string StringUtil::getTimeHour(int seconds) {
    constexpr int HOUR = 3600, DAY = 24 * HOUR;
    if (seconds <= 0) return "0 giờ";
    // A begun hour counts as a whole one: 3601 seconds give 2 hours. The days are split off before
    // the rounding, so 86,399 seconds read as 24 hours and not as one day.
    const int days = seconds / DAY, hours = (seconds % DAY + HOUR - 1) / HOUR;
    return (days ? std::to_string(days) + " ngày " : "") + std::to_string(hours) + " giờ";
}

std::string StringUtil::setColor(std::string_view html, std::string_view color) {
    // Only the opening tag goes through substitute(), so placeholders within the html are left for
    // the caller to fill.
    return substitute("<font color='{0}'>", {color}) + std::string(html) + "</font>";
}
std::string StringUtil::setUnderLine(std::string_view html) { return "<u>" + std::string(html) + "</u>"; }
std::string StringUtil::setEvent(std::string_view html, std::string_view event, bool underline) {
    // The event stands inside a quoted attribute and is escaped for that; the html is already
    // markup and goes in unchanged.
    return "<a href='event:" + escapeHtml(event) + "'>" + (underline ? setUnderLine(html) : std::string(html)) + "</a>";
}
