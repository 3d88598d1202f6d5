#pragma once
#include <string_view>
#include <vector>

#include "data/monoPoly.h"

// The figures of the dice board that the client works out itself.
namespace DiceBoard {

inline constexpr int ACTIVITY = 262, LAP = 18, MISSIONS = 3, END = LAP * MISSIONS, FREE_ROLLS = 6;
inline constexpr int REGULAR_REWARDS = 4, THRESHOLDS = 5, FINAL_REWARD = 100, BAR_WIDTH = 295;
enum CellKind { START, SILVER, GOODS, PRIZE, GIFT_BOX, BLESSING, EVENT, HERO, MATERIAL };

inline bool pays(int kind) { return kind == SILVER || kind == GOODS || kind == PRIZE || kind == MATERIAL; }
std::vector<int> numbersIn(std::string_view list);          // between commas
std::vector<Prize> landedRewards(std::string_view landed);  // as the server lists the landings
int favorStep(int favor);                                   // thresholds reached
int favorFill(int favor);                                   // of the bar, in pixels

}  // namespace DiceBoard
