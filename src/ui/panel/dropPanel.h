#pragma once
#include <vector>

#include "base/life.h"
#include "base/point.h"
#include "vo/bagItemVo.h"

class Container;

struct DropWay {
    Point to{380, 585};           // where the things go, on the parent
    Call gone{}, grown{};         // they are there; they show in full
    Container* parent = nullptr;  // null: the layer of the windows
};

// What the player has just received shows in a row, shrinks and flies away. One row after the other.
void updateDrop(std::vector<BagItemVo>, DropWay = {});
