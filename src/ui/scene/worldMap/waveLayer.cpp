/*
 * Shows the waves of one map as numbered buttons, with the map's name and the dungeon button.
 * show() builds the entries without stars, and stars() fills them in when they are known, so it
 * must follow the show() of the same map.
 */
#include "ui/scene/worldMap/waveLayer.h"

WaveLayer::WaveLayer(std::function<void(size_t)> chosen) {
    stretched("worldmap_waveBar", {15, 15, 16, 16}, {0, 0, 760, 147});
    _name = text({.at = {40, 7}, .width = 600, .color = 0xffd800, .size = 14, .bold = true});
    _waves = put(make<PagedCells<ButtonWave>>(CellGrid{.columns = 10, .rows = 2, .step = {60, 56}},
                                              [chosen = std::move(chosen)] { return make<ButtonWave>(chosen); }),
                 {36, 30});
    dungeonBtn = button({.at = {650, 34}, .background = "worldmap_dungeon"}, [] {});
    dungeonBtn->enable(false);
}

void WaveLayer::show(std::string_view mapName, const std::vector<int>& waveIds, size_t opened, int firstNumber) {
    _name->text(mapName);
    _entries.clear();
    // With opened = 2 and firstNumber = 6 the buttons read 6, 7, 8 and so on, and the first two
    // are open.
    for (size_t place = 0; place < waveIds.size(); ++place)
        _entries.push_back({.waveId = waveIds[place], .number = firstNumber + int(place), .isOpen = place < opened});
    _waves->show(_entries);
}

void WaveLayer::stars(const std::vector<int32_t>& stars) {
    for (size_t place = 0; place < std::min(stars.size(), _entries.size()); ++place)
        _entries[place].stars = stars[place];
    _waves->show(_entries);
}

void WaveLayer::clear() {
    _name->text("");
    _entries.clear();
    _waves->show(_entries);
    dungeonBtn->enable(false);
}
