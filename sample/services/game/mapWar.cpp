// The war of the guilds of several servers on one map. Each of its steps lasts until midnight, a season eight days; the
// order mapWar=3&day=7 goes on to that step and day. When a step of fighting ends, the guild takes the city that it has
// chosen and joined.
#include "net/message/mapWar.h"

#include "../order.h"
#include "../web.h"
#include "base/number.h"
#include "calendar.h"
#include "data/guildWar.h"
#include "mailBox.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"
#include "wars.h"

namespace {

constexpr int32_t SCOUT_TOKEN = 12001, DRUM = 12002, COURAGE_TOKEN = 12003, LEAGUE_TOKEN = 5099;
// OWN_LEAGUE lies outside 1 to LEAGUES, so a league founded by the guild can't be taken for one of
// the fixed nine; 0 stands for no league.
constexpr int32_t OWN_LEAGUE = 99, LEAGUES = 9, RANKED = 25, DAYS = 8, FIRST_SUPPLIES = 3;
constexpr int32_t SUPPLIES_OF_OTHERS = 7400, SUPPLIES_A_LEVEL = 5000, TOP_RATE = 3;
constexpr int32_t FIGHTERS_AND_CAPTURERS = 101, BONUS = 2;
const std::vector<int32_t> BONUS_CITIES{3, 7, 9, 12, 13};
constexpr int64_t FIRST_RECORD = 49'000'000;

// The city must have a row in guildWarCityData. A bonus city doubles the first and the third gift
// but not the second: city 7 at rate 2 gives 4, 2 and 4, city 8 gives 2, 2 and 2. endStep relies
// on the fighters' gift being the last.
MapWarRewards rewardsOf(int32_t city, int32_t rate) {
    const auto& gifts = guildWarCityData().find(city)->fightPrizeList;  // for capturers, their guild, and fighters
    const int32_t raised = std::ranges::count(BONUS_CITIES, city) ? BONUS * rate : rate;
    return {city, {{gifts[0], raised, 1}, {gifts[1], rate, 1}, {gifts[2], raised, 1}}};
}

// The rival who has held a city from the start bears its number. Those of a league don't attack each other.
int32_t leagueOf(int32_t rival) { return (rival - 1) % LEAGUES + 1; }
// Rivals share their numbers with the cities, so the list serves both as the guilds of a league
// and as the cities that its members may not attack. With nine leagues, numbers 1, 10 and 19 fall
// into league 1.
std::vector<int32_t> rivalsIn(int32_t league) {
    std::vector<int32_t> rivals;
    for (const auto& city : guildWarCityData())
        if (leagueOf(city.codeId) == league) rivals.push_back(city.codeId);
    return rivals;
}

// One player's view of the war, kept between visits. A target or joined of 0 means none. Handlers
// reach it through warOf, which first brings it up to today; code that reads the record directly
// sees it as it was last left.
struct MapWar {
    static constexpr const char* name = "mapWar";
    int32_t step = MapWarStep::ATTACK, day = 7, target = 0, joined = 0, drums = 0, extraKill = 0, supplies = 0,
            league = 0;
    bool isProvided = false;
    std::string founded{};  // the name of his own league
    // held and takenOn run in parallel: the entry at one index is a city and the day on which it
    // was taken. Both must grow and be emptied together, or dayTaken reads the wrong day.
    std::vector<int32_t> held{8}, takenOn{1}, scouted{}, applied{}, allies{};
    std::vector<MapWarRewards> rewards{};
    int32_t season = 3, guild = 0, date = Calendar::today();
    int32_t foughtIn = 0;  // the latest season

    int32_t allSupplies() const { return SUPPLIES_OF_OTHERS + supplies; }
    // The others' 7400 alone give 1 + 7400 / 5000 = 2. The player has to add 2600 to reach 10000
    // and rate 3, where the cap holds it.
    int32_t rate() const { return std::min(TOP_RATE, 1 + allSupplies() / SUPPLIES_A_LEVEL); }
    bool holds(int32_t city) const { return std::ranges::count(held, city); }
    int32_t dayTaken(int32_t city) const {  // from 1; 0: he does not hold it
        const auto found = std::ranges::find(held, city);
        return found == held.end() ? 0 : takenOn[size_t(found - held.begin())];
    }
    // The order of the tests decides: a held city is defended even if an ally bears its number,
    // and an ally's city is closed even if it borders on a held one. OTHER marks a city that can
    // still be chosen, so it needs a held neighbour and vanishes from the whole map once a target
    // is set.
    int32_t statusOf(int32_t city) const {
        if (holds(city)) return MapWarStatus::DEFENCE;
        if (std::ranges::count(allies, city)) return MapWarStatus::NONE;
        if (city == target) return MapWarStatus::ATTACK;
        for (const int32_t own : held)
            for (const auto& next : guildWarCityData().find(own)->expandID)
                if (!target && toInt(next) == city) return MapWarStatus::OTHER;
        return MapWarStatus::NONE;
    }
    // The strength is worked out from the number, so it stays the same at every look: 9 gives 20 +
    // 63 % 60 = 23, and the result lies between 20 and 79. City ids and guild ids are looked up in
    // the same list.
    int32_t count(int32_t who) const {
        return std::ranges::count(scouted, who) ? 20 + who * 7 % 60 : GC_GET_CORPS_INFOMessage::NOT_SCOUTED;
    }
    void fields(Fields& f) {
        f(step, day, target, joined, drums, extraKill, supplies, league, isProvided, founded, held, takenOn, scouted,
          applied, allies, rewards, season, guild, date, foughtIn);
    }
    // Settles the city that was joined, then clears what belongs to a single step. Without a
    // joined city no reward is added and the old ones stay, received or not.
    void endStep() {
        if (joined) {
            // Received rewards are dropped only here, when a new one arrives; until then the map
            // goes on showing them as received.
            std::erase_if(rewards, [](const MapWarRewards& city) { return city.isReceived(); });
            rewards.push_back(rewardsOf(joined, rate()));
            if (joined == target) {
                held.push_back(target);
                // The city counts as taken on the following day, because nextDay raises the day
                // only after this: a fight on day 5 is entered as 6.
                takenOn.push_back(day + 1);
            } else {  // a defender has captured nothing, but taken part
                rewards.back().gifts = {rewards.back().gifts.back()};
            }
        }
        target = joined = drums = extraKill = 0;
        scouted.clear();
    }
    // Every rival of the league becomes an ally at once, and the waiting applications lapse. A
    // target that now belongs to an ally is given up, together with the army that was joined,
    // since allies don't attack each other.
    void enter(int32_t wanted) {
        league = wanted;
        allies = rivalsIn(wanted);
        applied.clear();
        if (std::ranges::count(allies, target)) target = joined = 0;
    }
    // Plays one midnight. The step is settled before the league is entered, so a city fought for
    // today is still taken even if its rival is an ally from tomorrow.
    void nextDay() {
        endStep();
        if (!league && !applied.empty()) enter(applied.front());  // its leader has agreed overnight
        step = step == MapWarStep::ATTACK ? MapWarStep::EXPAND : MapWarStep::ATTACK;
        // What isn't named here falls back to its default: supplies, target and scouting are gone,
        // the guild holds only city 8 again, and the step is ATTACK whatever the line above has
        // chosen. The new value is built in full before it is assigned, so it can still read the
        // old season.
        if (++day == DAYS)  // the leagues of the last day are those of the next season
            *this = {.day = 0,
                     .league = league,
                     .isProvided = true,
                     .founded = founded,
                     .applied = applied,
                     .allies = allies,
                     .rewards = rewards,
                     .season = season + 1,
                     .guild = guild,
                     .date = date,
                     .foughtIn = foughtIn};
    }
};

// Sets the record as if a fight were already behind the player: one of each gift waits for the
// first held city, and foughtIn equal to season puts him on the rank lists. The list of held
// cities must not be empty here.
const Past captured([](Player& player) {
    auto& war = player.record<MapWar>();
    war.rewards = {rewardsOf(war.held[0], 1)};
    war.foughtIn = war.season;
});

// The same parcel serves as the newcomer's share and as the daily gift for signing. Each kind of
// supply comes in five times the amount that one donation costs.
std::vector<Prize> rations() {
    std::vector<Prize> all{{ITEM, SCOUT_TOKEN, 5}, {ITEM, DRUM, 3}, {ITEM, COURAGE_TOKEN, 3}, {ITEM, LEAGUE_TOKEN, 1}};
    for (const auto& supply : guildWarSupportDic()) all.push_back({supply.itemType, supply.itemId, supply.itemNum * 5});
    return all;
}
// The rank is fixed by the list, 4 in list 1 and 7 in list 2, and is given only if he joined an
// army this season. 0 means unranked, which also makes the reward not due.
int32_t ownRankIn(int32_t list, const MapWar& war) {
    return list <= 2 && war.foughtIn == war.season ? 3 * list + 1 : 0;
}
// List 2 of season 3 becomes 32. The numbers stay apart as long as a list has a single digit.
int32_t rewardOf(int32_t list, int32_t season) { return list + 10 * season; }  // each season has its own
const std::vector<Prize>& rankPrizes(int32_t list) {
    return (list == 1 ? guildWarDamageData() : guildWarKillData()).at(3).items;
}

// Gathers the prizes of both lists that were not claimed for that season. The claim key must be
// built as in rankReward, or prizes already taken would be mailed again.
std::vector<Prize> ranksLeft(Player& player, int32_t season) {
    std::vector<Prize> left;
    for (const int32_t list : {1, 2})
        if (!player.record<Claims>().has(GC_GET_CROSS_REWARDMessage::type, rewardOf(list, season)))
            left.insert(left.end(), rankPrizes(list).begin(), rankPrizes(list).end());
    return left;
}

// Brings the record up to date and returns it; the handlers call it, often several times in one
// visit. The first call does the work, and later ones on the same day find nothing left to change.
// The order matters: missed days are played before the guild is compared, because a change of
// guild sets the date to today and would swallow them.
MapWar& warOf(Visit& visit) {
    auto& war = visit.player.record<MapWar>();
    // The flag is carried through a new season and a change of guild alike, so the share is given
    // once.
    if (!std::exchange(war.isProvided, true)) {  // a newcomer's share
        give(visit, rations());
    }
    for (; war.date < Calendar::today(); ++war.date) {
        war.nextDay();
        // Day 0 comes up only when nextDay has just begun a season, so what follows runs once for
        // each season passed.
        if (war.day) continue;
        visit.player.record<WarTokens>().meritRows.clear();  // the shop begins anew too
        // The season has already been raised, so the one that has ended is season - 1. After a
        // long absence only the season in which he last fought brings mail.
        if (war.foughtIn == war.season - 1)
            mailLateReward(visit.player, ranksLeft(visit.player, war.season - 1), "Quân Đoàn Chiến");
    }
    // A new record has guild 0, so the first visit of a guild member also counts as a change and
    // starts from the default cities. Leaving a guild does the same, and the next line but one
    // then empties them.
    const int32_t guild = warOwnGuild(visit.player).guildId, former = std::exchange(war.guild, guild);
    if (former != guild)
        war = {.step = war.step,
               .day = war.day,
               .isProvided = true,
               .rewards = war.rewards,  // he has fought for them
               .season = war.season,
               .guild = guild,
               .foughtIn = war.foughtIn};
    // Without a guild there are no cities, hence no neighbours and no OTHER status, so no target
    // gets chosen below.
    if (!guild) war.held = war.takenOn = {};
    // The loop takes the first free neighbour of the main group: as soon as target is set,
    // statusOf stops answering OTHER, so the later cities don't match. A target that already
    // exists is kept for the same reason.
    if (!leadsWars(visit.player))  // then others have chosen
        for (const auto& city : guildWarCityData())
            if (city.group == 1 && war.statusOf(city.codeId) == MapWarStatus::OTHER) war.target = city.codeId;
    return war;
}
std::string leagueName(const MapWar& war, int32_t league) {
    constexpr const char* NAMES[]{"Hợp Tung", "Liên Hoành", "Giang Đông",   "Hà Bắc",   "Tây Lương",
                                  "Ba Thục",  "Kinh Tương", "Trung Nguyên", "Liêu Đông"};
    // The remainder puts league 9 at index 0 and league 1 at index 1. OWN_LEAGUE has to be tested
    // first, since 99 % 9 is 0 and would borrow the name of league 9.
    return !league ? "" : league == OWN_LEAGUE ? war.founded : NAMES[size_t(league) % std::size(NAMES)];
}
WarGuild holderOf(Visit& visit, int32_t city) {
    return warOf(visit).holds(city) ? warOwnGuild(visit.player) : warRivalGuild(city);
}
std::string leagueAt(Visit& visit, int32_t city) {
    return leagueName(warOf(visit), warOf(visit).holds(city) ? warOf(visit).league : leagueOf(city));
}

// Answers with a bare success, or with why not.
template <class Reply>
bool agree(Visit& visit, bool may, int32_t item = 0) {
    // Payment is tried only when the action is allowed, so a refusal for any other reason costs
    // nothing. Item 0 means that the action is free. Callers change the war only when this returns
    // true.
    const bool isPaid = may && (!item || pay(visit, {ITEM, item, 1}));
    if (isPaid)
        visit.reply.add(Reply{});
    else
        visit.reply.refuse(Reply::type, may ? Refusal::NO_MATERIAL : Refusal::FAILED);
    return isPaid;
}
const Serves map(CG_GET_MAP_INFOMessage::type, [](Visit& visit) {
    using Map = GC_GET_MAP_INFOMessage;
    const MapWar& war = warOf(visit);
    // The values follow the order of the message's fields. The season's bounds are counted from
    // today: on day 7 it began at midnight(-7) and ends at midnight(1).
    Map all{war.step,
            war.day,
            leadsWars(visit.player),
            BONUS_CITIES,
            Calendar::midnight(-war.day),
            Calendar::midnight(DAYS - war.day),
            FIGHTERS_AND_CAPTURERS,
            BONUS,
            {},
            1,
            visit.player.record<Claims>().has(GC_CORPS_ENCOURAGE_SIGNMessage::type, Calendar::today())
                ? Map::SIGNED
                : Map::NOT_SIGNED,
            Long::of(Calendar::millisecondsTo(Calendar::midnight(1))),
            war.season,
            war.joined};
    GC_CORPS_TAKE_INFOMessage taken;
    for (const auto& city : guildWarCityData()) {
        if (city.group != 1) continue;
        const WarGuild holder = holderOf(visit, city.codeId);
        all.cities.push_back({city.codeId, war.statusOf(city.codeId)});
        taken.owners.push_back({city.codeId, holder.serverId, holder.name, leagueAt(visit, city.codeId)});
    }
    visit.reply.add(all);
    visit.reply.add(taken);
    visit.reply.add(GC_CORPS_REWARD_INFOMessage{war.rewards});
});
const Serves sign(CG_CORPS_ENCOURAGE_SIGNMessage::type, [](Visit& visit) {
    // Today's date is the claim's key, so the gift can be had once a day; the map looks up the
    // same key to show whether he has signed.
    if (claim(visit, GC_CORPS_ENCOURAGE_SIGNMessage::type, Calendar::today(), true, rations()))
        visit.reply.add(GC_CORPS_ENCOURAGE_SIGNMessage{});
});
const Serves reward(CG_CORPS_GET_REWARDMessage::type, [](Visit& visit) {
    MapWar& war = warOf(visit);
    // An empty list also counts as all received, so there is then nothing to claim and the request
    // is refused.
    if (!agree<GC_CORPS_GET_REWARDMessage>(visit, !std::ranges::all_of(war.rewards, &MapWarRewards::isReceived)))
        return;
    // One request hands out the waiting gifts of all cities. Each gift is marked as it is given,
    // so one already received is passed over; the tokens below are paid once per request, however
    // many cities there were.
    for (auto& city : war.rewards)
        for (auto& gift : city.gifts)
            if (std::exchange(gift.isReward, MapWarRewards::RECEIVED) != MapWarRewards::RECEIVED)
                give(visit, {{Prize::GIFT_BOX, gift.giftId, gift.num}});
    earnWarTokens(visit.player, WarTokens::MERIT, 40);
});

// --------------------------------------------------------------------------------------------------------- one city

Long recordOf(int32_t city, int32_t day) { return Long::of(FIRST_RECORD + city * 100 + day); }
// Builds the whole fight from city, day and the player's record, with no chance in it, so the
// record fetched later by its id agrees with the line shown in the city. On the day of capture his
// guild attacks and wins; on later days it defends and wins; otherwise two rivals meet and the
// holder wins. The player may be null, and then it is a fight of rivals.
SideMapWarRecord battleOf(Player* player, int32_t city, int32_t day) {  // the attackers stand on the left
    constexpr int32_t MEN = 8;
    const int32_t taken = player ? player->record<MapWar>().dayTaken(city) : 0;
    const bool isOwn = taken && day == taken, isLater = taken && day > taken;
    SideMapWarRecord record{isOwn ? warOwnGuild(*player).name : warRivalGuild(city + day).name,
                            isLater ? warOwnGuild(*player).name : warRivalGuild(city).name, isOwn};
    std::vector<int64_t> left;
    for (int32_t i = 0; i < 2 * MEN; ++i) {
        // The winners get 5000, the losers 3000. With blows of 1400 to 1699 a loser falls after
        // two or three and a winner after three or four, so the fight ends as the record's result
        // already says.
        left.push_back((i < MEN) == isOwn ? 5000 : 3000);
        record.attackerList.push_back({i < MEN ? 1 : 2, isOwn && i == 1 ? player->name : warRivalName(city + day + i),
                                       100 + i, Long::of(left.back())});
    }
    for (int32_t turn = 0; record.leftLost < MEN && record.rightLost < MEN; ++turn) {
        // The numbers of the fallen double as the index of the man in front: 0 to 7 on the left, 8
        // to 15 on the right. The left strikes on even turns: on turn 0 man 0 hits man 8 for 1400,
        // on turn 1 man 8 hits back for 1437.
        const int32_t front[]{record.leftLost, MEN + record.rightLost}, hit = front[1 - turn % 2];
        const int64_t harm = 1400 + turn * 37 % 300;
        record.blows.push_back({front[turn % 2], hit, Long::of(harm)});
        if ((left[size_t(hit)] -= harm) <= 0) ++(hit < MEN ? record.leftLost : record.rightLost);
    }
    return record;
}
// A record's id is joined to the address of the side services; all of this war begin alike.
const WebRoute records("side4900", [](const WebRequest& request) {
    constexpr size_t HEAD = 6;
    // Skips the eight characters of the route's own name. For record 49000801 the rest is 0801, so
    // number is 801: city 8, day 1.
    const int32_t number = toInt(request.path.substr(8));
    GameReply reply;
    // The request names no player, so the newest one's record decides which guild is shown as his
    // own.
    reply.add(battleOf(World.newest(), number / 100, number % 100));
    return WebAnswer{.body = reply.text().substr(HEAD), .type = "application/octet-stream"};
});

const Serves cityInfo(CG_GET_CORPS_INFOMessage::type, [](Visit& visit) {
    const MapWar& war = warOf(visit);
    const int32_t city = visit.asked<CG_GET_CORPS_INFOMessage>().cityId;
    const WarGuild holder = holderOf(visit, city), own = warOwnGuild(visit.player);
    GC_GET_CORPS_INFOMessage info{city,
                                  {},
                                  {},
                                  holder.name,
                                  war.holds(city) ? own.memberNum : war.count(city),
                                  city == war.joined ? war.drums : 0,
                                  5 * int32_t(war.held.size()),
                                  war.extraKill,
                                  war.statusOf(city),
                                  war.joined,
                                  war.target,
                                  std::to_string(holder.serverId),
                                  leagueAt(visit, city)};
    if (city == war.target) info.attackers.push_back({own.guildId, own.serverId, own.name, own.memberNum});
    for (int32_t day = 1; day <= DAYS; ++day) {  // each has an attacker of its own, who comes again today
        const WarGuild guild = warRivalGuild(city + day);
        // The city's number sets how many days see an attack: city 8 has 1 + 8 % 6 = 3, so days 1
        // to 3. The rival of a day is city + day, and allies leave a city of the player's alone.
        const bool attacks = day <= 1 + city % 6 && !(war.holds(city) && std::ranges::count(war.allies, city + day));
        if (attacks) info.attackers.push_back({guild.guildId, guild.serverId, guild.name, war.count(guild.guildId)});
        // A record is shown for each attack up to today, and also for the day of his own capture,
        // even if no rival came that day. A city he doesn't hold has dayTaken 0, which matches no
        // day.
        if (!(attacks && day <= war.day) && day != war.dayTaken(city)) continue;
        const auto fought = battleOf(&visit.player, city, day);
        info.records.push_back({recordOf(city, day), day, fought.leftName, fought.rightName, fought.leftWin});
    }
    visit.reply.add(info);
});
const Serves scout(CG_GET_CORPS_SEEMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_GET_CORPS_SEEMessage>();
    MapWar& war = warOf(visit);
    if (!pay(visit, {ITEM, SCOUT_TOKEN, 1}))
        return visit.reply.refuse(GC_GET_CORPS_SEEMessage::type, Refusal::NO_MATERIAL);
    war.scouted.push_back(asked.id);
    // The count is read after the id has been noted; before that it would still answer
    // NOT_SCOUTED.
    visit.reply.add(GC_GET_CORPS_SEEMessage{war.count(asked.id), asked.kind, asked.id});
});
const Serves choose(CG_CORPS_SEL_CITYMessage::type, [](Visit& visit) {
    const int32_t city = visit.asked<CG_CORPS_SEL_CITYMessage>().cityId;
    if (!mayLeadWar(visit, GC_CORPS_SEL_CITYMessage::type)) return;
    // OTHER needs an empty target, so a choice stands until the step ends or a league makes that
    // city an ally's.
    if (MapWar& war = warOf(visit); agree<GC_CORPS_SEL_CITYMessage>(visit, war.statusOf(city) == MapWarStatus::OTHER))
        war.target = city;
});
const Serves join(CG_CORPS_JOIN_ARMYMessage::type, [](Visit& visit) {
    const int32_t city = visit.asked<CG_CORPS_JOIN_ARMYMessage>().cityId;
    MapWar& war = warOf(visit);
    // One army per step, for a held city or for the target; endStep tells defence from attack by
    // comparing joined with target.
    if (!agree<GC_CORPS_JOIN_ARMYMessage>(visit, !war.joined && (war.holds(city) || city == war.target))) return;
    war.joined = city;
    // This alone earns the player his rank and its prizes for the season, whatever the outcome.
    war.foughtIn = war.season;
});
const Serves drum(CG_CORPS_ENCOURAGEMessage::type, [](Visit& visit) {
    if (MapWar& war = warOf(visit);
        agree<GC_CORPS_ENCOURAGEMessage>(visit, war.joined && guildWarEncourageData().has(war.drums + 1), DRUM))
        ++war.drums;
});
const Serves courage(CG_CORPS_ADD_KILLMessage::type, [](Visit& visit) {
    if (MapWar& war = warOf(visit); agree<GC_CORPS_ADD_KILLMessage>(visit, war.joined, COURAGE_TOKEN)) ++war.extraKill;
});
const Serves ownFights(CG_PVP_RECORD_LISTMessage::type, [](Visit& visit) {
    GC_PVP_RECORD_LISTMessage list;
    // With the day of capture in its id, each record leads battleOf to his own victory over the
    // city's first holder.
    for (const int32_t city : warOf(visit).held)
        list.fights.push_back({recordOf(city, warOf(visit).dayTaken(city)), city, warRivalGuild(city).name,
                               warRivalGuild(city).serverId, 1, 2});
    visit.reply.add(list);
});

// ------------------------------------------------------------------------------------------------------------ ranks

const Serves ranks(CG_GET_CROSS_RANKMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_GET_CROSS_RANKMessage>();
    const int32_t list = asked.rankType, own = ownRankIn(list, warOf(visit));
    const bool ofCities = list == asked.CITIES, ofPlayers = list <= 2 || list == 5;
    GC_GET_CROSS_RANKMessage page{
        list,
        own,
        visit.player.record<Claims>().state(GC_GET_CROSS_REWARDMessage::type, rewardOf(list, warOf(visit).season), own),
        {},
        ofCities ? int32_t(guildWarCityData().size()) : RANKED};
    // first counts from 0 and ranks from 1, so 0 and 10 give ranks 1 to 10; the end is cut at the
    // length of the list. In the list of cities the rank is also the city's id.
    for (int32_t rank = std::max(0, asked.first) + 1; rank <= std::min(asked.end, page.total); ++rank) {
        const WarGuild guild = ofCities      ? holderOf(visit, rank)
                               : rank == own ? warOwnGuild(visit.player)
                                             : warRivalGuild(rank + list);
        // Scores fall as the rank grows and stay above zero down to rank 25. Rank 4 in list 1 has
        // 26 * 48300 = 1255800, rank 7 in list 2 has 23 * 7 = 161.
        const std::string score =
            ofCities ? leagueAt(visit, rank) : std::to_string((RANKED + 5 - rank) * (list % 2 ? 48'300 : 7));
        if (ofPlayers)
            page.rows.push_back(
                {rank, rank == own ? visit.player.name : warRivalName(rank + list * 11), guild.name, score});
        else
            page.rows.push_back({rank, guild.name, "s" + std::to_string(guild.serverId), score});
    }
    visit.reply.add(page);
});
const Serves rankReward(CG_GET_CROSS_REWARDMessage::type, [](Visit& visit) {
    const int32_t list = visit.asked<CG_GET_CROSS_REWARDMessage>().rankType;
    if (claim(visit, GC_GET_CROSS_REWARDMessage::type, rewardOf(list, warOf(visit).season),
              ownRankIn(list, warOf(visit)), rankPrizes(list)))
        visit.reply.add(GC_GET_CROSS_REWARDMessage{});
});

// ---------------------------------------------------------------------------------------------------------- leagues

const Serves leagues(CG_LEAGUE_GET_LISTMessage::type, [](Visit& visit) {
    using Lists = CG_LEAGUE_GET_LISTMessage;
    MapWar& war = warOf(visit);
    const int32_t wanted = visit.asked<Lists>().listType;
    const WarGuild own = warOwnGuild(visit.player);
    if (wanted == Lists::APPLICATIONS) {
        GC_LEAGUE_GET_ASK_LISTMessage asking;
        // Rivals 30 and 31 ask to join a league that he has founded, and leave this list once
        // allow has made them allies.
        for (int32_t number = 30; number < 32; ++number)
            if (war.league == OWN_LEAGUE && !std::ranges::count(war.allies, number))
                asking.guilds.push_back(warRivalGuild(number));
        return visit.reply.add(asking);
    }
    if (wanted == Lists::OWN) {
        GC_LEAGUE_GET_JOIN_LISTMessage members{
            war.league == OWN_LEAGUE ? own.name : warRivalGuild(war.league).name, leagueName(war, war.league), {own}};
        for (const int32_t number : war.allies) members.guilds.push_back(warRivalGuild(number));
        return visit.reply.add(members);
    }
    GC_LEAGUE_GET_LISTMessage all{war.league != 0, war.applied};
    if (war.league == OWN_LEAGUE)
        all.leagues.push_back({OWN_LEAGUE, war.founded, own.name, 1 + int32_t(war.allies.size()), true});
    for (int32_t id = 1; id <= LEAGUES; ++id)
        all.leagues.push_back({id, leagueName(war, id), warRivalGuild(id).name,
                               int32_t(rivalsIn(id).size()) + (id == war.league), id == war.league});
    visit.reply.add(all);
});
const Serves applyTo(CG_LEAGUE_JOINMessage::type, [](Visit& visit) {
    const int32_t league = visit.asked<CG_LEAGUE_JOINMessage>().leagueId;
    if (!mayLeadWar(visit, GC_LEAGUE_JOINMessage::type)) return;
    MapWar& war = warOf(visit);
    // The range keeps OWN_LEAGUE from being joined this way.
    if (!agree<GC_LEAGUE_JOINMessage>(visit, !war.league && league >= 1 && league <= LEAGUES)) return;
    // Leagues with even numbers only note the application; nextDay enters the first one noted, and
    // the others lapse with it.
    if (league % 2 == 0) return war.applied.push_back(league);  // only every other leader answers at once
    war.enter(league);
});
const Serves allow(CG_LEAGUE_ALLOWMessage::type, [](Visit& visit) {
    // Turns the guild's id back into the rival's number, which needs the ids of rivals to follow
    // one another from number 0.
    const int32_t number = visit.asked<CG_LEAGUE_ALLOWMessage>().guildId - warRivalGuild(0).guildId;
    if (!mayLeadWar(visit, GC_LEAGUE_ALLOWMessage::type)) return;
    if (MapWar& war = warOf(visit);
        agree<GC_LEAGUE_ALLOWMessage>(visit, war.league == OWN_LEAGUE && number >= 0 && war.allies.size() < 3))
        war.allies.push_back(number);
});
const Serves found(CG_LEAGUE_CREATEMessage::type, [](Visit& visit) {
    if (!mayLeadWar(visit, GC_LEAGUE_CREATEMessage::type)) return;
    MapWar& war = warOf(visit);
    if (agree<GC_LEAGUE_CREATEMessage>(visit, !war.league, LEAGUE_TOKEN)) {
        war.league = OWN_LEAGUE;
        war.founded = visit.asked<CG_LEAGUE_CREATEMessage>().name;
    }
});
const Serves dismiss(CG_LEAGUE_CANCELMessage::type, [](Visit& visit) {
    if (!mayLeadWar(visit, GC_LEAGUE_CANCELMessage::type)) return;
    if (MapWar& war = warOf(visit); agree<GC_LEAGUE_CANCELMessage>(visit, war.league)) {
        war.league = 0;
        // With the allies gone, their cities can be chosen as targets again.
        war.allies.clear();
    }
});

// --------------------------------------------------------------------------------------------------------- supplies

const Serves supplies(CG_CORPS_CONTRI_PANELMessage::type, [](Visit& visit) {
    const MapWar& war = warOf(visit);
    // The goal shown is the total needed for the next rate: 7400 is rate 2, so 2 * 5000 = 10000.
    // At rate 3 it stays there, as nothing higher can be reached.
    GC_CORPS_CONTRI_PANELMessage state{Calendar::midnight(FIRST_SUPPLIES - war.day),
                                       Calendar::midnight(DAYS - war.day),
                                       war.supplies,
                                       war.allSupplies(),
                                       std::min(war.rate(), TOP_RATE - 1) * SUPPLIES_A_LEVEL,
                                       int32_t(Calendar::millisecondsTo(Calendar::midnight(1))),
                                       war.rate()};
    for (const auto& row : guildWarSupportDic())
        state.num.at(size_t(row.codeId - 1)) = heldOf(visit.player, row.itemType, row.itemId);
    visit.reply.add(state);
});
const Serves donate(CG_CORPS_DO_CONTRIMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_CORPS_DO_CONTRIMessage>();
    const auto* const row = guildWarSupportDic().find(asked.slot);
    // A missing row or a multiple below 1 stops before payment. Payment comes first here, so agree
    // is given only its result and answers FAILED even when the goods are lacking.
    const bool isPaid =
        row && asked.multiples > 0 && pay(visit, {row->itemType, row->itemId, row->itemNum * asked.multiples});
    if (agree<GC_CORPS_DO_CONTRIMessage>(visit, isPaid)) warOf(visit).supplies += row->score * asked.multiples;
});

// Settles the present step under the old day before the new step and day are set, so a joined city
// is still won. Without a day in the order the day stays as it is.
const Order step("mapWar", [](const Ordered& o) {
    auto& war = o.player().record<MapWar>();
    war.endStep();
    war.step = o.number();
    war.day = toInt(o.beside("day", std::to_string(war.day)));
});

}  // namespace
