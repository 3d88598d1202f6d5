#pragma once
#include "runtime/display.h"

// Whatever acts on the battlefield in every frame: towers, monsters, bullets, townspeople.
class IUnit : public Container {
public:
    virtual void run() = 0;    // one frame
    virtual void clear() = 0;  // lets go of its clips and of other units, and never acts again
};
