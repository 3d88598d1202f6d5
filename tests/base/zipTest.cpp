/*
 * Checks reading by position and by name, and what happens to damaged archives, on zips built in
 * memory.
 */
#include "base/zip.h"
#include "package/makeZip.h"

#include <gtest/gtest.h>

TEST(Zip, keepsOrderAndDoubleNames) {
    const auto archive =
        ZipArchive::open(makeZip({{"b.csv", "first"}, {"a.csv", ""}, {"b.csv", "second"}, {"f/b.csv", "x"}}));
    ASSERT_TRUE(archive);
    ASSERT_EQ(archive->size(), 4u);
    EXPECT_EQ(archive->name(0), "b.csv");
    EXPECT_EQ(archive->read(2), "second");
    // A name finds its first entry; the second "b.csv" is reached only by position.
    EXPECT_EQ(archive->read("b.csv"), "first");
    EXPECT_EQ(archive->read("a.csv"), "");
    EXPECT_FALSE(archive->read("B.csv"));
}

TEST(Zip, damageIsNoticed) {
    EXPECT_FALSE(ZipArchive::open({1, 2, 3}));
    auto bytes = makeZip({{"a", "content"}});
    bytes[31] ^= 1;  // the first byte of the content: its digest no longer fits
    const auto archive = ZipArchive::open(bytes);
    // Opening still succeeds, since the content's digest is checked only on reading.
    ASSERT_TRUE(archive);
    EXPECT_FALSE(archive->read("a"));
}
