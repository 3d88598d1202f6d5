#pragma once

// The calls that everyFrame() asked for, in the order of their asking.
class EnterFrameManager {
public:
    static void run();
    static void clear();
};
