#pragma once
#include <functional>
#include <string_view>

#include "base/life.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/gameTimer.h"

class Battlefield;

// The game object: the layers that hold every screen, and the heartbeat that drives all that moves.
class Game final : public GameLayers {
public:
    Game();
    ~Game() override;

    const Ref<Battlefield> battlefield;  // beneath the scenes that are played on it

    void init();  // once the game data is read: the game starts
    void frame();

private:
    void start();
    GameTimer _tokenTimer{10'000};
    Life _life;
};
