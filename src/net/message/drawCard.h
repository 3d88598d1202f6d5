/*
 * Carries the card board and the ways to turn its cards. The list and reset replies both hold a
 * whole CardBoard, so a reset needs no second request for the new board. Turning one card or all
 * of them returns just the cards, to be merged into the board by their index.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The board of 36 cards that are turned for gold.

struct DrawnCard {
    int32_t index = 0;  // from 1
    Prize prize{};      // of kind 0 while it lies face down
    void fields(Fields& f) { f(index, prize); }
};
struct CardBoard {
    Prize grandPrize{};
    int32_t cost = 0, allCost = 0;  // of the next card, and of all that are left
    Long start{}, end{};
    std::vector<DrawnCard> cards{};
    std::vector<Prize> grandPrizes{};
    void fields(Fields& f) { f(grandPrize, cost, allCost, start, end, cards, grandPrizes); }
};
using CG_DrawCard_GetListMessage = Empty<7230>;
struct GC_DrawCard_GetListMessage {
    static constexpr int type = 7231;
    CardBoard board{};
    void fields(Fields& f) { f(board); }
};
using CG_DrawCard_ResetMessage = Empty<7234>;
struct GC_DrawCard_ResetMessage {
    static constexpr int type = 7235;
    CardBoard board{};
    void fields(Fields& f) { f(board); }
};

using CG_DrawCard_HadListMessage = Empty<7232>;
struct GC_DrawCard_HadListMessage {
    static constexpr int type = 7233;
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(prizes); }
};

struct CG_DrawCard_DrawMessage {
    static constexpr int type = 7236;
    // Starts at 1, the first card, because 0 is no valid index.
    int32_t index = 1;
    void fields(Fields& f) { f(index); }
};
struct GC_DrawCard_DrawMessage {
    static constexpr int type = 7237;
    DrawnCard card{};
    // Both prices come again with each card, so they can replace those of the board without
    // another list request.
    int32_t cost = 0, allCost = 0;
    void fields(Fields& f) { f(card, cost, allCost); }
};
using CG_DrawCard_AllMessage = Empty<7238>;
// Unlike a single draw, this brings no prices.
struct GC_DrawCard_AllMessage {
    static constexpr int type = 7239;
    std::vector<DrawnCard> cards{};
    void fields(Fields& f) { f(cards); }
};
