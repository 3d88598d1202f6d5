/*
 * Runs quick fights in which both sides play heroes dealt from a table. JOIN makes the player
 * wait, and a later POLL lets match hold the fight, log it and start the cooldown. The running
 * fight number decides both hands, the rival's strength and the log id. The latest five fights
 * stay in the Melee record with their reports, from which history and again answer.
 */
#include "net/message/fuzion.h"

#include "base/clock.h"
#include "base/number.h"
#include "data/finalPvP.h"
#include "refusals.h"
#include "templateArmy.h"

namespace {

constexpr int64_t COOLDOWN = 65'000;
constexpr size_t KEPT = 5;

struct Melee {
    static constexpr const char* name = "fuzion";
    struct Past {
        FightLog log;
        PvpFightReport report;
        void fields(Fields& f) { f(log, report); }
    };
    bool waits = false;
    Long freeAt{};
    int32_t fought = 0;
    std::vector<Past> past;  // the latest first

    // Time left until freeAt, held at 0 once that has passed, so that the JOIN check can test for
    // zero.
    FuzionQueue queue() const { return {waits, Long::of(std::max<int64_t>(0, freeAt.value() - epochMilliseconds()))}; }
    void fields(Fields& f) { f(waits, freeAt, fought, past); }
};

// Deal 7 starts at 35 % 30 = 5 and takes rows 6 to 10; deal 6 is back at rows 1 to 5. A missing
// row makes the hand shorter.
std::vector<int32_t> dealt(int32_t deal) {  // five of the thirty
    std::vector<int32_t> codes;
    for (int32_t i = 0; i < 5; ++i)
        if (const auto* const row = fuzionData().find(1 + (deal * 5 + i) % 30)) codes.push_back(toInt((*row)[0]));
    return codes;
}

void match(Visit& visit, Melee& melee) {
    // The player gets the even deal and the rival the odd one after it, so their hands share no
    // row. Thirty rows hold six deals, so the hands repeat after three fights.
    const int32_t deal = 2 * melee.fought++;
    melee.waits = false;
    // Set before the reply, because queue() reads the cooldown from freeAt. It runs from the start
    // of the fight.
    melee.freeAt = Long::of(epochMilliseconds() + COOLDOWN);
    visit.reply.add(GC_Fuzion_FightMessage{{FuzionQueue::MATCHED, melee.queue().cooldown}});
    const Fought fought =
        fight(visit, FightType::PVP_FUZION,
              {.code = 60 + melee.fought, .strength = melee.fought % 3 ? 0.85 : 1.2, .heroCodes = dealt(deal + 1)},
              {.own = templateArmy(visit.player, FightType::PVP_FUZION, dealt(deal))});
    const FightLog log{Long::of(int64_t{melee.fought}),
                       Long::of(epochMilliseconds()),
                       fought.report.beanData.iswin,
                       "S" + std::to_string(1 + melee.fought % 5),
                       fought.enemy.name,
                       fought.won() ? 10 : 2};
    melee.past.insert(melee.past.begin(), {log, fought.report});
    // Cuts off the oldest entries; the minimum keeps resize from adding empty ones while there are
    // fewer than five.
    melee.past.resize(std::min(melee.past.size(), KEPT));
}

const Serves info(CG_Fuzion_InfoMessage::type,
                  [](Visit& visit) { visit.reply.add(GC_Fuzion_InfoMessage{visit.player.record<Melee>().queue()}); });

const Serves queue(CG_Fuzion_FightMessage::type, [](Visit& visit) {
    auto& melee = visit.player.record<Melee>();
    const auto asked = visit.asked<CG_Fuzion_FightMessage>();
    if (asked.action == asked.POLL && melee.waits) return match(visit, melee);
    // A JOIN during the cooldown does not wait, and the reply then carries the time left. An
    // action other than JOIN takes him out of the queue.
    melee.waits = asked.action == asked.JOIN && melee.queue().cooldown.isZero();
    visit.reply.add(GC_Fuzion_FightMessage{melee.queue()});
});

const Serves history(CG_Fuzion_FightLogListMessage::type, [](Visit& visit) {
    GC_Fuzion_FightLogListMessage reply;
    for (const auto& one : visit.player.record<Melee>().past) reply.logs.push_back(one.log);
    visit.reply.add(reply);
});

const Serves again(CG_Fuzion_FightLog_ShowMessage::type, [](Visit& visit) {
    const Long wanted = visit.asked<CG_Fuzion_FightLog_ShowMessage>().logId;
    for (const auto& one : visit.player.record<Melee>().past) {
        if (one.log.logId != wanted) continue;
        visit.reply.add(GC_Fuzion_FightLog_ShowMessage{});
        return visit.reply.add(GC_PVP_Fight_showMessage{one.report});
    }
    visit.reply.refuse(GC_Fuzion_FightLog_ShowMessage::type, Refusal::FAILED);
});

}  // namespace
