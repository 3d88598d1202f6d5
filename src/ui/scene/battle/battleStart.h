#pragma once
#include "net/followUp.h"
#include "net/wire/frame.h"

// Asks the server for a battle, which its reply leads to. Most cost an order or an attempt, so nothing is asked while
// another one is about to begin, or before the server knows how the last one ended. This is false then, and counts as
// refused.
bool askForBattle(const Request&, FollowUp = {});
