#pragma once

#include <functional>

struct Player;

void settle(Player&);  // what a new character begins with: his server decides how far he has come
bool hasComeFar(const Player&);

// What somebody who has come far has behind him in a feature: ranks, points, bets. All others find it untouched.
//     const Past points([](Player& player) { player.record<Standing>().score = 520; });
struct Past {
    Past(std::function<void(Player&)>);
};
