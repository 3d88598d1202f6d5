/*
 * Rewrites an archive of tables so that they hold as much, as little or as long names as the
 * extent asks. Each table's own reader is run over a row to find out which cells it tests as text
 * before reading them as something else; those cells may then be emptied or filled. Longer names
 * need no reader run, as the column heads tell where names are. Entries without a known reader go
 * through line by line unchanged.
 */
#include "otherTables.h"

#include <algorithm>
#include <array>
#include <map>

#include "base/number.h"
#include "base/utf8.h"
#include "base/zip.h"
#include "data/gameData.h"
#include "data/table.h"

namespace {

// A cell that may be empty is one that its reader tests as a text before it reads anything else there.
struct Asked {
    // The first and the latest kind under which the reader asked for one column. Text and then
    // ItemType means that it may be empty; ItemType alone does not.
    Cell first, last;
    bool mayBeEmpty() const { return first == Cell::Text && last != Cell::Text; }
};

// Readers would do without these, but a price or a condition of nothing makes no sense.
constexpr std::pair<std::string_view, size_t> NEEDED[]{{"app_comboSuit.csv", 4},
                                                       {"app_comboSuit.csv", 10},
                                                       {"app_costHorse.csv", 1},
                                                       {"app_qingmingExchange.csv", 5},
                                                       {"app_soldier.csv", 39}};

bool isNeeded(std::string_view table, size_t column) {
    return std::ranges::count(NEEDED, std::pair(table, column)) > 0;
}

using Cells = std::vector<std::string>;

// Copies the cells, since the callers change them.
Cells cellsOf(std::string_view line) {
    const auto cells = parseLine(line);
    return {cells.begin(), cells.end()};
}

// What is a single word, such as a coin or a key, has no longer name elsewhere.
void lengthenNames(Cells& cells, const Cells& heads) {
    // These are 11 letters with the spaces, so a name of 14 letters grows to 25 and one of 15
    // stays as it is.
    constexpr std::string_view MORE = " Yển Nguyệt";
    constexpr size_t LONGEST = 25;
    for (size_t column = 0; column < std::min(cells.size(), heads.size()); ++column) {
        const bool isName = heads[column] == "name" || heads[column].ends_with("Name");
        std::string& cell = cells[column];
        if (isName && cell.find(' ') != cell.npos && utf8::length(cell) + utf8::length(MORE) <= LONGEST) cell += MORE;
    }
}

// Changes cells only after the reader is through, so that what it asks for depends on the row as
// it was written.
void fillOrEmpty(Cells& cells, const TableFile& table, size_t index, Extent extent) {
    std::map<size_t, Asked> asked;
    Row row([&](size_t column, Cell kind) {
        asked.try_emplace(column, Asked{kind, kind}).first->second.last = kind;
        // A reader may ask beyond the end of a short row and then gets an empty text.
        return column < cells.size() ? cells[column] : std::string();
    });
    row.index = index;
    table.read(row);

    constexpr size_t ITEMS = 12;  // in app_item.csv
    for (const auto& [column, how] : asked) {
        const bool isKey = column == 0;
        if (isKey || !how.mayBeEmpty() || column >= cells.size()) continue;
        if (extent == Extent::bare && !isNeeded(table.name, column)) cells[column].clear();
        // Fills an unused place in a list of things, which takes three cells: kind, id and number.
        // At index 4 and column 10 the id is 1 + 14 % 12 = 3. Without room for all three the row
        // stays as it is.
        if (extent == Extent::full && how.last == Cell::ItemType && !toInt(cells[column]) && column + 2 < cells.size())
            std::ranges::move(std::array<std::string, 3>{"3", std::to_string(1 + (index + column) % ITEMS), "5"},
                              cells.begin() + std::ptrdiff_t(column));
    }
}

std::string lineOf(const Cells& cells) {
    std::string line;
    // Even an empty first cell leaves two quotes in the line, so an empty line does mean that no
    // comma is due yet.
    for (const auto& cell : cells) line += (line.empty() ? "\"" : ",\"") + cell + "\"";
    return line;
}

}  // namespace

Tables otherTables(const ZipArchive& tables, Extent extent) {
    Tables files;
    for (size_t entry = 0; entry < tables.size(); ++entry) {
        const TableFile* const table = TableFile::named(tables.name(entry));
        std::string csv;
        Cells heads;
        for (size_t index = 0; const auto& line : splitText(tables.read(entry).value(), "\r\n")) {
            const bool isRow = table && !line.empty() && index >= size_t(table->options.headerLines);
            Cells cells = cellsOf(line);
            // Each line before the rows replaces the heads, so the last header line is the one
            // that names the columns.
            if (!isRow)
                heads = cells;
            else if (extent == Extent::longNames)
                lengthenNames(cells, heads);
            else
                fillOrEmpty(cells, *table, index, extent);
            csv += (isRow ? lineOf(cells) : line) + "\r\n";
            ++index;
        }
        // The last line got a line end like the others, which is taken off again.
        files.emplace_back(tables.name(entry), csv.substr(0, csv.size() - 2));
    }
    // The readers ran only to show what they ask for, so what they stored must not stay behind.
    clearGameData();
    return files;
}
