/*
 * Puts two month card windows on a common base of two tabs with one card list each. Server replies
 * are turned into CardOffer values by joining them with the local card tables, and the lists draw
 * those. A claim goes out as a request, and its reply marks the card as taken in the list that
 * holds it. In the first window each tab has its own request and reply; in the second a single
 * reply fills both, and its cards can also be bought.
 */
#include "base/seconds.h"
#include "data/recharge.h"
#include "net/message/monthCard.h"
#include "ui/component/timerLabel.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/monthCard/monthCardList.h"

namespace {

// The values are also the positions in _tabs and _lists, so tabs must be added in this order.
enum Tab { OLD, NEW };

// A card counts as owned when it has days left or its status is above 0. With daysLeft 0 and
// status 1 it is owned, and the list calls it activated instead of counting days.
template <class Row>
CardOffer offerOf(const Row& row, std::string name, int shopId, const MonthCard& card) {
    return {card.cardId,   std::move(name), row.items, row.time, shopId, card.daysLeft > 0 || card.status > 0,
            card.daysLeft, card.status};
}
// Follows the server's order and drops a card that has no row in the table. The shopId of 0 makes
// the button of an unowned card lead to buying gold.
std::vector<CardOffer> plainCards(const std::vector<MonthCard>& cards, std::string_view name) {
    std::vector<CardOffer> offers;
    for (const auto& card : cards)
        if (const auto* const row = monthCardData().find(card.cardId))
            offers.push_back(offerOf(*row, substitute(name, {row->vipLv}), 0, card));
    return offers;
}
Tab shopTab(int cardId) { return cardId == 1 || cardId == 2 ? OLD : NEW; }
// All of a tab are for sale. A server may tell only of those that the player owns.
std::vector<CardOffer> shopCards(Tab tab, const std::vector<MonthCard>& told) {
    std::vector<CardOffer> offers;
    for (const auto& row : newMonthCardData()) {
        if (shopTab(row.cardId) != tab) continue;
        // A card that the server did not mention is built from its id alone, so it still gets its
        // place in the shop.
        const auto card = std::ranges::find(told, row.cardId, &MonthCard::cardId);
        offers.push_back(offerOf(row, substitute("Thẻ Tháng {0}", {row.cardId}), row.shopId,
                                 card == told.end() ? MonthCard{row.cardId} : *card));
    }
    return offers;
}

// Each request type gives a plain function of the card id, which fits Actions::claim without a
// lambda.
template <class Request>
void claim(int cardId) {
    send(Request{.cardId = cardId});
}
// Buys one piece. The request handed along is the one that asks for this window's cards, so the
// purchase can show in the list.
void buy(int shopId, const std::shared_ptr<void>& rest) {
    buyShopRow(shopId, 1, CG_MONTHCARD_OPENPANEL_NEWMessage{}, rest);
}

// Two tabs with a list of cards each. It always opens on the first.
class CardTabs : public BasePanel {
public:
    using BasePanel::BasePanel;
    // The list is switched here outright and does not depend on select() calling _tabs.chosen.
    // Both lists must exist by now, since showList() touches the two of them.
    void open(bool centred) override {
        BasePanel::open(centred);
        _tabs.select(OLD);
        showList(OLD);
    }
    // Empties the lists so that the next opening does not start with old cards.
    void clear() override {
        for (const auto& list : _lists) list->clear();
    }

protected:
    void addList(Tab tab, MonthCardList::Actions actions) {
        _lists[tab] = put(make<MonthCardList>(std::move(actions)), {30, 90});
    }
    void showList(int tab) {
        _lists[OLD]->visible = tab == OLD;
        _lists[NEW]->visible = tab == NEW;
    }

    TabGroup<> _tabs;
    std::array<Ref<MonthCardList>, 2> _lists;
};

class MonthCardPanel final : public CardTabs {
public:
    MonthCardPanel()
        : CardTabs({.panelId = 121,
                    .isMask = true,
                    .size = {630, 390},
                    .frame = FrameStyle::notice,
                    .title = "monthCard_title"}) {}

    void askAnew() override {
        // Only the star tab is asked for here; the first tab sends its own request when clicked.
        if (_tabs.selected() == NEW) send(CG_BEGINMONTHCARD_OPENPANALMSGMessage{});
    }
    void updata(const GC_MONTHCARD_OPENPANELMessage& state) {
        // The star tab is offered only while the server says so with starTab 1.
        _tabs.all()[NEW]->visible = state.starTab == 1;
        _lists[OLD]->updata(plainCards(state.cards, "Thẻ Tháng VIP {0}"));
    }
    void upDateReward(const GC_MONTHCARD_GETMessage& taken) { _lists[OLD]->upDateReward(taken.cardId); }
    // Brings the stars into the form of MonthCard, so that plainCards() serves both tabs. Only the
    // id and status are passed on, which leaves the status to decide whether a star is owned.
    void refreshMonthStarInfo(const GC_BBEGINMONTHCARD_OPENPANALMSGMessage& state) {
        std::vector<MonthCard> cards;
        for (const auto& star : state.cards) cards.push_back({star.id, star.status});
        _lists[NEW]->updata(plainCards(cards, "Ngôi Sao Tháng VIP {0}"));
        _starTime->countDown(wholeSeconds(state.millisecondsLeft.value()));
    }
    void getPrizeSuccess(const GC_BEGINMONTHCARD_GETMSGMessage& taken) { _lists[NEW]->upDateReward(taken.cardId); }

private:
    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(590, 280), {20, 84});
        addList(OLD, {claim<CG_MONTHCARD_GETMessage>});
        addList(NEW, {claim<CG_BEGINMONTHCARD_GETMSGMessage>});
        // The timer is a child of the star list and so hides with it. Its -34 lifts it above the
        // list's top at 90, to 56 in the window, beside the tabs.
        _starTime = _lists[NEW]->put(make<TimerLabel>("Còn lại: ", TimeForm::days), {390, -34});
        // Counted from 1 for the picture names, while positions count from 0: number 1 is the OLD
        // tab at x 30, number 2 the NEW one at x 140.
        for (const int number : {1, 2}) {
            const std::string word = substitute("monthCard_tapWord{0}", {number});
            const auto one = _tabs.add(tab({{30 + (number - 1) * 110.0, 50},
                                            "vip_menu_default",
                                            "vip_menu_selected",
                                            word + "_default",
                                            word + "_selected"}));
            one->onClick([number] {
                if (number == 1)
                    send(CG_MONTHCARD_OPENPANELMessage{});
                else
                    send(CG_BEGINMONTHCARD_OPENPANALMSGMessage{});
            });
        }
        _tabs.chosen = [this](int tab) { showList(tab); };  // the selected one asks again as well
    }

    Ref<TimerLabel> _starTime;
};
constexpr int MONTH_CARD = 230;
const PanelEntry<MonthCardPanel> plain{"monthCardPanel", MONTH_CARD};
const ReplyTo<&MonthCardPanel::updata> onCards;
const ReplyTo<&MonthCardPanel::upDateReward> onDay;
const ReplyTo<&MonthCardPanel::refreshMonthStarInfo> onStars;
const ReplyTo<&MonthCardPanel::getPrizeSuccess> onStarDay;

class MonthCard2Panel final : public CardTabs {
public:
    MonthCard2Panel()
        : CardTabs({.panelId = 426,
                    .isMask = true,
                    .size = {630, 390},
                    .picture = "monthNewCard_bg",
                    .title = "monthNewCard_title",
                    .close = {"button2_close"}}) {}

    // One reply carries the cards of both tabs, which is why changing tabs here only swaps the
    // lists and asks for nothing.
    void updata(const GC_MONTHCARD_OPENPANEL_NEWMessage& state) {
        _lists[OLD]->updata(shopCards(OLD, state.oldCards));
        _lists[NEW]->updata(shopCards(NEW, state.newCards));
    }
    void upDateReward(const GC_MONTHCARD_GET_NEWMessage& taken) {
        // The reply names only the card, so its tab is worked out again: card 2 is in OLD, card 3
        // in NEW. This must agree with the split in shopCards().
        _lists[shopTab(taken.cardId)]->upDateReward(taken.cardId);
    }

private:
    void initChildUI() override {
        ruleButton({{510, 48}, "monthNewCard_ruleWord", "button2_smallBtn"}, "monthCard2_rule");
        for (const Tab number : {OLD, NEW}) {
            // These picture names count from 0, unlike those of the other window.
            const std::string word = substitute("monthNewCard_word{0}", {int(number)});
            _tabs.add(tab({{30 + int(number) * 110.0, 50},
                           "monthNewCard_btn_default",
                           "monthNewCard_btn_over",
                           word + "_default",
                           word + "_selected"}));
            addList(number, {claim<CG_MONTHCARD_GET_NEWMessage>, buy});
        }
        _tabs.chosen = [this](int tab) { showList(tab); };
    }
};
constexpr int NEW_MONTH_CARD = 238;
const PanelEntry<MonthCard2Panel> sold{"monthCard2Panel", NEW_MONTH_CARD};
const ReplyTo<&MonthCard2Panel::updata> onNewCards;
const ReplyTo<&MonthCard2Panel::upDateReward> onNewDay;

}  // namespace
