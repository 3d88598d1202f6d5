/*
 * Counts what a player does in a day, turns finished tasks into points and points into reward
 * boxes. Certain requests add a deed to his record; a task compares the number of such deeds with
 * its goal, and taking its reward adds its score to both the day's and the week's points, which
 * open the boxes. All access goes through livenessOf, which first brings the record up to today.
 * Rewards earned but not fetched are listed by the two Perishable entries.
 */
#include "net/message/liveness.h"

#include "../onGranted.h"
#include "../order.h"
#include "activities.h"
#include "calendar.h"
#include "data/liveness.h"
#include "globals/constantType.h"
#include "lord.h"
#include "mailBox.h"
#include "net/message/arena.h"
#include "net/message/gamble.h"
#include "net/message/pub.h"
#include "net/message/specialCopy.h"
#include "net/message/warEnd.h"
#include "refusals.h"
#include "stock.h"

namespace {

using Asked = CG_Act_Zh_GetRewardMessage;
enum Deed { LOGIN = 1, ARENA, HIRE, GAMBLE, CAMPAIGN, SPECIAL_COPY = 8, TAVERN, TAX = 11 };  // the types of the tasks

struct Liveness {
    static constexpr const char* name = "liveness";
    int32_t day = 0, dayPoints = 0, weekPoints = 0;
    // A deed is entered again each time it is done, since progress is the number of its entries.
    // The other three lists hold the ids of rewards already taken.
    std::vector<int32_t> deeds, tasks, dayBoxes, weekBoxes;  // done, and taken
    void fields(Fields& f) { f(day, dayPoints, weekPoints, deeds, tasks, dayBoxes, weekBoxes); }
};

// Must come before any reading or writing of the record, as a stale one still holds an earlier
// day's deeds and points.
Liveness& livenessOf(Player& player) {
    auto& own = player.record<Liveness>();
    if (own.day == Calendar::today()) return own;
    // A new week clears everything. A new day within the same week keeps only the week's points
    // and week boxes, which the next line carries over; the day then starts with LOGIN already
    // done.
    if (Calendar::weekOf(own.day) != Calendar::weekOf(Calendar::today())) own = {};
    own = {Calendar::today(), 0, own.weekPoints, {LOGIN}, {}, {}, own.weekBoxes};
    return own;
}

// Builds the hook that enters one deed for one kind of request; going through livenessOf puts the
// first deed of a morning on the new day.
OnGranted counts(int request, Deed deed) {
    return {request, [deed](Player& player) { livenessOf(player).deeds.push_back(deed); }};
}
const OnGranted deeds[]{counts(CG_ARENA_FightMessage::type, ARENA),
                        counts(CG_Pub_RecruitmentMessage::type, HIRE),
                        counts(CG_TurnMessage::type, GAMBLE),
                        counts(CGWarEndMessage::type, CAMPAIGN),
                        counts(CG_SpecialCopyStartMessage::type, SPECIAL_COPY),
                        counts(CG_Pub_RefreshMessage::type, TAVERN),
                        counts(24002, TAX)};

LivenessTaskBean stateOf(const Liveness& own, const LivenessTemplateData& task) {
    // Capped at the goal, so the comparison below can test for equality: five deeds for a goal of
    // 3 give 3 and READY.
    const int32_t done = std::min(int32_t(std::ranges::count(own.deeds, task.type)), task.num);
    if (std::ranges::count(own.tasks, task.id)) return {task.id, done, LivenessTaskBean::TAKEN};
    return {task.id, done, done == task.num ? LivenessTaskBean::READY : LivenessTaskBean::RUNNING};
}
LivenessBoxBean stateOf(const Liveness& own, const LivenessRewardTemplateData& box) {
    const bool isOfDay = box.type == Asked::DAY_BOX;
    if (std::ranges::count(isOfDay ? own.dayBoxes : own.weekBoxes, box.id)) return {box.id, ClaimState::TAKEN};
    // Points are a threshold and are not spent, so one total can open several boxes. The
    // comparison itself becomes the claim state, true meaning ready.
    return {box.id, (isOfDay ? own.dayPoints : own.weekPoints) >= box.score};
}

const Serves state(CG_Act_Zh_OpenPanelMessage::type, [](Visit& visit) {
    const auto& own = livenessOf(visit.player);
    GC_Act_Zh_OpenPanelMessage reply{own.dayPoints, own.weekPoints};
    for (const auto& box : livenessRewardData()) reply.boxes.push_back(stateOf(own, box));
    // The arena task is left out of the panel until his highest wave reaches ARENA_WAVE.
    const bool hasArena = visit.player.record<Lord>().maxWave >= ConstantType.ARENA_WAVE;
    for (const auto& task : livenessData())
        if (task.type != ARENA || hasArena) reply.tasks.push_back(stateOf(own, task));
    visit.reply.add(reply);
});

Prize one(const Prize& thing) {  // the tables tell no count
    constexpr int32_t DOUBLE_LIVENESS = 384;
    // The doubling is decided when the reward is handed out or listed, not when it was earned.
    return {thing.itemType, thing.itemId, Activities::isOpen(DOUBLE_LIVENESS) ? 2 : 1};
}

// Lists without marking anything as taken. livenessOf clears the day's lists once the day has
// turned, so a later call no longer finds that day's boxes.
std::vector<Prize> boxesLeft(Player& player, int32_t type) {
    std::vector<Prize> left;
    for (const auto& box : livenessRewardData())
        if (box.type == type && stateOf(livenessOf(player), box).rewardState.isReady()) left.push_back(one(box.item));
    return left;
}
const Perishable ofTheDay("Năng Động", [](Player& player) {
    auto left = boxesLeft(player, Asked::DAY_BOX);
    // LOGIN is skipped because livenessOf enters that deed itself whenever it opens a new day. The
    // points of the tasks listed here are not added, so they open no further boxes.
    for (const auto& task : livenessData())
        if (task.type != LOGIN && stateOf(livenessOf(player), task).taskState == LivenessTaskBean::READY)
            left.push_back(one(task.item));
    return left;
});
const Perishable ofTheWeek(
    "Năng Động", [](Player& player) { return boxesLeft(player, Asked::WEEK_BOX); },
    [](Player&) { return Calendar::weekOf(Calendar::today()) * 7 + 3; });

// Returns the prize from the table, or null if the task is unknown, unfinished or already taken;
// nothing is changed in that case.
const Prize* takeTask(Liveness& own, int32_t id) {
    const auto* const task = livenessData().find(id);
    if (!task || stateOf(own, *task).taskState != LivenessTaskBean::READY) return nullptr;
    own.tasks.push_back(id);
    own.dayPoints += task->score;
    own.weekPoints += task->score;
    return &task->item;
}
const Prize* takeBox(Liveness& own, const Asked& asked) {
    const auto* const box = livenessRewardData().find(asked.id);
    // The kind asked for must match the box's own type, because it selects the list in which the
    // box is marked as taken.
    if (!box || box->type != asked.kind || stateOf(own, *box).rewardState != ClaimState::READY) return nullptr;
    (asked.kind == Asked::DAY_BOX ? own.dayBoxes : own.weekBoxes).push_back(asked.id);
    return &box->item;
}

const Serves reward(Asked::type, [](Visit& visit) {
    const auto asked = visit.asked<Asked>();
    auto& own = livenessOf(visit.player);
    // Both functions mark the reward as taken before it is given, so asking again is refused.
    const Prize* const prize = asked.kind == Asked::TASK ? takeTask(own, asked.id) : takeBox(own, asked);
    if (!prize) return visit.reply.refuse(GC_Act_Zh_GetRewardMessage::type, Refusal::NOT_REACHED);
    visit.reply.add(GC_Act_Zh_GetRewardMessage{asked.kind, asked.id});
    give(visit, {one(*prize)});
});

const Order points("liveness", [](const Ordered& o) {  // of the day, and of the week
    // Bringing the record up to today first keeps the next call on the same day from wiping the
    // points set here. The day's number comes first, then the week's.
    auto& own = livenessOf(o.player());
    own.dayPoints = o.numbers().at(0);
    own.weekPoints = o.numbers().at(1);
});

}  // namespace
