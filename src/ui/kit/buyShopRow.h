#pragma once
#include <string>
#include <string_view>

#include "net/followUp.h"
#include "net/wire/frame.h"

// Buys from the shop table by the row's id. The server takes the price and adds the goods to its reply.
//     buyShopRow(TREE_GOODS);
void buyShopRow(int id, int num = 1);
void buyShopRow(int id, int num, Life&, FollowUp);

// For a window that stays open and sells nothing twice: asks for the state that the purchase makes old. Until that has
// come, `rest` holds the buttons back.
//     buyShopRow(id, 1, CG_Suggest_Buy_InfoMessage{}, _buy->off());
void buyShopRow(int id, int num, const Request& state, const std::shared_ptr<void>& rest);

bool isShopRow(int id);
std::string shopPriceHtml(int id);  // what the player pays for one; empty without such a row

namespace BuyUtil {
// From any table, see GoodsSource; the two texts go to the server as they are.
void buyItem(int froms, int id, int num, std::string_view first = {}, std::string_view second = {});
}  // namespace BuyUtil
