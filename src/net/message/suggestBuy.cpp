#include "net/message/suggestBuy.h"

namespace {
const Layouts<GC_Suggest_Buy_InfoMessage> messages;
const Ignored<GC_Suggest_Item_BuyMessage> bought;  // the offers are bought from the shop
}  // namespace
