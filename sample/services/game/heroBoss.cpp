// The boss whom each player fights alone, and the generals of the event of that name. Both come back each day.
#include "net/message/heroBoss.h"

#include "calendar.h"
#include "data/boss.h"
#include "data/fightBoss.h"
#include "data/killBoss.h"
#include "duel.h"
#include "globals/pvpFight.h"
#include "guild.h"
#include "mailBox.h"
#include "net/message/killBoss.h"
#include "purse.h"
#include "stock.h"

namespace {

using Info = GC_BossWarAlone_Panel_InfoMessage;
// CHEER is in thousandths, as the fight divides by 1000: five cheers add 1000 and so double the
// attack.
constexpr int32_t FIGHTS = 5, CHEERS = 5, CHEER_GOLD = 10, CHEER = 200, ATTACK_PERCENT = 2, CRITICAL = 8;

struct Duellist {
    static constexpr const char* name = "heroBoss";
    int32_t day = -1, gridCode = 1, fights = FIGHTS, cheers = 0;
    Long harm{};
    std::vector<int32_t> held{};
    std::vector<BossDrop> dropped{};
    bool paid = false;
    void fields(Fields& f) { f(day, gridCode, fights, cheers, harm, held, dropped, paid); }

    // The last tier reached replaces those before it, so the table must rise by damage. Nothing is
    // due while fights are left or once it is paid.
    std::vector<Prize> due() const {  // the reward that waits for him
        std::vector<Prize> items;
        for (const auto& tier : lvbuRewardData())
            if (!paid && fights <= 0 && std::stod(tier.damage) <= harm.number()) items = {tier.item};
        return items;
    }
    // The boss's hp is not stored but follows from the harm done, so the two cannot disagree.
    int64_t bossHp() const {
        return std::max<int64_t>(0, int64_t(superBossBattleData().find(Info::BOSS)->hp) - harm.value());
    }
    // Adds up by kind of effect: three cheers give 600, and any held buff of the attack kind is
    // added to the same sum.
    std::vector<BossBuff> buffs() const {
        std::map<int32_t, int32_t> sums;
        if (cheers) sums[ATTACK_PERCENT] = cheers * CHEER;
        for (const int32_t code : held)
            if (const auto* const buff = fightBossBuffData().find(code)) sums[buff->effectType] += buff->effectValue;
        std::vector<BossBuff> all;
        for (const auto& [kind, value] : sums) all.push_back({kind, value});
        return all;
    }
};
// Every request comes through here, so that the day is closed before the record is used.
Duellist& duellistOf(Visit& visit) {
    auto& one = visit.player.record<Duellist>();
    if (one.day == Calendar::today()) return one;
    // due() gives nothing while fights are left, so this must come before the mail.
    one.fights = 0;  // those that he has not used are over too
    mailLateReward(visit.player, one.due(), "Đơn Đấu Lữ Bố");
    // Only the grids bought outlast the day; harm, cheers, buffs and the mark of payment start
    // afresh.
    return one = {Calendar::today(), one.gridCode};
}

const Serves info(CG_BossWarAlone_Panel_InfoMessage::type, [](Visit& visit) {
    const Duellist& one = duellistOf(visit);
    visit.reply.add(
        Info{one.gridCode, Long::of(one.bossHp()), one.fights, one.held, one.cheers, one.buffs(), one.harm});
});
const Serves cheering(CG_BossWarAlone_EncourageMessage::type, [](Visit& visit) {
    Duellist& one = duellistOf(visit);
    if (one.fights <= 0) return visit.reply.refuse(GC_BossWarAlone_EncourageMessage::type, USED_UP);
    if (one.cheers >= CHEERS) return visit.reply.refuse(GC_BossWarAlone_EncourageMessage::type, Refusal::HIGHEST_LEVEL);
    if (!pay(visit, GOLD, CHEER_GOLD))
        return visit.reply.refuse(GC_BossWarAlone_EncourageMessage::type, Refusal::NO_GOLD);
    ++one.cheers;
    visit.reply.add(GC_BossWarAlone_EncourageMessage{one.cheers, one.buffs()});
});
const Serves fighting(CG_BossWarAlone_FightMessage::type, [](Visit& visit) {
    Duellist& one = duellistOf(visit);
    if (one.fights <= 0 || !one.bossHp()) return visit.reply.refuse(GC_BossWarAlone_FightMessage::type, USED_UP);
    // Drops of the last fight that were not picked up are gone.
    one.dropped.clear();
    // The ids come from the fights left, so they differ within a day: 50 and 51 at five left, 40
    // and 41 at four. With eight buffs in the table the codes at five are 6 and 7, so the table's
    // codes must run from 1 without gaps.
    for (int32_t i = 0; i < 2; ++i)
        one.dropped.push_back(
            {Long::of(int64_t(one.fights * 10 + i)), 1 + (one.fights + i) % int32_t(fightBossBuffData().size())});
    --one.fights;
    visit.reply.add(GC_BossWarAlone_FightMessage{one.dropped});
    Army own = armyOf(visit.player, lineUpFor(visit.player, Formation::WORLD_BOSS), Formation::WORLD_BOSS);
    for (const auto& [kind, thousandths] : one.buffs())
        for (auto& fighter : own.fighters) {  // a critical hit does twice the harm, and a dodged one none
            // Kinds other than these two strengthen hp. A sum of 600 multiplies the value by 1.6.
            const bool strikes = kind == ATTACK_PERCENT || kind == CRITICAL;
            (strikes ? fighter.attack : fighter.hp) *= 1 + thousandths / 1000.0;
        }
    // The boss enters with the hp left over from earlier fights, and his loss is added to the harm
    // afterwards.
    const Fought fought = fight(visit, FightType::PVP_FIGHT_BOSS,
                                {.code = Info::BOSS, .strength = 2.5, .hp = double(one.bossHp())}, {.own = own});
    // Cut to the hp that was left, so a last blow does not count for more than the boss had.
    one.harm = Long::of(one.harm.value() + std::min(one.bossHp(), int64_t(fought.damage)));
    if (!one.bossHp()) one.fights = 0;  // the client offers the reward only to whom no fight is left
});
const Serves picking(CG_BossWarAlone_GetBuffMessage::type, [](Visit& visit) {
    Duellist& one = duellistOf(visit);
    const auto ids = visit.asked<CG_BossWarAlone_GetBuffMessage>().ids;
    // Emptied as it is read, so one drop cannot be picked twice. Ids that were not dropped are
    // passed over.
    for (const BossDrop& drop : std::exchange(one.dropped, {}))
        if (std::ranges::count(ids, drop.id)) one.held.insert(one.held.begin(), drop.code);
    // New buffs stand in front, so the oldest fall out when the grids are full: with two grids, 7
    // added to 5 and 3 leaves 7 and 5. The minimum keeps the list from being filled up with zeros.
    one.held.resize(std::min(one.held.size(), size_t(lvbuOpenGridData().find(one.gridCode)->openGridNum)));
    visit.reply.add(GC_BossWarAlone_GetBuffMessage{});
});
const Serves opening(CG_BossWarAlone_OpenGridMessage::type, [](Visit& visit) {
    Duellist& one = duellistOf(visit);
    // Grids open one after another; the id asked for must be that of the next step, and only then
    // is its price paid.
    const auto* const step = lvbuOpenGridData().find(one.gridCode + 1);
    if (!step || step->id != visit.body.readInt() || !pay(visit, *step))
        return visit.reply.refuse(GC_BossWarAlone_OpenGridMessage::type, Refusal::NO_GOLD);
    visit.reply.add(GC_BossWarAlone_OpenGridMessage{++one.gridCode});
});
const Serves award(CG_BossWarAlone_AwardMessage::type, [](Visit& visit) {
    Duellist& one = duellistOf(visit);
    // Must be fetched before the mark is set, for due() is empty once paid is true.
    const auto items = one.due();
    if (items.empty()) return visit.reply.refuse(GC_BossWarAlone_AwardMessage::type, Refusal::TAKEN);
    one.paid = true;
    give(visit, items);
    visit.reply.add(GC_BossWarAlone_AwardMessage{items});
});
const Serves ranks(CG_BossWarAlone_RankMessage::type, [](Visit& visit) {
    // The player is entered first, and the stable sort keeps him ahead of a rival with equal harm.
    std::vector<BossHurtRank> all{{0, visit.player.name, duellistOf(visit).harm}};
    // The rivals are made up here, each with three quarters of the one before: 18,000,000, then
    // 13,500,000, and so on.
    for (int64_t harm = 24'000'000;
         const char* const name :
         {"Bá Vương", "Phi Tướng", "Hổ Tướng", "Độc Nhãn", "Cẩm Phàm", "Bạch Mã", "Mỹ Nhiêm", "Ngọa Long", "Phượng Sồ"})
        all.push_back({0, name, Long::of(harm = harm * 3 / 4)});
    std::ranges::stable_sort(all, std::greater(), [](const auto& one) { return one.harmNum.value(); });
    for (int32_t rank = 0; auto& one : all) one.rankIndex = ++rank;
    visit.reply.add(GC_BossWarAlone_RankMessage{all});
});

// -------------------------------------------------------------------------------------------------------- generals

struct Slayer : GC_KillTheGenerals_OpenMessage {
    static constexpr const char* name = "killBoss";
    int32_t day = -1;
    void fields(Fields& f) {
        GC_KillTheGenerals_OpenMessage::fields(f);
        f(day);
    }
};
// On a new day the generals beaten but not looted are paid by mail first, since the list is then
// cleared and built again from the table. It counts on isNewDay to store today in the record.
Slayer& slayerOf(Visit& visit) {
    auto& one = visit.player.record<Slayer>();
    if (!Calendar::isNewDay(one.day)) return one;
    std::vector<Prize> left;
    for (const auto& general : one.generals)
        if (general.state.isReady()) left.push_back(*killBossData().find(general.index));
    mailLateReward(visit.player, left, "Trảm Tướng");
    one.fightsLeft = 10;
    one.generals.clear();
    for (const auto& row : killBossData()) one.generals.push_back({row.index});
    return one;
}
// slayerOf comes first, so that a new day's rebuilding is over before a pointer into the list is
// taken. Null for an unknown index.
Slayer::General* generalAsked(Visit& visit) {
    auto& all = slayerOf(visit).generals;
    const auto found = std::ranges::find(all, visit.body.readInt(), &Slayer::General::index);
    return found == all.end() ? nullptr : &*found;
}

const Serves generals(CG_KillTheGenerals_OpenMessage::type,
                      [](Visit& visit) { visit.reply.add<GC_KillTheGenerals_OpenMessage>(slayerOf(visit)); });
const Serves striking(CG_KillTheGenerals_AttackMessage::type, [](Visit& visit) {
    auto* const general = generalAsked(visit);
    // This second call finds the day already set and leaves the list alone, so the pointer above
    // still holds.
    int32_t& left = slayerOf(visit).fightsLeft;
    if (!general || general->blood <= 0 || left <= 0)
        return visit.reply.refuse(GC_KillTheGenerals_AttackMessage::type, USED_UP);
    // Each later general loses less at a strike: 50 for index 1, 30 for index 3, and 20 from index
    // 4 on. Blood stops at 0, which the next line takes as beaten.
    general->blood = std::max(0, general->blood - std::max(20, 60 - 10 * general->index));
    if (!general->blood) general->state = ClaimState::READY;
    // The strike is taken off here, after the refusals, and the answer carries the new count.
    visit.reply.add(GC_KillTheGenerals_AttackMessage{general->index, general->blood, --left});
});
const Serves looting(CG_KillTheGenerals_RewardMessage::type, [](Visit& visit) {
    auto* const general = generalAsked(visit);
    if (!general || !general->state.isReady())
        return visit.reply.refuse(GC_KillTheGenerals_RewardMessage::type, Refusal::TAKEN);
    // Once marked, the general is no longer ready: a second request is refused, and the next day's
    // mail leaves him out.
    general->state = ClaimState::TAKEN;
    const std::vector<Prize> loot{*killBossData().find(general->index)};
    give(visit, loot);
    visit.reply.add(GC_KillTheGenerals_RewardMessage{general->index, loot});
});

}  // namespace
