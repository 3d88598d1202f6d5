#pragma once
#include <set>
#include <string>

class Container;

// What is wrong with the looks of a window or a scene just now. Places are in its own coordinates.
std::set<std::string> flawsOf(Container& place);

bool isEmpty(Container& window);  // it has no text and no picture besides its frame and its buttons
