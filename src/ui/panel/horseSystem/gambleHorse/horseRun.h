#pragma once
#include <vector>

#include "net/message/horseRace.h"

// How the horses of a race move: by chance at first, then so that they arrive in the order that the server has given.
// The track is as long on every screen.
class HorseRun {
public:
    static constexpr double UNIT = 19, START = 5 * UNIT, FINISH = 58 * UNIT, STOP = 61 * UNIT;

    explicit HorseRun(const std::vector<RaceRunner>& runners = {});

    void randomSpeeds();
    void finalSpeeds();
    void step(double seconds);

    struct Lane {
        int place = 0;  // from 1; equal ranks get different ones
        double x = START, speed = 0;
    };
    std::vector<Lane> lanes;
};
