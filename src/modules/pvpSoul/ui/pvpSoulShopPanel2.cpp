/*
 * Sells packs of essence for gold. The window asks the server for nothing on opening: its three
 * cards are built once from the shop table, which gives the price, and the essence table, which
 * gives the amount. A press starts the purchase and closes the window, and a further request
 * follows when the purchase is done.
 */
#include "data/pvpSoul.h"
#include "data/shop.h"
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"

namespace {

constexpr int PACKS[]{11577, 11578, 11579};  // rows of the shop

// Essence for gold.
class PvpSoulShopPanel2 final : public BasePanel {
public:
    PvpSoulShopPanel2()
        : BasePanel({.panelId = 685,
                     .isMask = true,
                     .size = {540, 410},
                     .picture = "PvpSoulShop_bg4",
                     .title = "PvpSoulShop_title2",
                     .close = SoulPanels::CLOSE}) {}

private:
    void initChildUI() override {
        for (int column = 0; column < int(std::size(PACKS)); ++column) addPack(PACKS[column], column);
        text({.at = {36, 292}, .color = Ink::label, .bold = true})->mytext("Quy tắc: ");
        text({.at = {36, 314}, .width = 470, .color = Ink::faint})
            ->myHtmlText(
                "1. Mua chiến hồn tướng tiêu hao số lượng chiến hồn tinh hoa nhất định. <br>"
                "2. Bán chiến hồn sẽ hoàn lại toàn bộ tinh hoa. <br>"
                "3. Chiến hồn tinh hoa chỉ có thể dùng vàng để mua.");
    }
    void addPack(int id, int column) {
        // Both tables are searched with the same shop id. Without a shop row the price is blank
        // and the button disabled; without an amount only that figure is blank.
        const auto* const row = shopData().find(id);
        const int* const amount = pvpSoulBuyData().find(id);
        // Columns lie 160 apart, at x 35, 195 and 355; their pictures are numbered from 1, not 0.
        View& card = *put(make<View>(), {35 + 160.0 * column, 50});
        card.picture("PvpSoulShop_bg5", {}, {150, 228});
        card.text({.at = {0, 12}, .width = 150, .color = Ink::gold, .size = 20, .bold = true, .align = "center"})
            ->mytext(amount ? std::to_string(*amount) : "");
        card.picture("PvpSoulShop_item" + std::to_string(column + 1), {30, 54}, {90, 90});
        card.text({.at = {0, 156}, .width = 150, .size = 13, .align = "center"})
            ->mytext(row ? substitute("{0} vàng", {row->cost}) : "");
        const auto buy = [this, id] {
            // The panel closes right after this call, so the purchase is bound to the scene's life
            // instead, and the done lambda captures nothing of the panel.
            buyShopRow(id, 1, sceneLife(), {.done = [] { send(CG_PvpSoul_AltarMessage{}); }});
            closePanel();
        };
        card.button({.at = {26, 184}, .word = "PvpSoulShop_txt1", .background = "PvpSoulShop_btn4"}, buy)->enable(row);
    }
};
const PanelEntry<PvpSoulShopPanel2> entry{"pvpSoulShopPanel2"};

}  // namespace
