#pragma once

// Editions with features of their own, as the configuration's `platform` numbers them.
struct Platform {
    static constexpr int QUAB = 0;
    static constexpr int QQ_YELLOW = 1, QQ_BLUE = 2;  // QQ platforms by their membership
    static constexpr int QQ_3366 = 3;                 // the configuration reader makes it QQ_BLUE and sets isQQ3366
    static constexpr int FACE_BOOK = 4, WEBSITE = 5, YUE_NAN = 6, XIN_MA = 7, TGP = 8, QQTGP = 12, OGP = 13;
};

// What the launch settles before anything else is read. Tables bake these values into their rows, so a change of one
// asks for another pass over the game data.
struct LaunchState {
    int GAME_WIDTH = 980;  // logical width of the screen; all layouts are drawn for 980
    int sNum = 1;          // number of the server played on
    int platform = Platform::QUAB;

    double SCALE_WIDTH() const { return GAME_WIDTH / 980.0; }
    double STAGE_MOVECENTER() const { return (GAME_WIDTH - 980) / 2.0; }
    double STAGE_MOVERIGHT() const { return GAME_WIDTH - 980; }
};
inline LaunchState Launch;
