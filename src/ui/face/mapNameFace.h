#pragma once
#include "ui/kit/view.h"

struct MapTitle;

// The plate in the top right corner that names the map and the wave, or how hard the dungeon is. Scenes that show it
// take it into themselves, and it brings the switches along.
class MapNameFace final : public View {
public:
    MapNameFace();

private:
    void show(const MapTitle&);
    Ref<GameTextField> _mapName, _curStep;
    Life _life;
};
