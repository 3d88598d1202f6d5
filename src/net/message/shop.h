#pragma once
#include "base/launch.h"
#include "net/wire/message.h"

// A purchase, whatever the shop: the source says which table the article stands in.
struct GoodsSource {
    enum : int32_t { ITEMS = 1, SHOP, BANNERS };
};
template <int Type>
struct ShopPurchase {
    static constexpr int type = Type;
    int32_t froms = GoodsSource::SHOP, id = 0, num = 1;
    std::string first{}, second{};
    void fields(Fields& f) { f(froms, id, num, first, second); }
};
using CG_Shop_Buy_ItemMessage = ShopPurchase<10401>;
using CG_Shop_Buy_Item_tgpMessage = ShopPurchase<32555>;  // of the OGP edition

struct GC_Shop_Buy_ItemMessage {
    static constexpr int type = 10402;
    static constexpr bool hasResult = false;
    int32_t froms = 0;
    std::string urlparam{}, requestId{};  // of the payment; the second on two platforms only
    void fields(Fields& f) {
        f(froms, urlparam);
        if (Launch.platform == Platform::FACE_BOOK || Launch.platform == Platform::XIN_MA) f(requestId);
    }
};
struct GC_Shop_Buy_Item_tgpMessage {
    static constexpr int type = 32556;
    static constexpr bool hasResult = false;
    int32_t froms = 0;
    std::string urlparam{};
    void fields(Fields& f) { f(froms, urlparam); }
};
using GC_Item_Not_EnoughMessage = Empty<13012>;  // a purchase that the player can't pay

using CG_Act_RechargeSuperGift_AwardMessage = Empty<5382>;
using GC_Act_RechargeSuperGift_AwardMessage = Empty<5383>;

// The mall shows the articles that are on sale at the server's time.
using CG_Shop_TimeMessage = Empty<10417>;
struct GC_Shop_TimeMessage {
    static constexpr int type = 10418;
    Long now{};  // milliseconds since 1970
    void fields(Fields& f) { f(now); }
};
using CG_Shop_UpItemsMessage = Empty<5410>;  // the player has seen what is new
using GC_Shop_UpItemsMessage = Empty<5411>;

// Articles of which there are only so many.
struct LimitedGoods {
    int32_t id = 0, left = 0;
    void fields(Fields& f) { f(id, left); }
};
using CG_LimitedGoodsShowMessage = Empty<32760>;
struct GC_LimitedGoodsShowMessage {
    static constexpr int type = 32759;
    std::vector<LimitedGoods> goods{};
    Long start{}, end{}, now{};
    void fields(Fields& f) { f(goods, start, end, now); }
};
struct CG_LimitedGoodsBuyMessage {
    static constexpr int type = 32758;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
struct GC_LimitedGoodsBuyMessage : LimitedGoods {
    static constexpr int type = 32757;
};
