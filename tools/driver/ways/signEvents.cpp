/*
 * Offers ways to sign-in, reward and festival panels, with the panel number each should end on.
 * Plain rows wrap a link in a lambda, while the festival rows come from a helper that takes the
 * number from the link itself. The three rows for panel 368 make the same call and differ in pf
 * alone.
 */
#include "manager/link/daily.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// The panel number is read at once, while rows is being built, but the link is called only when go
// runs. The lambda holds it by reference, so pass a link that outlives the row, never a temporary.
Way festivalGift(const char* name, const Link& link) {
    return {.name = name, .go = [&link] { link(); }, .panel = int(link.panel)};
}

const std::vector<Way> rows{
    {.name = "tonewDaysignPanel",
     .go = [] { tonewDaysignPanel(); },
     .panel = 344,
     .excuses = {{"gold for CG_SignAct_Operate", "its price stands on a picture"}}},
    festivalGift("toChristmasPanel", toChristmasPanel),
    festivalGift("toLoveDayPanel", toLoveDayPanel),
    festivalGift("toTeacherDayPanel", toTeacherDayPanel),
    festivalGift("toMidAutumnGiftPanel", toMidAutumnGiftPanel),
    festivalGift("toYuanXiaoDayPanel", toYuanXiaoDayPanel),
    festivalGift("toBackGiftPanel", toBackGiftPanel),
    festivalGift("toThankDayPanel", toThankDayPanel),
    festivalGift("toChristmasGiftPanel", toChristmasGiftPanel),
    festivalGift("toYuandanDayPanel", toYuandanDayPanel),
    {.name = "toDailyRewardPanel", .go = [] { toDailyRewardPanel(); }, .panel = 368},
    {.name = "dailyRewardInGameHall", .go = [] { toDailyRewardPanel(); }, .panel = 368, .pf = "qqgame"},
    {.name = "dailyRewardOnQzone", .go = [] { toDailyRewardPanel(); }, .panel = 368, .pf = "qzone"},
    {.name = "tomammonSignPanel", .go = [] { tomammonSignPanel(); }, .panel = 355},
    {.name = "tomammonResignPanel",
     .go = [] { tomammonResignPanel(); },
     .panel = 356,
     .excuses = {{"FastBattle_", "one day was missed, so the count has no room"}}},
    {.name = "toSMSignPanel", .go = [] { toSMSignPanel(); }, .panel = 252},
    {.name = "toQQNationalDayPanel", .go = [] { toQQNationalDayPanel(); }, .panel = 120},
    {.name = "toActivityUnionLoginPanel", .go = [] { toActivityUnionLoginPanel(); }, .panel = 117},
    {.name = "toTaskActivePanel", .go = [] { toTaskActivePanel(); }, .panel = 96},
};
const Ways ways{"signEvents", rows};

}  // namespace
