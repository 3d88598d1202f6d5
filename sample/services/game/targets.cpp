// The activities of the reach-a-target window.
#include "calendar.h"
#include "data/hero.h"
#include "heroes.h"
#include "lord.h"
#include "lordEstate.h"
#include "mailBox.h"
#include "net/message/dabiao.h"
#include "till.h"

namespace {

using Info = GC_DaBiaoInfo_ListMessage;

// One activity. A target's aid is its place in needs, counted from 1, and `reached` measures the
// player against them all. The default measure is 0, for activities without targets.
struct Targets {
    int32_t actId, kind;
    std::vector<int32_t> needs{};
    int32_t (*reached)(Player&) = [](Player&) { return 0; };
};
int32_t level(Player& player) { return player.record<Lord>().level; }
int32_t recharged(Player& player) { return player.record<Till>().recharged; }
// Counts each hero owned, so two of the same kind count twice. A hero without a row in the table
// is passed over.
int32_t firstRateHeroes(Player& player) {
    return int32_t(std::ranges::count_if(player.record<Heroes>().all, [](const Heroes::Hero& hero) {
        const auto* const row = heroData().find(Heroes::tableCode(hero.heroCode));
        return row && row->grade >= HeroGrade::FIRST_RATE;
    }));
}

struct TargetDays {  // the activities began the day before the player first looks
    static constexpr const char* name = "targetDays";
    int32_t firstDay = Calendar::today() - 1;
    void fields(Fields& f) { f(firstDay); }
};
// On the day of the first look this is already 2, and 3 on the next. Of the targets 1, 3 and 7 the
// first is thus reached at once.
int32_t daysGone(Player& player) { return Calendar::today() - player.record<TargetDays>().firstDay + 1; }
int32_t rechargedToday(Player& player) { return player.record<Till>().rechargedToday(); }
// The order here is that of the list sent to the player. Claims are remembered by actId and the
// place in needs, so putting a new need before others would shift what players have already taken.
const Targets ALL[]{
    {TargetActivity::RECHARGE_AND_HIRE, Info::PICTURE},
    {TargetActivity::HEROES, Info::TARGETS, {1, 2, 3}, firstRateHeroes},
    {TargetActivity::WAVES,
     Info::TARGETS,
     {100, 500, 1000, 2000},
     [](Player& player) { return player.record<Lord>().maxWave; }},
    {TargetActivity::RECHARGE, Info::TARGETS, {100, 300, 500, 1000, 3000, 5000}, recharged},
    {TargetActivity::LEVELS, Info::TARGETS, {1, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100}, level},
    {TargetActivity::GAMBLE_PICTURE, Info::PICTURE},
    {201, Info::EVERY_PRIZE, {30, 60, 90, 150}, level},
    {202, Info::SPENDING, {100, 500, 2000}, [](Player& player) { return player.record<Till>().spent; }},
    {203, Info::DAYS, {1, 3, 7}, daysGone},
    {TargetActivity::LORD, Info::LORD, {1, 3, 5, 7}, lordGrade},
    {TargetActivity::LADDER, Info::LADDER},
    {TargetActivity::EVERY_DAY, 0, {10, 100, 500}, rechargedToday},
};

// An unknown id gets an empty row without needs, so its callers find no targets and nothing to
// claim. The row is static because a reference to it is returned.
const Targets& targetsOf(int32_t actId) {
    static const Targets none{};
    const auto* const found = std::ranges::find(ALL, actId, &Targets::actId);
    return found == std::end(ALL) ? none : *found;
}
// This type is also half of the key under which a claim is remembered, so listing and claiming
// must both get it from here.
int replyOf(int32_t actId) {
    if (actId == TargetActivity::LORD) return GC_ImproveAct_AwardMessage::type;
    return actId == TargetActivity::EVERY_DAY ? GC_Act_HappyEveryDay_AwardMessage::type
                                              : GC_DaBiaoInfo_RewardMessage::type;
}

// Target 2 of activity 201 becomes 20102, which leaves room for 99 targets. The daily activity
// puts the day in place of its id, so the same target can be claimed again tomorrow. Its own reply
// type keeps such numbers apart from those of the other activities.
int32_t rewardOf(int32_t actId, int32_t aid) {
    return (actId == TargetActivity::EVERY_DAY ? Calendar::today() : actId) * 100 + aid;
}

// Works out every target's state from the player's present progress and his claims; nothing is
// stored here. The gifts go up with the aid and stop at the fourth: aid 3 gives 14003, aid 11
// gives 14004.
std::vector<ReachRow> rowsOf(Player& player, int32_t actId) {
    constexpr int32_t LEAST_GIFT = 14001, GREATEST_GIFT = 14004;
    const Targets& targets = targetsOf(actId);
    std::vector<ReachRow> rows;
    for (int32_t aid = 1; const int32_t need : targets.needs) {
        const int32_t state =
            player.record<Claims>().state(replyOf(actId), rewardOf(actId, aid), targets.reached(player) >= need);
        rows.push_back({aid, std::min(LEAST_GIFT + aid - 1, GREATEST_GIFT), need, ReachRow::NOT_YET + state});
        ++aid;
    }
    return rows;
}
// Used by all three reward requests, so a target of the lord's activity has the same key whichever
// window asks for it. An aid that is not there goes to claim() as not reached, with gift 0. A row
// already taken is left for claim() to judge.
bool take(Visit& visit, int32_t actId, int32_t aid) {
    const auto rows = rowsOf(visit.player, actId);
    const auto row = std::ranges::find(rows, aid, &ReachRow::aid);
    const bool isThere = row != rows.end();
    return claim(visit, replyOf(actId), rewardOf(actId, aid), isThere && row->state != ReachRow::NOT_YET,
                 giftContents(isThere ? row->gid : 0));
}

const Serves list(CG_DaBiaoListMessage::type, [](Visit& visit) {
    GC_DaBiaoListMessage list;
    // An activity is marked when at least one of its targets is reached and not yet taken.
    for (const Targets& targets : ALL)
        list.activities.push_back({targets.actId, std::ranges::count(rowsOf(visit.player, targets.actId),
                                                                     ReachRow::READY, &ReachRow::state) > 0});
    visit.reply.add(list);
});

const Serves info(CG_DaBiaoInfo_ListMessage::type, [](Visit& visit) {
    const int32_t actId = visit.asked<CG_DaBiaoInfo_ListMessage>().actId;
    const Targets& targets = targetsOf(actId);
    const std::string dates = Calendar::firstDay() + ";" + Calendar::lastDay();
    // An unknown actId is answered too, with no rows, progress 0 and kind 0.
    visit.reply.add(Info{rowsOf(visit.player, actId), actId == TargetActivity::HEROES ? dates : "Hoạt động trong tuần",
                         actId, targets.reached(visit.player), targets.kind, Calendar::secondsTo(Calendar::end()),
                         targets.kind == Info::EVERY_PRIZE
                             ? "Mốc tính theo cấp Chúa Công. Mỗi mốc chỉ nhận được một lần."
                             : "Mỗi mốc chỉ nhận được một lần."});
});
const Serves reward(CG_DaBiaoInfo_RewardMessage::type, [](Visit& visit) {
    const auto [actId, aid] = visit.asked<CG_DaBiaoInfo_RewardMessage>();
    if (take(visit, actId, aid))
        visit.reply.add(GC_DaBiaoInfo_RewardMessage{actId, aid, ReachRow::TAKEN, targetsOf(actId).kind});
});

const Serves lord(CG_ImproveAct_InfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_ImproveAct_InfoMessage{visit.asked<CG_ImproveAct_InfoMessage>().kind,
                                              rowsOf(visit.player, TargetActivity::LORD)});
});
const Serves lordReward(CG_ImproveAct_AwardMessage::type, [](Visit& visit) {
    const auto [kind, aid] = visit.asked<CG_ImproveAct_AwardMessage>();
    if (take(visit, TargetActivity::LORD, aid)) visit.reply.add(GC_ImproveAct_AwardMessage{kind, aid});
});

const Serves everyDay(CG_Act_HappyEveryDayMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Act_HappyEveryDayMessage{daysGone(visit.player), rechargedToday(visit.player),
                                                rowsOf(visit.player, TargetActivity::EVERY_DAY)});
});
const Perishable ofTheDay("Mục Tiêu", [](Player& player) {
    std::vector<Prize> left;
    // Only READY rows count: what was taken has been paid already, and what was not reached was
    // never earned. The rows are those of the current day, as rewardOf has the day in its key.
    for (const auto& row : rowsOf(player, TargetActivity::EVERY_DAY))
        if (row.state == ReachRow::READY)
            for (const Prize& thing : giftContents(row.gid)) left.push_back(thing);
    return left;
});
const Serves everyDayReward(CG_Act_HappyEveryDay_AwardMessage::type, [](Visit& visit) {
    if (take(visit, TargetActivity::EVERY_DAY, visit.asked<CG_Act_HappyEveryDay_AwardMessage>().aid))
        visit.reply.add(GC_Act_HappyEveryDay_AwardMessage{});
});

}  // namespace
