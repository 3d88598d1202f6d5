#pragma once
#include <vector>

#include "base/life.h"
#include "net/wire/frame.h"

class BasePanel;

// What an action has asked as it opened a window or entered a scene.
void noteOpening(uint32_t panelId, Life& shown, const std::vector<Request>& asked);
void noteEntering(const std::vector<Request>& asked);

// For what a scene asks by itself once it is there, or beside the game server: asks at once, and again with its action.
void askWithScene(Call);
void askAgainWithScene(Call);  // not at once: it has just come

// After a lost answer the scene and the open windows ask anew: what their action asked as they opened, and what they
// ask themselves. Gives the windows that had nothing to ask; questions and notices, which lie above them, are none.
std::vector<BasePanel*> askForWindows();
