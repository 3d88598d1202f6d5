/*
 * Runs two games: catching treasure, with a limited number of plays a day, and a money tree raised
 * in steps. Each keeps its state in a record of the player. A tree has to be bought, then have its
 * fertiliser settled, and only then be harvested; the harvest plants the next step or ends the
 * game.
 */
#include "../order.h"
#include "activities.h"
#include "calendar.h"
#include "data/catchTreasure.h"
#include "data/moneyTree.h"
#include "globals/constObject.h"
#include "net/message/catchTreasure.h"
#include "net/message/moneyTree.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

constexpr int32_t FIRST_TREE = 10376, NOT_CHOSEN = 2;
const Activities listed{269, 288};

struct Catches {
    static constexpr const char* name = "catchTreasure";
    int32_t day = 0, plays = 0;
    // Refills the plays on a new day before handing them out. It returns a reference so that the
    // award can count down the stored number.
    int32_t& left() { return plays = Calendar::isNewDay(day) ? ConstObject.catTreaTotalTimes : plays; }
    void fields(Fields& f) { f(day, plays); }
};

const Serves plays(CG_OPEN_TREASURE_PANNALMessage::type, [](Visit& visit) {
    visit.reply.add(GC_OPEN_TREASURE_PANNALMessage{visit.player.record<Catches>().left()});
});
const Serves award(CG_GET_AWARDMessage::type, [](Visit& visit) {
    auto& left = visit.player.record<Catches>().left();
    if (left < 1) return visit.reply.refuse(GC_GET_AWARDMessage::type, Refusal::NO_ATTEMPTS);
    --left;
    // Commas on both sides make whole ids match: 1 is not found in ",11,21,". Walking the table
    // rather than the request means that an id named twice pays once.
    const std::string ids = "," + visit.asked<CG_GET_AWARDMessage>().ids + ",";
    for (const auto& row : catchTreasureDataList())
        if (ids.find("," + std::to_string(row.id) + ",") != std::string::npos) give(visit, {row});
    visit.reply.add(GC_GET_AWARDMessage{});
});

struct Tree {
    static constexpr const char* name = "moneyTree";
    // The first tree starts with the free fertiliser already settled (0); later ones start as
    // NOT_CHOSEN.
    int32_t step = 1, bought = 0, fertiliser = 0, finished = 0;
    // The step must have a row, as the result is not checked; the harvest moves on only when the
    // next row exists.
    const MoneyTreeTemplateData& row() const { return *moneyTreeData().find(step); }
    void fields(Fields& f) { f(step, bought, fertiliser, finished); }
};

void tell(Visit& visit) {
    const auto tree = visit.player.record<Tree>();
    visit.reply.add(GC_MONEYTREE_OPENPANELMessage{tree.step, tree.bought, tree.fertiliser, tree.finished,
                                                  heldOf(visit.player, tree.row().itemType, tree.row().itemId),
                                                  Calendar::start(), Calendar::end()});
}

const Order planted("moneyTree", [](const Ordered& order) { order.player().record<Tree>().bought = order.number(); });
const Serves state(CG_MONEYTREE_OPENPANELMessage::type, tell);
const OnPurchase firstTree({FIRST_TREE}, [](Visit& visit, const auto&) { visit.player.record<Tree>().bought = 1; });
const Serves laterTree(CG_MONEYTREE_BUYMessage::type, [](Visit& visit) {
    auto& tree = visit.player.record<Tree>();
    if (!tree.bought && !pay(visit, tree.row().moneyType, tree.row().money))
        return visit.reply.refuse(GC_MONEYTREE_OPENPANELMessage::type, Refusal::NO_GOLD);
    tree.bought = 1;
});
const Serves fertilise(CG_MONEYTREE_SELECTMessage::type, [](Visit& visit) {
    auto& tree = visit.player.record<Tree>();
    const bool paid = visit.asked<CG_MONEYTREE_SELECTMessage>().paid;
    // Payment is tried last, so a request refused for another reason costs nothing.
    if (!tree.bought || tree.fertiliser != NOT_CHOSEN || (paid && !pay(visit, tree.row())))
        return visit.reply.refuse(GC_MONEYTREE_SELECTMessage::type, Refusal::NO_MATERIAL);
    tree.fertiliser = paid;
    visit.reply.add(GC_MONEYTREE_SELECTMessage{});
});
const Serves harvest(CG_MONEYTREE_LUCKMessage::type, [](Visit& visit) {
    auto& tree = visit.player.record<Tree>();
    const int32_t total = visit.asked<CG_MONEYTREE_LUCKMessage>().total;
    double most = 0;
    for (const auto& coin : tree.row().getMoneyList) most += coin.itemNum * coin.times;
    // The client reports its total, and this is the ceiling: 10 x 5 and 20 x 2 make 90, and a
    // multiple of 2 allows 180, so 181 is refused.
    most *= tree.fertiliser ? tree.row().payMultiple : tree.row().freeMultiple;
    if (!tree.bought || tree.finished || tree.fertiliser == NOT_CHOSEN || total < 0 || total > most)
        return visit.reply.refuse(GC_MONEYTREE_LUCKMessage::type, Refusal::FAILED);
    if (total) give(visit, {{1, GOLD, total}});
    if (moneyTreeData().find(tree.step + 1))
        tree = {.step = tree.step + 1, .fertiliser = NOT_CHOSEN};
    else
        tree.finished = 1;
    visit.reply.add(GC_MONEYTREE_LUCKMessage{});
});

}  // namespace
