#include "net/message/signRounds.h"

#include "../order.h"
#include "calendar.h"
#include "data/activitySign.h"
#include "data/signIn.h"
#include "mailBox.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

struct SignRounds {
    static constexpr const char* name = "signRounds";
    int32_t firstDay = 0;  // the rounds begin when he first looks
    int32_t step = 0, lastFreeDay = 0;
    void fields(Fields& f) { f(firstDay, step, lastFreeDay); }
};

// Three rounds of seven days. A day is claimed by its number from 1 to 21, a big prize by its id.
using Round = GC_SigninNew_OpenMessage;
constexpr int32_t SIGN = GC_SigninNew_SigninMessage::type, WEEK = 7, LAST_DAY = 21;

int32_t dayNumber(Player& player) {
    int32_t& first = player.record<SignRounds>().firstDay;
    if (!first) first = Calendar::today();
    return Calendar::today() - first + 1;
}
int32_t bigPrizeOf(const Round& round) { return 1000 + std::max(1, (round.signedDays + WEEK - 1) / WEEK) * WEEK; }

Round roundOf(Player& player) {
    const auto& claims = player.record<Claims>();
    const int32_t today = dayNumber(player), before = (std::min(today, LAST_DAY) - 1) / WEEK * WEEK;
    Round round{Calendar::midnight(1 - today), Calendar::midnight(1 + LAST_DAY - today)};
    for (int32_t day = 1; day <= LAST_DAY; ++day) round.signedDays += claims.has(SIGN, day);
    for (int32_t day = before + 1; day <= before + WEEK; ++day)
        round.days.push_back(claims.has(SIGN, day) ? Round::SIGNED
                             : day < today         ? Round::MISSED
                             : day == today        ? Round::TO_SIGN
                                                   : Round::TO_COME);
    round.prizeState = claims.state(SIGN, bigPrizeOf(round), 1000 + round.signedDays == bigPrizeOf(round));
    return round;
}
// The window knows a week by the days signed before it, so who has missed some is not yet given the next one's prizes.
int32_t dayPrizeOf(const Round& round, int32_t day) {
    const auto earlier = round.signedDays - int32_t(std::ranges::count(round.days, Round::SIGNED));
    return earlier / WEEK * WEEK + (day - 1) % WEEK + 1;
}
const Serves rounds(CG_SigninNew_OpenMessage::type, [](Visit& visit) { visit.reply.add(roundOf(visit.player)); });
const Serves signing(CG_SigninNew_SigninMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_SigninNew_SigninMessage>();
    const Round round = roundOf(visit.player);
    const bool isPrize = asked.day == asked.PRIZE;
    const int32_t id = isPrize ? bigPrizeOf(round) : dayNumber(visit.player);
    const bool isDue = isPrize ? round.prizeState != 0 : id <= LAST_DAY && asked.day == (id - 1) % WEEK + 1;
    const auto* const prize = signinNewData().find(isPrize ? id : dayPrizeOf(round, id));
    if (!prize) return visit.reply.refuse(SIGN, Refusal::FAILED);
    if (!claim(visit, SIGN, id, isDue, {*prize})) return;
    visit.reply.add(GC_SigninNew_SigninMessage{asked.day, asked.kind});
    if (const int32_t big = bigPrizeOf(round); !isPrize && round.prizeState == 1) {  // its place is the next one's now
        visit.player.record<Claims>().taken.push_back({SIGN, big});
        mailLateReward(visit.player, {*signinNewData().find(big)}, "Điểm Danh");
    }
});

// Going is one step, once a day; running is three.
constexpr int32_t STEP_GIFT = GC_RunSign_AwardMessage::type;

const Order arrival("runStep", [](const Ordered& o) {  // he has just arrived there
    o.player().record<SignRounds>().step = std::clamp(o.number(), 0, runStepLenght());
    std::erase_if(o.player().record<Claims>().taken, [](const auto& one) { return one.feature == STEP_GIFT; });
});

const Serves board(CG_RunSign_InfoMessage::type, [](Visit& visit) {
    using Move = CG_RunSign_InfoMessage;
    constexpr int32_t REPLY = GC_RunSign_InfoMessage::type;
    const int32_t operation = visit.asked<Move>().operation;
    auto& run = visit.player.record<SignRounds>();
    GC_RunSign_InfoMessage reply{.time = Calendar::firstDay() + " - " + Calendar::lastDay()};
    if (operation != Move::OPEN) {
        const bool isFree = operation == Move::GO;
        reply.moved = std::min(isFree ? 1 : 3, runStepLenght() - run.step);
        if (!reply.moved || (isFree && run.lastFreeDay == Calendar::today()))
            return visit.reply.refuse(REPLY, Refusal::FAILED);
        if (!isFree && !pay(visit, *runPropDic().find("cost"))) return visit.reply.refuse(REPLY, Refusal::NO_GOLD);
        if (isFree) run.lastFreeDay = Calendar::today();
        run.step += reply.moved;
        Prize award = *runPropDic().find("award");
        award.itemNum *= reply.moved;
        give(visit, {award});
    }
    reply.step = run.step;
    reply.canRun = run.step < runStepLenght();
    reply.canGo = reply.canRun && run.lastFreeDay != Calendar::today();
    for (int32_t step = 1; step <= run.step; ++step)
        if (visit.player.record<Claims>().has(STEP_GIFT, step)) reply.squares.push_back({step, 1});
    visit.reply.add(reply);
});
const Serves stepGift(CG_RunSign_Award::type, [](Visit& visit) {
    const int32_t step = visit.asked<CG_RunSign_Award>().step;
    const int* const giftId = runGiftStepDic().find(step);
    if (!giftId) return visit.reply.refuse(STEP_GIFT, Refusal::FAILED);
    if (claim(visit, STEP_GIFT, step, step == visit.player.record<SignRounds>().step, {{Prize::GIFT_BOX, *giftId, 1}}))
        visit.reply.add(GC_RunSign_AwardMessage{step});
});

}  // namespace
