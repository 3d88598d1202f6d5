/*
 * Checks MD5 and Base64 against known values and there and back, with each padding length.
 */
#include "base/digest.h"

#include <gtest/gtest.h>

TEST(Digest, knownValues) {
    EXPECT_EQ(md5(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(base64("abcde~"), "YWJjZGV+");
    for (const std::string_view text : {"", "a", "ab", "abc", "mật khẩu"}) EXPECT_EQ(fromBase64(base64(text)), text);
    // A character outside the alphabet yields empty text.
    EXPECT_EQ(fromBase64("a*=="), "");
}
