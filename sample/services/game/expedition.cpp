// The expedition. Who falls stays down until it is reset, which the player may do once a day.
#include "net/message/expedition.h"

#include "../order.h"
#include "calendar.h"
#include "data/banner.h"
#include "data/expedition.h"
#include "duel.h"
#include "globals/pvpFight.h"
#include "guild.h"
#include "heroes.h"
#include "net/message/lineUp.h"
#include "newCharacter.h"
#include "stock.h"

namespace {

using Attending = GC_Expedition_HeroAttend_ListMessage;
constexpr int32_t CITIES = 15, IN_A_FIGHT = 5, TRIES = 3, TOKENS_OF_A_CITY = 20, FALLEN = -1;

// taken is both the number of cities held and the index of the next one to attack. A hero's
// pvpState is FALLEN, 0 if he sat out the last fight, or his place in it counted from 1.
struct Expedition {
    static constexpr const char* name = "expedition";
    std::vector<Attending::Hero> heroes{};  // none: not begun
    int32_t taken = 0, tries = TRIES, tokens = 0, resetDay = -1;
    void fields(Fields& f) { f(heroes, taken, tries, tokens, resetDay); }
};

const Past rewarded([](Player& player) { player.record<Expedition>().tokens = 150; });

// Strength climbs from 0.5 at the first city to 1.06 at the last.
Opponent defender(int32_t city) { return {.code = 500 + city, .strength = 0.5 + 0.04 * city}; }
// Built anew on each call and measured by the player's whole line-up, so it grows with him, and
// sending fewer heroes does not make it weaker.
Army garrison(Player& player, int32_t city) {
    return armyOf(defender(city), FightType::PVP_EXPEDITION, armyOf(player));
}

// expedition=9: begun with the line-up's heroes, who have taken so many cities.
const Order begun("expedition", [](const Ordered& order) {
    // Assigning a fresh record empties the heroes and restores the tries, so repeating the order
    // does not list anyone twice.
    auto& way = order.player().record<Expedition>() = {.taken = order.number()};
    for (const auto& fighter : armyOf(order.player()).fighters)
        if (!fighter.isLord()) way.heroes.push_back({fighter.heroId});
});

const Serves info(CG_Expedition_InfoMessage::type, [](Visit& visit) {
    const auto& way = visit.player.record<Expedition>();
    GC_Expedition_InfoMessage map{!way.heroes.empty(), way.resetDay == Calendar::today()};
    for (int32_t city = 0; city < CITIES; ++city) {
        const Army army = garrison(visit.player, city);
        // Among the cities not yet taken, the next one is marked 1 and those behind it 0.
        map.cities.push_back(
            {army.uid, city < way.taken ? ExpeditionCity::taken : city == way.taken, army.name, army.level});
    }
    visit.reply.add(map);
});

// Fixes who may fight until the reset. Ids that the player does not own are skipped; if none is
// left, the expedition still counts as not begun.
const Serves attending(CG_Expedition_Hero_AttendMessage::type, [](Visit& visit) {
    auto& way = visit.player.record<Expedition>();
    if (!way.heroes.empty()) return visit.reply.refuse(GC_Expedition_Hero_AttendMessage::type, Refusal::FAILED);
    for (const Long id : visit.asked<CG_Expedition_Hero_AttendMessage>().heroIds)
        if (visit.player.record<Heroes>().find(id)) way.heroes.push_back({id});
    visit.reply.add(GC_Expedition_Hero_AttendMessage{});
});
const Serves heroes(CG_Expedition_HeroAttend_ListMessage::type, [](Visit& visit) {
    visit.reply.add(Attending{IN_A_FIGHT, visit.player.record<Expedition>().heroes});
});

// The uid is matched by rebuilding the garrisons one by one: 900503 belongs to city 3. An unknown
// uid gets an empty reply, not a refusal.
const Serves scouting(CG_Expedition_CityInfoMessage::type, [](Visit& visit) {
    const auto& way = visit.player.record<Expedition>();
    const Long uid = visit.asked<CG_Expedition_CityInfoMessage>().uid;
    GC_Expedition_CityInfoMessage seen;
    for (int32_t city = 0; city < CITIES; ++city) {
        const Army army = garrison(visit.player, city);
        if (army.uid != uid) continue;
        seen.surplusChallengeNum = city == way.taken ? way.tries : 0;
        for (const auto& one : army.fighters)
            seen.heroes.push_back({one.heroId, one.heroCode, 0, one.trait * (one.isLord() ? 100 : 1), one.lv,
                                   Long::of(one.attack), Long::of(one.hp), one.speed, one.lvStar});
        // The same formula as in fight, so the elements scouted here are those that the report of
        // the battle shows.
        for (int32_t key = 11; key <= 15; ++key) seen.elements.push_back({key, 1 + (defender(city).code + key) % 9});
        // City 7 looks for banner 202 as its second kind; codes absent from the table are left
        // out.
        for (int32_t kind = 1; kind <= 5; ++kind)
            if (const int32_t code = kind * 100 + 1 + city / 5; vexilData().has(code))
                seen.banners.push_back({.code = code, .kind = kind, .place = kind, .num = 1});
    }
    visit.reply.add(seen);
});

const Serves attacking(CG_Expedition_Hero_Up2FightMessage::type, [](Visit& visit) {
    auto& way = visit.player.record<Expedition>();
    const auto ids = visit.asked<CG_Expedition_Hero_Up2FightMessage>().heroIds;
    // A hero who is not attending fails this test just like a fallen one.
    const auto stands = [&](Long id) {
        return std::ranges::any_of(way.heroes,
                                   [id](const auto& one) { return one.heroId == id && one.pvpState != FALLEN; });
    };
    if (way.taken >= CITIES || way.tries <= 0 || ids.empty() || int32_t(ids.size()) > IN_A_FIGHT ||
        !std::ranges::all_of(ids, stands))
        return visit.reply.refuse(GC_Expedition_Hero_Up2FightMessage::type, USED_UP);
    // Added before fight is called, so it stands ahead of the reply with the battle.
    visit.reply.add(GC_Expedition_Hero_Up2FightMessage{});
    // The list is not empty here, so armyOf brings no lord. The enemy is passed in ready-made
    // because fight would otherwise measure it by the heroes sent, and it would differ from the
    // one scouted.
    const Fought fought = fight(visit, FightType::PVP_EXPEDITION, defender(way.taken),
                                {.own = armyOf(visit.player, ids), .enemy = garrison(visit.player, way.taken)});
    // Wounds are not kept: a survivor returns to the next fight with full hit points, and only a
    // fall is remembered. Those who fell earlier stay FALLEN although they took no part.
    for (auto& hero : way.heroes) {
        const auto fighter = std::ranges::find(fought.own.fighters, hero.heroId, &HeroPvpBean::heroId);
        if (fighter != fought.own.fighters.end())
            hero.pvpState = fighter->hp > 0 ? int32_t(fighter - fought.own.fighters.begin()) + 1 : FALLEN;
        else if (hero.pvpState != FALLEN)
            hero.pvpState = 0;
    }
    // A defeat uses up one try; with none left, attacks are refused until the reset. A victory
    // restores all three for the next city.
    if (!fought.won()) {
        --way.tries;
        return;
    }
    ++way.taken;
    way.tries = TRIES;
    way.tokens += TOKENS_OF_A_CITY;
});

const Serves reset(CG_Expedition_ResetMessage::type, [](Visit& visit) {
    auto& way = visit.player.record<Expedition>();
    if (way.resetDay == Calendar::today()) return visit.reply.refuse(GC_Expedition_ResetMessage::type, USED_UP);
    // The new record is built from the old one before it is assigned, so the tokens survive. The
    // rest returns to its defaults, and heroes have to be chosen again.
    way = {.tokens = way.tokens, .resetDay = Calendar::today()};
    visit.reply.add(GC_Expedition_ResetMessage{});
});

const Serves tokens(CG_Expedition_Exchange_TokenMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Expedition_Exchange_TokenMessage{visit.player.record<Expedition>().tokens});
});
const Serves exchanging(CG_Expedition_ExchangeMessage::type, [](Visit& visit) {
    // A reference into the record: the subtraction inside the reply below both takes the payment
    // and reports what remains.
    int32_t& held = visit.player.record<Expedition>().tokens;
    const auto row = std::ranges::find(expeditionExchangeData(), visit.asked<CG_Expedition_ExchangeMessage>().id,
                                       &ExchangeTempData::id);
    // An unknown id is refused in the same way as a lack of tokens.
    if (row == expeditionExchangeData().end() || held < row->needObj.itemNum)
        return visit.reply.refuse(GC_Expedition_ExchangeMessage::type, Refusal::NO_MATERIAL);
    give(visit, {row->exchangeObj});
    visit.reply.add(GC_Expedition_ExchangeMessage{held -= row->needObj.itemNum});
});

}  // namespace
