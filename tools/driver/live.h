#pragma once
#include <functional>

#include "script.h"

// Takes steps from the standard input while the client goes on: so whoever plays looks at what one has done before he
// decides on the next. docs/driver.md tells how.
void playLive(const std::function<void(const Step&)>& run);
