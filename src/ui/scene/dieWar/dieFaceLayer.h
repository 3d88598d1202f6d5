#pragma once
#include "ui/kit/view.h"

// Over a copy area: how far the player has come, the runs that he has left, and the ways into the next one and out.
class DieFaceLayer final : public View {
public:
    DieFaceLayer();
    void update(int mapId, int savedWave, int totalWaves);  // savedWave 0: he has not been here
    void updateDieOrder(int left);

private:
    void chooseWave();
    int _mapId = 0, _savedWave = 0;
    Ref<GameTextField> _reached, _orders;
};
