/*
 * Plays a server that is slow, silent or refusing, and checks what the client asks again, when,
 * and what stays disabled meanwhile. A test sends messages through Session, send or a window,
 * answers the requests in network.open, moves the clock with client.after and looks at what is
 * open then. Two failures differ for a deed: a status of 503 means that nothing was done, while an
 * error of "lost" leaves that open, so the new state is asked for instead. Answers can raise
 * further questions, which is why many tests answer in a loop until nothing is open.
 */
#include "ui/common/battleReport.h"
#include "ui/common/session.h"

#include <gmock/gmock.h>

#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "com/zolt/events/eventManager.h"
#include "data/guild.h"
#include "globals/constantType.h"
#include "globals/serverParam.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/link/guild.h"
#include "manager/link/link.h"
#include "net/httpServerManager.h"
#include "net/message/activityList.h"
#include "net/message/equipWork.h"
#include "net/message/expedition.h"
#include "net/message/horse.h"
#include "net/message/identity.h"
#include "net/message/loginGift.h"
#include "net/message/pet.h"
#include "net/message/role.h"
#include "net/message/side.h"
#include "net/message/token.h"
#include "net/message/union.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/networkNotices.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/panel.h"
#include "ui/kit/pollWhile.h"
#include "ui/map/homeMap.h"
#include "ui/panel/alert.h"
#include "util/hostPage.h"
#include "util/purse.h"
#include "vo/petAppend.h"

namespace {

class Handed final : public BasePanel {  // shows what it was handed, and has nothing to ask
public:
    Handed() : BasePanel({.panelId = 9104}) {}
};
const PanelEntry<Handed> handed{"testHanded"};

class SessionTest : public testing::Test {
protected:
    SessionTest() { UIManager::init(); }
    ~SessionTest() override {
        UserData = {};
        HostPage = {};
        ServerParam = {};
    }

    Client client;
    FakeNetwork network;
};

}  // namespace

TEST_F(SessionTest, aLostQuestionIsAskedAgainUntilItIsAnswered) {
    Session::insistOnEach(Empty<6100>{});
    network.answer(0, {.error = "lost"});
    client.after(6000);
    ASSERT_EQ(network.type(0), 6100);
    // A refusal is an answer too: the -1 settles the question, and six seconds later it is not out
    // again.
    network.reply(0, Reply().id(6101).ints({-1}));
    client.after(6000);
    EXPECT_TRUE(network.open.empty());
}

// Else a battle would be won for nothing; and twice, if the report had been booked.
TEST_F(SessionTest, aBattlesEndIsReportedAgainOnlyIfTheServerHasNotHeardIt) {
    Life battle;
    bool isRefused = false;
    reportBattle(Empty<6100>{}, battle, [&] { isRefused = true; });
    network.answer(0, {.status = 503});
    client.after(2500);
    ASSERT_EQ(network.type(0), 6100);
    EXPECT_FALSE(isRefused);
    // The server may have booked this report before the answer got lost. So it is not repeated;
    // the callback runs and the player's state is asked for.
    network.answer(0, {.error = "lost"});
    EXPECT_TRUE(isRefused);
    client.after(2500);
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_Loading_RoleMessage::type);
}

// Another battle would be taken for won as the server is told at last.
TEST_F(SessionTest, howALongOutageLeavesABattleIsToldOnceItIsOverAndBeforeTheNextOneBegins) {
    Life battle;
    bool isLetGo = false;
    reportBattle(Empty<6100>{}, battle, [&] { isLetGo = true; });
    // Ten rounds of ten seconds without a working server: the report stays owed and
    // tellsLastBattle goes on saying so, even though the callback has let the player go by the
    // end.
    for (int press = 0; press < 10; ++press) {
        send(CGGetTokenMessage{});
        while (!network.open.empty()) network.answer(0, {.status = 503});
        client.after(10'000);
        EXPECT_TRUE(tellsLastBattle());
    }
    EXPECT_TRUE(isLetGo);
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), 6100);
    EXPECT_TRUE(tellsLastBattle()) << "it is on its way";
    // Asking while the report is out must not send it twice, so there is still one request.
    EXPECT_EQ(network.open.size(), 1u);
    network.reply(0, Reply().id(6101).ints({1000}));
    EXPECT_FALSE(tellsLastBattle());
}

TEST_F(SessionTest, afterABattleSlowErrorsHoldNobodyAndImpatienceCostsNoWin) {
    Life battle;
    bool isLetGo = false;
    reportBattle(Empty<6100>{}, battle, [&] { isLetGo = true; });
    // After twelve seconds of waiting one 503 is enough to run the callback, whereas after a quick
    // 503 the player is still held.
    client.after(12'000);
    network.answer(0, {.status = 503});
    EXPECT_TRUE(isLetGo);
    // A press sends the report again at once, without the clock moving, or there would be no
    // request for the next answer. Ten failures do not use it up.
    for (int press = 0; press < 10; ++press) {
        EXPECT_TRUE(tellsLastBattle()) << "he presses the sword, which must not cost him the win";
        network.answer(0, {.status = 503});
    }
}

TEST_F(SessionTest, ofChoicesInAPlaceOnlyTheLastIsAskedForAgain) {
    // Loses the question for each of two kinds and returns how many are out again after six
    // seconds. It then answers what is open, so that the second call starts with an empty network.
    const auto askedAgain = [this](const auto& insist) {
        for (const int32_t kind : {1, 2}) {
            insist(CG_Get_Activity_InfoMessage{kind});
            network.answer(0, {.error = "lost"});
        }
        client.after(6000);
        const size_t count = network.open.size();
        while (!network.open.empty()) network.reply(0, Reply());
        return count;
    };
    // Both choices have the same type, so the later takes the place of the earlier. With
    // insistOnEach they count as two questions and both return.
    EXPECT_EQ(askedAgain([](const Request& choice) { Session::insistOnLast(choice, wholeRun()); }), 1u);
    EXPECT_EQ(askedAgain([](const Request& state) { Session::insistOnEach(state); }), 2u);
}

TEST_F(SessionTest, whatSpendsRestsUntilTheNewPriceIsThere) {
    for (const auto spend : {Session::sendThenAsk, Session::sendOrAsk}) {
        auto rest = std::make_shared<int>();
        const std::weak_ptr isResting = rest;
        spend(Empty<6100>{}, Empty<6102>{}, rest);
        // From here on only the client's own code can hold the rest, so the weak pointer expires
        // just when that lets go of it.
        rest.reset();
        network.answer(0, {.error = "lost"});
        while (network.type(0) != 6102) network.reply(0, Reply());  // what else is asked for after a lost answer
        network.answer(0, {.error = "lost"});
        client.after(6000);
        ASSERT_EQ(network.type(0), 6102);
        EXPECT_FALSE(isResting.expired());
        // Even a refusal of the question ends the rest, or the button would stay disabled for
        // good.
        network.reply(0, Reply().id(6103).ints({-1}));
        EXPECT_TRUE(isResting.expired());
    }
}

TEST_F(SessionTest, whatHeHasEnteredStaysAfterARefusal) {
    UnionThNewTemplateData row;
    row.costList = {{3, 11, 50}, {3, 12, 20}};
    LinkManager::toUnionTechnologyUpPanel(row);
    const auto holds = [this](int32_t wood) {
        network.reply(0, Reply().tell(GC_Alliance_openTeckMessage{.item1 = wood, .item2 = 100}));
    };
    holds(300);
    const BasePanel& window = *UIManager::getPanelByID(277);
    auto* const first = allOf<InputTxt>(window).at(0);
    first->numTxt->select(0, 3);
    first->numTxt->typed("30");
    Button& giveSecond = *allOf<Button>(window).rbegin()[2];  // minus and plus follow
    // Refused both times, the window asks for its state anew. With 300 in stock the entered 30
    // stays; with 20 it shrinks to min(20, 30) = 20.
    for (const int32_t wood : {300, 20}) {
        giveSecond.clickCallback(giveSecond);
        network.reply(0, Reply().id(GC_Alliance_UpTechMessage::type).ints({-8}));
        holds(wood);
        EXPECT_EQ(first->num(), std::min(wood, 30));
    }
}

TEST_F(SessionTest, whereHeStandsIsNoAnswerToWhatHeHas) {
    askWhatHeHas();
    Session::insistOnEach(CG_Loading_RoleMessage{});  // after a late battle report
    askWhatHeHas();
    int entries = 0;
    while (!network.open.empty()) {
        const int type = network.type(0);
        // The activity list must be asked for just once, though askWhatHeHas ran twice with a
        // question for the role from elsewhere in between.
        entries += type == CG_Get_Act_Type_ListMessage::type;
        network.reply(0, type == CG_Loading_RoleMessage::type ? Reply().tell(GC_Loading_RoleMessage{}) : Reply());
    }
    EXPECT_EQ(entries, 1);
}

TEST_F(SessionTest, aLongOutageIsNoStormOfQuestions) {
    showNetworkNotices();
    UserData.uId = {0, 9};
    int rounds = 0;
    // A lost answer can raise another question at once, so this runs until nothing is open. The
    // questions for the role are counted as a measure of how often the client asks for everything
    // anew.
    const auto loseAll = [&] {
        while (!network.open.empty()) {
            rounds += network.type(0) == CG_Loading_RoleMessage::type;
            network.answer(0, {.error = "lost"});
        }
    };
    for (int press = 0; press < 3; ++press) {
        send(Empty<6100>{});
        loseAll();
    }
    Session::insistOnEach(Empty<6102>{});  // nor do those that the client goes on asking bring the others along
    HomeMap::ask(1, 1);
    PollWhile poll{1000, [] { send(Empty<6104>{}); }};
    poll.holds(wholeRun());
    // Counting starts anew for the minute below. The poll alone fails again and again in it, so if
    // each failure brought a round of questions there would be dozens. Four at most are allowed,
    // but one at least, as the client must not give up.
    rounds = 0;
    for (int second = 0; second < 60; ++second) {
        client.after(1000);
        loseAll();
    }
    EXPECT_GE(rounds, 1);
    EXPECT_LE(rounds, 4);
}

TEST_F(SessionTest, onceALongOutageIsOverAllIsAskedForSoon) {
    showNetworkNotices();
    UserData.uId = {0, 9};
    Session::insistOnLast(Empty<6102>{}, wholeRun());
    for (int i = 0; i < 8; ++i) {
        send(CGGetTokenMessage{});
        while (!network.open.empty()) network.answer(0, {.error = "lost"});
        client.after(10'000);
    }
    while (!network.open.empty()) network.answer(0, {.error = "lost"});
    // One answered request shows that the server is back. What is still owed must then go out
    // within six seconds, however long the outage was.
    send(CGGetTokenMessage{});
    network.reply(0, Reply());
    for (int second = 0; second < 6; ++second) client.after(1000);
    std::vector<int> asked;
    for (size_t i = 0; i < network.open.size(); ++i) asked.push_back(network.type(i));
    EXPECT_THAT(asked, testing::IsSupersetOf({6102, CG_Loading_RoleMessage::type}));
}

TEST_F(SessionTest, aServiceBesideTheGameIsAskedWhileThePlayerStaysAndNothingRestsForItMeanwhile) {
    showNetworkNotices();
    ServerParam.rankUrl = "http://side";
    const http::Answer away{.status = 503};
    const Call ask = [] { HttpServerManager::getInstance().setMsg({SideKind::GLORY}); };
    auto rest = std::make_shared<int>();  // of a button that has bought something
    const std::weak_ptr isResting = rest;
    // The test gives away its own share, so the rest ends with the first failed answer: a button
    // must not hang on a service beside the game.
    holding(std::move(rest), ask);
    network.answer(0, away);
    EXPECT_TRUE(isResting.expired());
    ask();  // he opens the place again
    // After a failure the next attempt must be out within 6, then 11, then 21 seconds, which
    // leaves room for growing pauses.
    for (const double pause : {6000, 11'000, 21'000}) {
        ASSERT_EQ(network.open.size(), 1u);
        network.answer(0, away);
        for (double time = 0; time < pause; time += 1000) client.after(1000);
    }
    ASSERT_EQ(network.open.size(), 1u);
    network.answer(0, away);
    // The last request has just failed, so a repetition would be due; the end of the visit must
    // cancel it.
    Questions::visit.end();
    for (int second = 0; second < 60; ++second) client.after(1000);
    EXPECT_TRUE(network.open.empty());
}

TEST_F(SessionTest, afterALostAnswerFiguresItemsSceneAndOpenWindowsAreAskedForUntilTheyCome) {
    const http::Answer lost{.error = "lost"};
    // Answers what is open and whatever that raises, and returns the types in order. The flag is a
    // copy that the first turn clears, so at most one answer is lost.
    const auto answerAll = [&](bool isFirstLost) {
        std::vector<int> types;
        for (; !network.open.empty(); isFirstLost = false) {
            types.push_back(network.type(0));
            if (isFirstLost)
                network.answer(0, lost);
            else
                network.reply(0, Reply());
        }
        return types;
    };
    showNetworkNotices();
    UserData.uId = {0, 9};
    Link{.scene = SceneType.EXPEDITION_SCENE, .ask = {CG_Expedition_InfoMessage{}}}();
    Link{.panel = 319, .ask = {Empty<30009>{}}}();  // the stable, which itself asks for its horses
    answerAll(false);
    const auto rest = std::make_shared<int>();
    send(Empty<6100>{}, wholeRun(), {.until = rest});
    network.answer(0, lost);
    // One lost answer is enough to have the whole set asked for again within six seconds, so the
    // second turn expects the same five types. After the turn without a loss the network stays
    // empty.
    for (const bool isLostToo : {true, false}) {
        EXPECT_THAT(answerAll(isLostToo), testing::IsSupersetOf({10201, 13000, CG_Expedition_InfoMessage::type, 30009,
                                                                 CG_HorseBagMessage::type}));
        EXPECT_EQ(rest.use_count(), 1);
        client.after(6000);
    }
    EXPECT_TRUE(network.open.empty());
}

TEST_F(SessionTest, whatRestsUntilTheNewStateIsThereDoesSoThroughAnOutage) {
    showNetworkNotices();
    UserData.uId = {0, 9};
    const auto rest = std::make_shared<int>(), another = std::make_shared<int>();
    send(Empty<6100>{}, wholeRun(), {.until = rest});
    send(Empty<6102>{}, wholeRun(), {.until = another});
    network.answer(0, {.error = "lost"});
    // Sends a copy of each open request, decoded from its body, while the originals are still out.
    // The count is taken before the first send, so the copies are not copied in turn.
    for (size_t i = network.open.size(); i-- > 0;) send(*readHttpFrame(network.open[i].body));  // as he opens a window
    while (!network.open.empty()) network.answer(0, {.error = "lost"});
    EXPECT_GT(rest.use_count(), 1);
    EXPECT_GT(another.use_count(), 1);
    client.after(6000);
    while (!network.open.empty()) network.reply(0, Reply());
    EXPECT_EQ(rest.use_count(), 1);
    EXPECT_EQ(another.use_count(), 1);
}

TEST_F(SessionTest, whatWasOrderedCanBeOrderedAgainOnlyOnceThePlayerSeesWhatCameOfIt) {
    showNetworkNotices();
    UserData.uId = {0, 9};
    const Call order = [] { send(Empty<6100>{}); };
    // One button orders on its click, the other only once the dialog it opens has been confirmed.
    // Both must be disabled by the order, although nothing names the button when it is sent.
    const auto atOnce = make<Button>(ButtonPictures::named("order"), [=](Button&) { order(); });
    const auto asking =
        make<Button>(ButtonPictures::named("order"), [=](Button&) { confirmThen(wholeRun(), "?", order); });
    for (const auto& one : {atOnce, asking}) {
        client.stage->addChild(one);
        client.after(500);
        client.click(*one);
        if (Alert::isOpened()) press(*UIManager::getPanelByID(10), 0);
        one->removeFromParent();
        ASSERT_EQ(network.type(0), 6100);
        network.answer(0, {.error = "lost"});
        // Off the stage and with its answer lost, the button stays disabled until the questions
        // about the new state are answered.
        EXPECT_FALSE(one->enable());
        while (!network.open.empty()) network.reply(0, Reply());
        EXPECT_TRUE(one->enable());
    }
}

TEST_F(SessionTest, aWindowWithNothingToAskClosesAfterALostDeedButNotAfterWhatTheClientAskedByItself) {
    showNetworkNotices();
    UserData.uId = {0, 9};
    const Call ask = [] { send(Empty<6100>{}); };
    auto* const window = openPanel<Handed>();
    // A refusal makes the client itself send 6100. Losing that answer does not close the window,
    // as it is no deed of the player.
    send(Empty<6102>{}, wholeRun(), {.refused = ask});
    network.reply(0, Reply().id(6103).ints({-1}));
    network.answer(0, {.error = "lost"});
    EXPECT_TRUE(window->isOpened);
    while (!network.open.empty()) network.reply(0, Reply());
    Session::insistOnEach(Empty<6104>{});
    network.answer(0, {.error = "lost"});
    EXPECT_TRUE(window->isOpened);
    while (!network.open.empty()) network.reply(0, Reply());
    ask();
    network.answer(0, {.status = 503});  // nothing was done: a battle's result waits until its end is told again
    EXPECT_TRUE(window->isOpened);
    while (!network.open.empty()) network.reply(0, Reply());
    // The case that closes the window comes last, since the earlier ones need it open. Sent
    // directly, the same request counts as a deed, and its loss leaves a window that has no
    // question to renew what it shows.
    ask();
    network.answer(0, {.error = "lost"});
    EXPECT_FALSE(window->isOpened);
}

TEST_F(SessionTest, atHomeTheRestOfTheStartIsAskedFor) {
    UserData.newGuidIndex = UserData.newGuidTotal + 1;
    for (const uint32_t vipLevel : {11u, 12u}) {
        UserData.ownVipLv = vipLevel;
        BackgroundLoadManager.startGoesOn();
        std::vector<int> asked;
        for (; !network.open.empty(); network.reply(0, Reply())) asked.push_back(network.type(0));
        EXPECT_EQ(asked.front(), 19020);
        // The comparison counts as 1 or 0: the question goes out once at level 12 and not at 11.
        EXPECT_EQ(std::ranges::count(asked, 10423), vipLevel == 12);  // the black market
        EXPECT_EQ(std::ranges::count(asked, 11202), 3);  // the first gifts; as there are none, those for staying
    }
}

TEST_F(SessionTest, petAndLordAreAskedForAsSoonAsThePlayerHasThem) {
    UserData.level = PetAppend.LEVEL - 1;
    BackgroundLoadManager.startGoesOn();
    for (; !network.open.empty(); network.reply(0, Reply())) EXPECT_NE(network.type(0), 13630);
    ++UserData.level;
    EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
    EXPECT_EQ(network.type(0), 13630);
    network.reply(0, Reply());
    UserData.maxWaveId = ConstantType.zhuGongShowWave;
    EventManager::dispatchEvent(GameEvent(GameEvent::BEST_WAVE_CHANGED, UserData.maxWaveId));
    EXPECT_EQ(network.type(0), 19020);
    while (!network.open.empty()) network.reply(0, Reply());
    EventManager::dispatchEvent(GameEvent(GameEvent::BEST_WAVE_CHANGED, ++UserData.maxWaveId));
    EXPECT_TRUE(network.open.empty()) << "he would read five refusals after each wave";
    // The wave that opens the lord was passed without an event, so loading the player has to catch
    // up: the first load asks 19020, the second nothing, written as 0.
    UserData.maxWaveId = ConstantType.zhuGongOpenWave() + 1;  // the ends of two battles got lost
    for (const int asked : {19020, 0}) {
        EventManager::dispatchEvent(GameEvent(GameEvent::PLAYER_LOADED));
        EXPECT_EQ(network.open.empty() ? 0 : network.type(0), asked);
        while (!network.open.empty()) network.reply(0, Reply());
    }
}

TEST_F(SessionTest, whatPetAndEquipmentGainCountsEvenIfTheWindowIsClosed) {
    // Opening the window may raise questions of its own; they are answered first, so the one
    // request left comes from what was gained. The second call clears away the question that the
    // first left open in the same way.
    const auto asksAgain = [&](int panel, int question, const Call& gained) {
        UIManager::openPanel(panel);
        UIManager::closePanel(panel);
        while (!network.open.empty()) network.reply(0, Reply());
        gained();
        ASSERT_EQ(network.open.size(), 1u);
        EXPECT_EQ(network.type(0), question);
    };
    asksAgain(276, 13630, [] { arrives(GC_DOGZ_CHOICE_SKILLMessage{}); });
    asksAgain(9, 11000, [] { arrives(GC_GodEquip_SynthesisMessage{}); });
}

TEST_F(SessionTest, whoPlaysOnPastMidnightIsAskedForWhatEachDayBrings) {
    UserData.ownVipLv = 12;
    BackgroundLoadManager.startGoesOn();
    LinkManager::enterArenaScene();
    while (isSomethingOut()) deliverOutside();
    while (!network.open.empty()) network.reply(0, Reply());
    for (int day = 0; day < 2; ++day) {
        client.after(24 * 3'600'000);
        std::vector<int> asked;
        const auto replyToAll = [&] {
            for (; !network.open.empty(); network.reply(0, Reply())) asked.push_back(network.type(0));
        };
        client.after(20'000);
        // The click starts the quiet time anew. Twenty seconds after it 30000 is not yet asked
        // for; ten seconds later, at thirty, it is.
        client.click({1, 1});  // he is busy: what he sees stays as it is
        client.after(20'000);
        replyToAll();
        EXPECT_THAT(asked, testing::Not(testing::Contains(30000)));
        client.after(10'000);
        replyToAll();
        // His figures, both chains of login gifts, the black market, and the fights left in the arena, where he is:
        EXPECT_THAT(asked, testing::IsSupersetOf({10201, 11202, 11202, 10423, 30000}));
    }
}

TEST_F(SessionTest, aPlayerWhomTheServerSendsAwayIsToldAndLedToTheLogin) {
    std::string called;
    PlatformParam.device = PlatformParamState::D_WEB;
    HostPage.call = [&](std::string_view function, const auto&) { return called = function; };
    reportBattle(Empty<6100>{}, wholeRun(), {});
    // The report now waits to be repeated and is no longer open, so the demand sent next is the
    // request at index 0 that gets the reply below.
    network.answer(0, {.status = 503});
    Session::demand(CG_Loading_RoleMessage{}, wholeRun());
    Reply blocked = Reply().id(10300).ints({1000});
    blocked.writeString("Tài khoản bị khoá");
    network.reply(0, blocked);
    EXPECT_THAT(textsOn(*Global.game->topLayer), testing::HasSubstr("Tài khoản bị khoá"));
    arrives(GC_Re_LoginMessage{});
    EXPECT_THAT(textsOn(*Global.game->topLayer), testing::HasSubstr("Lỗi xảy ra"));
    press(*Global.game->topLayer, 0);
    EXPECT_EQ(called, "jinru");
    client.after(3000);  // nor is the battle's end told to this server again
    EXPECT_TRUE(network.open.empty());
}

TEST_F(SessionTest, whoeverIsSentAwayWithoutAWordIsToldToo) {
    receiveAll(Reply().id(GC_Re_LoginMessage::type).ints({1000}), {});
    EXPECT_THAT(textsOn(*Global.game->topLayer), testing::HasSubstr("Lỗi xảy ra"));
}

TEST_F(SessionTest, playTimeIsWatchedOnlyWhileItIsLimited) {
    arrives(GC_Identity_VerifyMessage{.isLimited = true});
    client.after(181'000);
    ASSERT_EQ(network.type(0), 19001);
    // The second number is a percentage: 50 gives a rate of 50 / 100 = 0.5.
    network.reply(0, Reply().id(19002).ints({1000, 50, 0, 0}));
    EXPECT_EQ(UserData.incomeRate, 0.5);
    receiveAll(Reply().id(19003).ints({1000}), {});  // its result code alone
    EXPECT_EQ(UserData.incomeRate, 1);
    // Once the limit is gone, the question that came after three minutes must stop as well.
    client.after(181'000);
    EXPECT_TRUE(network.open.empty());
}
