#pragma once
#include <functional>
#include <string>
#include <vector>

// The ways into the windows and scenes that exist, by the names of their actions. A script takes one with `go toMall`.
struct Way {
    std::string name;
    std::function<void()> go;
    int panel = 0, scene = 0;  // where it leads
};
const std::vector<Way>& allWays();
