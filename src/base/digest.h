#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>

std::string md5(std::span<const uint8_t>);  // 32 small hexadecimal digits
std::string md5(std::string_view);

std::string base64(std::string_view);      // standard alphabet, filled with "=", in one line
std::string fromBase64(std::string_view);  // "" for what is no Base64
