#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "looks.h"

// Adds to a feature's file the rows of a driver's record that no file has yet. Gives how many.
size_t keepRecord(const std::filesystem::path& art, const std::string& feature, const std::vector<ArtRow>& asked);

// What somebody has to write: for each picture without words, and each missing text, a line that says so.
std::vector<std::string> faultsOf(const std::vector<ArtRow>& asked, const Looks&);
