/*
 * Carries the valentine board from the panel to the rewards: the panel reply brings dates, cost,
 * cards and rewards, opening names a position, and claiming names a key. The replies to opening
 * and claiming bring a list of rewards but no board, so the receiver has to update the cards it
 * already holds. The reply to a reset is empty and does not bring the new board either.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// The valentine board: nine cards, of which four pairs and a single one bring rewards.

struct ValentineCard {
    static constexpr int32_t FACE_DOWN = 1, SINGLE = 209;
    int32_t id = 0, status = 0;
    void fields(Fields& f) { f(id, status); }
};
struct ValentineReward {
    int32_t giftId = 0;
    ClaimState status{};
    int32_t cardId1 = 0, cardId2 = 0;
    void fields(Fields& f) { f(giftId, status, cardId1, cardId2); }
};
using CG_Valentine_PANLEMessage = Empty<19941>;
struct GC_Valentine_PANLEMessage {
    static constexpr int type = 19942;
    Long start{}, end{};
    int32_t cost = 0;
    std::vector<ValentineCard> board{};
    std::vector<ValentineReward> rewards{};
    void fields(Fields& f) { f(start, end, cost, board, rewards); }
};
struct CG_Valentine_OPENMessage {
    static constexpr int type = 19943;
    int32_t position = 0;
    void fields(Fields& f) { f(position); }
};
// The position comes back beside the card, so the right place can be turned without remembering
// the request. The cost is sent anew and replaces the one from the panel.
struct GC_Valentine_OPENMessage {
    static constexpr int type = 19944;
    int32_t cost = 0, position = 0, card = 0;
    std::vector<ValentineReward> rewards{};
    void fields(Fields& f) { f(cost, position, card, rewards); }
};
struct CG_Valentine_REWARDMessage {
    static constexpr int type = 19945;
    int32_t key = 0;
    void fields(Fields& f) { f(key); }
};
struct GC_Valentine_REWARDMessage {
    static constexpr int type = 19946;
    std::vector<ValentineReward> rewards{};
    void fields(Fields& f) { f(rewards); }
};
using CG_Valentine_RESETMessage = Empty<19947>;
using GC_Valentine_RESETMessage = Empty<19948>;
