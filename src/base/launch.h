#pragma once

// What the launch settles before anything else is read. Tables bake these values into their rows, so a change of one
// asks for another pass over the game data.
struct LaunchState {
    int GAME_WIDTH = 980;  // logical width of the screen; all layouts are drawn for 980
    int sNum = 1;          // number of the server played on
    int platform = 0;

    double SCALE_WIDTH() const { return GAME_WIDTH / 980.0; }
    double STAGE_MOVECENTER() const { return (GAME_WIDTH - 980) / 2.0; }
    double STAGE_MOVERIGHT() const { return GAME_WIDTH - 980; }
};
inline LaunchState Launch;
