#pragma once
#include <functional>
#include <string>
#include <vector>

#include "calendar.h"

struct Player;
struct Prize;

void fillMailBox(Player&);  // with what a veteran has been sent in the last days
// That can no longer be claimed; none: no mail. It comes from the feature that owed it, by the name on its door.
void mailLateReward(Player&, const std::vector<Prize>&, std::string from = "Triều đình");

// A reward that its window offers for a time, a day unless told otherwise. What a player has left lying then comes by
// mail. `unclaimed` is asked after each of his requests, so it must not begin anything.
struct Perishable {
    using Unclaimed = std::function<std::vector<Prize>(Player&)>;
    using LastDay = std::function<int32_t(Player&)>;
    Perishable(
        std::string from, Unclaimed, LastDay = [](Player&) { return Calendar::today(); });
};
