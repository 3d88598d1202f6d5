/*
 * Sells offers in three groups: one featured item, a paged list and a personal list. The server
 * sends entries with an id and a bought state; these are kept sorted, joined with the rows of the
 * data table and split by group each time the window is drawn. A purchase goes out from an item's
 * button, and its reply marks the kept entry and redraws, without asking for the list again.
 */
#include "data/luckyStar.h"
#include "net/message/luckyStar.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

// The values are compared with the state column of the data table, so they must stay 1, 2 and 3.
enum Group { FEATURED = 1, OFFERS, PERSONAL };

struct StarOffer {
    // Points into the data table and owns nothing.
    const LuckyStarData* row;
    bool hasBuy;
};

// An offer with its price. The featured one has a larger button, with words of its own.
class StarItem final : public View {
public:
    // The word for a bought offer follows directly on the word for one on sale. With a first word
    // of 2, the button shows word 2 and then 3; the featured item starts at 0 and uses 0 and 1.
    explicit StarItem(std::string_view background = "button_egg_smallBtn", int firstWord = 2) : _firstWord(firstWord) {
        _item = put(make<PrizeItem>(), {(WIDTH - 86) / 2, 0});
        picture("common_smallGoldIcon", {34, 100});
        _price = text({.at = {58, 100}, .color = Ink::gold});
        // The id is read at the press, so the button follows whatever offer the cell holds by
        // then.
        _buy = button({.background = background}, [this] { send(CG_LuckStar_BuyMessage{.id = _id}); });
        _buy->moveTo({(WIDTH - _buy->width()) / 2, 123});
        // Must come last, since it writes to the item, the price and the button created above.
        clear();
    }
    void update(const StarOffer& offer) {
        _id = offer.row->id;
        _item->update(Prize(*offer.row));
        _price->mytext(std::to_string(offer.row->price));
        showBought(offer.hasBuy);
    }
    // The empty cell counts as bought, which turns the button off. The old _id remains but cannot
    // be sent that way.
    void clear() {
        _item->clear();
        _price->mytext("");
        showBought(true);
    }

private:
    void showBought(bool bought) {
        _buy->setIcon2("luckyStar_word" + std::to_string(_firstWord + bought));
        _buy->enable(!bought);
    }
    static constexpr double WIDTH = 116;
    const int _firstWord;
    int _id = 0;
    Ref<PrizeItem> _item;
    Ref<GameTextField> _price;
    Ref<Button> _buy;
};

// Offers that can each be bought once: a featured gift, a list for all, and some for this player alone.
class LuckyStarPanel final : public BasePanel {
public:
    LuckyStarPanel()
        : BasePanel({.panelId = 265,
                     .isMask = true,
                     .size = {710, 520},
                     .picture = "luckyStar_bg",
                     .title = "luckyStar_title0"}) {}

    void update(const GC_LuckStar_InfosMessage& state) {
        _entries = state.entries;
        // Sorting once here fixes the order for every later redraw, and it decides which featured
        // offer is shown if there are several.
        std::ranges::stable_sort(_entries, {}, &LuckyStarEntry::lid);
        showOffers(Refill::firstPage);
    }
    // An id without a row is ignored. Otherwise the entry is marked here and the paged list stays
    // on its page, so the player does not lose his place by buying.
    void buySucc(const GC_LuckStar_BuyMessage& purchase) {
        const auto* const row = luckyStarData().find(purchase.id);
        if (!row) return;
        for (auto& entry : _entries)
            if (entry.lid == purchase.id) entry.state = 1;
        showOffers(Refill::samePage);
        AutoTip::addItem(getString(row->state == FEATURED ? "weiXin_tip" : "lottery_bet_success"));
    }
    void clear() override { update({}); }

private:
    void initChildUI() override {
        inset({20, 42, 170, 420});
        picture("luckyStar_title1", {35, 110});
        _featured = put(make<StarItem>("luckyStar_btn", 0), {47, 160});
        inset({198, 42, 492, 226});
        picture("luckyStar_item0", {210, 47});
        _offers = put(make<PagedCells<StarItem>>(
                          CellGrid{.columns = 4, .step = {120, 0}, .pager = Point{180, 160}, .leastPages = 2}),
                      {206, 72});
        inset({198, 274, 492, 188});
        picture("luckyStar_item1", {210, 278});
        _personal = put(make<PagedCells<StarItem>>(CellGrid{.columns = 4, .step = {120, 0}}), {206, 302});
        text({.at = {26, 470}, .width = 660, .color = Ink::faint})->myHtmlText(getString("luckyStar_tip"));
    }

    // Two different states meet here: the one of the row tells the group, the one of the entry
    // tells whether it has been bought. Entries without a row are left out, so each offer has a
    // valid row pointer.
    std::vector<StarOffer> offersOf(Group group) const {
        std::vector<StarOffer> offers;
        for (const auto& entry : _entries)
            if (const auto* const row = luckyStarData().find(entry.lid); row && row->state == group)
                offers.push_back({row, entry.state != 0});
        return offers;
    }
    void showOffers(Refill refill) {
        const auto featured = offersOf(FEATURED);
        // With several featured offers the last one wins, which is the one with the highest lid
        // after the sort.
        fillCell(*_featured, featured.empty() ? nullptr : &featured.back());
        auto offers = offersOf(OFFERS);
        // The minimum also keeps resize() from growing the list, which would add offers with a
        // null row. With 4 cells, 11 offers are cut to 8, and 3 stay 3.
        offers.resize(std::min(offers.size(), 2 * _offers->cells.size()));  // it has two pages, however many there are
        _offers->show(offers, refill);
        _personal->show(offersOf(PERSONAL));
    }

    std::vector<LuckyStarEntry> _entries;
    Ref<StarItem> _featured;
    Ref<PagedCells<StarItem>> _offers, _personal;
};
const PanelEntry<LuckyStarPanel> entry{"luckyStarPanel", 277};
const ReplyTo<&LuckyStarPanel::update> onState;
const ReplyTo<&LuckyStarPanel::buySucc> onPurchase;

}  // namespace
