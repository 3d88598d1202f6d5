#pragma once
#include "net/answer.h"
#include "net/wire/frame.h"

// Asks the server for a battle, which its reply leads to. Each costs an order or an attempt, so nothing is asked while
// another one is about to begin.
void askForBattle(const Request&, Answer::Refused = {});

// Asks for a map that the reply leads to, as after a battle, until an answer comes or the player has gone elsewhere.
void askForPlace(const Request&);
