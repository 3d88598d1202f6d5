#pragma once
#include <filesystem>
#include <string>
#include <utility>
#include <vector>

// The game-data files of the sample world by their names. Those that the client reads and the folder lacks are made up:
// their own readers tell which cells they look at, and as what.
std::vector<std::pair<std::string, std::string>> sampleTables(const std::filesystem::path& folder);
