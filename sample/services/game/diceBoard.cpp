/*
 * Runs a dice board of three laps of 18 cells, with a side game of hand gestures. The handlers
 * reach the player's stored board through boardOf, which first renews the daily allowances, and
 * then read or change it and reply. A roll moves the piece and hands over to land, which gives out
 * the cell's rewards. Position and favor in turn decide which lap and favor gifts can be claimed.
 */
#include "../order.h"
#include "activities.h"
#include "calendar.h"
#include "data/monoPoly.h"
#include "net/message/monoPoly.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"
#include "till.h"

namespace {

constexpr int32_t LAP = 18, END = 54, FREE_ROLLS = 6, ROLL_PRICE = 10, HORSE_PRICE = 50, LUCKY_BOX = 18504, BETS = 3;
enum Cell { GIFT_BOX = 4, BLESSING };
const Activities listed{262};

// The stored state is the panel message itself, so the panel shows whatever the other handlers
// have changed. nextFace holds a die face ordered in advance; 0 means none.
struct Board {
    static constexpr const char* name = "diceBoard";
    GC_MONOPOLY_OPENPANELMessage state;
    int32_t day = 0, nextFace = 0;
    void fields(Fields& f) { f(state, day, nextFace); }
};

// Position, favor and the lists of claimed rewards outlast the day; the roll count, both doublings
// and the bets do not. A handler that read the record directly could see yesterday's allowances.
GC_MONOPOLY_OPENPANELMessage& boardOf(Visit& visit) {
    auto& board = visit.player.record<Board>();
    if (Calendar::isNewDay(board.day)) {
        board.state.usedRolls = board.state.doubleRewards = board.state.doubleSteps = 0;
        board.state.bets = BETS;
    }
    return board.state;
}
void append(std::string& list, int32_t number) { list += (list.empty() ? "" : ",") + std::to_string(number); }

Long land(Visit& visit, GC_MONOPOLY_OPENPANELMessage& board, bool doubled) {
    const auto* const cell = monoPolyGridDic().find(board.position);
    if (!cell || board.position == END) return {};
    append(board.landed, cell->id);
    // The mark belongs to the number just appended: after cells 3 and 7, the second one doubled,
    // the list reads 3,7_.
    if (doubled) board.landed += '_';
    if (Prize prize = cell->giftItem; (prize.itemNum *= doubled ? 2 : 1) > 0) grant(visit.player, {prize});
    // Set after the cell's own prize is granted, so a blessing doubles the landings that follow
    // and not this one. It lasts until boardOf clears it on a new day.
    if (cell->imgType == BLESSING) board.doubleRewards = 1;
    if (cell->imgType != GIFT_BOX) return {};
    give(visit, {{Prize::GIFT_BOX, LUCKY_BOX, 1}});
    for (const auto& stack : visit.player.record<Stock>().stacks)
        if (stack.codeId == LUCKY_BOX) return stack.id;
    return {};
}

const Order face("dice", [](const Ordered& o) { o.player().record<Board>().nextFace = o.number(); });
const Serves state(CG_MONOPOLY_OPENPANELMessage::type, [](Visit& visit) { visit.reply.add(boardOf(visit)); });
const Serves roll(CG_MONOPOLY_DICEMessage::type, [](Visit& visit) {
    auto& board = boardOf(visit);
    const bool free = board.usedRolls < FREE_ROLLS, doubled = board.doubleRewards;
    // Checked before payment, so a finished board costs no gold.
    if (board.position >= END) return visit.reply.refuse(GC_MONOPOLY_DICEMessage::type, Refusal::FAILED);
    if (!free && !pay(visit, GOLD, ROLL_PRICE))
        return visit.reply.refuse(GC_MONOPOLY_DICEMessage::type, Refusal::NO_GOLD);
    // Taken only after payment, so a refused roll keeps the ordered face. Exchanging it for 0
    // makes it count once.
    const int32_t ordered = std::exchange(visit.player.record<Board>().nextFace, 0);
    const int32_t steps = (ordered ? ordered : rollBetween(1, 6)) * (board.doubleSteps ? 2 : 1);
    ++board.usedRolls;
    // The piece stops at the end: from 50, ten steps lead to 54, while the reply still carries 10.
    board.position = std::min(END, board.position + steps);
    // The middle value is 0 for a free roll and 2 for a paid one, plus 1 if doubled, so a paid and
    // doubled roll sends 3.
    visit.reply.add(GC_MONOPOLY_DICEMessage{steps, (free ? 0 : 2) + doubled, land(visit, board, doubled)});
});
const Serves hand(CG_MONOPOLY_HANDMessage::type, [](Visit& visit) {
    auto& board = boardOf(visit);
    const int32_t own = visit.asked<CG_MONOPOLY_HANDMessage>().gesture, heros = rollBetween(1, 3);
    if (board.bets < 1 || own < 1 || own > 3)
        return visit.reply.refuse(GC_MONOPOLY_HANDMessage::type, Refusal::NO_TURNS);
    // Equal gestures give 2. Otherwise the outcome is 1 if the hero's gesture is the next one in
    // the circle 1, 2, 3, 1, and else 3: own 3 against 1 gives 1, own 1 against 3 gives 3.
    const int32_t outcome = own == heros ? 2 : own % 3 + 1 == heros ? 1 : 3;
    --board.bets;
    board.favor += *monoPolyBetDic().find(outcome);
    visit.reply.add(GC_MONOPOLY_HANDMessage{outcome, own, heros});
});
const Serves mission(CG_MONOPOLY_AWARD_PASSMessage::type, [](Visit& visit) {
    auto& board = boardOf(visit);
    const int32_t number = std::clamp(visit.asked<CG_MONOPOLY_AWARD_PASSMessage>().mission, 1, 3);
    // The gift is read from the cell that ends the lap: 18, 36 or 54.
    const Prize gift{Prize::GIFT_BOX, monoPolyGridDic().find(number * LAP)->eventParam, 1};
    if (!claim(visit, GC_MONOPOLY_AWARD_PASSMessage::type, number, board.position >= number * LAP, {gift})) return;
    append(board.missions, number);
    visit.reply.add(GC_MONOPOLY_AWARD_PASSMessage{board.missions});
});
const Serves favor(CG_MONOPOLY_AWARD_GOODMessage::type, [](Visit& visit) {
    auto& board = boardOf(visit);
    const int32_t reward = visit.asked<CG_MONOPOLY_AWARD_GOODMessage>().reward;
    // Only the last two digits choose the row, so 203 means row 3; the clamp keeps the index
    // inside the table.
    const int32_t number = std::clamp(reward % 100, 1, int32_t(monoPolyFavorArr().size()));
    const auto& row = monoPolyFavorArr()[size_t(number - 1)];
    // Rows from the fifth on share claim number 5, so they count as one reward.
    if (!claim(visit, GC_MONOPOLY_AWARD_GOODMessage::type, std::min(number, 5), board.favor >= row.needFavor,
               {row.giftItem}))
        return;
    append(board.favorRewards, reward);
    visit.reply.add(GC_MONOPOLY_AWARD_GOODMessage{board.favorRewards});
});
const Serves horse(CG_MONOPOLY_ADD_BUFFMessage::type, [](Visit& visit) {
    if (boardOf(visit).doubleSteps) return visit.reply.refuse(GC_MONOPOLY_ADD_BUFFMessage::type, Refusal::TAKEN);
    if (!pay(visit, GOLD, HORSE_PRICE)) return visit.reply.refuse(GC_MONOPOLY_ADD_BUFFMessage::type, Refusal::NO_GOLD);
    boardOf(visit).doubleSteps = 1;
    visit.reply.add(GC_MONOPOLY_ADD_BUFFMessage{});
});

}  // namespace
