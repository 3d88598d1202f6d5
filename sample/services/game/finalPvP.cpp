/*
 * Runs a tournament against made-up rivals: the player sets heroes, banners and skills, fights,
 * gathers score and collects gifts for scores and places. His state sits in the Ultimate record,
 * the gifts he has taken in Claims. A fight needs two requests, START to wait and then POLL to
 * meet the rival. The ranking is worked out from the score when needed. Rivals follow from the
 * fight number, so a replay can rebuild their banners from the log id.
 */
#include "net/message/finalPvP.h"

#include "../order.h"
#include "base/number.h"
#include "calendar.h"
#include "data/finalPvP.h"
#include "folk.h"
#include "globals/pvpFight.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "templateArmy.h"
#include "till.h"

namespace {

using Info = GC_UltTounament_InfoMessage;
constexpr int32_t FREE_FIGHTS = 10, PRICE = 100, RIVALS = 9;

struct Ultimate {
    static constexpr const char* name = "ultimate";
    struct Past {
        FightLog log;
        PvpFightReport report;
        void fields(Fields& f) { f(log, report); }
    };
    int32_t waits = 0, fought = 0, score = 0;
    std::vector<int32_t> heroes{1, 2, 3, 4, 5}, banners{1, 2, 3, 4, 5, 0};  // the last place is empty
    std::vector<Info::Skill> skills{{2, 11}, {3, 15}};
    std::vector<Past> past{};
    int32_t day = 0, foughtBefore = 0;  // that day

    // Counts by difference: the first call on a new day keeps the total so far in foughtBefore.
    // With 12 fights then and 15 now it returns 3. It has to run before the first fight of a day
    // is counted, or that fight would fall to the days before; match calls it ahead of meetRival.
    int32_t foughtToday() {
        if (Calendar::isNewDay(day)) foughtBefore = fought;
        return fought - foughtBefore;
    }
    std::vector<FinalPvPPlace> lineUp() const {
        std::vector<FinalPvPPlace> places;
        for (const int32_t hero : heroes) places.push_back({hero, int32_t(places.size()) + 1});
        return places;
    }
    void fields(Fields& f) { f(waits, fought, score, heroes, banners, skills, past, day, foughtBefore); }
};
const Past scored([](Player& player) { player.record<Ultimate>().score = 60; });
const Order fought("ultimateFights", [](const Ordered& o) {  // today
    auto& own = o.player().record<Ultimate>();
    // Shifts the total and leaves foughtBefore alone: with 3 fought today and 10 ordered, the
    // total rises by 7.
    own.fought += o.number() - own.foughtToday();
});

// The player enters with index 0, the rivals with 1 to 9 and 275 points down to 35. He is put in
// first and the sort is stable, so he stands ahead of a rival with the same score. With 60 points
// he is ninth, just behind the rival with 65.
GC_UltTounament_ScoreRankInfoMessage rankingOf(Player& player) {
    const int32_t score = player.record<Ultimate>().score;
    GC_UltTounament_ScoreRankInfoMessage ranking{0, score, {}};
    if (score > 0) ranking.rewardList.push_back({0, player.name, score});
    for (int32_t n = 1; n <= RIVALS; ++n) ranking.rewardList.push_back({n, Folk::name(30 + n), 305 - 30 * n});
    std::ranges::stable_sort(ranking.rewardList, std::greater(), [](const auto& one) { return one.score; });
    // std::exchange writes the rank and returns the old index, and an old index of 0 marks the
    // player. Without a score he is not in the list, so no rank is set for him.
    for (int32_t rank = 0; auto& one : ranking.rewardList)
        if (!std::exchange(one.index, ++rank)) ranking.myRankIndex = rank;
    return ranking;
}

int32_t stateOf(Player& player, const FinalPvPReachTemplateData& goal) {
    return player.record<Claims>().state(GC_UltTounament_AwardMessage::type, toInt(goal.id),
                                         player.record<Ultimate>().score >= toInt(goal.score));
}
// Each score that he has reached, and each place that he holds, pays its gift once.
struct Gift {
    int32_t claim, id;
};
// Goals are claimed under their own ids and places under 1000 plus the place, so goal ids must not
// go above 1000. Place 9 is claim 1009; a climb to place 8 leads to a separate claim, 1008.
std::vector<Gift> giftsFor(Player& player) {
    constexpr int32_t PLACES = 1000;  // their claims are numbered from there on
    std::vector<Gift> gifts;
    for (const auto& goal : finalPvPReachData())
        if (stateOf(player, goal) == Info::READY) gifts.push_back({toInt(goal.id), toInt(goal.giftID)});
    const int32_t held = rankingOf(player).myRankIndex;
    for (const auto& place : finalPvPRankData())
        if (toInt(place.id) == held && !player.record<Claims>().has(GC_UltTounament_AwardMessage::type, PLACES + held))
            gifts.push_back({PLACES + held, toInt(place.giftID)});
    return gifts;
}
bool isOffered(int32_t id, int32_t type) {
    const auto* const row = finalPvPSkillData().find(id);
    return row && toInt(row->type) == type;
}

const Serves info(CG_UltTounament_InfoMessage::type, [](Visit& visit) {
    auto& own = visit.player.record<Ultimate>();
    Info reply{own.waits, own.foughtToday(), own.score, Info::NONE, {}, own.lineUp(), own.banners, own.skills};
    // A score of 0 leaves the status at NONE. TAKEN stands for nothing to collect right now.
    if (own.score) reply.rewardStatus = giftsFor(visit.player).empty() ? Info::TAKEN : Info::READY;
    for (const auto& one : rankingOf(visit.player).rewardList) reply.leaders.push_back({one.index, one.name});
    visit.reply.add(reply);
});
const Serves award(CG_UltTounament_AwardMessage::type, [](Visit& visit) {
    // The list is complete before the first claim is made, and one request pays out whatever is in
    // it.
    const auto gifts = giftsFor(visit.player);
    if (gifts.empty()) return visit.reply.refuse(GC_UltTounament_AwardMessage::type, Refusal::TAKEN);
    for (const Gift& gift : gifts)
        claim(visit, GC_UltTounament_AwardMessage::type, gift.claim, true, giftContents(gift.id));
    visit.reply.add(GC_UltTounament_AwardMessage{});
});
const Serves ranks(CG_UltTounament_ScoreRankInfoMessage::type,
                   [](Visit& visit) { visit.reply.add(rankingOf(visit.player)); });
const Serves goals(CG_UltTounament_CompleteInfoMessage::type, [](Visit& visit) {
    GC_UltTounament_CompleteInfoMessage reply{visit.player.record<Ultimate>().score};
    for (const auto& goal : finalPvPReachData())
        reply.reachList.push_back({toInt(goal.id), stateOf(visit.player, goal)});
    visit.reply.add(reply);
});

// An id without a row gives 0 instead of being dropped, so the other banners keep their positions
// in the outfit.
int32_t codeOf(int32_t id) {
    const auto* const row = finalPvPSkillData().find(id);
    return row ? toInt(row->skill) : 0;
}
Outfit outfitOf(const Ultimate& own) {
    Outfit outfit;
    for (const int32_t id : own.banners) outfit.banners.push_back(codeOf(id));
    for (const auto& [type, id] : own.skills) (type == 2 ? outfit.skill : outfit.secondSkill) = codeOf(id);
    return outfit;
}
// Depends on the number and the table alone, so a fight and its replay get the same outfit. For
// number 4 the banners with ids 2, 5 and 8 are passed over, and the first six others are taken.
// For the two skills the last fitting row wins.
Outfit outfitOfRival(int32_t number) {
    Outfit outfit;
    for (const auto& row : finalPvPSkillData()) {
        const int32_t type = toInt(row.type), code = toInt(row.skill);
        if (type == 1 && outfit.banners.size() < 6 && (toInt(row.id) + number) % 3) outfit.banners.push_back(code);
        if (type == 2 && code % 4 == number % 4) outfit.skill = code;
        if (type == 3 && code % 4 == (number + 1) % 4) outfit.secondSkill = code;
    }
    return outfit;
}

// The fight number goes up halfway: the rival's heroes are picked with the old number, his name,
// strength, outfit and log id with the new one. For the first fight these are 0 and 1. The hero
// lookup is used without a null check, so own.heroes may hold only ids that have a row; lineUp
// refuses others.
void meetRival(Visit& visit, Ultimate& own) {
    std::vector<int32_t> codes, rivalCodes;
    for (const int32_t id : own.heroes) codes.push_back(toInt(finalPvPHeroData().find(id)->at(0)));
    for (const auto& [id, hero] : finalPvPHeroData())
        if ((id + own.fought) % 3 == 0) rivalCodes.push_back(toInt(hero[0]));
    // The remainder of 0 to 8 leads to numbers 31 to 39, the same rivals that rankingOf lists.
    const std::string rival = Folk::name(31 + ++own.fought % RIVALS);
    // Fights 3, 6, 9 and so on meet a rival of strength 1.2, the others one of 0.85.
    const Fought bout = templateFight(
        visit, FightType::PVP_FINAL,
        {.code = own.fought, .strength = own.fought % 3 ? 0.85 : 1.2, .name = rival, .heroCodes = rivalCodes}, codes,
        outfitOf(own), outfitOfRival(own.fought));
    const int32_t gained = bout.won() ? 20 : 5;
    own.score += gained;
    own.past.insert(
        own.past.begin(),
        {{Long::of(int64_t{own.fought}), Long::of(epochMilliseconds()), bout.won(), "S2", rival, gained}, bout.report});
    if (own.past.size() > 5) own.past.pop_back();
}
const Serves match(CG_UltTounament_FightMessage::type, [](Visit& visit) {
    auto& own = visit.player.record<Ultimate>();
    const auto asked = visit.asked<CG_UltTounament_FightMessage>();
    // Has to be read before the next line overwrites waits.
    const bool meets = asked.operation == asked.POLL && own.waits;
    // A request other than START ends the wait, even if the payment below fails; he then has to
    // START again.
    own.waits = asked.operation == asked.START;
    // The first ten fights of a day are free. The eleventh finds foughtToday() at 10 and costs 100
    // gold.
    if (meets && own.foughtToday() >= FREE_FIGHTS && !pay(visit, GOLD, PRICE)) {
        visit.reply.add(GC_UltTounament_FightMessage{});
        return visit.reply.refuse(GC_UltTounament_FightMessage::type, Refusal::NO_GOLD);
    }
    visit.reply.add(GC_UltTounament_FightMessage{own.waits});
    if (meets) meetRival(visit, own);
});
const Serves history(CG_UltTounament_FightLogListMessage::type, [](Visit& visit) {
    GC_UltTounament_FightLogListMessage reply;
    for (const auto& one : visit.player.record<Ultimate>().past) reply.logs.push_back(one.log);
    visit.reply.add(reply);
});
const Serves replay(CG_UltTounament_FightLog_ShowMessage::type, [](Visit& visit) {
    const auto& past = visit.player.record<Ultimate>().past;
    const auto one = std::ranges::find(past, visit.asked<CG_UltTounament_FightLog_ShowMessage>().logId,
                                       [](const auto& p) { return p.log.logId; });
    if (one == past.end()) return visit.reply.refuse(GC_UltTounament_FightLog_ShowMessage::type, Refusal::FAILED);
    // The log id is the fight number that meetRival gave to outfitOfRival, so the same banners
    // come out again.
    lendBanners(visit.player, outfitOf(visit.player.record<Ultimate>()).banners,
                outfitOfRival(one->log.logId.number()).banners);
    visit.reply.add(GC_UltTounament_FightLog_ShowMessage{});
    visit.reply.add(GC_PVP_Fight_showMessage{one->report});
});

const Serves lineUp(CG_UltTounament_HeroInfo_UpdateMessage::type, [](Visit& visit) {
    const auto heroes = visit.asked<CG_UltTounament_HeroInfo_UpdateMessage>().heroes;
    if (heroes.empty() || heroes.size() > 9 ||
        !std::ranges::all_of(heroes, [](int32_t id) { return finalPvPHeroData().find(id); }))
        return visit.reply.refuse(GC_UltTounament_HeroInfo_UpdateMessage::type, Refusal::FAILED);
    auto& own = visit.player.record<Ultimate>();
    own.heroes = heroes;
    visit.reply.add(GC_UltTounament_HeroInfo_UpdateMessage{own.lineUp()});
});
const Serves banner(CG_UltTounament_VexInfo_UpdateMessage::type, [](Visit& visit) {
    const auto [oldId, newId] = visit.asked<CG_UltTounament_VexInfo_UpdateMessage>();
    auto& banners = visit.player.record<Ultimate>().banners;
    // The new banner must be of type 1 and not in the row yet, which keeps the banners distinct.
    // An old id of 0 fills the empty place; an old id that is not in the row changes nothing and
    // still gets the plain reply.
    if (!isOffered(newId, 1) || std::ranges::count(banners, newId))
        return visit.reply.refuse(GC_UltTounament_VexInfo_UpdateMessage::type, Refusal::FAILED);
    std::ranges::replace(banners, oldId, newId);
    visit.reply.add(GC_UltTounament_VexInfo_UpdateMessage{});
});
const Serves skill(CG_UltTounament_DogzInfo_UpdateMessage::type, [](Visit& visit) {
    const auto [type, id] = visit.asked<CG_UltTounament_DogzInfo_UpdateMessage>();
    // Type 1 means banners, which are kept in their own list. Checking the id against the asked
    // type keeps a type 3 skill out of the type 2 place.
    if (type == 1 || !isOffered(id, type))
        return visit.reply.refuse(GC_UltTounament_DogzInfo_UpdateMessage::type, Refusal::FAILED);
    for (auto& one : visit.player.record<Ultimate>().skills)
        if (one.type == type) one.skillCode = id;
    visit.reply.add(GC_UltTounament_DogzInfo_UpdateMessage{});
});

}  // namespace
