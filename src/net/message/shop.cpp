/*
 * Gathers the shop messages in one Layouts object, all but the four Empty requests of shop.h.
 */
#include "net/message/shop.h"

namespace {
const Layouts<CG_Shop_Buy_ItemMessage, CG_Shop_Buy_Item_tgpMessage, GC_Shop_Buy_ItemMessage,
              GC_Shop_Buy_Item_tgpMessage, GC_Item_Not_EnoughMessage, GC_Act_RechargeSuperGift_AwardMessage,
              GC_Shop_TimeMessage, GC_Shop_UpItemsMessage, GC_LimitedGoodsShowMessage, CG_LimitedGoodsBuyMessage,
              GC_LimitedGoodsBuyMessage>
    messages;
}
