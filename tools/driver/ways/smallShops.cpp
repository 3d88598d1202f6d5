/*
 * Offers ways to shop and discount panels, nearly all by a single link call. The off-price path
 * has no named link, so it builds one on the spot with the assets to load and the panel number.
 */
#include "manager/link/shops.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// The last two rows follow one purchase: pressing mall_wordBuy leads to 209, where groupBuyCount
// stops, and groupCart also confirms, which brings it back to 466.
const std::vector<Way> rows{
    {.name = "toBlackMallPanel", .go = [] { toBlackMallPanel(); }, .panel = 63},
    {.name = "toShopBuyPanel", .go = [] { toShopBuyPanel(); }, .panel = 409},
    {.name = "toVoucherShopPanel", .go = [] { toVoucherShopPanel(0); }, .panel = 304},
    {.name = "toPointsShopPanel", .go = [] { toPointsShopPanel(); }, .panel = 530},
    {.name = "toFourDiscountPanel", .go = [] { toFourDiscountPanel(); }, .panel = 288},
    {.name = "offPriceGiftPath", .go = [] { Link{.load = {"OffPriceNewAssets"}, .panel = 204}(); }, .panel = 204},
    {.name = "toOffPriceGiftTempPanel", .go = [] { toOffPriceGiftTempPanel(); }, .panel = 299},
    {.name = "toDiscountPanel", .go = [] { toDiscountPanel(); }, .panel = 515},
    {.name = "toBuyAndGetNewPanel", .go = [] { toBuyAndGetNewPanel(); }, .panel = 322},
    {.name = "toActBuyGiftPanel", .go = [] { toActBuyGiftPanel(); }, .panel = 492},
    {.name = "toGroupBuyNewPanel", .go = [] { toGroupBuyNewPanel(); }, .panel = 466},
    {.name = "groupCart",
     .go = [] { toGroupBuyNewPanel(); },
     .panel = 466,
     .steps = {"press mall_wordBuy", "press \"Xác nhận\""}},
    {.name = "groupBuyCount", .go = [] { toGroupBuyNewPanel(); }, .panel = 209, .steps = {"press mall_wordBuy"}},
};
const Ways ways{"smallShops", rows};

}  // namespace
