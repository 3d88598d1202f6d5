#pragma once
#include <functional>
#include <string>
#include <vector>

// The ways into the windows and scenes that exist, by the names of their actions. A script takes one with `go toMall`,
// and all of them with `tour`, which tells when a window or a scene is missing here.
struct Way {
    std::string name;
    std::function<void()> go;
    int panel = 0, scene = 0;  // where it leads
    bool isBare = false;       // the window has nothing but a picture, or buttons
};
const std::vector<Way>& allWays();
