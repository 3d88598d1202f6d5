// The token shops of the arena, the championship and the qualifying.
#include "com/zolt/global/gameParam.h"
#include "data/newArena.h"
#include "globals/arenaHub.h"
#include "globals/userData.h"
#include "net/message/warShops.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/arena/tellExchanged.h"
#include "ui/panel/common/tokenShop.h"
#include "util/arenaUtil.h"

namespace {

// SIZE is shared by the three windows, and INSIDE is where each of them puts its shop, below the
// row of tabs.
constexpr Extent SIZE{667, 505};
constexpr Point INSIDE{24, 74};

// Order is the exchange request of one shop. The row's id is the only thing passed to it, so a new
// kind of shop needs a message that can be built from an id alone.
template <class Order>
Ref<TokenShop> shopFor() {
    return make<TokenShop>([](const ExchangeTempData& row) { send(Order{row.id}); });
}
// One number names both the picture and the tip text: 7 gives the picture "arenaExchange_token_7"
// and the string "arena_token_7", which is then coloured.
Token arenaToken(int number, Pigment colour, int held) {
    return {substitute("arenaExchange_token_{0}", {number}), colour(getString(substitute("arena_token_{0}", {number}))),
            held};
}
// The place is a slot on the screen, not the index of the tab in its group. Slots are 98 apart, so
// place 3 lies at x = 32 + 294 = 326.
TabLook menuTab(int place, std::string_view word, std::string_view selectedWord) {
    return {{32 + place * 98.0, 44}, "button_menu_default", "button_menu_selected", word, selectedWord};
}

class ArenaExchangePanel final : public DropInPanel {
public:
    ArenaExchangePanel()
        : DropInPanel(
              {.panelId = 50, .isMask = true, .isPopType = true, .size = SIZE, .title = "arenaExchange_titleLabel"}) {}

    // The counts are stored first because every fill reads them. An open tab is refilled on its
    // current page, so an exchange does not throw the player back to page one; with no tab
    // selected yet, a starting tab is chosen instead, and its handler does the filling.
    void updata(const GC_Arena_Exchange_TokenMessage& tokens) {
        _counts = tokens.counts;
        showTabs();
        if (_tabs.selected() >= 0) return fill(Refill::samePage);
        const int tier = std::clamp(ArenaUtil::getExchangeShowNum(int(UserData.arenaLv)), lowestTier(), TIERS);
        _tabs.choose(ArenaHub.isInMSArena ? TIERS + std::clamp(ArenaHub.lineNum, 0, TIERS - 1) : tier - 1);
    }
    // Sends no request of its own; it only sets which tabs can be seen, and updata does that again
    // when the counts come.
    void ask() override { showTabs(); }
    // Without a selected tab the next updata picks the starting tab afresh, by the level or line
    // the player has then.
    void clear() override {
        _tabs.select(-1);
        _counts = {};
    }

private:
    static constexpr int TIERS = 4;
    struct Kind {
        int place, label, token;
        Pigment colour;
    };
    static constexpr Pigment ORANGE{0xFE6601};
    // The position in this table is the tab's index, the index into _counts and, plus one, the key
    // of the goods, so rows must not be reordered. The screen slot is held apart in place: the
    // first row stands in slot 3, the fifth in slot 0. Both halves use slots 0 to 3, which works
    // because showTabs lets only one half be seen.
    static constexpr Kind KINDS[]{{3, 1, 1, {0x00CCFF}}, {2, 2, 2, {0xFF0000}}, {1, 3, 3, {0xFFD800}},
                                  {0, 4, 7, ORANGE},     {0, 9, 8, ORANGE},     {1, 10, 9, ORANGE},
                                  {2, 11, 10, ORANGE},   {3, 12, 11, ORANGE}};
    // With 2 as the lowest tier the first tab is hidden, and updata cannot choose it either,
    // because its clamp starts from the same value.
    static int lowestTier() { return GameParam.pf == "morel" ? 2 : 1; }

    void initChildUI() override {
        for (const Kind& kind : KINDS)
            _tabs.add(tab(menuTab(kind.place, substitute("arenaExchange_btnLabel_default_{0}", {kind.label}),
                                  substitute("arenaExchange_btnLabel_over_{0}", {kind.label}))));
        _tabs.chosen = [this](int) { fill(Refill::firstPage); };
        _shop = put(shopFor<CG_Arena_ExchangeMessage>(), INSIDE);
    }
    void showTabs() {
        for (int kind = 0; const auto& one : _tabs.all()) {
            // The first test picks the half of the tabs that fits the current arena. The second
            // affects only the first half, since tabs 4 to 7 give at least 5.
            one->visible = (kind >= TIERS) == ArenaHub.isInMSArena && kind + 1 >= lowestTier();
            ++kind;
        }
    }
    // Needs a selected tab, because its index reads KINDS and _counts directly. The goods are
    // copied so that sorting by id leaves the shared table as it is; a kind without goods gives an
    // empty shop.
    void fill(Refill refill) {
        const auto kind = size_t(_tabs.selected());
        const auto* const group = arenaExchangeData().find(int(kind) + 1);
        auto rows = group ? *group : std::vector<ExchangeTempData>();
        std::ranges::stable_sort(rows, {}, &ExchangeTempData::id);
        _shop->show(rows, arenaToken(KINDS[kind].token, KINDS[kind].colour, _counts[kind]), refill);
    }

    std::array<int32_t, 8> _counts{};
    TabGroup<> _tabs;
    Ref<TokenShop> _shop;
};

class MSWarExchangePanel final : public DropInPanel {
public:
    MSWarExchangePanel()
        : DropInPanel({.panelId = 168, .isMask = true, .size = SIZE, .title = "arenaExchange_titleLabel"}) {}

    // The first count is what the player holds and is used for the token itself; the second
    // appears only in the caption, which is set after the goods are shown.
    void updata(const GC_Cross_Exchange_TokenMessage& tokens) {
        const Token token = arenaToken(4, Ink::gold, tokens.counts[0]);
        _shop->show(mswarExchangeData(), token);
        _shop->showHeld(token, substitute(getString("mswar_lastToken"), {tokens.counts[0], tokens.counts[1]}));
    }
    // Names BasePanel's version, passing over the direct base DropInPanel.
    void close() override { BasePanel::close(); }  // at once
    void clear() override { _shop->firstPage(); }

private:
    void initChildUI() override {
        tab(menuTab(0, "msWarExchange_exchangeToken", "msWarExchange_exchangeToken"))->selected(true);
        _shop = put(shopFor<CG_Cross_ExchangeMessage>(), INSIDE);
        // An empty message draws the goods before any answer has come. It must stay last, since
        // updata uses _shop.
        updata({});
    }
    Ref<TokenShop> _shop;
};

class NewArenaExchangePanel final : public DropInPanel {
public:
    NewArenaExchangePanel()
        : DropInPanel(
              {.panelId = 538, .isMask = true, .isPopType = true, .size = SIZE, .title = "arenaExchange_titleLabel"}) {}

    void updata(const GC_QUALIFYING_EXCHANGE_OPENMessage& tokens) {
        _count = tokens.counts[0];
        // The ranks have no championship half, so all the tabs are shown or hidden together.
        for (const auto& one : _tabs.all()) one->visible = !ArenaHub.isInMSArena;
        fill();
    }
    void ask() override { send(CG_QUALIFYING_EXCHANGE_OPENMessage{}); }
    void clear() override { _count = 0; }

private:
    // The needed rank is RANKS minus the tab index: tab 0 holds the goods for rank 6, and tab 5,
    // selected at the start, those for rank 1.
    static constexpr int RANKS = 6;  // the highest stands first

    void initChildUI() override {
        for (int place = 0; place < RANKS; ++place)
            _tabs.add(tab(menuTab(place, substitute("NewArenaExchange_tabBtn_{0}", {place + 1}),
                                  substitute("NewArenaExchange_tabBtn_select_{0}", {place + 1}))));
        // The starting tab is selected before the handler is set, so this selection cannot call
        // fill while _shop is still empty.
        _tabs.select(RANKS - 1);
        _tabs.chosen = [this](int) { fill(); };
        _shop = put(shopFor<CG_QUALIFYING_EXCHANGEMessage>(), INSIDE);
    }
    void fill() {
        std::vector<ExchangeTempData> rows;
        // The qualifying has its own table, so each matching row is recast into the form that
        // TokenShop takes, with the cost in the third price field. The order of the table is kept.
        for (const auto& row : newArenaExchangeData())
            if (row.needRank == RANKS - _tabs.selected()) rows.push_back({row.id, "", 0, {0, 0, row.cost}, row.item});
        const Token token{"NewArenaExchange_icon", "无常兑换令", _count};
        _shop->show(rows, token);
        _shop->showHeld(token, substitute("剩余无常兑换令：{0}", {_count}));
    }

    int _count = 0;
    TabGroup<> _tabs;
    Ref<TokenShop> _shop;
};

const PanelEntry<ArenaExchangePanel> arena{"arenaExchangePanel"};
const ReplyTo<&ArenaExchangePanel::updata> onArenaTokens;
// After an exchange this asks for the tokens again, and their answer runs updata, which is how the
// held count and the goods get refreshed. The other two shops are wired in the same way.
const OnReply<&tellExchanged<GC_Arena_ExchangeMessage, CG_Arena_Exchange_TokenMessage>> onArenaGoods;

const PanelEntry<MSWarExchangePanel> championship{"msWarExchangePanel"};
const ReplyTo<&MSWarExchangePanel::updata> onChampionshipTokens;
const OnReply<&tellExchanged<GC_Cross_ExchangeMessage, CG_Cross_Exchange_TokenMessage>> onChampionshipGoods;

const PanelEntry<NewArenaExchangePanel> qualifying{"newArenaExchangePanel"};
const ReplyTo<&NewArenaExchangePanel::updata> onQualifyingTokens;
const OnReply<&tellExchanged<GC_QUALIFYING_EXCHANGEMessage, CG_QUALIFYING_EXCHANGE_OPENMessage>> onQualifyingGoods;

}  // namespace
