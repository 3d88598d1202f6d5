/*
 * Runs the windows of several events, from smashing eggs to a quiz and a search map, against a
 * fake network. Server state is fed in as a message or as the answer to a request, and the checks
 * read the window's texts, buttons and pictures. Several answers do not say what they answer, so
 * the cases keep more than one request open and expect the matching one to be used. The clock
 * stands still unless the client is moved on, which lets the cases tell quick double clicks from
 * deliberate ones.
 */
#include <gmock/gmock.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/userData.h"
#include "net/message/fiveParty.h"
#include "net/message/goldenEgg.h"
#include "net/message/qianXian.h"
#include "net/message/quiz.h"
#include "net/message/searchTask.h"
#include "net/message/sendGifts.h"
#include "net/message/sendWarm.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/common/networkNotices.h"
#include "ui/kit/panel.h"
#include "ui/panel/common/prizeItem.h"

namespace {

using testing::HasSubstr;
using testing::Not;

class EggsAndWishes : public GameDataTest {
protected:
    // The panels can be opened by number once the UI has been set up; the listed events are
    // switched on besides.
    EggsAndWishes() {
        UIManager::init();
        UIManager::initActiveUI({261, 266, 268, 356, 364});
    }
    ~EggsAndWishes() override { UserData = {}; }
    BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    void pass(int milliseconds) {
        for (int now = 0; now < milliseconds; now += 40) client.after(40);
    }
    Client client;
    FakeNetwork network;
};

TEST_F(EggsAndWishes, aSmashRevealsTheNextPrizeInTheEggThatWasAskedFor) {
    auto& window = open(239);
    GC_Egg_InfoMessage state;
    // Egg 4 is open from the start and shows the first prize, 101. Prizes are handed out in list
    // order, whichever egg is smashed.
    for (int32_t index = 1; index <= 4; ++index) state.eggs.push_back({index, {3, 100 + index, 1}, 1, index == 4});
    arrives(state);
    const auto revealed = [&] {
        std::vector<int> codes;
        for (const auto* const cell : allOf<PrizeItem>(window)) codes.push_back(cell->data()->codeId);
        return codes;
    };
    send(CG_Egg_DropMessage{3});
    send(CG_Egg_DropMessage{1});
    // This answers the request for egg 3, which gets the next prize, 102. The cells are read in
    // egg order, so 102 comes before the 101 of egg 4.
    network.reply(0, Reply().id(5401).ints({1000, 0, 0, 0}));
    EXPECT_THAT(revealed(), testing::ElementsAre(102, 101));
    send(CG_Egg_DropMessage{});
    // Index 1 is the request without an egg, as the one for egg 1 is still waiting at 0. It opens
    // the rest: 103 in egg 1 and 104 in egg 2.
    network.reply(1, Reply().id(5401).ints({1000, 0, 0, 0}));
    EXPECT_THAT(revealed(), testing::ElementsAre(103, 104, 102, 101));
}

TEST_F(EggsAndWishes, theLoveTierShownIsTheLastOneMet) {
    readRows("app_actBuySend.csv", {{{0, "1"}, {1, "100"}}, {{0, "2"}, {1, "500"}}, {{0, "3"}, {1, "900"}}});
    auto& window = open(494);
    // At 150 points the text shows the 500 of the second row, while the last button has id 1. At
    // 950 there is no further row, so 900 stays and the button is off.
    arrives(GC_Act_BuySend_OpenPanelMessage{.love = 150, .tiers = {{1, 1}, {2, 0}, {3, 0}}});
    EXPECT_THAT(textsOn(window), HasSubstr("累计爱心值500点"));
    EXPECT_EQ(allOf<Button>(window).back()->id, 1u);
    arrives(GC_Act_BuySend_OpenPanelMessage{.love = 950, .tiers = {{1, 2}, {2, 2}, {3, 2}}});
    EXPECT_THAT(textsOn(window), HasSubstr("累计爱心值900点"));
    EXPECT_FALSE(allOf<Button>(window).back()->enable());
}

TEST_F(EggsAndWishes, thePartyMarksTheTaskThatWasClaimed) {
    readRows("app_anniversaryParty.csv", {{{0, "1"}, {1, "A"}, {2, "5"}}});  // it has no words for the other one
    Client::symbol("fiveParty_taken", 81, 26);
    auto& window = open(483);
    send(CG_Act_Party_OpenPanelMessage{});
    network.reply(0, Reply().id(7051).ints({1000, 2, 1, 5, 1, 2, 9, 1}));
    EXPECT_THAT(textsOn(window), HasSubstr("5/5"));
    send(CG_Act_Party_AwardMessage{2});
    send(CG_Act_Party_AwardMessage{1});
    // The answer holds no task number, so the mark must follow the oldest request, the one for
    // task 2. The mark is known by its width of 81, and a parent with x above 0 tells the second
    // place from the first.
    network.reply(0, Reply().id(7053).ints({1000, 0}));
    std::vector<double> marked;
    for (const auto* const image : allOf<Image>(window))
        if (image->width() == 81) marked.push_back(image->parent()->x);
    EXPECT_THAT(marked, testing::ElementsAre(testing::Gt(0)));
}

TEST_F(EggsAndWishes, wishedGiftsHangByTheirIds) {
    const auto hanging = Client::symbol("wishing_gift", 48, 48);
    auto& window = open(482);
    arrives(GC_Act_SendWarmOpenpanelMessage{.progress = 16, .progressMax = 14});
    EXPECT_THAT(textsOn(window), HasSubstr("14/14"));
    // The list is kept under a name because the iterator found in it is used after the reply. The
    // same images are then checked for their new picture.
    const auto images = allOf<Image>(window);
    const auto first = std::ranges::find(images, true, &Image::handCursor);
    send(CG_Act_SendWarmAddSoceMessage{});
    network.reply(0, Reply().id(7023).ints({1000, 3, 2, 10, 7, 1, 2, 7, 0}));
    EXPECT_NE(first[0]->picture(), hanging);
    EXPECT_EQ(first[1]->picture(), hanging);
}

TEST_F(EggsAndWishes, aQuestionTakesOneAnswerAtATime) {
    auto& window = open(290);
    // The 4 gives the question's number and the 6 left of ten; the 2 gives 20 of 100 points.
    arrives(GC_ANSWER_STARTMessage{"1,2,3,4,5,6,7,8,9,10", 4, 2});
    EXPECT_THAT(textsOn(window), testing::AllOf(HasSubstr("20/100|4:"), testing::EndsWith("6")));
    Button& next = *allOf<Button>(window).back();
    next.clickCallback(next);
    EXPECT_FALSE(next.enable());
    // A refusal gives the button back and leaves question 4 in place.
    network.reply(0, Reply().id(13905).ints({-1}));
    EXPECT_TRUE(next.enable());
    EXPECT_THAT(textsOn(window), HasSubstr("4:"));

    client.click(next);
    network.reply(0, Reply().tell(GC_ANSWER_SBMessage{3}));
    client.click(next);  // the second half of a double click
    EXPECT_TRUE(network.open.empty());
    // After this pause a click counts again, as it no longer belongs to the double click.
    client.after(500);
    showNetworkNotices();
    UserData.uId = Long::of(int64_t{1});
    client.click(next);
    network.answer(0, {.error = "lost"});
    EXPECT_FALSE(next.enable());  // the server may have gone on to the next question
}

TEST_F(EggsAndWishes, sendsOfLoveAreTiersReachedLessTiersUsed) {
    auto& window = open(512);
    // The first tuple spells out the type, so the others can be plain braces. 999 reaches no tier
    // and 1000 the first. At 5000 with 2 used, 1 is left, so three are reached there.
    for (const auto& [score, first, second, sends] :
         {std::tuple(999, 0, 0, "0"), {1000, 0, 0, "1"}, {5000, 2, 0, "1"}, {6000, 2, 2, "0"}}) {
        arrives(GC_Act_BuyGoldContact_OpenPanelMessage{score, first, second, {{1, {}, "<b>A"}, {3, {}, "Other"}}});
        EXPECT_THAT(textsOn(window), HasSubstr(std::string("Lượt gửi còn:|") + sends + "|")) << score;
    }
    // A name is shown as it was typed, markup included, and the entry numbered 3 is left out.
    EXPECT_THAT(textsOn(window), testing::AllOf(HasSubstr("收到<b>A的爱意"), Not(HasSubstr("Other"))));
}

TEST_F(EggsAndWishes, aSearchMapIsPaidForOnceItsPriceHasBeenSeen) {
    readRow("app_locGroup.csv", {{0, "11"}, {13, "3"}});
    readRow("app_locInfo.csv", {{0, "11"}});
    auto& window = open(233);
    network.reply(0, Reply().tell(GC_Get_DiscoverInfoMessage{.offered = {11}, .route = {{0, 3}}, .goldPrice = 20}));
    const auto buttons = allOf<Button>(window);
    client.click(**std::ranges::find(buttons, "Làm Mới", [](const auto* one) { return textsOn(*one); }));
    const auto& ok = *allOf<Button>(*UIManager::getPanelByID(235)).front();  // the point that he needs will go
    // These clicks come 0 and 150 ms after the question appeared and must be ignored. By 650 ms
    // the price has been there long enough, so the next click sends the one request.
    for (const double pause : {150, 500}) {
        client.click(ok);
        client.after(pause);
    }
    EXPECT_TRUE(network.open.empty());
    client.click(ok);
    ASSERT_EQ(network.open.size(), 1u);
}

}  // namespace
