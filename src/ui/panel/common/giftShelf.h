#pragma once
#include "ui/kit/rewardRow.h"

// What a gift box holds, in one row about the place that it is put at, as the activities show it.
inline Ref<RewardRow> makeGiftShelf(double step = 104) {
    return make<RewardRow>(RewardLook{.step = {step, 0},
                                      .centred = true,
                                      .keys = {"activity_equipBg_default", "activity_equipBg_over"},
                                      .room = 460});
}
