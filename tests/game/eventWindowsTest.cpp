/*
 * Checks event windows, shops and the guild panel where timing, stale answers or repeated clicks
 * could mislead the player. A case opens a panel by number, feeds it server messages or answers to
 * its requests, and reads the state back from its buttons, tabs and texts. Rewards and settings
 * live in globals such as UserData and LocalCacheData, so a case that depends on them sets them
 * first. Where a window sends requests of its own on opening, the newest request is taken from the
 * end of the open list.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "globals/localCacheData.h"
#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "manager/link/shops.h"
#include "net/message/dailySign.h"
#include "net/message/discountPacks.h"
#include "net/message/heroEvents.h"
#include "net/message/shop.h"
#include "net/message/smallShops.h"
#include "net/message/turnPlate.h"
#include "net/message/union.h"
#include "screen.h"
#include "ui/component/buttonTab.h"
#include "ui/component/tickBox.h"
#include "ui/kit/panel.h"
#include "ui/kit/shows.h"
#include "ui/panel/score/scoreRaceViews.h"

namespace {

class EventWindows : public GameDataTest {
protected:
    EventWindows() { UIManager::init(); }
    const BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    Client client;
    FakeNetwork network;
};

TEST_F(EventWindows, whoIsNotAskedWhileARefreshIsFreeIsAskedBeforeItCostsGold) {
    using Offer = GC_Act_Poker_OpenPanelMessage;
    Button& refresh = *allOf<Button>(open(488)).at(1);
    const auto& question = *UIManager::getPanelByID(453);
    network.reply(0, Reply().tell(Offer{.freeRefreshes = 2}));
    refresh.clickCallback(refresh);
    // The box is ticked while two refreshes are still free. That silences the question at 1 free
    // refresh but not at 0, where gold is due, hence the comparison with !free.
    allOf<CheckBox>(question).at(0)->selected(true);
    press(question, 0);
    for (const int free : {1, 0}) {
        network.reply(0, Reply().tell(GC_Act_Poker_OperationTypeMessage{}));
        network.reply(0, Reply().tell(Offer{.freeRefreshes = free}));
        refresh.clickCallback(refresh);
        EXPECT_EQ(question.isOpened, !free);
    }
    for (const int free : {0, 1}) {  // the answer to a purchase; then there is nothing to pay any more
        // The question is still open from the last round. It stays while nothing is free and
        // closes by itself once a free refresh has come.
        arrives(Offer{.freeRefreshes = free, .purchases = 1});
        client.after(100);
        EXPECT_EQ(question.isOpened, !free);
    }
    LocalCacheData.heroDiscount_refresh.value = ConfirmFlag::OFF;  // he pays unasked, and more so what is free
    // Clears the requests left over from above, so that the count of 1 below is the refresh sent
    // without a question.
    network.open.clear();
    arrives(Offer{.freeRefreshes = 1});
    refresh.clickCallback(refresh);
    EXPECT_EQ(network.open.size(), 1u);
    // The setting is global and would silence the question in later tests.
    LocalCacheData = {};
}

TEST_F(EventWindows, theLampStopsOnWhatWasDrawn) {
    UserData.gold = 0;
    const auto& wheel = open(119);
    const auto isRunning = [&] {
        // The wheel disables a button while the lamp runs, so one disabled button is enough to
        // tell.
        return std::ranges::any_of(allOf<Button>(wheel), [](const auto* button) { return !button->enable(); });
    };
    // Both draws stop on slot 7. The second starts from there and needs 6000 ms, the first 480 ms
    // more. The lamp is checked 200 ms before the end and 400 ms after it.
    for (const auto& [slot, milliseconds] : {std::pair(7, 6480), {7, 6000}}) {
        arrives(GC_LUCK_RANDOMMessage{.positionList = {slot}, .itemList = {{1, 2, 30}}});
        EXPECT_TRUE(isRunning());
        for (int now = 0; now < milliseconds - 200; now += 40) client.after(40);
        EXPECT_TRUE(isRunning());
        for (int now = 0; now < 600; now += 40) client.after(40);
        EXPECT_FALSE(isRunning()) << slot;
    }
    EXPECT_EQ(UserData.gold, 60u);
}

TEST_F(EventWindows, goodsAreFoundOnTheirPage) {
    std::vector<Cells> rows;
    // Item 3 is switched off in column 5, so eight of the nine remain.
    for (int id = 1; id <= 9; ++id)
        rows.push_back({{0, std::to_string(id)},
                        {1, "Hàng " + std::to_string(id)},
                        {5, id == 3 ? "0" : "1"},
                        {9, "80"},
                        {15, "125"}});
    // This one ended in 2014 and must not take up a place.
    rows.push_back({{0, "10"}, {1, "Cũ"}, {5, "1"}, {9, "100"}, {23, "20140101"}});
    // The first price column holds 0, so the price shown is the 7 of column 15. It goes on sale on
    // the 15th.
    rows.push_back({{0, "11"}, {1, "Cuối"}, {5, "1"}, {9, "0"}, {15, "7"}, {22, "20231115"}});
    readRows("app_shop.csv", rows);
    open(4);
    // Showing item 11 must turn to its page. It is the ninth for sale and stands apart from the
    // eight others; if item 3 were counted, a "Hàng" would share its page.
    dynamic_cast<Shows<int>&>(*UIManager::getPanelByID(4)).show(11);
    arrives(GC_Shop_TimeMessage{.now = Long::of(int64_t{1'700'000'000'000})});  // the 15th has begun in Vietnam alone
    const std::string texts = textsOn(*UIManager::getPanelByID(4));
    EXPECT_NE(texts.find("Cuối|7"), texts.npos) << texts;
    EXPECT_EQ(texts.find("Hàng"), texts.npos) << texts;
}

TEST_F(EventWindows, pointsAreExchangedOnceUntilTheRestIsTold) {
    readRow("app_scoreExchange.csv", {{0, "1"}, {2, "5"}});
    UIManager::initActiveUI({380});
    const auto& shop = open(530);
    arrives(GC_Act_YuanXiao_Exchange_OpenPanelMessage{.points = 100});
    const auto buttons = allOf<Button>(shop);
    Button& exchange = **std::ranges::find(buttons, "Đổi", [](const Button* one) { return textsOn(*one); });
    exchange.clickCallback(exchange);
    // The success does not say how many points are left. The button stays off until the next
    // message with the points, though 100 would pay for the price of 5 many times over.
    network.reply(0, Reply().tell(GC_Act_YuanXiao_ExchangeMessage{}));
    EXPECT_FALSE(exchange.enable());
}

TEST_F(EventWindows, whatWaitsInTheCartCanBeClaimedWhenTheGroupBuyingIsOver) {
    readRow("app_groupStore2.csv", {{0, "5"}, {4, "10"}, {5, "100"}, {6, "50"}, {7, "90"}, {14, "100"}});  // one step
    const auto& window = open(466);
    // 60 is past the 50 in column 6, so the price is the 90 of column 7 and no longer 100.
    arrives(GC_GroupBuyNew_OpenPanelMessage{.goods = {{5, 60, 0}}, .gold = 40});
    EXPECT_TRUE(window.isOpened);
    EXPECT_NE(textsOn(window).find("Giá nay: 90 Vàng"), std::string::npos) << textsOn(window);
}

TEST_F(EventWindows, theGuildsSwitchShowsWhatTheServerHasSet) {
    const auto& window = open(109);
    arrives(GC_Alliance_myInfoMessage{.unionId = 3, .rankId = UnionData.HEAD});
    auto& enrolment = *allOf<CheckBox>(window).front();
    client.click(enrolment);
    // The click merely asks the server, and the tick follows with its answer. Otherwise a refusal
    // would leave a wrong state on show.
    EXPECT_FALSE(enrolment.selected());
    network.reply(network.open.size() - 1, Reply().id(GC_Alliance_operateMessage::type).ints({1000, 5}));
    EXPECT_TRUE(enrolment.selected());
}

TEST_F(EventWindows, theNextRacePaysToo) {  // also if nobody has looked at its ranks while it ran
    using Race = ScoreRaceRanking;
    const auto ranks = make<OneServerRank>(ScoreRace::GAMBLING, Call());
    // The begin time tells one race from another. After TAKEN for race 1 a late READY for the same
    // race must not bring the button back, while READY for race 2 must.
    const auto pays = [&](int64_t begin, int32_t status) {
        ranks->updateData({.beginTime = Long::of(begin), .status = status});
        return allOf<Button>(*ranks).back()->enable();
    };
    EXPECT_TRUE(pays(1, Race::READY));
    EXPECT_FALSE(pays(1, Race::TAKEN));
    EXPECT_FALSE(pays(1, Race::READY)) << "an answer from before the claim";
    EXPECT_TRUE(pays(2, Race::READY));
}

TEST_F(EventWindows, anInvitationEventThatBeginsLaterIsWithinReach) {
    for (const int running : {201, 202}) {
        showIn(259, given(std::vector{running}));
        const auto tabs = allOf<ButtonTab>(open(259));
        EXPECT_TRUE(tabs.at(0)->enable() == (running == 201) && tabs.at(1)->enable() == (running == 202)) << running;
        // The panel is closed so that the next round opens it afresh with the other event.
        UIManager::closePanel(259);
    }
}

TEST_F(EventWindows, aSignedDayIsGrantedEvenIfTheWindowHasClosed) {
    // Row 31 grants 50 gold, doubled from VIP level 3 on, which the player has: 50 × 2 = 100.
    readRows("app_signIn.csv", {{{0, "31"}, {2, "1"}, {3, "2"}, {4, "50"}, {20, "3"}}});
    UserData.ownVipLv = 3;
    UserData.gold = 0;
    const auto& window = open(26);
    // 30 days are signed, so the click is for day 31. The day has to be kept from the click on,
    // because the next message already counts 31 and would point one day too far.
    arrives(GC_newSign_infoMessage{.count = 30, .flag = 1, .boxes = {}});
    Event click(mouse::CLICK);
    allOf<SWFLoader>(window).front()->dispatch(click);
    arrives(GC_newSign_infoMessage{.count = 31, .flag = 0, .boxes = {}});  // which holds the signed day already
    UIManager::closePanel(26);
    ASSERT_EQ(network.type(network.open.size() - 1), CG_newSign_doMessage::type);
    network.reply(network.open.size() - 1, Reply().id(GC_newSign_doMessage::type).ints({1000}));
    EXPECT_EQ(UserData.gold, 100u);
    // After the grant the state is asked for again, even with the window closed.
    EXPECT_EQ(network.type(network.open.size() - 1), 11505);
}

TEST_F(EventWindows, twoGamesOfTheSameScoreCountTwice) {
    const auto& window = open(492);
    arrives(GC_Act_BuyGift_Game_OpenPanelMessage{.state = 2});
    // Both games are played with the same clicks and pauses, so their scores and requests are
    // alike. They must not be taken for one request sent twice.
    for (int game = 0; game < 2; ++game) {
        client.click(window.toStage()(Point{470, 444}));  // begin
        for (int arrow = 0; arrow < 3; ++arrow) {
            client.click(window.toStage()(Point{394, 271}));
            // 200 ms go by after an arrow is clicked, before the next click is made.
            for (int i = 0; i < 4; ++i) client.after(50);
        }
    }
    network.reply(0, Reply().tell(GC_Act_BuyGift_Game_AddScoreMessage{}));
    // One score has been answered and the second is still waiting to be, so it was not dropped.
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), 7064);
}

}  // namespace
