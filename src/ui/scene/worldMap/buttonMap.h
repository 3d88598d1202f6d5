#pragma once
#include "data/map.h"
#include "ui/kit/view.h"

// A map in its place on the world map.
class ButtonMap final : public View {
public:
    ButtonMap(int mapId, const WorldMapTemplateData&);
    void selected(bool on) { _ring->visible = on; }

    const int id;
    const bool isReached;

private:
    Ref<Image> _ring;
};
