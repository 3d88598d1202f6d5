#pragma once

class Container;

// Who stands lower on the screen is drawn in front. Layers are put in order just before the picture is drawn, and only
// after something has changed: whoever changes it marks the layer.
namespace UnitsManager {

void markUnitOrder();                      // towers, monsters, townspeople
void doPreSortHeroSoul();                  // shots and skills
void sortLayers();                         // on the stage's render event
void sortLayerChildren(Container& layer);  // at once

}  // namespace UnitsManager
