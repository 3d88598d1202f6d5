/*
 * Makes up tables that nobody wrote, and compares the written ones with their readers. Both run a
 * table's own reader on a Row whose cells come from a callback: one callback invents each cell at
 * the moment it is asked for, the other hands out the written cell and notes how far the reader
 * goes. Readers leave their results in shared game data, so both functions clear it at the end.
 */
#include "tables.h"

#include <map>
#include <set>

#include "data/gameData.h"
#include "data/table.h"

namespace {

constexpr int ROWS = 24;

// The cells of one row as its reader asks for them. The first column is as a rule the key.
class MadeRow {
public:
    explicit MadeRow(int number) : _number(number) {}

    // Gives the same value each time a column is asked for, except after Text. A column asked for
    // as Text first gives "Mục 1" in row 1, which passes a test for being empty; asked for as
    // ItemType next, it becomes "3", and that is what the line gets.
    std::string cell(size_t column, Cell kind) {
        auto& made = _cells[column];
        const bool onlyLookedAt =
            made.first == Cell::Text;  // a reader may test a cell before it reads the number there
        if (made.second.empty() || onlyLookedAt) made = {kind, make(column, kind)};
        return made.second;
    }
    // Must come after the reader has run, as only the cells it asked for exist. Columns between
    // them are written empty to keep the others in place: if row 1 was asked for columns 0 and 2,
    // the latter as a plain number, the line is "1","","4".
    std::string line() const {
        std::string line;
        for (size_t column = 0; column <= (_cells.empty() ? 0 : _cells.rbegin()->first); ++column) {
            const auto found = _cells.find(column);
            line += (column ? ",\"" : "\"") + (found == _cells.end() ? "" : found->second.second) + "\"";
        }
        return line + "\r\n";
    }

private:
    std::string make(size_t column, Cell kind) const {
        constexpr int ITEM = 3, ITEMS = 12;  // kind of the things in app_item.csv, and how many it has
        // The key is the row's number whatever kind is asked for, so no two rows of a table share
        // it.
        if (column == 0) return std::to_string(_number);
        switch (kind) {
            case Cell::Text:
                return "Mục " + std::to_string(_number);
            case Cell::List:
                return "1|2|3";
            case Cell::ItemType:
                return std::to_string(ITEM);
            case Cell::ItemId:
                // Stays within 1 to 12: row 5 and column 8 give 1 + 13 % 12 = 2.
                return std::to_string(1 + (_number + static_cast<int>(column)) % ITEMS);
            case Cell::ItemNum:
                // Gives 5, 10, 15 or 20; row 3 gives 20.
                return std::to_string(5 * (1 + _number % 4));
            default:
                return std::to_string(1 + (_number + static_cast<int>(column)) % 6);
        }
    }
    int _number;
    std::map<size_t, std::pair<Cell, std::string>> _cells;
};

std::string madeTable(const TableFile& table) {
    std::string csv;
    for (int i = 0; i < table.options.headerLines; ++i) csv += "\"made up\"\r\n";
    for (int number = 1; number <= ROWS; ++number) {
        MadeRow made(number);
        Row row([&made](size_t column, Cell kind) { return made.cell(column, kind); });
        // The index counts the lines of the file from its top, header included: after two header
        // lines the first row has index 2.
        row.index = static_cast<size_t>(table.options.headerLines + number - 1);
        table.read(row);
        csv += made.line();
    }
    return csv;
}

}  // namespace

Tables withMadeUp(Tables files) {
    std::set<std::string> written;
    for (const auto& [name, csv] : files) written.insert(name);
    for (const TableFile* table : TableFile::all())
        if (!written.contains(table->name)) files.emplace_back(table->name, madeTable(*table));
    clearGameData();  // of what the readers learned on the way
    return files;
}

// Compares the widest row of a table with the furthest column that its reader asked for in any
// row, not row by row. With rows of 10 cells and column 7 as the furthest, it reports 10 against
// 8.
std::vector<std::string> misread(const Tables& written) {
    std::vector<std::string> faults;
    for (const auto& [name, csv] : written) {
        const TableFile* const table = TableFile::named(name);
        if (!table) continue;
        size_t asked = 0, there = 0;
        const auto lines = splitText(csv, "\r\n");
        for (size_t index = static_cast<size_t>(table->options.headerLines); index < lines.size(); ++index) {
            const auto cells = parseLine(lines[index]);
            if (lines[index].empty()) continue;
            Row row([&](size_t column, Cell) {
                // Columns count from 0, so the furthest one plus 1 is the number of cells. Asking
                // beyond the row's end counts too, which shows rows that are too short.
                asked = std::max(asked, column + 1);
                return column < cells.size() ? std::string(cells[column]) : std::string();
            });
            row.index = index;
            table->read(row);
            there = std::max(there, cells.size());
        }
        if (there && asked && asked != there)  // some are only for certain servers
            faults.push_back(name + ": its rows have " + std::to_string(there) + " cells, its reader takes " +
                             std::to_string(asked));
    }
    clearGameData();
    return faults;
}
