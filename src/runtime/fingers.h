#pragma once
#include <cstdint>
#include <optional>

#include "runtime/geometry.h"

class Stage;

// The stage knows a single pointer. It is the finger that came down last: two thumbs tap in turn, and the second may be
// down before the first is up.
class Fingers {
public:
    using Id = int64_t;
    void down(Stage&, Id, Point);
    void move(Stage&, Id, Point) const;
    void up(Stage&, Id, Point);

private:
    std::optional<Id> _pointer;
    double _since = 0;
};
