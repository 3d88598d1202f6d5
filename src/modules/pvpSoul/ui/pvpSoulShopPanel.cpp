/*
 * Sells war souls for essence. Opening the panel asks for the offers; update() makes a card of
 * each, with picture, name and description from the soul table and price and ownership from the
 * answer. Buying goes through a question, and bought() refreshes, which renews the cards and the
 * essence left.
 */
#include "data/pvpSoul.h"
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/kit/actionCard.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"

namespace {

// Souls for essence; each can be had once.
class PvpSoulShopPanel final : public BasePanel {
public:
    PvpSoulShopPanel()
        : BasePanel({.panelId = 686,
                     .isMask = true,
                     .size = {720, 400},
                     .title = "PvpSoul_shopTitle",
                     .close = SoulPanels::CLOSE}) {}

    void ask() override { send(CG_PvpSoul_ShopOptMessage{}); }
    void update(const GC_PvpSoul_ShopOptMessage& shop) {
        std::vector<CardFace> faces;
        for (const auto& offer : shop.offers) {
            // A code without a row still gets a card: the name falls back on the code and the
            // description stays empty.
            const auto* const row = pvpSoulData().find(offer.soulCode);
            const std::string price = Ink::gold(substitute("{0} tinh hoa", {offer.price}));
            // Code and price are copied, since the offer belongs to the reply and the press comes
            // later.
            const auto buy = [this, code = offer.soulCode, price] {
                confirmThen(shown, substitute("Dùng {0} mua {1}?", {price, soulName(code)}),
                            CG_PvpSoul_ShopBuyMessage{code});
            };
            // An owned soul keeps its card, but with another label and its button's last value
            // false.
            faces.push_back({soulPicture(offer.soulCode),
                             soulName(offer.soulCode),
                             (row ? row->des : "") + "<br>" + price,
                             {{offer.owned ? "Đã có" : "Mua", buy, !offer.owned}}});
        }
        _offers->show(faces, Refill::samePage);
        _essence->myHtmlText(Ink::label("Tinh hoa: ") + std::to_string(shop.essence));
    }
    void bought(const GC_PvpSoul_ShopBuyMessage&) {
        AutoTip::claimed();
        refresh();
    }

private:
    void initChildUI() override {
        _essence = text({.at = {30, 46}, .width = 300, .size = 14});
        _offers = put(ActionCard::list(2, 3), {27, 76});
    }
    Ref<GameTextField> _essence;
    Ref<ActionCard::List> _offers;
};
const PanelEntry<PvpSoulShopPanel> entry{"pvpSoulShopPanel"};
const ReplyTo<&PvpSoulShopPanel::update> onOffers;
const ReplyTo<&PvpSoulShopPanel::bought> onBought;

}  // namespace
