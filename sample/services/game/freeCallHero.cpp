/*
 * Sells hero offers for gold, once each, and pays gold back over ten days. FreeCalls holds the
 * purchases with the days already claimed, the current heroes of the two extra offers, and one
 * cooldown for purchases. A purchase opens a Call, goldBack draws on it, and reroll can change the
 * hero of an extra offer until that offer is bought. After a purchase or a payment, tell sends the
 * new state.
 */
#include "net/message/freeCallHero.h"

#include "data/heroOffer.h"
#include "draws.h"
#include "globals/constObject.h"
#include "lord.h"
#include "memberships.h"
#include "purse.h"

namespace {

constexpr int32_t EXTRA_RED = 2000, EXTRA_GOLD = 1000, DAYS = 10, COOLDOWN = 600'000;
const std::vector<int32_t> RED_HEROES{101001, 102003, 104002}, GOLD_HEROES{103002, 103003, 104001, 104003};

struct FreeCalls {
    static constexpr const char* name = "freeCalls";
    struct Call {
        int32_t petId = 0, day = 0, claimed = 0;  // of the purchase; days whose gold has been taken
        void fields(Fields& f) { f(petId, day, claimed); }
    };
    std::vector<Call> calls;
    int32_t redHero = 102003, goldHero = 104001, freeRefreshes = 1;
    Long nextAt{};

    // The pointer leads into calls, so adding a purchase may leave it dangling.
    Call* find(int32_t petId) {
        const auto found = std::ranges::find(calls, petId, &Call::petId);
        return found == calls.end() ? nullptr : &*found;
    }
    // The two extra offers keep their ids while their hero changes; for other offers the id is the
    // hero's own.
    int32_t heroOf(int32_t petId) const {
        return petId == EXTRA_RED ? redHero : petId == EXTRA_GOLD ? goldHero : petId;
    }
    void fields(Fields& f) { f(calls, redHero, goldHero, freeRefreshes, nextAt); }
};

// The division drops the remainder: 1'005 gold comes to 100 a day. An offer without a row gives 0,
// which leaves the list of days in tell empty.
int32_t goldPerDay(int32_t petId) {
    const auto* const row = heroBackListData().find(petId);
    return row ? row->backGold / DAYS : 0;
}
// The day of purchase counts as the first: bought on day 100, four days are due on day 103.
int32_t daysDue(const FreeCalls::Call& call) { return std::min(DAYS, Calendar::today() - call.day + 1); }

void tell(Visit& visit, int32_t petId) {
    auto& state = visit.player.record<FreeCalls>();
    GC_BUYHERO_INFOMessage info{.heroID = state.heroOf(petId), .freeRefreshes = state.freeRefreshes};
    if (Calendar::millisecondsTo(state.nextAt) > 0) info.cooldown = Calendar::secondsTo(state.nextAt);
    const auto* const call = state.find(petId);
    // The states are 0 for not bought or not due, 1 for ready and 2 for taken. With four days due
    // and two claimed, days 1 and 2 show 2, days 3 and 4 show 1, and the rest show 0.
    for (int32_t day = 1; day <= DAYS && goldPerDay(petId); ++day)
        info.receive.push_back({day, goldPerDay(petId),
                                !call || day > daysDue(*call) ? 0
                                : day > call->claimed         ? 1
                                                              : 2});
    for (const auto& one : state.calls) info.bought.push_back({one.petId, false, one.claimed * goldPerDay(one.petId)});
    visit.reply.add(info);
}
void refuse(Visit& visit, int32_t code) { visit.reply.refuse(GC_BUYHERO_INFOMessage::type, code); }

const Serves info(CG_BUYHERO_INFOMessage::type,
                  [](Visit& visit) { tell(visit, visit.asked<CG_BUYHERO_INFOMessage>().petId); });

const Serves purchase(CG_BUYHERO_BUYMessage::type, [](Visit& visit) {
    const int32_t petId = visit.asked<CG_BUYHERO_BUYMessage>().petId;
    auto& state = visit.player.record<FreeCalls>();
    const auto row = std::ranges::find(heroListData(), petId, &BuyHeroTemplateData::petId);
    // Refusing a second purchase keeps one Call per offer, which find relies on.
    if (row == heroListData().end() || state.find(petId)) return refuse(visit, Refusal::SOLD_OUT);
    if (Calendar::millisecondsTo(state.nextAt) > 0) return refuse(visit, Refusal::MUST_WAIT);
    if (row->grade != 4 && vipLevelOf(visit.player) < 4) return refuse(visit, Refusal::LOW_VIP);
    // Payment is the last check, so a refusal for another reason costs nothing.
    if (!pay(visit, GOLD, row->price)) return refuse(visit, Refusal::NO_GOLD);
    state.calls.push_back({petId, Calendar::today()});
    // The cooldown is in milliseconds, ten minutes, and holds back the other offers too.
    state.nextAt = Long::of(epochMilliseconds() + COOLDOWN);
    give(visit, {{HERO, state.heroOf(petId), 1}});
    tell(visit, petId);
});

const Serves goldBack(CG_BUYHERO_REWARDMessage::type, [](Visit& visit) {
    const int32_t petId = visit.asked<CG_BUYHERO_REWARDMessage>().petId;
    auto* const call = visit.player.record<FreeCalls>().find(petId);
    if (!call || call->claimed >= daysDue(*call)) return refuse(visit, Refusal::TAKEN);
    // Missed days are paid in one go: four due and one claimed give three days of gold. This must
    // happen before claimed is raised, or the difference would be 0.
    give(visit, {{CURRENCY, GOLD, (daysDue(*call) - call->claimed) * goldPerDay(petId)}});
    call->claimed = daysDue(*call);
    tell(visit, petId);
});

const Serves reroll(CG_EXTRA_HERO_REFRESHMessage::type, [](Visit& visit) {
    const bool isRed = visit.asked<CG_EXTRA_HERO_REFRESHMessage>().grade == 4;
    auto& state = visit.player.record<FreeCalls>();
    if (state.find(isRed ? EXTRA_RED : EXTRA_GOLD))
        return visit.reply.refuse(GC_EXTRA_HERO_INFOMessage::type, Refusal::TAKEN);
    if (state.freeRefreshes > 0)
        --state.freeRefreshes;
    else if (!pay(visit, GOLD, ConstObject.refreshGold))
        return visit.reply.refuse(GC_EXTRA_HERO_INFOMessage::type, Refusal::NO_GOLD);
    int32_t& hero = isRed ? state.redHero : state.goldHero;
    // Works on a copy, so the lists stay whole. With the current hero taken out, a refresh brings
    // a different one, and at least two remain to draw from.
    auto others = isRed ? RED_HEROES : GOLD_HEROES;
    std::erase(others, hero);
    hero = drawFrom(visit.player, others);
    visit.reply.add(GC_EXTRA_HERO_INFOMessage{});
});

}  // namespace
