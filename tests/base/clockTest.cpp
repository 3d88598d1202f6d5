/*
 * Checks that localTime heeds a TZ variable changed while the program runs.
 */
#include <gtest/gtest.h>

#include <cstdlib>

#include "base/clock.h"

TEST(Clock, followsAChangeOfTheTimeZone) {
    const char* const before = std::getenv("TZ");
    // Copied because setenv may invalidate the pointer from getenv.
    const std::string own = before ? before : "";
    const auto hourIn = [](const char* zone) {
        setenv("TZ", zone, 1);
        return localTime(0).hour;
    };
    // POSIX zones count westward, so "ICT-7" is seven hours ahead of UTC.
    EXPECT_EQ(hourIn("ICT-7"), 7);
    EXPECT_EQ(hourIn("JST-9"), 9);
    before ? setenv("TZ", own.c_str(), 1) : unsetenv("TZ");
}
