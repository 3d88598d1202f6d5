#pragma once
#include "base/life.h"
#include "base/point.h"

class Container;
class DisplayObject;

// The magic of a fallen monster flies to where the player's is shown.
void magicDrop(Life&, Container& over, Point from, const DisplayObject& target, Call arrived);
