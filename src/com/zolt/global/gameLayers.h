#pragma once
#include "com/zolt/global/global.h"
#include "runtime/display.h"

// The game object as screens reach it, by `Global.game`: the layers that hold them.
class GameLayers : public Container {
public:
    // From the bottom. None takes the pointer itself, what stands in it does.
    const Ref<Container> sceneLayer = make<Container>(), faceLayer = make<Container>(), panelLayer = make<Container>(),
                         topLayer = make<Container>();
};
