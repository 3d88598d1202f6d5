#pragma once
#include <cstdint>
#include <string>

#include "base/launch.h"

class Battlefield;
class Container;
class GameLayers;
class GameWz4;
class StageContainer;

// What every screen shares while the client runs. Sizes are logical units: layouts are drawn for 980 x 600, and a wider
// screen gets a wider area of the same height.
struct GlobalState {
    static constexpr int GAMESTD_WIDTH = 980, GAMESTD_HEIGHT = 600, GAME_HEIGHT = 600;
    static int GAME_WIDTH() { return Launch.GAME_WIDTH; }
    static double SCALE_WIDTH() { return Launch.SCALE_WIDTH(); }            // stretches full-width layouts
    static double STAGE_MOVECENTER() { return Launch.STAGE_MOVECENTER(); }  // added to x of what stands in the centre
    static double STAGE_MOVERIGHT() { return Launch.STAGE_MOVERIGHT(); }  // added to x of what stands at the right edge
    static constexpr double STAGE_MOVE_Y = 0;
    double STAGE_SCALE = 1;    // from logical units to those of the stage
    double IOS_BLACKAREA = 0;  // least x of what stands at the left edge
    static constexpr double ALPHA_DISABLE = 0.4;

    static constexpr int frameRate = 24;
    static constexpr double frameTime = 1000.0 / frameRate;
    int64_t timeStamp = 0;  // milliseconds since the start, the same for all that happens in one frame
    int frameTrigger = 1;   // steps that a battle unit takes in this frame

    // Owned by the application root.
    StageContainer* stage = nullptr;
    Container* promptLayer = nullptr;  // above everything
    GameLayers* game = nullptr;
    Battlefield* battlefield = nullptr;
    GameWz4* gameWz4 = nullptr;

    bool isDebug = false;
    std::string version;  // its digest follows the addresses of content in a web page
    static constexpr const char* font = "Tahoma";
};
inline GlobalState Global;

// Steps that a battle unit takes in a frame that comes so long after the last one: a long delay is made up in part.
int catchUpSteps(int64_t milliseconds);
