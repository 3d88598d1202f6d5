#pragma once
#include <cstdint>
#include <string_view>

// What opens a feature, and how the player hears that it is still closed.
struct Gate {
    enum Notice : uint8_t { silent, tip, error };

    uint32_t level = 0;
    int32_t wave = 0;  // the best one
    Notice notice = silent;
    std::string_view key{};   // of a text that may name the level as "{0}"
    std::string_view text{};  // one that is not in the dictionary

    bool isOpen() const;
    bool pass() const;  // tells the player if not
};
