#include "net/message/shop.h"

namespace {
const Layouts<CG_Shop_Buy_ItemMessage, CG_Shop_Buy_Item_tgpMessage, GC_Shop_Buy_ItemMessage> messages;
}
