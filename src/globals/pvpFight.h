#pragma once

// The fight between heroes that the server computes and the client shows.
struct PvpFightState {
    enum Type {
        ordinary = 0,
        poker = 5,
        heroVisit = 13,
        heroBoss = 14,
        finalPvP = 15,
        fuzion = 16,
        soldiers = 17,
        foodBoss = 20
    };
    int type = ordinary;
    int curHeroCode = 0;  // who is visited
    int isWin = 0;        // 1 won, 2 lost, 0 none that anybody still asks about
};
inline PvpFightState PvpFight;
