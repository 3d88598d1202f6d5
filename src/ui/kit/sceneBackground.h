#pragma once
#include "ui/kit/view.h"

// Fills the screen with a picture from the resource folder, beneath all else in the scene. It is loaded where needed,
// over a plain ground, and then the scene is built. A picture that never comes stops nothing.
//     sceneBackground(current, *this, "pvpMap/moneyTree.jpg", [this] { build(); });
void sceneBackground(Life&, Container& scene, std::string_view file, Call built);
