#pragma once
#include "ui/component/gameTextField.h"

// Lets the player type a number into the field: a click selects the one that stands there, and after each edit
// `corrected` puts what he typed within its bounds.
void enterNumber(GameTextField&, std::function<void()> corrected);

bool isTyping(const GameTextField&);  // it has the focus
