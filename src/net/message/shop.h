#pragma once
#include "base/launch.h"
#include "net/wire/message.h"

// A purchase, whatever the shop: the source says which table the article stands in.
template <int Type>
struct ShopPurchase {
    static constexpr int type = Type;
    int32_t froms = 2;  // 1 items, 2 shop, 3 banners
    int32_t id = 0, num = 1;
    std::string first{}, second{};
    void fields(Fields& f) { f(froms, id, num, first, second); }
};
using CG_Shop_Buy_ItemMessage = ShopPurchase<10401>;
using CG_Shop_Buy_Item_tgpMessage = ShopPurchase<32555>;  // on platform 13

struct GC_Shop_Buy_ItemMessage {
    static constexpr int type = 10402;
    int32_t froms = 0;
    std::string urlparam{}, requestId{};  // of the payment; the second on two platforms only
    void fields(Fields& f) {
        f(froms, urlparam);
        if (Launch.platform == 4 || Launch.platform == 7) f(requestId);
    }
};
