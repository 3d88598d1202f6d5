/*
 * Runs fights against waves and in dungeons. A start checks that the fight is possible and then
 * takes an army order; an end reads the result from the client and works out prizes and stars.
 * Both ends put the prizes in their reply first and then hand that same reply to pay. A won wave
 * also moves the lord on, whereas a dungeon sets his map when it starts.
 */
#include <algorithm>

#include "data/dungeon.h"
#include "data/monster.h"
#include "data/poker.h"
#include "globals/globalVarData.h"
#include "guild.h"
#include "home.h"
#include "lord.h"
#include "net/message/dungeon.h"
#include "net/message/token.h"
#include "net/message/warEnd.h"
#include "purse.h"
#include "refusals.h"
#include "santa.h"
#include "stock.h"
#include "waveStars.h"

namespace {

// Both end messages are passed as BattlePrizes, so what is given is what the reply names.
void pay(Visit& visit, const BattlePrizes& prizes) {
    give(visit,
         {{CURRENCY, SILVER, prizes.silver}, {CURRENCY, EXPLOIT, prizes.exploit}, {CURRENCY, EXPERIENCE, prizes.exp}});
    award(visit, prizes.items);
}

bool takeOrder(Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    if (lord.armyOrder > 0) {
        --lord.armyOrder;
        return true;
    }
    // A held tablet is not used up here. The client is told of it, and the start is still refused.
    if (heldOf(visit.player, ITEM, Lord::ORDER_TABLET))
        visit.reply.add(
            GC_Token_Not_EnoughMessage{.tokenType = 1, .costNum = 1, .itemCode = Lord::ORDER_TABLET, .battleNum = -1});
    return false;
}

const Serves start(CGWarStartMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CGWarStartMessage>();
    auto& lord = visit.player.record<Lord>();
    // Waves already opened may be fought again. This test precedes takeOrder, so a wrong number
    // costs no order.
    if (asked.waveId < 1 || asked.waveId > lord.maxWave)
        return visit.reply.refuse(GCWarStartMessage::type, Refusal::NOT_OPEN);
    if (!takeOrder(visit)) return visit.reply.refuse(GCWarStartMessage::type, Refusal::NO_ORDERS);
    lord.goTo(asked.waveId);
    visit.reply.add(GCWarStartMessage{});
    change<GCMinusMessage>(visit, {CURRENCY, ARMY_ORDER, 1});
});

// Every fifth wave brings gold when it is won for the first time, and each a piece for the collectors.
std::vector<Prize> thingsOf(int32_t wave, bool isFirst) {
    // A first win of wave 10 gives 60 gold, then five items since 10 % 6 is 4, with ids 11, 12, 1,
    // 2 and 3, and collection item 5.
    constexpr int32_t EVERY = 5, GOLD_WON = 60, COLLECTED = 6;
    std::vector<Prize> things;
    if (isFirst && wave % EVERY == 0) things.push_back({CURRENCY, GOLD, GOLD_WON});
    for (int32_t kind = 0; kind <= wave % 6; ++kind) things.push_back({ITEM, 1 + (wave + kind) % 12, 1});
    things.push_back({Prize::COLLECTION_ITEM, 1 + wave % COLLECTED, 1});
    return things;
}

// A win opens the next wave, also that of the next map. On the last one he stays, and each win there counts for a whole
// further map: most features open far beyond the sample's twelve.
const Serves end(CGWarEndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CGWarEndMessage>();
    const bool isWon = asked.result == GlobalVarData.winNum;
    auto& lord = visit.player.record<Lord>();
    GCWarEndMessage reply;
    // The amounts follow the wave on the lord's record: a win on wave 10 gives 500 silver, 20
    // exploit and 140 experience before the gains.
    reply.silver = isWon ? 300 + 20 * lord.wave : 50;
    reply.exploit = isWon ? 10 + lord.wave : 0;
    reply.exp = isWon ? 40 + 10 * lord.wave : 1;
    // The gain is a fraction, and what it adds is cut to a whole number: 20 at 0.25 adds 5, but 1
    // at 0.25 adds nothing.
    reply.exploit += int32_t(reply.exploit * technologyGain(visit.player, Technology::EXPLOIT));
    reply.exp += int32_t(reply.exp * technologyGain(visit.player, Technology::EXPERIENCE));
    if (isWon) {
        auto& stars = visit.player.record<WaveStars>();  // none: never won, or by one who came from afar
        // Must be worked out before keep stores stars for this wave, or no win would count as the
        // first.
        const bool isFirst = lord.wave == lord.maxWave && !stars.of(lord.wave);
        reply.items = thingsOf(lord.wave, isFirst);
        std::ranges::copy(wantedBySanta(visit.player), std::back_inserter(reply.items));
        if (const auto* const wave = waveData().find(lord.wave)) {
            stars.keep(lord.wave, starsFor(*wave, asked.monsterNum));
            // Cards come only with repeated wins, and a roll without an entry brings none.
            if (const auto* const cards = pokerData().find(wave->pokerId); cards && !isFirst)
                if (const Prize* const card = cards->items.find(rollCard())) reply.items.push_back(*card);
        }
        // Stands before the lord moves on, while maxWave can still be 1.
        if (lord.maxWave == 1) visit.player.record<Home>().map(1).clear(Home::STARTER.x, Home::STARTER.y);
        if (waveData().has(lord.wave + 1)) {
            lord.goTo(lord.wave + 1);
        } else {
            lord.passMap();
            tellRole(visit);  // before his prizes, which the client adds
        }
    }
    // Read after the move, so a win reports the wave that comes next, while the prizes above
    // belong to the one just won.
    reply.mapCode = lord.map;
    reply.waveCode = lord.wave;
    visit.reply.add(reply);
    pay(visit, reply);
});

// A dungeon is fought on the towers that stand on its map.
const Serves dungeonStart(CGDungeonStartMessage::type, [](Visit& visit) {
    // The map is in the hundreds of the code: 100'325 leaves 325, which gives map 3.
    const int32_t dungeon = visit.body.readInt(), map = dungeon % 100'000 / 100;
    const auto& home = visit.player.record<Home>().map(map);
    // Towers are checked before takeOrder, so an empty map costs no order.
    if (home.heroes.empty()) return visit.reply.refuse(GCDungeonStartMessage::type, Refusal::NO_TOWERS);
    if (!takeOrder(visit)) return visit.reply.refuse(GCDungeonStartMessage::type, Refusal::NO_ORDERS);
    auto& lord = visit.player.record<Lord>();
    // Compares with the old map, so it has to come before the assignment below.
    if (lord.map != map) lord.wave = std::min(map * Lord::WAVES, lord.maxWave);  // he is at home there from now on
    lord.map = map;
    GCDungeonStartMessage reply;
    reply.mapId = map;
    reply.waveId = visit.player.record<Lord>().wave;
    reply.dungeonId = dungeon;
    home.tell(reply);
    visit.reply.add(reply);
    change<GCMinusMessage>(visit, {CURRENCY, ARMY_ORDER, 1});
});

const Serves dungeonEnd(CGDungeonEndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CGDungeonEndMessage>();
    GCDungeonEndMessage reply;
    reply.dungeonId = asked.dungeonId;
    // The tens digit is the level: 100'325 gives 2, and so 1000 silver, 40 exploit and 20
    // experience.
    const int32_t level = asked.dungeonId / 10 % 10;
    const auto* const stage = dungeonData().find(asked.dungeonId);
    // An unknown dungeon or a defeat still gets its reply, but without these prizes or stars.
    if (stage && asked.result == GlobalVarData.winNum) {
        reply.silver = 500 * level;
        reply.exploit = 20 * level;
        reply.exp = 10 * level;
        constexpr int TOKEN = 2, EQUIPMENT = 3;  // the cards that its notice promises
        if (const auto* const cards = pokerData().find(stage->pokerId))
            for (const int slot : {TOKEN, EQUIPMENT})
                if (const Prize* const card = cards->items.find(slot)) reply.items.push_back(*card);
        int32_t killed = 0;
        for (const auto& monster : asked.monsters) killed += monster.num;
        visit.player.record<DungeonStars>().keep(asked.dungeonId, starsFor(*stage, killed));
    }
    visit.reply.add(reply);
    pay(visit, reply);
});

}  // namespace

int32_t starsFor(const BaseWarTemplateData& wave, int32_t killed) {
    constexpr int32_t LIVES = 10, ENOUGH_FOR_TWO = 6;
    std::vector<const MonsterTemplateData*> toughest;  // those are the ones that got through
    for (const auto& one : wave.pathMonsters)
        if (const auto* const monster = monsterData().find(one.monsterCode)) toughest.push_back(monster);
    std::ranges::sort(toughest, std::greater(), &MonsterTemplateData::blood);
    int32_t lives = LIVES;
    // With five monsters and three killed, the two toughest cost lives: hits of 2 and 2 leave 6,
    // which is two stars. Adding killed to i, and not subtracting it from the size, keeps the
    // unsigned sum from wrapping when more kills are reported than there are monsters; then no
    // life is lost.
    for (size_t i = 0; i + size_t(std::max(0, killed)) < toughest.size(); ++i) lives -= toughest[i]->hit;
    return lives >= LIVES ? 3 : lives >= ENOUGH_FOR_TWO ? 2 : 1;
}
