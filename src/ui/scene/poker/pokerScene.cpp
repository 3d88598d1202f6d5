/*
 * Lets the player open thirty numbered cards and trade coins for prizes. A click goes through pick
 * and openCard to the server; the reply reaches update, which holds the new table back in _unseen
 * while the chosen card flies out and turns, and reveal then hands it to refresh. Tables that do
 * not answer the selected card are shown at once. _selected, _playing and the life _opening carry
 * the state of one opening, and freeTable closes it, whether by timer, refusal or leaving the
 * scene.
 */
#include "base/number.h"
#include "com/zolt/global/global.h"
#include "data/pokerAct.h"
#include "manager/link/equipment.h"
#include "net/message/pokerAct.h"
#include "runtime/html.h"
#include "ui/component/backButtton.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/flipCard.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

using PokerTable = GC_PokerAct_InfoMessage;
constexpr int FREE_OPENINGS = 10;
struct CardAsked {
    int index = 0;  // 0: only the table was asked for
};

class PokerItem final : public FlipCard {
public:
    static constexpr Extent SIZE{80, 104};
    PokerItem(int number, Point place)
        : FlipCard("poker_cardBack", "poker_cardFront", SIZE), index(number), home(place) {
        _item = front->put(make<PrizeItem>(), {1, 12});
        _item->bgVisible(false);
        _item->nameTextField()->visible = false;
        _item->numTxt()->moveTo({_item->numTxt()->x - 8, _item->numTxt()->y - 5});  // onto the dark picture
        _item->scale(0.9);
        lieOnTop(false);
    }
    void lieOnTop(bool is) { _item->numTxt()->visible = is; }  // else its neighbour covers the count
    void update(const PokerPlace* opened) {
        fillCell(*_item, opened ? &opened->prize : nullptr);
        // A turning card leaves its face to the animation: reveal is called from the turn and
        // refreshes all cards, so this can be reached in mid-movement.
        if (!isTurning()) lay(opened);
    }

    // Counts from 1 and is compared with PokerPlace::pos in refresh; 0 is kept free for a
    // CardAsked that names no card.
    const int index;
    const Point home;

private:
    Ref<PrizeItem> _item;
};

struct Exchange {
    const PokerActTemplateData* row;
    int coins;
};
class PokerExchangeItem final : public View {
public:
    PokerExchangeItem() {
        _item = put(make<PrizeItem>(), {});
        picture("poker_coin", {96, 18}, {22, 22});
        _need = text({.at = {122, 20}});
        // Reads _id at the moment of the press, so a cell that update has given another row trades
        // for that row.
        _take = button({.at = {96, 50}, .label = "Đổi"}, [this] { send(CG_PokerAct_ChangeMessage{.id = _id}); });
    }
    void update(const Exchange& offer) {
        const int need = toInt(offer.row->need);
        _id = toInt(offer.row->id);
        _item->update(Prize{toInt(offer.row->itemType), toInt(offer.row->itemId), 1});
        _need->myHtmlText(haveNeed(offer.coins, need));
        _take->enable(offer.coins >= need);
    }

private:
    int _id = 0;
    Ref<PrizeItem> _item;
    Ref<GameTextField> _need;
    Ref<Button> _take;
};

// Thirty cards, opened one at a time. The server answers each opening with the whole table.
class PokerScene final : public Scene {
public:
    PokerScene() {
        const double stretch = Global.SCALE_WIDTH();
        picture("poker_bg", {}, {980, 600})->scaleX = stretch;
        text({.at = {50 * stretch, 60}, .color = Ink::gold, .size = 16, .bold = true})
            ->myHtmlText(getString("poker_txt1"));
        for (int i = 0; i < 5; ++i) {
            _rewards.push_back(put(make<PrizeItem>(), {(46 + 68.0 * i) * stretch, 95}));
            _rewards.back()->scale(0.76);
            _rewards.back()->bgVisible(false);
            _winners.push_back(text({.at = {400 * stretch, 70 + 22.0 * i}, .width = 270, .size = 11}));
        }
        picture("poker_tip", {230 + Global.STAGE_MOVECENTER(), 520});
        _free = text({.at = {385 + Global.STAGE_MOVECENTER(), 519}, .color = Ink::gold, .size = 16, .bold = true});
        addColumn(*put(make<View>(), {690 + Global.STAGE_MOVERIGHT(), 30}));
        _table = put(make<View>(), {});
        // Two rows of fifteen: card 16 has i = 15 and so begins the second row at y = 385. Before
        // stretching, the step of 33 is less than the card's width of 80, so neighbours overlap
        // and their stacking order matters.
        for (int i = 0; i < 30; ++i) addCard(i + 1, {(60 + 33.0 * (i % 15)) * stretch, 260 + 125.0 * (i / 15)});
        refresh({});
    }

    void enter() override {
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 90.0, Global.GAME_HEIGHT - 90.0});
    }
    // _asks is left alone, so a player who has chosen not to be asked stays unasked when this
    // object is entered again.
    void exit() override {
        freeTable();
        _isKnown = false;
        _unanswered = 0;
    }

    void update(const PokerTable& table, const CardAsked& asked) {
        _isKnown = true;
        // An answer that comes after freeTable finds no selected card, or another one, and a plain
        // request carries index 0, which no card has; all of these go straight to refresh.
        if (!_selected || asked.index != _selected->index) return refresh(table);
        _unseen = table;
        restack(_selected);
        // Coming home drops _selected, which wakes the hover handlers again, but _playing stays
        // set until the timer from openCard runs freeTable.
        const auto back = [this] {
            tween(_opening, *_selected, 0.3, {.x = _selected->home.x, .y = _selected->home.y, .end = [this] {
                                                  _selected = nullptr;
                                                  restack();
                                              }});
        };
        const auto turn = [this, back] {
            _selected->turnUp(
                _opening, 0.8, [this] { reveal(); }, back);
        };
        tween(_opening, *_selected, 0.3, {.x = 316 * Global.SCALE_WIDTH(), .y = 323, .end = turn});
    }
    void exchanged(const GC_PokerAct_ChangeMessage& deal) {
        AutoTip::claimed();
        updateScore(deal.coins);
    }

private:
    void addColumn(View& column) {
        column.picture("poker_bg2", {}, {200, 540});
        _silver = column.put(make<DigitSlot>("poker"), {34, 26});
        column.picture("poker_wan", {140, 30});
        column.picture("poker_mycoin", {16, 76});
        column.picture("poker_coin", {110, 75});
        _coins = column.text({.at = {136, 77}, .color = Ink::gold, .bold = true});
        _exchanges = column.put(make<PagedCells<PokerExchangeItem>>(CellGrid{.rows = 3, .step = {0, 115}}), {16, 125});
        column.ruleButton(
            {.at = {57, 485}, .word = "poker_guize", .background = "button_egg_smallBtn", .window = RuleLook::guildWar},
            "poker_tips");
    }
    void addCard(int index, Point home) {
        const auto card = _table->put(make<PokerItem>(index, home), home);
        card->onClick([this, one = card.get()] { pick(*one); });
        card->on(mouse::ROLL_OVER, [this, one = card.get()] {
            if (!_selected) restack(one);
        });
        card->on(mouse::ROLL_OUT, [this] {
            if (!_selected) restack();
        });
        _cards.push_back(card);
    }
    // Cards stack by index, with onTop over all of them. The cast holds because addCard puts
    // nothing but PokerItems into _table.
    void restack(const PokerItem* onTop = nullptr) {
        const auto height = [onTop](const DisplayObject& card) {
            return &card == onTop ? INT32_MAX : static_cast<const PokerItem&>(card).index;
        };
        _table->sortChildren([&](const auto& a, const auto& b) { return height(a) < height(b); });
        for (const auto& card : _cards) card->lieOnTop(card.get() == onTop);
    }

    void pick(PokerItem& card) {
        if (_playing || card.isUp()) return;
        if (!_isKnown) return send(CG_PokerAct_InfoMessage{});  // it tells how many are still free
        // Openings still unanswered count as used. With 9 shown and 1 pending after the timeout,
        // 10 < 10 fails and the player is asked first.
        if (_openings + _unanswered < FREE_OPENINGS || !_asks) return openCard(card);
        LinkManager::toPolySoulSpeedPanel(current, getString("poker_txt2"), [this, &card](bool noMore) {
            _asks = !noMore;
            openCard(card);
        });
    }
    void openCard(PokerItem& card) {
        // The dialog's answer arrives after pick has made its checks, so the flag is tested again
        // here.
        if (std::exchange(_playing, true)) return;
        _selected = &card;
        ++_unanswered;
        send(CG_PokerAct_OpenMessage{.index = card.index}, current,
             {.done = [this] { --_unanswered; },
              .refused = [this, &card] { takeBack(card); },
              .carries = CardAsked{card.index}});
        // After a normal opening, too, this is what permits the next one. Flying out, turning and
        // flying back take 0.3 + 0.8 + 0.3 = 1.4 seconds, so an answer within about 1.1 seconds is
        // played in full and a later one is cut short.
        after(_opening, 2500, [this] { freeTable(); });
    }
    void takeBack(const PokerItem& card) {
        --_unanswered;
        // After a timeout another card may be selected; a late refusal must not end that one's
        // opening.
        if (_selected == &card) freeTable();
    }
    void freeTable() {  // also in the middle of a card's flight, after a slow answer
        // Must come first: the pending flights and the turn use _selected without a null check,
        // and it is cleared just below.
        _opening.end();
        _playing = false;
        if (auto* const card = std::exchange(_selected, nullptr)) card->lay(card->isUp());
        reveal();
        for (const auto& card : _cards) card->moveTo(card->home);
        restack();
    }
    void reveal() {
        // Leaves _unseen empty, so whichever of the turn and freeTable comes second does nothing.
        if (const auto table = std::exchange(_unseen, {})) refresh(*table);
    }

    void refresh(const PokerTable& table) {
        _openings = table.openings;
        _free->mytext(std::to_string(std::max(0, FREE_OPENINGS - _openings)));
        for (size_t i = 0; i < std::min(_winners.size(), table.winners.size()); ++i) {
            const auto item = EquipUtil::getBagItemVo(table.winners[i].prize);
            _winners[i]->myHtmlText(escapeHtml(table.winners[i].roleName) + getString("poker_txt3") +
                                    coloured(item.trait, item.name));
        }
        // Positions count from 1, so 1 to 5 map to 0 to 4; others are passed over.
        for (const auto& [pos, prize] : table.rewards)
            if (pos >= 1 && pos <= std::ssize(_rewards)) _rewards[static_cast<size_t>(pos - 1)]->update(prize);
        for (const auto& card : _cards) {
            const auto opened = std::ranges::find(table.opened, card->index, &PokerPlace::pos);
            card->update(opened == table.opened.end() ? nullptr : &*opened);
        }
        // Negative sums count as 0, and the remainder hands on the lowest five digits: 123456
        // gives 23456.
        _silver->show(StringUtil::formatNumToString(std::max(0, table.silver) % 100'000, 5));
        updateScore(table.coins);
    }
    void updateScore(int coins) {
        _coins->mytext(std::to_string(coins));
        std::vector<Exchange> offers;
        for (const auto& row : pokerActData()) offers.push_back({&row, coins});
        _exchanges->show(offers);
    }

    int _openings = 0, _unanswered = 0;
    bool _isKnown = false;  // the table of this visit
    bool _playing = false, _asks = true;
    PokerItem* _selected = nullptr;
    std::optional<PokerTable> _unseen;  // until the selected card shows its face
    Life _opening;
    Ref<View> _table;
    std::vector<Ref<PokerItem>> _cards;
    std::vector<Ref<PrizeItem>> _rewards;
    std::vector<Ref<GameTextField>> _winners;
    Ref<GameTextField> _free, _coins;
    Ref<DigitSlot> _silver;
    Ref<PagedCells<PokerExchangeItem>> _exchanges;
};
const SceneEntry<PokerScene> entry{SceneType.POKER_SCENE};
// Nothing here calls update or exchanged by name: they are handed over as template arguments, so
// their parameter types are part of the wiring.
const ReplyTo<&PokerScene::update> onTable;
const ReplyTo<&PokerScene::exchanged> onExchange;

}  // namespace
