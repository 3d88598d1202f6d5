/*
 * Reads and writes the lines of the art files. linesOf drops blanks and comments, ArtRow::of
 * splits a line, addEach unfolds number ranges, and allRows joins the files in a fixed order.
 * ArtRow::line undoes what ArtRow::of did to the spaces in names.
 */
#include "rows.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace {

std::string replaced(std::string text, std::string_view what, std::string_view with) {
    // Steps over what it has just put in, so a replacement is never searched again. The text to
    // look for must not be empty, or the search would find it everywhere.
    for (size_t at = 0; (at = text.find(what, at)) != text.npos; at += with.size()) text.replace(at, what.size(), with);
    return text;
}

void addEach(const ArtRow& row, std::vector<ArtRow>& rows) {
    const size_t open = row.name.find('{'), close = row.name.find('}');
    int first = 0, last = 0;
    // If there is no "{", open is npos and thus greater than close, so name[open] is read only
    // where a brace stands. A row without a range goes in as it is.
    if (close == row.name.npos || open > close || std::sscanf(&row.name[open], "{%d..%d}", &first, &last) != 2)
        return rows.push_back(row);
    for (int number = first; number <= last; ++number) {
        const std::string digits = std::to_string(number);
        // Calls itself for further ranges: "a{1..2}b{1..3}" gives six rows. Every "{}" in the rest
        // takes the number of the first range. Numbers lose leading zeros, and a range that runs
        // backwards gives no rows.
        addEach({row.kind, row.name.substr(0, open) + digits + row.name.substr(close + 1),
                 replaced(row.rest, "{}", digits), row.file},
                rows);
    }
}

}  // namespace

ArtRow ArtRow::of(std::string_view line) {
    std::istringstream in{std::string(line)};
    ArtRow row;
    in >> row.kind >> row.name;
    std::getline(in >> std::ws, row.rest);
    row.name = replaced(row.name, "%20", " ");
    return row;
}

std::string ArtRow::line() const { return kind + " " + replaced(name, " ", "%20") + (rest.empty() ? "" : " " + rest); }

bool ArtRow::isRecorded() const {
    return kind == "picture" || kind == "clip" || kind == "file" || kind == "size" || kind == "use" || kind == "text";
}

std::vector<std::string> linesOf(const std::filesystem::path& file) {
    std::ifstream in(file);
    std::vector<std::string> lines;
    for (std::string line; std::getline(in, line);)
        if (line.find_first_not_of(' ') != line.npos && line[0] != '#') lines.push_back(line);
    return lines;
}

std::vector<ArtRow> rowsOf(const std::filesystem::path& file) {
    std::vector<ArtRow> rows;
    for (const auto& line : linesOf(file)) {
        ArtRow row = ArtRow::of(line);
        row.file = file.filename();
        constexpr std::array BY_HAND{"look", "word", "like", "own"};
        // An unknown kind stops the reading, so a slip in a hand-written file can't pass unseen.
        if (!row.isRecorded() && !std::ranges::count(BY_HAND, row.kind))
            throw std::runtime_error(row.file + ": no such kind of row: " + line);
        addEach(row, rows);
    }
    return rows;
}

std::vector<ArtRow> allRows(const std::filesystem::path& art) {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(art / "features"))
        if (entry.path().extension() == ".txt") files.push_back(entry.path());
    // The directory gives its files in no set order.
    std::ranges::sort(files);
    files.push_back(art / "asked.txt");
    files.push_back(art / "own.txt");
    std::vector<ArtRow> all;
    for (const auto& file : files) std::ranges::move(rowsOf(file), std::back_inserter(all));
    return all;
}
