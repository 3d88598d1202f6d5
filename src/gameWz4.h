#pragma once
#include "com/zolt/utils/gameTimer.h"
#include "runtime/display.h"

// The chat of the editions for computers, which stands above the game in every scene. Phones have a window for it.
class GameWz4 final : public Container {
public:
    GameWz4();
    void chatInit();  // brings its packages, shows it and asks for news from then on
    void chatShowInputForShortChat(bool);

private:
    GameTimer _chatTimer{5000};
    Life _life;
};
