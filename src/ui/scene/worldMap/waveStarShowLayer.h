#pragma once
#include <numeric>

#include "ui/kit/view.h"

// How many stars of the selected map the player has.
class WaveStarShowLayer final : public View {
public:
    WaveStarShowLayer() {
        picture("worldmap_star_light", {0, 2});
        _count = text({.at = {20, 0}, .color = 0xffd800, .size = 14, .bold = true});
    }
    void update(const std::vector<int32_t>& stars) {
        constexpr size_t MOST = 3;  // of a wave
        _count->text(std::to_string(std::accumulate(stars.begin(), stars.end(), 0)) + "/" +
                     std::to_string(MOST * stars.size()));
    }

private:
    Ref<GameTextField> _count;
};
