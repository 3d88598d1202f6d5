/*
 * Covers the small helpers for drawing: display tree, anchored transforms, curved flights, picture
 * numbers, colour effects, the debug log and the frame counter. Most tests need no client and work
 * on bare shapes, with expected positions that can be worked out by hand. Those that depend on
 * time move a clock of their own.
 */
#include <gtest/gtest.h>

#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/bezierUtil.h"
#include "com/zolt/utils/displayUtils.h"
#include "com/zolt/utils/mathUtil.h"
#include "com/zolt/views/fpsMonitor.h"
#include "frames.h"
#include "runtime/graphics.h"
#include "runtime/keys.h"
#include "runtime/stage.h"
#include "screen.h"
#include "util/colorUtil.h"
#include "util/debugUtil.h"
#include "util/displayHelper.h"
#include "util/numUtil.h"

namespace {

// The size of a shape comes from what is drawn in it, so a rectangle is needed even where nobody
// looks at it.
Ref<Shape> box(double width, double height) {
    auto shape = make<Shape>();
    shape->graphics().beginFill(0);
    shape->graphics().rect({0, 0, width, height});
    return shape;
}

}  // namespace

TEST(DisplayUtils, toleratesWhatIsMissing) {
    auto top = make<Container>(), below = make<Container>();
    auto child = box(1, 1);
    DisplayUtils::addChild(below, top);
    DisplayUtils::addChild(child, below);
    // The child sits in below and not directly in top, so this removes nothing. contains() looks
    // through all depths, while getChildIndex() knows direct children and gives -1.
    DisplayUtils::removeChild(child, top);
    EXPECT_TRUE(DisplayUtils::contains(child, top));
    EXPECT_EQ(DisplayUtils::getChildIndex(child, top), -1);
    DisplayUtils::addChild(nullptr, top);
    DisplayUtils::removeChild(child, nullptr);
    EXPECT_EQ(top->numChildren(), 1);
    DisplayHelper::clearAllChildren(top);
    // Clearing reaches the grandchildren too, or below would still count one.
    EXPECT_EQ(top->numChildren() + below->numChildren(), 0);
}

TEST(DisplayHelper, resizesAboutAnAnchor) {
    // The anchor is given in the object's own units and keeps its place on screen. At twice the
    // size, the anchor (100, 50) lies at 10 + 100 = 110 and 10 + 50 = 60, so the object moves to
    // 110 - 200 = -90 and 60 - 100 = -40.
    for (const auto& [anchor, place] :
         {std::pair(Point{100, 50}, Point{-90, -40}), std::pair(Point{0, 0}, Point{10, 10})}) {
        auto object = box(100, 50);
        object->moveTo({10, 10});
        DisplayHelper::resizeAt(200, 100, int(anchor.x), int(anchor.y), *object);
        EXPECT_EQ((Point{object->x, object->y}), place);
        EXPECT_EQ(object->width(), 200);
    }
}

TEST(DisplayHelper, scalesTurnsAndMirrorsInPlace) {
    auto object = box(10, 10);
    object->moveTo({10, 0});
    // Here the anchor is in the parent's coordinates: x goes from 10 to 5 + (10 - 5) * 2 = 15.
    DisplayHelper::scaleAt(*object, 2, 5, 0);
    EXPECT_EQ(object->x, 15);
    // The angle goes in as radians and is kept as degrees. A quarter turn about (5, 0) takes (15,
    // 0) to (5, 10), as y grows downward.
    DisplayHelper::rotateAt(*object, std::acos(-1) / 2, 5, 0);
    EXPECT_NEAR(object->x, 5, 1e-9);
    EXPECT_NEAR(object->y, 10, 1e-9);
    EXPECT_NEAR(object->rotation, 90, 1e-9);

    auto group = make<Container>();
    auto child = box(40, 10);
    child->x = 3;
    group->addChild(child);
    DisplayHelper::flopAtCenter(group);
    EXPECT_EQ(group->scaleX, -1);
    // The child moves by its own width, 3 - 40 = -37, and a second flop takes it back to 3.
    EXPECT_EQ(child->x, -37);
    DisplayHelper::flopAtCenter(group);
    EXPECT_EQ(child->x, 3);
}

TEST(MathUtil, bendsPathsUpward) {
    struct Case {
        int x1, y1, x2, y2, x, y;
    };
    // Negative y is up. The level path of 300 bends over its middle at x 150, 180 above it. The
    // two steep ones get a control point straight above the start.
    for (const auto& c : {Case{0, 0, 300, 0, 150, -180}, Case{0, 0, 30, 10, 30, -126}, Case{0, 100, 100, 0, 0, 0},
                          Case{0, 100, -100, 0, 0, 0}}) {
        const auto [x, y] = MathUtil::getControlXY(c.x1, c.y1, c.x2, c.y2);
        EXPECT_EQ(std::pair(x, y), std::pair(c.x, c.y));
    }
}

TEST(BezierUtil, fliesTheCurveAndCallsOnlyOnArrival) {
    Frames frames;
    Life life;
    int hits = 0;
    auto shot = box(1, 1), other = box(1, 1), target = box(1, 1);
    target->moveTo({100, 20});
    // The last argument shifts the end, from the target's y of 20 to 0. Halfway along the curve x
    // is 50 / 2 + 100 / 4 = 50 and y is -100 / 2 = -50.
    BezierUtil::curveTo(
        life, *shot, *target, 1, 50, -100, [&] { ++hits; }, -20);
    BezierUtil::curveTo(life, *other, *target, 1, 50, -100, [&] { ++hits; });
    frames.after(500);
    EXPECT_NEAR(shot->x, 50, .01);
    EXPECT_NEAR(shot->y, -50, .01);
    BezierUtil::killTweensOf(*other);
    frames.after(600);
    EXPECT_EQ((Point{shot->x, shot->y}), (Point{100, 0}));
    // Both flights share the counter. The one that was stopped halfway stays where it was and
    // doesn't count as a hit.
    EXPECT_EQ(hits, 1);
    EXPECT_NEAR(other->x, 50, .01);
}

TEST(NumUtil, drawsEachCharacterSideBySide) {
    for (const char* symbol : {"ore_1", "ore_0", "ore_slash"})
        ResourceManager::addBitmapDataToCache(symbol, make<Picture>(Pixels(12, 16)));
    const auto number = NumUtil::getNumSpHasSlash("10/1", "ore");
    EXPECT_EQ(number->numChildren(), 4);
    // Four pictures of 12 each. The number 18 passed below replaces the picture's width as the
    // distance between characters.
    EXPECT_EQ(number->width(), 48);
    EXPECT_EQ(NumUtil::getNum(10, "ore", 18)->childAt(1)->x, 18);
    EXPECT_EQ(NumUtil::getNumSp(0, "ore")->width(), 12);
    EXPECT_EQ(textsOn(*NumUtil::getNumSp(125, "ore")), "2|5");  // it has no pictures for these
}

TEST(ColorUtil, looksComeOffAlone) {
    auto object = box(1, 1);
    ColorUtil::addColorRing(*object);
    ColorUtil::highLight(*object);
    ColorUtil::setBlackColor(*object);
    // Takes off the grey alone; the ring and the light are separate effects and stay until all are
    // removed.
    ColorUtil::setNomalColor(*object);
    EXPECT_FALSE(object->hasEffect("grey"));
    EXPECT_TRUE(object->hasEffect("ring") && object->hasEffect("light"));
    ColorUtil::removeAllFilers(*object);
    EXPECT_FALSE(object->hasEffect("ring") || object->hasEffect("light"));
}

TEST(DebugUtil, holdsTheNewestLines) {
    auto stage = make<Stage>(980, 600);
    auto log = make<DebugUtil>();
    log->listen(*stage);
    // Logging is switched off at this point, so the line is dropped.
    log->addLog("unheard");
    stage->keyUp(key::Numpad0 + 1, true);
    EXPECT_EQ(log->logTxt().text(), "\n");
    EXPECT_TRUE(log->logTxt().stage());

    DebugUtil::OPEN_LOG = true;
    for (size_t i = 0; i <= DebugUtil::LOG_MAX; ++i) log->addLog(std::to_string(i));
    EXPECT_EQ(log->logArr().size(), 501u);
    EXPECT_EQ(log->logArr().front(), "500\n");
    EXPECT_EQ(log->logTxt().text(), "1000\n");
    EXPECT_THROW(log->addError("x"), std::runtime_error);
    // The switch is static and would stay on for other tests.
    DebugUtil::OPEN_LOG = false;
    stage->keyUp(key::Numpad0, true);
    EXPECT_TRUE(log->logArr().empty());
}

TEST(FPSMonitor, countsTheFramesOfASecond) {
    Frames frames;
    frames.clock.advance(5000);
    auto stage = make<Stage>(980, 600);
    auto monitor = make<FPSMonitor>();
    stage->addChild(monitor);
    auto* const text = dynamic_cast<TextField*>(monitor->childAt(0).get());
    stage->frame();
    EXPECT_TRUE(text->text().starts_with("FPS:0  Memory: ")) << text->text();
    // 24 frames of 42 ms make 1008 ms, just over the second after which the count is shown.
    for (int i = 0; i < 24; ++i) {
        frames.clock.advance(42);
        stage->frame();
    }
    EXPECT_TRUE(text->text().starts_with("FPS:24  Memory: ")) << text->text();
}
