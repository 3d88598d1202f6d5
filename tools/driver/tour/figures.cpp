/*
 * Gathers the numbers that stand in texts or in rows of digit pictures and tells whether a count
 * is among them. Both sources end in addText, which keeps each number with its unit.
 */
#include "figures.h"

#include <algorithm>
#include <charconv>
#include <map>
#include <regex>

#include "shownTexts.h"
#include "sight.h"

void Figures::addText(const std::string& text) {
    static const std::regex numbers("([0-9]+(?:[.,][0-9]{3})*) ?(vạn|ức|[kK]\\b)?");
    for (std::sregex_iterator found(text.begin(), text.end(), numbers), end; found != end; ++found) {
        std::string digits = (*found)[1], unit = (*found)[2];
        std::erase_if(digits, [](char c) { return c == '.' || c == ','; });
        // "1.234.567" becomes 1234567 of 1, "5k" becomes 5 of 1000. Digits too many for 64 bits
        // leave the number at 0.
        Figure figure{0, unit == "vạn" ? 10'000 : unit == "ức" ? 100'000'000 : unit.empty() ? 1 : 1000};
        std::from_chars(digits.data(), digits.data() + digits.size(), figure.number);
        if (!std::ranges::count(_all, figure)) _all.push_back(figure);
    }
}

void Figures::add(DisplayObject& place) {
    for (const auto& shown : textsOn(place)) addText(shown.text);
    std::map<const Container*, std::string> pictured;
    for (const Seen& seen : seenOn(place)) {
        if (!dynamic_cast<const Bitmap*>(seen.object)) continue;
        const std::string symbol = symbolOf(*seen.object);
        // A symbol such as "red_7" stands for 7. Digits under one parent are joined in the order
        // of seenOn.
        if (symbol.size() > 2 && symbol[symbol.size() - 2] == '_' && std::isdigit(symbol.back()))
            pictured[seen.object->parent()] += symbol.back();
    }
    for (const auto& [owner, digits] : pictured) addText(digits);
}

bool Figures::name(int64_t count) const {
    // The division drops what the text rounds off: "5 vạn" names every count from 50,000 to
    // 59,999.
    return std::ranges::any_of(_all, [&](const Figure& one) { return count / one.unit == one.number; });
}
