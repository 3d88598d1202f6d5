#pragma once
#include "calendar.h"
#include "net/message/wheelRecord.h"
#include "refusals.h"
#include "stock.h"

// What the games of chance share.

int32_t drawOf(Player&, int32_t outcomes);  // from 1. The order `draw=1,12` settles the next ones
template <class List>
const auto& drawFrom(Player& player, const List& list) {
    return list[size_t(drawOf(player, int32_t(list.size())) - 1)];
}

// What an activity brings each day to whoever opens it. Given only once, its tickets would run out for good.
void giveDaily(Visit&, int32_t feature, const std::vector<Prize>&);

// What the player has won, and the latest news of all players, the newest first.
struct Winnings {
    std::vector<WheelRecord> news{{"<font color='#66ccff'>Mã Siêu</font> nhận được", {3, 2, 5}},
                                  {"<font color='#66ccff'>Lữ Mông</font> nhận được", {3, 9, 1}}};
    std::vector<Prize> all;

    void add(const Player&, const std::vector<Prize>&);
    void fields(Fields& f) { f(news, all); }
};
