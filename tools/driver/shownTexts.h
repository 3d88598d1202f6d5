#pragma once
#include <string>
#include <vector>

#include "runtime/display.h"

struct ShownText {
    std::string text;
    Box place;  // on the stage
};
std::vector<ShownText> textsOnScreen(const Stage&);
std::vector<ShownText> textsOn(const DisplayObject&);  // all that can be read there, from the back to the front
