/*
 * Checks the services that run once a frame: timers, timeouts, tweens, the cooldown veil and the
 * event hub. Time moves only when a test calls frames.after, so late frames and exact limits can
 * be set up at will. Callbacks add one letter each to a shared string, which shows both how often
 * and in which order they ran. Most services also take a Life, and ending it must silence whatever
 * was started with it.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "com/zolt/events/eventManager.h"
#include "frames.h"
#include "runtime/display.h"
#include "runtime/graphics.h"

using testing::ElementsAre;

namespace {

class FrameServices : public testing::Test {
protected:
    // The call keeps a pointer to the fixture and must not run after the test is over.
    Call note(char sign) {
        return [this, sign] { heard += sign; };
    }
    // Filled, so that the shape has bounds and can be hit; its corner lies at its own origin.
    static Ref<Shape> box(double width, double height) {
        auto shape = make<Shape>();
        shape->graphics().beginFill(0);
        shape->graphics().rect({0, 0, width, height});
        return shape;
    }
    Frames frames;
    Life life;
    std::string heard;
};

}  // namespace

TEST_F(FrameServices, timersTickInFramesAndMakeUpForLateOnes) {
    struct Case {
        double delay;
        int repeatCount;
        std::vector<double> frames;
        std::string heard;
        int count;
        bool running;
    };
    // A repeat count of 0 means no end. Ticks keep to the original grid: 1000 + 3500 + 500 ms give
    // 1, 3 and 1 ticks, the half second left over being kept. With a count of 3 the long last
    // frame gives just one more tick and then the end. A delay of 0 never ticks but leaves the
    // timer running.
    const std::vector<Case> cases{
        {1000, 0, {990}, "", 0, true},
        {1000, 0, {1010, 980}, "t", 1, true},  // the second tick is due 10 ms later
        {1000, 0, {1000, 3500, 500}, "ttttt", 5, true},
        {2000, 3, {2000, 2000, 9000}, "tttc", 3, false},
        {0, 1, {1000}, "", 0, true},
        {0.5, 2, {1}, "ttc", 2, false},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.heard);
        heard.clear();
        GameTimer timer(c.delay, c.repeatCount);
        timer.start(life, note('t'), note('c'));
        for (const double ms : c.frames) frames.after(ms);
        EXPECT_EQ(heard, c.heard);
        EXPECT_EQ(timer.currentCount(), c.count);
        EXPECT_EQ(timer.running(), c.running);
        // lastTime is back at 0 once a timer has completed.
        EXPECT_EQ(timer.lastTime() > 0, c.running);
    }
}

TEST_F(FrameServices, aCompletedTimerStartedAgainCompletesAtItsNextTick) {
    GameTimer timer(100, 3);
    timer.start(life, note('t'), note('c'));
    frames.after(300);
    // Starting again keeps the count at 3, already the limit, so the next tick makes it 4 and
    // completes at once. Of the two ticks that fit into 250 ms just one is heard.
    timer.start(life, note('t'), note('c'));
    frames.after(250);
    EXPECT_EQ(heard, "tttctc");
    EXPECT_EQ(timer.currentCount(), 4);
}

TEST_F(FrameServices, timersMayBeStoppedAndDestroyedByTheirListeners) {
    auto own = std::make_unique<GameTimer>(100);
    GameTimer other(100), third(100), restarted(100);
    own->start(life, [&] {
        heard += 'a';
        // The timer destroys itself inside its own call and stops one that is due in the same
        // frame. Three ticks were due, but a is heard once and b not at all.
        own.reset();
        other.stop();
    });
    other.start(life, note('b'));
    third.start(life, note('c'));
    restarted.start(life, [&] {
        heard += 'd';
        // The restart counts from the present frame, so e is not heard for the time already gone,
        // nor are the old listener's other two ticks.
        restarted.start(life, note('e'));
    });
    frames.after(300);
    EXPECT_EQ(heard, "acccd");
    // Both c and e would be due in the next 300 ms; ending their life keeps them silent.
    life.end();
    frames.after(300);
    EXPECT_EQ(heard, "acccd");
    EXPECT_FALSE(third.running());
}

TEST_F(FrameServices, timeoutsByClockAndByFrame) {
    struct Case {
        int (*set)(Life&, Call, int);
        int delay;
        std::vector<double> frames;
        bool called;
    };
    // 23 frames of 200 ms are 4.6 s, yet a timeout of 1000 ms by frame is not due: it counts 24
    // frames, however long they last. In the same way 41 ms rounds down to no frame and is called
    // at once, while 42 ms takes one.
    const std::vector<double> late(23, 200);
    std::vector<double> enough = late;
    enough.push_back(1);
    const std::vector<Case> cases{
        {GameTimeout::setTimeout, 0, {}, true},
        {GameTimeout::setTimeout, -1, {0}, true},
        {GameTimeout::setTimeout, 1000, {999}, false},
        {GameTimeout::setTimeout, 1000, {999, 1}, true},
        {GameIndexTimeout::setTimeout, 41, {}, true},
        {GameIndexTimeout::setTimeout, 42, {}, false},
        {GameIndexTimeout::setTimeout, 42, {1}, true},
        {GameIndexTimeout::setTimeout, 1000, late, false},
        {GameIndexTimeout::setTimeout, 1000, enough, true},
    };
    for (size_t i = 0; i < cases.size(); ++i) {
        SCOPED_TRACE(i);
        // A new life for each case, so that a timeout not yet called ends with it and cannot be
        // heard in the next.
        Life once;
        heard.clear();
        const int id = cases[i].set(once, note('x'), cases[i].delay);
        // An id of -1 means that the call was already made inside setTimeout. A delay of -1 is
        // different: it waits for the next frame.
        EXPECT_EQ(id == -1, heard == "x");
        for (const double ms : cases[i].frames) frames.after(ms);
        EXPECT_EQ(heard, cases[i].called ? "x" : "");
    }
}

TEST_F(FrameServices, onlyWhatTheServerHasSetComesWhileTheMachineSleeps) {
    after(life, 60'000, note('a'));
    dueIn(life, 60'000, note('d'));
    // dueIn counts the time slept and after does not, so after the sleep one is due and the other
    // still has its full minute to wait.
    frames.clock.sleep(60'000);
    frames.after(0);
    EXPECT_EQ(heard, "d");
}

TEST_F(FrameServices, aTimeoutMaySetAndClearOthers) {
    int second = 0;
    const int first = GameTimeout::setTimeout(
        life,
        [&] {
            heard += '1';
            // Both are due in this frame, but the first clears the second before its turn. second
            // is captured by reference because its id is not known until later.
            GameTimeout::clearTimeout(second);
            GameTimeout::setTimeout(life, note('3'), -1);
        },
        10);
    second = GameTimeout::setTimeout(life, note('2'), 10);
    // Ids begin at 0, as Frames resets the services before the test.
    EXPECT_THAT((std::vector{first, second}), ElementsAre(0, 1));
    frames.after(10);
    EXPECT_EQ(heard, "1");
    frames.after(0);
    EXPECT_EQ(heard, "13");
}

TEST_F(FrameServices, callsOfEveryFrameEndWithTheirLife) {
    Life brief;
    everyFrame(brief, [&] {
        heard += 'a';
        // The call ends its own life while it runs. The one it adds waits for the next frame,
        // hence ab and then bc.
        brief.end();
        everyFrame(life, note('c'));
    });
    everyFrame(life, note('b'));
    frames.after(40);
    frames.after(40);
    EXPECT_EQ(heard, "abbc");
}

TEST_F(FrameServices, plainTweensMoveWithTheFrame) {
    auto object = box(100, 50);
    object->x = 10;
    // Nothing moves during the delay of 4 s. A quarter of a second later a quarter is done: x = 10
    // + 100 / 4 = 35.
    GameTween::toNew(life, *object, 1, {.x = 110, .alpha = 0, .delay = 4}, note('a'));
    frames.after(4000);
    EXPECT_EQ(object->x, 10);
    frames.after(250);
    EXPECT_EQ(object->x, 35);
    EXPECT_EQ(object->alpha, 0.75);
    GameTween::toNew(life, *object, 1, {.x = 135},
                     note('b'));  // from the half-way values; the first end is never called
    frames.after(500);
    EXPECT_EQ(object->x, 85);
    frames.after(500);
    EXPECT_EQ(object->x, 135);
    EXPECT_EQ(heard, "b");
    EXPECT_FALSE(GameTween::isRun(*object));

    GameTween::toNew(life, *object, 0, {.x = 0}, note('c'));  // no time at all: arrives in the next frame
    frames.after(1);
    EXPECT_EQ(object->x, 0);
    GameTween::toNew(life, *object, 1, {}, note('d'));
    // With true the end is called on removal. The second removal finds no tween and must not call
    // it again.
    GameTween::remove(*object, true);
    GameTween::remove(*object, true);
    EXPECT_EQ(heard, "bcd");
}

TEST_F(FrameServices, effectsPutTheObjectBack) {
    auto object = box(100, 50);
    object->x = 30;
    object->y = 40;
    // Grows about the centre: a width of 100 becomes 120, so x moves left by 10, from 30 to 20.
    GameTween::scale(life, *object, 0.5, 1.2, 1);
    frames.after(500);
    EXPECT_NEAR(object->x, 20, 1e-4);
    EXPECT_EQ(object->scaleX, 1.2);

    GameTween::shock(life, *object, 0.5, GameTween::ALONG_Y);
    frames.after(100);
    EXPECT_NE(object->y, 40);
    frames.after(400);
    EXPECT_EQ(object->y, 40);
    GameTween::upShock(life, *object, 0.5);
    frames.after(100);
    // The foot stays in place while the height changes: 40 + 50 = 90.
    EXPECT_NEAR(object->bounds().bottom(), 90, 1e-4);
    frames.after(400);
    EXPECT_EQ(object->scaleY, 1);

    // A duration of 0 means shining without end; it still goes on after 100 s.
    GameTween::shine(life, *object, 0);
    frames.after(100'000);
    EXPECT_NE(object->alpha, 1);
    GameTween::stopShine(*object);
    frames.after(40);
    EXPECT_EQ(object->alpha, 1);
    EXPECT_TRUE(GameTween::isRun(*object));
}

TEST_F(FrameServices, easedTweens) {
    struct Case {
        Ease ease;
        double half;
    };
    for (const auto& c : {Case{ease::linear, 50},
                          {ease::sineIn, 29.289},
                          {ease::quadOut, 75},
                          {ease::cubicOut, 87.5},
                          {ease::backOut, 108.77},
                          {ease::bounceOut, 76.5625}}) {
        auto object = box(10, 10);
        object->y = 100;
        // by gives a distance, not a target: y runs from 100 to 200. Half-way, quadOut stands at 1
        // - 0.5 * 0.5 = 75% and backOut is beyond the target.
        tween(life, *object, 1, {.y = by(100), .ease = c.ease, .end = note('e')});
        frames.after(500);
        EXPECT_NEAR(object->y, 100 + c.half, 0.01);
        // This frame goes 100 ms past the end; y must stop exactly at 200.
        frames.after(600);
        EXPECT_EQ(object->y, 200);
    }
    EXPECT_EQ(heard, "eeeeee");
}

TEST_F(FrameServices, aNewerEasedTweenTakesOver) {
    auto window = box(10, 10);
    tween(life, *window, 0.3, {.y = -100, .end = note('c')});  // closing
    tween(life, *window, 0.4, {.alpha = 0, .delay = 0.1, .end = note('f')});
    frames.after(100);
    // Takes over y from the closing tween, whose end is then never heard. The fade works on
    // another property and goes on, ending after 100 + 400 ms.
    tween(life, *window, 0.7, {.y = 45, .step = note('s'), .end = note('o')});  // opened again meanwhile
    frames.after(400);
    EXPECT_EQ(heard, "fs");
    EXPECT_EQ(window->alpha, 0);
    // With true the end is called, but y is left where it stands, short of 45.
    stopTweens(*window, true);
    frames.after(700);
    EXPECT_EQ(heard, "fso");
    EXPECT_LT(window->y, 45);
}

TEST_F(FrameServices, coolingVeilClearsClockwise) {
    struct Case {
        int frame;
        Point clear, dark;
    };
    // 24 frames for a whole turn on 70 x 70: the hand stands at 15 degrees for each.
    const std::vector<Case> cases{
        {1, {37, 2}, {60, 2}},    {4, {65, 15}, {65, 25}}, {6, {60, 30}, {60, 40}}, {11, {45, 68}, {40, 68}},
        {12, {40, 60}, {30, 60}}, {15, {10, 66}, {2, 60}}, {23, {20, 2}, {33, 2}},
    };
    auto shape = box(70, 70);
    CDUtil::addCDRect(life, *shape, 1000, note('x'));
    int frame = 0;
    for (const auto& c : cases) {
        // Frames are counted on from case to case, so the cases must be in rising order. Each
        // lasts 1 ms, since the veil goes by frames and not by time.
        for (; frame < c.frame; ++frame) frames.after(1);
        SCOPED_TRACE(c.frame);
        EXPECT_FALSE(shape->hits(c.clear));
        EXPECT_TRUE(shape->hits(c.dark));
    }
    EXPECT_EQ(heard, "");
    frames.after(1);
    EXPECT_EQ(heard, "x");
    EXPECT_TRUE(shape->hits({33, 2}));
    EXPECT_NEAR(shape->width(), 70, 0.01);  // for the next one
    EXPECT_NEAR(shape->height(), 70, 0.01);
}

TEST_F(FrameServices, theHubCallsByPriority) {
    // The same Listener object is kept for adding and removing. Added twice, it is still called
    // once.
    const Listener twice = note('a');
    EventManager::addEventListener(GameEvent::MONSTER_DIE, life, twice);
    EventManager::addEventListener(GameEvent::MONSTER_DIE, life, twice);
    EventManager::addEventListener(
        GameEvent::MONSTER_DIE, life, [this](Event& event) { heard += std::any_cast<char>(event.data); }, 1);
    // The listener with priority 1 goes first although it was added last, hence ba.
    EXPECT_TRUE(EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_DIE, 'b')));
    EXPECT_EQ(heard, "ba");
    EventManager::removeEventListener(GameEvent::MONSTER_DIE, twice);
    // Removes the other listener, which was never removed by hand.
    life.end();
    EXPECT_FALSE(EventManager::hasEventListener(GameEvent::MONSTER_DIE));
}
