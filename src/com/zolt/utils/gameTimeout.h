#pragma once
#include "base/life.h"

// One call after a delay in milliseconds. A delay of 0 calls at once and gives -1, which cancels nothing.
class GameTimeout {  // by the clock, however many frames come in between
public:
    static int setTimeout(Life&, Call, int delay);
    static void clearTimeout(int id);
    static void setMoment(Life&, Call, double delay);  // by the clock that goes on while the machine sleeps
    static void onEnterFrame();
    static void clear();
};

class GameIndexTimeout {  // by frames, so it stretches with late ones, as the battle does
public:
    static int setTimeout(Life&, Call, int delay);  // less than a frame also calls at once
    static void clearTimeout(int id);
    static void run();
    static void clear();
};
