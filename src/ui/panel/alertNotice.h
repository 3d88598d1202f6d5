#pragma once
#include <string_view>

#include "base/life.h"

// The adviser, or a hero, tells something over a darkened screen. A click, or the time if one is given, goes on to what
// was shown meanwhile, and then closes it.
class AlertNotice {
public:
    // The last call's `closed` is the one that is called. Times are in milliseconds.
    static void show(std::string_view html, int heroCode = 0, int delay = -1, Call closed = {});
    static bool running();  // it is on the screen
    static bool isOpen();   // something was shown since the last click
};

// The same with a queue of its own, for the words that a battle waits for: no other notice takes their `closed` away.
class AlertNoticeGuide {
public:
    static void show(std::string_view html, int heroCode = 0, int delay = -1, Call closed = {});
};
