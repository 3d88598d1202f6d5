/*
 * Reduces what a place shows to one comparable mark for each part and sorts out what does not
 * stand still. look takes two looks 1.2 seconds apart and puts MOVING where they differ.
 */
#include "marks.h"

#include "driver.h"
#include "face.h"
#include "place.h"

namespace {

Marks marksOf(const Place& place) {
    Marks marks;
    if (!place.get()) return marks;
    const Face face = faceOf(*place.get());
    for (const auto& [part, text] : face.texts) marks[part] = {text};
    // Where a part stands in several maps of the face, the later loop replaces the earlier mark.
    for (const auto& [part, button] : face.buttons) marks[part] = {button.second ? "enabled" : "disabled"};
    for (const auto& [part, isTicked] : face.ticks) marks[part] = {isTicked ? "ticked" : "not ticked"};
    for (const auto& [part, picture] : face.pictures) marks[part] = {"", picture};
    return marks;
}

}  // namespace

const Mark MOVING{"something else each time"};

std::string Mark::shown() const { return picture ? "picture " + symbolOf(*make<Bitmap>(picture)) : '"' + words + '"'; }

const Mark& at(const std::string& place, const Marks& marks) {
    // Static, so that the reference stays valid after the return.
    static const Mark nothing;
    const auto found = marks.find(place);
    return found == marks.end() ? nothing : found->second;
}

Marks look(Driver& driver, const Place& place) {
    constexpr double GLANCE = 1200;
    // Without this, a highlight or a tooltip under the pointer could enter the marks.
    driver.stage().pointerLeave();
    Marks marks = marksOf(place);
    driver.wait(GLANCE);
    const Marks later = marksOf(place);
    // A text that has vanished by the second look is compared with the empty mark and becomes
    // MOVING. Parts that appear only later are left out.
    for (auto& [part, mark] : marks)
        if (at(part, later) != mark) mark = MOVING;
    return marks;
}
