/*
 * Covers the display tree and what stands on it: sizes and parentage, the way pointers and fingers
 * become clicks, hovers and drags, the order in which listeners are called, and the pixels that
 * come out. Pointer tests put shapes on a stage, feed it positions and compare a string to which
 * each listener adds its mark, so both the events and their order are checked. Time comes from a
 * clock that moves only when a test advances it, and stage frames are drawn only on request,
 * because the meaning of a click can depend on either.
 */
#include "runtime/display.h"

#include <gtest/gtest.h>

#include "base/clock.h"
#include "runtime/fingers.h"
#include "runtime/graphics.h"
#include "runtime/memoryCanvas.h"
#include "runtime/renewable.h"
#include "runtime/stage.h"
#include "runtime/surface.h"

namespace {

Ref<Shape> box(const Box& area, uint32_t rgb = 0xFF0000, double alpha = 1) {
    auto shape = make<Shape>();
    shape->graphics().beginFill(rgb, alpha);
    shape->graphics().rect(area);
    return shape;
}

class StageTest : public testing::Test {
protected:
    // The clock belongs to the fixture, so the destructor has to take it out of use before it is
    // gone.
    StageTest() { useClock(&clock); }
    ~StageTest() override { useClock(nullptr); }
    // Press and release fall in the same instant and place; time between clicks passes only
    // through the clock.
    void click(double x, double y) {
        stage->pointerDown({x, y});
        stage->pointerUp({x, y});
    }
    void note(const Ref<DisplayObject>& object, std::string_view type, const char* as) {
        object->on(type, [this, as] { heard += as; });
    }
    ManualClock clock;
    Ref<Stage> stage = make<Stage>(980, 600);
    std::string heard;
};

}  // namespace

TEST(Display, sizesFollowChildrenAndCanBeWritten) {
    auto group = make<Container>();
    group->addChild(box({0, 0, 100, 50}));
    auto turned = box({0, 0, 20, 10});
    // 450 degrees is kept as 90. The turned box then reaches from -20 to -10, which with the other
    // one's right edge at 100 makes the group 120 wide.
    turned->rotation = 450;
    turned->x = -10;
    group->addChild(turned);
    EXPECT_EQ(double(turned->rotation), 90);
    EXPECT_NEAR(group->width(), 120, 1e-4);
    group->width(240);
    EXPECT_NEAR(group->scaleX, 2, 1e-4);
    // Mirroring turns the span from -20 to 100 into -100 to 20, and x = 100 moves its left edge to
    // 0.
    group->scaleX = -1;
    group->x = 100;
    EXPECT_NEAR(group->bounds().x, 0, 1e-4);
}

TEST(Display, aChildHasOneParentAndMovesToTheTop) {
    auto first = make<Container>(), second = make<Container>();
    auto child = box({0, 0, 1, 1}), other = box({0, 0, 1, 1});
    first->addChild(child);
    first->addChild(other);
    // Adding a child again does not double it but moves it to the top, from index 0 to 1.
    first->addChild(child);
    EXPECT_EQ(first->childIndex(*child), 1);
    // An index past the end is taken as the end, and the child leaves its former parent by itself.
    second->addChildAt(child, 99);
    EXPECT_EQ(first->numChildren(), 1);
    EXPECT_EQ(child->parent(), second.get());
    second->addChild(first);
    first->addChild(second);  // nothing can stand within itself
    EXPECT_EQ(second->parent(), nullptr);
    first->removeChild(*child);  // not its child: stays
    EXPECT_EQ(child->parent(), second.get());
}

TEST(Display, weakReferencesAndDyingParents) {
    Weak<Container> weak;
    Ref<Shape> child = box({0, 0, 1, 1});
    {
        // The only strong reference to the parent ends with this block. The child outlives it and
        // must not keep a pointer to it.
        auto parent = make<Container>();
        weak = parent;
        parent->addChild(child);
        EXPECT_TRUE(weak);
    }
    EXPECT_FALSE(weak);
    EXPECT_EQ(child->parent(), nullptr);
}

TEST_F(StageTest, thePointerFindsWhatIsDrawn) {
    auto panel = make<Container>();
    panel->addChild(box({0, 0, 200, 200}));
    auto veil = box({0, 0, 980, 600}, 0, 0.0);  // wholly transparent, and yet it takes the pointer
    auto button = make<Container>();
    button->addChild(box({0, 0, 50, 50}));
    button->x = 100;
    panel->addChild(button);
    stage->addChild(panel);
    note(panel, mouse::CLICK, "p");
    note(button, mouse::CLICK, "b");
    click(110, 10);
    // The click goes to the innermost object first and then up to its parent.
    EXPECT_EQ(heard, "bp");
    heard.clear();
    button->mouseEnabled = false;  // clicks go through to the panel
    click(110, 10);
    EXPECT_EQ(heard, "p");
    heard.clear();
    button->mouseEnabled = true;
    stage->addChild(veil);
    click(110, 10);
    EXPECT_EQ(heard, "");
    veil->visible = false;
    // The mask ends at x = 90, so neither the button nor the panel can be found at 110, although
    // the veil is out of the way.
    panel->mask = Box{0, 0, 90, 90};
    click(110, 10);
    EXPECT_EQ(heard, "");
}

TEST_F(StageTest, doubleClicksBringTheirClicksAndAPressElsewhereBringsNone) {
    auto button = box({0, 0, 50, 50});
    stage->addChild(button);
    note(button, mouse::CLICK, "c");
    note(button, mouse::DOUBLE_CLICK, "d");
    click(5, 5);
    clock.advance(100);
    click(5, 5);
    clock.advance(100);
    click(5, 5);  // a third one starts anew
    // The second click gives both "c" and "d"; the third gives "c" alone, because a pair that is
    // complete is not continued.
    EXPECT_EQ(heard, "ccdc");
    // Only the release lies over the button, and that does not make a click.
    stage->pointerDown({500, 500});
    stage->pointerUp({5, 5});
    EXPECT_EQ(heard, "ccdc");
}

TEST_F(StageTest, theSecondHalfOfADoubleClickMeansWhatTheFirstHasMet) {
    const auto open = [&](const Box& button, const char* mark) {  // a window that its button closes
        const auto window = make<Container>(), ok = make<Container>();
        window->addChild(box({0, 0, 300, 300}));
        window->addChild(ok);
        ok->addChild(box(button));
        note(ok, mouse::CLICK, mark);
        // Holds a plain pointer: a Ref in the listener of the window's own button would keep the
        // window alive in a ring.
        ok->onClick([window = window.get()] { window->removeFromParent(); });
        stage->addChild(window);
    };
    // Time passes first, then a frame is drawn if asked for, then comes the click; exchange
    // empties the record for the next tap.
    const auto tap = [&](const char* expected, double later = 150, bool isShown = true) {
        clock.advance(later);
        if (isShown) stage->frame();
        click(20, 20);
        EXPECT_EQ(std::exchange(heard, ""), expected);
    };
    open({0, 0, 200, 90}, "home");
    open({10, 10, 40, 20}, "next notice");
    // The last one opened lies on top, so the windows close in the reverse of this order.
    open({10, 10, 40, 20}, "notice");
    tap("notice");
    // The button that comes up has the same place and size as the one just closed, and the quick
    // tap counts. The next tap meets the larger button of "home" instead and is swallowed; the one
    // after it counts.
    tap("next notice");
    tap("");
    tap("home");

    for (const bool isDrawing : {false, true}) {  // pressed again and again while the machine stands still, or draws
        open({0, 0, 200, 90}, "question");
        open({10, 10, 40, 20}, "buy");
        tap("buy", 1000);
        if (isDrawing) stage->frame();
        // A whole second is not enough while no new picture has been drawn, nor does a frame drawn
        // in the very moment of the closing help. Once a frame comes after that time, the tap
        // reaches "question".
        tap("", 1000, false);
        tap("", 1000, false);
        tap("question", 1000);
    }

    const auto field = make<Container>();  // where monsters walk
    for (const Box& place : {Box{0, 0, 200, 90}, Box{10, 10, 40, 20}}) {
        const auto monster = box(place);
        note(monster, mouse::CLICK, "hit");
        monster->onClick([monster = monster.get()] { monster->removeFromParent(); });
        field->addChild(monster);
    }
    stage->addChild(field);
    clock.advance(1000);
    // Monsters differ from windows here: the second one has another size and is hit only 150 ms
    // later, and still both taps count.
    tap("hit");
    tap("hit");
}

TEST_F(StageTest, aDoubleClickOrdersOnceAtFivePicturesASecondToo) {
    const auto buy = box({0, 0, 50, 50});
    stage->addChild(buy);
    note(buy, mouse::CLICK, "x");
    // The listener itself reports that it has ordered something; the flag is static and not tied
    // to this stage or button.
    buy->onClick([] { Stage::hasOrdered = true; });
    click(5, 5);
    clock.advance(260);
    stage->frame();
    clock.advance(210);  // the second half came as this picture began, and is heard only after it
    // 470 ms after the order, with one frame between, the click is still swallowed; at 670 ms,
    // after another frame, it counts again.
    click(5, 5);
    EXPECT_EQ(heard, "x");
    clock.advance(200);
    stage->frame();
    click(5, 5);
    EXPECT_EQ(heard, "xx");
}

TEST_F(StageTest, twoThumbsTapInTurnAndTheHandThatHoldsTheMachineMeansNothing) {
    const auto left = box({0, 0, 50, 50}), right = box({50, 0, 50, 50}), map = box({0, 100, 2000, 500});
    for (const auto& one : {left, right, map}) stage->addChild(one);
    note(left, mouse::CLICK, "l");
    note(right, mouse::CLICK, "r");
    Fingers fingers;
    // Finger 1 rests on the left box for the given time before finger 2 comes down on the right
    // one; then both are lifted in turn.
    const auto tapRightWhileLeftIsDownFor = [&](double time) {
        fingers.down(*stage, 1, {10, 10});
        clock.advance(time);
        fingers.down(*stage, 2, {60, 10});
        fingers.up(*stage, 1, {10, 10});
        fingers.up(*stage, 2, {60, 10});
        return std::exchange(heard, "");
    };
    EXPECT_EQ(tapRightWhileLeftIsDownFor(100), "lr");
    // After two seconds the resting finger counts as the holding hand and gives no click, while
    // the other one still taps.
    EXPECT_EQ(tapRightWhileLeftIsDownFor(2000), "r");

    fingers.down(*stage, 1, {300, 300});
    // The bounds begin at -1020 and are 1020 wide, so x may run from -1020 to 0. Finger 1 holds
    // the map at 300, and its move to 310 finds no room to the right.
    stage->startDrag(*map, {-1020, 0, 1020, 0});
    fingers.down(*stage, 2, {60, 10});
    fingers.move(*stage, 2, {70, 10});
    fingers.move(*stage, 1, {310, 300});
    EXPECT_EQ(map->x, 0);
}

TEST_F(StageTest, rollOverTellsOnlyWhatWasEnteredAndTouchLeavesAtTheRelease) {
    auto group = make<Container>();
    auto left = box({0, 0, 50, 50}), right = box({50, 0, 50, 50});
    group->addChild(left);
    group->addChild(right);
    stage->addChild(group);
    note(group, mouse::ROLL_OVER, "(");
    note(group, mouse::ROLL_OUT, ")");
    note(left, mouse::OVER, "l");
    note(right, mouse::OVER, "r");
    stage->pointerMove({10, 10});
    stage->pointerMove({60, 10});
    stage->pointerMove({10, 300});
    // Passing from left to right stays within the group, so it brings "r" but no new roll over;
    // only leaving both brings the roll out.
    EXPECT_EQ(heard, "l(r)");
    heard.clear();
    // With the last argument true the pointer is a touch, which hovers only while it is down: the
    // press enters and the release leaves.
    stage->pointerDown({10, 10}, true);
    stage->pointerUp({10, 10}, true);
    EXPECT_EQ(heard, "l()");
}

TEST_F(StageTest, whatOpensBeneathARestingPointerEndsTheHoverOfWhatItCovers) {
    const auto button = box({0, 0, 50, 50}), window = box({0, 0, 200, 200});
    stage->addChild(button);
    note(button, mouse::OUT, "-");
    note(window, mouse::OVER, "w");
    stage->pointerMove({10, 10});
    // The pointer does not move again, so the change must be noticed by the next frame; the second
    // frame has nothing to add.
    stage->addChild(window);
    stage->frame();
    stage->frame();
    EXPECT_EQ(heard, "-w");
}

TEST_F(StageTest, aDragKeepsItsOffsetAndItsBounds) {
    auto map = box({0, 0, 2000, 600});
    stage->addChild(map);
    stage->pointerDown({300, 100});
    stage->startDrag(*map, {-1020, 0, 1020, 0});
    // 50 to the left of the press moves the map to -50. The 80 downward are lost because the
    // bounds have no height.
    stage->pointerMove({250, 180});
    EXPECT_EQ(map->x, -50);
    EXPECT_EQ(map->y, 0);
    stage->pointerMove({-5000, 0});
    EXPECT_EQ(map->x, -1020);
    // The release ends the drag, so the move that follows changes nothing.
    stage->pointerUp({0, 0});
    stage->pointerMove({300, 0});
    EXPECT_EQ(map->x, -1020);
}

TEST(Listeners, maySetAndEndEachOtherWhileTheyAreCalled) {
    Dispatcher dispatcher;
    std::string heard;
    Life life;
    // Listeners kept as objects can be set and taken off again by name, which the bare functions
    // below cannot.
    Listener late{[&] { heard += "late"; }};
    Listener once{[&] {
        heard += "a";
        dispatcher.on("x", late);  // waits for the next dispatch
        // Silences the "ended" listener within the running dispatch, although it was already set
        // when the dispatch began.
        life.end();
    }};
    dispatcher.on("x", once);
    // Setting the same listener twice still calls it once: a single "a" is heard.
    dispatcher.on("x", once);
    dispatcher.on("x", life, [&] { heard += "ended"; });
    // Set last, but its priority of 1 puts it ahead of the others.
    dispatcher.on(
        "x", [&] { heard += "first "; }, 1);
    Event event("x");
    dispatcher.dispatch(event);
    EXPECT_EQ(heard, "first a");
    dispatcher.off("x", once);
    dispatcher.dispatch(event);
    EXPECT_EQ(heard, "first afirst late");
}

TEST(Drawing, picturesThatNobodyShowsAreLetGoAndMadeAgain) {
    constexpr int LONG = 300;
    int made = 0, madeLarge = 0;
    const auto small = make<Picture>(2, 2, [&] {
        ++made;
        return Pixels(2, 2, 0xFF00FF00);
    });
    // Announces 4200 by 4200, over 17 million pixels, while its maker hands back an empty Pixels,
    // so the test itself needs no such memory.
    const auto large = make<Picture>(4200, 4200, [&] {
        ++madeLarge;
        return Pixels();
    });
    const auto drawFor = [](const Ref<Picture>& shown) {
        for (int frame = 0; frame < LONG; ++frame) {
            shown->pixels();
            Renewable::tidy();
        }
    };
    small->pixels();
    drawFor(small);
    EXPECT_EQ(made, 1);  // there is room for it
    // Nobody shows the small picture during these 300 frames, so it gives way to the large one and
    // has to be made anew when asked for.
    drawFor(large);
    EXPECT_EQ(small->pixels().at(1, 1), 0xFF00FF00);
    EXPECT_EQ(made, 2);
    EXPECT_EQ(madeLarge, 1);  // however large, what is shown stays
}

TEST(Drawing, aPictureOfWhichNothingIsLeftTakesNoPlace) {
    Renewable::tidy();
    for (const Ref<Picture>& made : {make<Picture>(4, 4, [] { return Pixels(4, 4, 0xFF00FF00); }),
                                     make<Picture>(0, 4, [] { return Pixels(0, 4); })}) {
        Pixels screen(9, 9);
        MemoryCanvas canvas(screen);
        // Shrunk to less than a pixel, the 4 by 4 picture may leave nothing to keep, and the
        // second picture has no width from the start.
        for (int time = 0; time < 3; ++time) canvas.picture(*made, {0, 0, 4, 4}, {2, 2, 0.2, 0.2});
        made->pixels();
    }
    // Fills the room, so that tidy has to look for pictures to let go while some of those it may
    // meet give nothing back.
    const auto large = make<Picture>(4200, 4200, [] { return Pixels(); });
    for (int frame = 0; frame < 300; ++frame) {
        large->pixels();
        Renewable::tidy();  // must find an end
    }
}

TEST(Drawing, scaleMaskAndOpacityReachThePixels) {
    auto group = make<Container>();
    group->addChild(box({0, 0, 10, 10}, 0x0000FF));
    auto red = make<Bitmap>(make<Picture>(Pixels(4, 4, 0xFFFF0000)));
    red->x = 8;
    // Four pixels at scale -2 from x = 8 cover 0 to 8, and 0 to 4 downward.
    red->scaleX = -2;
    red->alpha = 0.5;
    group->addChild(red);
    group->mask = Box{0, 0, 6, 10};
    const Pixels drawn = snapshot(*group, {0, 0, 10, 10})->pixels();
    // At (1, 8) the red has ended and blue stands alone; at (1, 1) half of the red lies over it;
    // (7, 1) is beyond the mask, which ends at 6.
    EXPECT_EQ(drawn.at(1, 8), 0xFF0000FFu);
    EXPECT_NEAR(int(drawn.at(1, 1) >> 16 & 255), 128, 2);
    EXPECT_EQ(drawn.at(7, 1), 0u);
}

TEST(Display, aGlowingBarThatIsCutToNothingDrawsNothing) {
    const auto bar = make<Bitmap>(make<Picture>(Pixels(20, 4, 0xFFFFFFFF)));
    // A source without width leaves nothing to glow around, so all 30 by 10 pixels must stay
    // empty.
    bar->source = Box{0, 0, 0, 4};
    bar->effect("shine", Effect::glow(0xFF0000, 1, 2, 2, 4));
    Surface surface(30, 10);
    bar->render(surface.canvas());
    EXPECT_EQ(std::ranges::count(surface.pixels().argb, 0u), 300);
}

// Mirrored twice, a picture takes the general way, which the quick one for upright pictures must agree with.
TEST(Display, aStretchedPictureLooksTheSameWhicheverWayItIsDrawn) {
    Pixels pattern(5, 3), mirrored(5, 3);
    // The second picture holds the first with its rows reversed: pixel 1 goes to 3. One pixel in
    // four is half transparent, so blending is compared too.
    for (uint32_t i = 0; i < 15; ++i)
        pattern.argb[i] = mirrored.argb[i / 5 * 5 + 4 - i % 5] = (i % 4 ? 0xFF000000 : 0x80000000) | i * 0x080503;
    for (const bool smooth : {false, true}) {
        const auto drawn = [&](const Pixels& pixels, double x, double scaleX) {
            const auto bitmap = make<Bitmap>(make<Picture>(pixels));
            bitmap->smoothing = smooth;
            bitmap->x = x;
            bitmap->y = -2;
            bitmap->scaleX = scaleX;
            bitmap->scaleY = 7;
            Surface surface(30, 24, 0xFF204060);
            bitmap->render(surface.canvas());
            for (int again = 0; again < 2; ++again) {  // by then its size is kept
                Surface later(30, 24, 0xFF204060);
                bitmap->render(later.canvas());
                EXPECT_EQ(later.pixels().argb, surface.pixels().argb);
            }
            return surface.pixels().argb;
        };
        // Both cover x from -2 to 23, the mirrored one drawn leftward from 23; overhanging the
        // edge tests the clipping as well. Rounding may differ by 3 in a colour channel.
        const auto quick = drawn(pattern, -2, 5), general = drawn(mirrored, 23, -5);
        for (size_t i = 0; i < quick.size(); ++i)
            for (const int shift : {0, 8, 16})
                ASSERT_NEAR(quick[i] >> shift & 255, general[i] >> shift & 255, 3) << smooth << " at " << i;
    }
}
