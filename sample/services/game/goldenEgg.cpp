/*
 * Runs a nest of eight eggs that a player smashes for prizes and points, with five tiers of awards
 * for the points. Requests reach the nest through nestOf, which lays the first eggs and starts the
 * free renewals afresh on a new day. The prizes are set when the eggs are laid and come out in
 * that order, whichever egg is picked. Renewing lays new eggs but keeps the score.
 */
#include "net/message/goldenEgg.h"

#include "base/drawing.h"
#include "data/egg.h"
#include "feastKit.h"
#include "globals/constObject.h"
#include "lord.h"

namespace {

using Award = GC_Egg_GetPointAwardMessage;
// Tier n needs NEEDS[n - 1] points and takes its prize from the same place in eggPrizeShowData, so
// the two must stay in step.
constexpr int32_t EGGS = 8, FREE_SETS = 3, POINTS = 10, NEEDS[]{30, 80, 160, 320, 640};

struct EggNest {
    static constexpr const char* name = "eggNest";
    std::vector<GoldenEgg> eggs;
    int32_t score = 0, renewals = 0, day = 0;

    void lay() {
        // Built anew for each nest, with eleven entries for eight eggs, so earlier draws do not
        // narrow the next nest.
        std::vector<std::pair<Prize, int32_t>> pool{{{ITEM, 7, 5}, 2},  {{ITEM, 8, 3}, 3},         {{ITEM, 2, 4}, 2},
                                                    {{ITEM, 3, 5}, 3},  {{ITEM, 4, 3}, 4},         {{ITEM, 9, 2}, 4},
                                                    {{ITEM, 10, 1}, 5}, {{ITEM, 11, 6}, 1},        {{ITEM, 12, 3}, 2},
                                                    {{1, 1, 20000}, 1}, {Feast::giftBox(17401), 6}};
        eggs.clear();
        for (int32_t index = 1; index <= EGGS; ++index) {
            const auto drawn = takeAny(pool);
            eggs.push_back({index, drawn.first, drawn.second});
        }
    }
    // Status 0 is a whole egg; any other value tells as which one it was smashed.
    int32_t smashed() const { return EGGS - int32_t(std::ranges::count(eggs, 0, &GoldenEgg::status)); }
    // Paid renewals are counted too, so the difference can fall below 0: five renewals would give
    // -2.
    int32_t freeSets() const { return std::max(0, FREE_SETS - renewals); }
    void fields(Fields& f) { f(eggs, score, renewals, day); }
};
EggNest& nestOf(Player& player) {
    auto& nest = player.record<EggNest>();
    if (nest.eggs.empty()) nest.lay();
    if (Calendar::isNewDay(nest.day)) nest.renewals = 0;
    return nest;
}

const Serves state(CG_Egg_InfoMessage::type, [](Visit& visit) {
    const auto& nest = nestOf(visit.player);
    GC_Egg_InfoMessage state{nest.eggs, "còn 7 ngày", nest.freeSets(), visit.player.record<Lord>().gold, nest.score};
    // The tier number comes from the rows already added, so 30 points is tier 1 and 640 is tier 5.
    for (const int32_t need : NEEDS)
        state.tiers.push_back(
            {need, Feast::claimState<Award>(visit.player, int32_t(state.tiers.size()) + 1, nest.score >= need)});
    visit.reply.add(state);
});
const Serves smash(CG_Egg_DropMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Egg_DropMessage>();
    EggNest nest = nestOf(visit.player);  // kept only once it is paid
    std::vector<Prize> prizes;
    int32_t price = 0;
    const int32_t before = nest.score;
    for (auto& egg : nest.eggs) {
        if (egg.status || (asked.index != asked.ALL && asked.index != egg.index)) continue;
        // With two eggs smashed, the next gets status 3 wherever it lies, costs what row 3 says
        // and brings the prize of the third egg. For ALL the price therefore climbs with each egg
        // in the loop.
        egg.status = nest.smashed() + 1;
        price += *eggGold().find(egg.status);
        nest.score += POINTS;
        prizes.push_back(nest.eggs[size_t(egg.status - 1)].prize);
    }
    constexpr int32_t ALL_SMASHED = -17403;
    // Also the answer to an index that matches no whole egg.
    if (prizes.empty()) return Feast::refuse<GC_Egg_DropMessage>(visit, ALL_SMASHED);
    if (!pay(visit, Feast::gold(price))) return Feast::refuse<GC_Egg_DropMessage>(visit, Refusal::NO_GOLD);
    nestOf(visit.player) = nest;
    give(visit, prizes);
    // True only if this request crossed a threshold: from 20 to 40 passes 30, while from 30 to 40
    // passes none.
    const bool reachesTier =
        std::ranges::any_of(NEEDS, [&](int32_t need) { return before < need && need <= nest.score; });
    visit.reply.add(GC_Egg_DropMessage{visit.player.record<Lord>().gold, nest.score, reachesTier});
});
const Serves renew(CG_Egg_FreshMessage::type, [](Visit& visit) {
    auto& nest = nestOf(visit.player);
    // Gold is asked for only when no free set is left, since the test stops before pay otherwise.
    if (!nest.freeSets() && !pay(visit, Feast::gold(ConstObject.needEggGold)))
        return Feast::refuse<GC_Egg_FreshMessage>(visit, Refusal::NO_GOLD);
    // Counted before the reply, which tells the free sets that remain after this one.
    ++nest.renewals;
    nest.lay();
    visit.reply.add(GC_Egg_FreshMessage{nest.eggs, nest.freeSets()});
});
const Serves award(CG_Egg_GetPointAwardMessage::type, [](Visit& visit) {
    const int32_t tier = visit.asked<CG_Egg_GetPointAwardMessage>().tier, score = nestOf(visit.player).score;
    // A tier of 0 or less turns into a huge number here, so the one comparison below refuses it
    // along with tiers above 5.
    const auto place = size_t(tier - 1);
    if (place >= std::size(NEEDS)) return Feast::refuse<Award>(visit);
    Feast::grantOnce(visit, tier, score >= NEEDS[place], eggPrizeShowData().at(place), Award{score});
});

}  // namespace
