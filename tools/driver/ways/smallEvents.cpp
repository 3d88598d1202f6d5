/*
 * Offers ways to small event panels, from exchanges to rankings. Most rows call one link, and a
 * few press on from there to a panel or tab behind it. Where two rows share a panel, the order
 * string or the steps set them apart: both gift rows end on 148, but one of them orders 13 hours
 * and 10 minutes.
 */
#include "manager/link/events.h"
#include "manager/link/social.h"
#include "net/message/side.h"
#include "ways.h"

namespace {

using namespace LinkManager;

void toEventRanking() {  // no screen hands it a list
    std::vector<SideServerRow> ranking;
    // Scores fall by 55 a rank, from 845 at rank 1 to 240 at rank 12, so the list is already
    // sorted. Beyond rank 16 they would drop below zero.
    for (int rank = 1; rank <= 12; ++rank)
        ranking.push_back({rank, 1, "Chư Hầu " + std::to_string(rank), 900 - 55 * rank});
    toChristmasRankPanel(7, ranking);
}

// missedResources ends on 479, the panel it started from, so the number alone does not show that
// its press worked.
const std::vector<Way> rows{
    {.name = "toGambleAllRankPanel",
     .go = [] { toSixYearScoreAPanel(); },
     .panel = 460,
     .steps = {"press sixYearScore_abtn_unselected2", "press \"Các bảng khác\""}},
    {.name = "toGambleServerRankPanel",
     .go = [] { toSixYearScoreAPanel(); },
     .panel = 513,
     .steps = {"press sixYearScore_abtn_unselected1", "press \"Xem tất cả\""}},
    {.name = "toChristmasRankPanel", .go = toEventRanking, .panel = 343},
    {.name = "toGambleGloryPanel",
     .go = [] { toGambleAllRankPanel(); },
     .panel = 462,
     .steps = {"press \"Vinh Diệu\""}},
    {.name = "toRegressionPanel", .go = [] { toRegressionPanel(); }, .panel = 479},
    {.name = "missedResources",
     .go = [] { toRegressionPanel(); },
     .panel = 479,
     .steps = {"press regression_label_3_2"}},
    {.name = "toVerticalPanel", .go = [] { toVerticalPanel(); }, .panel = 260},
    {.name = "toVerticalDailyPanel", .go = [] { toVerticalDailyPanel(); }, .panel = 263},
    {.name = "toGodExchangeGiftPanel", .go = [] { toGodExchangeGiftPanel(); }, .panel = 59},
    {.name = "toSilverExchangePanel", .go = [] { toSilverExchangePanel(); }, .panel = 386},
    {.name = "toDownLoadPanel", .go = [] { toDownLoadPanel(); }, .panel = 248},
    {.name = "desktopClientGift", .go = [] { toDownLoadPanel(); }, .panel = 248, .order = "installed=1"},
    {.name = "toAprilGiftPanel", .go = toAprilGiftPanel, .panel = 148},
    {.name = "toTimeLimitGiftPanel", .go = toTimeLimitGiftPanel, .panel = 148, .order = "hours=13&minutes=10"},
    {.name = "toExtensionPanel", .go = [] { toExtensionPanel(); }, .panel = 380},
    {.name = "toWeiboPanel", .go = [] { toWeiboPanel(); }, .panel = 186},
};
const Ways ways{"smallEvents", rows};

}  // namespace
