/*
 * Drives the windows of gifts, offers and events with messages from the server and looks at what
 * the player could see or do. A test opens a window by its id, lets a message arrive, then checks
 * which buttons are enabled, which words are shown, or which request a press sends. Tables and
 * shared settings have to be in place before the message that reads them. Other tests cover
 * timing: late replies, refused requests and windows that wait for their turn.
 */
#include "net/message/platformEvents.h"

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "base/lang.h"
#include "client.h"
#include "globals/constObject.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "net/message/coupon.h"
#include "net/message/dayGifts.h"
#include "net/message/giftCodes.h"
#include "net/message/mail.h"
#include "net/message/platformGifts.h"
#include "net/message/signRounds.h"
#include "net/message/suggestBuy.h"
#include "net/message/tradeEvents.h"
#include "net/message/vipGift.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/common/networkNotices.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/panel.h"
#include "util/hostPage.h"

namespace {

class PlatformEvents : public GameDataTest {
protected:
    PlatformEvents() {
        // The windows have to be known to the UIManager before a test opens one of them.
        UIManager::init();
        UIManager::initActiveUI({213, 215, 247, 264, 293, 322, 361});
    }
    ~PlatformEvents() override {
        LangManager = {};
        ConstObject = {};
        HostPage = {};
    }

    // The reference is to the UIManager's own window, so a test can look at isOpened even after
    // the window has closed.
    BasePanel& open(uint32_t id) {
        UIManager::openPanel(id);
        return *UIManager::getPanelByID(id);
    }
    // The numbers of each request of that type since the last call.
    using Numbers = std::vector<int32_t>;
    using Requests = std::vector<Numbers>;
    // Empties the network as it reads: requests of other types are answered with the error too and
    // are lost to later checks. The body is cut into four-byte numbers, so a Long shows up as two.
    Requests asked(int type) {
        Requests all;
        // The answer stands in the loop's step so that `continue` passes through it as well;
        // otherwise a request of another type would stay in front for ever.
        for (; !network.open.empty(); network.answer(0, {.error = "Looked at"})) {
            auto request = readHttpFrame(network.open[0].body);
            if (!request || request->type != type) continue;
            all.emplace_back(request->body.length() / 4);
            for (int32_t& number : all.back()) number = request->body.readInt();
        }
        return all;
    }
    static std::vector<uint32_t> enabled(const BasePanel& window) {  // of the buttons that have an id
        std::vector<uint32_t> ids;
        for (const auto* const button : allOf<Button>(window))
            if (button->id && button->enable()) ids.push_back(button->id);
        return ids;
    }
    static bool says(const BasePanel& window, std::string_view words) {
        return textsOn(window).find(words) != std::string::npos;
    }
    // Calls are appended, so an unexpected second one shows up in the comparison. Tests that go on
    // have to empty `called` themselves.
    void recordPage() {
        HostPage.call = [this](std::string_view function, const auto& values) {
            called += function;
            for (const auto& value : values) called += std::visit([](auto& v) { return "|" + Value(v).text; }, value);
            return std::string();
        };
    }
    // The 7 and the 9 differ from the 0 and 1 that some windows hand on instead, which makes the
    // two cases distinguishable.
    static GC_Vip_GiftMessage offer(int kind) { return {kind, "o", "t", "m", "a", 7, 9}; }
    std::string called;
    using Ids = std::vector<uint32_t>;

    Client client;
    FakeNetwork network;
};

// The level picks the first gift: 2 gives 1020, 5 gives 1050 and 9 gives 1090. With year and super
// both set, 1990 and 1510 follow. Without a level the year alone brings nothing, and button 1
// stays disabled.
TEST_F(PlatformEvents, theBlueDiamondClaimsWhatItsLevelAndKindBring) {
    const auto& window = open(41);
    const struct {
        int level, year, super;
        Numbers claim;  // with its count in front; none: it cannot be pressed
    } cases[]{{2, 0, 0, {1, 1020}}, {5, 1, 1, {3, 1050, 1990, 1510}}, {9, 0, 0, {1, 1090}}, {0, 1, 0, {}}};
    for (const auto& [level, year, super, claim] : cases) {
        UserData.blueLv = level;
        UserData.isYearBlue = year;
        UserData.isSuperBlue = super;
        // Sent after the three fields are set, because the reply is judged by them.
        send(CG_Vip_Gift_BlueInfoMessage{});
        // It has no result code.
        network.reply(network.open.size() - 1, Reply().id(28008).ints({1020, 1, 7, 0, 1990, 0, 1, 1010, 2, 50, 3, 0}));
        ASSERT_EQ(enabled(window), claim.empty() ? Ids{2} : (Ids{1, 2})) << level;
        if (claim.empty()) continue;
        press(window, 1);
        EXPECT_EQ(asked(28009), Requests{claim});
        // The confirmation disables button 1 again, so the same gift can't be claimed twice.
        arrives(GC_Vip_Get_BlueGiftMessage{});
        EXPECT_EQ(enabled(window), Ids{2});
    }
}

// Tries the edges of the bands: 5 still belongs to 1010 and 6 already to 1020, while 46 and 100
// share 1060. Level 101 has no gift, so the request carries just a count of 0.
TEST_F(PlatformEvents, aLevelOf3366ClaimsTheGiftOfItsBand) {
    const auto& window = open(54);
    for (const auto& [level, gift] : {std::pair{5, 1010}, {6, 1020}, {46, 1060}, {100, 1060}, {101, 0}}) {
        UserData.thr366Lv = level;
        arrives(GC_Vip_Gift_threeSixInfoMessage{1});  // beyond the bands the button stays as it was
        press(window, 1);
        EXPECT_EQ(asked(28017), Requests{gift ? (Numbers{1, gift}) : Numbers{0}}) << level;
    }
}

// The states are a comma-separated text, one for each gift from 90020 on, and 2 means ready: in
// "3,2,4,9" that is the second, 90021. An unreadable "x" keeps its place, so the gift after it
// doesn't move up.
TEST_F(PlatformEvents, onlineGiftsFollowTheirStatesAndAreNotClaimedInAHurry) {
    const auto& window = open(85);
    for (const auto& [states, ready] :
         {std::pair{"", Ids{}}, {"3,2,4,9", {90021}}, {"2", {90020}}, {"2,x,2", {90020, 90022}}}) {
        arrives(GC_Online_ListMessage{states});
        EXPECT_EQ(enabled(window), ready) << states;
    }
    press(window, 90020);
    // Pressed right after the first one: nothing is sent for it, yet it has to stay enabled for
    // later.
    press(window, 90022);
    EXPECT_EQ(asked(11242), Requests{Numbers{90020}});
    // This id is none of the ready gifts and must leave the buttons alone; the next one disables
    // its own.
    arrives(GC_Online_RewardMessage{90016});
    arrives(GC_Online_RewardMessage{90020});
    EXPECT_EQ(enabled(window), Ids{90022});
}

// All three replies arrive for each window, but just the awaited one opens. Once the player has
// closed it, the same replies open nothing.
TEST_F(PlatformEvents, aLateReplyDoesNotBringAWindowBack) {
    const auto replies = [] {
        arrives(GC_CharityAct_InfoMessage{});
        arrives(GC_CdkeyMessage{});
        arrives(GC_Vip_Gift_BlueInfoMessage{});
    };
    for (const uint32_t id : {224u, 46u, 93u}) {
        awaitWindow(id);
        replies();
        EXPECT_EQ(UIManager::openedIds(), Ids{id});
        UIManager::closePanel(id);
        replies();
        EXPECT_EQ(UIManager::openedIds(), Ids{});
    }
}

TEST_F(PlatformEvents, theTreasureBoxesAreCountedAgainstTheDaysLimitAndNotAgainstAPurchaseValue) {
    const auto& window = open(53);
    arrives(GC_Vip_GiftMessage{.kind = 3, .mid = "secret", .number = 2});
    // The 2 comes from the message's number; the limit of 5 isn't part of the message.
    EXPECT_TRUE(says(window, "您已获得 2 / 5 个"));
}

// All windows get the same offer. Window 78 hands on its 7 and 9 and tells a purchase for oneself
// from a gift, whereas 53 and 62 put 0 and 1 in those places. Of these, only 62 stays open after
// the press.
TEST_F(PlatformEvents, eachPurchaseHandsThePageItsOwnValues) {
    recordPage();
    Launch.platform = PlatformParam.QQ_YELLOW;
    const struct {
        uint32_t panel, button;
        const char* call;
        bool staysOpen;
    } cases[]{{78, 1, "vipGift|o|t|m|a|7|self|9", false},
              {78, 2, "vipGift|o|t|m|a|7|send|9", false},
              {53, 1, "vipGift|o|t|m|a|0|self|1", false},
              {62, 1, "vipGift|o|t|m|a|0|self|1", true}};
    for (const auto& [panel, button, call, staysOpen] : cases) {
        const auto& window = open(panel);
        arrives(offer(CG_Vip_GiftMessage::ACTIVITY));
        press(window, button);
        // The exchange empties the record, so the next case sees its own call alone.
        EXPECT_EQ(std::exchange(called, ""), call);
        EXPECT_EQ(window.isOpened, staysOpen) << panel;
    }
    // No press is needed here: the arriving reminder starts the purchase by itself.
    open(116);
    arrives(offer(CG_Vip_GiftMessage::REMINDER));
    EXPECT_EQ(called, "vipGift|o|t|m|a|0|self|1");
}

// The press only asks for the offer, and the purchase starts when it arrives. If that request has
// failed, a later offer must not be taken for its answer. The second round shows that an unrefused
// press still works.
TEST_F(PlatformEvents, aRefusedPurchaseIsNotStartedByTheNextReply) {
    recordPage();
    Launch.platform = PlatformParam.QQ_BLUE;
    for (const bool isRefused : {true, false}) {
        auto& welfare = open(310);
        arrives(GC_GetBlueCdkStatusMessage{1});
        press(welfare, 3);
        if (isRefused) network.answer(0, {.error = "lost"});
        arrives(offer(CG_Vip_GiftMessage::ACTIVITY));
        EXPECT_EQ(called, isRefused ? "" : "vipGift|o|t|m|a|7|1|9");
    }
}

TEST_F(PlatformEvents, theReturningPlayersGiftOutlastsOtherWindows) {
    const auto& gift = open(57);
    open(92);
    EXPECT_TRUE(gift.isOpened);
}

// Nothing opens during a battle. Afterwards the windows come one at a time, the coupon first
// although the letters arrived before it.
TEST_F(PlatformEvents, whatIsOfferedWaitsItsTurnAndStaysUntilThePlayerClosesIt) {
    constexpr uint32_t LETTERS = 87, COUPON = 83;
    Resources.merged.insert({"QQBondAssets", "TimeLimitAssets"});
    const auto openedSoon = [&] {
        client.after(1000);
        return UIManager::openedIds();
    };
    SceneType.curType = SceneType.BATTLE;
    arrives(GC_User_Letter_ListMessage{GmLetter::SYSTEM, {{"Welcome"}}});
    arrives(GC_Get_Coupon_InfoMessage{3});
    EXPECT_EQ(openedSoon(), Ids{});
    SceneType.curType = SceneType.MAIN;
    EXPECT_EQ(openedSoon(), Ids{COUPON});
    // Clearing isn't closing: the coupon was swept away unread and has to come back, while
    // closePanel below is the player's own decision and final.
    UIManager::clear();  // a battle has taken its place
    EXPECT_EQ(openedSoon(), Ids{COUPON});
    UIManager::closePanel(COUPON);
    EXPECT_EQ(openedSoon(), Ids{LETTERS});

    UserData.uId = {0, 9};
    showNetworkNotices();
    send(Empty<6100>{});
    // The notice of a lost request must neither replace the letters nor leave a window behind
    // them.
    network.answer(network.open.size() - 1, {.error = "lost"});
    EXPECT_EQ(openedSoon(), Ids{LETTERS});
    UIManager::closePanel(LETTERS);
    EXPECT_EQ(openedSoon(), Ids{});
}

TEST_F(PlatformEvents, theWebShopsRowsFollowTheirStates) {
    const auto& window = open(166);
    arrives(GC_GROUPON_OPENMessage{{{1, 0}, {2, 1}, {3, 2}, {4, 1}, {0, 1}, {1, 9}}});
    // Of the six entries, which include an id of 0 and a state of 9, just two leave a button
    // enabled.
    EXPECT_EQ(enabled(window), (Ids{1, 5}));
}

// The days are rounded up to the next 7 and end at 21: 8 gives 14, 15 gives 21, and 30 still gives
// 21.
TEST_F(PlatformEvents, theBigPrizeGrowsWithTheSignedDays) {
    const auto& window = open(560);
    for (const auto& [days, tier] :
         {std::pair{7, "đủ 7 "}, {8, "đủ 14"}, {14, "đủ 14"}, {15, "đủ 21"}, {30, "đủ 21"}}) {
        arrives(GC_SigninNew_OpenMessage{.signedDays = days, .days = {3, 1}, .prizeState = 2});
        EXPECT_TRUE(says(window, tier)) << days;
        EXPECT_EQ(enabled(window), Ids{12});
    }
}

// Only rows 2 and 3 have something in column 5. After a move the claim waits until the figure has
// walked there, so nothing is sent at first and the request for 2 follows within eight frames.
TEST_F(PlatformEvents, aGiftOnTheBoardIsClaimedOnArrivalOrAtTheNextOpening) {
    readRows("app_runAward.csv", {{{0, "1"}}, {{0, "2"}, {5, "70"}}, {{0, "3"}, {5, "71"}}});
    open(315);
    arrives(GC_RunSign_InfoMessage{.moved = 2, .step = 2});
    EXPECT_TRUE(asked(5452).empty());
    for (int frame = 0; frame < 8; ++frame) client.after(100);
    EXPECT_EQ(asked(5452), Requests{Numbers{2}});

    arrives(GC_RunSign_InfoMessage{.moved = 1, .step = 3});
    // Closed before the walk has ended, so the claim for 3 is still due. The next opening reports
    // no move and sends it at once.
    UIManager::closePanel(315);
    open(315);
    arrives(GC_RunSign_InfoMessage{.step = 3});
    EXPECT_EQ(asked(5452), Requests{Numbers{3}});
    // The square is now listed as claimed, and the same step asks for nothing more.
    arrives(GC_RunSign_InfoMessage{.step = 3, .squares = {{3, 1}}});
    EXPECT_TRUE(asked(5452).empty());
}

TEST_F(PlatformEvents, theLadderShowsItsFirstStepAndTheNextWithinReach) {
    readRows("app_shop.csv", {{{0, "8"}, {15, "500"}}});
    // Points to the row above, whose column 15 gives the 500 in the text.
    ConstObject.shop1Id = 8;
    const auto& window = open(490);
    arrives(GC_Act_Ladder_BuyMessage{Long::of(int64_t(2000)), {{1, 6, 2}, {1, 7, 2}, {1, 8, 1}, {1, 9, 0}}});
    EXPECT_EQ(enabled(window), Ids{3});
    EXPECT_TRUE(says(window, "1000|500"));
    // Nobody closes the window; it has to go by itself when its time is up.
    for (int second = 0; second < 3; ++second) client.after(1000);
    EXPECT_FALSE(window.isOpened);
}

// Both rows are pressed but only the first is confirmed, so the second must stay enabled.
TEST_F(PlatformEvents, aRebateThatIsGrantedDisablesItsOwnRow) {
    readRows("app_partyRebate.csv", {{{0, "1"}}, {{0, "2"}}});
    const auto& window = open(451);
    arrives(GC_Act_Rebate_OpenpanelMessage{.rebates = {{1, 0, 0, 1}, {2, 0, 0, 1}}});
    press(window, 1);
    press(window, 2);
    arrives(GC_Act_Rebate_AwardMessage{1});
    EXPECT_EQ(enabled(window), Ids{2});
}

// Column 2 picks the currency and column 3 the price: the first refining costs 20000 silver, the
// second 50 gold. The confirmation alone has to move the price on, without another info message.
TEST_F(PlatformEvents, afterARefiningThePriceIsTheNextOneAtOnce) {
    readRows("app_refineExp.csv", {{{0, "1"}, {2, "1"}, {3, "20000"}}, {{0, "2"}, {2, "2"}, {3, "50"}}});
    LangManager.langPackage["refineGet"] = "{0} {1}";
    const auto& window = open(396);
    arrives(GC_RefineExp_InfoMessage{.winners = {{"<b>Sói</b>", 5}}});
    EXPECT_TRUE(says(window, "本次花费银币：20000"));
    // The winner's name is shown letter by letter; tags in it are not read as markup.
    EXPECT_TRUE(says(window, "<b>Sói</b> 5"));
    arrives(GC_RefineExp_AwardMessage{.done = 1});
    EXPECT_TRUE(says(window, "本次花费金币：50"));
    arrives(GC_RefineExp_AwardMessage{.done = 6});
    EXPECT_EQ(enabled(window), Ids{});
}

// The empty list must not leave the window unable to show the next one. Column 8 allows 5 and 2
// are used, which leaves "3/5".
TEST_F(PlatformEvents, theExchangeShowsOffersAgainAfterAnEmptyList) {
    readRows("app_specialExchange.csv", {{{0, "1"}, {8, "5"}}});
    const auto& window = open(554);
    arrives(GC_Act_Exchange_OpenPanelMessage{});
    arrives(GC_Act_Exchange_OpenPanelMessage{.offers = {{1, 2}}});
    EXPECT_TRUE(says(window, "3/5"));
}

// At level 40 the pack for level 50 is out of reach, and 30021 is listed as bought, so 30020
// remains.
TEST_F(PlatformEvents, aRecommendedPackNeedsItsLevelAndIsSoldOnce) {
    readRows("app_suggest.csv", {{{0, "30020"}, {22, "20"}}, {{0, "30021"}, {22, "30"}}, {{0, "30022"}, {22, "50"}}});
    UserData.level = 40;
    const auto& window = open(114);
    arrives(GC_Suggest_Buy_InfoMessage{{{30, 30021}}});
    EXPECT_EQ(enabled(window), Ids{30020});
}

}  // namespace
