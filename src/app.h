#pragma once
#include <memory>

#include "runtime/machine.h"
#include "runtime/stage.h"

class Game;
class GameWz4;
class StageContainer;

// The application root. It fits the design of 980 x 600 to the screen, and hands over from the start screens to the
// game.
class Main {
public:
    Main(Stage&, const SystemFacts&);
    ~Main();
    Main(const Main&) = delete;
    Main& operator=(const Main&) = delete;
    static Main& instance();

    void start();  // the player sees the loading scene

    Game& game() const { return *_game; }  // from initGame() on

    void scale(DisplayObject&) const;  // for everything that stands on the stage itself

    void initGameStage();  // after the login: what loading windows and the game are put on
    void initGame();       // after the first packages: the game object and the chat root
    void initGameData();   // after the game data is read: the game starts

private:
    void fit(double width, double height);

    const Ref<Stage> _stage;
    std::unique_ptr<StageContainer> _container;
    Ref<Container> _promptLayer;
    Ref<Game> _game;
    Ref<GameWz4> _chatRoot;
    Life _life;
};
