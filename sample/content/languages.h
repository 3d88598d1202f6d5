#pragma once
#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

// All texts of the folder as the client's language package. Each feature has a file of its own with lines "key=text",
// where "\n" breaks a line. Several may give one key the same text; of two texts the first counts, and it is a clash.
std::vector<uint8_t> languagePackage(const std::filesystem::path& folder, std::vector<std::string>& clashes);
