#pragma once
#include "ui/kit/view.h"
#include "ui/scene/battle/prizeFlight.h"

// Counts the prizes of a special copy as they are won, each beside the place that it flies to.
class DuplicatePrizeShow final : public View {
public:
    static constexpr Point PLACE{285, 20};  // on the scene
    DuplicatePrizeShow();
    void updatePrize(const Prize&);
    void clear();

private:
    std::array<int, PRIZE_KINDS.size()> _won{};
    std::array<Ref<GameTextField>, PRIZE_KINDS.size()> _counters;
};
