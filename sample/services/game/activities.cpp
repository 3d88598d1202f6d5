/*
 * Decides which activities run and how long each has left, and tells the client. `usualTimes`
 * builds the standing list, orders write deviations into the `Schedule` record of the world, and
 * `timesLeft` merges the two anew at each call. Both the list for the client and `isOpen` read
 * that result, so an order takes effect at once for both. A second service recommends one feature
 * for each hour.
 */
#include "activities.h"

#include <array>
#include <set>

#include "../game.h"
#include "../order.h"
#include "base/clock.h"
#include "base/number.h"
#include "comeback.h"
#include "lord.h"
#include "net/message/activityList.h"
#include "net/message/coupon.h"
#include "net/message/randomAct.h"
#include "till.h"

namespace {

constexpr int64_t HOUR = 3'600'000, WEEK = 7 * 24 * HOUR;

std::set<int32_t>& declared() {  // filled by static objects of other files
    static std::set<int32_t> all{27, 29, 999};
    return all;
}

// Where the list has been ordered to differ from the usual one.
struct Schedule {
    static constexpr const char* name = "activities";
    struct Entry {
        int32_t id = 0;
        Long end{};  // 0: closed
        void fields(Fields& f) { f(id, end); }
    };
    bool isWhole = false;  // nothing runs but these
    // Applied in the order they were given, so for the same id the latest order wins.
    std::vector<Entry> entries;
    void fields(Fields& f) { f(isWhole, entries); }
};

std::map<int32_t, int64_t> usualTimes() {
    constexpr int32_t FIRST = 100, LAST = 500;
    constexpr int32_t NOT_IN_THE_CLIENT[]{258, 270, 295, 301, 331, 347, 365, 379, 398};
    constexpr int32_t SHOWN[]{101, 230, 232, 238, 240, 242, 261, 268, 272, 288, 309, 315, 341, 343, 353, 385, 400};
    std::map<int32_t, int64_t> left;
    // Everything starts with no time left, which means running without an icon.
    for (int32_t id = FIRST; id <= LAST; ++id) left[id] = 0;
    for (const int32_t id : declared()) left[id] = 0;
    // Ids divisible by five get an hour, the others a week: 230 an hour, 232 a week. The span is
    // given afresh at each call, so it does not run down.
    for (const int32_t id : SHOWN) left[id] = id % 5 ? WEEK : HOUR;
    // Comes last, so that these stay out even if another list names them.
    for (const int32_t id : NOT_IN_THE_CLIENT) left.erase(id);
    return left;
}

std::map<int32_t, int64_t> timesLeft() {  // of all that run; 0 shows no icon
    const auto& schedule = World.record<Schedule>();
    auto left = schedule.isWhole ? std::map<int32_t, int64_t>() : usualTimes();
    // A closed entry ends at 0 and so is always past. An expired one also removes the usual
    // activity: after `open=268&seconds=60`, 268 is gone when the minute is over.
    for (const auto& [id, end] : schedule.entries)
        if (end.value() > epochMilliseconds())
            left[id] = end.value() - epochMilliseconds();
        else
            left.erase(id);
    return left;
}

void schedule(const Ordered& ordered, int64_t end) {
    for (const int32_t id : ordered.numbers()) World.record<Schedule>().entries.push_back({id, Long::of(end)});
}
void open(const Ordered& ordered) {
    const int64_t seconds = toInt(ordered.beside("seconds"));
    // Without `seconds` an activity stays open for four weeks.
    schedule(ordered, epochMilliseconds() + (seconds ? seconds * 1000 : 4 * WEEK));
}
void openOnly(const Ordered& ordered) {
    // Replacing the record drops all earlier entries, so it must happen before `open` adds the new
    // ones.
    World.record<Schedule>() = {.isWhole = true, .entries = {}};
    open(ordered);
}
const Order orders[]{{"activities", openOnly}, {"open", open}, {"close", [](const Ordered& o) { schedule(o, 0); }}};

const Serves list(CG_Get_Act_Type_ListMessage::type, [](Visit& visit) {
    constexpr int32_t OPEN_TO_ALL = 1, COUPON = 998;  // it greets him at each login, until he has bought the gift
    auto listed = timesLeft();
    // `listed` is this visit's own copy, so the coupon disappears for this player alone.
    if (visit.player.record<Claims>().has(GC_Buy_Coupon_InfoMessage::type, 1)) listed.erase(COUPON);
    GC_Get_Act_Type_ListMessage reply;
    for (const auto& [id, left] : listed) reply.activities.push_back({id, OPEN_TO_ALL, Long::of(left)});
    visit.reply.add(reply);
    offerComebackGift(visit);
});

// Each hour recommends another feature that is open to the player. For the five elements that is the way in.
const Serves bonus(CG_RandomAct_InfoMessage::type, [](Visit& visit) {
    // Each entry is the wave a player must have reached; its index plus one is the number sent to
    // the client.
    constexpr std::array<int32_t, 7> FROM_WAVE{0, 602, 802, 303, 0, 0, 0};  // tax, horses, race, elements ...
    const int64_t now = epochMilliseconds();
    // The hour picks a start and locked features are passed over. From index 1 with wave 400, 602
    // and 802 are too high and 303 fits, so 4 is sent. The loop needs at least one entry of 0 to
    // end for a beginner.
    size_t feature = size_t(now / HOUR) % FROM_WAVE.size();
    while (FROM_WAVE[feature] > visit.player.record<Lord>().maxWave) feature = (feature + 1) % FROM_WAVE.size();
    // Seconds to the next full hour, with one added because the division rounds down: half a
    // second before the hour gives 1, not 0.
    visit.reply.add(GC_RandomAct_InfoMessage{int32_t(feature) + 1, int32_t((HOUR - now % HOUR) / 1000) + 1});
});

}  // namespace

Activities::Activities(std::initializer_list<int32_t> ids) { declared().insert(ids); }

// Asks for presence, not for time: an activity with 0 left is open, merely without an icon.
bool Activities::isOpen(int32_t id) { return timesLeft().contains(id); }
