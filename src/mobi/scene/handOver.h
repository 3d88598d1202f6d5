#pragma once
#include <functional>

// What the start calls when the player is in. The application root puts itself in place; the start knows no more of the
// game than this.
struct HandOverState {
    std::function<void()> initGameStage = [] {};  // what loading windows stand on
    std::function<void()> initGame = [] {};       // the first packages are in
    std::function<void()> initGameData = [] {};   // and the tables: the game begins
};
inline HandOverState HandOver;
