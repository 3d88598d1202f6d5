/*
 * Raises heroes by training them over time and by leaps that cost tokens. `start` charges the
 * price and puts an entry into `HeroTraining`; `end` turns the time that has passed into
 * experience and removes the entry. A leap gives experience at once but lengthens a wait, which is
 * registered here so that gold can end it. Both ways go through `learn`, which stops at the lord's
 * level. Entries hold their times in seconds, while `readyAt` is in milliseconds.
 */
#include "training.h"

#include "base/clock.h"
#include "data/cost.h"
#include "data/progress.h"
#include "globals/constantType.h"
#include "heroes.h"
#include "lord.h"
#include "refusals.h"
#include "stock.h"
#include "waits.h"

namespace {

// All in seconds. A leap adds LEAP_WAIT, and another one is allowed while the wait is no longer
// than WAIT_LIMIT.
constexpr int32_t HOUR = 3600, LEAP_WAIT = 30, WAIT_LIMIT = 1800;

int32_t now() { return int32_t(epochMilliseconds() / 1000); }
// The experience that the hero's present level takes. It changes with the level, so ask again
// after each `learn`.
int32_t limitOf(const HeroBean& hero) {
    const auto* const row = heroExpData(hero.level, hero.trait);
    return row ? row->expLimit : INT32_MAX;
}

void learn(Player& player, HeroBean& hero, int64_t exp) {  // up to the level of his lord
    const int32_t highest = player.record<Lord>().level;
    // Each step takes off the limit of the old level before the level rises. With 50 held, 200
    // gained and limits of 100 and 120, the hero climbs two levels and keeps 30, if his lord is
    // that high.
    for (exp += hero.exp; hero.level < highest && exp >= limitOf(hero); ++hero.level) exp -= limitOf(hero);
    // At the lord's level the experience stops at a full bar and the rest is lost.
    hero.exp = int32_t(std::min<int64_t>(exp, limitOf(hero)));
}

const Serves list(CGTrainningListMessage::type, [](Visit& visit) {
    auto& school = visit.player.record<HeroTraining>();
    GCTrainningListMessage reply{school.tokensLeft(), secondsUntil(school.readyAt), school.running, school.queue};
    // The reply carries the present moment here, whereas the record has the start of the training
    // in this field.
    for (auto& entry : reply.entries) entry.currentTime = now();
    visit.reply.add(reply);
});

const Serves start(CGTrainningStartMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CGTrainningStartMessage>();
    const auto refuse = [&](int32_t why) { visit.reply.refuse(GCTrainningStartMessage::type, why); };
    auto& school = visit.player.record<HeroTraining>();
    const auto* const hero = visit.player.record<Heroes>().find(asked.heroId);
    const auto* const mode = trainTypeData().find(asked.mode);
    // The price depends on mode and level: mode 2 at level 15 is row 22015. An unknown hero or
    // mode ends in the same refusal as a missing price.
    const auto* const cost = hero && mode ? costData().find(20'000 + asked.mode * 1000 + hero->level) : nullptr;
    if (!cost) return refuse(Refusal::HIGHEST_LEVEL);
    if (int32_t(school.running.size()) >= school.queue) return refuse(Refusal::ALL_PLACES_TAKEN);
    if (std::ranges::count(school.running, asked.heroId, &TrainingItemBean::heroId)) return refuse(Refusal::HERO_BUSY);
    // Paying is the last check, so a refused start costs nothing.
    if (!pay(visit, cost->type, cost->value)) return refuse(cost->type == 1 ? Refusal::NO_SILVER : Refusal::NO_GOLD);
    school.running.push_back({asked.heroId, asked.mode, now(), now() + mode->needTime * HOUR});
    visit.reply.add(GCTrainningStartMessage{asked.heroId, asked.mode});
});

const Serves end(CGTrainningEndMessage::type, [](Visit& visit) {
    const Long id = visit.asked<CGTrainningEndMessage>().heroId;
    auto& running = visit.player.record<HeroTraining>().running;
    auto* const hero = visit.player.record<Heroes>().find(id);
    const auto entry = std::ranges::find(running, id, &TrainingItemBean::heroId);
    if (!hero || entry == running.end()) return visit.reply.refuse(GCTrainningEndMessage::type, Refusal::FAILED);
    // Ending early counts the time so far, and time after the end adds nothing.
    const int64_t seconds = std::min(now(), entry->endTime) - entry->currentTime;
    // One hour is worth a full limit times `expTimes`: a limit of 1000, 7200 seconds and a factor
    // of 2 give 4000. Multiplying before dividing keeps parts of an hour, and the 64-bit `seconds`
    // keeps the product from overflowing.
    learn(visit.player, *hero, limitOf(*hero) * seconds * trainTypeData().find(entry->mode)->expTimes / HOUR);
    // Comes after the last use of `entry`, which erasing makes invalid.
    running.erase(entry);
    visit.reply.add(GCTrainningEndMessage{id, hero->level, hero->exp});
});

// Serves both leap requests, which differ in `Reply::TOKENS`: it is the price and also the number
// of times the hero learns. The hero's id is read straight from the body, so one function fits
// both.
template <class Reply>
void leap(Visit& visit) {
    auto& school = visit.player.record<HeroTraining>();
    auto* const hero = visit.player.record<Heroes>().find(visit.body.readLong());
    if (!hero || secondsUntil(school.readyAt) > WAIT_LIMIT) return visit.reply.refuse(Reply::type, Refusal::MUST_WAIT);
    if (hero->level >= visit.player.record<Lord>().level)
        return visit.reply.refuse(Reply::type, Refusal::AT_LORDS_LEVEL);
    // `tokensLeft` has to run before the tokens are reduced, because it may first set the new
    // day's amount.
    if (school.tokensLeft() < Reply::TOKENS) return visit.reply.refuse(Reply::type, Refusal::NO_MATERIAL);
    school.tokens -= Reply::TOKENS;
    // Added once for each request, however many tokens it spends.
    prolong(school.readyAt, LEAP_WAIT);
    // Each token is worth three fifths of the limit at the level reached by then. From 0 with a
    // limit of 100, two tokens give 120: one level and 20 left over.
    for (int i = 0; i < Reply::TOKENS; ++i) learn(visit.player, *hero, limitOf(*hero) * 3 / 5);
    visit.reply.add(Reply{hero->heroId, hero->level, hero->exp, secondsUntil(school.readyAt)});
}
const Serves once(CGTrainningLeapMessage::type, leap<GCTrainningLeapMessage>);
const Serves hundred(CGTrainningLeap_MaxMessage::type, leap<GCTrainningLeap_MaxMessage>);

const EndsWait wait(ConstantType.CD_UP_TYPE_TU_FEI,
                    [](Player& player) -> Long& { return player.record<HeroTraining>().readyAt; });

}  // namespace
