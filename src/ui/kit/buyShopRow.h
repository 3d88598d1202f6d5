#pragma once
#include "net/answer.h"

// Buys from the shop table by the row's id. The server takes the price and adds the goods to its reply.
//     buyShopRow(TREE_GOODS);
//     buyShopRow(id, 1, shown, {.done = [this] { refresh(); }});
void buyShopRow(int id, int num = 1);
void buyShopRow(int id, int num, Life&, Answer);

namespace BuyUtil {
void buyItem(int froms, int id, int num);  // from any table, see GoodsSource
}
