/*
 * Holds a player's training: the heroes at it, the places for them, the day's tokens and the end
 * of the leaps' wait.
 */
#pragma once
#include "calendar.h"
#include "net/message/training.h"

struct HeroTraining {
    static constexpr const char* name = "training";
    std::vector<TrainingItemBean> running;  // `currentTime` is when each began
    int32_t queue = 2, tokens = 0, day = -1;
    Long readyAt{};

    int32_t& tokensLeft() {  // for breakthroughs
        constexpr int32_t OF_A_DAY = 500;
        // Tokens do not add up over days: the first call on a new day sets 500, whatever was left.
        if (Calendar::isNewDay(day)) tokens = OF_A_DAY;
        return tokens;
    }
    void fields(Fields& f) { f(running, queue, tokens, day, readyAt); }
};
