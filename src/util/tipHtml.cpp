/*
 * Builds small pieces of markup which callers join into hover texts. Labels come from the language
 * dictionary by key, while names and values go in unescaped and may carry markup of their own.
 */
#include "util/tipHtml.h"

#include <algorithm>

#include "base/lang.h"

std::string tip::label(std::string_view key, std::string_view breaks) {
    return StringUtil::setColor(std::string(breaks) + getString(key), LABEL);
}
std::string tip::line(std::string_view key, const Value& value) { return "<br>" + label(key) + value.text; }
std::string tip::described(std::string_view name, std::string_view des) {
    return label("name") + std::string(name) + (des.empty() ? "" : line("desc", des));
}
std::string tip::redLine(std::string_view key) { return "<br>" + StringUtil::setColor(getString(key), RED); }

std::string tip::figure(const Value& value, std::string_view more) {
    return "<font face='Arial Black'>" + value.text + std::string(more) + "</font>";
}

std::string tip::gain(double amount, bool showLoss) {
    // The plus is written here because a number prints only its minus: 5 gives " +5", -3 gives "
    // -3" if losses are shown, and zero gives nothing.
    if (amount > 0) return StringUtil::setColor(" +" + Value(amount).text, GREEN);
    if (amount < 0 && showLoss) return StringUtil::setColor(" " + Value(amount).text, RED);
    return "";
}

std::string tip::pair(std::string_view label, std::string_view labelColour, const Value& value,
                      std::string_view valueColour) {
    return StringUtil::setColor(label, labelColour) + StringUtil::setColor(value.text, valueColour);
}

std::string tip::stars(int level) {
    // Level 13 shows 3 stars, 10 and 20 show 10; the clamp keeps 25 at 10 and negative levels at
    // none.
    return StringUtil::repeat("★", std::clamp(level > 10 ? level - 10 : level, 0, 10));
}
