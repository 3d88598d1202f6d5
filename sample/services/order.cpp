/*
 * Hands named orders, from the control route or a direct call of carryOut, to the takers that
 * Order objects have registered. A taker gets its own text and, through Ordered, the other orders
 * of the same call.
 */
#include "order.h"

#include <sstream>
#include <stdexcept>

#include "base/clock.h"
#include "base/launch.h"
#include "base/number.h"
#include "edition.h"
#include "faults.h"
#include "web.h"

namespace {

std::map<std::string, std::function<void(const Ordered&)>>& takers() {  // filled by static objects of other files
    static std::map<std::string, std::function<void(const Ordered&)>> all;
    return all;
}

const WebRoute control("control", [](const WebRequest& request) {
    try {
        carryOut(request.query);
    } catch (const std::exception& error) {
        return WebAnswer{.body = error.what(), .status = 400};
    }
    return WebAnswer{.body = "ok"};
});

// The tour tries one thing after the other from the same state of the world.
std::map<std::string, std::vector<uint8_t>> marks;
// The platform in Launch lies outside the World, so it must be set again after restoring. Chance
// starts from the same seed each time. An unknown mark throws, which the control route answers
// with 400.
void turnBack(const Ordered& mark) {
    World.restore(marks.at(mark.text));
    Launch.platform = World.record<Edition>().platform;
    endTrouble();
    seedChance(1);
}

const Order orders[]{
    {"mark", [](const Ordered& o) { marks[o.text] = World.bytes(); }},
    {"backTo", turnBack},
    {"platform", [](const Ordered& o) { Launch.platform = World.record<Edition>().platform = o.number(); }},
    {"pf", [](const Ordered& o) { World.record<Edition>().pf = o.text; }},
};

}  // namespace

int32_t Ordered::number() const { return toInt(text); }

std::vector<int32_t> Ordered::numbers() const {
    std::vector<int32_t> numbers;
    std::istringstream list(text);
    for (std::string one; std::getline(list, one, ',');) numbers.push_back(toInt(one));
    return numbers;
}

// Notes the name as understood even if it is absent, so that carryOut does not reject a companion
// such as "seconds" in "open=268&seconds=60".
std::string Ordered::beside(const std::string& name, const std::string& fallback) const {
    understood.push_back(name);
    return all.contains(name) ? all.at(name) : fallback;
}

Player& Ordered::player() const {
    if (!World.newest()) throw std::runtime_error("nobody has logged in yet");
    return *World.newest();
}

Order::Order(const std::string& name, std::function<void(const Ordered&)> take) {
    // A second taker of a name throws instead of being silently ignored by emplace.
    if (!takers().emplace(name, std::move(take)).second) throw std::logic_error("two takers of the order " + name);
}

void carryOut(const std::map<std::string, std::string>& orders) {
    std::vector<std::string> understood;
    for (const auto& [name, text] : orders) {
        if (!takers().contains(name)) continue;
        takers().at(name)({text, orders, understood});
        understood.push_back(name);
    }
    // Can be checked only after the takers have run, since they add the names they read beside
    // their own. Known orders are therefore already carried out when this throws.
    for (const auto& [name, text] : orders)
        if (!std::ranges::count(understood, name)) throw std::runtime_error("no such order: " + name);
}
