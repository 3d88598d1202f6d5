#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "world.h"

// What a script has ordered with `service "cityWar=stage2"`, or anybody with GET /control?cityWar=stage2.
struct Ordered {
    std::string text;  // behind the "="
    const std::map<std::string, std::string>& all;
    std::vector<std::string>& understood;

    int32_t number() const;
    std::vector<int32_t> numbers() const;                                                 // between commas
    std::string beside(const std::string& name, const std::string& fallback = "") const;  // "open=268&seconds=60"
    Player& player() const;  // who has logged in last; throws when nobody has
};

// A static object in the feature's own file takes the orders of one name. What it changes belongs into a record of the
// player or of the world, since the tour turns those back between its trials. It throws to refuse.
//     const Order stage("cityWar", [](const Ordered& o) { World.record<CityWar>().stage = o.number(); });
struct Order {
    Order(const std::string& name, std::function<void(const Ordered&)>);
};

void carryOut(const std::map<std::string, std::string>& orders);  // throws what nobody understood
