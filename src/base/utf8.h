#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

// Texts are UTF-8 everywhere; these count and cut by character.
namespace utf8 {

size_t length(std::string_view);
std::string_view sub(std::string_view, size_t first, size_t count = std::string_view::npos);
char32_t next(std::string_view text, size_t& at);  // the character at a byte place, which moves behind it
std::string encode(char32_t);
std::string repaired(std::string_view);  // each invalid byte becomes U+FFFD
std::string lowered(std::string_view);   // A to Z only

}  // namespace utf8
