#pragma once
#include <filesystem>
#include <string>
#include <utility>
#include <vector>

using Tables = std::vector<std::pair<std::string, std::string>>;  // game-data files by their names

// The tables that somebody wrote. FOLDER/NAME.csv is a whole one; FOLDER/FEATURE/NAME.csv holds rows alone, which a
// feature adds to it. A row that is there already is left out.
struct WrittenTables {
    Tables files;
    std::vector<std::string> clashes;  // rows of different lengths, or of two files with the same id
};
WrittenTables writtenTables(const std::filesystem::path& folder);
