#pragma once
#include "net/followUp.h"
#include "net/wire/frame.h"

// Tells the server how a battle has ended. `battle` goes on as long as its result is waited for: what comes later is
// booked, but is not the result of the next one. What has not reached the server is told again until it has, and soon
// counts as refused: the player need not wait. Else nobody knows without an answer what the server has booked, so it is
// asked for his state.
//     void ended(const GCWarEndMessage& end, const BattleReport& report) { if (report.isAwaited) ... }
struct BattleReport {
    LifeToken isAwaited;
};
void reportBattle(const Request&, Life& battle, FollowUp::Refused);

// Whether the server has still to hear of that. If so it is told at once, and no other battle may begin before: the end
// of this one would count for that.
bool tellsLastBattle();
