/*
 * Opens the panels for payments, offers and gifts by number, feeds them server messages, presses
 * their buttons and checks the texts, the enabled buttons and the requests that go out. Requests
 * wait in network.open, where last() reads the newest and network.reply() answers one by its
 * place. Table rows and globals such as UserData have to be set before the panel that reads them
 * is shown.
 */
#include "net/message/recharge.h"

#include <gmock/gmock.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/userData.h"
#include "net/message/banks.h"
#include "net/message/consume.h"
#include "net/message/limitedBuy.h"
#include "net/message/nowMoney.h"
#include "net/message/shop.h"
#include "net/message/side.h"
#include "net/message/task.h"
#include "net/occasion.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "ui/kit/shows.h"
#include "ui/panel/goldComing/numScrollCanva.h"

namespace {

using testing::HasSubstr;

class Recharge : public GameDataTest {
protected:
    // Client and network are declared below but built before this body runs, so both exist by the
    // time the UI is set up.
    Recharge() {
        UIManager::init();
        UIManager::initActiveUI({267, 298, 332, 334, 352, 363});
    }
    // The reference points at the panel held by UIManager, so tests can keep it and watch it
    // change as further messages arrive.
    BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    // Needs at least one open request. It leaves that request open, so it can be called twice for
    // the same one. EXPECT is used because ASSERT cannot stand in a function that returns a value.
    template <class Request>
    Request last() const {
        const auto request = *readHttpFrame(network.open.back().body);
        EXPECT_EQ(request.type, Request::type);
        return Asked{&request}.as<Request>();
    }
    // Index 0 of the result is the button at place 1 of the window. The window must have at least
    // one button, or the range would start past its end.
    static std::vector<bool> enabled(const Container& window) {  // after the close button
        std::vector<bool> states;
        for (const auto* const button : allOf<Button>(window)) states.push_back(button->enable());
        return {states.begin() + 1, states.end()};
    }
    // Places count from 0 with the close button first, so 1 is the first button after it. A failed
    // ASSERT leaves only this helper, and the test itself goes on.
    static void pressNumber(const Container& window, size_t place) {
        Button& button = *allOf<Button>(window).at(place);
        ASSERT_TRUE(button.enable());
        button.clickCallback(button);
    }

    Client client;
    FakeNetwork network;
};

TEST_F(Recharge, theDayThatWasAskedForIsMarkedWhateverWasPressedSince) {
    const auto& window = open(471);
    arrives(GC_Act_OneForOne_OpenpanelMessage{.days = {{20140705, 1}, {20140706, 1}}});  // one too few
    EXPECT_THAT(textsOn(window), HasSubstr("07月05日|07月06日"));
    pressNumber(window, 2);
    pressNumber(window, 3);
    // This answers the press on place 2, although place 3 was pressed since. The second value
    // therefore turns false while the third stays true.
    network.reply(0, Reply().id(7017).ints({1000}));
    EXPECT_EQ(enabled(window), (std::vector{false, false, true}));
}

TEST_F(Recharge, aFinishedOfferGivesWayToTheFollowingOne) {
    for (const char* id : {"21", "22"}) readRow("app_shop.csv", {{0, id}});
    const auto& window = open(425);
    const Long aMoment = Long::of(int64_t{400});
    arrives(GC_Act_Limited_Buy_OpenMessage{{{1, 2, {}, aMoment, 11, 12}, {}}});
    // The offer has 400 left, less than a full second, and 1100 is well past that; the panel must
    // then ask for the state again by itself.
    client.after(1100);
    EXPECT_EQ(network.type(0), 5354) << "less than a second still runs out";
    // Of these two offers only the second has time left, so only its button is enabled. Pressing
    // it buys 22, the last number of that offer, and closes the window.
    arrives(GC_Act_Limited_Buy_OpenMessage{{{3, 1, {}, {}, 11, 12}, {2, 1, {}, aMoment, 21, 22}}});
    EXPECT_EQ(enabled(window), (std::vector{false, true}));
    press(window, 1);
    EXPECT_EQ(last<CG_Shop_Buy_ItemMessage>().id, 22);
    EXPECT_FALSE(window.isOpened);
}

// Level 1 leads to item 71 and level 2 to item 72, so the id in the request tells which level's
// box was really bought.
TEST_F(Recharge, theGiftBoxThatIsBoughtIsThatOfTheLevelOnShow) {
    readRows("app_vip.csv", {{{0, "1"}, {16, "71"}}, {{0, "2"}, {16, "72"}}});
    readRows("app_shop.csv", {{{0, "71"}}, {{0, "72"}}});
    Launch.platform = Platform::QQ_BLUE;  // counts everybody as level 2
    UserData.ownVipLv = 0;
    auto& window = open(29);
    dynamic_cast<Shows<>&>(window).show();
    press(window, 2);  // the tab of level 2
    const auto buttons = allOf<Button>(window);
    // The first button after the close button whose id is 0. There is no check for a missing one,
    // so the tab must have it.
    const Button& buy = **std::ranges::find(buttons.begin() + 1, buttons.end(), 0u, &Button::id);
    client.click(buy);
    EXPECT_EQ(last<CG_Shop_Buy_ItemMessage>().id, 72);

    UserData.ownVipLv = 2;  // he has paid for it, and the first tab is that of his level
    anew([&] { dynamic_cast<Shows<>&>(window).show(); });
    EXPECT_TRUE(buy.enable());
}

TEST_F(Recharge, theDailyGiftIsOfferedOnTheOwnLevelAlone) {
    for (int level = 1; level <= 3; ++level) readRow("app_vip.csv", {{0, std::to_string(level)}, {1, "100"}});
    const auto& window = open(86);
    // Three outcomes: no value when there is no such button, otherwise whether it is enabled.
    const auto dayButton = [&]() -> std::optional<bool> {
        const auto buttons = allOf<Button>(window);
        const auto found = std::ranges::find(buttons.begin() + 1, buttons.end(), 0u, &Button::id);
        return found == buttons.end() ? std::nullopt : std::optional((*found)->enable());
    };
    struct Case {
        uint32_t level;
        int state;
        std::optional<bool> button;
    };
    // Levels 0 and 1 show no button; level 2 shows it enabled in state 0 and disabled in state 1.
    // Case is written out once because the type of the list is deduced from that entry.
    for (const auto& [level, state, button] : {Case{0, 0, {}}, {1, 0, {}}, {2, 0, true}, {2, 1, false}}) {
        UserData.ownVipLv = level;
        dynamic_cast<Shows<int>&>(open(86)).show(state);
        EXPECT_EQ(dayButton(), button) << level << " " << state;
    }
}

TEST_F(Recharge, afterALostAnswerTheBankAsksForTheOpenTab) {
    auto& bank = open(170);
    // No tab is pressed here: the status that arrives decides which one is open, and the refresh
    // has to ask for the same one.
    arrives(GC_InvestmentStatusMessage{.tab = BankTab::LONG_PLAN});
    bank.refresh();
    EXPECT_EQ(last<CG_InvestmentStatusMessage>().tab, BankTab::LONG_PLAN);
}

TEST_F(Recharge, aVipTaskThatIsGoneCannotBeClaimedAgain) {
    UserData.ownVipLv = 10;
    auto& window = open(86);
    dynamic_cast<Shows<int>&>(window).show(0);
    // Both tasks have the same state, but the button must claim 9 and not 5, the first in the
    // list.
    arrives(GC_Get_Task_Main_ListMessage{{{Long::of(int64_t{5}), 7, 1, ""}, {Long::of(int64_t{9}), 41270, 1, ""}}});
    press(window, 1);
    EXPECT_EQ(last<CG_Task_Main_RewardMessage>().id.value(), 9);
    arrives(GC_Get_Task_Main_ListMessage{});
    EXPECT_THROW(press(window, 1), std::logic_error);
}

TEST_F(Recharge, onlyTheFirstListClaimsByItself) {
    const auto& window = open(573);
    // With 300 recharged the tiers at 100 and 300 are reached, and the next at 600 lacks 600 - 300
    // = 300, the number in the text. The claim starts with tier 7, the first one reached.
    const GC_RechargeStandard_ListMessage state{.recharged = 300, .tiers = {{7, 100, 0, 1}, {8, 300, 0, 1}, {9, 600}}};
    arrives(state);
    EXPECT_EQ(last<CG_RechargeStandard_RewardMessage>().aid, 7);
    EXPECT_THAT(textsOn(window), HasSubstr("Mốc sau còn thiếu: 300"));
    // The claim is refused. Neither tier 8 nor the claimable tier of the next list may then be
    // asked for without a press.
    network.reply(0, Reply().id(3183).ints({-1}));
    arrives(GC_RechargeStandard_ListMessage{.tiers = {{1, 50, 0, 1}}});  // another event
    EXPECT_TRUE(network.open.empty());
    EXPECT_THAT(textsOn(window), HasSubstr("Mốc nạp: 50"));
}

TEST_F(Recharge, theTierThatCanBeClaimedComesBeforeTheOneUnderWay) {
    for (int id = 1; id <= 4; ++id) readRow("app_moreRecharge.csv", {{0, std::to_string(id)}});
    const auto& window = open(332);
    // Tiers 2 and 3 share the state that can be claimed. The same button claims 2, then 3 once the
    // answer has marked 2, and with only tier 4 left it sends nothing.
    arrives(GC_MoreRecharge_InfoMessage{.actId = 298, .tiers = {{1, 3}, {2, 2}, {3, 2}, {4, 1}}});
    for (const int tier : {2, 3}) {
        pressNumber(window, 1);
        EXPECT_EQ(last<CG_MoreRecharge_AwardMessage>().rechargeId, tier);
        network.reply(0, Reply().id(5353).ints({1000, tier}));
    }
    pressNumber(window, 1);
    EXPECT_TRUE(network.open.empty()) << "the last leads to the payment";
}

// The reply is written value by value because the order is what is tested: 12 is the gift, whose
// row leads to 777, and 500 is the gold. Read the other way round, neither number would fit.
TEST_F(Recharge, theGiftOfThreeStepsComesBeforeTheGoldOnTheWire) {
    readRow("app_gift.csv", {{0, "12"}, {9, "1"}, {10, "1"}, {11, "777"}});
    const auto& window = open(450);
    Reply reply;
    reply.id(5379).ints({1000, 1}).writeString("3=1,1=0");
    receiveAll(reply.ints({12, 500}), {});
    EXPECT_THAT(textsOn(window), testing::AllOf(HasSubstr("500"), HasSubstr("777")));
    EXPECT_EQ(enabled(window), (std::vector{true, true}));
}

TEST_F(Recharge, theSecondGiftOfTheSelectedTierIsConfirmedFirst) {
    const auto& window = open(434);
    arrives(GC_Act_Minus_OpenMessage{.reached = 3, .tiers = {{1, 2}, {2, 0}, {3, 1}, {4, 0}}});
    EXPECT_THROW(press(window, 21), std::logic_error) << "the second tier is selected";
    // Selects the third tier, the one whose second gift can be taken. Pressing 21 then only opens
    // panel 435, and the request goes out once that is confirmed.
    press(window, 12);
    press(window, 21);
    EXPECT_TRUE(network.open.empty());
    press(*UIManager::getPanelByID(435), 1);
    EXPECT_EQ(last<CG_Act_Minus_AwardMessage>().tier, 3);
    EXPECT_EQ(last<CG_Act_Minus_AwardMessage>().choice, 2);
}

TEST_F(Recharge, anInviterIsForgottenWithThePurchase) {
    readRow("app_shop.csv", {{0, "10849"}});
    SideInvite offer;
    offer.status = 1;
    // The parts are split at the bars and trimmed, so " 3-7 " is sent as "3-7" and the fourth part
    // as "1024".
    offer.roleText = "A|s3| 3-7 |1024";
    auto& window = open(491);
    arrives(offer);
    pressNumber(window, 2);
    const auto bought = last<CG_Shop_Buy_ItemMessage>();
    EXPECT_EQ(std::tuple(bought.id, bought.first, bought.second), std::tuple(10850, "3-7", "1024"));

    // This inviter has no fourth part, so "0" must be sent and not the 1024 left over from the
    // purchase before.
    offer.roleText = "B|s3|3-8";
    open(491);
    arrives(offer);
    pressNumber(window, 2);
    EXPECT_EQ(last<CG_Shop_Buy_ItemMessage>().second, "0");
}

TEST_F(Recharge, aWinnersNameIsNeitherMarkupNorPlaceholder) {
    const auto& window = open(529);
    // The name has to appear letter for letter: its tag must not be taken as formatting, nor its
    // {0} and {1} filled in after the name was inserted. The time below zero must not keep the
    // winners from showing.
    arrives(SideBillion{.millisecondsLeft = -5, .winners = {{2015, "<b>{0}{1}", 88}}, .openings = {}});
    EXPECT_THAT(textsOn(window), HasSubstr("恭喜m15-<b>{0}{1}鸿运当头，抢到88"));
}

TEST_F(Recharge, theCounterGrowsAndComesToRest) {
    const auto counter = make<NumScrollCanva>(5);
    bool ended = false;
    counter->rollTo(123456, [&] { ended = true; });
    // Sixty steps of 40 make 2400, when the roll must still be running; five more make 2600, by
    // which time the callback must have come.
    for (int now = 0; now < 2400; now += 40) client.after(40);
    EXPECT_FALSE(ended);
    for (int now = 0; now < 200; now += 40) client.after(40);
    EXPECT_TRUE(ended);
}

}  // namespace
