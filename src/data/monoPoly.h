#pragma once
#include "data/table.h"

// The dice board.

struct MonoPolyGridTemplateData {  // a cell
    int id = 0;                    // (stage - 1) * 18 + step on the main board, else 100, 200, 300 or 400 + step
    int gridType = 0, imgType = 0, eventType = 0, eventParam = 0;
    Prize giftItem;
    std::string tipStr;
};
const Table<MonoPolyGridTemplateData>& monoPolyGridDic();

struct MonoPolyFavorTemplateData {
    int id = 0;
    int needFavor = 0;  // the favour that unlocks it
    Prize giftItem;
};
const std::vector<MonoPolyFavorTemplateData>& monoPolyFavorArr();

const Table<int>& monoPolyBetDic();  // favour by the result of the finger game
