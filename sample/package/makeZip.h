#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

std::vector<uint8_t> makeZip(const std::vector<std::pair<std::string, std::string>>& entries);  // by name
