#pragma once
#include <map>
#include <set>

// What the lord's windows need beside RoleData.
struct LordWindowsState {
    std::map<int, double> formEnds;              // of the forms that he keeps only for a while, on the world's clock
    std::map<int, int> skillBooks;               // how many of each
    std::set<std::pair<bool, int>> knownSkills;  // open ones that the player has been told of: special or not, and id

    int getCertainBookNums(int book) const { return skillBooks.contains(book) ? skillBooks.at(book) : 0; }
};
inline LordWindowsState LordWindows;
