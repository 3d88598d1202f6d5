// The war of the guilds for the server's cities. Each of its stages lasts until midnight; the order cityWar=1, 2 or 3
// goes on to that one. In the third the battles have been fought, and the player's guild takes the city that it has
// joined if it has named its vanguards.
#include "net/message/cityWar.h"

#include "../order.h"
#include "calendar.h"
#include "data/cityWar.h"
#include "duel.h"
#include "guild.h"
#include "lord.h"
#include "mailBox.h"
#include "net/message/warShops.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"
#include "wars.h"

namespace {

constexpr int32_t PAGE = 10, NOBODY = -1, NO_BATTLE = -12003;

// One round of the war as the player's guild sees it. The outcome is not stored: held() derives it
// from the stage, the joined city and the vanguards, and nextStage() makes it the starting point
// of the next round.
struct CityWar {
    static constexpr const char* name = "cityWar";
    int32_t stage = CityWarStage::REGISTER, round = 1, ownCity = 0, joinedCity = 0;
    bool isRegistered = false, hasTruce = false;
    std::vector<int32_t> vanguards{};  // members of the guild by their ids, or NOBODY
    // The last day that has been worked through; warOf() catches up from there.
    int32_t guild = 0, day = Calendar::today();
    bool isFought() const { return stage == CityWarStage::WAR; }
    // True as long as no slot holds NOBODY, so a list without slots passes too. That is why held()
    // asks for a joined city as well.
    bool isStrong() const { return !std::ranges::count(vanguards, NOBODY); }
    // With city 2 owned and 4 joined, a strong guild still holds 2 until the third stage, and from
    // then on 4. A weak one keeps 2.
    int32_t held() const { return isFought() && joinedCity && isStrong() ? joinedCity : ownCity; }
    bool hasTruceAt(int32_t city) const { return hasTruce && city == ownCity; }
    bool hasLeft(int32_t city) const { return city == ownCity && city != held(); }
    void nextStage() {
        // A new round: what isn't named here falls back to its default, so registration, joined
        // city and truce are gone, while the vanguards stay. held() is read while the old values
        // are still in place.
        if (isFought())
            *this = {.round = round + 1, .ownCity = held(), .vanguards = vanguards, .guild = guild, .day = day};
        else
            ++stage;
    }
    void fields(Fields& f) { f(stage, round, ownCity, joinedCity, isRegistered, hasTruce, vanguards, guild, day); }
};
std::vector<UnionMemberBean> membersOf(Player& player) {
    const Guild* const guild = guildOf(player);
    return guild ? guild->members : std::vector<UnionMemberBean>();
}
// Empty unless the battles have been fought, the guild was registered and this round's award has
// not been claimed. Both the panel and the claim rely on this.
std::vector<Prize> dueTo(Player& player, const CityWar& war) {  // for having taken part
    const bool isTaken = player.record<Claims>().has(GC_ARMYFIGHT_COMMON_AWARDMessage::type, war.round);
    if (!war.isFought() || !war.isRegistered || isTaken) return {};
    // A guild without a city gets the gifts of the first city in the table. The third gift is left
    // out, which matches the counts 1, 2, 0, 1 in the panel.
    const auto* const city = unionWarCity().find(war.held());
    const auto& gifts = (city ? *city : *unionWarCity().begin()).fightPrizeList;
    return {{Prize::GIFT_BOX, gifts[0], 1}, {Prize::GIFT_BOX, gifts[1], 2}, {Prize::GIFT_BOX, gifts[3], 1}};
}

void earnTokens(Player& player) {  // with each award
    for (size_t kind = 0; kind < CITY_WAR_TOKENS.size(); ++kind) earnWarTokens(player, WarTokens::CITY_WAR + kind, 30);
}

// Does not note a claim, so the caller must change the record straight after it: a new round, or a
// registration that is cleared, keeps the award from being due again.
void mailDue(Player& player, const CityWar& war) {
    const auto due = dueTo(player, war);
    mailLateReward(player, due, "Thành Chiến");
    if (!due.empty()) earnTokens(player);
}

// Brings the record up to date before anybody reads it: first the days gone by, then a change of
// guild, then what the guild's head does if the player isn't the one who leads.
CityWar& warOf(Player& player) {
    constexpr int32_t HOME = 2, OTHER = 4;
    auto& war = player.record<CityWar>();
    // One stage for each midnight that has passed. Someone who registered and comes back five days
    // later has gone through 2, 3, 1 and 2 to 3, a round further. The mail goes out first, as
    // nextStage() wipes what it is worked out from.
    for (; war.day < Calendar::today(); ++war.day) {
        mailDue(player, war);
        war.nextStage();
    }
    const auto members = membersOf(player);
    // Also true for a new record whose guild has a number other than 0. The stage and round go on,
    // since the war is the server's; city, truce and vanguards belonged to the old guild.
    if (const int32_t guild = warOwnGuild(player).guildId; guild != std::exchange(war.guild, guild)) {
        mailDue(player, war);
        war = {
            .stage = war.stage, .round = war.round, .ownCity = guild < Guild::FIRST_FOUNDED ? HOME : 0, .guild = guild};
        // Makes exactly three slots. The third stays empty, so the guild is not strong until
        // somebody fills it.
        for (size_t i = 0; i < 3; ++i)  // two are named already
            war.vanguards.push_back(i < 2 && i < members.size() ? members[i].uid.low : NOBODY);
    }
    // Needs three members, because the third one becomes the last vanguard. It happens anew in
    // each round, as nextStage() clears the registration. The city is 4, or 2 for a guild that
    // owns 4.
    if (!leadsWars(player) && war.stage == CityWarStage::REGISTER && !war.isRegistered && members.size() > 2) {
        war.isRegistered = true;  // his head has seen to it
        war.joinedCity = war.ownCity == OTHER ? HOME : OTHER;
        war.vanguards[2] = members[2].uid.low;
    }
    return war;
}
// The pointer leads into the given list, so callers must keep that list in a variable for as long
// as they use it.
const UnionMemberBean* named(const std::vector<UnionMemberBean>& members, int32_t uid) {  // null: nobody
    const auto found = std::ranges::find(members, Long::of(int64_t{uid}), &UnionMemberBean::uid);
    return found == members.end() ? nullptr : &*found;
}
// A stage ends at the coming midnight, so this is what is left of it.
int32_t secondsLeft() { return Calendar::secondsTo(Calendar::midnight(1)); }

UnionVanguardBean vanguard(const UnionMemberBean& member) {
    return {member.uid, member.name, member.level, member.post ? member.post : member.rankId};
}
int32_t pagesOf(const std::vector<UnionMemberBean>& members) {
    // Rounded up: 11 members make two pages. Without members there is still one, an empty page.
    return std::max(1, (int32_t(members.size()) + PAGE - 1) / PAGE);
}
std::vector<UnionVanguardBean> page(const std::vector<UnionMemberBean>& members, int32_t number) {
    std::vector<UnionVanguardBean> shown;
    // Pages count from 1. Page 2 of 13 members runs from index 10 to 12.
    for (size_t i = size_t(number - 1) * PAGE; i < std::min(members.size(), size_t(number) * PAGE); ++i)
        shown.push_back(vanguard(members[i]));
    return shown;
}
// A guild's city is wanted by the rival of the same number, who takes it once the guild has moved to another one.
bool isFree(const CityWar& war, int32_t city) { return city % 5 == 4 && city != war.ownCity; }
// Who has the city now, so a won battle shows at once. defenderOf() goes by `ownCity` instead and
// tells who held it before the battles.
std::string ownerOf(Visit& visit, int32_t city) {
    const CityWar& war = warOf(visit.player);
    return city == war.held() ? warOwnGuild(visit.player).name : isFree(war, city) ? "" : warRivalGuild(city).name;
}
std::string defenderOf(Visit& visit, int32_t city) {
    const CityWar& war = warOf(visit.player);
    return city == war.ownCity ? warOwnGuild(visit.player).name
           : isFree(war, city) ? "Quân giữ thành"
                               : warRivalGuild(city).name;
}
std::vector<WarGuild> joinedAt(Visit& visit, int32_t city) {
    const CityWar& war = warOf(visit.player);
    std::vector<WarGuild> guilds;
    // The player's guild must come first: fightsAt() takes the first one for the guild that may
    // win the city.
    if (city == war.joinedCity) guilds.push_back(warOwnGuild(visit.player));
    if (war.hasTruceAt(city)) return guilds;
    // Elsewhere the rival with the city's own number is its owner and can't attack it, so counting
    // starts at 1. At the guild's city he is the first attacker. City 1 gets 15 rivals, city 4
    // gets 2 + 4 = 6, and the guild's own city 2 gets five, from 0 to 4.
    for (int32_t i = city != war.ownCity; i <= (city == 1 ? 15 : 2 + city % 5); ++i)
        guilds.push_back(warRivalGuild(city + i));
    return guilds;
}
int32_t registered(Visit& visit) {
    const CityWar& war = warOf(visit.player);
    int32_t guilds = war.isRegistered && !war.joinedCity;  // his own, which has yet to choose a city
    for (const auto& city : unionWarCity()) guilds += int32_t(joinedAt(visit, city.codeId).size());
    return guilds;
}
std::vector<CityWarPairing> fightsAt(Visit& visit, int32_t city) {
    const CityWar& war = warOf(visit.player);
    const auto guilds = joinedAt(visit, city);
    // Two cities can fall: the joined one if all vanguards are named, and the old one once the
    // guild has moved. Elsewhere the defender wins.
    const bool falls = city == war.joinedCity ? war.isStrong() : war.hasLeft(city);
    std::vector<CityWarPairing> fights;
    // Of the guilds A, B, C the fights are those of B, C and then A, and just the last can end
    // with 1, a win for the attacker.
    for (size_t i = 1; i <= guilds.size(); ++i) {  // who takes the city comes last: nobody else has met its new owner
        const bool isLast = i == guilds.size();
        fights.push_back({int32_t(i), guilds[isLast ? 0 : i].name, defenderOf(visit, city), isLast && falls ? 1 : 2});
    }
    return fights;
}
// Once a round, for the guild's own city, and before the battles. cityInfo uses the same test to
// offer the truce.
bool mayHaveTruce(const CityWar& war, int32_t city) { return city == war.ownCity && !war.hasTruce && !war.isFought(); }

const Serves panel(CG_ARMYFIGHT_OPEN_PANELMessage::type, [](Visit& visit) {
    const CityWar& war = warOf(visit.player);
    const bool isDue = !dueTo(visit.player, war).empty();
    GC_ARMYFIGHT_OPEN_PANELMessage all{war.stage, secondsLeft(), registered(visit), war.isRegistered};
    for (const auto& city : unionWarCity()) all.cities.push_back({city.codeId, ownerOf(visit, city.codeId)});
    const auto* const target = unionWarCity().find(war.joinedCity);
    all.fightInfo = !target           ? "Quân đoàn chưa chọn thành để tranh đoạt."
                    : !war.isFought() ? "Mục tiêu lần này: <b>" + target->name + "</b>"
                    : war.isStrong()  ? "Đã chiếm được <b>" + target->name + "</b>"
                                     : "Thất bại tại <b>" + target->name + "</b> vì quân tiên phong thiếu người.";
    all.cityId = war.held();
    // How many of each gift are due, in the order of the city's list; it has to agree with
    // dueTo().
    all.prizeList = {isDue, isDue * 2, 0, isDue};
    // Kept in a variable because named() returns pointers into it. Empty slots are left out below.
    const auto members = membersOf(visit.player);
    for (const int32_t uid : war.vanguards)
        if (const auto* const one = named(members, uid))
            all.vanguardList.push_back({one->name, one->level, vanguard(*one).position});
    all.canGetPrize = isDue;
    visit.reply.add(all);
});
const Serves apply(CG_ARMYFIGHT_APPLYMessage::type, [](Visit& visit) {
    CityWar& war = warOf(visit.player);
    if (!mayLeadWar(visit, GC_ARMYFIGHT_APPLYMessage::type)) return;
    // The flag is set just when the stage is right, as || stops before the exchange otherwise. If
    // it was set already, the second request is refused.
    if (war.stage != CityWarStage::REGISTER || std::exchange(war.isRegistered, true))
        return visit.reply.refuse(GC_ARMYFIGHT_APPLYMessage::type, Refusal::NOT_NOW);
    visit.reply.add(GC_ARMYFIGHT_APPLYMessage{registered(visit)});
});
const Serves commonAward(CG_ARMYFIGHT_COMMON_AWARDMessage::type, [](Visit& visit) {
    const CityWar& war = warOf(visit.player);
    const auto due = dueTo(visit.player, war);
    // Claimed by round, so it can be had again in the next one. The tokens come after a claim that
    // went through.
    if (!claim(visit, GC_ARMYFIGHT_COMMON_AWARDMessage::type, war.round, !due.empty(), due)) return;
    earnTokens(visit.player);
    visit.reply.add(GC_ARMYFIGHT_COMMON_AWARDMessage{});
});

const Serves map(CG_ARMYFIGHT_OPEN_MAPMessage::type, [](Visit& visit) {
    const CityWar& war = warOf(visit.player);
    // The fourth value tells whether today's city award is still to be had.
    GC_ARMYFIGHT_OPEN_MAPMessage all{
        secondsLeft(), war.stage, war.joinedCity,
        !visit.player.record<Claims>().has(GC_ARMYFIGHT_CITY_AWARDMessage::type, Calendar::today()), war.held()};
    for (const auto& city : unionWarCity())
        all.cities.push_back({city.codeId, war.hasTruceAt(city.codeId), ownerOf(visit, city.codeId),
                              int32_t(joinedAt(visit, city.codeId).size())});
    visit.reply.add(all);
});
const Serves cityAward(CG_ARMYFIGHT_CITY_AWARDMessage::type, [](Visit& visit) {
    const auto* const held = unionWarCity().find(warOf(visit.player).held());
    // The award is for the city held now: a panel opened before it changed hands would name
    // another one.
    if (!held || visit.asked<CG_ARMYFIGHT_CITY_AWARDMessage>().cityId != held->codeId)
        return visit.reply.refuse(GC_ARMYFIGHT_CITY_AWARDMessage::type, Refusal::FAILED);
    // The day is the key, so holding the city pays once a day.
    if (claim(visit, GC_ARMYFIGHT_CITY_AWARDMessage::type, Calendar::today(), true, giftContents(held->prizeId)))
        visit.reply.add(GC_ARMYFIGHT_CITY_AWARDMessage{});
});

const Serves cityInfo(CG_ARMYFIGHT_CITY_INFOMessage::type, [](Visit& visit) {
    using Info = GC_ARMYFIGHT_CITY_INFOMessage;
    const CityWar& war = warOf(visit.player);
    const int32_t city = visit.asked<CG_ARMYFIGHT_CITY_INFOMessage>().cityId;
    const std::string owner = ownerOf(visit, city);
    visit.reply.add(
        Info{war.isFought() ? Info::FIGHT : Info::SIGN_UP, war.stage, secondsLeft(), city,
             war.joinedCity || city == war.ownCity, leadsWars(visit.player) && mayHaveTruce(war, city),
             joinedAt(visit, city),
             owner.empty() ? "Không quân đoàn nào hạ được thành." : "Thành thuộc về quân đoàn <b>" + owner + "</b>.",
             fightsAt(visit, city)});
});
const Serves joined(CG_ARMYFIGHT_FIGHTARMYINFOMessage::type, [](Visit& visit) {
    visit.reply.add(
        GC_ARMYFIGHT_FIGHTARMYINFOMessage{joinedAt(visit, visit.asked<CG_ARMYFIGHT_FIGHTARMYINFOMessage>().cityId)});
});
const Serves join(CG_ARMYFIGHT_JOINMessage::type, [](Visit& visit) {
    CityWar& war = warOf(visit.player);
    const int32_t city = visit.asked<CG_ARMYFIGHT_JOINMessage>().cityId;
    if (!mayLeadWar(visit, GC_ARMYFIGHT_JOINMessage::type)) return;
    // One city a round, with no change of mind, and not the guild's own.
    if (war.stage != CityWarStage::REGISTER || war.joinedCity || city == war.ownCity || !unionWarCity().has(city))
        return visit.reply.refuse(GC_ARMYFIGHT_JOINMessage::type, Refusal::NOT_NOW);
    war.joinedCity = city;
    // Joining registers the guild too, so no separate application is needed.
    war.isRegistered = true;
    visit.reply.add(GC_ARMYFIGHT_JOINMessage{});
});
const Serves truce(CG_ARMYFIGHT_CITY_WAR_FREEMessage::type, [](Visit& visit) {
    if (!mayLeadWar(visit, GC_ARMYFIGHT_CITY_WAR_FREEMessage::type)) return;
    if (!mayHaveTruce(warOf(visit.player), visit.asked<CG_ARMYFIGHT_CITY_WAR_FREEMessage>().cityId))
        return visit.reply.refuse(GC_ARMYFIGHT_CITY_WAR_FREEMessage::type, Refusal::FAILED);
    warOf(visit.player).hasTruce = true;
    visit.reply.add(GC_ARMYFIGHT_CITY_WAR_FREEMessage{0});
});

// -------------------------------------------------------------------------------------------------------- vanguards

const Serves vanguards(CG_ARMYFIGHT_OPEN_XFMessage::type, [](Visit& visit) {
    const auto members = membersOf(visit.player);
    GC_ARMYFIGHT_OPEN_XFMessage saved{pagesOf(members), 1, {}, page(members, 1)};
    // Slots count from 1, and an empty one still uses up its number.
    for (int32_t slot = 1; const int32_t uid : warOf(visit.player).vanguards) {
        if (const auto* const one = named(members, uid)) saved.slots.push_back({slot, vanguard(*one)});
        ++slot;
    }
    visit.reply.add(saved);
});
const Serves members(CG_ARMYFIGHT_XF_TURNMessage::type, [](Visit& visit) {
    const auto members = membersOf(visit.player);
    const int32_t number = std::clamp(visit.asked<CG_ARMYFIGHT_XF_TURNMessage>().page, 1, pagesOf(members));
    visit.reply.add(GC_ARMYFIGHT_XF_TURNMessage{pagesOf(members), number, page(members, number)});
});
const Serves arrange(CG_ARMYFIGHT_SET_XFMessage::type, [](Visit& visit) {
    if (!mayLeadWar(visit, GC_ARMYFIGHT_SET_XFMessage::type)) return;
    if (warOf(visit.player).stage != CityWarStage::REGISTER)
        return visit.reply.refuse(GC_ARMYFIGHT_SET_XFMessage::type, Refusal::NOT_NOW);
    // The commas at both ends make whole entries match: without them, member 12 would be found for
    // slot 1 in "112:1".
    const std::string entries = "," + visit.asked<CG_ARMYFIGHT_SET_XFMessage>().arrangement + ",";
    for (int32_t slot = 1; int32_t & chosen : warOf(visit.player).vanguards) {
        // A slot that the request doesn't fill is emptied, so the whole arrangement has to be sent
        // each time. Just members of the guild are looked for; if several are named for one slot,
        // the last in the member list gets it.
        chosen = NOBODY;
        for (const auto& member : membersOf(visit.player))
            if (entries.find("," + member.uid.text() + ":" + std::to_string(slot) + ",") != std::string::npos)
                chosen = member.uid.low;
        ++slot;
    }
    visit.reply.add(GC_ARMYFIGHT_SET_XFMessage{});
});

// ---------------------------------------------------------------------------------------------------------- battles

const Serves fights(CG_Alliance_fight_teamMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Alliance_fight_teamMessage>();
    auto list = fightsAt(visit, asked.cityId);
    if (asked.listType == asked.OWN)
        std::erase_if(list, [own = warOwnGuild(visit.player).name](const auto& one) {
            return one.leftName != own && one.rightName != own;
        });
    visit.reply.add(GC_Alliance_fight_teamMessage{asked.listType, list});
});

// The battle that the guild has fought for a city.
std::string enemyAt(Visit& visit, int32_t city) {
    return city == warOf(visit.player).ownCity ? warRivalGuild(city).name : defenderOf(visit, city);
}
std::string enemyVanguard(int32_t city, int32_t slot) { return warRivalName(city + slot + 90); }
// The middle duel goes against the battle's outcome and the other two go with it. Slots count from
// 0: a won battle has duels 0 and 2 won, a lost one just duel 1.
bool winsDuel(int32_t slot, bool winsBattle) { return (slot == 1) != winsBattle; }

const Serves ownFights(CG_Alliance_fight_personMessage::type, [](Visit& visit) {
    const CityWar& war = warOf(visit.player);
    GC_Alliance_fight_personMessage list;
    // Just the duels of the player himself, and from 0, as winsDuel() counts. He may have two: one
    // for the joined city and one for his own. As held() names a single city, a guild with both
    // wins one battle and loses the other.
    for (int32_t slot = 0; const int32_t uid : war.vanguards) {
        for (const int32_t city : {war.joinedCity, war.ownCity})
            if (war.isFought() && city && !war.hasTruceAt(city) && uid == int32_t(visit.player.uid))
                list.fights.push_back({enemyAt(visit, city), enemyVanguard(city, slot),
                                       winsDuel(slot, city == war.held()) ? 1 : 2, Calendar::midnight(0)});
        ++slot;
    }
    visit.reply.add(list);
});

CityWarDuel duelOf(Player& player, const UnionVanguardBean& own, const UnionVanguardBean& enemy, bool wins) {
    Army army = armyOf(player);
    army.rivalAttack = army.rivalHp = 0;  // the enemy is measured by all that he has: this duel is decided
    // The enemy's strength is set to bring about the wanted result, but what is reported is the
    // result of the fight as it was worked out.
    const Fought fought =
        workOut(army, armyOf({.code = enemy.level, .strength = wins ? 0.7 : 1.3}, FightType::PVP_NORMAL, army));
    CityWarDuel duel{own.name, enemy.name, fought.report.beanData.iswin};
    duel.items = fought.report.beanData.items;
    // The report has the lord among the heroes, while the duel wants his hit points apart from
    // them.
    for (const auto& one : fought.report.myHerobean) {
        if (one.isLord())
            duel.lordHp = Long::of(one.hp);
        else
            duel.tempMhero.push_back(one);
    }
    for (const auto& one : fought.report.enemyHerobean) {
        if (one.isLord())
            duel.enemyLordHp = Long::of(one.hp);
        else
            duel.tempOhero.push_back(one);
    }
    return duel;
}
// Own side strikes first. For 1200 against 900 the first blows are 200 + 0 and 150 + 7; after the
// ninth the enemy is at -140 and own side still has 568. If either begins with 0 there are no
// blows.
std::vector<CityWarBlow> clash(int32_t own, int32_t enemy) {  // in turns, each by a sixth of what it began with
    std::vector<CityWarBlow> blows;
    const int32_t whole[]{own, enemy};
    for (int32_t turn = 0; own > 0 && enemy > 0; ++turn) {
        blows.push_back({1 + turn % 2, whole[turn % 2] / 6 + turn * 7 % 20});
        (turn % 2 ? own : enemy) -= blows.back().harm;
    }
    return blows;
}
const Serves battle(CG_Alliance_warReportMessage::type, [](Visit& visit) {
    const CityWar& war = warOf(visit.player);
    const int32_t city = visit.asked<CG_Alliance_warReportMessage>().cityId;
    const bool wins = city == war.held();
    const auto members = membersOf(visit.player);
    // Members are needed, since an empty slot is filled by one of them and the remainder below
    // would divide by zero.
    if (members.empty() || war.hasTruceAt(city) || (city != war.ownCity && city != war.joinedCity))
        return visit.reply.refuse(GC_Alliance_challenge_reportMessage::type, NO_BATTLE);
    GC_Alliance_challenge_reportMessage report{city, warOwnGuild(visit.player).name, enemyAt(visit, city)};
    for (int32_t slot = 0; slot < 3; ++slot) {
        const auto* const own = named(members, war.vanguards[size_t(slot)]);
        // An empty slot is shown with an ordinary member: for slot 2 of a guild of two that is
        // number 2 % 2 = 0.
        report.ownVanguards.push_back(vanguard(own ? *own : members[size_t(slot) % members.size()]));
        report.enemyVanguards.push_back(
            {Long::of(int64_t(610'000 + slot)), enemyVanguard(city, slot), 116 - slot * 3, 11 + slot});
        report.duels[size_t(slot)] =
            duelOf(visit.player, report.ownVanguards.back(), report.enemyVanguards.back(), winsDuel(slot, wins));
    }
    // The larger side wins the clash, so the numbers are chosen by the outcome that is already
    // settled.
    const int32_t own = wins ? 1200 : 900, enemy = wins ? 900 : 1200;
    report.vanguardResult = report.carWin = report.soldierResult = wins ? 1 : 2;
    // Puts the chariots in the same proportion as the troops: 12000 meets 9000 in a won battle and
    // 16000 in a lost one. It multiplies first, as 900 / 1200 alone would be 0.
    const int32_t car = chariotHp(visit.player), enemyCar = car * enemy / own;
    report.ownCarHp = Long::of(int64_t{car});
    report.enemyCarHp = Long::of(int64_t{enemyCar});
    report.carBlows = clash(car, enemyCar);
    report.ownTroops = {{1, own / 2}, {2, own / 2}};
    report.enemyTroops = {{1, enemy}};
    report.soldierBlows = clash(own, enemy);
    visit.reply.add(report);
});

const Order stage("cityWar", [](const Ordered& o) {
    auto& war = warOf(o.player());
    // Outside these limits the loop below would never meet its stage. Going from 2 back to 1
    // passes through 3 and so begins a new round; asking for the present stage changes nothing.
    const int32_t wanted = std::clamp<int32_t>(o.number(), CityWarStage::REGISTER, CityWarStage::WAR);
    while (war.stage != wanted) war.nextStage();
});

}  // namespace
