#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "web.h"

// Trouble to order, so that the client can be seen to bear it. From the command line or, at any time, by
// GET /control?... with one of these, and what it is meant for:
//   slow=MS  silent=1  cut=1 (half the answer is missing)  damage=1
//   refuse=CODE (and nothing is done)  lose=1 (it is done, but no answer comes)
//   away=1 (nothing is done: what stands before the server says that it is away)
//   page=1 (nothing is done, and a hotel's network asks for its login in place of the answer)
//   slowest=MS (with slow: answers overtake each other)  path=game (how the path begins)
//   message=10201 (id of the game's request)  times=1 (then it is over)
// What fits the same request adds up. /control?clear=1 ends all trouble.
struct Trouble {
    int slow = 0;  // milliseconds; -1: no answer at all
    bool cut = false, damage = false, lose = false, away = false, page = false;
    std::optional<int> refuse{};
    void add(const Trouble&);
};
void endTrouble();
Trouble troubleFor(const WebRequest&);
WebAnswer serveInTrouble(const Trouble&, const WebRequest&);
