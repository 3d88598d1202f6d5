/*
 * Finds the ground on which effects are left: the current scene's own, or else the battlefield's.
 */
#include "ui/map/ownField.h"

#include "ui/kit/scene.h"
#include "ui/map/battlefield.h"

OwnField* ownField() { return dynamic_cast<OwnField*>(SceneManager::getCurrentScene()); }

Container& shownGround() { return ownField() ? ownField()->unitGround() : *battlefield().unitGround; }
