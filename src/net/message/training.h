/*
 * Gives the layouts for listing, starting and ending the training of heroes and for the leaps that
 * raise them at once. Answers about one hero carry his id, and those that end a training or make a
 * leap also his level and experience as they now stand.
 */
#pragma once
#include "net/message/aboutHero.h"

// Heroes gain experience over hours, or at once by breakthroughs.

struct TrainingItemBean {
    Long heroId{};
    // Both times come from the same clock, so their difference is the time left without using the
    // local one: 1000 and 4600 leave 3600 seconds.
    int32_t mode = 1, currentTime = 0, endTime = 0;  // seconds on the server's clock
    void fields(Fields& f) { f(heroId, mode, currentTime, endTime); }
};
using CGTrainningListMessage = Empty<10701>;
struct GCTrainningListMessage {
    static constexpr int type = 10702;
    int32_t tokens = 0, cooldown = 0;
    std::vector<TrainingItemBean> entries{};
    // Starts at 2 and stands after the list in the layout, although it is a single number like the
    // first two.
    int32_t queue = 2;
    void fields(Fields& f) { f(tokens, cooldown, entries, queue); }
};

template <int Type>
struct TrainingStart {
    static constexpr int type = Type;
    Long heroId{};
    int32_t mode = 1;
    void fields(Fields& f) { f(heroId, mode); }
};
using CGTrainningStartMessage = TrainingStart<10703>;
using GCTrainningStartMessage = TrainingStart<10704>;

using CGTrainningEndMessage = AboutHero<10705>;
struct GCTrainningEndMessage {
    static constexpr int type = 10706;
    Long heroId{};
    int32_t level = 1, exp = 0;
    void fields(Fields& f) { f(heroId, level, exp); }
};

template <int Type, int Tokens>
struct TrainingLeap {
    // `TOKENS` is fixed by the type and not handed over: 1 for the single leap, 100 for the large
    // one. Code that handles either can read the cost from the type.
    static constexpr int type = Type, TOKENS = Tokens;
    Long heroId{};
    int32_t level = 1, exp = 0, cooldown = 0;
    void fields(Fields& f) { f(heroId, level, exp, cooldown); }
};
using CGTrainningLeapMessage = AboutHero<10707>;
using GCTrainningLeapMessage = TrainingLeap<10708, 1>;
using CGTrainningLeap_MaxMessage = AboutHero<10709>;
using GCTrainningLeap_MaxMessage = TrainingLeap<10710, 100>;
