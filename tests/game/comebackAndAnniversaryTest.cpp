/*
 * Tests the windows for returning players and for the anniversary, from the six wars' rules to
 * shops, tasks and gifts. Tables are supplied as rows where a window needs them, a window is
 * opened by its number, and answers come either as finished messages or as raw numbers given to
 * the fake network. The raw form matters where a reply has to be matched to the request sent
 * before it. The checks read the visible texts and count the buttons that can be pressed.
 */
#include <gmock/gmock.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/anniversaryData.h"
#include "globals/localCacheData.h"
#include "globals/sixWarData.h"
#include "globals/userData.h"
#include "net/message/anniversary.h"
#include "net/message/comeback.h"
#include "net/message/loginGift.h"
#include "net/message/platformGifts.h"
#include "net/message/rollCall.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/component/pageButton.h"
#include "ui/kit/countField.h"
#include "ui/kit/openOnReply.h"
#include "ui/panel/anniversary/sixWarRules.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class Comeback : public GameDataTest {
protected:
    Comeback() {
        UIManager::init();
        UIManager::initActiveUI({272, 299, 316});
    }
    ~Comeback() override {
        SixWarData = {};
        LocalCacheData = {};
        UserData = {};
    }
    // Opens the panel first and fetches it afterwards. The reference stays usable while the window
    // is closed, which the tests on repeated offers rely on.
    BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    static void click(Button* button) { button->clickCallback(*button); }
    Client client;
    FakeNetwork network;
};
using Anniversary = Comeback;

TEST(SixWarLineUp, requiredMonstersKeepTheirSlots) {
    // There are four slots, and 7 and 3 each claim one from the start. With 3, 1 and 2 picked only
    // the slot of 7 is free, so 4 is refused as full.
    SixWar::LineUp lineUp({7, 3});
    for (const auto& [code, result] :
         {std::pair(1, lineUp.taken), {3, lineUp.taken}, {3, lineUp.twice}, {2, lineUp.taken}, {4, lineUp.full}})
        EXPECT_EQ(lineUp.pick(code), result) << code;
    // The codes follow the slots and not the order of picking, so the required 3 comes before 1.
    // The waiting 7 is left out.
    EXPECT_THAT(lineUp.codes(), ElementsAre(3, 1, 2));
    // The slot doesn't stay empty: 2 moves up into it and the last one becomes free, while the
    // places of 7 and 3 don't change.
    lineUp.drop(1);
    const auto slots = lineUp.slots();
    EXPECT_TRUE(slots[0].code == 7 && slots[0].waits && !slots[1].waits);
    EXPECT_THAT((std::array{slots[2].code, slots[3].code}), ElementsAre(2, 0));
    EXPECT_EQ(SixWar::LineUp({1, 2, 3, 4, 5}).pick(5), lineUp.full);  // it would be picked without a slot
}

TEST_F(Anniversary, warsArePaidInOneCurrencyThoughTheSweepShowsBoth) {
    // Three wars take 30 vitality. With 25 in hand, the missing 5 are shown as 50 gold.
    EXPECT_EQ(SixWar::sweepCost(3, 25).gold, 50);
    EXPECT_EQ(SixWar::sweepCost(3, 31).vitality, 30);
    SixWarData.monsterSixVoList = {1, 2, 3, 4};
    // With the question switched off the callback has to run inside confirmWars, since went is
    // read right after it.
    LocalCacheData.costSixWar.value = SearchFlag::OFF;
    // A war costs 10 vitality or 100 gold, never a mixture. Three wars with 25 vitality therefore
    // need the full 300 gold, and 299 fail although the sweep would show only 50. With 30 vitality
    // no gold is needed.
    for (const auto& [count, vitality, gold, goesOn] :
         {std::tuple(1, 9, 100u, true), {1, 9, 99u, false}, {3, 25, 299u, false}, {3, 30, 0u, true}}) {
        SixWarData.hasBloodNum = vitality;
        UserData.gold = gold;
        bool went = false;
        SixWar::confirmWars(wholeRun(), count, "", [&] { went = true; });
        EXPECT_EQ(went, goesOn) << vitality << " " << gold;
    }
}

TEST_F(Comeback, aCountThatWasTypedHoldsForItsArticleAlone) {
    std::vector<Cells> goods;
    // Nine goods are more than one page holds, so that there is a page to turn to.
    for (int id = 1; id <= 9; ++id) goods.push_back({{0, std::to_string(id)}, {2, "1"}, {9, "-1"}});
    readRows("app_backUserShop.csv", goods);
    const auto& shop = open(384);
    arrives(GC_ReBack_ShopMessage{});
    // The field is the same object on the next page, where it stands for another article. That is
    // why the typed 5 must survive a repeated answer but not the turning of the page.
    CountField& count = *allOf<CountField>(shop).front();
    count.enter(5);
    arrives(GC_ReBack_ShopMessage{});
    EXPECT_EQ(count.value(), 5);
    click(allOf<Button>(*allOf<PageButton>(shop).front()).back());  // to the next page
    EXPECT_EQ(count.value(), 1);
}

TEST_F(Anniversary, theShopOpensByTiersAndTakesNoDiscountForNone) {
    // A price of 80 at a discount of 80 percent gives an original price of 100. The second article
    // has a discount of 0, which means none, so both its prices are 55.
    readRows("app_shop.csv", {{{0, "1"}, {9, "80"}, {15, "80"}, {29, "3"}}, {{0, "2"}, {9, "0"}, {15, "55"}}});
    const auto& shop = open(547);
    network.reply(0, Reply().id(16009).ints({1000, 4999, 0, 0, 0, 0, 3, 1, 1, 0, 2, 0, 0, 1, 0, 2}));
    EXPECT_THAT(textsOn(shop), AllOf(HasSubstr("4999/5000"), HasSubstr("Giá gốc: 100|Giá: 80 Vàng|限购:2"),
                                     HasSubstr("Giá gốc: 55|Giá: 55 Vàng")));
    ASSERT_EQ(allOf<Button>(shop).size(), 7u);  // close, two tabs, two goods, two arrows
    EXPECT_EQ(std::ranges::count_if(allOf<Button>(shop), [](auto* one) { return one->enable(); }), 3);
}

TEST_F(Anniversary, theWheelIsFreeAgainAfterAnAnswerWithoutASpin) {
    auto* const luck = allOf<Button>(open(223))[1];
    // One answer is a failure, the other a success that brings no spin. After both the button has
    // to work again.
    for (const auto& answer : {Reply().id(11933).ints({-1}), Reply().id(11933).ints({1000, 2, 3, 4, 0})}) {
        click(luck);
        ASSERT_EQ(network.open.size(), 1u);
        network.reply(0, answer);
        client.after(40);
        ASSERT_EQ(network.type(0), 11920);  // how many turns are left
        // Answers the question about the turns too, so that the next round starts with no request
        // open and its click gives exactly one.
        network.reply(0, Reply());
    }
    click(luck);
    EXPECT_EQ(network.open.size(), 1u);
}

TEST_F(Anniversary, theGiftsForStayingAreWithinReachAgainOnTheNextDay) {
    // The mark left from yesterday must not hide the gift that the later answer reports as ready.
    AnniversaryData.dayComplete = true;  // yesterday
    const auto& event = open(295);
    arrives(GC_ANNIVERSARY_OPENPANELMessage{.taskState = "0,0"});
    arrives(GC_Get_Activity_InfoMessage{.kind = GC_Get_Activity_InfoMessage::ONLINE,  // they are asked for each hour
                                        .gifts = {{.state = ActivityBean::READY}}});
    press(event, 1);
    EXPECT_TRUE(UIManager::getPanelByID(14)->isOpened);
}

TEST_F(Anniversary, theRollCallCountsSetsAndPoints) {
    const auto& event = open(334);
    EXPECT_THAT(textsOn(event), HasSubstr("0/300"));
    // The smallest of the first five counts is 4, and that makes four sets. The sixth count is 0
    // and must not bring the sets down to none.
    arrives(GC_RollCallAct_Panel_InfoMessage{
        .props = {{3, 1, 12}, {3, 2, 4}, {3, 3, 9}, {3, 4, 10}, {3, 5, 11}, {3, 6, 0}}});
    EXPECT_THAT(textsOn(event), HasSubstr("(4)"));
    send(CG_RollCallAct_AwardMessage{});
    network.reply(0, Reply().id(20306).ints({1000, 2, 75, 1, 9, 1, 5, 1}));
    // This answer is older than the claim, so its 50 points must not replace the 75 that the claim
    // brought.
    arrives(GC_RollCallAct_Panel_InfoMessage{.curPoints = 50});  // asked for before the claim
    EXPECT_THAT(textsOn(event), HasSubstr("75/200"));
    EXPECT_TRUE(allOf<Button>(event)[1]->enable());
}

TEST_F(Comeback, aClaimMarksTheTaskThatItWasFor) {
    readRows("app_backTask.csv", {{{2, "1"}, {3, "A"}}, {{2, "5"}, {3, "B"}}});
    const auto& tasks = open(385);
    arrives(GC_ReBack_TasksMessage{{{ClaimState::READY, 1}, {ClaimState::READY, 5}}});
    EXPECT_THAT(textsOn(tasks), HasSubstr("A:1/1"));
    // The reply holds nothing but a result code. The window learns from the sent request which
    // task was claimed, so the request has to go out before the reply.
    send(CG_ReBack_TaskAwardMessage{2});
    network.reply(0, Reply().id(5550).ints({1000}));
    EXPECT_TRUE(allOf<Button>(tasks).back()->enable());
    // The third column of the table is the goal and the message brings the progress, hence 3/5 for
    // the second task.
    arrives(GC_ReBack_TasksMessage{{{ClaimState::TAKEN, 1}, {ClaimState::NOT_YET, 3}}});
    EXPECT_THAT(textsOn(tasks), HasSubstr("B:3/5"));
    EXPECT_FALSE(allOf<Button>(tasks).back()->enable());
}

TEST_F(Comeback, theShopEndsAtTheFirstRowThatIsOff) {
    // The first article has a limit of 5, of which 3 are used, and -1 stands for no limit. The
    // third row is off and ends the list, so the fourth stays hidden although it is on.
    readRows("app_backUserShop.csv", {{{0, "1"}, {2, "1"}, {9, "5"}},
                                      {{0, "2"}, {2, "1"}, {9, "-1"}},
                                      {{0, "3"}, {2, "0"}, {9, "7"}},
                                      {{0, "4"}, {2, "1"}, {9, "8"}}});
    const auto& shop = open(384);
    arrives(GC_ReBack_ShopMessage{{{1, 3}}});
    EXPECT_THAT(textsOn(shop),
                AllOf(HasSubstr("购买数量：3/5"), HasSubstr("无限制"), Not(HasSubstr("/7")), Not(HasSubstr("/8"))));
}

TEST_F(Comeback, theLaterStateOfAReturnTaskCounts) {
    readRow("app_rebackTask.csv", {{0, "4"}, {1, "150"}, {2, "A"}, {4, "9"}});
    const auto& rewards = open(318);
    send(CG_ReBack_InfoMessage{});
    // Task 4 comes twice, first with progress 2 and then with 9. The later entry has to win.
    network.reply(0, Reply().id(5455).ints({1000, 6, 0, 0, 0, 0, 2, 4, 0, 2, 4, 1, 9}));
    EXPECT_THAT(textsOn(rewards), HasSubstr("9/9"));
}

TEST_F(Comeback, aLaterOfferCanBeClaimedToo) {
    Resources.merged.insert({"backActivityAssets", "ActivityPFAssets"});
    // Counts the buttons that can be pressed with the offer open, after the claim and after a
    // second offer. The last count must equal the first, so nothing of the finished claim may
    // stick to the window.
    const auto claimTwice = [&](uint32_t panelId, const auto& offer, const auto& granted) {
        const auto& gift = open(panelId);
        const auto buttons = [&] {
            return std::ranges::count_if(allOf<Button>(gift), [](auto* one) { return one->enable(); });
        };
        arrives(offer);
        const auto withClaim = buttons();
        arrives(granted);
        EXPECT_LT(buttons(), withClaim);
        UIManager::clear();  // by a battle
        // Gives a window that comes back after a battle the time to do so. This one must stay
        // closed, as its gift is taken.
        client.after(1000);
        EXPECT_FALSE(gift.isOpened) << "he has it";
        arrives(offer);
        EXPECT_EQ(buttons(), withClaim);
        UIManager::closePanel(panelId);
    };
    claimTwice(264, GC_BACKACTIVITYY_OPENPANELMessage{1}, GC_BACKACTIVITYD_AWARDMessage{});
    claimTwice(105, GC_Dthl_InfoMessage{}, GC_Dthl_Get_RewardMessage{});  // the summer's

    // The answer got lost, and the next offer tells that he has it.
    claimTwice(282, GC_JUMP_BACKUSER_PANNALMessage{1}, GC_JUMP_BACKUSER_PANNALMessage{});
}

}  // namespace
