#pragma once
#include <map>
#include <set>
#include <string>

#include "runtime/display.h"

// What a window tells the player: each by its place among the window's parts.
struct Face {
    std::map<std::string, std::string> texts;
    std::map<std::string, std::pair<std::string, bool>> buttons;  // name, and whether it is enabled
    std::map<std::string, bool> ticks;
    std::map<std::string, Ref<Picture>> pictures;
    std::set<std::string> chosenTabs;
};
Face faceOf(const Container&);
