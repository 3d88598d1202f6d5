/*
 * Trades souls for heroes and their fragments under three tabs: a random offer sent by the server,
 * and two lists filtered from the template table. Whatever the tab, its rows go through list into
 * _rows, and _current marks the one that the cards highlight and the info view describes. An
 * exchange sends a different message for the random offer than for the fixed lists; the reply
 * updates the row or the count and redraws in place. Free functions at the end take the soul
 * balance from replies and pass early data to the panel if it exists.
 */
#include "data/heroOffer.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "net/message/gambleStore.h"
#include "net/message/pub.h"
#include "net/message/soulStore.h"
#include "net/occasion.h"
#include "ui/common/session.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/pubHeroItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"
#include "util/itemTooltips.h"
#include "util/purse.h"
#include "util/tipHtml.h"

namespace {

using Offer = HeroExchangeTempateData;

// The chosen offer: the hero, his price, and the button that takes him.
class HeroInfoView final : public View {
public:
    explicit HeroInfoView(Call exchange) {
        inset({0, 0, 684, 176});
        _hero = text({.at = {16, 12}, .width = 230, .size = 13});
        _costs = put(make<RewardRow>(), {262, 42});
        text({.at = {262, 14}, .color = Ink::gold, .size = 13, .bold = true})->mytext("Cần tiêu hao");
        _taken = text({.at = {548, 56}, .width = 126, .align = "center"});
        _exchange = button({.at = {562, 86}, .background = ButtonUtil::BigYellow, .label = "Đổi"}, std::move(exchange));
        // Comes last because it touches every field built above. The button is off until a row is
        // shown.
        clear();
    }
    // A limit of 0 or less means no limit: only the count is shown and the button stays on. With
    // limit 3, taken 2 shows 2/3 and can be exchanged, while 3/3 turns the button off.
    void setInfo(int taken, int limit, const Offer& row) {
        const HeroRef hero = HeroUtil::getHeroVo(row.code);
        _hero->myHtmlText(hero->colorName() + (row.isFragment ? " (" + getString("patch") + ")" : "") +
                          tip::line("attack", hero->attackDisplay()) + tip::line("blood", hero->hpDisplay()) +
                          tip::line("attackSpeed", hero->speed) + "<br>" + Ink::faint(hero->desc));
        _costs->show(row.items);
        _taken->myHtmlText(
            labelValueHtml("Đã đổi: ", limit > 0 ? substitute("{0}/{1}", {taken, limit}) : std::to_string(taken)));
        _exchange->enable(limit <= 0 || taken < limit);
    }
    void clear() {
        _hero->mytext("");
        _taken->mytext("");
        _costs->show({});
        _exchange->enable(false);
    }

private:
    Ref<GameTextField> _hero, _taken;
    Ref<RewardRow> _costs;
    Ref<Button> _exchange;
};

// Heroes and their fragments for souls: a random offer, and two fixed lists.
class HeroExchangePanel final : public BasePanel {
public:
    HeroExchangePanel()
        : BasePanel({.panelId = 132, .isPopType = true, .frame = FrameStyle::wide, .title = "soulStore_title"}) {}

    // Choosing the tab comes last, since it fills the list and, for the random one, asks the
    // server. Below VIP level 5 the random tab is disabled, its tooltip gives the reason, and the
    // panel starts on the heroes.
    void open(bool) override {
        BasePanel::open();
        y += 21;
        const bool hasRandom = UserData.vipLv() >= 5;
        _tabs.all()[RANDOM]->enable(hasRandom);
        tooltip(*_tabs.all()[RANDOM], hasRandom ? "" : getString("soulStore_open"));
        countAnew();
        showTypedSouls();
        _tabs.choose(hasRandom ? RANDOM : HEROES);
    }
    void askAnew() override {
        if (isRandomHero()) return askForOffer();
        send(CG_Pub_ListMessage{});  // with it comes what he has taken of the others
    }
    void countAnew() override { _souls->show(UserData.soul); }
    void clear() override {
        list({});
        // With -1 no tab counts as selected, so isRandomHero is false and an offer that arrives
        // late is ignored.
        _tabs.select(-1);
    }

    // The message serves other shops too, hence the test of shopType. Goods are matched to the
    // table by soulId, and those without a row are left out. hasChange is written to the copy in
    // rows, so the shared table stays as it is.
    void updateRandomHero(const GC_COMFORT_OPENPANELMessage& offer) {
        if (offer.shopType != SOUL_STORE_SHOP) return;
        if (!isRandomHero()) return;
        std::vector<Offer> rows;
        for (const auto& good : offer.goods)
            if (const auto row = std::ranges::find(heroExchangeData(), good.itemKey, &Offer::soulId);
                row != heroExchangeData().end())
                rows.emplace_back(*row).hasChange = good.hasChange;
        // Must be read before list, which sets _current back to 0. If the third card was chosen
        // and Occasion.isAnew is set, 2 is kept here and chosen again below.
        const size_t chosen = Occasion.isAnew ? _current : 0;
        // An offer without known goods leaves the rows on show as they are.
        if (!rows.empty()) list(std::move(rows));
        if (chosen) choose(chosen);
        _free->visible = offer.seconds == 0;
        _price->visible = !_free->visible;
        tooltip(*_refresh, _free->visible ? getString("soulStore_refresh") : "");
    }
    void setRefreshBtnCD(const GC_COMFORT_FRESHMessage& fresh) {
        if (fresh.shopType != SOUL_STORE_SHOP) return;
        // The callback does nothing itself; it holds what off() returned, which keeps the button
        // off for two seconds.
        after(shown, 2000, [rest = _refresh->off()] {});
    }
    // Looks for a row with this key that isn't taken yet, so if two rows share a key, the first
    // deal marks the first and the next deal the second.
    void exchangeRandomSucc(const GC_COMFORT_EXCHANGEMessage& deal) {
        if (deal.shopType != SOUL_STORE_SHOP) return;
        const auto row =
            std::ranges::find_if(_rows, [&](const Offer& one) { return one.soulId == deal.key && !one.hasChange; });
        if (isRandomHero() && row != _rows.end()) row->hasChange = 1;
        exchanged();
    }
    void exchangeSucc(const GC_EXCHANGEMessage& deal) {
        // The server sends the total, so it replaces the count and isn't added to it.
        _gotArr[deal.soulId] = deal.taken;
        exchanged();
    }

    // These three come with the tavern's list, before the store is opened.
    void idArr(const GC_GET_SOUL_INFOMessage& activity) { _idArr = activity.heroCodes; }
    void gotArr(const GC_GET_HAS_GOTMessage& got) {
        // Emptied first, so that a row missing from the new message counts as never taken.
        _gotArr.clear();
        for (const auto& [soulId, num] : got.taken) _gotArr[soulId] = num;
        if (isOpened) showCurrent();
    }
    // Before the panel is open the numbers are only kept; open shows them later.
    void setHeroChipCount(const GC_GET_SOUL_NUMMessage& held) {
        _typedSouls = held.soulArr;
        if (isOpened) showTypedSouls();
    }

private:
    enum Tab { RANDOM, HEROES, FRAGMENTS };

    // One card in the list. Its index is used as a position in _rows, which is what a click hands
    // to choose.
    struct Card final : View {
        explicit Card(HeroExchangePanel& store) : store(store) {
            item = put(make<PubHeroItem>([this](PubHeroItem&) { this->store.choose(place); }), {});
        }
        void update(const Offer& row, int index) {
            place = size_t(index);
            item->update(*HeroUtil::getHeroVo(row.code));
            // Compares with _current, so _current has to be right before the cards are shown.
            item->selected(place == store._current);
            if (row.hasChange)
                ColorUtil::setHalfColor(*item);
            else
                ColorUtil::setNomalColor(*item);
        }
        void clear() {
            item->clear();
            // Undoes the half colour, or a cell that held a taken hero would keep it when empty.
            ColorUtil::setNomalColor(*item);
        }
        HeroExchangePanel& store;
        Ref<PubHeroItem> item;
        size_t place = 0;
    };

    void initChildUI() override {
        // The order has to match the Tab enum, because the position of a tab is its number.
        for (const auto* word : {"soulStore_word0", "soulStore_word1", "word_gj"})
            _tabs.add(tab({.at = {28 + double(_tabs.all().size()) * 98, 44},
                           .background = "button_menu_default",
                           .selected = "button_menu_selected",
                           .word = word}));
        _tabs.chosen = [this](int tab) { showTab(tab); };
        tooltip(*picture("pub_hero_chip", {600, 46}, {24, 24}), getString("pubPanel_soul_tip"), 150);
        _souls = put(make<DigitSlot>(), {628, 48});
        for (size_t i = 0; i < _typed.size(); ++i) {
            const Point at{36 + double(i) * 90, 434};
            tooltip(*picture("pub_hero_chip" + std::to_string(i + 1), at, {24, 24}),
                    BagItemUtil::getPrizeToolTip(EquipUtil::getBagItemVo(ConstObject.SOULS_ARR[i])), 200);
            _typed[i] = text({.at = {at.x + 28, at.y + 3}, .bold = true});
        }
        const CellGrid grid{.columns = 6,
                            .step = {115, 0},
                            .empty = EmptyCell::cleared,
                            .pager = Point{560, 352},
                            .pagerOnlyIfNeeded = true};
        _cards = put(make<PagedCells<Card>>(grid, [this] { return make<Card>(*this); }), {28, 82});
        _info = put(make<HeroInfoView>([this] { exchange(); }), {28, 244});

        _random = put(make<View>(), {400, 430});
        _random->text({.at = {0, 7}, .width = 205, .color = Ink::faint, .size = 11, .align = "right"})
            ->myHtmlText(getString("pubPanel_refresh_time"));
        _refresh = _random->button({.at = {212, 0}, .background = ButtonUtil::BigYellow}, [this] {
            Session::sendThenAsk(CG_COMFORT_FRESHMessage{SOUL_STORE_SHOP}, CG_COMFORT_OPENPANELMessage{SOUL_STORE_SHOP},
                                 _refresh->off());
        });
        // Lies over the button and ignores the mouse, so clicks reach the button beneath. It holds
        // the free sign and the price, which take turns.
        const auto face = _random->put(make<View>(), {212, 0});
        face->mouseEnabled = face->mouseChildren = false;
        _free = face->picture("pubPanel_free", {13, 5}, {72, 22});
        _price = face->put(make<View>(), {22, 5});
        _price->picture("pub_hero_chip");
        _price->text({.at = {28, 2}, .size = 14, .bold = true})->mytext(std::to_string(ConstObject.soulFreshCost));
        _price->scale(0.9);
        _price->visible = false;
    }

    bool isRandomHero() const { return _tabs.selected() == RANDOM; }
    void showTypedSouls() {
        for (size_t i = 0; i < _typed.size(); ++i) {
            const auto held = std::ranges::find(_typedSouls, ConstObject.SOULS_ARR[i].itemId, &Prize::itemId);
            // A kind of soul that the message didn't name shows 0.
            _typed[i]->mytext(std::to_string(held == _typedSouls.end() ? 0 : held->itemNum));
        }
    }

    // The random tab takes no row from the table, so its list is empty until the offer arrives.
    // The fixed tabs keep rows within the player's VIP level and split them by isFragment; a row
    // marked isActivity also needs its code in _idArr.
    void showTab(int tab) {
        _random->visible = tab == RANDOM;
        std::vector<Offer> rows;
        for (const Offer& row : heroExchangeData())
            if (tab != RANDOM && row.soulType == SOUL_STORE_ROWS && row.isFragment == (tab == FRAGMENTS) &&
                row.vipLimit <= int(UserData.vipLv()) && (!row.isActivity || std::ranges::count(_idArr, row.code)))
                rows.push_back(row);
        // Stable, so rows of equal order stay as the table has them.
        std::ranges::stable_sort(rows, {}, &Offer::order);
        list(std::move(rows));
        if (tab == RANDOM) askForOffer();
    }
    static void askForOffer() { send(CG_COMFORT_OPENPANELMessage{SOUL_STORE_SHOP}); }
    void list(std::vector<Offer> rows) {
        _rows = std::move(rows);
        // Reset before the cards are drawn, because they read it to mark the chosen one.
        _current = 0;
        _cards->show(_rows);
        showCurrent();
    }
    // Redraws on the same page, so a click doesn't throw the player back to the first one.
    void choose(size_t place) {
        _current = place;
        _cards->show(_rows, Refill::samePage);
        showCurrent();
    }
    void showCurrent() {
        // Covers an empty list as well as a place beyond a shorter new one. Clearing also turns
        // the button off, so exchange isn't offered without a row.
        if (_current >= _rows.size()) return _info->clear();
        const Offer& row = _rows[_current];
        if (isRandomHero())
            _info->setInfo(row.hasChange, 1, row);
        else
            _info->setInfo(_gotArr[row.soulId], row.limitedNumber, row);
    }
    void exchange() const {
        const Offer& row = _rows.at(_current);
        if (isRandomHero())
            send(CG_COMFORT_EXCHANGEMessage{Prize::HERO, row.code, row.soulId, SOUL_STORE_SHOP});
        else
            send(CG_EXCHANGEMessage{row.soulId});
    }
    void exchanged() {
        AutoTip::addItem(getString("christmas_charge_succ"));
        // Choosing the same place again refreshes both the card and the info view.
        choose(_current);
    }

    std::vector<Offer> _rows;  // of the tab
    size_t _current = 0;
    // Read only when a fixed tab is filled, so a new list shows at the next choice of a tab.
    std::vector<int32_t> _idArr;
    std::map<int, int> _gotArr;  // how often each fixed row has been taken
    std::vector<Prize> _typedSouls;
    TabGroup<> _tabs;
    Ref<PagedCells<Card>> _cards;
    Ref<HeroInfoView> _info;
    Ref<DigitSlot> _souls;
    std::array<Ref<GameTextField>, 4> _typed;
    Ref<View> _random, _price;
    Ref<Image> _free;
    Ref<Button> _refresh;
};
const PanelEntry<HeroExchangePanel> entry{"heroExchangePanel"};
const ReplyTo<&HeroExchangePanel::updateRandomHero> onOffer;
const ReplyTo<&HeroExchangePanel::setRefreshBtnCD> onRefreshed;
const ReplyTo<&HeroExchangePanel::exchangeRandomSucc> onRandomDeal;
const ReplyTo<&HeroExchangePanel::exchangeSucc> onDeal;

// Turns a method of the panel into a free function that OnReply can take. Without a panel the
// reply is dropped.
template <class Reply, void (HeroExchangePanel::*Keep)(const Reply&)>
void keep(const Reply& reply) {
    if (auto* const store = panel<HeroExchangePanel>()) (store->*Keep)(reply);
}
// Other shops answer with the same message, and their coins must not be taken for souls.
void soulsTold(const GC_COMFORT_OPENPANELMessage& offer) {
    if (offer.shopType == SOUL_STORE_SHOP) holdSouls(offer.coins);
}
void soulsSpent(const GC_COMFORT_EXCHANGEMessage& deal) {
    if (deal.shopType == SOUL_STORE_SHOP) holdSouls(deal.count);
}
void soulsExchanged(const GC_EXCHANGEMessage& deal) { holdSouls(deal.souls); }
const OnReply<&soulsTold> onBalance;
const OnReply<&soulsSpent> onSpent;
const OnReply<&soulsExchanged> onExchange;
const OnReply<&keep<GC_GET_SOUL_INFOMessage, &HeroExchangePanel::idArr>> onActivity;
const OnReply<&keep<GC_GET_HAS_GOTMessage, &HeroExchangePanel::gotArr>> onTaken;
const OnReply<&keep<GC_GET_SOUL_NUMMessage, &HeroExchangePanel::setHeroChipCount>> onSouls;

}  // namespace
