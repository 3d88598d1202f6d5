/*
 * Checks how the text of a table file is cut into rows, how a reader fills a table from them and
 * in what order the table gives them back. The tables here outlive the tests, so a test clears its
 * file before it counts rows.
 */
#include "data/table.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {

std::string file(std::string_view rows) { return "1\r\n2\r\n3\r\n4\r\n5\r\n6\r\n7\r\n" + std::string(rows); }

struct Sold {
    int id = 0;
    std::string name;
    double rate = 0;
    std::vector<Prize> items;
};

Table<Sold> sold;
const TableFile soldFile{"test_sold.csv", sold, [](const Row& row, Sold& d) {
                             row(0, d.id, d.name, d.rate);
                             d.items = row.run(3, 6);
                             return row.text(0);
                         }};

}  // namespace

TEST(Table, rowsAreCutAsTheFilesAreWritten) {
    EXPECT_EQ(parseLine(R"("a","","c")"), (std::vector<std::string_view>{"a", "", "c"}));
    // Cells are parted by quote, comma, quote with nothing between them; the blank after the comma
    // leaves a single cell.
    EXPECT_EQ(parseLine(R"("a", "b")").size(), 1u);
    EXPECT_EQ(parseLine("“ả”"), (std::vector<std::string_view>{"ả"}));
    EXPECT_EQ(parseLine("x"), (std::vector<std::string_view>{""}));
}

TEST(Table, rowsThatASpreadsheetSpoiltAreReported) {
    testing::internal::CaptureStderr();
    soldFile.parse(file("5,Kiếm,2\r\n"));
    soldFile.parse(file("\"5\",\"Kiếm\"\r\n\"6\",\"Đao\"\n\"7\",\"Cung\"\r\n"));
    soldFile.parse(file("\"5\",\"Kiếm\"\r\n\"6\",\"Đao\"\r\n\"7\";\"Cung\"\r\n"));
    const std::string said = testing::internal::GetCapturedStderr();
    EXPECT_NE(said.find("test_sold.csv, line 8: "), said.npos);
    EXPECT_NE(said.find("test_sold.csv, line 9: "), said.npos);
    EXPECT_NE(said.find("test_sold.csv, line 10: "), said.npos);
}

TEST(Table, shortRowsAndBlankTriplesNeverFail) {
    soldFile.clear();
    soldFile.parse(
        file("\"5\",\"Kiếm\",\"x\",\" "
             "\",\"1\",\"1\",\"4\",\"10\",\"2\"\r\n\"\",\"\"\r\n\r\n\"6\"\r\n\"5\",\"Đao\",\"2.5\",\"0\",\"3\",\"3\""));
    // The row with an empty key and the blank line leave no entry, and the last row counts without
    // a line end.
    ASSERT_EQ(sold.size(), 2u);
    EXPECT_EQ(sold.find(5)->name, "Đao");  // the later row of a key wins
    EXPECT_TRUE(sold.find("5")->items.empty());
    EXPECT_TRUE(std::isnan(sold.find(6)->rate));
    EXPECT_FALSE(sold.find("05"));
}

TEST(Table, iteratesNumbersRisingThenTextsAsTheyCame) {
    Table<int> table;
    // The value is the place at which a key came: 4 came last, so 3 leads.
    for (const char* key : {"b", "30", "a", "4"}) table.put(key, int(table.size()));
    std::vector<int> order;
    for (const int place : table) order.push_back(place);
    EXPECT_EQ(order, (std::vector<int>{3, 1, 0, 2}));
}

namespace {

struct Step : Prize {
    int id = 0;
    std::vector<std::string> words;
    double rate = 0;
};
int readStep(const Row& row, Step& d) {
    // Passing d itself fills its Prize part, which takes three cells: id is column 0, the prize 1
    // to 3, words 4 and rate 5.
    row(0, d.id, d, d.words, d.rate);
    return d.id;
}

std::vector<Step> ordered;
const TableFile orderedFile("test_ordered.csv", ordered, readStep, sortedBy(ordered, &Step::id));

Table<std::vector<Step>> oddTens;
const TableFile oddTensFile("test_groups.csv", oddTens, [](const Row& row, Step& d) -> std::optional<int> {
    // No key, no entry: 12 is dropped, 13 and 11 go to group 1, and 21 to group 2.
    if (readStep(row, d) % 2 == 0) return {};
    return d.id / 10;
});

}  // namespace

TEST(Table, listsAreSortedAfterTheLastRow) {
    orderedFile.clear();
    orderedFile.parse(file("\"10\",\"1\",\"2\",\"3\",\"a|b\",\"0.5\"\r\n\"9\"\r\n\"9\",\"7\""));
    ASSERT_EQ(ordered.size(), 3u);
    EXPECT_EQ(ordered[1].itemType, 7);  // equal ids keep the order of the file
    EXPECT_EQ(static_cast<const Prize&>(ordered[2]), (Prize{1, 2, 3}));
    EXPECT_EQ(ordered[2].words, (std::vector<std::string>{"a", "b"}));
    EXPECT_EQ(ordered[2].rate, 0.5);
}

TEST(Table, groupsKeepTheRowsThatTheirReaderKeys) {
    oddTensFile.clear();
    oddTensFile.parse(file("\"13\"\r\n\"21\"\r\n\"12\"\r\n\"11\""));
    ASSERT_EQ(oddTens.size(), 2u);
    ASSERT_EQ(oddTens.find(1)->size(), 2u);
    EXPECT_EQ(oddTens.find(1)->back().id, 11);
}
