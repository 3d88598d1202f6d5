#pragma once
#include "data/battleRoyale.h"

enum class RoyaleList { game, ranking };

// The first row that covers a place within one game, or within the ranking; null: it brings nothing.
inline const EatChickenTemplateData* royalePrize(RoyaleList list, int rank) {
    for (const auto& row : eatChickenList())
        if ((row.listType == 1) == (list == RoyaleList::game) && row.rankingStart <= rank && rank <= row.rankingEnd)
            return &row;
    return nullptr;
}

inline int royalePrice(int game) {  // in gold, of the day's game of that number
    for (const auto& row : eatSoldiercostDic())
        if (row.minNum <= game && game <= row.maxNum) return row.cost;
    return 0;
}
