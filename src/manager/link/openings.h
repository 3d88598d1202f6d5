#pragma once

// After a lost answer the open windows ask anew: what their action asked as they opened, and what they ask themselves.
void askForWindows();
