/*
 * Runs a city-robbing event for each player out of his own Robbing record. No timer drives it: the
 * handlers fetch the record through robbingOf, which moves it to the next slot once the current
 * one has run out. In the running slot a signed-up player attacks bordering cities, robs the one
 * he stands in and buys cheers that weaken the guards; the silver piles up in the record until
 * award pays it out after the fighting. Fights are kept in the record too, and the web route
 * serves them by the key that attack puts into each report.
 */
#include "net/message/robCity.h"

#include "../order.h"
#include "../sockets.h"
#include "../web.h"
#include "base/clock.h"
#include "base/number.h"
#include "data/cityBattle.h"
#include "duel.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "waits.h"

namespace {

using State = GC_Robcity_InfoMessage;
using Push = GC_Robcity_SendMessage;

constexpr int32_t HOME = 11, OWN_COUNTRY = 1, MOST_CHEERS = 5;
// SLOT_SECONDS is indexed by the slot number, so a new slot needs its own entry here; index 0
// matches the slot of a fresh record.
constexpr int32_t SLOT_SECONDS[]{0, 60, 10, 1800, 600}, ROB_WAIT = 60, ATTACK_WAIT = 30, VIEW_WAIT = 10;
enum Outcome : int32_t { TOOK = 1, REPELLED };

// The event goes round by the player's own clock, from his first look at it, and waits until he has signed up.
struct Robbing {
    static constexpr const char* name = "robCity";
    int32_t slot = 0, isSigned = 0, city = HOME, silver = 0, cheers = 0, unread = 0;
    Long slotEnd{}, robAt{}, attackAt{}, viewAt{};
    std::vector<int32_t> taken{};
    std::vector<RobcityReport> reports{};
    std::vector<GC_PVP_Fight_showMessage> fights{};
    int32_t viewed = 0;
    void fields(Fields& f) {
        f(slot, isSigned, city, silver, cheers, unread, slotEnd, robAt, attackAt, viewAt, taken, reports, fights,
          viewed);
    }
    // A new sign-up wipes the record, sign-up flag, captured cities and reports included, but
    // keeps the silver, so that a player who has not yet collected it loses nothing. slotEnd is
    // cleared so that no time of the old slot enters the new one.
    void begin(int32_t next) {
        if (next == State::SIGN_UP) *this = {.silver = silver};
        slot = next;
        slotEnd = {};
        prolong(slotEnd, SLOT_SECONDS[slot]);
    }
};
Robbing& robbingOf(Player& player) {
    auto& event = player.record<Robbing>();
    // A slot counts as over with one second left. The remainder wraps ENDED round to 1, and
    // without a sign-up the sign-up slot starts afresh. One call moves one slot at most, and that
    // slot gets its full length from now, so a player who was long away goes on where he stopped.
    if (secondsUntil(event.slotEnd) <= 1) event.begin(event.isSigned ? event.slot % State::ENDED + 1 : State::SIGN_UP);
    return event;
}
bool fights(const Robbing& event) { return event.slot == State::RUNNING && event.isSigned; }

// Cities below 30 are his own country's from the start, others once taken. The rest go by the last
// digit: 35 belongs to country 2, 32 to country 3.
int32_t ownerOf(const Robbing& event, int32_t city) {
    if (city / 10 <= 2 || std::ranges::count(event.taken, city)) return OWN_COUNTRY;
    return city % 10 >= 4 ? 2 : 3;
}
// The code depends on the city alone, so view and attack meet the same guard. The tens digit makes
// him stronger and cheers weaken him: city 34 after two cheers gives 0.5 + 0.45 - 0.1 = 0.85.
Opponent guardOf(const Robbing& event, int32_t city) {
    return {.code = city * 7, .strength = 0.5 + 0.15 * (city / 10) - 0.05 * event.cheers};
}
int32_t defendersOf(int32_t city) { return 3 + city % 9; }
GC_Robcity_NewRichCityMessage richCity(const Robbing& event) {  // one for the whole event
    // Worked out from slotEnd instead of being stored, so the city holds until the slot changes. A
    // slotEnd of 10000 gives 10 % 4 = 2, hence city 44; the range is 42 to 45.
    return {42 + int32_t(event.slotEnd.value() / 1000 % 4), secondsUntil(event.slotEnd)};
}
int32_t produceOf(const Robbing& event, int32_t city) {
    const auto* const row = cityBattleData().find(city);
    return row ? row->capacity * (city == richCity(event).richCityId ? 2 : 1) : 0;
}
GC_Robcity_CityProMessage owners(const Robbing& event) {
    GC_Robcity_CityProMessage list;
    for (const auto& city : cityBattleData()) list.owners.push_back({city.id, ownerOf(event, city.id)});
    return list;
}
// Neighbours are listed as text, hence the conversion. A city without a row borders on nothing, so
// no attack can start from it.
bool borders(int32_t from, int32_t to) {
    const auto* const row = cityBattleData().find(from);
    return row && std::ranges::count(row->neighbor, std::to_string(to)) > 0;
}

const Order stage("robCity", [](const Ordered& order) {
    auto& event = order.player().record<Robbing>();
    event.begin(std::clamp<int32_t>(order.number(), State::SIGN_UP, State::ENDED));
    // Has to follow begin, which clears the flag on a new sign-up. In later slots the player must
    // count as signed up, or he could not fight and the next turn would throw him back to the
    // sign-up.
    event.isSigned = event.slot != State::SIGN_UP;
});
const Order beaten("robCityBeaten", [](const Ordered& order) {  // another player throws him out of his city
    auto& event = order.player().record<Robbing>();
    event.city = HOME;
    event.cheers = 0;
    event.robAt = {};
    prolong(event.robAt, ROB_WAIT);
    pushOnSocket(SocketServer::game, [uid = order.player().uid](SocketVisit& watcher) {
        if (watcher.player.uid != uid) return;
        watcher.reply.add(Push{Push::MOVED, HOME, defendersOf(HOME)});
        watcher.reply.add(Push{Push::CHEERS_OVER});
        watcher.reply.add(Push{Push::ROB_COOLDOWN, ROB_WAIT});
        watcher.reply.add(richCity(robbingOf(watcher.player)));
    });
});
const EndsWait attackWait(ConstantType.CD_UP_TYPE_CITYBATTLE,
                          [](Player& player) -> Long& { return player.record<Robbing>().attackAt; });
const EndsWait viewWait(ConstantType.CD_UP_TYPE_CITYLOOK,
                        [](Player& player) -> Long& { return player.record<Robbing>().viewAt; });

const Serves state(CG_Robcity_InfoMessage::type, [](Visit& visit) {
    const auto& event = robbingOf(visit.player);
    visit.reply.add(State{event.slot, event.isSigned, secondsUntil(event.slotEnd)});
});

const Serves signUp(CG_Robcity_UpInfoMessage::type, [](Visit& visit) {
    auto& event = robbingOf(visit.player);
    if (event.slot != State::SIGN_UP) return visit.reply.refuse(GC_Robcity_UpInfoMessage::type, Refusal::NOT_NOW);
    event.isSigned = 1;
    visit.reply.add(GC_Robcity_UpInfoMessage{});
});

const Serves zone(CG_Robcity_MyZoneMessage::type, [](Visit& visit) {
    const auto& event = robbingOf(visit.player);
    const int32_t left = fights(event) ? secondsUntil(event.slotEnd) : 0;
    visit.reply.add(GC_Robcity_MyZoneMessage{left, event.silver, event.city, richCity(event).richCityId,
                                             secondsUntil(event.robAt), event.cheers ? left : 0, event.cheers,
                                             event.unread, secondsUntil(event.attackAt), secondsUntil(event.viewAt),
                                             richCity(event).richCd, defendersOf(event.city)});
});

const Serves cities(CG_Robcity_CityProMessage::type,
                    [](Visit& visit) { visit.reply.add(owners(robbingOf(visit.player))); });

const Serves view(CG_Robcity_ViewCityMessage::type, [](Visit& visit) {
    auto& event = robbingOf(visit.player);
    const int32_t asked = visit.asked<CG_Robcity_ViewCityMessage>().cityId, city = asked ? asked : event.city;
    const int32_t wait = secondsUntil(event.viewAt);
    // Looking at his own city, asked as 0, costs no wait. After scouting 34 he may open 34 again
    // during the 10 seconds, but 35 is refused until they are over.
    if (asked && !(wait && asked == event.viewed)) {  // he may come back to attack what he has just scouted
        if (wait) return visit.reply.refuse(GC_Robcity_ViewCityMessage::type, Refusal::MUST_WAIT);
        prolong(event.viewAt, VIEW_WAIT);
        event.viewed = asked;
    }
    GC_Robcity_ViewCityMessage reply{produceOf(event, city), defendersOf(city), {}, secondsUntil(event.viewAt)};
    Opponent guard = guardOf(event, city);
    // The first defender listed is the one that attack fights; each further one has the next code
    // and 3 percent less strength.
    for (int32_t i = 0; i < reply.personNum; ++i, ++guard.code, guard.strength *= 0.97) {
        const Army army = armyOf(guard, FightType::PVP_NORMAL, armyOf(visit.player));
        reply.defenders.push_back({army.name, army.level, int32_t(army.power().value())});
    }
    visit.reply.add(reply);
});

const Serves attack(CG_Robcity_RunCityMessage::type, [](Visit& visit) {
    auto& event = robbingOf(visit.player);
    const int32_t city = visit.asked<CG_Robcity_RunCityMessage>().cityId;
    if (!fights(event) || secondsUntil(event.attackAt) || !borders(event.city, city))
        return visit.reply.refuse(GC_Robcity_RunCityMessage::type, Refusal::MUST_WAIT);
    // The wait starts before the outcome is known, so a lost attack and a move into a city of his
    // own country cost it too.
    prolong(event.attackAt, ATTACK_WAIT);
    GC_Robcity_RunCityMessage reply{.runCd = ATTACK_WAIT, .win = 1, .kind = 2, .name = std::to_string(city)};
    if (ownerOf(event, city) != OWN_COUNTRY) {
        const Army own = armyOf(visit.player);
        const Fought fought = workOut(own, armyOf(guardOf(event, city), FightType::PVP_NORMAL, own));
        reply.win = fought.won();
        reply.kind = 1;
        reply.name = fought.enemy.name;
        if (fought.won()) event.taken.push_back(city);
        // The key holds the index that the fight is about to get, so it must be built before
        // emplace_back. Reports are put in front but fights at the end, which keeps older keys
        // pointing at their fights.
        const std::string key = std::to_string(visit.player.uid) + "-" + std::to_string(event.fights.size());
        event.reports.insert(event.reports.begin(), {fought.won() ? TOOK : REPELLED, fought.enemy.name, key});
        static_cast<PvpFightReport&>(event.fights.emplace_back()) = fought.report;
        event.unread = 1;
        pushOnSocket(SocketServer::game, [uid = visit.player.uid](SocketVisit& watcher) {
            if (watcher.player.uid != uid) return;
            watcher.reply.add(Push{Push::REPORT, 1});
            watcher.reply.add(owners(robbingOf(watcher.player)));
        });
    }
    if (reply.win) event.city = city;
    reply.cityId = event.city;
    reply.cityNum = defendersOf(event.city);
    reply.robCd = secondsUntil(event.robAt);
    visit.reply.add(reply);
});

const Serves rob(CG_Robcity_RobMessage::type, [](Visit& visit) {
    auto& event = robbingOf(visit.player);
    if (!fights(event) || secondsUntil(event.robAt) || event.city == HOME)
        return visit.reply.refuse(GC_Robcity_RobMessage::type, Refusal::MUST_WAIT);
    prolong(event.robAt, ROB_WAIT);
    visit.reply.add(GC_Robcity_RobMessage{ROB_WAIT, event.silver += produceOf(event, event.city)});
});

const Serves reports(CG_Robcity_MyRegMessage::type, [](Visit& visit) {
    auto& event = robbingOf(visit.player);
    event.unread = 0;
    visit.reply.add(GC_Robcity_MyRegMessage{event.reports});
});

const Serves award(CG_Robcity_getAwardMessage::type, [](Visit& visit) {
    auto& event = robbingOf(visit.player);
    // Silver can be collected in any slot but the running one, and exchange empties the store as
    // it is paid, so asking again is refused.
    if (fights(event) || !event.silver)
        return visit.reply.refuse(GC_Robcity_getAwardMessage::type, Refusal::NOT_REACHED);
    give(visit, {{1, SILVER, std::exchange(event.silver, 0)}});
    visit.reply.add(GC_Robcity_getAwardMessage{});
});

const Serves cheer(CG_Robcity_guwuMessage::type, [](Visit& visit) {
    auto& event = robbingOf(visit.player);
    if (!fights(event) || event.cheers >= MOST_CHEERS)
        return visit.reply.refuse(GC_Robcity_guwuMessage::type, Refusal::NO_TURNS);
    // The price doubles with each cheer: from 10 gold it would go 10, 20, 40, 80, 160. The count
    // rises after payment, so a failed one changes nothing.
    if (!pay(visit, GOLD, ConstObject.cityNeedGold << event.cheers))
        return visit.reply.refuse(GC_Robcity_guwuMessage::type, Refusal::NO_GOLD);
    visit.reply.add(GC_Robcity_guwuMessage{secondsUntil(event.slotEnd), ++event.cheers});
});

// Expects the key from attack after the slash: 7-0 is the first fight of player 7. A key with
// other than two parts, an unknown player or a number past his fights is not found.
const WebRoute stored("cityReport/", [](const WebRequest& request) {
    const auto name = splitText(request.path.substr(request.path.find('/') + 1), "-");
    if (name.size() != 2) return WebAnswer::notFound();
    const auto player = std::ranges::find(World.players, toInt(name[0]), &Player::uid);
    const auto number = size_t(toInt(name[1]));
    if (player == World.players.end() || number >= player->record<Robbing>().fights.size())
        return WebAnswer::notFound();
    GameByteArray body;
    body.writeInt(1000);
    body.writeBytes(bodyOf(player->record<Robbing>().fights[number]).bytes());
    return WebAnswer{.body = {body.bytes().begin(), body.bytes().end()}, .type = "application/octet-stream"};
});

}  // namespace
