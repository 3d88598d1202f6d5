// The token shops of the city war and the map war.
#include "data/cityWar.h"
#include "data/guildWar.h"
#include "net/message/warShops.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"
#include "ui/panel/arena/tellExchanged.h"
#include "ui/panel/common/tokenShop.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"

namespace {

constexpr Extent SIZE{667, 505};

// Deals in five kinds of token. The counts can come from the caller through show() or from a
// reply, and both ways end in updata().
class UnionWarExchangePanel final : public BasePanel, public Shows<int, int, int, int, int> {
public:
    UnionWarExchangePanel()
        : BasePanel(guildWarWindow(
              {.panelId = 192, .size = SIZE, .picture = "unionWarExchange_bg", .title = "unionWarExchange_title"})) {}

    void show(int first, int second, int third, int fourth, int fifth) override {
        updata({{first, second, third, fourth, fifth}});
    }
    void updata(const GC_ARMYFIGHT_EXCHANGE_TOKENMessage& tokens) {
        const auto& held = tokens.counts;
        std::vector<ExchangeOffer> offers;
        for (const auto& row : unionWarExchange()) {
            // The place in CITY_WAR_TOKENS is also the index into the counts: an offer priced in
            // the third token gets kind 2 and held[2]. An item that is not found yields the length
            // of the list, and an index beyond the counts gives an empty Token.
            const auto kind = size_t(std::ranges::find(CITY_WAR_TOKENS, row.needObj.itemId) - CITY_WAR_TOKENS.begin());
            offers.push_back({row, kind < held.size() ? token(kind, held[kind]) : Token{}});
        }
        _shop->show(std::move(offers));
        // Reads five counts without a check, so the message must carry at least that many.
        _counts->myHtmlText(
            substitute(getString("union_war_token_num"), {held[0], held[1], held[2], held[3], held[4]}));
    }
    // The offers stay; just the page goes back to the start.
    void clear() override { _shop->firstPage(); }

private:
    // Kind 0 borrows the arena's picture and name. For the others one key serves both, so kind 2
    // uses "union_war_token_2" as picture and as text.
    static Token token(size_t kind, int held) {
        if (kind == 0) return {"arenaExchange_token_5", Ink::gold(getString("arena_token_5")), held};
        const std::string key = substitute("union_war_token_{0}", {kind});
        return {key, Ink::gold(getString(key)), held};
    }
    void initChildUI() override {
        _shop = put(make<TokenShop>([](const auto& row) { send(CG_ARMYFIGHT_EXCHANGEMessage{row.id}); }), {24, 74});
        _counts = text({.at = {24, 48}, .width = 584, .size = 11, .bold = true, .align = "right"});
        // Just the picture and the tip are used here, so the count of 0 never shows.
        tooltip(*picture(token(0, 0).picture, {614, 44}), token(0, 0).tip);
    }
    Ref<TokenShop> _shop;
    Ref<GameTextField> _counts;
};

// Has a single token for all goods, and limits that depend on what was already exchanged.
class GuildWarExchangePanel final : public BasePanel {
public:
    GuildWarExchangePanel()
        : BasePanel(
              guildWarWindow({.panelId = 484, .size = SIZE, .picture = "exchange_bg", .title = "exchange_title"})) {}

    void ask() override { send(CG_CORPS_Exchange_OpenPanelMessage{}); }
    // Builds every offer anew from the table, then adds the counts from the reply by row id: an
    // entry with rowId 4 and count 2 marks row 4 as exchanged twice. A row without an entry keeps
    // its default.
    void update(const GC_CORPS_Exchange_OpenPanelMessage& shop) {
        const Token token{"exchange_item", "功勋令牌", shop.tokens};
        std::vector<ExchangeOffer> offers;
        for (const auto& row : guildWarExchangeData()) {
            offers.push_back({row, token});
            for (const auto& one : shop.exchanged)
                if (one.rowId == row.id) offers.back().exchanged = one.count;
        }
        _shop->show(std::move(offers));
        _shop->showHeld(token, substitute("剩余令牌：{0}", {shop.tokens}));
    }
    // The reply's content is not used. The tokens left and the exchanged counts are set in
    // update(), hence the refresh.
    void exchanged(const GC_CORPS_ExchangeMessage&) {
        AutoTip::claimed();
        refresh();
    }
    // Drops the offers, so that old counts are not on view before the next reply.
    void clear() override { _shop->show(std::vector<ExchangeOffer>(), Refill::firstPage); }

private:
    void initChildUI() override {
        text({.at = {28, 48}, .width = 400, .color = Ink::faint})->mytext("兑换数量在下一届重置");
        _shop = put(make<TokenShop>([](const auto& row) { send(CG_CORPS_ExchangeMessage{row.id}); }), {24, 74});
        // Shows a 0 until the first reply brings the real count.
        _shop->showHeld({"exchange_item", "功勋令牌"}, "0");
    }
    Ref<TokenShop> _shop;
};

const PanelEntry<UnionWarExchangePanel> cityWar{"unionWarExchangePanel"};
const OpenOnReply<&UnionWarExchangePanel::updata> onCityWarTokens{{.load = {"ArenaAssets"}}};
const OnReply<&tellExchanged<GC_ARMYFIGHT_EXCHANGEMessage, CG_ARMYFIGHT_EXCHANGE_TOKENMessage>> onCityWarGoods;

const PanelEntry<GuildWarExchangePanel> mapWar{"guildWarExchangePanel"};
const ReplyTo<&GuildWarExchangePanel::update> onMapWarTokens;
const ReplyTo<&GuildWarExchangePanel::exchanged> onMapWarGoods;

}  // namespace
