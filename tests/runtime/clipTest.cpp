/*
 * Runs timeline clips on a shared clock, without a stage. Frames count from 1; reaching a frame
 * only queues its events, and listeners hear them when the clock ticks, which also carries a
 * playing clip onward. On this rest the tests of jumps and stop marks, of children that come and
 * go with the frames, and of the numbers and functions that a clip shares with the program.
 */
#include "runtime/clip.h"

#include <gtest/gtest.h>

#include "runtime/text.h"

namespace {

using Frame = ClipSymbol::Frame;

std::shared_ptr<ClipSymbol> timeline(std::vector<Frame> frames) {
    auto symbol = std::make_shared<ClipSymbol>();
    symbol->frames = std::move(frames);
    return symbol;
}

class ClipTest : public testing::Test {
protected:
    void note(const Ref<Clip>& clip, std::string_view event) {
        clip->on(event, [this, event] { heard += std::string(event) + " "; });
    }
    // Forgets what was heard before, so the result holds only what these ticks brought.
    std::string ticked(int times = 1) {
        heard.clear();
        while (times--) ClipClock::tick();
        return heard;
    }
    std::string heard;
};

}  // namespace

TEST_F(ClipTest, playsUnseenAndSpeaksOnlyFromTheClock) {
    auto clip = make<Clip>(timeline({{.events = {"fire"}}, {}, {.events = {"playEnd"}}}));
    for (const auto event : {"fire", "playEnd", "lastFrame"}) note(clip, event);
    clip->gotoAndPlay(1);  // as callers do with a new one: still one "fire"
    EXPECT_EQ(heard, "");
    // This tick speaks for frame 1 and already moves on to frame 2, so the next one reaches frame
    // 3 and its playEnd.
    EXPECT_EQ(ticked(), "fire ");
    EXPECT_EQ(ticked(), "playEnd lastFrame ");
    EXPECT_EQ(ticked(), "fire ");  // around again

    clip->on("playEnd", [&] { clip = {}; });
    EXPECT_EQ(ticked(2), "playEnd ");  // dropped by its own listener: nothing more comes
    EXPECT_EQ(ClipClock::running(), 0u);
}

TEST_F(ClipTest, stepsLoopsAndStopMarks) {
    // Frame 3 leads back to 1 through its next, and the mark on frame 5 halts the clip there until
    // play is called.
    const auto monster = timeline({{.events = {"loadEnd"}},
                                   {},
                                   {.next = 1},
                                   {.label = "dead", .events = {"scream"}},
                                   {.events = {"dieEnd"}, .stops = 1},
                                   {.label = "skill"}});
    auto clip = make<Clip>(monster);
    for (const auto event : {"loadEnd", "scream", "dieEnd"}) note(clip, event);
    clip->stop();
    clip->nextFrame();
    clip->nextFrame();
    EXPECT_EQ(clip->currentFrame(), 3);
    clip->nextFrame();
    EXPECT_EQ(clip->currentFrame(), 1);
    EXPECT_EQ(ticked(), "loadEnd loadEnd ");  // of its birth, and of the step that led back there
    EXPECT_EQ(ticked(3), "");
    EXPECT_EQ(clip->currentFrame(), 1);

    clip->gotoAndPlay("dead");
    EXPECT_EQ(ticked(5), "scream dieEnd ");
    EXPECT_EQ(clip->currentFrame(), 5);
    EXPECT_FALSE(clip->playing());
    // Frame 5 has no label of its own and reports the one before it, from frame 4; the unknown
    // label below then leaves the clip where it is.
    EXPECT_EQ(clip->currentLabel(), "dead");
    clip->gotoAndPlay("nowhere");
    EXPECT_EQ(clip->currentFrame(), 5);
    clip->play();
    ticked();
    EXPECT_EQ(clip->currentLabel(), "skill");
}

TEST_F(ClipTest, aListenerMaySendTheClipElsewhere) {
    auto clip = make<Clip>(timeline({{}, {.events = {"fire"}}, {}, {.label = "rest"}, {}}));
    // The jump holds through the ticks that remain: the clip stays on frame 4 and does not run on
    // to 5.
    clip->on("fire", [&] { clip->gotoAndStop("rest"); });
    ticked(4);
    EXPECT_EQ(clip->currentFrame(), 4);
}

TEST_F(ClipTest, namedPiecesKeepTheirStateWhileFramesPass) {
    const auto spin = timeline({{}, {}, {}});
    const auto body = make<Picture>(Pixels(4, 4)), other = make<Picture>(Pixels(6, 6));
    // A placing gives slot, part and x: {1, 2, 20} puts the spinning clip into "bag" at 20.
    auto symbol =
        timeline({{.placed = {{0, 0}, {1, 2, 10}}}, {.placed = {{0, 1}, {1, 2, 20}, {2, 2}}}, {.placed = {{0, 0}}}});
    symbol->slots = {"body", "bag", ""};
    symbol->parts = {body, other, spin};
    auto clip = make<Clip>(symbol);
    auto* const bag = clip->child<Clip>("bag");
    ASSERT_TRUE(bag);
    auto* const shown = clip->child<Bitmap>("body");
    auto food = make<Container>();
    // State that the timeline knows nothing of. Frame 3 has no bag, and when frame 1 brings it
    // back it must be the same object, still holding its food and standing on frame 2.
    bag->addChild(food);
    bag->gotoAndStop(2);

    ticked();
    EXPECT_EQ(clip->child("body"), shown);  // one object, another picture
    EXPECT_EQ(shown->picture(), other);
    EXPECT_EQ(bag->x, 20);
    EXPECT_EQ(clip->numChildren(), 3);
    auto* const nameless = dynamic_cast<Clip*>(clip->childAt(2).get());
    ticked();
    EXPECT_FALSE(clip->child("bag"));
    // The pointer is only compared with null, since frame 3 may have destroyed the clip it points
    // to.
    EXPECT_EQ(nameless ? clip->numChildren() : 0, 1);
    ticked();
    EXPECT_EQ(clip->child<Clip>("bag"), bag);
    EXPECT_EQ(food->parent(), bag);
    EXPECT_EQ(bag->currentFrame(), 2);
    EXPECT_EQ(clip->childIndex(*bag), 1);
}

TEST_F(ClipTest, openValuesAndFunctionsMeetTheProgram) {
    Clip::behave("Dice", [](Clip& dice) {
        // Writing the number "step" below calls this with 2.0; any_cast throws if the value is not
        // a double.
        dice.function("step", [&dice](const std::any& face) { dice.gotoAndStop(int(std::any_cast<double>(face))); });
    });
    auto symbol = timeline({{}, {.events = {"closeFun"}}, {}});
    symbol->name = "Dice";
    symbol->numbers = {{"bloodW", 40}};
    auto dice = make<Clip>(symbol);
    dice->function("closeFun", [&](const std::any&) { heard += "closed"; });
    dice->number("step", 2);
    EXPECT_EQ(dice->currentFrame(), 2);
    EXPECT_EQ(dice->number("bloodW"), 40);
    EXPECT_FALSE(dice->hasNumber("offsetX"));
    EXPECT_EQ(ticked(), "closed");
}
