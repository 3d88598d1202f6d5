/*
 * Runs two shop windows with one class: a PackShop constant holds what differs, namely the texts,
 * the table of packs, the window to close and the condition for buying. show() takes the
 * activity's data and builds a column for each pack found; a column's button leads to purchase(),
 * which asks the shop's condition before it buys. The two free functions at the top decide and
 * explain the tavern's third tier, and mayRecruit() uses them for the card shop.
 */
#include "base/number.h"
#include "data/crazyOffer.h"
#include "data/shop.h"
#include "data/vip.h"
#include "globals/userData.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/gamble/crazyPacks.h"

bool opensTopTier(int vipLevel) {
    // The level itself is enough: with 5, a player of VIP level 5 gets in and one of level 4 does
    // not. At -1 the VIP level plays no part.
    return vipLevel == -1 ? UserData.openTopPub != 0 : static_cast<int>(UserData.vipLv()) >= vipLevel;
}
void tellTopTierClosed(int vipLevel, std::string_view notice) {
    // At -1 there is no level to name, so the caller's notice is left unused and a fixed text is
    // shown.
    AlertNotice::show(vipLevel == -1 ? getString("pubPanel_Open_Top") : substitute(notice, {vipLevel}));
}

namespace {

struct PackShop {
    uint32_t panelId, opener;
    std::string_view title, ruleWord, ruleKey;
    // A function and not the table itself, so that the shops can be constants and the rows are
    // looked up when the columns are built.
    const Table<CrazyOfferTemplateData>& (*packs)();
    bool (*admits)(const CrazyPacks&);  // tells the player why not
    bool glows = false;
};

// Sells the three packs of a crazy activity. A purchase closes it, and the window that it was opened from.
class CrazyPacksPanel final : public BasePanel, public Shows<CrazyPacks> {
public:
    explicit CrazyPacksPanel(const PackShop& shop)
        : BasePanel({.panelId = shop.panelId,
                     .isMask = true,
                     .isPopType = true,
                     .size = {520, 320},
                     .picture = "gambleBuy_bg",
                     .title = shop.title}),
          _shop(shop) {}

    void show(CrazyPacks packs) override {
        _packs = packs;
        _time->myHtmlText(Ink::label(getString("expand_time")) +
                          periodText(packs.startTime, packs.endTime, "-", DateForm::withoutYear));
        // show() can run again on the same window, so the old columns go first.
        _columns->removeChildren();
        // The kind counts from 1 and is both the key in the shop's table and the place of the
        // column. The order of purchasesLeft must therefore follow the table's keys.
        for (int kind = 1; const int left : packs.purchasesLeft) addColumn(kind++, left);
    }

private:
    void initChildUI() override {
        _time = text({.at = {26, 42}});
        const auto rules = text({.at = {430, 42}, .color = Ink::gain});
        rules->myHtmlText(StringUtil::setEvent(_shop.ruleWord, "1"));
        rules->mouseEnabled = true;
        tooltip(*rules, getString(_shop.ruleKey), 240);
        _columns = put(make<View>(), {22, 72});
    }

    void addColumn(int kind, int purchasesLeft) {
        constexpr double WIDTH = 152;
        const auto* const pack = _shop.packs().find(kind);
        const auto* const article = pack ? shopData().find(pack->shopId) : nullptr;
        // A pack without an offer or shop row gets no column. Its place stays empty, since the
        // others take theirs from the kind: 0, 162 and 324.
        if (!article) return;
        View& column = *_columns->put(make<View>(), {(WIDTH + 10) * (kind - 1), 0});
        column.inset({0, 0, WIDTH, 226});
        if (_shop.glows) {
            column.picture("pub_guang" + std::to_string(kind), {21, 6}, {110, 110});
            const auto glow = column.clip({"CardEffect" + std::to_string(kind), "CrazyCardEffect"}, {WIDTH / 2, 60});
            // The glow is only decoration and must not take the mouse from what lies under it.
            glow->mouseEnabled = glow->mouseChildren = false;
        }
        const auto item = column.put(make<PrizeItem>(), {33, 14});
        item->bgVisible(false);
        item->update(Prize(*pack));
        column.text({.at = {0, 126}, .width = WIDTH, .align = "center"})
            ->mytext("剩余购买次数:" + std::to_string(purchasesLeft));
        const auto buy = column.button({.at = {27, 154}, .background = "gambleBuy_buyBtn"},
                                       [this, id = article->id] { purchase(id); });
        // A pack that is used up stays in view, but its button is off.
        buy->enable(purchasesLeft > 0);
        column.text({.at = {0, 194}, .width = WIDTH, .align = "center"})
            ->myHtmlText(std::to_string(article->cost) + Ink::gain("Q点"));
    }

    void purchase(int shopId) {
        // The condition has already told the player the reason when it returns false. Both windows
        // then stay open.
        if (!_shop.admits(_packs)) return;
        buyShopRow(shopId);
        closePanel();
        UIManager::closePanel(_shop.opener);
    }

    const PackShop _shop;
    CrazyPacks _packs;
    Ref<GameTextField> _time;
    Ref<View> _columns;
};

bool mayRecruit(const CrazyPacks& packs) {
    if (opensTopTier(packs.activeLV)) return true;
    tellTopTierClosed(packs.activeLV, "VIP{0}以上开启<font color='#feef00'>顶级招贤</font>");
    return false;
}
bool mayGamble(const CrazyPacks&) {
    const auto* const vip = vipData().find(static_cast<int>(UserData.vipLv()));
    // A VIP level without a row in the table is refused as well, with the same notice.
    if (vip && vip->gambleLv >= 3) return true;
    AutoTip::addItem(getString("gamble_vip"));
    return false;
}

constexpr PackShop CARDS{.panelId = 406,
                         .opener = 8,
                         .title = "pub_title2",
                         .ruleWord = "规则说明",
                         .ruleKey = "crazy_Rule1",
                         .packs = crazyWantedData,
                         .admits = mayRecruit,
                         .glows = true};
constexpr PackShop TURNS{.panelId = 402,
                         .opener = 30,
                         .title = "gambleBuy_title",
                         .ruleWord = "Quy tắc",
                         .ruleKey = "gamble_Rule1",
                         .packs = crazyPlacateData,
                         .admits = mayGamble};
// Both entries open the same class; the name and the shop passed on to the constructor tell them
// apart.
const PanelEntry<CrazyPacksPanel> cards{"crazyBuyPanel", 0, CARDS};
const PanelEntry<CrazyPacksPanel> turns{"crazyAnminBuyPanel", 0, TURNS};

}  // namespace
