#pragma once
#include "ui/kit/view.h"

// Fills the screen with a picture from the resource folder, beneath all else in the scene. It is loaded where needed,
// over one that stands in for it, and then the scene is built. A picture that never comes stops nothing.
//     sceneBackground(current, *this, "pvpMap/moneyTree.jpg", [this] { build(); });
void sceneBackground(Life&, Container& scene, std::string_view file, Call built,
                     std::string_view standIn = "pvp_arenaMapBg");

// The same for a scene that does not wait: one of its own pictures stands in until the other is there.
void sceneGround(View& scene, std::string_view placeholder, std::string_view file);  // no file: that one stays

// The same with a picture of the packages that are in.
void stretchedGround(Container& scene, std::string_view symbol);
