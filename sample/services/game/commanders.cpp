// Seals, the ability to command, and soldiers. Every hero of the seventh grade and above holds a seal.
#include "commanders.h"

#include "calendar.h"
#include "data/commander.h"
#include "data/hero.h"
#include "data/soldier.h"
#include "duel.h"
#include "globals/globalVarData.h"
#include "heroes.h"
#include "lord.h"
#include "lordEstate.h"
#include "net/message/barracks.h"
#include "net/message/commander.h"

namespace {

// Both resets count up from these first ids one by one, so the rows of seal stages and of ability
// levels must follow each other without a gap.
constexpr int32_t FIRST_STAGE = 8101, FIRST_ABILITY = 1, SEAL_GRADE = 7;
using Troop = LedSoldiers::Troop;

// A hero's two separate tracks as a commander: the stage of his seal, and the level of his
// ability. The exp of each counts from the last rise and starts again at 0 when the stage or level
// goes up.
struct Commander : LedSoldiers {  // his seal has his own id
    int32_t stage = FIRST_STAGE, sealExp = 0, ability = FIRST_ABILITY, abilityExp = 0;
    void fields(Fields& f) {
        LedSoldiers::fields(f);
        f(stage, sealExp, ability, abilityExp);
    }
};
// A kind's num includes the soldiers that commanders lead. What remains at home is worked out on
// demand and not stored, so emptying a troop frees its soldiers without any further step.
struct Barracks {
    static constexpr const char* name = "barracks";
    std::vector<Commander> commanders;
    std::vector<SoldierKindBean> kinds{{110101, 30, 50}, {110203, 12, 40}, {220101, 20, 50},
                                       {330102, 8, 30},  {440101, 15, 40}, {550101, 5, 20}};
    // The day on which the chest was last taken; -1 matches no day, so a new player can take it at
    // once.
    int32_t chestOn = -1;
    void fields(Fields& f) { f(commanders, kinds, chestOn); }

    // Null when the player has not activated this code. The pointer leads into the vector, so
    // adding a kind can make it invalid.
    SoldierKindBean* kind(int32_t code) {
        const auto found = std::ranges::find(kinds, code, &SoldierKindBean::code);
        return found == kinds.end() ? nullptr : &*found;
    }
    int32_t led(int32_t code) const {
        int32_t sum = 0;
        for (const auto& one : commanders)
            for (const Troop& troop : one.troops) sum += troop.soldierCode == code ? troop.count : 0;
        return sum;
    }
    // With 30 soldiers of a kind, and troops of 12 and 8 led by two commanders, 10 are in reserve.
    // An unknown code gives 0 rather than an error.
    int32_t reserve(int32_t code) { return kind(code) ? kind(code)->num - led(code) : 0; }
};

// Matches the commanders with the heroes whom the player has now, then hands out the barracks.
// Request handlers come through here first; after that they may read the plain record, which is
// already up to date.
Barracks& barracksOf(Visit& visit) {
    auto& barracks = visit.player.record<Barracks>();
    auto& heroes = visit.player.record<Heroes>();
    // A commander goes when his hero does. The soldiers he led count as reserve again, because
    // led() no longer finds them.
    std::erase_if(barracks.commanders, [&](const Commander& one) { return !heroes.find(one.heroId); });
    // The grade comes from the hero table, and a hero without a row there is passed over. The
    // count keeps a hero who already commands from being added again. A new commander gets his id
    // alone and the defaults for the rest: first stage, first level, no troops.
    for (const auto& hero : heroes.all)
        if (const auto* row = heroData().find(Heroes::tableCode(hero.heroCode));
            row && row->grade >= SEAL_GRADE &&
            !std::ranges::count(barracks.commanders, hero.heroId, &Commander::heroId))
            barracks.commanders.push_back({{hero.heroId}});
    return barracks;
}

// A request that begins with the id of a commander. `work` gives the refusal, or 0 when it has answered.
template <class Request, class Reply>
Serves forCommander(Long Request::*id, int32_t (*work)(Visit&, Commander&, const Request&)) {
    // The member pointer says which field of the request holds the id, since the messages name it
    // differently. `work` is a plain function pointer, so the lambdas given here cannot capture
    // anything and get what they need as parameters.
    return {Request::type, [id, work](Visit& visit) {
                const auto asked = visit.asked<Request>();
                auto& all = barracksOf(visit).commanders;
                const auto one = std::ranges::find(all, asked.*id, &Commander::heroId);
                // An unknown id is refused before `work` would be called, so `work` can rely on a
                // real commander.
                if (const int32_t refusal = one == all.end() ? Refusal::FAILED : work(visit, *one, asked))
                    decline<Reply>(visit, refusal);
            }};
}
// Returns 0, which forCommander reads as "no refusal", so that a handler can reply and report
// success in one statement.
template <class Reply>
int32_t answer(Visit& visit, Reply reply) {
    visit.reply.add(reply);
    return 0;
}

const Serves seals(CG_CommanderSeal_ListMessage::type, [](Visit& visit) {
    GC_CommanderSeal_ListMessage reply;
    // The hero's id goes out twice, as the id of the seal and as that of its owner.
    for (const auto& one : barracksOf(visit).commanders) reply.seals.push_back({one.heroId, one.heroId, one.stage});
    visit.reply.add(reply);
});
const Serves seal = forCommander<CG_CommanderSeal_InfoMessage, GC_CommanderSeal_InfoMessage>(
    &CG_CommanderSeal_InfoMessage::id, [](Visit& visit, Commander& one, const auto&) {
        return answer(visit,
                      GC_CommanderSeal_InfoMessage{one.heroId, one.stage, one.sealExp, ITEM, LordItem::SEAL_FRAGMENT,
                                                   held(visit, LordItem::SEAL_FRAGMENT)});
    });
const Serves feeding = forCommander<CG_CommanderSeal_StrengthenMessage, GC_CommanderSeal_StrengthenMessage>(
    &CG_CommanderSeal_StrengthenMessage::sealId, [](Visit& visit, Commander& one, const auto& asked) -> int32_t {
        // The stage is looked up without a check for null, so a stored stage must have a row in
        // the table.
        const auto& stage = *commanderSealData().find(one.stage);
        // Any kind but ONCE fills the stage: if it needs 10 and has 7, the count is 3.
        const int32_t count = asked.kind == asked.ONCE ? 1 : stage.exp - one.sealExp;
        // The last stage has no nextStage and is refused before pay is reached, so no fragments
        // are spent on it.
        if (!stage.nextStage || !pay(visit, {ITEM, LordItem::SEAL_FRAGMENT, count})) return Refusal::NO_MATERIAL;
        // The count is at most what the stage lacks, so nothing is left over when sealExp goes
        // back to 0.
        if ((one.sealExp += count) >= stage.exp) {
            one.stage = stage.nextStage;
            one.sealExp = 0;
        }
        return answer(visit, GC_CommanderSeal_StrengthenMessage{});
    });
const Serves sealReset = forCommander<CG_CommanderSeal_ResetMessage, GC_CommanderSeal_ResetMessage>(
    &CG_CommanderSeal_ResetMessage::id, [](Visit& visit, Commander& one, const auto&) -> int32_t {
        int32_t back = one.sealExp;
        // Adds the full price of the stages already passed. At stage 8103 with 4 fed, the player
        // gets back the exp of 8101, that of 8102, and 4.
        for (int32_t stage = FIRST_STAGE; stage < one.stage; ++stage) back += commanderSealData().find(stage)->exp;
        // Tested before the payment, so a seal that was never fed does not cost a reset card.
        if (!back) return Refusal::NOTHING_TO_RESET;
        if (!pay(visit, {ITEM, LordItem::RESET_CARD, 1})) return Refusal::NO_MATERIAL;
        one.stage = FIRST_STAGE;
        one.sealExp = 0;
        give(visit, {{ITEM, LordItem::SEAL_FRAGMENT, back}});
        return answer(visit, GC_CommanderSeal_ResetMessage{});
    });

const Serves troops(CG_CommanderAbility_ListMessage::type, [](Visit& visit) {
    const auto& all = barracksOf(visit).commanders;
    visit.reply.add(GC_CommanderAbility_ListMessage{{all.begin(), all.end()}});
});
const Serves ability = forCommander<CG_CommanderAbility_InfoMessage, GC_CommanderAbility_InfoMessage>(
    &CG_CommanderAbility_InfoMessage::id, [](Visit& visit, Commander& one, const auto&) {
        GC_CommanderAbility_InfoMessage reply{one.stage, one.ability, one.abilityExp};
        // The third figure is what the player could still add: it leaves out the soldiers whom
        // this or another commander leads.
        for (const auto& [code, count] : one.troops)
            reply.soldierList.push_back({code, count, visit.player.record<Barracks>().reserve(code)});
        return answer(visit, reply);
    });
const Serves training = forCommander<CG_CommanderAbility_LvUpMessage, GC_CommanderAbility_LvUpMessage>(
    &CG_CommanderAbility_LvUpMessage::id, [](Visit& visit, Commander& one, const auto& asked) -> int32_t {
        Long& exp = visit.player.record<Lord>().exp;
        // A level without a successor in the table is the highest, so the experience is left
        // alone.
        if (!commanderAbilityData().has(one.ability + 1)) return Refusal::HIGHEST_LEVEL;
        if (asked.value < 1 || exp.value() < asked.value) return Refusal::NO_EXPERIENCE;
        const int32_t need = commanderAbilityData().find(one.ability)->needExp;
        // One request lifts the ability by one level at most, and takes no more than that level
        // lacks. If 100 are needed and 80 are there, a request for 50 takes 20.
        const int32_t taken = std::min(asked.value, need - one.abilityExp);
        exp = Long::of(exp.value() - taken);
        change<GCMinusMessage>(visit, {CURRENCY, EXPERIENCE, taken});
        if ((one.abilityExp += taken) >= need) {
            ++one.ability;
            one.abilityExp = 0;
        }
        return answer(visit, GC_CommanderAbility_LvUpMessage{one.ability, one.abilityExp});
    });
const Serves picking = forCommander<CG_CommanderAbility_UpSoldierMessage, GC_CommanderAbility_UpSoldierMessage>(
    &CG_CommanderAbility_UpSoldierMessage::heroId, [](Visit& visit, Commander& one, const auto& asked) -> int32_t {
        // The slot of the old code is the one to refill. When the commander has no such troop, the
        // request means a new slot.
        const auto slot = std::ranges::find(one.troops, asked.oldCode, &Troop::soldierCode);
        // The same code may not stand in both slots. Picking the code that the slot already holds
        // is allowed, and empties the troop.
        if (asked.newCode != asked.oldCode && std::ranges::count(one.troops, asked.newCode, &Troop::soldierCode))
            return Refusal::SAME_SOLDIERS;
        // The soldier must be activated, and a commander has two slots at most. Both are tested
        // before the troop is written, which then starts with no soldiers; those of the old one
        // return to the reserve.
        if (!visit.player.record<Barracks>().kind(asked.newCode) ||
            (slot == one.troops.end() && one.troops.size() == 2))
            return Refusal::FAILED;
        (slot == one.troops.end() ? one.troops.emplace_back() : *slot) = {asked.newCode, 0};
        return answer(visit, GC_CommanderAbility_UpSoldierMessage{});
    });
const Serves saving = forCommander<CG_CommanderAbility_SaveSoldierMessage, GC_CommanderAbility_SaveSoldierMessage>(
    &CG_CommanderAbility_SaveSoldierMessage::heroId, [](Visit& visit, Commander& one, const auto& asked) -> int32_t {
        // The ability level gives a budget of points, and a soldier costs costAbility of them. The
        // sum is kept in 64 bits, because the counts come from the request.
        int64_t points = commanderAbilityData().find(one.ability)->startAbility;
        for (const auto& [code, count] : asked.troops) {
            const auto slot = std::ranges::find(one.troops, code, &Troop::soldierCode);
            // A count may be given only for a kind picked before. The reserve leaves out this
            // commander's own soldiers, so it is compared with the increase alone: with 10 led and
            // 5 in reserve, 15 pass and 16 do not.
            if (slot == one.troops.end() || count < 0 ||
                count - slot->count > visit.player.record<Barracks>().reserve(code))
                return Refusal::FAILED;
            points -= int64_t{soldierData().find(code)->costAbility} * count;
        }
        if (points < 0) return Refusal::FAILED;
        // Written after all the tests, so a refused request changes nothing. The asked list
        // replaces the old one entirely, and a troop that it leaves out loses its slot.
        one.troops = asked.troops;
        return answer(visit, GC_CommanderAbility_SaveSoldierMessage{});
    });
const Serves abilityReset = forCommander<CG_CommanderReturnMessage, GC_CommanderReturnMessage>(
    &CG_CommanderReturnMessage::id, [](Visit& visit, Commander& one, const auto&) -> int32_t {
        // As with the seal, the experience returned is that of the passed levels plus what the
        // present one has received.
        int32_t back = one.abilityExp;
        for (int32_t level = FIRST_ABILITY; level < one.ability; ++level)
            back += commanderAbilityData().find(level)->needExp;
        if (!back) return Refusal::NOTHING_TO_RESET;
        if (!pay(visit, {ITEM, LordItem::RESET_CARD, 1})) return Refusal::NO_MATERIAL;
        // Keeps the hero's id and his seal, and lets the rest fall back to the defaults. The
        // troops go too, as they were chosen with the points of the higher level.
        one = {{one.heroId}, one.stage, one.sealExp};
        give(visit, {{CURRENCY, EXPERIENCE, back}});
        return answer(visit, GC_CommanderReturnMessage{});
    });

const Serves soldiers(CG_Soldier_InfosMessage::type, [](Visit& visit) {
    const int32_t category = visit.asked<CG_Soldier_InfosMessage>().value;
    auto& barracks = barracksOf(visit);
    GC_Soldier_InfosMessage reply{.chest = barracks.chestOn != Calendar::today()};
    // A copy of the kind, so that the figures worked out for the reply do not get into the record.
    for (SoldierKindBean kind : barracks.kinds) {
        kind.hasSoldier = barracks.led(kind.code);
        kind.soul = held(visit, LordItem::SOLDIER_SOUL);
        if (const auto* row = soldierData().find(kind.code); row && row->type == category)
            reply.soldiers.push_back(kind);
    }
    visit.reply.add(reply);
});
const Serves expanding(CG_Soldier_ExpandMessage::type, [](Visit& visit) {
    auto* const kind = barracksOf(visit).kind(visit.asked<CG_Soldier_ExpandMessage>().value);
    if (!kind || !pay(visit, GOLD, soldierData().find(kind->code)->costGold))
        return decline<GC_Soldier_ExpandMessage>(visit, Refusal::NO_GOLD);
    // The values in the braces are evaluated from left to right, and they change the record as
    // they fill the reply: the limit rises by 10 and the expansion level by 1.
    visit.reply.add(GC_Soldier_ExpandMessage{kind->code, kind->max += 10, ++kind->expandLevel});
});
const Serves producing(CG_Soldier_ProduceMessage::type, [](Visit& visit) {
    auto* const kind = barracksOf(visit).kind(visit.asked<CG_Soldier_ProduceMessage>().value);
    // Production fills the kind up in one go and charges for the missing soldiers: 30 of 50 means
    // the price of 20. Soldiers who are led are part of num and are not paid for again.
    if (!kind || !pay(visit, SILVER, soldierData().find(kind->code)->cost * (kind->max - kind->num)))
        return decline<GC_Soldier_ProduceMessage>(visit, Refusal::NO_SILVER);
    visit.reply.add(GC_Soldier_ProduceMessage{kind->code, kind->num = kind->max});
});

// A soldier of the highest level goes on growing, up to a limit.
bool mayGrow(const SoldierKindBean& kind) {
    // A kind grows in two phases. While the next code exists it rises from code to code, and
    // afterwards growthLv counts up to the limit of the last row.
    return soldierData().has(kind.code + 1) || kind.growthLv < soldierData().find(kind.code)->limitGrowth;
}
// The first growth in the second phase jumps over the levels without effect. With growthLv 0 and
// startGrowth 10 it gives 61, and the next one gives 62.
void grow(SoldierKindBean& kind) {
    constexpr int32_t WITHOUT_EFFECT = 50;
    if (soldierData().has(kind.code + 1))
        ++kind.code;
    else
        kind.growthLv = 1 + std::max(kind.growthLv, soldierData().find(kind.code)->startGrowth + WITHOUT_EFFECT);
}
// Plays the growth through on its own copy and adds up the prices. If two steps of 10 and 20
// remain and 4 points are stored, 26 souls are lacking. A fully grown kind gives 0 or less.
int32_t soulsLacking(SoldierKindBean kind) {  // until it grows no more
    int32_t sum = -kind.point;
    for (; mayGrow(kind); grow(kind)) sum += soldierExpNeeded(*soldierData().find(kind.code));
    return sum;
}

const Serves strengthening(CG_Soldier_StrengthenMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Soldier_StrengthenMessage>();
    auto& barracks = barracksOf(visit);
    auto* const kind = barracks.kind(asked.code);
    if (!kind) return decline<GC_Soldier_StrengthenMessage>(visit);
    // Souls beyond the last growth are not charged: the payment is cut down to what the kind can
    // still use.
    const int32_t lacking = soulsLacking(*kind), souls = std::min(asked.num, lacking);
    if (lacking <= 0) return decline<GC_Soldier_StrengthenMessage>(visit, Refusal::HIGHEST_LEVEL);
    if (!pay(visit, {ITEM, LordItem::SOLDIER_SOUL, souls}))
        return decline<GC_Soldier_StrengthenMessage>(visit, Refusal::NO_MATERIAL);
    kind->point += souls;
    // One payment may bring several growths, each at the price of the row reached by then. Points
    // that do not suffice for the next one stay stored.
    for (int need; mayGrow(*kind) && kind->point >= (need = soldierExpNeeded(*soldierData().find(kind->code)));) {
        kind->point -= need;
        grow(*kind);
    }
    // A rise changes the code, so the troops that name the old one have to follow. Otherwise led()
    // would miss them, and their soldiers would appear in the reserve a second time.
    for (auto& one : barracks.commanders)
        for (Troop& troop : one.troops)
            if (troop.soldierCode == asked.code) troop.soldierCode = kind->code;
    visit.reply.add(GC_Soldier_StrengthenMessage{});
});
const Serves chest(CG_Soldier_DayAwardMessage::type, [](Visit& visit) {
    // Stores today and compares the day that stood there before, so a second request on the same
    // day finds today and is refused.
    if (std::exchange(barracksOf(visit).chestOn, Calendar::today()) == Calendar::today())
        return decline<GC_Soldier_DayAwardMessage>(visit, Refusal::TAKEN);
    visit.reply.add(GC_Soldier_DayAwardMessage{});
    give(visit, {{Prize::GIFT_BOX, GlobalVarData.soldierAwardID, 1}});
});
const Serves counting(CG_SOLDIER_ITEM_NUMMessage::type, [](Visit& visit) {
    visit.reply.add(GC_SOLDIER_ITEM_NUMMessage{held(visit, visit.asked<CG_SOLDIER_ITEM_NUMMessage>().value)});
});
const Serves exchanging(CG_SOLDIER_EXCHANGEMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_SOLDIER_EXCHANGEMessage>();
    auto& barracks = barracksOf(visit);
    const auto* const row = soldierData().find(asked.target);
    // The payment stands last, so it is not reached when another condition fails. The offered
    // soldier must come from the reserve; one who is led cannot be given away.
    if (!row || !row->activeSoldierItem || barracks.kind(asked.target) || barracks.reserve(asked.offered) < 1 ||
        !pay(visit, *row->activeSoldierItem))
        return decline<GC_SOLDIER_EXCHANGEMessage>(visit, Refusal::NO_MATERIAL);
    // reserve() was at least 1, so this kind exists. Its pointer is used before push_back, which
    // may move the kinds.
    --barracks.kind(asked.offered)->num;
    // A newly activated kind begins with one soldier and the limit of its row.
    barracks.kinds.push_back({asked.target, 1, row->startLimit});
    visit.reply.add(GC_SOLDIER_EXCHANGEMessage{});
});

}  // namespace

std::vector<int32_t> soldierKindsOf(Player& player) {
    std::vector<int32_t> codes;
    for (const auto& kind : player.record<Barracks>().kinds) codes.push_back(kind.code);
    return codes;
}

// Adds to the fighting figures of one hero what his seal and his soldiers give. It reads the
// record as it stands, without matching it with the heroes, and a hero who has no commander there
// is left unchanged.
void addCommand(Player& player, HeroPvpBean& hero) {
    for (const auto& one : player.record<Barracks>().commanders) {
        if (one.heroId != hero.heroId) continue;
        addFigures(hero, *commanderSealData().find(one.stage));
        // The bonus of a soldier counts once per head: 20 soldiers with 3 attack give 60. A troop
        // with no soldiers adds nothing.
        for (const auto& [code, count] : one.troops) {
            const auto& soldier = *soldierData().find(code);
            hero.attack += soldier.heroaddAct * count;
            hero.speed += soldier.heroaddSpd * count;
            hero.hp += soldier.heroaddHp * count;
        }
    }
}
