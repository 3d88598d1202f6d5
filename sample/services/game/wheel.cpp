/*
 * Serves the wheel bought with gold, the daily wheel of those who recharge, and the draw that
 * leads on to the prize ring. Opening a wheel's state must come before its draw, because it sets
 * isDaily in the player's record and takeTurn later picks its rule by that flag. Turns are not
 * stored but worked out anew from the days passed, the gold recharged and the turns used.
 */
#include "../edition.h"
#include "base/clock.h"
#include "base/launch.h"
#include "data/luckyWheel.h"
#include "net/message/turnPlate.h"
#include "prizeRing.h"
#include "purse.h"
#include "till.h"

namespace {

constexpr int32_t FIRST_TURNS = 5, GOLD_FOR_A_TURN = 100;

// Each day brings one more turn, and so does the gold that is bought.
struct Wheel {
    static constexpr const char* name = "wheel";
    static constexpr int32_t PRICE = 20;
    int32_t firstDay = Calendar::today(), used = 0;
    bool isDaily = false;   // the wheel seen last turns once a day; both ask for a draw alike
    int32_t dailyDraw = 0;  // the day of the last one
    void fields(Fields& f) { f(firstDay, used, isDaily, dailyDraw); }
};
// On the third day, with 250 recharged and 4 turns used, this gives 5 + 2 + 2 - 4 = 5. The
// division drops an unfinished hundred.
int32_t turnsLeft(Player& player) {
    const auto& wheel = player.record<Wheel>();
    return FIRST_TURNS + Calendar::today() - wheel.firstDay + player.record<Till>().recharged / GOLD_FOR_A_TURN -
           wheel.used;
}

std::vector<WheelRecord> winners() { return {{"Mã Siêu nhận được", {3, 2, 5}}, {"Hoàng Trung nhận được", {3, 4, 1}}}; }
GC_GET_LUCK_INFOMessage stateOf(Visit& visit) {
    // The window is set around the present moment, from one day ago to six days ahead, so the
    // wheel shows as open whenever it is asked for.
    constexpr int64_t DAY = 86'400'000;
    const int64_t now = epochMilliseconds();
    return {.turns = turnsLeft(visit.player),
            .second = Wheel::PRICE,
            .records = winners(),
            .start = Long::of(now - DAY),
            .end = Long::of(now + 6 * DAY)};
}
const Serves state(CG_GET_LUCK_INFOMessage::type, [](Visit& visit) {
    visit.player.record<Wheel>().isDaily = false;
    visit.reply.add(stateOf(visit));
});
const Serves dailyState(CG_Turntable_InfoLoadingMessage::type, [](Visit& visit) {
    visit.player.record<Wheel>().isDaily = true;
    visit.reply.add(GC_Turntable_InfoLoadingMessage{.records = winners()});
});

// The platforms have a wheel of their members, which asks for its draws in the same way.
const Table<TurnPlateData>& slotsOnShow() {
    switch (World.record<Edition>().platform) {
        case Platform::QQ_YELLOW:
            return QQTurnPlateDataY();
        case Platform::QQ_BLUE:
            return QQTurnPlateDataB();
        case Platform::WEBSITE:
        case Platform::TGP:
            return QQTurnPlateDataP();
        default:
            return turnPlateData();
    }
}
const Serves draw(CG_LUCK_RANDOMMessage::type, [](Visit& visit) {
    constexpr int32_t ALL = CG_LUCK_RANDOMMessage::ALL, SLOTS = 12;
    const auto asked = visit.asked<CG_LUCK_RANDOMMessage>();
    if (asked.isOfRing()) return drawOnRing(visit, asked.mode);
    const int32_t turns = turnsLeft(visit.player);
    if (turns < 1) return visit.reply.refuse(GC_LUCK_RANDOMMessage::type, Refusal::NO_TURNS);
    const int32_t draws = asked.mode == ALL ? turns : 1;
    // Payment is the last condition because it takes the gold. Asking for all with 5 turns left
    // costs 100 at once, and used grows only after that.
    if (!pay(visit, GOLD, draws * Wheel::PRICE))
        return visit.reply.refuse(GC_LUCK_RANDOMMessage::type, Refusal::NO_GOLD);
    visit.player.record<Wheel>().used += draws;
    GC_LUCK_RANDOMMessage won;
    for (int32_t i = 0; i < draws; ++i) {
        won.positionList.push_back(drawOf(visit.player, SLOTS));
        // A position without a row in the table is still reported, but brings no prize.
        if (const auto* const slot = slotsOnShow().find(won.positionList.back())) won.itemList.push_back(*slot);
    }
    grant(visit.player, won.itemList);
    visit.reply.add(won);
});

bool takeTurn(Player& player) {
    auto& wheel = player.record<Wheel>();
    // The daily wheel leaves used alone. The recharge is tested first, so without one today
    // isNewDay, the only call here that is handed dailyDraw, is not reached.
    if (wheel.isDaily) return player.record<Till>().rechargedToday() && Calendar::isNewDay(wheel.dailyDraw);
    if (turnsLeft(player) < 1) return false;
    ++wheel.used;
    return true;
}
const Serves rechargeDraw(CG_Turntable_RandomMessage::type, [](Visit& visit) {
    constexpr int32_t SLOTS = 10;  // of the smaller of its two wheels
    if (!takeTurn(visit.player)) return visit.reply.refuse(GC_Turntable_RandomMessage::type, Refusal::NO_TURNS);
    const int32_t slot = drawOf(visit.player, SLOTS);
    const GC_Turntable_RandomMessage won{{slot}, {*firstChargeTurnPlateData().find(slot)}};
    grant(visit.player, won.itemList);
    visit.reply.add(won);
});

}  // namespace
