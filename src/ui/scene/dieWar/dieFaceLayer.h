#pragma once
#include "ui/scene/battle/fieldFace.h"

// Over a copy area: how far the player has come, the runs that he has left, and the ways into the next one and out.
class DieFaceLayer final : public FieldFace {
public:
    DieFaceLayer();
    void update(int mapId, int savedWave, int totalWaves);  // savedWave 0: he has not been here

private:
    void chooseWave();
    int _mapId = 0, _savedWave = 0;
    Ref<GameTextField> _reached;
};
