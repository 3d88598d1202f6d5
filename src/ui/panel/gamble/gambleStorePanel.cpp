/*
 * Shows two shelves of goods, the details of the selected one, and the buttons to exchange it or
 * refresh the shelf. Choosing a tab sends a request, and update() takes the reply into _goods and
 * redraws through select(). An exchange marks the good in that list and redraws, while a refresh
 * asks for the whole shelf again. Replies are compared with the chosen tab and dropped if they
 * belong to the other shelf.
 */
#include "globals/userData.h"
#include "manager/link/lotteries.h"
#include "net/message/gambleStore.h"
#include "ui/common/errorTip.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/constUtil.h"
#include "util/equipTexts.h"
#include "util/textStyle.h"

namespace {

Prize prizeOf(const ComfortGood& good) { return {good.itemType, good.itemId, 1}; }

void showGood(PrizeItem& cell, const ComfortGood* good) {
    // Emptied first, so that no prize or mark of an earlier good remains. Without a good the cell
    // stays blank.
    cell.clear();
    if (!good) return;
    cell.update(prizeOf(*good));
    if (good->hasChange) cell.addState("gambleStore_hasChange");
}

// Two shelves of goods for the coins that gambling brings. Each good is there once.
class GambleStorePanel final : public BasePanel {
public:
    GambleStorePanel()
        : BasePanel({.panelId = 173,
                     .isMask = true,
                     .size = {660, 470},
                     .picture = "gambleStore_bg1",
                     .title = "gambleStore_title"}) {}

    void ask() override {
        const bool isOpen = UserData.vipLv() >= 5;
        // The second shelf needs VIP level 5; below that its tab is off and the tooltip gives the
        // reason.
        _shelves.all()[1]->enable(isOpen);
        tooltip(*_shelves.all()[1], isOpen ? "" : getString("gambleStore_open"));
        // Comes before the choice of the tab, so that a change made shortly before the window was
        // reopened does not hold up the first request.
        _tabLock.reset();
        _shelves.choose(0);
    }

    void update(const GC_COMFORT_OPENPANELMessage& shelf) {
        if (shelf.shopType != shopType()) return;
        _goods = shelf.goods;
        _goodsOf = shelf.shopType;
        // The selected place is kept when Occasion.isAnew is set; in other cases the first good is
        // selected.
        select(Occasion.isAnew ? _selected : 0);
        const auto free = [this] { _time->myHtmlText(getString("pubPanel_free")); };
        _time->countDown(shelf.seconds, free);
        // With no time left the text is set at once, without relying on the countdown to do it.
        if (shelf.seconds <= 0) free();
        _coins->show(shelf.coins);
    }
    void exchangeSuccess(const GC_COMFORT_EXCHANGEMessage& deal, const CG_COMFORT_EXCHANGEMessage& asked) {
        if (deal.shopType != shopType()) return;
        AutoTip::addItem(getString("exchange_label_4"));
        _coins->show(deal.count);
        for (auto& good : _goods)
            if (good.itemType == asked.itemType && good.itemId == asked.itemId && good.itemKey == asked.itemKey)
                good.hasChange = true;
        // Redraws the cell with its mark and turns the exchange button off for this good.
        select(_selected);
    }
    void refreshed(const GC_COMFORT_FRESHMessage& shelf) {
        if (shelf.shopType != shopType()) return;
        _time->clear();  // the free refresh is used up
        // The new goods are not taken from this reply. They come with the answer to this request,
        // through update(), which also sets the time again.
        send(CG_COMFORT_OPENPANELMessage{.shopType = shopType()});
    }
    void clear() override {
        _time->clear();
        _goods.clear();
        // With the list already empty this blanks the cells and the details and turns the exchange
        // button off.
        select(0);
    }

private:
    void initChildUI() override {
        // Goes in at the bottom, behind the rest, and stands out 8 beyond each side of the window,
        // hence the 16 added to its width and height.
        addChildAt(stretched("panel_frame2", {20, 20, 21, 21}, {-8, -8, frameWidth() + 16, frameHeight() + 16}), 0);
        picture("gambleStore_item", {-24, 175}, {32, 120});
        // The same picture turned round, as far outside the right edge as the other is outside the
        // left.
        picture("gambleStore_item", {frameWidth() + 24, 175})->scaleX = -1;
        for (const int index : {0, 1}) {
            const std::string word = "gambleStore_btn" + std::to_string(index);
            _shelves.add(tab({.at = {26 + 96.0 * index, 38},
                              .background = "button_menu_default",
                              .word = word + "_D",
                              .selectedWord = word + "_S"}));
        }
        // The gate decides whether a tab may be changed, and only then does chosen ask for the
        // shelf.
        _shelves.gate = [this](int) { return mayChange(); };
        _shelves.chosen = [this](int) { askForShelf(); };
        picture("gambleStore_vip1", {220, 42});
        tooltip(*picture("gamble_numIcon", {500, 30}, {40, 40}), getString("gamble_money_tips"), 150);
        _coins = put(make<DigitSlot>(), {546, 40});
        inset({20, 72, 620, 120});
        for (size_t i = 0; i < 6; ++i)
            _cells.push_back(put(make<PrizeItem>([this, i](EquipItem&) { select(i); }), {32 + 102.0 * double(i), 84}));
        addDetails();
        text({.at = {26, 392}, .width = 450, .color = Ink::faint})->myHtmlText(getString("gambleStore_desc"));
        _refresh = button(
            {.at = {520, 394}, .word = "gambleStore_btnIcon", .background = ButtonUtil::BigBrown},
            [this] { send(CG_COMFORT_FRESHMessage{.shopType = shopType()}, shown, {.until = _refresh->off()}); });
        _time = put(make<TimerLabel>(), {540, 428});
        _time->defaultTextFormat(TextStyle::getTextFormat(Ink::gain, 11, true));
        select(0);
    }
    void addDetails() {
        inset({20, 200, 620, 182});
        _detail = put(make<PrizeItem>(), {40, 214});
        _price = text({.at = {24, 314}, .width = 118, .color = Ink::gold, .align = "center"});
        _exchange =
            button({.at = {34, 340}, .word = "gambleStore_exchangeIcon", .background = "button_exchange"}, [this] {
                // The index is not checked here. select() turns this button on only if a good lies
                // at _selected, so whatever changes _goods has to call select() afterwards.
                const ComfortGood& good = _goods[_selected];
                // Takes the shelf from which the goods came and not the chosen tab. Just after a
                // change to the second tab, shopType() is already 2 while the goods on show are
                // still those of shelf 1.
                send(CG_COMFORT_EXCHANGEMessage{good.itemType, good.itemId, good.itemKey, _goodsOf});
            });
        _heading = text({.at = {155, 208}, .color = Ink::gold, .bold = true});
        _description = text({.at = {155, 232}, .width = 225});
        _suit = text({.at = {390, 232}, .width = 240});
    }

    // Tabs count from 0, shelves in the messages from 1.
    int shopType() const { return _shelves.selected() + 1; }
    void askForShelf() const { send(CG_COMFORT_OPENPANELMessage{.shopType = shopType()}); }
    // Lets a change through at most once in 2 seconds and starts the lock itself, so a call that
    // returns true uses up the turn. A refused change tells the player to wait and does not extend
    // the lock.
    bool mayChange() {
        if (_tabLock.isOver()) {
            _tabLock.start();
            return true;
        }
        ErrorTip::getInstance().alert(getString("thousandTower_timeOut"));
        return false;
    }

    // Gives null past the end, which lets select() work with an empty list or a shelf of fewer
    // than six goods.
    const ComfortGood* goodAt(size_t place) const { return place < _goods.size() ? &_goods[place] : nullptr; }
    // The one place that redraws the goods, run after each change to the list as well as on a
    // click. The place is stored even if no good lies there; the details are then blank.
    void select(size_t place) {
        const ComfortGood* const good = goodAt(_selected = place);
        for (size_t i = 0; i < _cells.size(); ++i) {
            showGood(*_cells[i], goodAt(i));
            _cells[i]->selected(good && i == place);
        }
        showGood(*_detail, good);
        _exchange->enable(good && !good->hasChange);
        // Emptied first because describe() does not fill each line: the suit text is set for
        // equipment alone and would otherwise stay from the good before.
        for (const auto& line : {_price, _heading, _description, _suit}) line->mytext("");
        if (good) describe(*good);
    }
    void describe(const ComfortGood& good) {
        _price->mytext(substitute("{0} xu", {good.itemMoney}));
        _heading->myHtmlText(getString("gamble_store_des2"));
        // Other goods are done with their item tip; the rest deals with equipment.
        if (good.itemType != Prize::EQUIPMENT) return _description->myHtmlText(itemTip(prizeOf(good)));

        // A piece made only for the description, at level 1. The level is set before the attack is
        // invalidated, as the figures read below depend on it.
        EquipVo piece(good.itemId);
        piece.level = 1;
        piece.invalidateAttack();
        // A piece that belongs to a suit gets the other heading.
        if (piece.tempData->suitTypeId != 0) _heading->myHtmlText(getString("gamble_store_des1"));
        _description->myHtmlText(labelValueHtml(getString("name"), coloured(piece.trait, piece.name)) +
                                 EquipUtil::getAttriTipStr(piece.figures) + "<br>" +
                                 labelValueHtml(getString("putLevel"), piece.tempData->requireHeroLv));
        _suit->myHtmlText(EquipUtil::getGambleStoreSuitTip(piece));
    }

    void closeHandler() override {  // not when another window or a scene takes its place
        BasePanel::closeHandler();
        LinkManager::toGamble();
    }

    std::vector<ComfortGood> _goods;
    int _goodsOf = 1;  // they stay while the other shelf is on its way
    size_t _selected = 0;
    Cooldown _tabLock{2000};
    TabGroup<> _shelves;
    std::vector<Ref<PrizeItem>> _cells;
    Ref<PrizeItem> _detail;
    Ref<DigitSlot> _coins;
    Ref<GameTextField> _price, _heading, _description, _suit;
    Ref<Button> _refresh, _exchange;
    Ref<TimerLabel> _time;
};
const PanelEntry<GambleStorePanel> entry{"gambleStorePanel"};
const ReplyTo<&GambleStorePanel::update> onShelf;
const ReplyTo<&GambleStorePanel::exchangeSuccess> onExchange;
const ReplyTo<&GambleStorePanel::refreshed> onRefresh;

}  // namespace
