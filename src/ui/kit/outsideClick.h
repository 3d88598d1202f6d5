#pragma once
#include "base/life.h"

class DisplayObject;

// Calls at a click beside an object. The one that has just brought it onto the display does not count: listening begins
// a little later.
//     onOutsideClick(shown, *this, [this] { closeHandler(); });
void onOutsideClick(Life&, const DisplayObject&, Call, double armedAfter = 100);
