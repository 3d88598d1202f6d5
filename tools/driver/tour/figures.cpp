#include "figures.h"

#include <algorithm>
#include <charconv>
#include <regex>

#include "runtime/text.h"
#include "shownTexts.h"
#include "sight.h"
#include "ui/component/button.h"

namespace {

void collect(const Container& owner, const std::string& path, Face& face) {
    for (size_t i = 0; i < owner.children().size(); ++i) {
        DisplayObject& part = *owner.children()[i];
        if (!part.visible || part.alpha <= 0) continue;
        const std::string place = path + std::to_string(i) + classOf(part) + "/";
        if (const auto* const field = dynamic_cast<const TextField*>(&part)) face.texts[place] = field->text();
        if (const auto* const button = dynamic_cast<const Button*>(&part))
            face.buttons[place] = {namesOf(part).front(), button->enable()};
        if (const auto* const container = dynamic_cast<const Container*>(&part)) collect(*container, place, face);
    }
}

}  // namespace

void Figures::readText(const std::string& text) {
    static const std::regex numbers("([0-9]+(?:[.,][0-9]{3})*) ?(vạn|ức|[kK]\\b)?");
    for (std::sregex_iterator found(text.begin(), text.end(), numbers), end; found != end; ++found) {
        std::string digits = (*found)[1], unit = (*found)[2];
        std::erase_if(digits, [](char c) { return c == '.' || c == ','; });
        Figure figure{0, unit == "vạn" ? 10'000 : unit == "ức" ? 100'000'000 : unit.empty() ? 1 : 1000};
        std::from_chars(digits.data(), digits.data() + digits.size(), figure.number);
        if (!std::ranges::count(_all, figure)) _all.push_back(figure);
    }
}

void Figures::read(DisplayObject& place) {
    for (const auto& shown : textsOn(place)) readText(shown.text);
    std::map<const Container*, std::string> pictured;
    for (const Seen& seen : seenOn(place)) {
        if (!dynamic_cast<const Bitmap*>(seen.object)) continue;
        const std::string symbol = symbolOf(*seen.object);
        if (symbol.size() > 2 && symbol[symbol.size() - 2] == '_' && std::isdigit(symbol.back()))
            pictured[seen.object->parent()] += symbol.back();
    }
    for (const auto& [owner, digits] : pictured) readText(digits);
}

bool Figures::name(int64_t count) const {
    return std::ranges::any_of(_all, [&](const Figure& one) { return count / one.unit == one.number; });
}

std::string Figures::list() const {
    constexpr size_t FEW = 12;
    std::string list;
    for (size_t i = 0; i < std::min(FEW, _all.size()); ++i)
        list += (i ? ", " : "") + std::to_string(_all[i].number * _all[i].unit);
    return list + (_all.size() > FEW ? " ..." : "");
}

Face faceOf(const Container& place) {
    Face face;
    collect(place, "", face);
    return face;
}
