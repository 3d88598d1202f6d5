#pragma once
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

// One line of a feature's art file, or of a driver's record: "clip GameDoor door", "word mall_wordVip VIP".
struct ArtRow {
    std::string kind, name, rest;
    std::string file{};  // for messages

    static ArtRow of(std::string_view line);
    std::string line() const;
    bool isRecorded() const;  // by a driver; the others are written by hand
};

std::vector<std::string> linesOf(const std::filesystem::path&);  // without comments; none for a missing file
std::vector<ArtRow> rowsOf(const std::filesystem::path&);        // "x_{1..3}" stands for three rows
std::vector<ArtRow> allRows(
    const std::filesystem::path& art);  // each feature's, then the stock in asked.txt and own.txt
