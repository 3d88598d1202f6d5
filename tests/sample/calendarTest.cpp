/*
 * Checks that days begin at local midnight, by fixing the time zone and the clock and restoring
 * both.
 */
#include "game/calendar.h"

#include <gtest/gtest.h>

#include <cstdlib>

TEST(Calendar, beginsADayAtMidnightWhereTheSampleRuns) {
    const char* const before = std::getenv("TZ");
    const std::string own = before ? before : "";
    setenv("TZ", "ICT-7", 1);
    const ManualClock clock(1'700'000'000'000);  // 22:13 in Greenwich is 5:13 on the next day
    useClock(&clock);

    const int64_t midnight = Calendar::midnight(0).value();
    // ICT-7 means seven hours ahead of Greenwich; 5:13:20 is 18,800 seconds, and 1,700,000,000
    // less these is 1,699,981,200.
    EXPECT_EQ(midnight, 1'699'981'200'000);
    EXPECT_EQ(Calendar::dayOf(midnight), Calendar::today());
    EXPECT_EQ(Calendar::dayOf(midnight - 1), Calendar::today() - 1);
    EXPECT_EQ(Calendar::dayOf(Calendar::midnight(1).value()), Calendar::today() + 1);

    useClock(nullptr);
    before ? setenv("TZ", own.c_str(), 1) : unsetenv("TZ");
}
