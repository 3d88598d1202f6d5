#pragma once
#include "com/zolt/events/gameEvent.h"

// The hub through which features talk that do not know each other.
class EventManager {
public:
    // Higher priorities come first, equal ones in the order of their adding.
    static void addEventListener(std::string_view name, Life&, const Listener&, int priority = 0);
    static void removeEventListener(std::string_view name, const Listener&);
    static bool hasEventListener(std::string_view name);
    static bool dispatchEvent(Event&&);  // false: a listener cancelled it
    static void clear();
};
