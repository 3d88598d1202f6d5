#pragma once
#include "data/map.h"
#include "runtime/display.h"

// One free build cell: a click on it asks for a hero, whose tower then stands there.
class MapSpace final : public Container {
public:
    MapSpace(GridPoint cell, std::string_view imageKey);

    const GridPoint cell;
    bool enable() const { return _enable; }
    void enable(bool);  // one that is not open yet only says so

private:
    void click();
    bool _enable = true;
};
