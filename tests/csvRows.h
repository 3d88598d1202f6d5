/*
 * Builds game-data files from sparse cells and feeds them to the table readers. readRow and
 * readRows parse into tables shared by the whole program, so tests that use them derive from
 * GameDataTest, which clears them.
 */
#pragma once
#include <gtest/gtest.h>

#include <map>
#include <string>
#include <vector>

#include "base/launch.h"
#include "data/gameData.h"
#include "data/table.h"

// Game-data files for tests, written cell by cell.
using Cells = std::map<size_t, std::string>;

inline std::string csvRow(const Cells& cells, size_t columns = 60) {
    std::string row;
    for (size_t column = 0; column < columns; ++column) {
        const auto cell = cells.find(column);
        // Text goes in unescaped, so a cell must not contain a double quote. Cells at or past
        // columns are dropped.
        row += (column ? ",\"" : "\"") + (cell == cells.end() ? "" : cell->second) + "\"";
    }
    return row + "\r\n";
}
// The rows begin at the eighth line, after seven lines of filler.
inline std::string csvFile(const std::string& rows) { return "1\r\n2\r\n3\r\n4\r\n5\r\n6\r\n7\r\n" + rows; }

inline void readRows(std::string_view file, const std::vector<Cells>& rows) {
    std::string text;
    for (const Cells& cells : rows) text += csvRow(cells);
    TableFile::named(file)->parse(csvFile(text));
}
inline void readRow(std::string_view file, const Cells& cells) { readRows(file, {cells}); }

class GameDataTest : public testing::Test {
protected:
    // Runs after each test, also a failed one, so no rows or launch settings reach the next.
    ~GameDataTest() override {
        Launch = {};
        clearGameData();
    }
};
