#include <algorithm>

#include "home.h"
#include "lord.h"
#include "net/message/token.h"
#include "net/message/warEnd.h"
#include "purse.h"
#include "stock.h"

namespace {

constexpr int NOT_OPEN = -4, NO_ORDERS = -7;  // of app_errorInfo.csv
constexpr int WON = 16;

void pay(Visit& visit, const BattlePrizes& prizes) {
    give(visit,
         {{CURRENCY, SILVER, prizes.silver}, {CURRENCY, EXPLOIT, prizes.exploit}, {CURRENCY, EXPERIENCE, prizes.exp}});
}

bool takeOrder(Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    if (lord.armyOrder > 0) return --lord.armyOrder, true;
    visit.reply.add(
        GC_Token_Not_EnoughMessage{.tokenType = 1, .costNum = 1, .itemCode = Lord::ORDER_TABLET, .battleNum = -1});
    return false;
}

const Serves start(CGWarStartMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CGWarStartMessage>();
    auto& lord = visit.player.record<Lord>();
    if (asked.waveId < 1 || asked.waveId > lord.maxWave) return visit.reply.refuse(GCWarStartMessage::type, NOT_OPEN);
    if (!takeOrder(visit)) return visit.reply.refuse(GCWarStartMessage::type, NO_ORDERS);
    lord.wave = asked.waveId;
    lord.map = (lord.wave - 1) / Lord::WAVES + 1;
    visit.reply.add(GCWarStartMessage{});
    change<GCMinusMessage>(visit, {CURRENCY, ARMY_ORDER, 1});
});

// A win opens the next wave, also that of the next map.
const Serves end(CGWarEndMessage::type, [](Visit& visit) {
    const bool isWon = visit.asked<CGWarEndMessage>().result == WON;
    auto& lord = visit.player.record<Lord>();
    GCWarEndMessage reply;
    reply.silver = isWon ? 300 + 20 * lord.wave : 50;
    reply.exploit = isWon ? 10 + lord.wave : 0;
    reply.exp = isWon ? 5 + lord.wave / 2 : 1;
    if (isWon) {
        for (int32_t kind = 0; kind <= lord.wave % 6; ++kind)
            reply.items.push_back({ITEM, 1 + (lord.wave + kind) % 12, 1});
        ++lord.wave;
        lord.map = (lord.wave - 1) / Lord::WAVES + 1;
        lord.maxWave = std::max(lord.maxWave, lord.wave);
        lord.maxMap = std::max(lord.maxMap, lord.map);
    }
    reply.mapCode = lord.map, reply.waveCode = lord.wave;
    visit.reply.add(reply);
    pay(visit, reply);
});

// A dungeon is fought on the towers that stand on its map.
const Serves dungeonStart(10323, [](Visit& visit) {
    const int32_t dungeon = visit.body.readInt(), map = dungeon % 100'000 / 100;
    if (!takeOrder(visit)) return visit.reply.refuse(GCDungeonStartMessage::type, NO_ORDERS);
    auto& lord = visit.player.record<Lord>();
    if (lord.map != map) lord.wave = std::min(map * Lord::WAVES, lord.maxWave);  // he is at home there from now on
    lord.map = map;
    const auto& home = visit.player.record<Home>().map(map);
    GCDungeonStartMessage reply;
    reply.mapId = map, reply.waveId = visit.player.record<Lord>().wave, reply.dungeonId = dungeon;
    home.tell(reply);
    visit.reply.add(reply);
    change<GCMinusMessage>(visit, {CURRENCY, ARMY_ORDER, 1});
});

const Serves dungeonEnd(CGDungeonEndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CGDungeonEndMessage>();
    GCDungeonEndMessage reply;
    reply.dungeonId = asked.dungeonId;
    const int32_t level = asked.dungeonId / 10 % 10;
    if (asked.result == WON) {
        reply.silver = 500 * level, reply.exploit = 20 * level, reply.exp = 10 * level;
        reply.items = {{ITEM, level, 1}, {ITEM, 4 + level, 1}};
    }
    visit.reply.add(reply);
    pay(visit, reply);
});

}  // namespace
