/*
 * Checks calculations and message layouts that need no running game: literals go in and the result
 * is compared. The message tests hand readFrom a flat list of numbers in the order of the wire, so
 * a field read too early, too late or in the wrong width shifts those behind it and fails the
 * comparison.
 */
#include <gtest/gtest.h>

#include "net/message/budokai.h"
#include "net/message/finalPvP.h"
#include "net/message/kingdom.h"
#include "net/message/scoreRace.h"
#include "numbers.h"
#include "ui/panel/discount/packPrices.h"
#include "ui/panel/notice/noticeMarkup.h"
#include "ui/panel/pointsShop/pointsOffer.h"
#include "ui/panel/rank/serverLabel.h"
#include "ui/scene/budokai/budokaiManager.h"

namespace {

TEST(BanAndPick, theTurnsFillEverySlotOfBothSidesInOrder) {
    for (const bool left : {true, false}) {
        std::map<int, size_t> filled;
        std::vector<int> skillTypes;
        for (int number = 0; number < 700; ++number) {
            const auto step = BudokaiStep::of(number);
            if (!step.isTurnOf(left)) continue;
            // filled holds the slots taken so far in a phase, starting at 0, so a turn has to
            // begin exactly where this side's previous one ended, without gap or overlap.
            EXPECT_EQ(step.firstSlot, filled[step.phase()]) << number;
            filled[step.phase()] += step.slots;
            if (step.skillType) skillTypes.push_back(step.skillType);
        }
        // Comparing the whole map also rules out a turn in any other phase.
        EXPECT_EQ(filled, (std::map<int, size_t>{{2, 3}, {3, 5}, {4, 3}, {5, 2}}));
        EXPECT_EQ(skillTypes, left ? std::vector({2, 3}) : std::vector({3, 2}));
    }
}

TEST(TournamentReplies, areReadInTheServersOrder) {
    const auto ban = readFrom<GC_InteractiveArena_Hero_DisableMessage>({0, 9, 1420, 202});
    EXPECT_EQ(std::tuple(ban.uid.value(), ban.codes, ban.curStep), std::tuple(9, 1420, 202));
    const auto info =
        readFrom<GC_UltTounament_InfoMessage>({1, 12, 340, -1, 0, 3000, 1, 4, 2, 1, 7, 1, 3, 15, 1, 2, 0});
    EXPECT_EQ(std::tuple(info.matchStatus, info.hasFightNum, info.myScore, info.rewardStatus, info.rewardTime.value()),
              std::tuple(1, 12, 340, -1, 3000));
    EXPECT_EQ(std::tuple(info.lineUp.at(0).heroCode, info.banners.at(0), info.skills.at(0).skillCode,
                         info.leaders.at(0).rank),
              std::tuple(4, 7, 15, 2));
    const auto ranks = readFrom<GC_UltTounament_ScoreRankInfoMessage>({5, 340, 1, 2, 0, 900});
    EXPECT_EQ(std::tuple(ranks.myRankIndex, ranks.myScore, ranks.rewardList.at(0).score), std::tuple(5, 340, 900));
}

TEST(EventReplies, areReadInTheServersOrder) {
    const auto court = readFrom<GC_Act_Internal_OpenPanelMessage>({1, 2, 3, 0, 4, 0, 5, 0, 6, 0, 7});
    EXPECT_EQ(std::tuple(court.task.status, court.task.groupID, court.task.taskID), std::tuple(1, 2, 3));
    EXPECT_EQ(std::tuple(court.beginTime.value(), court.buyStartTime.value(), court.cdTime.value()),
              std::tuple(4, 5, 7));
    const auto race =
        readFrom<GC_Act_AnminAllSerever_LocalServerRankMessage>({0, 1, 0, 2, 0, 3, 0, 4, 0, 5, 6, 7, 1, 8, 0, 9});
    EXPECT_EQ(std::tuple(race.countdown.value(), race.awardBeginTime.value(), race.status, race.ownScore,
                         race.list.at(0).score),
              std::tuple(1, 4, 6, 7, 9));
}

TEST(Notices, aWebEditorsMarkupBecomesThatOfAField) {
    EXPECT_EQ(
        noticeMarkup(R"(<span style="color:#f00;"><strong>a</strong></span><span style="font-size:14px">b</span>)"),
        R"(<font color="#f00;"><b>a</b></font><font size="14px">b</font>)");
}

TEST(Leaderboards, mergedServersCountFromAThousandOn) {
    // 1000 itself still counts as an ordinary server. Above it the remainder by 1000 is shown,
    // which is why 2000 gives m0.
    for (const auto& [server, label] : {std::pair{7, "s7"}, {1000, "s1000"}, {1001, "m1"}, {2000, "m0"}})
        EXPECT_EQ(serverLabel(server), label);
}

TEST(SmallShops, pointsAndLimitCapAnExchange) {
    struct Case {
        int price, limit, exchanged, points, most;
    };
    // The smallest bound wins: 250 points pay for 2 although 5 - 1 = 4 are still allowed. A limit
    // of 0 means no limit, so 5000 affordable ones stop at 999, and a price of 0 must not be
    // divided by, which leaves 3 - 1 = 2.
    for (const Case& one :
         {Case{100, 5, 1, 250, 2}, {100, 5, 5, 900, 0}, {100, 5, 0, 99, 0}, {1, 0, 7, 5000, 999}, {0, 3, 1, 0, 2}}) {
        PointsOffer offer{{}, one.exchanged, one.points};
        offer.row.needScore = one.price;
        offer.row.maxNum = one.limit;
        EXPECT_EQ(offer.most(), one.most) << one.points;
    }
}

TEST(SmallShops, aBoxCostsWhatItsPlaceAmongThePurchasesSays) {
    const std::vector percents{90, 85};
    EXPECT_EQ(PackPrices::ofBox(99, percents, 0, {}), 89);
    EXPECT_EQ(PackPrices::ofBox(600, percents, 1, {}), 480);
    // Index 1 picks the second percentage: 600 * 85 / 100 = 510. Index 2 in the next check lies
    // past the end of the list and costs the full price.
    EXPECT_EQ(PackPrices::ofBox(600, percents, 2, 1), 510);
    EXPECT_EQ(PackPrices::ofBox(600, percents, 3, 2), 600);
}

TEST(SmallShops, theFullPriceHasNoNoiseAndSurvivesAMissingDiscount) {
    EXPECT_EQ(PackPrices::beforeDiscount(110, 50), "220");
    EXPECT_EQ(PackPrices::beforeDiscount(50, 80), "62.5");
    // Without a discount the price stands for itself, as 0 cannot be divided by.
    EXPECT_EQ(PackPrices::beforeDiscount(50, 0), "50");
}

}  // namespace
