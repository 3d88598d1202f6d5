#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>

// The language dictionary. It arrives in its own package after the start, so nobody may keep a text from before.
struct LangManagerState {
    std::unordered_map<std::string, std::string> langPackage;
    std::function<void(std::string_view key)> missing;  // told once of each key that the dictionary lacks
    std::unordered_set<std::string> reported;
};
inline LangManagerState LangManager;

std::string getString(std::string_view key);  // "" for a missing key
