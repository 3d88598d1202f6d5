#pragma once
#include <string_view>
#include <vector>

#include "ui/kit/view.h"

enum class IconPlace : uint8_t {
    timed,  // while its activity lasts: the ids 100 to 199 at the left, those from 200 on at the top
    first,
    last,      // always at the top, before or behind the others
    left,      // always at the left, below the others
    listed,    // at the top once the list of activities names it, whatever else that says
    unending,  // at the top while it is open, however long
    badge,
    secondBadge,  // behind the VIP level, once the list names it
};

// The icon of each activity that has one, where it stands and where it leads.
struct ActivityIcon {
    int id = 0;
    std::string_view symbol;
    void (*open)() = nullptr;
    bool (*isHere)() = nullptr;  // on which platforms; null: on all
    std::string_view tip{};      // the key of its hover text
    bool isClip = false;         // of the package "iconMovie"
    IconPlace place = IconPlace::timed;
    Extent size{};  // by which it is laid out; zero: its own, which some clips change with their frames
    Point shift{};  // off its place
};
const ActivityIcon* activityIcon(int id);  // null: it has none here
std::vector<int> iconsAt(IconPlace);       // in their order
void openActivity(const ActivityIcon&);
