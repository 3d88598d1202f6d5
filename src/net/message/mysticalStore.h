/*
 * Carries three exchanges: the panel with its period and four separate key counts, the opening of
 * boxes, and a list of rewards.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The mystical store's treasure boxes.

using CG_MysticalStore_GetInfoMessage = Empty<3190>;
struct GC_MysticalStore_GetInfoMessage {
    static constexpr int type = 3191;
    Long start{}, end{};
    int32_t keys1 = 0, keys2 = 0, keys3 = 0, keys4 = 0;
    void fields(Fields& f) { f(start, end, keys1, keys2, keys3, keys4); }
};

struct CG_MysticalStore_OpenMessage {
    static constexpr int type = 3192;
    // Left alone, the request asks for one opening of box 1.
    int32_t boxId = 1, count = 1;
    void fields(Fields& f) { f(boxId, count); }
};
struct GC_MysticalStore_OpenMessage {
    static constexpr int type = 3193;
    std::vector<Prize> rewards{};
    void fields(Fields& f) { f(rewards); }
};

using CG_MysticalStore_RewardListMessage = Empty<3194>;
// Laid out like the answer to an opening; only the id tells the two apart.
struct GC_MysticalStore_RewardListMessage {
    static constexpr int type = 3195;
    std::vector<Prize> rewards{};
    void fields(Fields& f) { f(rewards); }
};
