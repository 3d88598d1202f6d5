#pragma once
#include <algorithm>
#include <string>
#include <vector>

// All levels of one kind of soldier share their clips, "S110101_stand" and "S110101_attack", and the package of these.
inline constexpr std::string_view SOLDIER_DOMAIN = "soldierbattle";
inline std::string soldierFigure(int soldierCode) { return "S" + std::to_string(soldierCode / 100) + "01"; }

struct SoldierPackages {
    std::vector<std::string> files;

    void add(int soldierCode) {
        const std::string file = "soldierBattle/" + soldierFigure(soldierCode);
        if (!std::ranges::count(files, file)) files.push_back(file);
    }
};
