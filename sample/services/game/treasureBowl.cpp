/*
 * Runs a bowl that collects gold from one shake and one deposit a day until the player withdraws
 * it. Deposits also raise the bowl's level, and the level decides how much a withdrawal pays.
 * `state` shows which operations are open, and `operate` checks the same conditions again before
 * it acts.
 */
#include "data/treasureBowl.h"

#include "calendar.h"
#include "net/message/treasureBowl.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"

namespace {

constexpr int32_t DEPOSIT = 50, GOLD_A_PIP = 5;

struct Bowl {
    static constexpr const char* name = "treasureBowl";
    int32_t level = 1, days = 0, gold = 0, shakenOn = 0, storedOn = 0;
    void fields(Fields& f) { f(level, days, gold, shakenOn, storedOn); }
};

const Serves state(CG_TreasureBowl_OpenMessage::type, [](Visit& visit) {
    const auto& bowl = visit.player.record<Bowl>();
    visit.reply.add(GC_TreasureBowl_OpenMessage{bowl.level, bowl.days, bowl.gold, bowl.shakenOn != Calendar::today(),
                                                bowl.storedOn != Calendar::today(), bowl.gold > 0});
});
const Serves operate(CG_TreasureBowl_OptMessage::type, [](Visit& visit) {
    auto& bowl = visit.player.record<Bowl>();
    // The level needs a row in the table. `operate` keeps to this by raising it only when the next
    // row exists.
    const auto& row = *cornucopiaData().find(bowl.level);
    GC_TreasureBowl_OptMessage done{visit.asked<CG_TreasureBowl_OptMessage>().operation};
    if (done.operation == BOWL_SHAKE && bowl.shakenOn != Calendar::today()) {
        bowl.shakenOn = Calendar::today();
        done.dice = rollBetween(1, 6);
        // Sets the gold of the reply and adds it to the bowl in one step: a 4 on the dice is worth
        // 20.
        bowl.gold += done.gold = done.dice * GOLD_A_PIP;
    } else if (done.operation == BOWL_STORE && bowl.storedOn != Calendar::today()) {
        // Paid before the day is noted, so without enough gold the deposit stays open for today.
        if (!pay(visit, GOLD, DEPOSIT)) return visit.reply.refuse(done.type, Refusal::NO_GOLD);
        bowl.storedOn = Calendar::today();
        bowl.gold += done.gold = DEPOSIT;
        // Counts deposits, which need not be on days in a row. With a `time` of 3 the third raises
        // the level and the count begins again; at the highest level it just goes on.
        if (++bowl.days >= row.time && cornucopiaData().find(bowl.level + 1)) {
            ++bowl.level;
            bowl.days = 0;
        }
    } else if (done.operation == BOWL_WITHDRAW && bowl.gold > 0) {
        // The rate is in percent and rounds down: 55 gold at 110 give 60.
        done.gold = bowl.gold * row.stageRate / 100;
        give(visit, {{1, GOLD, done.gold}});
        // Level, days and gold return to their defaults. The two dates are carried over, or the
        // player could shake and deposit again on the same day.
        bowl = {.shakenOn = bowl.shakenOn, .storedOn = bowl.storedOn};
    } else {
        return visit.reply.refuse(done.type, Refusal::FAILED);
    }
    visit.reply.add(done);
});

}  // namespace
