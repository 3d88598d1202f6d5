#pragma once

// After a lost answer the open windows ask anew: what their action asked as they opened, and what they ask themselves.
// After something that the player did, those with nothing to ask close.
void askForWindows(bool closesOthers);
