#pragma once
#include <vector>

#include "base/life.h"
#include "net/wire/frame.h"

class BasePanel;

// What an action has asked as it opened a window or entered a scene.
void noteOpening(uint32_t panelId, Life& shown, const std::vector<Request>& asked);
void noteEntering(const std::vector<Request>& asked);
void askWithScene(Call);  // for a scene that asks other services too: asks at once, and again with the scene's action

// After a lost answer the scene and the open windows ask anew: what their action asked as they opened, and what they
// ask themselves. Gives the windows that had nothing to ask; questions and notices, which lie above them, are none.
std::vector<BasePanel*> askForWindows();
