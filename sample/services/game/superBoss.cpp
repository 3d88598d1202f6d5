// The world boss, who comes anew each day, and the bosses that guilds open from their funds. While the player fights
// one, so do many others: each of his fights finds the boss a good deal weaker.
#include "net/message/superBoss.h"

#include "../onGranted.h"
#include "../order.h"
#include "calendar.h"
#include "data/boss.h"
#include "data/guild.h"
#include "duel.h"
#include "globals/pvpFight.h"
#include "guild.h"
#include "lineUp.h"
#include "mailBox.h"
#include "net/message/unionBoss.h"
#include "purse.h"
#include "stock.h"

namespace {

// WAIT runs between two fights of one player, STAYS from the opening of a guild's boss to his end.
constexpr int32_t WAIT = 45, STAYS = 1800;  // seconds
constexpr int32_t BUFF_GOLD = 10, REVIVE_GOLD = 5;
// A boss's blood is kept in percent, and each whole 200'000 of damage takes one off: 5'100'000
// costs him 25.
constexpr int32_t PERCENT = 200'000;  // of a boss, in damage
constexpr int32_t OTHERS = 10;        // percent that they take from him during each fight of the player
// Buffs count in thousandths. Each purchase adds 100, a tenth, and at 500 no more is sold, so a
// kind is full after five purchases or 50 gold.
constexpr int32_t BUFF = 100, MOST_OF_A_BUFF = 500, OPENING_GOLD = 500;
constexpr int32_t ATTACK_BUFF = 2, HP_BUFF = 5, CRITICAL_BUFF = 8;
constexpr const char* OF_GUILD = "Trùm Quân Đoàn";
constexpr int32_t GUILD_BOSS = 2001, SECOND_BOSS = 3001, YEAR_MONSTER = 1002;

// Only the first boss decides whether the hunt goes on: at 0 blood it is over, whatever the second
// has left. A nonzero secondId marks a guild's hunt, since the world boss comes alone.
struct Hunt {            // one boss's time
    int32_t number = 0;  // tells it from the one before, and from other guilds'; 0: none has come yet
    int32_t bossId = 1, blood = 100, secondId = 0, secondBlood = 0;
    Long endsAt{};
    bool isOn() const { return blood > 0 && secondsUntil(endsAt); }
    void fields(Fields& f) { f(number, bossId, blood, secondId, secondBlood, endsAt); }
};
// All of this belongs to the hunt whose number it bears. When the numbers differ, Stand's
// constructor mails the box still due and starts the record afresh.
struct Hunter {  // the player's share in it
    int32_t number = 0;
    Long hurt{}, readyAt{};
    Prize due{};  // the box of his rank, until he has taken it
    std::vector<BossBuff> buffs{};
    void fields(Fields& f) { f(number, hurt, readyAt, due, buffs); }
};
// A new lair's hunt has full blood but no end time, so it is not on until open() sets one.
struct Lair {  // of one guild
    int32_t guildId = 0, fund = 0;
    Hunt hunt{.bossId = GUILD_BOSS, .secondId = SECOND_BOSS, .secondBlood = 100};
    std::vector<GC_BossFund_PanelMessage::Offer> offers{};
    std::vector<GC_BossFund_OpenHistoryMessage::Opening> openings{};
    void fields(Fields& f) { f(guildId, fund, hunt, offers, openings); }
};
struct Hunts {
    static constexpr const char* name = "hunts";
    Hunt world{};
    std::vector<Lair> lairs{};
    void fields(Fields& f) { f(world, lairs); }
};
struct Hunters {
    static constexpr const char* name = "hunters";
    Hunter world{}, guild{};
    GC_WORLDBOSS_AUTOFIGHT_INFOMessage settings;
    void fields(Fields& f) { f(world, guild, settings); }
};

// Only the time is tested, so a boss killed at noon stays dead until midnight. Then the whole
// record is replaced: the number goes up by one, blood returns to 100 and bossId to 1. The end
// time starts at zero, so the first call makes hunt number 1.
Hunt& worldHunt() {
    Hunt& hunt = World.record<Hunts>().world;
    if (!secondsUntil(hunt.endsAt)) hunt = {.number = hunt.number + 1, .endsAt = Calendar::midnight(1)};
    return hunt;
}
// Adding a lair may move the others in memory, so a reference to one must not be kept across a
// call for another guild.
Lair& lairOf(const Guild& guild) {
    auto& lairs = World.record<Hunts>().lairs;
    if (const auto found = std::ranges::find(lairs, guild.id, &Lair::guildId); found != lairs.end()) return *found;
    Lair& lair = lairs.emplace_back(Lair{guild.id});
    if (guild.id >= Guild::FIRST_FOUNDED) return lair;  // a young guild has no past
    lair.fund = 800;
    // The first three members get offers of 500, 300 and 100, already in the falling order that
    // later offers keep.
    for (size_t i = 0; i < std::min<size_t>(3, guild.members.size()); ++i)
        lair.offers.push_back({guild.members[i].name, int32_t(500 - 200 * i)});
    lair.openings.push_back({guild.members.front().name, clockText(epochMilliseconds() - 2 * Calendar::DAY)});
    return lair;
}
// The second of the opening becomes the hunt's number, from which lairOf can tell whether a boss
// was opened today. The newest opening goes to the front of the history.
void open(Lair& lair, const std::string& opener) {
    lair.hunt = {int32_t(epochMilliseconds() / 1000), GUILD_BOSS, 100, SECOND_BOSS, 100, inSeconds(STAYS)};
    lair.openings.insert(lair.openings.begin(), {opener, clockText(epochMilliseconds())});
}
Lair& lairOf(GuildVisit& visit) {  // who may not open it finds it opened by his head, once a day
    Lair& lair = lairOf(std::as_const(visit.guild));
    const auto head = std::ranges::find(visit.guild.members, Guild::HEAD, &UnionMemberBean::rankId);
    // A number below today's midnight in seconds means that no boss was opened today, so one
    // opened and killed this morning does not come back. A member with the right to open never
    // sets this off: he finds the lair closed and sends the start request.
    if (!visit.rights().openBoss && head != visit.guild.members.end() && !lair.hunt.isOn() &&
        lair.hunt.number < Calendar::midnight(0).value() / 1000)
        open(lair, head->name);
    return lair;
}
// Swaps only the boss's id; blood, number and end stay. It lasts until worldHunt begins the next
// hunt.
const Order monster("worldBoss",
                    [](const Ordered& order) { worldHunt().bossId = order.text == "year" ? YEAR_MONSTER : 1; });

// One player before one boss.
struct Stand {
    using BoxOfRank = Prize (*)(int32_t rank);
    Stand(Visit& visit, Hunt& hunt, Hunter& hunter, std::vector<std::string> rivals, BoxOfRank boxOf)
        : visit(visit), hunt(hunt), hunter(hunter), rivals(std::move(rivals)), boxOf(boxOf) {
        if (hunter.number == hunt.number) return;
        // The unclaimed box has to be mailed before the next line overwrites the record, and with
        // it the damage, the wait and the buffs of the former hunt.
        if (hunter.due.itemId) mailLateReward(visit.player, {hunter.due}, hunt.secondId ? OF_GUILD : "Trùm Thế Giới");
        hunter = {hunt.number};
    }

    // Built anew from hunt and hunter at each call, so it shows what a fight or a buff has just
    // changed. The box can be claimed only when the hunt is off and one is due.
    SuperBossMyData state() const {
        SuperBossMyData state{hunt.bossId,
                              hunt.blood,
                              hunt.secondId,
                              hunt.secondBlood,
                              0,
                              hunt.isOn(),
                              !hunt.isOn() && hunter.due.itemId,
                              Long::of(hunter.hurt.value() / 100),
                              1000,
                              secondsUntil(hunter.readyAt),
                              hunter.buffs};
        state.buffGold = BUFF_GOLD;
        state.reviveGold = REVIVE_GOLD;
        for (const auto& buff : hunter.buffs) state.attack += buff.buffType == ATTACK_BUFF ? buff.buffValue : 0;
        // Counts from 1, so the rivals have some damage before any boss is hurt. With the bosses
        // at 70 and 90 it is 31 + 10 = 41.
        const int32_t lost = 101 - hunt.blood + (hunt.secondId ? 100 - hunt.secondBlood : 0);  // of both bosses
        int64_t hurt = lost * 900'000;
        // Each rival has four fifths of the damage of the one before: when lost is 1 they have
        // 720'000, 576'000 and so on. They rise as the bosses' blood falls. Before the first hunt,
        // number 0, there are none.
        if (hunt.number)
            for (const auto& rival : rivals) state.ranks.push_back({0, rival, Long::of(hurt = hurt * 4 / 5)});
        if (!hunter.hurt.isZero()) state.ranks.push_back({0, visit.player.name, hunter.hurt});
        // Greatest damage first. The rivals went in before the player, and the stable sort keeps
        // them ahead of him on a tie.
        std::ranges::stable_sort(state.ranks, std::greater(), [](const auto& one) { return one.harmNum.value(); });
        // The player is found by his name, so no rival may bear it; inGuild leaves it out of the
        // list. Without damage he is not listed and gets no rank.
        for (int32_t rank = 0; auto& one : state.ranks)
            if (one.rankIndex = ++rank; one.name == visit.player.name) state.myRank = rank;
        return state;
    }

    // A buff of 300 gives 1.3. A kind that was not bought gives 1, which changes nothing in
    // attack's products.
    double raisedBy(int32_t kind) const {
        const auto found = std::ranges::find(hunter.buffs, kind, &BossBuff::buffType);
        return 1 + (found == hunter.buffs.end() ? 0 : found->buffValue / 1000.0);
    }

    template <class Reply>
    void buff() {
        const int32_t kind = visit.body.readInt();
        auto found = std::ranges::find(hunter.buffs, kind, &BossBuff::buffType);
        if (!hunt.isOn()) return visit.reply.refuse(Reply::type, Refusal::OVER);
        if (found != hunter.buffs.end() && found->buffValue >= MOST_OF_A_BUFF)
            return visit.reply.refuse(Reply::type, Refusal::HIGHEST_LEVEL);
        // Paying comes after the other checks, so a refusal for a finished hunt or a full buff
        // costs no gold.
        if (!pay(visit, GOLD, BUFF_GOLD)) return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
        (found == hunter.buffs.end() ? hunter.buffs.emplace_back(BossBuff{kind}) : *found).buffValue += BUFF;
        visit.reply.add(Reply{state()});
    }

    template <class Reply>
    void revive() {
        // With no wait left there is nothing to buy off, so the request is refused before any gold
        // is taken.
        if (!secondsUntil(hunter.readyAt)) return visit.reply.refuse(Reply::type, Refusal::FAILED);
        if (!pay(visit, GOLD, REVIVE_GOLD)) return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
        hunter.readyAt = {};
        visit.reply.add(Reply{});
    }

    // The world's box can be claimed here only once the boss is killed: at midnight worldHunt
    // replaces the hunt, and a box left over goes by mail. A guild's box also waits here after the
    // time runs out, until the next opening.
    template <class Reply>
    void award() {
        if (!state().awardState) return visit.reply.refuse(Reply::type, Refusal::TAKEN);
        // Emptied in the record before it is given, so a second request finds nothing due.
        const Prize box = std::exchange(hunter.due, {});
        give(visit, {box});
        visit.reply.add(Reply{box.itemId, box.itemNum});
    }

    // Picks the boss, strengthens a copy of the army with the buffs and books the result in the
    // callback. The blood is held by reference, so the callback lowers that of the boss chosen
    // here.
    void attack(int replyType, bool isMain, const std::function<void(Long damage)>& answer) {
        int32_t& blood = isMain ? hunt.blood : hunt.secondBlood;
        if (!hunt.isOn() || blood <= 0) return visit.reply.refuse(replyType, Refusal::OVER);
        if (secondsUntil(hunter.readyAt)) return visit.reply.refuse(replyType, TOO_SOON);
        // While the second boss has 50 percent or more, the first can be fought but not hurt. The
        // world's hunt has a secondBlood of 0, so its boss is never shielded.
        const bool isShielded = isMain && hunt.secondBlood >= 50;
        Army own = armyOf(visit.player, lineUpFor(visit.player, heroes), banners);
        for (auto& fighter : own.fighters) {
            fighter.attack *= raisedBy(ATTACK_BUFF) * raisedBy(CRITICAL_BUFF);  // a critical hit does twice the harm
            fighter.hp *= raisedBy(HP_BUFF);
        }
        // The others' share is taken off beforehand: at 100 blood he fights with 90 times 200'000,
        // or 18'000'000, and beating all of that leaves him at 0. At 10 or less there is still one
        // percent to beat.
        const double hp = isShielded ? 1e9 : double(PERCENT) * std::max(1, blood - OTHERS);
        // The callback refers to locals of attack, so it must run before attack returns.
        fight(visit, FightType::PVP_SUPER_BOSS,
              {.code = isMain ? hunt.bossId : hunt.secondId, .strength = 2.5, .hp = hp},
              {.own = own, .pokerId = 2, .first = [&](Fought& fought) {
                   const int64_t damage = isShielded ? 0 : int64_t(fought.damage);
                   hunter.hurt = Long::of(hunter.hurt.value() + damage);
                   hunter.readyAt = inSeconds(WAIT);
                   // From 100 with 5'100'000 damage: 100 - 10 - 25 = 65. Behind the shield he
                   // loses nothing, not even the others' share.
                   if (!isShielded) blood = std::max(0, blood - OTHERS - int32_t(damage / PERCENT));
                   // The rank rests on the damage and blood just set, so this must follow both.
                   // Each fight replaces the box with that of the present rank, and the end of the
                   // hunt does not change it.
                   if (!hunter.hurt.isZero()) hunter.due = boxOf(state().myRank);
                   answer(Long::of(damage));
               }});
    }

    Visit& visit;
    Hunt& hunt;
    Hunter& hunter;
    const std::vector<std::string> rivals;
    const BoxOfRank boxOf;
    // Whoever wants other formations must set them before calling attack(), which reads them at
    // its start.
    Formation heroes = Formation::WORLD_BOSS, banners = Formation::WORLD_BOSS;
};

// ------------------------------------------------------------------------------------------------------ the world's

Prize boxInWorld(int32_t rank) {
    constexpr int32_t FIRST_SERVER = 10000;  // its rows are numbered from there on
    // A row for the rank itself comes first; failing that, rank 3 looks for row 10003. With
    // neither the prize is empty and no box is due.
    const auto* tier = superBossAwardData().find(rank);
    if (!tier) tier = superBossAwardData().find(FIRST_SERVER + rank);
    return tier ? Prize{Prize::GIFT_BOX, tier->giftBoxId, tier->giftNum} : Prize{};
}
// State, buff, revival, attack and award all come through here, so each of them also starts the
// new day's hunt and mails a late box.
Stand inWorld(Visit& visit) {
    return {visit,
            worldHunt(),
            visit.player.record<Hunters>().world,
            {"Bá Vương", "Phi Tướng", "Hổ Tướng", "Độc Nhãn", "Cẩm Phàm", "Bạch Mã", "Mỹ Nhiêm"},
            boxInWorld};
}

const Serves opening(CG_WORLDBOSS_OPENPANELMessage::type,
                     [](Visit& visit) { visit.reply.add(GC_WORLDBOSS_OPENPANELMessage{}); });
const Serves state(CG_WORLDBOSS_INFOMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_WORLDBOSS_INFOMessage{inWorld(visit).state()}); });
const Serves buff(CG_WORLDBOSS_USE_BUFFMessage::type,
                  [](Visit& visit) { inWorld(visit).buff<GC_WORLDBOSS_USE_BUFFMessage>(); });
const Serves revival(CG_WORLDBOSS_REVIVEMessage::type,
                     [](Visit& visit) { inWorld(visit).revive<GC_WORLDBOSS_REVIVEMessage>(); });
const Serves attack(CG_WORLDBOSS_FIGHTMessage::type, [](Visit& visit) {
    constexpr int32_t SECOND = 2;  // of the settings' templates: what fights elsewhere too
    Stand stand = inWorld(visit);
    // With a choice set, the saved settings count: template 2 takes the heroes or banners of the
    // main formation, another value keeps those for the world boss.
    if (visit.asked<CG_WORLDBOSS_FIGHTMessage>().choice) {
        const auto& automatic = visit.player.record<Hunters>().settings;
        if (automatic.heroMould == SECOND) stand.heroes = Formation::MAIN;
        if (automatic.vexMould == SECOND) stand.banners = Formation::MAIN;
    }
    stand.attack(GC_WORLDBOSS_FIGHTMessage::type, true,
                 [&](Long) { visit.reply.add(GC_WORLDBOSS_FIGHTMessage{stand.state()}); });
});
const Serves award(CG_WORLDBOSS_AWARDMessage::type,
                   [](Visit& visit) { inWorld(visit).award<GC_WORLDBOSS_AWARDMessage>(); });
const Serves settings(CG_WORLDBOSS_AUTOFIGHT_INFOMessage::type,
                      [](Visit& visit) { visit.reply.add(visit.player.record<Hunters>().settings); });
const Serves saving(CG_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage::type, [](Visit& visit) {
    // The request is read with the reply's type, so the two must keep the same layout.
    visit.player.record<Hunters>().settings = visit.asked<GC_WORLDBOSS_AUTOFIGHT_INFOMessage>();
    visit.reply.add(GC_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage{});
});

// -------------------------------------------------------------------------------------------------------- a guild's

Prize boxInGuild(int32_t rank) {
    // The last row whose lowRanking is not above the rank wins, so the table must rise. With rows
    // from 1, 2 and 4, rank 3 takes the one from 2.
    const SuperBossAwardTemplateData* tier = nullptr;
    for (const auto& row : unionBossAwardData())
        if (row.lowRanking <= rank) tier = &row;
    return tier ? Prize{Prize::GIFT_BOX, tier->giftBoxId, tier->giftNum} : Prize{};
}
// The rivals are the first seven other members in the guild's order, fewer in a small guild.
// lairOf may open the boss on the way, so even a look at the state can start a hunt.
Stand inGuild(GuildVisit& visit) {
    constexpr size_t RIVALS = 7;
    std::vector<std::string> rivals;
    for (const auto& member : visit.guild.members)
        if (member.name != visit.me.name && rivals.size() < RIVALS) rivals.push_back(member.name);
    return {visit, lairOf(visit).hunt, visit.player.record<Hunters>().guild, std::move(rivals), boxInGuild};
}

const Serves lair = servesMember(CG_ARMYBOSS_OPENPANELMessage::type, [](GuildVisit& visit) {
    const Hunt& hunt = lairOf(visit).hunt;
    // Between hunts the panel shows full health, 100'000'000, and no time left.
    visit.reply.add(GC_ARMYBOSS_OPENPANELMessage{{hunt.isOn(), hunt.isOn() ? secondsUntil(hunt.endsAt) : 0, hunt.bossId,
                                                  Long::of(int64_t(hunt.isOn() ? hunt.blood : 100) * 1'000'000)}});
});
const Serves guildState = servesMember(CG_ARMYBOSS_INFOMessage::type, [](GuildVisit& visit) {
    visit.reply.add(GC_ARMYBOSS_INFOMessage{inGuild(visit).state()});
});
// The choice is not stored: the fight request names its boss itself.
const Serves choosing = servesMember(CG_ARMYBOSS_CLICKMessage::type, [](GuildVisit& visit) {
    visit.reply.add(GC_ARMYBOSS_CLICKMessage{inGuild(visit).state()});
});
const Serves guildBuff = servesMember(CG_ARMYBOSS_USE_BUFFMessage::type,
                                      [](GuildVisit& visit) { inGuild(visit).buff<GC_ARMYBOSS_USE_BUFFMessage>(); });
const Serves guildRevival = servesMember(CG_ARMYBOSS_REVIVEMessage::type,
                                         [](GuildVisit& visit) { inGuild(visit).revive<GC_ARMYBOSS_REVIVEMessage>(); });
const Serves guildAttack = servesMember(
    CG_ARMYBOSS_FIGHTMessage::type,
    [](GuildVisit& visit) {
        Stand stand = inGuild(visit);
        stand.attack(visit.replyId, visit.asked<CG_ARMYBOSS_FIGHTMessage>().choice == MAIN_BOSS, [&](Long damage) {
            visit.reply.add(GC_ARMYBOSS_FIGHTMessage{{stand.state()}, damage});
        });
    },
    GC_ARMYBOSS_FIGHTMessage::type);
const Serves guildAward = servesMember(CG_ARMYBOSS_AWARDMessage::type,
                                       [](GuildVisit& visit) { inGuild(visit).award<GC_ARMYBOSS_AWARDMessage>(); });
const OnServed farewell([](int, Visit& visit) {  // outside his guild he could no longer claim it
    Prize& due = visit.player.record<Hunters>().guild.due;
    // Emptied while it is mailed, so the box goes out once.
    if (due.itemId && !guildOf(visit.player)) mailLateReward(visit.player, {std::exchange(due, {})}, OF_GUILD);
});

const Serves door = servesMember(CG_Boss_DoorMessage::type, [](GuildVisit& visit) {
    if (visit.rights().openBoss)
        visit.reply.add(GC_Boss_DoorMessage{OPENING_GOLD});
    else
        visit.refuse(NO_RIGHT);
});
const Serves starting = servesMember(CG_ARMYBOSS_STARTMessage::type, [](GuildVisit& visit) {
    constexpr int32_t BOSS_FUND_TOO_SMALL = -11017;
    Lair& lair = lairOf(visit);
    const bool fromFund = visit.asked<CG_ARMYBOSS_STARTMessage>().way == CG_ARMYBOSS_STARTMessage::fromFund;
    // Nothing is taken until the right, the running hunt and the fund are checked; pay() comes
    // last because it both tests and takes. A fund of 800 pays for one opening and keeps 300.
    if (!visit.rights().openBoss || lair.hunt.isOn()) return visit.refuse(NO_RIGHT);
    if (fromFund && lair.fund < OPENING_GOLD) return visit.refuse(BOSS_FUND_TOO_SMALL);
    if (!fromFund && !pay(visit, GOLD, OPENING_GOLD)) return visit.refuse(Refusal::NO_GOLD);
    if (fromFund) lair.fund -= OPENING_GOLD;
    open(lair, visit.me.name);
    visit.reply.add(GC_ARMYBOSS_STARTMessage{});
});

const Serves fund = servesMember(CG_BossFund_PanelMessage::type, [](GuildVisit& visit) {
    const Lair& lair = lairOf(visit);
    visit.reply.add(GC_BossFund_PanelMessage{lair.fund, lair.offers});
});
const Serves offering = servesMember(
    CG_BossFund_OfferMessage::type,
    [](GuildVisit& visit) {
        using Offer = GC_BossFund_PanelMessage::Offer;
        const auto asked = visit.asked<CG_BossFund_OfferMessage>();
        // Levels count from 1 and are found in the table at level - 1, so 0 and anything past the
        // last row must be stopped here.
        if (asked.level < 1 || size_t(asked.level) > unionFundData().size() || (asked.count != 1 && asked.count != 10))
            return visit.refuse(Refusal::FAILED);
        const UnionFundData& level = unionFundData()[size_t(asked.level - 1)];
        const int32_t gold = level.gold * asked.count;
        if (!pay(visit, GOLD, gold)) return visit.refuse(Refusal::NO_GOLD);
        give(visit, {{level.itemData.itemType, level.itemData.itemId, level.itemData.itemNum * asked.count}});
        Lair& lair = lairOf(visit);
        // A member's offers add up under his name, and an opening that spends the fund does not
        // lower them.
        const auto own = std::ranges::find(lair.offers, visit.me.name, &Offer::userName);
        (own == lair.offers.end() ? lair.offers.emplace_back(Offer{visit.me.name}) : *own).offerNum += gold;
        lair.fund += gold;
        std::ranges::stable_sort(lair.offers, std::greater(), &Offer::offerNum);
        visit.reply.add(GC_BossFund_OfferMessage{asked.level, asked.count});
    },
    GC_BossFund_OfferMessage::type);
const Serves history = servesMember(CG_BossFund_OpenHistoryMessage::type, [](GuildVisit& visit) {
    visit.reply.add(GC_BossFund_OpenHistoryMessage{lairOf(visit).openings});
});

}  // namespace
