#pragma once
#include "net/message/training.h"

struct HeroTraining {
    static constexpr const char* name = "training";
    std::vector<TrainingItemBean> running;  // `currentTime` is when each began
    int32_t queue = 2, tokens = 500;
    Long readyAt{};
    void fields(Fields& f) { f(running, queue, tokens, readyAt); }
};
