#pragma once
#include <map>
#include <set>

#include "base/long.h"

// What the questions for heroes and equipment carry after a lost answer: what the client held by then. Who or what is
// missing from the answer has gone; who has another form in it has been raised.
struct HeroesAsked {
    std::map<Long, int> forms{};
};
struct EquipmentAsked {
    std::set<Long> held{};
};
