/*
 * Opens the windows for lotteries, stores and gifts and feeds them server messages to see what
 * they then offer. A test opens a panel by its number, lets a message arrive or answers a request
 * on the fake network, and looks at which buttons are enabled, which requests went out or which
 * texts are shown. Replies to a window's own request take a different path from messages that come
 * unasked, and several tests depend on that difference.
 */
#include <gmock/gmock.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/localCacheData.h"
#include "globals/userData.h"
#include "net/message/blessing.h"
#include "net/message/gamble.h"
#include "net/message/gambleStore.h"
#include "net/message/lottery.h"
#include "net/message/mysticalStore.h"
#include "net/message/vipGift.h"
#include "screen.h"
#include "ui/common/rewards.h"
#include "ui/kit/panel.h"
#include "ui/kit/reel.h"
#include "ui/panel/common/prizeItem.h"
#include "util/hostPage.h"

namespace {

using Lottery = GC_LOTTERY_OPENPANELMessage;

class DrawWindows : public GameDataTest {
protected:
    DrawWindows() {
        UIManager::init();
        // Some windows depend on which activities are running. The list is stored and handed over
        // in one go, so both sides agree.
        UIManager::initActiveUI(UserData.activityList = {102, 236});
    }
    // Both are global: the player's data and the hook to the hosting page, which may hold a lambda
    // over a test's local variables.
    ~DrawWindows() override {
        UserData = {};
        HostPage = {};
    }

    BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    void pass(double milliseconds) {
        // Short steps let countdowns and timers run as they would in play, where one long frame
        // could skip over them.
        for (; milliseconds > 0; milliseconds -= 50) client.after(50);
    }
    static std::string usable(const BasePanel& window) {  // the ids of its enabled buttons, but for 0
        std::string ids;
        for (const auto* button : allOf<Button>(window))
            if (button->id && button->enable()) ids += std::to_string(button->id);
        return ids;
    }

    Client client;
    FakeNetwork network;
};

TEST_F(DrawWindows, betsCloseTenMinutesBeforeTheDrawButAPrizeCanStillBeClaimed) {
    const auto& lottery = open(127);
    // 602 seconds are ten minutes and two seconds. After 2100 ms fewer than ten minutes remain and
    // the bet button goes off.
    arrives(Lottery{.toDraw = Long::of(int64_t{602'000})});
    EXPECT_EQ(usable(lottery), "3");
    pass(2100);
    EXPECT_EQ(usable(lottery), "");

    arrives(Lottery{.toDraw = Long::of(int64_t{2000}), .mode = Lottery::CLAIM});
    // The draw was due after 2 seconds. At 4.9 seconds the prize can still be claimed and nothing
    // has been asked; by 10.3 seconds the window has asked for news once.
    pass(4900);
    EXPECT_EQ(usable(lottery), "3");
    EXPECT_TRUE(network.open.empty());
    pass(5400);
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_LOTTERY_OPENPANELMessage::type);
    network.reply(0, Reply().tell(Lottery{}));  // it is still being drawn
    pass(8100);
    // A reply saying that nothing has changed must not set off a stream of further requests.
    EXPECT_EQ(network.open.size(), 1u);
}

TEST_F(DrawWindows, ofTwoGoodsWithOneKeyTheOtherCanStillBeTaken) {
    const auto& store = open(173);
    arrives(GC_COMFORT_OPENPANELMessage{.goods = {{2, 2001, 0, 120}, {3, 4, 0, 30}}});
    const Request asked = CG_COMFORT_EXCHANGEMessage{2, 2001, 0};
    // The reply comes with the request it answers, from which the window can learn which of its
    // goods was taken.
    arrives(GC_COMFORT_EXCHANGEMessage{2, 2001}, {.request = &asked});
    const auto enabled = [&] {
        return std::ranges::count_if(allOf<Button>(store), [](auto* one) { return one->enable(); });
    };
    // Counted before anything is chosen, so the one button gained below can only come from
    // choosing the second of the goods.
    const auto withoutExchange = enabled();
    Event click(mouse::CLICK);
    allOf<PrizeItem>(store).at(1)->dispatch(click);
    EXPECT_EQ(enabled(), withoutExchange + 1);
}

TEST_F(DrawWindows, whoHasGoneToAnotherPoolStaysThereWhenHisBlessingsCome) {
    UIManager::initActiveUI(UserData.activityList = {292});
    // With both flags off a draw goes out without a question first.
    LocalCacheData.buyTurn.value = LocalCacheData.buyTurn1.value = SearchFlag::OFF;
    const auto buttons = allOf<Button>(open(312));
    const auto tabs = allOf<ButtonTab>(open(312));
    const auto ten = std::ranges::find(buttons, 1u, &Button::id);
    const auto push = [](Button& one) {
        if (one.enable()) one.clickCallback(one);
    };
    // The two draw buttons, found as the one with id 1 and the one just before it. Each goes the
    // same way: draw in the first pool, change to the second, and only then receive the reply.
    for (Button* const draw : {*(ten - 1), *ten}) {
        push(*tabs.at(0));
        push(*draw);
        push(*tabs.at(1));
        network.reply(network.open.size() - 1, Reply().tell(GC_BLESSINGMessage{}));
        push(*draw);
        auto drawn = readHttpFrame(network.open.back().body);
        EXPECT_EQ(drawn->type, CG_BLESSINGMessage::type);
        // The second draw must name pool 2. Had the reply thrown the window back to the first tab,
        // 1 would be sent.
        EXPECT_EQ(drawn->body.readInt(), 2);
    }
    LocalCacheData = {};
}

TEST_F(DrawWindows, theReelsOfAShortNumberBeginWithZeros) {
    const auto& lottery = open(127);
    arrives(GC_LOTTERY_BETMessage{42});
    pass(2000);
    std::string digits;
    // A face is named by a prefix and its digit, so the last character is the digit. 42 on five
    // reels reads 00042.
    for (const auto* reel : allOf<Reel>(lottery)) digits += reel->face().back();
    EXPECT_EQ(digits, "00042");
}

TEST_F(DrawWindows, whoHasClosedTheWindowSeesWhatHeHasWonAllTheSame) {
    constexpr uint32_t GAMBLE_RESULT = 31, BOX_RESULT = 576, AGAIN = 1;
    // The message comes while its own window is closed, and the result has to open nevertheless.
    arrives(GC_Turn_CrazyMessage{.turn = {.ten = 1}});
    const auto* const result = UIManager::getPanelByID(GAMBLE_RESULT);
    ASSERT_TRUE(result->isOpened);
    press(*result, AGAIN);
    // Drawing again needs the window behind the result. As that is closed, the button only closes
    // the result and sends nothing.
    EXPECT_TRUE(!result->isOpened && network.open.empty());
    arrives(GC_MysticalStore_OpenMessage{});
    EXPECT_TRUE(UIManager::getPanelByID(BOX_RESULT)->isOpened);
}

TEST_F(DrawWindows, whoHasReachedTheVipLevelOfTheOtherHeroesFindsThemAtTheNextOpening) {
    constexpr uint32_t HEROES_FOR_GOLD = 125;
    const auto offersOpen = [&] {
        const auto tabs = allOf<ButtonTab>(open(HEROES_FOR_GOLD));
        // Closed each time, because the tabs are set when the window opens and a level gained in
        // between shows at the next opening.
        UIManager::closePanel(HEROES_FOR_GOLD);
        return std::ranges::count_if(tabs, [](const auto* tab) { return tab->enable(); });
    };
    UserData.ownVipLv = 3;
    EXPECT_EQ(offersOpen(), 1);
    UserData.ownVipLv = 4;
    EXPECT_EQ(offersOpen(), 4);
}

TEST_F(DrawWindows, whatManyDrawsBringIsToldOnceForEachThingAndFitsTheScreen) {
    std::vector<Cells> items;
    std::vector<Prize> won{{Prize::ITEM, 1, 2}};
    for (int code = 1; code <= 5; ++code) {
        // The names are one to five letters long, so the lines have different widths.
        items.push_back({{0, std::to_string(code)}, {1, std::string(size_t(code), 'a')}});
        won.push_back({Prize::ITEM, code, 1});
    }
    readRows("app_item.csv", items);
    showRewards(won);
    // Item 1 was won as 2 and as 1 and is told once as 3. The fifth entry goes to a second line.
    EXPECT_EQ(textsOn(*Global.game->topLayer), "a * 3  aa * 1  aaa * 1  aaaa * 1\naaaaa * 1");
}

TEST_F(DrawWindows, pointsThatAreLeftBuyTheRewardsNotYetClaimed) {
    const auto& event = open(77);
    // In the state each digit stands for one reward, 1 once it is claimed: 110 leaves the third.
    // With 4 points and nothing claimed, rewards 1 and 2 can be had.
    for (const auto& [points, claimed, claims] :
         {std::tuple(0, 0, ""), {4, 0, "12"}, {4, 100, "2"}, {10, 110, "3"}, {10, 111, ""}}) {
        arrives(GC_Vip_GiftMessage{.kind = CG_Vip_GiftMessage::ACTIVITY, .number = points, .state = claimed});
        EXPECT_EQ(usable(event), claims) << points << " " << claimed;
    }
}

TEST_F(DrawWindows, aMembershipIsBoughtOnTheHostingPageWithTheServersValues) {
    std::string called;
    HostPage.call = [&](std::string_view function, const HostPageState::Values& values) {
        called += function;
        // Numbers among the values are left out of the record; only strings are noted.
        for (const auto& value : values)
            if (const auto* const text = std::get_if<std::string>(&value)) called += " " + *text;
        return std::string();
    };
    Launch.platform = PlatformParam.QQ_BLUE;
    constexpr int32_t HERO = CG_Vip_GiftMessage::HERO, ACTIVITY = CG_Vip_GiftMessage::ACTIVITY;
    constexpr int NONE = 0;
    // Each window is opened and gets the same message unasked. The third value picks the button to
    // press, counted from the last, and 0 presses none.
    for (const auto& [panel, kind, fromLast, call] : {std::tuple(33, HERO, NONE, ""),  // it has not asked for this
                                                      {38, ACTIVITY, 1, "vipGift o t m a 0 1"},
                                                      {43, HERO, 1, "vipGift o t m a 7 1"},
                                                      {77, ACTIVITY, 4, "vipGift o t m a 7 2"}}) {
        called.clear();
        const auto& window = open(uint32_t(panel));
        arrives(GC_Vip_GiftMessage{kind, "o", "t", "m", "a", 7, 1, 0, 1});
        if (Button* const button = fromLast ? allOf<Button>(window).rbegin()[fromLast - 1] : nullptr)
            button->clickCallback(*button);
        EXPECT_EQ(called, call) << panel;
    }
    constexpr uint32_t JOIN = 2;
    // Now the window asks for itself, so the reply below belongs to its own request and leads to
    // the call that was missing for panel 33 above.
    for (auto* const button : allOf<Button>(open(33)))
        if (button->id == JOIN) button->clickCallback(*button);
    // Built by hand: the message type, one number, and then the message's own bytes.
    Reply own = Reply().id(GC_Vip_GiftMessage::type).ints({1000});
    own.writeBytes(bodyOf(GC_Vip_GiftMessage{HERO, "o", "t", "m", "a", 7, 1, 0, 1}).bytes());
    called.clear();
    network.reply(network.open.size() - 1, own);
    EXPECT_EQ(called, "vipGift o t m a 7 1");
}

}  // namespace
