#pragma once
#include "net/wire/frame.h"

// One reply answers all that a player does to a team, so what follows on it goes with the request.
void enterTeam(const Request& createOrJoin);
void changeTeam(const Request&);
void leaveTeam();
void forgetTeam();  // he has none

struct TeamPop {  // what the pop-up asks for
    enum : int { PASSWORD, NUMBER, NEW_PASSWORD };
};
