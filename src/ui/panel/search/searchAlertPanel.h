#pragma once
#include <string_view>

#include "base/lives.h"
#include "globals/localCacheData.h"

// A question among the windows, with a tick that switches it off.
struct SearchAlertPanel {
    static void show(Lives about, SearchFlag&, std::string_view html, Call ok);
};
