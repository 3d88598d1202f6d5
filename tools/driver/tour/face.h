#pragma once
#include <map>
#include <string>

class Container;

// What a window tells the player: each by its place among the window's parts.
struct Face {
    std::map<std::string, std::string> texts;
    std::map<std::string, std::pair<std::string, bool>> buttons;  // name, and whether it is enabled
};
Face faceOf(const Container&);
