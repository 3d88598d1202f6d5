#pragma once
#include <string_view>

#include "base/life.h"
#include "globals/localCacheData.h"

// A question among the windows, with a tick that switches it off.
struct SearchAlertPanel {
    static void show(SearchFlag&, std::string_view html, Call ok);
};
