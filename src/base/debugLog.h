#pragma once
#include <functional>
#include <string_view>

// Lines for the log window inside the game, which puts itself in place while it is switched on. Nothing secret goes
// here: no message bodies, and no addresses, which carry the login.
inline std::function<void(std::string_view line)> debugLog = [](std::string_view) {};
