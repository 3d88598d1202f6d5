#pragma once
#include "globals/pvpFight.h"
#include "net/serviceManager.h"

// Asks for a fight between heroes. Its record is booked, replayed and followed by its result and the way back, all by
// the type and the switches that it was asked with.
//     sendFight(FightType::PVP_ARENA, CG_ARENA_FightMessage{.uid = uid}, {.enemyUID = uid, .myRankIndex = rank});
void sendFight(int type, const Request&, const FightSwitches& = {});
void sendFight(int type, const Request&, const FightSwitches&, Life&, FollowUp);

// The same for a record that comes by another way: pushed after a match, or kept by a service beside the game. Such a
// service is asked with what this returns: `{.carries = expectFight(...)}`.
FightAsked expectFight(int type, const FightSwitches& = {});

bool isFightOnScreen();  // from the arrival of its record until its scene is left; it then keeps its type

// Stores a formation. With `changeHero` it becomes the one that fights, once the server has agreed.
void sendLineUp(int formation, std::vector<Long> heroIds, bool changeHero);
