/*
 * Shows a board of cards that are turned for gold, singly or all at once, with side windows for
 * the possible grand prizes and for the prizes already won. Server replies enter through the
 * ReplyTo constants at the end. A whole board replaces what is shown, a single draw turns one card
 * and brings new prices, and a draw of all cards is queued and played out by a timer. These paths
 * end in showPrices, which enables the buttons that a sent move has switched off through _playing.
 * The cards' own prizes, _cost and _allCost are the state that clicks and replies share.
 */
#include <deque>

#include "com/zolt/utils/gameTimer.h"
#include "net/message/drawCard.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/flipCard.h"
#include "ui/kit/prizeGrid.h"
#include "ui/kit/window.h"

namespace {

constexpr CloseLook CLOSE{"drawcard_close"};

class DrawCardFinalPrizePanel final : public BasePanel {
public:
    DrawCardFinalPrizePanel()
        : BasePanel({.panelId = 544,
                     .isMask = true,
                     .isPopType = true,
                     .size = {360, 190},
                     .picture = "drawcard_bg2",
                     .title = "drawcard_title2",
                     .close = CLOSE}) {}
    // Takes the list from the board that the main panel already holds, so opening this window
    // sends no request.
    void update(const std::vector<Prize>& prizes) { _prizes->show(prizes); }

private:
    void initChildUI() override {
        _prizes = put(makePrizeGrid({.columns = 3, .step = {100, 0}}, "drawcard_slotBG", 0.9), {37, 58});
    }
    Ref<PrizeGrid> _prizes;
};

class DrawCardPrizePanel final : public BasePanel {
public:
    DrawCardPrizePanel()
        : BasePanel({.panelId = 545,
                     .isMask = true,
                     .isPopType = true,
                     .size = {520, 500},
                     .picture = "drawcard_bg3",
                     .title = "drawcard_title3",
                     .close = CLOSE}) {}
    // The window opens without prizes of its own; the answer to this request reaches update, which
    // fills the grid.
    void ask() override { send(CG_DrawCard_HadListMessage{}); }
    void update(const GC_DrawCard_HadListMessage& won) { _prizes->show(won.prizes); }

private:
    void initChildUI() override {
        // Five columns of four rows show 20 prizes at a time; the pager leads to the rest.
        _prizes = put(makePrizeGrid({.columns = 5, .rows = 4, .step = {94, 101}, .pager = Point{170, 408}},
                                    "drawcard_slotBG", 0.9),
                      {29, 44});
    }
    Ref<PrizeGrid> _prizes;
};

class DrawCardItem final : public FlipCard {
public:
    static constexpr Extent SIZE{62, 70};
    DrawCardItem() : FlipCard("drawcard_cardBack", "drawcard_cardFront", SIZE) {
        _cost = back->text({.at = {0, 48}, .width = SIZE.width, .color = Ink::gold, .size = 11, .align = "center"});
        _item = front->put(make<PrizeItem>(), {-1, 3});
        _item->bgVisible(false);
        _item->nameTextField()->visible = false;
        _item->scale(0.75);
    }
    // Sets the card without a turning motion. The prize is stored first, because isDrawn reads the
    // member and fillCell gets a pointer to it, not to the argument.
    void update(const Prize& shown) {
        prize = shown;
        fillCell(*_item, isDrawn() ? &prize : nullptr);
        lay(isDrawn());
    }
    // The front is filled before the turn starts, so the prize is in place when that side comes
    // into view.
    void drawCard(Life& life, const Prize& won) {
        update(won);
        turnUp(life, 0.5, {});
    }
    void setCost(int gold) { _cost->mytext(std::to_string(gold)); }
    // Item type 0 marks a card that nobody has turned yet. hideCards depends on this when it
    // resets cards with an empty prize.
    bool isDrawn() const { return prize.itemType != 0; }

    // Public because showPrices compares it with the grand prize to decide whether a reset is
    // allowed.
    Prize prize;

private:
    Ref<GameTextField> _cost;
    Ref<PrizeItem> _item;
};

// Cards are turned for gold, one by one or all at once. A new board is dealt when the grand prize has been found.
class DrawCardPanel final : public BasePanel {
public:
    DrawCardPanel()
        : BasePanel({.panelId = 543,
                     .isMask = true,
                     .isPopType = true,
                     .size = {660, 520},
                     .picture = "drawcard_bg",
                     .title = "drawcard_title",
                     .close = CLOSE}) {}

    void update(const GC_DrawCard_GetListMessage& reply) { showBoard(reply.board); }
    void dealt(const GC_DrawCard_ResetMessage& reply) { showBoard(reply.board); }
    // The card is turned before the prices are shown, since showPrices looks through the cards'
    // prizes. In the other order a grand prize drawn just now would not enable the reset.
    void drawCard(const GC_DrawCard_DrawMessage& draw) {
        turn(draw.card);
        showPrices(draw.cost, draw.allCost);
    }
    // The remaining cost drops to 0 at once, but the cards come one per timer tick. With 20 cards,
    // 20 ticks turn them and the 21st finds the queue empty and brings the prices back.
    void drawAllCard(const GC_DrawCard_AllMessage& all) {
        _allCost = 0;
        _getItemList.assign(all.cards.begin(), all.cards.end());
        _timer.start(shown, [this] { revealNext(); });
    }
    void clear() override { hideCards(); }

private:
    void initChildUI() override {
        picture("drawcard_bg1", {22, 42}, {416, 460});
        for (int i = 0; i < 36; ++i) {
            // Six cards to a row, 67 apart across and 75 down. Card i = 8 is in column 2 of row 1,
            // so it sits at x = 32 + 134 = 166 and y = 50 + 75 = 125.
            const auto card = put(make<DrawCardItem>(), {32 + 67.0 * (i % 6), 50 + 75.0 * (i / 6)});
            // The handler gets a plain pointer to its card. A Ref stored inside the card's own
            // handler would make the card keep itself alive.
            card->onClick([this, i, one = card.get()] {
                // Clicks do nothing on a turned card or while the queue is being revealed. The
                // server counts cards from 1, hence i + 1.
                if (!one->isDrawn() && !_timer.running()) askForCard(i + 1);
            });
            _cards.push_back(card);
        }
        constexpr double LEFT = 448, WIDTH = 190, BUTTONS = LEFT + 35;
        inset({LEFT, 42, WIDTH, 250});
        _time = text({.at = {LEFT, 48}, .width = WIDTH, .size = 10, .align = "center"});
        text({.at = {LEFT, 84}, .width = WIDTH, .color = Ink::gold, .size = 16, .bold = true, .align = "center"})
            ->mytext("Giải Lớn");
        _grand = put(make<PrizeItem>(), {LEFT + 52, 120});
        _grand->bgVisible(false);
        _grand->setIconScale(0.9);
        text({.at = {LEFT + 30, 250}, .color = Ink::label})->mytext("Giá lật (vàng):");
        _price = text({.at = {LEFT + 125, 250}, .color = Ink::gold, .bold = true});
        // Stands there until the first board or draw brings the real price.
        _price->mytext("500");
        button({.at = {BUTTONS, 302}, .word = "drawcard_txt1", .background = "drawcard_btn1"},
               [this] { openWith(&DrawCardFinalPrizePanel::update, _finalItemList); });
        button({.at = {BUTTONS, 342}, .word = "drawcard_txt3", .background = "drawcard_btn2"},
               [] { openPanel<DrawCardPrizePanel>(); });
        _all = untilTold(button({.at = {BUTTONS, 382}, .word = "drawcard_txt2", .background = "drawcard_btn1", .id = 1},
                                [this] { askForAll(); }));
        _reset = untilTold(
            button({.at = {BUTTONS, 422}, .word = "drawcard_txt4", .background = "drawcard_resetBtn", .id = 2},
                   [this] { reset(); }));
        // One lock covers both buttons. Drawing a single card goes through it too, so a click on a
        // card also switches these two off.
        _playing.add(*_all);
        _playing.add(*_reset);
        ruleButton({.at = {BUTTONS, 462}, .word = "drawcard_ruleWord", .background = "drawcard_ruleBtn"},
                   "DrawCard_Rule");
        clear();
    }

    void hideCards() {
        for (const auto& card : _cards) {
            card->update({});
            card->visible = false;
        }
    }
    // The timer stops first, or a reveal still running would go on turning cards on the new board.
    // Cards already drawn are then laid face up without motion, unlike in turn.
    void showBoard(const CardBoard& board) {
        _timer.stop();
        _finalObj = board.grandPrize;
        _finalItemList = board.grandPrizes;
        _grand->update(_finalObj);
        _time->mytext(periodText(board.start, board.end, "-", DateForm::withoutYear));
        // Cells that the board does not name stay hidden, so a board may have fewer cards than
        // there are cells.
        hideCards();
        for (const auto& card : board.cards)
            if (auto* const cell = cellOf(card)) {
                cell->update(card.prize);
                cell->visible = true;
            }
        showPrices(board.cost, board.allCost);
    }
    // Ends the wait after a move. The button for all cards is enabled even when nothing is left to
    // pay, and askForAll then answers with a hint.
    void showPrices(int cost, int allCost) {
        _cost = cost;
        _allCost = allCost;
        _price->mytext(std::to_string(cost));
        for (const auto& card : _cards) card->setCost(cost);
        _all->enable(true);
        // A reset needs either no remaining cost or the grand prize among the turned cards. With
        // 900 still to pay and no card equal to _finalObj the button stays off; once that prize
        // turns up it goes on, although 900 is still open.
        _reset->enable(allCost == 0 ||
                       std::ranges::any_of(_cards, [this](const auto& card) { return card->prize == _finalObj; }));
    }
    // Turns the server's index, counted from 1, into a cell: 1 gives the first and 36 the last. An
    // index such as 0 or 37 gives null, and the callers then skip that card.
    DrawCardItem* cellOf(const DrawnCard& card) const {
        return card.index >= 1 && card.index <= std::ssize(_cards) ? _cards[static_cast<size_t>(card.index - 1)].get()
                                                                   : nullptr;
    }
    void turn(const DrawnCard& card) {
        if (auto* const cell = cellOf(card)) cell->drawCard(shown, card.prize);
    }

    // Runs once per tick. The tick after the last card stops the timer and calls showPrices with
    // the old single price and a remaining cost of 0, so the buttons stay off until the whole
    // queue has been shown.
    void revealNext() {
        if (_getItemList.empty()) {
            _timer.stop();
            showPrices(_cost, 0);
            return;
        }
        turn(_getItemList.front());
        _getItemList.pop_front();
    }

    // Single draws, the draw of all cards and the reset are sent from here, so they share one lock
    // and one way to get the board again.
    void play(const Request& move) { Session::sendOrAsk(move, CG_DrawCard_GetListMessage{}, _playing.off()); }
    void askForCard(int index) {
        // The enabled state of this button doubles as the sign that no move is under way.
        if (!_all->enable()) return;  // the price of the next one comes with its answer
        askOnce({shown, _cost}, LocalCacheData.drawcard, substitute("Dùng {0} vàng để lật lá bài này?", {*_cost}),
                [this, index] { play(CG_DrawCard_DrawMessage{.index = index}); });
    }
    // With nothing left to pay there is only a hint to reset; otherwise the player confirms the
    // full price before the move is sent.
    void askForAll() {
        if (_allCost == 0) return ErrorTip::getInstance().alert("已全部解开，请重置。");
        confirmThen<AlertNew>({shown, _allCost}, substitute("全部解开需要{0}金币，是否继续。", {*_allCost}),
                              [this] { play(CG_DrawCard_AllMessage{}); });
    }
    void reset() {
        // While a card is still in motion the press is dropped without a message.
        if (std::ranges::any_of(_cards, [](const auto& card) { return card->isTurning(); })) return;
        const auto deal = [this] { play(CG_DrawCard_ResetMessage{}); };
        // With a remaining cost of 0 there is no prize left to lose, so the new deal needs no
        // question.
        if (_allCost == 0)
            deal();
        else
            confirmThen<AlertNew>(shown, "重置将无法获取剩余奖励，是否重置。", deal);
    }

    Prize _finalObj;
    std::vector<Prize> _finalItemList;
    std::deque<DrawnCard> _getItemList;  // drawn at once, and still to be shown
    Quoted<int> _cost, _allCost;
    ButtonLock _playing;  // from a press until the prices that it made old are there again
    GameTimer _timer{100};
    std::vector<Ref<DrawCardItem>> _cards;
    Ref<PrizeItem> _grand;
    Ref<GameTextField> _time, _price;
    Ref<Button> _all, _reset;
};

const PanelEntry<DrawCardPanel> board{"drawcardPanel"};
const PanelEntry<DrawCardFinalPrizePanel> grandPrizes{"drawCardFinalPrizePanel"};
const PanelEntry<DrawCardPrizePanel> wonPrizes{"drawCardPrizePanel"};
const ReplyTo<&DrawCardPanel::update> onBoard;
const ReplyTo<&DrawCardPanel::dealt> onReset;
const ReplyTo<&DrawCardPanel::drawCard> onDraw;
const ReplyTo<&DrawCardPanel::drawAllCard> onAll;
const ReplyTo<&DrawCardPrizePanel::update> onWon;

}  // namespace
