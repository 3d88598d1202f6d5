/*
 * Lets the player flip nine cards and claim five rewards for the cards found. The board message
 * fills the whole panel, while the flip, reward and reset messages change parts of it. A flip or a
 * new round goes out through play, which passes on what switching the round button off returns;
 * pick refuses flips while that button is off, and a new board switches it on again. The price,
 * the reward list and the small card pictures are the state that these steps share.
 */
#include <map>

#include "base/number.h"
#include "net/message/valentine.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/flipCard.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"

namespace {

constexpr int PLACES = 9, ROWS = 5, FIRST_CARD = 101;

// The rows built from FIRST_CARD use 101 to 108, so the single card takes the next picture number,
// 109, whatever its own id is.
int pictureOf(int card) { return card == ValentineCard::SINGLE ? 109 : card; }

class CardItem final : public FlipCard {
public:
    explicit CardItem(const Call& pick) : FlipCard("Valentine_cardBack", "Valentine_cardFront", {96, 108}) {
        back->onClick([this, pick] {
            // A click during the turn is dropped, so one card cannot start a second request while
            // it is still moving.
            if (!isTurning()) pick();
        });
    }
    void reset() { lay(false); }
    // Lays the card open without a turn, for cards that were already open when the board arrived;
    // update plays the turn for a fresh flip.
    void opened(int card) {
        face(card);
        lay(true);
    }
    void update(Life& life, int card) {
        face(card);
        turnUp(life, 0.4, {});
    }

private:
    void face(int card) { _face->show(substitute("Valentine_face{0}", {pictureOf(card)})); }
    // The base class has built front by the time this initialiser runs, so the face can be placed
    // on it here.
    const Ref<Image> _face = front->picture("", {10, 16});
};

class ValentinePanel final : public BasePanel {
public:
    ValentinePanel()
        : BasePanel({.panelId = 456, .size = {700, 550}, .frame = FrameStyle::gift, .title = "Valentine_title"}) {}

    void update(const GC_Valentine_PANLEMessage& state) {
        _time->mytext("3、活动时间：" + periodText(state.start, state.end, "---", DateForm::withoutYear));
        _newRound->enable(true);
        showCost(state.cost);
        // Kept because claim later looks up the card ids of a row here.
        _rewards = state.rewards;
        for (size_t row = 0; row < ROWS && row < _rewards.size(); ++row)
            _prizes[row]->update(Festival::giftBox(_rewards[row].giftId));
        // The statuses take the same path as a reward reply, so the buttons are set in one place.
        updateReward({_rewards});
        // Darkened first, so that after the loop below just the cards lying open on this board are
        // lit.
        for (const auto& [card, picture] : _pictures) ColorUtil::setBlackColor(*picture);
        for (size_t place = 0; place < PLACES && place < state.board.size(); ++place) {
            const auto& card = state.board[place];
            if (card.status == card.FACE_DOWN) {
                _cards[place]->reset();
            } else {
                light(card.id);
                _cards[place]->opened(card.id);
            }
        }
    }
    void openResult(const GC_Valentine_OPENMessage& flip) {
        showCost(flip.cost);
        updateReward({flip.rewards});
        light(flip.card);
        // The cast turns a negative position into a huge number, so one comparison rejects both -1
        // and 9.
        if (size_t(flip.position) < PLACES) _cards[size_t(flip.position)]->update(shown, flip.card);
    }
    void updateReward(const GC_Valentine_REWARDMessage& list) {
        for (size_t row = 0; row < ROWS && row < list.rewards.size(); ++row)
            _claims[row]->state(list.rewards[row].status);
    }
    void reset(const GC_Valentine_RESETMessage&) {
        for (const auto& claim : _claims) claim->state(ClaimState::NOT_YET);
        for (const auto& [card, picture] : _pictures) ColorUtil::setBlackColor(*picture);
        // This also sets the price to 0, so the first flip of the new round goes out without a
        // question.
        turnAllDown();
    }
    void clear() override {
        // With no rewards stored, claim returns at once for every row until the next board
        // arrives.
        _rewards.clear();
        turnAllDown();
    }

private:
    void initChildUI() override {
        text({.at = {34, 38}, .width = 630, .color = Ink::faint})
            ->mytext(
                "活动说明：\n1、翻到对应的卡牌，就可以获得相应的奖励。\n2、每局前两次翻卡免费，第三次开始每次翻牌增加80"
                "金币。");
        _time = text({.at = {34, 100}, .width = 630, .color = Ink::faint});
        _time->mytext("3、活动时间：\n");
        text({.at = {34, 140}, .color = Ink::label})->mytext("Vàng cho lần lật tới:");
        _costLine = text({.at = {165, 132}, .color = Ink::gold, .size = 22, .bold = true});
        _newRound =
            untilTold(button({.at = {262, 132}, .background = ButtonUtil::BigYellow, .label = "Ván Mới"}, [this] {
                confirmThen<AlertNew>(shown, "此次消耗100金币进行重置，确认继续？",
                                      [this] { play(CG_Valentine_RESETMessage{}); });
            }));
        inset({30, 172, 330, 352});
        // Places run left to right and then down: place 5 is column 2 of row 1, at 42 + 2 * 105 =
        // 252 and 180 + 114 = 294.
        for (int place = 0; place < PLACES; ++place)
            _cards.push_back(
                put(make<CardItem>([this, place] { pick(place); }), {42.0 + place % 3 * 105, 180.0 + place / 3 * 114}));
        for (int row = 0; row < ROWS; ++row) addRewardRow(row, 172.0 + row * 71);
    }
    void addRewardRow(int row, double top) {
        inset({372, top, 298, 68});
        _prizes.push_back(put(Festival::smallCell(0.5), {380, top + 5}));
        // Each row but the last needs a pair of cards: row 2 starts at 101 + 4 = 105 and shows 105
        // and 106. The last row shows the single card alone.
        const int first = FIRST_CARD + 2 * row;
        for (double left = 460;
             const int card : row < ROWS - 1 ? std::vector{first, first + 1} : std::vector{ValentineCard::SINGLE})
            _pictures[card] =
                picture(substitute("Valentine_item{0}", {pictureOf(card)}), {std::exchange(left, left + 54), top + 10});
        const ClaimLook look{.ready = "Valentine_receive", .taken = "Valentine_received"};
        _claims.push_back(put(make<ClaimButton>(look, [this, row] { claim(size_t(row)); }), {590, top + 20}));
    }
    // Stores and shows the price in one step, so the sum that pick asks about is the one on the
    // panel.
    void showCost(int cost) { _costLine->mytext(std::to_string(_cost = cost)); }
    // A card that belongs to no reward row has no picture here and is passed over.
    void light(int card) {
        if (const auto found = _pictures.find(card); found != _pictures.end()) ColorUtil::setNomalColor(*found->second);
    }
    void turnAllDown() {
        showCost(0);
        for (const auto& card : _cards) card->reset();
    }
    void play(const Request& move) { Session::sendOrAsk(move, CG_Valentine_PANLEMessage{}, _newRound->off()); }
    void pick(int place) {
        if (!_newRound->enable()) return;  // the price of this flip is not known yet
        const auto flip = [this, place] { play(CG_Valentine_OPENMessage{place}); };
        // A flip with a price goes through the question first; at a price of 0 the same request is
        // sent directly.
        if (_cost > 0)
            askOnce({shown, _cost}, LocalCacheData.valentine,
                    substitute("此次消耗{0}金币进行翻牌，确认继续？", {*_cost}), flip);
        else
            flip();
    }
    void claim(size_t row) {
        // The panel has five buttons even when the server sent fewer rewards.
        if (row >= _rewards.size()) return;
        const auto& reward = _rewards[row];
        // A pair is named by its two ids written one after the other: 101 and 102 give 101102. The
        // single card is named by its own id.
        const int key = reward.cardId1 == ValentineCard::SINGLE
                            ? reward.cardId1
                            : toInt(substitute("{0}{1}", {reward.cardId1, reward.cardId2}));
        send(CG_Valentine_REWARDMessage{key}, shown, {.done = [] { AutoTip::claimed(); }});
    }

    Quoted<int> _cost;
    std::vector<ValentineReward> _rewards;
    std::vector<Ref<CardItem>> _cards;
    std::map<int, Ref<Image>> _pictures;
    std::vector<Ref<PrizeItem>> _prizes;
    std::vector<Ref<ClaimButton>> _claims;
    Ref<GameTextField> _time, _costLine;
    Ref<Button> _newRound;  // enabled while the board and its price are known
};
const PanelEntry<ValentinePanel> entry{"valentinePanel"};
const ReplyTo<&ValentinePanel::update> onBoard;
const ReplyTo<&ValentinePanel::openResult> onFlip;
const ReplyTo<&ValentinePanel::updateReward> onReward;
const ReplyTo<&ValentinePanel::reset> onReset;

}  // namespace
