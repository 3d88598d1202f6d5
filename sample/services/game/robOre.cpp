// Robbing mines. The owners are made up, and a fight goes by the soldiers' own figures.
#include "net/message/robOre.h"

#include "../order.h"
#include "base/clock.h"
#include "commanders.h"
#include "data/soldier.h"
#include "duel.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "waits.h"

namespace {

constexpr int32_t TARGET_SECONDS = 600, SEARCH_SILVER = 500, WON = 1, LOST = 2, MOST_ROUNDS = 15;
// A fighter gains RAGE_STEP for a blow of his own and for a hit he takes. If nobody hits him, four
// blows bring him to 100 and the fifth uses the rage skill.
constexpr int32_t FULL_RAGE = 100, RAGE_STEP = 25, MELEE = 10000, SHOT = 10001, RAGE_SKILL = 10002;
constexpr Prize LOOT[]{{3, 4, 5}, {1, 1, 6000}, {1, 2, 20}};  // by the mine's type

struct Robberies {
    static constexpr const char* name = "robOre";
    struct Target {
        int32_t owner = 0;
        Long until{};
        void fields(Fields& f) { f(owner, until); }
    };
    // A log row with what the client's list does not need: the owner, for a revenge, and the whole
    // fight, for showing it again.
    struct Logged : OreLogEntry {
        int32_t owner = 0;
        GC_RobOre_Log_ShowMessage record{};
        void fields(Fields& f) {
            OreLogEntry::fields(f);
            f(owner, record);
        }
    };
    std::vector<Target> targets{{}, {}, {}};
    std::vector<FormationSlot> formation;
    std::vector<Logged> log;  // the latest first
    int32_t searches = 0, unread = 0;
    int32_t shown = OreType::IRON;  // the type of mine that he looks at
    void fields(Fields& f) { f(targets, formation, log, searches, unread, shown); }

    // The type is not checked here, so it must be 1 to 3; handlers pass what they read through
    // mineOf first.
    Target& target(int32_t oreType) { return targets[size_t(oreType - 1)]; }
    // Assigning a fresh Target also clears until, so the ten minutes count from now and not from
    // an earlier target.
    void aimAt(int32_t oreType, int32_t owner) { prolong((target(oreType) = {owner}).until, TARGET_SECONDS); }
    // The pointer leads into the log and is good until the next fight is inserted; an unknown id
    // gives nullptr.
    Logged* find(const Long& id) {
        const auto found = std::ranges::find(log, id, &Logged::log);
        return found == log.end() ? nullptr : &*found;
    }
};

int32_t mineOf(int32_t asked) { return std::clamp<int32_t>(asked, OreType::IRON, OreType::GOLD); }
Army ownerOf(Player& robber, int32_t owner) { return armyOf({.code = owner}, FightType::PVP_NORMAL, armyOf(robber)); }

// Guards are worked out from the owner and not stored, so info and the fight show the same ones.
// There are 3 plus the type, in slots from 0. Owner 7 at slot 2 gives 9 % 5 = 4, so 110000 * 5 +
// 101 = 550101, or 550201 at a gold mine.
std::vector<OreDefender> guardsOf(int32_t owner, int32_t oreType) {
    std::vector<OreDefender> guards;
    for (int32_t slot = 0; slot < 3 + oreType; ++slot)
        guards.push_back({slot, 110000 * (1 + (owner + slot) % 5) + (oreType == OreType::GOLD ? 201 : 101)});
    return guards;
}

// Soldiers whose code has no row are left out. Fighter ids are firstId plus slot; attack passes 1
// and 11, which keeps the two teams apart while slots stay below 10.
SoldierTeam teamOf(const Army& owner, const std::vector<OreDefender>& soldiers, int32_t firstId) {
    SoldierTeam team{owner.name, owner.image, owner.uid, owner.level};
    for (const auto& [slot, code] : soldiers)
        if (const auto* const kind = soldierData().find(code))
            team.arrHero.push_back({firstId + slot, code, kind->level(), slot, kind->hp, kind->hp, 0,
                                    kind->type == 2 || kind->type == 5 ? SHOT : MELEE, RAGE_SKILL});
    return team;
}

// The foremost enemy is struck; with full rage the first three are.
SoldierAction strike(SoldierFighter& attacker, std::vector<SoldierFighter>& enemies, int32_t round) {
    // Read before the rage changes, since a raging blow sets it back to 0. The caller must see to
    // it that enemies is not empty.
    const bool rages = attacker.currRage >= FULL_RAGE;
    attacker.currRage = rages ? 0 : attacker.currRage + RAGE_STEP;
    SoldierAction action{round, attacker.hid, enemies.front().hid, rages ? attacker.rageSkill : attacker.attackSkill,
                         attacker.currRage};
    for (size_t i = 0; i < std::min<size_t>(enemies.size(), rages ? 3 : 1); ++i) {
        auto& enemy = enemies[i];
        // Luck is computed, so the same fight always runs the same way. 0 is a dodge, 1 to 7 a
        // plain hit, 8 and 9 a critical one: fighter 1 against 11 gets 21 % 10 = 1 in round 1 and
        // 30 % 10 = 0, a dodge, in round 4.
        const int32_t luck = (attacker.hid * 7 + enemy.hid + round * 3) % 10;
        auto& reaction =
            action.arrReaction.emplace_back(SoldierReaction{enemy.hid, SoldierReaction::DODGED, enemy.currRage});
        if (luck == 0) continue;
        const bool isCritical = luck > 7;
        // The row is sure to exist, as teamOf let in no other codes. An attack of 100 does 200
        // damage, or 300 if critical.
        const int32_t damage = soldierData().find(attacker.htid)->attack * (isCritical ? 3 : 2);
        enemy.currHp -= damage;
        enemy.currRage = std::min(FULL_RAGE, enemy.currRage + RAGE_STEP);
        reaction = {enemy.hid,
                    SoldierReaction::HIT,
                    enemy.currRage,
                    {{isCritical ? SoldierDamage::CRITICAL : SoldierDamage::PLAIN, damage}}};
    }
    // The fallen leave after the loop, so that the indexes above hold. The next in line then
    // becomes the foremost.
    std::erase_if(enemies, [](const auto& one) { return one.currHp <= 0; });
    return action;
}

// Fights on copies, so the record keeps both teams as they started. In each round the slots act in
// order, team 1 before team 2, and empty slots are passed over. If team 2 still stands after 15
// rounds, the robber has lost.
void workOut(SoldierBattleRecord& record) {
    std::array sides{record.team1.arrHero, record.team2.arrHero};
    for (int32_t round = 1; round <= MOST_ROUNDS; ++round)
        for (int32_t slot = 0; slot < FORMATION_SLOTS; ++slot)
            for (const size_t side : {0, 1}) {
                const auto attacker = std::ranges::find(sides[side], slot, &SoldierFighter::position);
                if (attacker != sides[side].end() && !sides[1 - side].empty())
                    record.battle.push_back(strike(*attacker, sides[1 - side], round));
            }
    record.iswin = sides[1].empty() ? WON : LOST;
}

// Fights the target of this mine type and logs it. Loot is only written into the record here; rob
// hands it out. The exchange uses the target up whether he wins or loses, and without a target the
// owner is 0.
GC_SoldierWar_Fight_ShowMessage attack(Player& player, const std::vector<OreDefender>& robbers, int32_t oreType) {
    auto& all = player.record<Robberies>();
    all.formation.clear();
    for (const auto& [slot, code] : robbers) all.formation.push_back({slot, {Long::of(int64_t{code}), code}});
    const int32_t owner = std::exchange(all.target(oreType), {}).owner;
    GC_SoldierWar_Fight_ShowMessage fight;
    fight.team1 = teamOf(armyOf(player), robbers, 1);
    fight.team2 = teamOf(ownerOf(player, owner), guardsOf(owner, oreType), 11);
    workOut(fight);
    if (const Prize& loot = LOOT[oreType - 1]; fight.iswin == WON) {
        fight.poker = loot.itemType;
        fight.pokerId = loot.itemId;
        fight.multiple = loot.itemNum;
    }
    // Built after the loot, because it copies multiple. Ids are the log's size plus one, which
    // stays unique as long as rows are not removed.
    const OreLogEntry entry{Long::of(int64_t(all.log.size() + 1)), fight.team2.name, fight.iswin, fight.multiple,
                            Long::of(epochMilliseconds())};
    all.log.insert(all.log.begin(), {entry, owner, {fight}});
    all.unread = 1;
    return fight;
}

const Order past("oreLog", [](const Ordered& order) {  // a fight with one soldier, and one with all
    std::vector<OreDefender> robbers;
    for (const int32_t code : soldierKindsOf(order.player())) robbers.push_back({int32_t(robbers.size()), code});
    robbers.resize(std::min<size_t>(robbers.size(), FORMATION_SLOTS));
    attack(order.player(), {robbers.front()}, OreType::SILVER);
    attack(order.player(), robbers, OreType::SILVER);
});

const Serves info(CG_RobOre_InfoMessage::type, [](Visit& visit) {
    auto& all = visit.player.record<Robberies>();
    GC_RobOre_InfoMessage mine;
    // The type is remembered because revenge aims at the mine last looked at.
    mine.oreType = all.shown = mineOf(visit.body.readInt());
    mine.hasNewLog = all.unread;
    if (const auto& target = all.target(mine.oreType); secondsUntil(target.until)) {
        mine.canRobNum = LOOT[mine.oreType - 1].itemNum;
        mine.produce = mine.canRobNum * 5;
        mine.canRobName = ownerOf(visit.player, target.owner).name;
        mine.time = Long::of(secondsUntil(target.until) * int64_t{1000});
        mine.soldierList = guardsOf(target.owner, mine.oreType);
        mine.searchCost = {1, SILVER, SEARCH_SILVER};
    }
    visit.reply.add(mine);
});

const Serves search(CG_RobOre_Refresh_OreMessage::type, [](Visit& visit) {
    auto& all = visit.player.record<Robberies>();
    const int32_t oreType = mineOf(visit.body.readInt());
    // With no target running the search is free, as pay is not reached. Otherwise 500 silver
    // replaces the target before its time is up.
    if (secondsUntil(all.target(oreType).until) && !pay(visit, SILVER, SEARCH_SILVER))
        return visit.reply.refuse(GC_RobOre_Refresh_OreMessage::type, Refusal::NO_SILVER);
    // The running count of searches serves as the owner's number, so each search finds a new one.
    all.aimAt(oreType, ++all.searches);
    visit.reply.add(GC_RobOre_Refresh_OreMessage{});
});

const Serves formation(CG_RobOre_Embattle_InfoMessage::type, [](Visit& visit) {
    GC_RobOre_Embattle_InfoMessage own{.battleList = visit.player.record<Robberies>().formation};
    for (const int32_t code : soldierKindsOf(visit.player)) own.soldierList.push_back({Long::of(int64_t{code}), code});
    visit.reply.add(own);
});

const Serves rob(CG_RobOre_Embattle_UpMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_RobOre_Embattle_UpMessage>();
    auto& all = visit.player.record<Robberies>();
    const int32_t oreType = mineOf(asked.oreType);
    std::vector<OreDefender> robbers;
    for (const auto& [slot, id] : asked.places)
        if (std::ranges::count(soldierKindsOf(visit.player), id.value()))
            robbers.push_back({slot, int32_t(id.value())});
    // Must be tested before attack, which empties the target. Soldiers he does not have were
    // dropped above, so a list of nothing else is refused too.
    if (robbers.empty() || !secondsUntil(all.target(oreType).until))
        return visit.reply.refuse(GC_RobOre_Embattle_UpMessage::type, Refusal::FAILED);
    const auto fight = attack(visit.player, robbers, oreType);
    if (const Prize& loot = LOOT[oreType - 1]; fight.iswin == WON) {
        if (oreType == OreType::SILVER)
            give(visit, {loot});
        else
            award(visit, {loot});
    }
    visit.reply.add(GC_RobOre_Embattle_UpMessage{});
    visit.reply.add(fight);
});

const Serves list(CG_RobOre_Log_ListMessage::type, [](Visit& visit) {
    auto& all = visit.player.record<Robberies>();
    all.unread = 0;
    visit.reply.add(GC_RobOre_Log_ListMessage{{all.log.begin(), all.log.end()}});
});

const Serves show(CG_RobOre_Log_ShowMessage::type, [](Visit& visit) {
    const auto* const fight = visit.player.record<Robberies>().find(visit.asked<CG_RobOre_Log_ShowMessage>().log);
    if (fight)
        visit.reply.add(fight->record);
    else
        visit.reply.refuse(GC_RobOre_Log_ShowMessage::type, Refusal::FAILED);
});

const Serves revenge(CG_RobOre_Fight_RevengeMessage::type, [](Visit& visit) {
    constexpr int ANSWER = CG_RobOre_Fight_RevengeMessage::type + 1;
    auto& all = visit.player.record<Robberies>();
    const auto* const fight = all.find(visit.asked<CG_RobOre_Fight_RevengeMessage>().log);
    if (!fight) return visit.reply.refuse(ANSWER, Refusal::FAILED);
    // Costs nothing and replaces the target of the mine shown last, whichever type the old fight
    // was for. The same owner number brings back the same opponent, but the guards go by the shown
    // type.
    all.aimAt(all.shown, fight->owner);
    visit.reply.add(Empty<ANSWER>{});
});

}  // namespace
