#include "otherTables.h"

#include <algorithm>
#include <array>
#include <map>

#include "base/number.h"
#include "base/zip.h"
#include "data/gameData.h"
#include "data/table.h"

namespace {

// A cell that may be empty is one that its reader tests as a text before it reads anything else there.
struct Asked {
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

std::string otherRow(const TableFile& table, std::string_view line, size_t index, Extent extent) {
    std::vector<std::string> cells;
    for (const auto cell : parseLine(line)) cells.emplace_back(cell);
    std::map<size_t, Asked> asked;
    Row row([&](size_t column, Cell kind) {
        asked.try_emplace(column, Asked{kind, kind}).first->second.last = kind;
        return column < cells.size() ? cells[column] : std::string();
    });
    row.index = index;
    table.read(row);

    constexpr size_t ITEMS = 12;  // in app_item.csv
    for (const auto& [column, how] : asked) {
        const bool isKey = column == 0;
        if (isKey || !how.mayBeEmpty() || column >= cells.size()) continue;
        if (extent == Extent::bare && !isNeeded(table.name, column)) cells[column].clear();
        if (extent == Extent::full && how.last == Cell::ItemType && !toInt(cells[column]) && column + 2 < cells.size())
            std::ranges::move(std::array<std::string, 3>{"3", std::to_string(1 + (index + column) % ITEMS), "5"},
                              cells.begin() + std::ptrdiff_t(column));
    }
    std::string all;
    for (const auto& cell : cells) all += (all.empty() ? "\"" : ",\"") + cell + "\"";
    return all;
}

}  // namespace

Tables otherTables(const ZipArchive& tables, Extent extent) {
    Tables files;
    for (size_t entry = 0; entry < tables.size(); ++entry) {
        const TableFile* const table = TableFile::named(tables.name(entry));
        std::string csv;
        for (size_t index = 0; const auto& line : splitText(tables.read(entry).value(), "\r\n")) {
            const bool isRow = table && !line.empty() && index >= size_t(table->options.headerLines);
            csv += isRow ? otherRow(*table, line, index, extent) : line;
            csv += "\r\n";
            ++index;
        }
        files.emplace_back(tables.name(entry), csv.substr(0, csv.size() - 2));
    }
    clearGameData();
    return files;
}
