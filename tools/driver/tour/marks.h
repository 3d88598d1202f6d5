#pragma once
#include <map>
#include <string>

#include "runtime/display.h"

class Driver;
class Place;

// What one part of a place tells, to be compared.
struct Mark {
    std::string words;
    Ref<Picture> picture{};
    bool operator==(const Mark&) const = default;
    std::string shown() const;
};
using Marks = std::map<std::string, Mark>;  // by its place
extern const Mark MOVING;                   // it is something else each time

const Mark& at(const std::string& place, const Marks&);  // empty where nothing is
Marks look(Driver&, const Place&);                       // none if he is elsewhere
