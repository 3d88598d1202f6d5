#pragma once
#include <map>
#include <string>
#include <string_view>

// What a deployment decides and no server tells: the first addresses, the payment page, built-in lists of players. They
// stand in `settings.xml` beside the program, one element each.
struct SettingsState {
    std::map<std::string, std::string, std::less<>> values;
    bool read(std::string_view xml);  // false: not well-formed, the values stay
};
inline SettingsState Settings;

std::string setting(std::string_view name);  // "" when the deployment gives none
