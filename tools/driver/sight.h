#pragma once
#include <optional>
#include <string>
#include <vector>

#include "runtime/display.h"

// What a player can see and reach, in the stage's coordinates.

struct Seen {
    DisplayObject* object;
    std::optional<Box> mask;        // nothing of it shows beyond
    Box cut(const Box& own) const;  // a box of the object's, as far as it shows
    Box place() const { return cut(object->content()); }
};
std::vector<Seen> seenOn(DisplayObject&);  // it and all in it, from the back to the front

std::vector<uint32_t>
windowsShown();  // their numbers, the last opened last; the chat is always there and not among them

std::string whereabouts();  // scene and windows, in words

std::optional<Point> whereTheTutorialPoints();

std::string symbolOf(const DisplayObject&);  // of a picture or a clip; "" for others
std::string classOf(const DisplayObject&);
std::optional<Point> pointOn(const DisplayObject&);  // where the pointer reaches it; none: it is covered, or away

// A button, or whatever else listens for clicks.
struct Pressable {
    Ref<DisplayObject> object;
    std::vector<std::string>
        names;  // its label, the symbols of its word and ground, or its class: the most telling first
    Point at;
    bool isEnabled = true;
    bool isCalled(const std::string& name) const;  // endings such as "_up" may be left out
};
bool isInWindow(const Pressable&);
std::vector<std::string> namesOf(DisplayObject&);
std::vector<Pressable> pressablesOn(DisplayObject&);  // those that the pointer reaches, in the order of reading
