/*
 * Pins down how text and doubles become whole numbers, how numbers become text, and how Long
 * splits 64 bits into two words. The cases sit mostly at the edges: blank or malformed text,
 * values past 32 or 64 bits, and neighbours that a double cannot tell apart.
 */
#include "base/number.h"

#include <gtest/gtest.h>

#include <cmath>

#include "base/long.h"

TEST(Number, wholeNumbersCutTowardZeroAndWrap) {
    // Text that is not wholly a number gives 0, while a number too large keeps its low 32 bits:
    // 4294967297 is 2^32 + 1 and gives 1.
    const std::pair<const char*, int32_t> cases[] = {{"12.9", 12},
                                                     {"-12.9", -12},
                                                     {" 7\t", 7},
                                                     {"", 0},
                                                     {"  ", 0},
                                                     {"abc", 0},
                                                     {"12x", 0},
                                                     {"4294967297", 1},
                                                     {"inf", 0},
                                                     {"nan", 0},
                                                     {"0x10", 0},
                                                     {"+5", 5},
                                                     {"2147483648", -2147483648},
                                                     {"1e3", 1000},
                                                     {"--1", 0}};
    for (const auto& [text, value] : cases) EXPECT_EQ(toInt(text), value) << text;
    EXPECT_EQ(toInt(0.29 * 100), 28);  // just below 29: contraction or fast-math would show here
    // -1.5 is first cut to -1, which wraps to 2^32 - 1.
    EXPECT_EQ(toUint(-1.5), 4294967295u);
}

TEST(Number, textIsTheShortestThatReadsBack) {
    const std::pair<double, const char*> cases[] = {{12, "12"},         {12.5, "12.5"},
                                                    {100000, "100000"}, {0.1 + 0.2, "0.30000000000000004"},
                                                    {-0.0, "0"},        {1.15, "1.15"}};
    for (const auto& [value, text] : cases) EXPECT_EQ(numberText(value), text);
    EXPECT_TRUE(std::isnan(toReal("abc")));
}

TEST(Long, isTwoWordsOfOneSignedNumber) {
    // The high word comes first; a negative number fills it with ones.
    EXPECT_EQ(Long::stringToLong("-100"), Long(0xFFFFFFFF, 0xFFFFFF9C));
    EXPECT_EQ(Long::stringToLong("-1").number(), -1);
    EXPECT_EQ(Long::hexToLong("100000000"), Long(1, 0));
    EXPECT_EQ(Long::hexToLong("ff"), Long(0, 255));
    EXPECT_TRUE(Long::stringToLong("12a").isZero());
    // Unlike toInt, a decimal text too large stops at the highest signed value instead of
    // wrapping.
    EXPECT_EQ(Long::stringToLong("99999999999999999999"), Long(0x7FFFFFFF, 0xFFFFFFFF));
    // These are 2^53 + 1 and 2^53, which would become equal on a way through double.
    EXPECT_NE(Long::of(int64_t(9007199254740993)), Long::of(int64_t(9007199254740992)));
}
