#pragma once
#include "net/answer.h"
#include "net/wire/frame.h"

// Asks the server for a battle, which its reply leads to. Each costs an order or an attempt, so nothing is asked while
// another one is about to begin.
void askForBattle(const Request&, Answer::Refused = {});
