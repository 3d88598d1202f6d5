#pragma once
#include "ui/scene/battle/fieldFace.h"

// Beside a copy area: its number and name, how many monsters with boxes still wait in it and, in a fight, the wave.
class DieWarMapName final : public FieldMapName {
public:
    DieWarMapName();
    void updateMapName(int mapId);
    void updateBoxMonsterNum(int);
    void updateWave(int place, int total);  // counted from 1
    void waveVisible(bool);

private:
    Ref<GameTextField> _boxes;
};
