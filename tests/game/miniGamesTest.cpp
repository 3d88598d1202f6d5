/*
 * Drives the windows of the smaller games with made-up server messages, button presses and a clock
 * that the test moves by hand. The fixture starts the panels; a test writes the tables it needs,
 * opens a panel, lets messages arrive and then reads texts, enabled buttons and the types of the
 * requests sent. The longer tests are about a wait or a bout that must go on when its window is
 * closed or an answer is lost, which they see from the repeated requests. A few check table rules
 * alone, without a window.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "data/royalePrizes.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "manager/sendFight.h"
#include "net/message/battleRoyale.h"
#include "net/message/cockFight.h"
#include "net/message/crossCard.h"
#include "net/message/monoPoly.h"
#include "net/message/platformGifts.h"
#include "net/message/pvpFight.h"
#include "net/message/regression.h"
#include "net/message/side.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/common/networkNotices.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/panel/monoPoly/boardRules.h"

namespace {

class MiniGames : public GameDataTest {
protected:
    MiniGames() {
        UIManager::init();
        UIManager::initActiveUI({241, 262, 273, 354});
    }
    const BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    // The ids keep the order of the buttons, and an id on two buttons is listed twice.
    static std::vector<uint32_t> enabled(const Container& within) {  // the ids that are not 0
        std::vector<uint32_t> ids;
        for (const auto* const button : allOf<Button>(within))
            if (button->enable() && button->id) ids.push_back(button->id);
        return ids;
    }
    // Moves the clock in steps of 50 ms and collects the types. Requests that were open before the
    // call are counted too, and so are those that an answer brings about, since the inner loop
    // runs until nothing is open.
    std::vector<int> sentWithin(int milliseconds) {  // each is answered with nothing
        std::vector<int> types;
        for (int now = 0; now < milliseconds; now += 50) {
            client.after(50);
            for (; !network.open.empty(); network.reply(0, Reply())) types.push_back(network.type(0));
        }
        return types;
    }
    Client client;
    FakeNetwork network;
};

TEST_F(MiniGames, theFavourBarFillsFromThresholdToThreshold) {
    std::vector<Cells> rows;
    for (const char* need : {"100", "200", "400", "800", "1600", "1600"}) rows.push_back({{0, "1"}, {1, need}});
    readRows("app_heroFavorBonus.csv", rows);
    // The bar has a foot of 30 at no favour and ends at 295: 5000 lies beyond the last threshold,
    // 1600, and does not push it further.
    for (const auto& [favor, fill] : {std::pair(0, 30), {99, 67}, {100, 63}, {300, 147}, {1599, 294}, {5000, 295}})
        EXPECT_EQ(DiceBoard::favorFill(favor), fill) << favor;
}

TEST_F(MiniGames, aDoubledLandingIsListedTwiceAndMaterialNotAtAll) {
    readRows("app_richmanGame.csv", {{{0, "1"}, {2, "1"}, {3, "1"}, {4, "1"}, {5, "500"}},
                                     {{0, "2"}, {2, "8"}, {3, "3"}, {4, "4"}, {5, "2"}}});
    // "1_" pays row 1 twice and the last "1" pays it once more, which makes three. Row 2 is
    // material, the empty entry is nothing and 77 has no row.
    EXPECT_EQ(DiceBoard::landedRewards("1_,2,,77,1"), std::vector<Prize>(3, {1, 1, 500}));
}

TEST_F(MiniGames, aThrowThatTheBoardKnowsAlreadyIsPaidButNotWalkedAgain) {
    readRows("app_richmanGame.csv", {{{0, "4"}, {2, "1"}, {3, "1"}, {4, "1"}, {5, "500"}},
                                     {{0, "7"}, {2, "1"}, {3, "1"}, {4, "1"}, {5, "900"}}});
    constexpr uint32_t ROLL = 4;
    const auto& board = open(220);
    // The throw starts from 1 and the board is told of 4 before its answer comes. The three steps
    // pay the 500 of row 4, but the position stays 4; the next three then reach row 7 and its 900.
    // Walking the first throw again would have ended elsewhere.
    arrives(GC_MONOPOLY_OPENPANELMessage{.position = 1});
    UserData.silver = 0;
    press(board, ROLL);
    arrives(GC_MONOPOLY_OPENPANELMessage{.position = 4});  // he has closed the board and opened it again
    const auto threeSteps = Reply().id(19103).ints({1000, 3, 0, 0, 0});
    network.reply(0, threeSteps);
    EXPECT_EQ(UserData.silver, 500);
    press(board, ROLL);
    network.reply(0, threeSteps);
    EXPECT_EQ(UserData.silver, 500 + 900);
}

TEST_F(MiniGames, onlyTheWinnerHimselfMayClaimHisGlory) {
    readRows("app_christmas.csv", {{{0, "1"}, {1, "5"}}, {{0, "2"}, {1, "5"}}});
    UserData.uId = Long::of(int64_t{1} << 60);
    // A double has 53 bits, and near 2 to the 60th its neighbours are 256 apart. The ids must
    // therefore be compared as whole numbers.
    const Long stranger = Long::of(UserData.uId.value() + 1);  // the same as a real number
    const auto& glory = open(462);
    const auto claimable = [&](int state, Long uid) {
        SideGlory reply;
        reply.state = state;
        reply.winners = {{"A", 1012, uid}};
        arrives(reply);
        return std::ranges::count_if(allOf<Button>(glory), [](auto* one) { return one->enable(); }) - 1;  // but close
    };
    EXPECT_EQ(claimable(1, UserData.uId), 1);
    EXPECT_EQ(claimable(0, UserData.uId), 0);
    EXPECT_EQ(claimable(1, stranger), 0);
    // The winner's 1012 is shown as m12.
    EXPECT_EQ(textsOn(glory), "荣耀大神:A|荣耀服务器:m12");
}

TEST_F(MiniGames, theGoalsOfAReturnAreReadInTheirOrder) {
    const auto& window = open(479);
    arrives(GC_Act_Back_OpenPanelMessage{{Regression::GOALS, 9}});
    ASSERT_EQ(network.type(0), 7040);
    // After the result comes the count, 1, and then the goal's own numbers. Read in a wrong order,
    // 30 and 50 would not meet as "30/50".
    network.reply(0, Reply().id(7041).ints({1000, 1, /* the goal */ 7, 30, 50, 5418, 0}));
    EXPECT_NE(textsOn(window).find("30/50"), std::string::npos);
}

TEST_F(MiniGames, aCrossCardPlacesItsGiftsByDayAndMilestone) {
    std::vector<Cells> gifts;
    for (const char* slot : {"100", "300", "9999", "10000"}) gifts.push_back({{0, slot}, {1, "1"}});
    readRows("app_crossGift.csv", gifts);
    readRows("app_crosscardGift.csv", gifts);
    const CrossCardRecords ready{{100, 1}, {300, 1}, {9999, 1}, {10000, 1}};

    const auto& fiveDays = open(260);
    // The slot is the day times 100: day 3 offers 300 and not 100, though both are ready. Day 6 is
    // past the five days and offers nothing.
    arrives(GC_FREELY_OPENPANELMessage{.day = 6, .gifts = ready});
    EXPECT_TRUE(enabled(fiveDays).empty());
    arrives(GC_FREELY_OPENPANELMessage{.day = 3, .gifts = ready});
    EXPECT_EQ(enabled(fiveDays), std::vector<uint32_t>{300});

    const auto& daily = open(263);
    arrives(GC_BRANKD_OPENPANELMessage{.gifts = ready});
    // Here 9999 has two buttons, and taking it switches both off. Slot 300 is ready as well but
    // has no button in this window.
    EXPECT_EQ(enabled(daily), (std::vector<uint32_t>{100, 9999, 9999, 10000}));
    arrives(GC_BRANKD_AWARDMessage{1, 9999});
    EXPECT_EQ(enabled(daily), (std::vector<uint32_t>{100, 10000}));
    EXPECT_TRUE(network.open.empty());
    // Unlike the award before, which asked nothing, this one sends a request.
    arrives(GC_BRANKD_AWARDMessage{1, 100});
    EXPECT_EQ(network.type(0), 13590);
}

TEST_F(MiniGames, aLoginGiftReadsItsListByItsMode) {
    struct Case {
        int mode;
        const char* states;
        bool isReady;
    };
    const auto& window = open(148);
    for (const auto& [mode, states, isReady] :
         {Case{0, "501:1,502:2", false}, {0, "7,501:2", true}, {0, "2,2", false}, {1, "2,1", true}, {1, "", false}}) {
        // The mode has to be set before the list arrives, because the same text is read
        // differently. In mode 0 the gift 501 is ready with 2 but not with 1, and a 2 for 502 does
        // not help; a plain list counts in mode 1.
        showIn(148, given(mode));
        arrives(GC_Brush_ListMessage{states});
        EXPECT_EQ(allOf<Button>(window).back()->enable(), isReady) << states;
    }
}

TEST_F(MiniGames, theFirstRowOfItsListGivesARankItsPrize) {
    readRows("app_soldierreward.csv", {{{0, "1"}, {1, "1"}, {2, "1"}, {3, "8"}},
                                       {{0, "2"}, {1, "2"}, {2, "1"}, {3, "3"}},
                                       {{0, "3"}, {1, "7"}, {2, "3"}, {3, "5"}}});
    // Rank 3 fits both 1 to 3 and 3 to 5, and the earlier row wins. Rank 6 would fit 1 to 8, but
    // that row's column 1 puts it in another list.
    EXPECT_EQ(royalePrize(RoyaleList::ranking, 3)->id, 2);
    EXPECT_EQ(royalePrize(RoyaleList::ranking, 5)->id, 3);
    EXPECT_EQ(royalePrize(RoyaleList::ranking, 6), nullptr);
}

TEST_F(MiniGames, aRoyaleMoveIsOpenForEightSecondsAndThenSentByItself) {
    SceneManager::enter(SceneType.EAT_CHICKEN_SCENE);
    const auto mayMove = [] {
        return allOf<Button>(*SceneManager::getGameScene(SceneType.EAT_CHICKEN_SCENE))[0]->enable();
    };
    // The round ends after 11 seconds and the move opens 8 before that, at 3. The checks fall at
    // 2.5, 4.5 and 13.5 seconds: closed, open, and sent once by itself.
    arrives(GC_ROUND_UPDATE_WAITMessage{11'000});
    sentWithin(2500);
    EXPECT_FALSE(mayMove());
    EXPECT_EQ(std::ranges::count(sentWithin(2000), 32605), 0);
    EXPECT_TRUE(mayMove());
    EXPECT_EQ(std::ranges::count(sentWithin(9000), 32605), 1);
    EXPECT_FALSE(mayMove());

    arrives(GC_ROUND_GET_SCOREMessage{.rank = 1});
    // With his rank known he is out of the game, and nothing more may be asked.
    EXPECT_TRUE(sentWithin(3000).empty());
}

TEST_F(MiniGames, whoWaitsForABattleRoyaleKeepsHisPlaceWithoutItsWindow) {
    UIManager::initActiveUI({375});
    open(514);
    UIManager::closePanel(514);
    arrives(GC_ROUND_DO_MATCHMessage{});  // he has closed it at once
    // The repeated request must not depend on the window, which is closed here.
    EXPECT_GT(std::ranges::count(sentWithin(3000), 32585), 0);
    const auto& window = open(514);
    const auto mayBegin = [&] {
        return std::ranges::any_of(allOf<Button>(window), [](const Button* one) {
            return textsOn(*one).find("Đang ghép") != std::string::npos && one->enable();
        });
    };
    EXPECT_FALSE(mayBegin());
    // The button comes back after a minute, so that a player whose wait was lost can begin again.
    sentWithin(60'000);
    EXPECT_TRUE(mayBegin()) << "the server may have forgotten him, or not";
    arrives(GC_PER_ROUNDMessage{"7"});
    EXPECT_EQ(SceneType.curType, SceneType.EAT_CHICKEN_SCENE);
    SceneManager::enter(SceneType.MAIN);
}

TEST_F(MiniGames, aBoutThatIsClosedStillBringsItsPrizeButNotTheRooms) {
    readRows("app_chicken.csv", {{{0, "1"}, {1, "1"}, {2, "2"}, {3, "50"}}});
    UserData.uId = Long::of(int64_t{7});
    open(448);
    arrives(GC_CHICKEN_STARTMessage{{{1, 9, "<b>A"}, {1, 1, "B"}}, 10});
    const auto& bout = *UIManager::getPanelByID(449);
    ASSERT_TRUE(bout.isOpened);
    // Turned on so that the loss below goes through the notices as well; it must not close the
    // bout.
    showNetworkNotices();
    press(bout, 2);
    network.answer(network.open.size() - 1, {.error = "lost"});
    while (!network.open.empty()) network.reply(0, Reply());
    ASSERT_TRUE(bout.isOpened) << "his other items";
    arrives(GC_USER_BUFF_BACKMessage{{{2, "<b>A"}, {4, "B"}}});
    // The name is shown letter for letter, its "<b>" not taken as markup.
    EXPECT_NE(textsOn(bout).find("<b>A掏出"), std::string::npos);

    arrives(GC_CHICKEN_WAR_ENDMessage{});  // not decided yet
    // An end without players is no result, so the game has to ask again.
    EXPECT_EQ(std::ranges::count(sentWithin(1000), 19930), 1);
    arrives(GC_CHICKEN_WAR_ENDMessage{{{"A"}, {"B"}, {"C", UserData.uId, 1}, {"D"}}});
    UIManager::closePanel(449);
    // The prize is due later than these 8.5 seconds. The battle then holds it back, and it opens
    // within a second of the return to the home scene.
    EXPECT_EQ(std::ranges::count(sentWithin(8500), 19935), 0);
    EXPECT_FALSE(UIManager::getPanelByID(20)->isOpened);
    SceneType.curType = SceneType.BATTLE;  // nor does it cover a battle
    sentWithin(1000);
    EXPECT_FALSE(UIManager::getPanelByID(20)->isOpened);
    SceneType.curType = SceneType.MAIN;
    sentWithin(1000);
    EXPECT_TRUE(UIManager::getPanelByID(20)->isOpened);
}

TEST_F(MiniGames, theResultOfABoutOutlastsABrokenLine) {
    open(448);
    arrives(GC_CHICKEN_STARTMessage{{{1, 9, "A"}}, 1});
    for (int second = 0; second < 20; ++second) {
        // For twenty seconds every request is lost; afterwards the result must still be asked for.
        client.after(1000);
        while (!network.open.empty()) network.answer(0, {.error = "lost"});
    }
    EXPECT_GT(std::ranges::count(sentWithin(2000), 19933), 0);
}

TEST_F(MiniGames, aBoutWhoseStartGotLostStillHasItsResult) {
    open(448);
    arrives(GC_CHICKEN_PANLEMessage{.matching = 2});
    // The wait ends without a start message, which is taken as a bout that began unseen, so its
    // result is asked for.
    arrives(GC_CHICKEN_PANLEMessage{});  // he has paid, and waits no longer
    EXPECT_GT(std::ranges::count(sentWithin(15'000), 19933), 0);
}

TEST_F(MiniGames, theEndOfABoutThatHeHasLeftDoesNotEndTheWaitForTheNext) {
    open(448);
    arrives(GC_CHICKEN_STARTMessage{{{1, 9, "A"}}, 10});
    UIManager::closePanel(449);
    open(448);
    arrives(GC_CHICKEN_PANLEMessage{.matching = 2});
    // This result belongs to the bout he left. The wait begun after it must go on asking.
    arrives(GC_CHICKEN_WAR_ENDMessage{{{"A"}, {"B"}, {"C"}, {"D"}}});
    EXPECT_GT(std::ranges::count(sentWithin(2000), 19930), 0);
}

TEST_F(MiniGames, aMatchThatIsFoundWaitsForTheEndOfACockfight) {
    open(448);
    arrives(GC_CHICKEN_STARTMessage{{{1, 9, "A"}}, 10});
    expectFight(FightType::PVP_FUZION);
    arrives(GC_PVP_FightMessage{});
    // The fight is held back while the bout's window is open, and comes within a second of its
    // closing.
    EXPECT_FALSE(isFightOnScreen());
    UIManager::closePanel(449);
    sentWithin(1000);
    EXPECT_TRUE(isFightOnScreen());
}

TEST_F(MiniGames, aBetThatIsOfferedOnceOutlastsTheLossOfAnotherAnswer) {
    UserData.uId = Long::of(int64_t{7});
    const auto& bet = open(431);
    showNetworkNotices();
    // The loss is of a request that has nothing to do with the bet.
    send(Empty<6100>{});
    network.answer(network.open.size() - 1, {.error = "lost"});
    EXPECT_TRUE(bet.isOpened);
}

TEST_F(MiniGames, aRoomIsJoinedOnceTheFormerOneIsLeft) {
    const auto& rooms = open(448);
    arrives(GC_CHICKEN_PANLEMessage{.rooms = {{1, 10, 0}}});
    // The room is listed already, but its button stays off until the answer about leaving has
    // come.
    EXPECT_TRUE(enabled(rooms).empty());
    network.reply(0, Reply().tell(GC_CHICKEN_CANCELMessage{}));
    EXPECT_EQ(enabled(rooms), std::vector{1u});
}

}  // namespace
