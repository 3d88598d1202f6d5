#pragma once
#include <vector>

class BasePanel;

// After a lost answer the scene and the open windows ask anew: what their action asked as they opened, and what they
// ask themselves. Gives the windows that had nothing to ask; questions and notices, which lie above them, are none.
std::vector<BasePanel*> askForWindows();
