/*
 * Flattens a tree of display objects into a Face, so that two moments or two openings of one place
 * can be compared part by part. The path is the key: collect descends through the containers, and
 * each child adds its class and its count to it.
 */
#include "face.h"

#include "runtime/text.h"
#include "sight.h"
#include "ui/component/buttonTab.h"
#include "ui/component/tickBox.h"

namespace {

void collect(const Container& owner, const std::string& path, Face& face) {
    std::map<std::string, int> counts;  // by class: what comes on top of others moves none of another class
    for (const auto& child : owner.children()) {
        DisplayObject& part = *child;
        // Counted before the test for visibility, so a hidden part keeps its number: where classOf
        // gives "Button", the second is "Button2/" whether or not the first can be seen.
        const std::string kind = classOf(part), place = path + kind + std::to_string(++counts[kind]) + "/";
        if (!part.visible || part.alpha <= 0) continue;
        if (const auto* const field = dynamic_cast<const TextField*>(&part)) face.texts[place] = field->text();
        // The tests do not exclude each other: one part may enter several maps, and its children
        // are still walked.
        if (const auto* const button = dynamic_cast<const Button*>(&part))
            face.buttons[place] = {namesOf(part).front(), button->enable()};
        if (const auto* const box = dynamic_cast<const TickBox*>(&part)) face.ticks[place] = box->selected();
        if (const auto* const bitmap = dynamic_cast<const Bitmap*>(&part)) face.pictures[place] = bitmap->picture();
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
