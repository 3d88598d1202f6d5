/*
 * Joins whole tables and the rows that features add into one CSV text per file name. The lines of
 * a table gather in a Written, together with the file that first gave each id, so that clashes can
 * name both sides. Clashes are only collected: the rows stay in the result, and the caller decides
 * what they mean.
 */
#include "package/writtenTables.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <set>
#include <stdexcept>

#include "data/table.h"

namespace {

using Paths = std::set<std::filesystem::path>;

Paths inside(const std::filesystem::path& folder) { return Paths(std::filesystem::directory_iterator(folder), {}); }

struct Written {
    std::vector<std::string> lines;
    std::map<std::string, std::string> sources;  // of the rows, by their first cell
    bool repeatsIds = false;                     // then the first cell is no key
};

void add(Written& table, const std::filesystem::path& file, bool isWhole, std::vector<std::string>& clashes) {
    const std::string name = file.filename(), source = file.parent_path().filename() / name;
    const TableFile* const reader = TableFile::named(name);
    const auto header = static_cast<size_t>((reader ? reader->options : TableFile::Options{}).headerLines);
    // Without a whole table the header lines are missing, so blank ones take their place and the
    // rows start where the reader expects them.
    if (!isWhole && table.lines.empty()) table.lines.assign(header, "\"\"");
    std::ifstream in(file);
    size_t cells = 0;  // of the file's first row
    for (std::string line; std::getline(in, line);) {
        if (line.ends_with('\r')) line.pop_back();
        // Only features' files may have notes and empty lines, and a row that is there already is
        // passed over before it can count as a clash.
        if (!isWhole && (line.empty() || line.starts_with('#') || std::ranges::count(table.lines, line))) continue;
        table.lines.push_back(line);
        // Header lines have neither an id nor a fixed number of cells.
        if (table.lines.size() <= header) continue;
        const size_t count = parseLine(line).size();
        if (!cells) cells = count;
        if (count != cells)
            clashes.push_back(source + ": a row of " + std::to_string(count) + " cells, where the first has " +
                              std::to_string(cells) + ": " + line.substr(0, line.find(',')));
        const auto [first, isNew] = table.sources.emplace(line.substr(0, line.find(',')), source);
        if (isNew || table.repeatsIds) continue;
        // One file that has an id twice shows that the first cell is no key in this table, and
        // from then on repeated ids are no clash. The same id from two different files is one.
        table.repeatsIds = first->second == source;
        if (!table.repeatsIds)
            clashes.push_back("two rows " + first->first + ": in " + first->second + " and in " + source);
    }
}

}  // namespace

WrittenTables writtenTables(const std::filesystem::path& folder) {
    WrittenTables all;
    std::map<std::string, Written> tables;
    // Whole tables come first, because they bring the header that has to stand above the features'
    // rows.
    for (const auto& file : inside(folder))
        if (!is_directory(file)) add(tables[file.filename()], file, true, all.clashes);
    for (const auto& feature : inside(folder))
        if (is_directory(feature))
            for (const auto& file : inside(feature)) add(tables[file.filename()], file, false, all.clashes);
    for (const auto& [name, table] : tables) {
        std::string csv;
        for (const auto& line : table.lines) csv += line + "\r\n";
        all.files.emplace_back(name, std::move(csv));
    }
    return all;
}
