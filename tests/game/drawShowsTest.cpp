/*
 * Tests the three animations that reveal a draw: a ring of lamps, a wheel with a pointer, and a
 * reel of faces. Each is started with a life, the result and a callback, which runs once when the
 * show has ended. The fixture counts those calls, so the tests can measure how long a show lasts
 * and prove that one cut short tells nobody.
 */
#include <gtest/gtest.h>

#include "client.h"
#include "ui/kit/lampRing.h"
#include "ui/kit/pointerWheel.h"
#include "ui/kit/reel.h"

namespace {

class DrawShows : public testing::Test {
protected:
    int untilDone() {  // milliseconds
        int passed = 0;
        // Waits for one more call than there were on entry. The limit of 20 seconds keeps a show
        // that never ends from hanging the test, and steps of 40 ms are the reason for the
        // tolerance of 80 in the checks.
        for (const int before = done; done == before && passed < 20000; passed += 40) client.after(40);
        return passed;
    }
    Client client;
    Life shown;
    int done = 0;
    const Call count = [this] { ++done; };
};

// Counts how often it was marked, so a slot drawn twice can be told from one drawn once.
struct Cell final : Lamp {
    void startShinning() override {}
    void showSelectedEffect() override { ++marks; }
    void clear() override { marks = 0; }
    int marks = 0;
};

class Ring : public DrawShows {
protected:
    Ring() {
        for (int i = 0; i < 8; ++i) cells.push_back(ring.add(make<Cell>()));
    }
    std::string marks() const {
        std::string all;
        for (const auto& cell : cells) all += std::to_string(cell->marks);
        return all;
    }
    LampRing ring;
    std::vector<Ref<Cell>> cells;
};

TEST_F(Ring, theLampMarksWhatWasDrawn) {
    const struct {
        std::vector<int32_t> slots;
        std::string_view marks;
        int milliseconds;
    } cases[]{{{1}, "10000000", 3440}, {{8}, "00000001", 5120}, {{7, 3, 3}, "00200010", 5360}, {{9}, "00000000", 8080}};
    for (const auto& one : cases) {
        ring.reset();
        ring.run(shown, one.slots, count);
        EXPECT_NEAR(untilDone(), one.milliseconds, 80);
        EXPECT_EQ(marks(), one.marks);
    }
}

TEST_F(Ring, cutShortItTellsNobodyAndRunsAgain) {
    ring.run(shown, {4}, count);
    client.after(2000);
    shown.end();
    EXPECT_FALSE(ring.isRunning());
    ring.run(shown, {2}, count);
    client.after(60000);  // one late frame
    // The first run would have made this 2. Its life ended before it was through, so its callback
    // is gone.
    EXPECT_EQ(done, 1);
    EXPECT_EQ(marks(), "01000000");
}

TEST(RingPlace, goesClockwiseRoundTheBorder) {
    // A border of 5 by 4 has 14 places. Index 4 is the upper right corner, 7 the lower right, 11
    // the lower left, and 13 the last, just below the start.
    for (const auto& [index, x, y] : {std::tuple(0, 0, 0), {4, 4, 0}, {7, 4, 3}, {11, 0, 3}, {13, 0, 1}})
        EXPECT_EQ(ringPlace(index, 5, 4, {1, 1}), (Point{double(x), double(y)})) << index;
}

TEST_F(DrawShows, thePointerRestsOnEverySlotFromWhereverItStood) {
    for (const WheelLook& look : {WheelLook{.slots = 12, .pointer = {}}, WheelLook{.slots = 10, .pointer = {}},
                                  WheelLook{.slots = 8, .firstAngle = 22.5, .pointer = {}, .leastAngle = 0}}) {
        const auto wheel = make<PointerWheel>(look);
        // The same wheel is spun again and again, so each spin starts from where the one before
        // came to rest.
        for (int slot = look.slots; slot >= 1; --slot) {
            wheel->spin(shown, slot, count);
            EXPECT_NEAR(untilDone(), 3000, 80);
            EXPECT_EQ(wheel->slotUnderPointer(), slot);
        }
    }
}

TEST_F(DrawShows, aWheelThatIsResetTellsNobody) {
    const auto wheel = make<PointerWheel>(WheelLook{.pointer = {}});
    wheel->spin(shown, 5, count);
    client.after(1000);
    wheel->reset();
    client.after(4000);
    EXPECT_EQ(done, 0);
    EXPECT_EQ(wheel->slotUnderPointer(), 1);
    // Told at once, with no time passing: for a slot it can't show, the wheel doesn't turn but
    // still answers.
    wheel->spin(shown, 13, count);
    EXPECT_EQ(done, 1);
}

TEST_F(DrawShows, aReelStopsOnItsFace) {
    const auto reel = make<Reel>(ReelLook{.prefix = "face", .first = 3, .last = 6});
    for (const int face : {3, 6}) {
        reel->play(shown, face, count);
        EXPECT_NEAR(untilDone(), 2000, 80);
        EXPECT_EQ(reel->face(), "face" + std::to_string(face));
    }
    reel->play(shown, 4, count);
    client.after(500);
    reel->stop();
    client.after(3000);
    // A stopped reel shows the drawn face straight away, but its callback stays silent, so the
    // count is still 2.
    EXPECT_EQ(std::tuple(done, reel->face(), reel->isRunning()), std::tuple(2, "face4", false));
    // Face 7 lies past the last one, 6. The caller is told without a run.
    reel->play(shown, 7, count);
    EXPECT_EQ(std::tuple(done, reel->isRunning()), std::tuple(3, false));
}

}  // namespace
