/*
 * Serves a journey along lines of five points each. Six places offer points: going to one brings
 * an item, and it advances the line if it is the next point due. A finished line leaves a prize to
 * collect, and the next line begins. Refreshing deals new points except for those locked, first
 * for free and then for items or gold. Finds and line prizes wait in the record until they are
 * taken.
 */
#include "net/message/searchTask.h"

#include "../order.h"
#include "base/drawing.h"
#include "data/poker.h"
#include "data/searchTask.h"
#include "feastKit.h"
#include "globals/constObject.h"

namespace {

using Step = CG_Get_DiscoverInfoMessage;
using State = GC_Get_DiscoverInfoMessage;
constexpr int32_t PLACES = 6, POINTS = 5, LINES = 8, FREE_MAPS = 3, MAP_PRICE = 20;

// Matches by item id alone, which suffices because the finds are all of one prize type.
void pile(std::vector<Prize>& heap, const Prize& found) {
    const auto same = std::ranges::find(heap, found.itemId, &Prize::itemId);
    if (same == heap.end())
        heap.push_back(found);
    else
        same->itemNum += found.itemNum;
}

struct SearchTrip {
    static constexpr const char* name = "searchTrip";
    int32_t lineId = 3, refreshes = 0, day = 0;
    std::vector<int32_t> offered, visited;
    std::vector<Prize> finds, linePrizes;

    // Valid while fewer than five points are visited, which goTo() ensures by clearing the list at
    // the fifth.
    int32_t nextPoint() const {
        const auto& line = *searchLineDataList().find(lineId);
        return std::array{line.point1, line.point2, line.point3, line.point4, line.point5}[visited.size()];
    }
    void deal(const std::vector<int32_t>& locked) {
        // 0 marks an emptied place and never counts as locked, so such places get a new point.
        const auto isLocked = [&](int32_t point) { return point && std::ranges::count(locked, point); };
        std::vector<int32_t> pool;
        // Locked points stay out of the pool, so that they are not offered a second time.
        for (const auto& point : searchLineDataInfoList())
            if (!isLocked(point.pointID)) pool.push_back(point.pointID);
        offered.resize(PLACES);
        for (auto& point : offered)
            if (!isLocked(point)) point = takeAny(pool);
    }
    void goTo(int32_t point) {
        // Any point brings an item, also one out of turn: even points give item 7, odd ones item
        // 8.
        pile(finds, {ITEM, 7 + point % 2, 1});
        if (point == nextPoint()) visited.push_back(point);
        if (visited.size() < POINTS) return;
        linePrizes.push_back(searchLineDataList().find(lineId)->items.front());
        lineId = lineId % LINES + 1;
        visited.clear();
    }
    std::vector<Prize> linePrize() const {  // one line at a time, as each brings a turn of the wheel
        return linePrizes.empty() ? linePrizes : std::vector{linePrizes.front()};
    }
    int32_t freeMaps() const { return std::max(0, FREE_MAPS - refreshes); }
    void fields(Fields& f) { f(lineId, refreshes, day, offered, visited, finds, linePrizes); }
};
SearchTrip& tripOf(Player& player) {
    auto& trip = player.record<SearchTrip>();
    if (trip.offered.empty()) trip.deal({});
    // A new day brings back the free maps, while the offer, the line and the prizes stay.
    if (Calendar::isNewDay(trip.day)) trip.refreshes = 0;
    return trip;
}

const Order atTheEnd("searchSteps", [](const Ordered& o) {  // and the next point is on offer
    auto& trip = tripOf(o.player());
    // The next point is asked for anew at each step, as finishing a line changes it.
    for (int32_t i = 0; i < o.number(); ++i) trip.goTo(trip.nextPoint());
    if (!std::ranges::count(trip.offered, trip.nextPoint())) trip.offered.front() = trip.nextPoint();
});

const Serves step(Step::type, [](Visit& visit) {
    const auto asked = visit.asked<Step>();
    auto& trip = tripOf(visit.player);
    if (asked.op == Step::GO) {
        const auto place = std::ranges::find(trip.offered, asked.points.empty() ? 0 : asked.points.front());
        // A request without a point looks for 0 and may find an emptied place, hence the second
        // test.
        if (place == trip.offered.end() || !*place) return Feast::refuse<State>(visit);
        // The place is emptied as he goes, so the same offer cannot be used twice.
        trip.goTo(std::exchange(*place, 0));
    } else if (asked.op == Step::REFRESH) {
        // Tried in this order: a free map, the search items, then 20 gold. The first that works
        // stops the rest from being charged.
        if (!trip.freeMaps() && !pay(visit, Prize{ITEM, ConstObject.searchId, ConstObject.searchCostNum}) &&
            !pay(visit, Feast::gold(MAP_PRICE)))
            return Feast::refuse<State>(visit, Refusal::NO_GOLD);
        ++trip.refreshes;
        trip.deal(asked.locked);
    }
    std::vector<SearchRouteStep> route{{0, trip.lineId}};
    // The newest point goes to the front, numbered by its step: after points a and b the route is
    // 2 for b, 1 for a, and 0 for the line.
    for (const int32_t point : trip.visited) route.insert(route.begin(), {int32_t(route.size()), point});
    visit.reply.add(State{trip.offered, route, trip.freeMaps(), heldOf(visit.player, ITEM, ConstObject.searchId),
                          MAP_PRICE, trip.finds, trip.linePrize()});
});
const Serves take(CG_Get_Visit_RewardMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Get_Visit_RewardMessage>();
    auto& trip = tripOf(visit.player);
    // The finds are taken out all together; a line prize is just copied here and removed below.
    auto prizes = asked.kind == asked.FINDS ? std::exchange(trip.finds, {}) : trip.linePrize();
    if (prizes.empty()) return Feast::refuse<GC_Get_Visit_RewardMessage>(visit);
    GC_Get_Visit_RewardMessage taken{asked.kind};
    if (asked.kind != asked.FINDS) {
        constexpr int32_t BOXES = 8;
        trip.linePrizes.erase(trip.linePrizes.begin());
        // The reply names the box that the extra prize was taken from, so both must use this one
        // roll.
        taken.box = rollBetween(1, BOXES);
        prizes.push_back(*pokerData().find(ConstObject.searchPukeId)->items.find(taken.box));
    }
    give(visit, prizes);
    visit.reply.add(taken);
});

}  // namespace
