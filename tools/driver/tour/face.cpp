#include "face.h"

#include "runtime/text.h"
#include "sight.h"
#include "ui/component/buttonTab.h"

namespace {

void collect(const Container& owner, const std::string& path, Face& face) {
    for (size_t i = 0; i < owner.children().size(); ++i) {
        DisplayObject& part = *owner.children()[i];
        if (!part.visible || part.alpha <= 0) continue;
        const std::string place = path + std::to_string(i) + classOf(part) + "/";
        if (const auto* const field = dynamic_cast<const TextField*>(&part)) face.texts[place] = field->text();
        if (const auto* const button = dynamic_cast<const Button*>(&part))
            face.buttons[place] = {namesOf(part).front(), button->enable()};
        if (const auto* const tab = dynamic_cast<const ButtonTab*>(&part); tab && tab->selected())
            face.chosenTabs.insert(place);
        if (const auto* const container = dynamic_cast<const Container*>(&part)) collect(*container, place, face);
    }
}

}  // namespace

Face faceOf(const Container& place) {
    Face face;
    collect(place, "", face);
    return face;
}
