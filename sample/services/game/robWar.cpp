/*
 * Serves a chain of waves that are won in order and rated in stars. One record per player holds
 * the ratings, today's vitality and the number of the latest war. A start takes the payment and
 * hands out a number, and the end has to name that number and the same wave before stars are
 * counted. A wave with the best rating can also be swept, which pays silver at once without a
 * start or an end.
 */
#include "net/message/robWar.h"

#include "../order.h"
#include "data/sixYearWar.h"
#include "feastKit.h"

namespace {

using namespace Feast;

constexpr int32_t BLOOD = 10, MAGIC = 40;
constexpr int32_t DAILY_VITALITY = 50, WAR_VITALITY = 10, GOLD_A_POINT = 10, SILVER_A_STAR = 2000, EXPLOIT_A_STAR = 10;

struct ReverseWar {
    static constexpr const char* name = "robWar";
    int32_t begun = 0, ended = 0;  // the number of the latest war, which its end has to name
    int32_t wave = 0, day = 0, vitality = 0;
    std::vector<int32_t> ratings;  // of the waves won, from the first

    // Yesterday's rest is replaced on a new day, not added to. The refill happens on reading, so
    // take the value from here and not from the field; the reference lets payForWars deduct from
    // it.
    int32_t& vitalityToday() {
        if (Calendar::isNewDay(day)) vitality = DAILY_VITALITY;
        return vitality;
    }
    int32_t won() const { return int32_t(ratings.size()); }
    // With three ratings, waves 1 to 3 are won, 4 is open if the table has it, and 5 is locked.
    // Zero and negative ids come out as locked too.
    RobWarWave stateOf(int32_t id) const {
        if (id >= 1 && id <= won()) return {id, RobWarWave::WON, ratings[size_t(id - 1)]};
        return {id, id == won() + 1 && sixYearmapData().find(id) ? RobWarWave::OPEN : RobWarWave::LOCKED};
    }
    void fields(Fields& f) { f(begun, ended, wave, day, vitality, ratings); }
};

bool payForWars(Visit& visit, int32_t count) {  // gold makes up for the vitality that he lacks
    int32_t& vitality = visit.player.record<ReverseWar>().vitalityToday();
    // With 15 vitality and three wars, 30 are needed: 15 come from vitality, and the other 15 cost
    // 150 gold.
    const int32_t spent = std::min(vitality, WAR_VITALITY * count);
    if (!pay(visit, gold((WAR_VITALITY * count - spent) * GOLD_A_POINT))) return false;
    // Deducted after the gold has gone through, so a refusal leaves the vitality as it was.
    vitality -= spent;
    return true;
}

const Serves state(CG_RobWar_InfoMessage::type, [](Visit& visit) {
    auto& war = visit.player.record<ReverseWar>();
    GC_RobWar_InfoMessage reply{war.vitalityToday()};
    // The last row that is not locked stays as the current wave: the open one or, once all are
    // won, a won one.
    for (const auto& [id, row] : sixYearmapData()) {
        reply.waves.push_back(war.stateOf(id));
        if (reply.waves.back().state != RobWarWave::LOCKED) reply.currentWave = id;
    }
    for (const auto& monster : sixYearMonsterData())
        if (monster.activation <= war.won()) reply.usableMonsters.push_back(monster.codeId);
    visit.reply.add(reply);
});

const Serves start(CG_RobWar_StartMessage::type, [](Visit& visit) {
    auto& war = visit.player.record<ReverseWar>();
    const int32_t wave = visit.asked<CG_RobWar_StartMessage>().wave;
    // Waves already won pass as well, so they can be fought again for a better rating.
    if (war.stateOf(wave).state == RobWarWave::LOCKED) return refuse<GC_RobWar_StartMessage>(visit);
    if (!payForWars(visit, 1)) return refuse<GC_RobWar_StartMessage>(visit, Refusal::NO_GOLD);
    war.wave = wave;
    // A new number makes an earlier war that was never ended impossible to end, and what it cost
    // is not returned.
    visit.reply.add(GC_RobWar_StartMessage{BLOOD, MAGIC, ++war.begun});
});

const Serves end(CG_RobWar_EndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_RobWar_EndMessage>();
    auto& war = visit.player.record<ReverseWar>();
    // Equal numbers mean that no war is open. This also turns away an end from a fresh record,
    // where both are 0.
    if (asked.ran != war.begun || war.ended == war.begun || asked.stage != war.wave)
        return refuse<GC_RobWar_EndMessage>(visit);
    // Closed before the stars are looked at, so a defeat with 0 stars uses up the war too and a
    // repeated end is refused.
    war.ended = war.begun;
    const int32_t stars = std::clamp(asked.stars, 0, RobWarWave::BEST);
    GC_RobWar_EndMessage reply;
    reply.silver = SILVER_A_STAR * stars;
    if (stars) {
        // A first win makes room for its rating: with three won, wave 4 grows the list to four and
        // fills index 3. The maximum keeps a replay of wave 2 from cutting off the later ratings.
        war.ratings.resize(size_t(std::max(war.won(), war.wave)));
        int32_t& best = war.ratings[size_t(war.wave - 1)];
        // A worse replay leaves the rating alone, though its silver and items are still given.
        best = std::max(best, stars);
        give(visit, {{1, 1, reply.silver}});
        reply.items = {{CURRENCY, EXPLOIT, EXPLOIT_A_STAR * stars}};
        award(visit, reply.items);
    }
    visit.reply.add(reply);
});

const Serves sweep(CG_RobWar_FastMessage::type, [](Visit& visit) {
    const auto [wave, count] = visit.asked<CG_RobWar_FastMessage>();
    // The count is bounded before it is multiplied into costs and prizes; 99 wars need 990
    // vitality.
    if (count < 1 || count > 99 || visit.player.record<ReverseWar>().stateOf(wave).rating != RobWarWave::BEST)
        return refuse<GC_RobWar_FastMessage>(visit);
    if (!payForWars(visit, count)) return refuse<GC_RobWar_FastMessage>(visit, Refusal::NO_GOLD);
    const GC_RobWar_FastMessage swept{{{1, 1, SILVER_A_STAR * RobWarWave::BEST * count}}};
    give(visit, swept.prizes);
    visit.reply.add(swept);
});

// The list is replaced as a whole, so its length also sets how many waves count as won.
const Order rated("sixWar", [](const Ordered& o) { o.player().record<ReverseWar>().ratings = o.numbers(); });

}  // namespace
