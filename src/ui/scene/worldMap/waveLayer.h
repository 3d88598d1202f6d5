#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/scene/worldMap/buttonWave.h"

// The bar beneath the world map: the waves of one map, and its dungeon.
class WaveLayer final : public View {
public:
    explicit WaveLayer(std::function<void(size_t place)> chosen);

    // So many of the waves may be played. The first has that number.
    void show(std::string_view mapName, const std::vector<int>& waveIds, size_t opened, int firstNumber);
    void stars(const std::vector<int32_t>&);  // of the waves shown
    void clear();
    Ref<Button> dungeonBtn;

private:
    Ref<GameTextField> _name;
    std::vector<WaveEntry> _entries;
    Ref<PagedCells<ButtonWave>> _waves;
};
