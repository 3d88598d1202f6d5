// The family's boss, its fight and the war of the countries. All begin anew each day. Each of the two contests is
// signed up for in the first minutes after a member has looked in there, fought for a while, and then pays;
// `familyStage=2` moves both on.
#include "net/message/familyActivities.h"

#include "../order.h"
#include "calendar.h"
#include "data/family.h"
#include "duel.h"
#include "family.h"
#include "globals/pvpFight.h"
#include "guild.h"
#include "heroes.h"
#include "mailBox.h"
#include "purse.h"
#include "stock.h"

namespace {

// Silver for one provision. The gift report sends it along too, so the client is told the same
// price that is charged.
constexpr int32_t PROVISION_SILVER = 1000;

// A Contest moves on by one stage with each 600 seconds until it reaches OVER.
constexpr int32_t STAGE = 600;  // seconds
// FIGHTS is a day's allowance against the boss. An attack on a city costs MARCH provisions and
// takes BLOW from its defence; battle reports are sent PAGE at a time. COUNTRIES is also the id of
// the last country, as ids run from 1.
constexpr int32_t FIGHTS = 3, BOSS = 999, BOSS_HERO = 104008, COUNTRIES = 3, MARCH = 10, BLOW = 400, WALLS = 1000,
                  PAGE = 7;

using Field = GC_FamilyCountry_PanelMessage;

// Stores no stage: it is worked out from beganAt whenever asked, so nothing has to run when a
// stage ends. beganAt must be set by begin() or moveTo() before the stage means anything; fightDay
// and warDay see to that.
struct Contest {
    Long beganAt{};  // 0: nobody has looked in today
    bool isPaid = false;

    // After 700 seconds, 700 / 600 adds one whole stage to SIGNING_UP. The minimum holds the
    // result at OVER however much time has passed.
    int32_t stage() const {
        return std::min<int32_t>(OVER, SIGNING_UP + int32_t(-Calendar::secondsTo(beganAt) / STAGE));
    }
    // The sum is the end of the running stage only if SIGNING_UP is 1: after 700 seconds, stage 2
    // ends at 1,200 and 500 are left. Once over, the time runs to midnight, when a new day can
    // begin.
    int32_t secondsLeft() const {
        return stage() == OVER ? secondsUntil(Calendar::midnight(1)) : stage() * STAGE + Calendar::secondsTo(beganAt);
    }
    // 2 is paid, 1 is waiting to be taken, 0 is nothing to take. reward() and dueFrom pay for 1
    // alone.
    int32_t rewardState(bool tookPart) const { return isPaid ? 2 : tookPart && stage() == OVER; }
    // Sets the beginning back instead of storing a stage: one stage past SIGNING_UP means begun
    // 600 seconds ago, and the clock runs on from there.
    void moveTo(int32_t stage) { beganAt = inSeconds(-(stage - SIGNING_UP) * STAGE); }
    // Does nothing once the contest has begun, so looking in again does not restart the clock.
    void begin() {
        if (beganAt.isZero()) moveTo(SIGNING_UP);
    }
};
// One member's day, kept in his own player record: the boss, cities and provisions are his alone,
// and nothing he does to them shows in the day of a comrade. begin() replaces it whole, so the
// default of a field is also its value each new day.
struct FamilyDay {
    static constexpr const char* name = "familyDay";
    int32_t day = -1;
    Long family{};

    int32_t fights = FIGHTS;
    // Zero bossHp is a beaten boss; zero helper means that nobody is chosen.
    Long bossHp{}, helper{};
    std::vector<GC_FamilyBoss_ReportMessage::Report> hits{};
    bool bossPaid = false;

    Contest fight{};
    std::vector<Long> fighters{}, helped{};  // his heroes, if he has signed up; members
    int32_t score = 0;

    Contest war{};
    int32_t country = 0, provisions = 30;
    // Id, country and defence of each city; every country starts with two.
    std::vector<Field::City> cities{{1, 1, WALLS}, {2, 1, 700}, {3, 2, 400}, {4, 2, WALLS}, {5, 3, 600}, {6, 3, 300}};
    std::vector<GC_FamilyCountry_BattleReportMessage::Report> battles{};
    std::vector<GC_FamilyCountry_ProvisionReportMessage::Report> gifts{};

    void fields(Fields& f) {
        f(day, family, fight.beganAt, fights, bossHp, helper, hits, bossPaid, fighters, helped, score, fight.isPaid);
        f(country, provisions, cities, battles, gifts, war.isPaid, war.beganAt);
    }
};
// Kept apart from FamilyDay, so his choice of heroes outlasts midnight.
struct BossLineUp {
    static constexpr const char* name = "familyLineUp";
    std::vector<Long> heroIds{};
    void fields(Fields& f) { f(heroIds); }
};

Long fullBossHp(const FamilyVisit& visit) {  // asks a member of any level for his three fights
    // Level 10 gives 600 * 10 * 10 = 60,000. The int64_t comes first so that the product is not
    // worked out in 32 bits.
    return Long::of(int64_t{600} * visit.me.level * visit.me.level);
}

// Wipes the old day, so what it still owes must be worked out before this call. The first three
// comrades are then entered as if they had struck and fed ten minutes ago.
void begin(FamilyDay& day, const FamilyVisit& visit) {
    day = {.day = Calendar::today(), .family = visit.family.id, .bossHp = fullBossHp(visit)};
    const std::string before = clockText(epochMilliseconds() - 600'000);
    for (const auto& one : visit.family.members) {
        // visit.me refers to an entry of this very list, so comparing addresses singles him out.
        if (&one == &visit.me || day.hits.size() == 3) continue;
        day.hits.push_back({one.name, Long::of(int64_t(one.level) * 900), before});
        // At level 10, with three comrades of level 10, 60,000 - 3 * 9,000 leaves 33,000.
        day.bossHp = Long::of(day.bossHp.value() - day.hits.back().hurt.value());
        // Three gifts of 10 account for the 30 provisions that the day starts with.
        day.gifts.push_back({one.name, 10, before});
    }
    // Reads the second and third family unchecked, so families() must hold at least three.
    day.battles.push_back({before, families()[1].name, families()[2].name, GC_FamilyCountry_AttackMessage::lost});
}
// Declared early because dayOf calls it, while its body needs resultsOf and placesOf from further
// down.
std::vector<Prize> dueFrom(FamilyDay, const FamilyVisit&);
// The handlers reach the day through here: it hands out the stored record, renewed first if the
// date or his family has changed. A zero family counts as his, so that a record stamped by
// `familyStage` before his first visit is kept.
FamilyDay& dayOf(FamilyVisit& visit) {
    auto& day = visit.player.record<FamilyDay>();
    const bool isHis = day.family.isZero() || day.family == visit.family.id;
    if (day.day != Calendar::today() || !isHis) {
        // Has to come before begin(), which overwrites what dueFrom reads.
        if (day.day >= 0) mailLateReward(visit.player, dueFrom(day, visit), "Gia Tộc");  // else his first one begins
        begin(day, visit);
    }
    // takeSide refuses ordinary members, and without a country they could not attack, so they are
    // put into country 3.
    if (!visit.isOfficer() && !day.country) day.country = COUNTRIES;  // his elders have chosen
    return day;
}
// Requests about the fight come through here, so the first of them in a day starts the signing up.
FamilyDay& fightDay(FamilyVisit& visit) {
    FamilyDay& day = dayOf(visit);
    day.fight.begin();
    return day;
}
// The same for the war, whose clock runs apart from that of the fight.
FamilyDay& warDay(FamilyVisit& visit) {
    FamilyDay& day = dayOf(visit);
    day.war.begin();
    return day;
}
// Stamps the record with today, or dayOf would begin the day anew and lose the stage and country
// set here.
const Order moving("familyStage", [](const Ordered& order) {
    auto& day = order.player().record<FamilyDay>();
    day.day = Calendar::today();
    for (Contest* const one : {&day.fight, &day.war}) one->moveTo(order.number());
    day.country = std::stoi(order.beside("country", std::to_string(day.country)));
});

// The factor scales the strength that is shown: a comrade of level 20 counts 1,700 with the 85 of
// the boss's list and 20 in the lists of the fight.
std::vector<FamilyComrade> others(FamilyVisit& visit, int32_t factor) {
    std::vector<FamilyComrade> all{};
    for (const auto& one : visit.family.members)
        if (&one != &visit.me) all.push_back({one.uid, one.name, one.level * factor});
    return all;
}
// Tests ids from the client before they are stored: at least one, at most FAMILY_LINE_UP, and each
// the id of a hero he owns.
bool isLineUp(Player& player, const std::vector<Long>& ids) {
    return !ids.empty() && int(ids.size()) <= FAMILY_LINE_UP &&
           std::ranges::all_of(ids, [&](Long id) { return player.record<Heroes>().find(id) != nullptr; });
}
// Common end of the three reward requests. The caller works out the earned row, and the number
// sent must match it. `paid` has to refer to the flag in the stored day, since setting it turns
// the state to 2 and so refuses a second request.
template <class Done>
void reward(FamilyVisit& visit, const Table<FamilyRewardRow>& rows, int32_t earned, int32_t state, bool& paid) {
    const int32_t asked = visit.body.readInt();
    // Everything is tested before anything changes; has() also guards the dereference of find()
    // below.
    if (state != 1 || asked != earned || !rows.has(earned)) return visit.refuse(Refusal::TAKEN);
    paid = true;
    give(visit, {*rows.find(earned)});
    visit.reply.add(Done{earned});
}

// ------------------------------------------------------------------------------------------------------------ boss

int32_t bossAward(const FamilyDay& day) { return day.bossPaid ? 2 : day.bossHp.isZero(); }

const Serves boss = servesKin(CG_FamilyBoss_PanelMessage::type, [](FamilyVisit& visit) {
    const FamilyDay& day = dayOf(visit);
    visit.reply.add(GC_FamilyBoss_PanelMessage{BOSS, day.bossHp, fullBossHp(visit), secondsUntil(Calendar::midnight(1)),
                                               day.fights, bossAward(day)});
});
const Serves hits = servesKin(CG_FamilyBoss_ReportMessage::type, [](FamilyVisit& visit) {
    visit.reply.add(GC_FamilyBoss_ReportMessage{dayOf(visit).hits});
});
// Adds up the blows by name, sorts the sums and numbers them from 1: blows of 9,000 and 4,000
// under one name make one place with 13,000. myRank is left as it was if he has not struck yet.
const Serves hitters = servesKin(CG_FamilyBoss_RankMessage::type, [](FamilyVisit& visit) {
    std::map<std::string, int64_t> sums;
    for (const auto& hit : dayOf(visit).hits) sums[hit.name] += hit.hurt.value();
    GC_FamilyBoss_RankMessage list;
    for (const auto& [name, hurt] : sums) list.places.push_back({0, name, Long::of(hurt)});
    std::ranges::sort(list.places, std::greater(), [](const auto& one) { return one.hurt.value(); });
    for (int32_t rank = 0; auto& one : list.places)
        if (one.rank = ++rank; one.name == visit.me.name) list.myRank = rank;
    visit.reply.add(list);
});
// Until he has picked heroes for the boss, the line-up from Heroes is shown, without being stored
// as his pick.
const Serves lineUp = servesKin(CG_FamilyBoss_HerosOpenMessage::type, [](FamilyVisit& visit) {
    const auto& own = visit.player.record<BossLineUp>().heroIds;
    visit.reply.add(GC_FamilyBoss_HerosOpenMessage{own.empty() ? visit.player.record<Heroes>().lineUp() : own});
});
const Serves liningUp = servesKin(CG_FamilyBoss_HerosUpMessage::type, [](FamilyVisit& visit) {
    const auto ids = visit.asked<CG_FamilyBoss_HerosUpMessage>().heroIds;
    if (!isLineUp(visit.player, ids)) return visit.refuse(Refusal::FAILED);
    visit.player.record<BossLineUp>().heroIds = ids;
    visit.reply.add(GC_FamilyBoss_HerosUpMessage{});
});
// Both opens the list and chooses from it: an id that is not in the family leaves the helper
// unchanged, and the list is sent all the same.
const Serves helpers = servesKin(CG_FamilyBoss_AssistMessage::type, [](FamilyVisit& visit) {
    if (const Long uid = visit.asked<CG_FamilyBoss_AssistMessage>().id; visit.family.member(uid))
        dayOf(visit).helper = uid;
    visit.reply.add(GC_FamilyBoss_AssistMessage{others(visit, 85), dayOf(visit).helper});
});
const Serves hitting = servesKin(CG_FamilyBoss_FightMessage::type, [](FamilyVisit& visit) {
    FamilyDay& day = dayOf(visit);
    // Both refusals stand before the helper is taken, so a refused try does not use him up.
    if (day.bossHp.isZero()) return visit.refuse(Refusal::OVER);
    if (day.fights <= 0) return visit.refuse(USED_UP);
    // Reads the helper and clears him in one step: he serves for one fight and must then be chosen
    // again.
    const bool isHelped = !std::exchange(day.helper, {}).isZero();
    visit.reply.add(GC_FamilyBoss_FightMessage{});
    // A helper does not join the army; he lowers the boss's strength from 2.0 to 1.5. The boss
    // enters with what earlier blows have left him.
    const Fought fought =
        fight(visit, FightType::FAMILYBOSS,
              {.code = BOSS_HERO, .strength = isHelped ? 1.5 : 2.0, .hp = day.bossHp.number(), .name = "Lữ Bố"},
              {.own = armyOf(visit.player, visit.player.record<BossLineUp>().heroIds)});
    // A win takes all that is left, so bossHp ends at exactly zero, which is what isZero() looks
    // for. Otherwise the damage is capped by the rest: of 33,000, a lost fight with 20,000 damage
    // leaves 13,000.
    const int64_t hurt = fought.won() ? day.bossHp.value() : std::min(day.bossHp.value(), int64_t(fought.damage));
    --day.fights;
    day.bossHp = Long::of(day.bossHp.value() - hurt);
    // Put in front, so the report lists the newest blow first.
    day.hits.insert(day.hits.begin(), {visit.me.name, Long::of(hurt), clockText(epochMilliseconds())});
    visit.contribute(50);
});
const Serves bossReward = servesKin(CG_FamilyBoss_RewardMessage::type, [](FamilyVisit& visit) {
    FamilyDay& day = dayOf(visit);
    reward<GC_FamilyBoss_RewardMessage>(visit, familyBossRewards(), 1, bossAward(day), day.bossPaid);
});

// ----------------------------------------------------------------------------------------------------------- fight

// Each fight that he has helped to win saves a round.
GC_FamilyFight_ResultMessage resultsOf(const FamilyDay& day, const FamilyVisit& visit) {
    // Signing up or helping a comrade counts as taking part.
    GC_FamilyFight_ResultMessage results{0, day.fight.rewardState(!day.fighters.empty() || !day.helped.empty())};
    for (const Family& rival : families()) {
        const int32_t round = int32_t(results.itemList.size()) + 1;
        // With stages counted from 1, this shows no round while signing up, one while fighting and
        // up to three afterwards, fewer if there are fewer rivals.
        if (&rival == &visit.family || round > (day.fight.stage() == OVER ? 3 : day.fight.stage() - 1)) continue;
        // The first round is won in any case. A score of 1 wins rounds 1 and 2 and loses 3, so
        // myLoseNum is 1 and the reward is row 2.
        const bool won = round <= 1 + day.score;
        results.myLoseNum += !won;
        results.itemList.push_back({round, visit.family.name, rival.name, won ? "2:1" : "1:2", 1, 2, won ? 1 : 2});
    }
    return results;
}

// A family of level 5 with 20 members stands at 70; his own gains 5 more for each fight won as a
// helper. The stable sort leaves equal families in the order of families().
const Serves contest = servesKin(CG_FamilyFight_PanelMessage::type, [](FamilyVisit& visit) {
    const FamilyDay& day = fightDay(visit);
    GC_FamilyFight_PanelMessage war{day.fight.stage(), day.fight.secondsLeft(), !day.fighters.empty()};
    for (const Family& one : families())
        war.standings.push_back(
            {one.name, one.level * 10 + int32_t(one.members.size()) + (&one == &visit.family ? day.score * 5 : 0),
             &one == &visit.family});
    std::ranges::stable_sort(war.standings, std::greater(), &GC_FamilyFight_PanelMessage::Standing::score);
    visit.reply.add(war);
});
// The time left is 0 outside the signing up. Comrades are listed as signed up without a test; he
// joins them, in front, once he has fighters.
const Serves signedUp = servesKin(CG_FamilyFight_ApplyPanelMessage::type, [](FamilyVisit& visit) {
    const FamilyDay& day = fightDay(visit);
    GC_FamilyFight_ApplyPanelMessage list{day.fight.stage() == SIGNING_UP ? day.fight.secondsLeft() : 0,
                                          others(visit, 1)};
    if (!day.fighters.empty())
        list.fighters.insert(list.fighters.begin(), {visit.me.uid, visit.me.name, visit.me.level});
    visit.reply.add(list);
});
// A new list replaces the earlier one, so signing up again is how he changes his heroes.
const Serves signing = servesKin(CG_FamilyFight_ApplyMessage::type, [](FamilyVisit& visit) {
    const auto ids = visit.asked<CG_FamilyFight_ApplyMessage>().heroIds;
    if (fightDay(visit).fight.stage() != SIGNING_UP) return visit.refuse(Refusal::OVER);
    if (!isLineUp(visit.player, ids)) return visit.refuse(Refusal::FAILED);
    fightDay(visit).fighters = ids;
    visit.reply.add(GC_FamilyFight_ApplyMessage{});
});
// An empty list of fighters is what marks him as not signed up.
const Serves withdrawing = servesKin(CG_FamilyFight_CancelMessage::type, [](FamilyVisit& visit) {
    if (fightDay(visit).fight.stage() != SIGNING_UP) return visit.refuse(Refusal::OVER);
    fightDay(visit).fighters.clear();
    visit.reply.add(GC_FamilyFight_CancelMessage{});
});
// Leaves out the comrades he has helped already, whom the assisting request would refuse.
const Serves needy = servesKin(CG_FamilyFight_AssistPanelMessage::type, [](FamilyVisit& visit) {
    const FamilyDay& day = fightDay(visit);
    GC_FamilyFight_AssistPanelMessage list{day.fight.stage() == FIGHTING ? day.fight.secondsLeft() : 0,
                                           others(visit, 1)};
    std::erase_if(list.fighters, [&](const auto& one) { return std::ranges::count(day.helped, one.uid); });
    visit.reply.add(list);
});
const Serves assisting = servesKin(CG_FamilyFight_AssistMessage::type, [](FamilyVisit& visit) {
    FamilyDay& day = fightDay(visit);
    const Long uid = visit.asked<CG_FamilyFight_AssistMessage>().id;
    if (day.fight.stage() != FIGHTING) return visit.refuse(Refusal::OVER);
    if (!visit.family.member(uid) || std::ranges::count(day.helped, uid)) return visit.refuse(USED_UP);
    // Entered before the fight, so a lost one uses up this comrade too, and the code below is 1
    // for the first he helps.
    day.helped.push_back(uid);
    visit.reply.add(GC_FamilyFight_AssistMessage{});
    // won() adds 1 or 0 to the score; the contribution below comes either way.
    day.score += fight(visit, FightType::FAMILYFIGHT, {.code = int32_t(day.helped.size())},
                       {.own = armyOf(visit.player, day.fighters)})
                     .won();
    visit.contribute(30);
});
const Serves results = servesKin(CG_FamilyFight_ResultMessage::type,
                                 [](FamilyVisit& visit) { visit.reply.add(resultsOf(fightDay(visit), visit)); });
// The row is the number of lost rounds plus one: none lost earns row 1, two lost row 3.
const Serves fightReward = servesKin(CG_FamilyFight_RewardMessage::type, [](FamilyVisit& visit) {
    const auto results = resultsOf(fightDay(visit), visit);
    reward<GC_FamilyFight_RewardMessage>(visit, familyFightRewards(), results.myLoseNum + 1, results.state,
                                         fightDay(visit).fight.isPaid);
});

// --------------------------------------------------------------------------------------------------------- country

template <class Reply>
Reply countriesOf(const FamilyDay& day) {
    Reply war{day.war.stage(), day.war.secondsLeft(), day.country};
    for (int32_t id = 1; id <= COUNTRIES; ++id) {
        // The number of families is made up: 2, 1 and 2 for countries 1 to 3, and one more for the
        // side he is on.
        war.countries.push_back({id, 1 + id % 2 + (id == day.country)});
        // At the start of a day country 1 holds cities of 1,000 and 700, which makes 11,700;
        // country 2 comes to 11,400 and country 3 to 10,900.
        for (const auto& city : day.cities) war.countries.back().power += city.country == id ? 5000 + city.defence : 0;
    }
    return war;
}
// Built on countriesOf, so the ranks agree with the power on the main panel. Equal powers leave
// the lower id in front, and without a country there is no reward.
GC_FamilyCountry_CRankMessage placesOf(const FamilyDay& day) {
    GC_FamilyCountry_CRankMessage list{day.country, day.war.rewardState(day.country)};
    for (const auto& one : countriesOf<GC_FamilyCountry_MainMessage>(day).countries)
        list.itemList.push_back({0, one.id, one.families, one.power});
    std::ranges::stable_sort(list.itemList, std::greater(), &GC_FamilyCountry_CRankMessage::Place::power);
    return list;
}
// Joining and leaving share these checks; 0 stands for no country. Numbers out of range are
// clamped, so 7 becomes 3.
template <class Done>
void takeSide(FamilyVisit& visit, int32_t country) {
    if (!visit.isOfficer()) return visit.refuse(NO_RIGHT);
    if (warDay(visit).war.stage() != SIGNING_UP) return visit.refuse(Refusal::OVER);
    warDay(visit).country = std::clamp(country, 0, COUNTRIES);
    visit.reply.add(Done{});
}

const Serves war = servesKin(CG_FamilyCountry_MainMessage::type, [](FamilyVisit& visit) {
    visit.reply.add(countriesOf<GC_FamilyCountry_MainMessage>(warDay(visit)));
});
const Serves sides = servesKin(CG_FamilyCountry_ApplyPanelMessage::type, [](FamilyVisit& visit) {
    visit.reply.add(countriesOf<GC_FamilyCountry_ApplyPanelMessage>(warDay(visit)));
});
const Serves siding = servesKin(CG_FamilyCountry_ApplyMessage::type, [](FamilyVisit& visit) {
    takeSide<GC_FamilyCountry_ApplyMessage>(visit, visit.body.readInt());
});
const Serves leaving = servesKin(CG_FamilyCountry_CancelMessage::type,
                                 [](FamilyVisit& visit) { takeSide<GC_FamilyCountry_CancelMessage>(visit, 0); });
const Serves field = servesKin(CG_FamilyCountry_PanelMessage::type, [](FamilyVisit& visit) {
    const FamilyDay& day = warDay(visit);
    visit.reply.add(Field{day.war.stage(), day.war.secondsLeft(), day.provisions, day.cities, day.country, MARCH});
});
const Serves feeding = servesKin(CG_FamilyCountry_ProvisionMessage::type, [](FamilyVisit& visit) {
    FamilyDay& day = warDay(visit);
    const int32_t count = visit.body.readInt();
    const int32_t stage = day.war.stage();
    if (stage == OVER || (stage == FIGHTING && !day.country))  // it would not last until the next war
        return visit.refuse(Refusal::OVER);
    // The range is tested before pay(), so a bad count costs nothing, and the largest gift, 999 *
    // 1,000 silver, fits an int32_t.
    if (count < 1 || count > 999 || !pay(visit, SILVER, count * PROVISION_SILVER))
        return visit.refuse(Refusal::NO_SILVER);
    day.gifts.insert(day.gifts.begin(), {visit.me.name, count, clockText(epochMilliseconds())});
    visit.contribute(count);
    visit.reply.add(GC_FamilyCountry_ProvisionMessage{day.provisions += count});
});
const Serves attacking = servesKin(CG_FamilyCountry_AttackMessage::type, [](FamilyVisit& visit) {
    using Attack = GC_FamilyCountry_AttackMessage;
    constexpr int32_t NOT_AT_WAR = -11009, NO_PROVISIONS = -11010;
    FamilyDay& day = warDay(visit);
    const auto city = std::ranges::find(day.cities, visit.body.readInt(), &Field::City::id);
    // The test against end() must stand before city->country, which reads the city found.
    if (day.war.stage() != FIGHTING || !day.country || city == day.cities.end() || city->country == day.country)
        return visit.refuse(NOT_AT_WAR);
    if (day.provisions < MARCH) return visit.refuse(NO_PROVISIONS);
    day.provisions -= MARCH;
    // The damage stays with the city for the day: one of 1,000 goes to 600, 200 and -200 and falls
    // to the third attack, just what the first 30 provisions pay for.
    const int32_t result = (city->defence -= BLOW) <= 0 ? Attack::won : Attack::lost;
    // The country's id is the index, so families() needs at least four entries. This has to be
    // settled before the city changes hands below.
    const Family& usual = families()[size_t(city->country)];
    const Family& defender = &usual == &visit.family ? families().front() : usual;
    day.battles.insert(day.battles.begin(), {clockText(epochMilliseconds()), visit.family.name, defender.name, result});
    // The city keeps its id, starts again with a defence of 500 and counts towards his country's
    // power from now on.
    if (result == Attack::won) *city = {city->id, day.country, WALLS / 2};
    visit.reply.add(Attack{city->id, result});
});
const Serves battles = servesKin(CG_FamilyCountry_BattleReportMessage::type, [](FamilyVisit& visit) {
    const auto& all = warDay(visit).battles;
    // 15 battles make (15 + 6) / 7 = 3 pages, the last with one entry. Without battles there is
    // still one empty page, which keeps the bounds of the clamp in order.
    const int32_t total = int32_t(all.size()), pages = std::max(1, (total + PAGE - 1) / PAGE),
                  page = std::clamp(visit.body.readInt(), 1, pages);
    visit.reply.add(GC_FamilyCountry_BattleReportMessage{
        page, pages, {all.begin() + (page - 1) * PAGE, all.begin() + std::min(total, page * PAGE)}});
});
const Serves gifts = servesKin(CG_FamilyCountry_ProvisionReportMessage::type, [](FamilyVisit& visit) {
    visit.reply.add(GC_FamilyCountry_ProvisionReportMessage{warDay(visit).gifts, PROVISION_SILVER});
});
const Serves countryRanks = servesKin(CG_FamilyCountry_CRankMessage::type,
                                      [](FamilyVisit& visit) { visit.reply.add(placesOf(warDay(visit))); });
// Level 5 with an activity of 300 gives 5,300. Equal families stay in the order of families().
const Serves familyRanks = servesKin(CG_FamilyCountry_FRankMessage::type, [](FamilyVisit& visit) {
    GC_FamilyCountry_FRankMessage list;
    for (const Family& one : families()) list.places.push_back({0, one.name, one.level * 1000 + one.activity});
    std::ranges::stable_sort(list.places, std::greater(), &GC_FamilyCountry_FRankMessage::Place::power);
    for (int32_t rank = 0; auto& one : list.places)
        if (one.rank = ++rank; one.family == visit.family.name) list.myRank = rank;
    visit.reply.add(list);
});
const Serves countryReward = servesKin(CG_FamilyCountry_RewardMessage::type, [](FamilyVisit& visit) {
    const auto places = placesOf(warDay(visit));
    reward<GC_FamilyCountry_RewardMessage>(visit, familyCountryRewards(), places.myRank(), places.state,
                                           warDay(visit).war.isPaid);
});

// Rows and states must be worked out as in the three reward handlers, or the mail would differ
// from what he could have taken himself.
std::vector<Prize> dueFrom(FamilyDay day, const FamilyVisit& visit) {     // what a day that has passed still owes him
    for (Contest* const one : {&day.fight, &day.war}) one->moveTo(OVER);  // also if midnight has cut one short
    std::vector<Prize> due;
    const auto add = [&](const Table<FamilyRewardRow>& rows, int32_t earned, int32_t state) {
        // State 2 is passed over, so a reward already taken is not sent again.
        if (state == 1 && rows.has(earned)) due.push_back(*rows.find(earned));
    };
    const auto results = resultsOf(day, visit);
    const auto places = placesOf(day);
    add(familyBossRewards(), 1, bossAward(day));
    add(familyFightRewards(), results.myLoseNum + 1, results.state);
    add(familyCountryRewards(), places.myRank(), places.state);
    return due;
}

}  // namespace
