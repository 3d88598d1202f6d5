#pragma once
#include <functional>
#include <string_view>

#include "base/life.h"
#include "com/zolt/utils/gameTimer.h"
#include "runtime/display.h"

class Battlefield;

// The game object: the layers that hold every screen, and the heartbeat that drives all that moves.
class Game final : public Container {
public:
    Game();
    ~Game() override;

    // From the bottom. None takes the pointer itself, what stands in it does.
    const Ref<Container> sceneLayer = make<Container>(), faceLayer = make<Container>(), panelLayer = make<Container>(),
                         topLayer = make<Container>();
    const Ref<Battlefield> battlefield;  // beneath the current scene

    void init();  // once the game data is read: the game starts
    void frame();

private:
    void start();
    void askForRole();
    GameTimer _tokenTimer{10'000};
    Life _life;
};
