#pragma once
#include <string_view>

// The icon of each activity that has one, and where it leads.
struct ActivityIcon {
    int id = 0;
    std::string_view symbol;
    void (*open)() = nullptr;
    bool (*isHere)() = nullptr;  // on which platforms; null: on all
    std::string_view tip{};      // the key of its hover text
    bool isClip = false;         // of the package "iconMovie"
};
const ActivityIcon* activityIcon(int id);  // null: it has none here
void openActivity(const ActivityIcon&);
