/*
 * Runs a game of finding pairs in which the server holds the board and the panel draws it. A click
 * sends the card's row and column, the answer gives the picture to turn up, and when the turning
 * ends the open cards are compared. After that the panel asks for the board again, and its arrival
 * ends the turn and lets the player click once more. Claiming the gift is a separate request,
 * which asks for a board only when no card is left to play.
 */
#include "globals/constObject.h"
#include "net/message/mstching.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/flipCard.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

// Keeps its own copy of the card's data and draws from it, so each change goes through updata to
// keep the look and the data in step.
class MstchingItem final : public FlipCard {
public:
    static constexpr double SIZE = 66;
    MstchingItem()
        : FlipCard("mstching_cardBack", "mstching_cardFront", {SIZE, SIZE}), _picture(front->picture("", {7, 7})) {}

    void updata(const MstchingCard& shown) {
        card = shown;
        // Must come before isCan is asked below, because a hidden card counts as not playable and
        // would be drawn in half colour.
        visible = true;
        lay(card.itemType == MstchingCard::UP);
        // An index of 0 or less names no picture, so the front is left empty.
        _picture->show(card.index > 0 ? "mstching_card" + std::to_string(card.index) : "");
        if (isCan())
            ColorUtil::setNomalColor(*this);
        else
            ColorUtil::setHalfColor(*this);
    }
    // The picture becomes known only with the server's answer, so the front is filled in first and
    // the turning starts after it. The given call is handed on to run at its end.
    void turn(Life& life, int index, Call end) {
        card.index = index;
        card.itemType = MstchingCard::UP;
        updata(card);
        turnUp(life, 1, {}, std::move(end));
    }
    void set(int MstchingCard::*field, int value) {
        card.*field = value;
        updata(card);
    }
    // Testing visible as well keeps out the places that the board did not fill, whose old data is
    // still in card.
    bool isCan() const { return visible && card.state == MstchingCard::IN_PLAY; }

    MstchingCard card;

private:
    Ref<Image> _picture;
};

// Pairs among sixteen cards. The board is the server's, and is asked for anew after each turn.
class MstchingPanel final : public BasePanel {
public:
    MstchingPanel()
        : BasePanel({.panelId = 567,
                     .isMask = true,
                     .isPopType = true,
                     .size = {400, 510},
                     .picture = "mstching_bg",
                     .title = "mstching_title",
                     .close = {"mstching_close"}}) {}

    // Takes the server's board as the whole truth: places beyond its list are hidden, and whatever
    // the panel had changed by itself is overwritten.
    void updata(const GC_Mstching_OpenMessage& board) {
        for (size_t i = 0; i < _cards.size(); ++i) {
            if (i < board.dataList.size())
                _cards[i]->updata(board.dataList[i]);
            else
                _cards[i]->visible = false;
        }
        // Ending the turn drops work still tied to it, so that a delayed comparison cannot alter
        // the new cards. Emptying _turning then lets pick accept clicks again.
        _turn.end();
        _turning = {};
        _time->mytext(getString("expand_time") +
                      periodText(board.beginTime, board.endTime, "---", DateForm::withoutYear));
        // Either a free turn or a ticket is enough. pick reads this flag and does not work it out
        // again.
        _turnsLeft = board.freeTimes > 0 || board.itemNum > 0;
        _free->mytext(substitute("Miễn phí: {0}", {board.freeTimes}));
        _struck->visible = board.freeTimes == 0;
        _tickets->update(Prize{Prize::ITEM, ConstObject.mstchingCostId, board.itemNum});
        // Written after update, so that this plain number is the one that stays.
        _tickets->numTxt()->mytext(std::to_string(board.itemNum));
        _gift->state(board.rewardState);
    }
    // The card to turn is found by the row and column of the request, while the answer supplies
    // its picture. Rewards may be absent, and when there are several only the first is announced.
    void getShowGift(const GC_Mstching_TurnoverMessage& turn, const CG_Mstching_TurnoverMessage& asked) {
        for (const auto& one : _cards)
            if (one->isCan() && one->card.row == asked.row && one->card.column == asked.column)
                one->turn(_turn, turn.index, [this] { compare(); });
        if (turn.rewards.empty()) return;
        const auto item = EquipUtil::getBagItemVo(turn.rewards.front());
        AutoTip::addItem(substitute("{0}*{1}", {item.name, item.num}));
    }
    void success(const GC_Mstching_RewardMessage&) {
        _gift->granted();
        AutoTip::claimed();
    }
    void clear() override {
        _turn.end();
        for (const auto& card : _cards) card->visible = false;
    }

private:
    void initChildUI() override {
        _time = text({.at = {20, 38}, .width = 360, .color = 0x33cc33, .size = 11, .align = "center"});
        ruleButton({.at = {310, 60}, .word = "dailySign_yBtn", .background = "button_smallYellow"}, "mstching_rule");
        inset({52, 92, 296, 296});
        for (int i = 0; i < 16; ++i) {
            // Four to a row, 70 apart: card 6 falls in column 2 of row 1, at 202, 172.
            const auto card = put(make<MstchingItem>(), {62 + 70.0 * (i % 4), 102 + 70.0 * (i / 4)});
            // A plain pointer keeps the card's handler from owning the card itself; _cards holds
            // it for as long as the panel lives.
            card->onClick([this, one = card.get()] { pick(*one); });
            card->visible = false;
            _cards.push_back(card);
        }
        _free = text({.at = {28, 436}, .bold = true});
        _struck = picture("mstching_lines", {26, 443}, {84, 4});
        _struck->visible = false;
        _tickets = put(make<PrizeItem>(), {116, 396});
        _tickets->bgVisible(false);
        const auto icon = picture("mstching_giftIcon", {215, 415}, {60, 60});
        icon->handCursor = true;
        tooltip(*icon, itemTip(Prize{Prize::GIFT_BOX, ConstObject.mstchingGiftId, 1}), 150);
        const ClaimLook look{.background = "mstching_blueBtn", .ready = "mstching_getWord"};
        _gift = untilTold(put(make<ClaimButton>(look, [this] { takeGift(); }), {285, 430}));
    }

    // Only the lack of turns is told to the player. A click on a card that is matched or already
    // up, or made during a turn, is passed over in silence.
    void pick(const MstchingItem& one) {
        if (!_turnsLeft) return AutoTip::addItem("道具不足!");
        if (!one.isCan() || one.isUp() || _turning) return;
        // Taken before sending, so a second click cannot start another turn while the answer is on
        // its way. A refusal asks for the board, which frees it again.
        _turning = _turn.token();
        send(CG_Mstching_TurnoverMessage{one.card.row, one.card.column}, _turn, {.refused = [this] { askForBoard(); }});
    }
    // Runs when a card has finished turning. With one card up it is the first of a pair, so there
    // is nothing to judge and the board is fetched at once.
    void compare() {
        std::vector<Ref<MstchingItem>> up;
        std::ranges::copy_if(_cards, std::back_inserter(up),
                             [](const auto& one) { return one->isCan() && one->isUp(); });
        if (up.size() < 2) return askForBoard();
        up.resize(2);
        const bool isPair = up[0]->card.index == up[1]->card.index;
        // A pair is settled with no delay, but two different cards stay up for 1000 so they can be
        // seen. Indexes 3 and 3 become MATCHED, while 3 and 5 go DOWN. The cards are captured by
        // value because the local list is gone by then.
        after(_turn, isPair ? 0 : 1000, [this, up, isPair] {
            for (const auto& one : up) {
                if (isPair)
                    one->set(&MstchingCard::state, MstchingCard::MATCHED);
                else
                    one->set(&MstchingCard::itemType, MstchingCard::DOWN);
            }
            askForBoard();
        });
    }
    void takeGift() {
        const auto goOn = [this] {  // with new cards, where they have not come with the answer
            if (std::ranges::none_of(_cards, [](const auto& one) { return one->isCan(); })) askForBoard();
        };
        send(CG_Mstching_RewardMessage{}, shown, {.done = goOn});
    }
    void askForBoard() {
        // A refusal must empty _turning here, since no board will come to do it and the cards
        // would stay locked.
        send(CG_Mstching_OpenMessage{}, _turn, {.refused = [this] { _turning = {}; }});
    }

    bool _turnsLeft = false;
    Life _turn;
    LifeToken _turning;  // from the click until the board has come again
    std::vector<Ref<MstchingItem>> _cards;
    Ref<GameTextField> _time, _free;
    Ref<Image> _struck;
    Ref<PrizeItem> _tickets;
    Ref<ClaimButton> _gift;
};
const PanelEntry<MstchingPanel> entry{"mstchIngPanel", 407};
const ReplyTo<&MstchingPanel::updata> onBoard;
const ReplyTo<&MstchingPanel::getShowGift> onTurn;
const ReplyTo<&MstchingPanel::success> onGift;

}  // namespace
