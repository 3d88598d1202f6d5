#pragma once
#include <cstdint>
#include <filesystem>
#include <vector>

// All texts of the folder as the client's language package. Each feature has a file of its own with lines "key=text",
// where "\n" breaks a line. One key with two texts is an error.
std::vector<uint8_t> languagePackage(const std::filesystem::path& folder);
