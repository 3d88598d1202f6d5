/*
 * Drives a real SDL window without a display: each test pushes synthetic SDL events, lets
 * window.input hand them to a stage, then looks at the stage, a text field or the screen saver.
 * The dummy video driver must be chosen before the Window is made, because SDL reads it on
 * starting. Pushed events wait in SDL's queue until input is called.
 */
#include "runtime/window.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include "base/clock.h"
#include "runtime/stage.h"
#include "runtime/text.h"

// A player plugs in a projector: the desktop makes the window as large as that.
TEST(Window, aScreenOfAnotherResolutionShowsAndTakesTheSame) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    Window window("", {800, 600});
    const auto stage = make<Stage>(window.width(), window.height());
    // The test has no handle to the SDL window, so it tries the low ids; SDL gives null for an id
    // not in use. At 400 by 300 the window has half the stage's size, so a click at 200,150 must
    // arrive as 400,300.
    for (Uint32 id = 1; id < 9; ++id)
        if (SDL_Window* const shown = SDL_GetWindowFromID(id)) SDL_SetWindowSize(shown, 400, 300);
    SDL_Event press{.type = SDL_MOUSEBUTTONDOWN};
    press.button.button = SDL_BUTTON_LEFT;
    press.button.x = 200;
    press.button.y = 150;
    SDL_PushEvent(&press);
    window.input(*stage);
    EXPECT_EQ(stage->pointer(), (Point{400, 300}));
}

TEST(Window, aHeldKeyGoesOnEditingAndCountsAsOnePress) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    Window window("", {800, 600});
    const auto stage = make<Stage>(window.width(), window.height());
    const auto field = make<TextField>();
    field->input = true;
    field->text("abcd");
    stage->addChild(field);
    stage->focus(field.get());
    field->caret(4);
    int presses = 0;
    stage->on(event::KEY_DOWN, [&] { ++presses; });
    // One real press and two repeats of the held key: each erases a letter, abcd to a, while
    // listeners hear the first alone.
    for (const Uint8 repeat : {0, 1, 1}) {
        SDL_Event key{.type = SDL_KEYDOWN};
        key.key.keysym.sym = SDLK_BACKSPACE;
        key.key.repeat = repeat;
        SDL_PushEvent(&key);
    }
    window.input(*stage);
    EXPECT_EQ(field->text(), "a");
    EXPECT_EQ(presses, 1);
}

TEST(Window, eachDigitOfANumberCountsAtOnce) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    Window window("", {800, 600});
    const auto stage = make<Stage>(window.width(), window.height());
    const auto field = make<TextField>();
    field->input = true;
    field->restrict = "0-9";
    stage->addChild(field);
    stage->focus(field.get());
    for (const SDL_Scancode digit : {SDL_SCANCODE_2, SDL_SCANCODE_KP_0}) {
        // Input runs between the two keys, so each comes in a call of its own. No text event is
        // pushed, so the digits must come from the scancodes.
        window.input(*stage);
        SDL_Event key{.type = SDL_KEYDOWN};
        key.key.keysym.scancode = digit;
        SDL_PushEvent(&key);
    }
    window.input(*stage);
    EXPECT_EQ(field->text(), "20");
}

TEST(Window, theScreenMayLockOnceTheGameIsLeftAlone) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    ManualClock clock;
    useClock(&clock);
    Window window("", {800, 600});
    const auto stage = make<Stage>(window.width(), window.height());
    const auto mayLockAfter = [&](double minutes) {
        clock.advance(minutes * 60'000);
        window.input(*stage);
        return SDL_IsScreenSaverEnabled() == SDL_TRUE;
    };
    // Nine minutes keep the screen awake and eleven in all do not, so the limit lies between.
    EXPECT_FALSE(mayLockAfter(9)) << "he watches a battle";
    EXPECT_TRUE(mayLockAfter(2));
    SDL_Event covered{.type = SDL_WINDOWEVENT};
    covered.window.event = SDL_WINDOWEVENT_LEAVE;
    SDL_PushEvent(&covered);
    // The pointer leaving the window must not count as a sign of life; the motion below does.
    EXPECT_TRUE(mayLockAfter(0)) << "the lock covers the game";
    SDL_Event back{.type = SDL_MOUSEMOTION};
    SDL_PushEvent(&back);
    EXPECT_FALSE(mayLockAfter(0));
    useClock(nullptr);
}
