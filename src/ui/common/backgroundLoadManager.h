#pragma once
#include <functional>
#include <vector>

#include "base/life.h"

// What the game needs soon but does not wait for.
struct BackgroundLoadManagerState {
    bool loadTowerEnd = false;

    void loadTower(bool showWindow = false);  // the player's map and the first towers, once in a run
    void loadOtherResource();                 // once in a run
    void loadTowers(Life&, std::vector<int> kinds, Call onDone = {});
    void robFood(Life&, Call onDone = {});

    // Others hang in here: the battlefield shows its map, the start sends its last requests, the tutorial goes on.
    std::function<void(int mapId)> mapArrived = [](int) {};
    Call startGoesOn = [] {};

private:
    bool _hadInit = false, _hadTower = false;
};
inline BackgroundLoadManagerState BackgroundLoadManager;
