/*
 * Serves the player's basic figures: the full role message, the two kinds of orders and the gifts
 * that townspeople carry. Orders are not ticked by a timer; tellRole and the token handler first
 * call growOrders, which works out from the clock what has grown since and stores it in the Lord
 * record. The day's walkGifts are refilled in tellRole, and the walk handler counts them down.
 */
#include "lord.h"

#include "../game.h"
#include "base/clock.h"
#include "calendar.h"
#include "data/mapNpc.h"
#include "data/wave.h"
#include "guide.h"
#include "heroes.h"
#include "memberships.h"
#include "net/message/role.h"
#include "net/message/token.h"
#include "net/message/walkGift.h"
#include "refusals.h"
#include "stock.h"
#include "wars.h"

namespace {

constexpr int64_t ORDER_GROWS = 5 * 60'000;  // milliseconds for one order

void growOrders(Player& player) {
    auto& lord = player.record<Lord>();
    const int64_t now = epochMilliseconds();
    // A zero grewAt means that counting has not begun. Starting at now keeps the first call from
    // paying out the whole time since the epoch.
    if (lord.grewAt.isZero()) lord.grewAt = Long::of(now);
    const int64_t grown = (now - lord.grewAt.value()) / ORDER_GROWS;
    // Moves on by whole periods, not to now: after 12 minutes 2 orders are due, grewAt advances by
    // 10 minutes, and the other 2 count towards the next order. It advances at the limit too, so a
    // full player saves up nothing.
    lord.grewAt = Long::of(lord.grewAt.value() + grown * ORDER_GROWS);
    const auto add = [&](int32_t& orders, int32_t limit) {
        // The sum is capped in 64 bits before it is narrowed. The outer max spares a stock already
        // above the limit: with a limit of 10, 8 orders and 3 grown make 10, but 15 stay 15.
        orders = std::max(orders, int32_t(std::min<int64_t>(orders + grown, limit)));
    };
    add(lord.armyOrder, privilegesOf(player).tokenMax);
    add(lord.pvpOrder, Lord::PVP_ORDER_LIMIT);
}

const Serves role(CG_Loading_RoleMessage::type, tellRole);

const Serves walkGift(CG_ClickWalkMessage::type, [](Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    const auto asked = visit.asked<CG_ClickWalkMessage>();
    const auto* const carrier = npcWalkData().find(asked.npcCode);
    // Both conditions are tested before the count goes down, so an unknown npcCode costs no gift.
    if (lord.walkGifts <= 0 || !carrier) return visit.reply.refuse(GC_GetWalkMessage::type, Refusal::FAILED);
    --lord.walkGifts;
    visit.reply.add(GC_GetWalkMessage{.npcId = asked.npcId, .items = carrier->items});
    give(visit, carrier->items);
});

const Serves token(CGGetTokenMessage::type, [](Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    growOrders(visit.player);
    visit.reply.add(
        GCGetTokenMessage{lord.armyOrder, privilegesOf(visit.player).tokenMax, lord.pvpOrder, Lord::PVP_ORDER_LIMIT});
});

}  // namespace

// Written field by field, not from the client's description, so that a mistake in either shows.
void tellRole(Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    growOrders(visit.player);
    if (Calendar::isNewDay(lord.walkDay)) lord.walkGifts = Lord().walkGifts;
    auto& body = visit.reply.message(GC_Loading_RoleMessage::type);
    const auto ints = [&](std::initializer_list<int32_t> values) {
        for (const int32_t value : values) body.writeInt(value);
    };
    ints({1000});
    body.writeLong(uidOf(visit.player));
    body.writeString(visit.player.name);
    body.writeString(visit.player.avatar);
    ints({lord.level});
    body.writeLong(lord.exp);
    ints({100, lord.gold});
    body.writeLong(lord.silver);
    ints({lord.exploit, lord.soul, lord.heroGold});
    ints({lord.armyOrder, privilegesOf(visit.player).tokenMax, lord.pvpOrder, Lord::PVP_ORDER_LIMIT});
    // maxWave can lie beyond the waves that have data, as a veteran's 1500 does, so it is cut to
    // LAST_WAVE, which is 240.
    const auto* const best = waveData().find(std::min(lord.maxWave, Lord::LAST_WAVE));
    const HomeArena arena = homeArenaOf(visit.player);
    // heroes for a fight, arena level, its battles, gifts of townspeople
    ints({best ? best->pvpHeroNum : 5, arena.level, arena.fightsLeft, lord.walkGifts});
    const auto& heroes = visit.player.record<Heroes>();
    ints({heroPlaces(visit.player), heroes.addedPlaces, 50,
          60});  // places for heroes: all, bought ones, price; places in the bag
    const auto& privileges = privilegesOf(visit.player);
    ints({privileges.openTopPub, privileges.openTopTrain, privileges.gambleLv});
    ints({lord.maxMap, lord.maxWave, lord.map, lord.wave, 0, 1});  // ... wave of a boss, difficulty
    ints({lord.guideStep, visit.player.record<Tutorial>().steps, lord.vipLevel, lord.vipScore});
    const auto& member = visit.player.record<Memberships>();
    ints({member.yellowLv, 0, 0, member.blueLv, member.blueLv && member.isYear, member.isSuper, member.qqVipLv,
          member.qqVipLv && member.isYear, 0,
          member.thr366Lv});  // yellow, blue and QQ memberships of three each, 3366 level
    ints({0, 0, 1, 0});       // reminder set, hours online, days since the start, switches
}
