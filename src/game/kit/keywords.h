#pragma once
#include <string>
#include <string_view>

// The word filter of the chat. This edition forbids none; the server has its own.
namespace Keywords {
inline std::string replace(std::string_view text) { return std::string(text); }
}  // namespace Keywords
