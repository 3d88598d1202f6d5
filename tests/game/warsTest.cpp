/*
 * Checks the arena, tournament, melee, guild war and city robbery screens against a network that
 * the tests play themselves. Messages either arrive unasked through arrives() or answer an open
 * request through network.reply(), whose index counts the requests still open, oldest first. Many
 * cases turn on order: a late or refused answer must not undo what the player has done since.
 * client.after() lets time pass, so that repeated questions show up as new open requests. What a
 * window says is read through textsOn(), and its buttons are found by type, text or position.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/guildWarManager.h"
#include "net/message/cityWar.h"
#include "net/message/finalPvP.h"
#include "net/message/qualifying.h"
#include "net/message/robCity.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/panel/msWar/msWarFightResultPanel.h"
#include "ui/scene/arena/arenaViews.h"
#include "ui/scene/finalPvP/finalPvPOutfit.h"
#include "ui/scene/newArena/newArenaManager.h"
#include "util/msWarUtil.h"

namespace {

class Wars : public GameDataTest {
protected:
    Wars() { UIManager::init(); }
    ~Wars() override {
        MSWarData = {};
        GuildWarManager = {};
    }
    static BasePanel& open(uint32_t panelId) {
        UIManager::openPanel(panelId);
        return *UIManager::getPanelByID(panelId);
    }
    static bool reads(BasePanel& window, std::string_view text) {
        return textsOn(window).find(text) != std::string::npos;
    }

    Client client;
    FakeNetwork network;
};

TEST_F(Wars, aScoreBelongsToTheTierThatItHasReached) {
    readRows("app_qiZhiDuanWeiJiFenJiangLiJiaJian.csv",
             {{{0, "1"}, {3, "100"}}, {{0, "2"}, {3, "800"}}, {{0, "3"}, {3, "1200"}}});
    // A tier begins at exactly its own score, so 799 is still tier 1 and 800 is tier 2. A score
    // below the first limit also belongs to tier 1.
    for (const auto& [score, tier] : {std::pair{0, 1}, {799, 1}, {800, 2}, {1199, 2}, {99999, 3}})
        EXPECT_EQ(NewArenaManager::getRank(score)->id, tier) << score;
}

TEST_F(Wars, aSearchThatIsAcceptedAfterLeavingIsCancelled) {
    // No arena scene has been entered, so the client has to answer this acceptance with a request
    // of its own, 32404, and must not count as searching.
    arrives(GC_QUALIFYING_MATCHMessage{});
    EXPECT_FALSE(NewArenaManager::getInstance().isMatch());
    EXPECT_EQ(network.type(0), 32404);
}

TEST_F(Wars, aSearchEndsOnceTheServerRefusesToTellOfIt) {
    SceneManager::enter(SceneType.NEWARENASCENE);
    const auto& scene = *SceneManager::getCurrentScene();
    const auto isPreparing = [&] { return textsOn(scene).find("Sẵn sàng") != std::string::npos; };
    const auto mine = [](int32_t state, int32_t found) { return GC_QUALIFYING_STATEMessage{state, 0, found}; };
    arrives(GC_QUALIFYING_MATCHMessage{});
    arrives(mine(GC_QUALIFYING_STATEMessage::CHOOSING, 1));
    arrives(mine(GC_QUALIFYING_STATEMessage::SEARCHING, 0));
    EXPECT_FALSE(isPreparing());  // the opponent has left
    arrives(mine(GC_QUALIFYING_STATEMessage::CHOOSING, 1));
    EXPECT_TRUE(isPreparing());  // over the way out
    while (!network.open.empty()) network.answer(0, {});
    client.after(3000);
    ASSERT_EQ(network.type(0), 32406);
    // The -10 is a refusal. It has to end the search for good: three seconds later nothing may be
    // shown as found and no further question may be open.
    network.reply(0, Reply().id(32407).ints({-10}));
    client.after(3000);
    EXPECT_FALSE(isPreparing());
    EXPECT_TRUE(network.open.empty());
}

TEST_F(Wars, whoIsReadyForAnOpponentWhoHasLeftCanPrepareForTheNextOne) {
    SceneManager::enter(SceneType.NEWARENASCENE);
    const auto canPrepare = [] {
        return std::ranges::any_of(allOf<Button>(*SceneManager::getCurrentScene()), [](const Button* one) {
            return one->enable() && textsOn(*one).find("Sẵn sàng") != std::string::npos;
        });
    };
    const GC_QUALIFYING_STATEMessage found{GC_QUALIFYING_STATEMessage::CHOOSING, 0, 1};
    arrives(GC_QUALIFYING_MATCHMessage{});
    arrives(found);
    while (!network.open.empty()) network.answer(0, {});
    client.after(3000);
    arrives(GC_QUALIFYING_FIGHT_PREPAREMessage{});
    ASSERT_EQ(network.type(0), CG_QUALIFYING_STATEMessage::type);
    // This answers a question sent before the player was ready, so it may still describe the
    // opponent who left and must not enable the button. The same message arriving unasked
    // afterwards is news and does enable it.
    network.reply(0, Reply().tell(found));
    EXPECT_FALSE(canPrepare()) << "it was asked before he was ready";
    arrives(found);  // the next one was there before the client asked again
    EXPECT_TRUE(canPrepare());
}

TEST_F(Wars, anOpponentWhoseLineUpGotLostIsAskedForAgain) {
    SceneManager::enter(SceneType.NEWARENASCENE);
    arrives(GC_QUALIFYING_MATCHMessage{});
    arrives(GC_QUALIFYING_STATEMessage{GC_QUALIFYING_STATEMessage::CHOOSING, 0, 1});
    ASSERT_EQ(network.type(0), CG_QUALIFYING_MATCH_OPENMessage::type);
    network.answer(0, {});
    client.after(5000);
    // Other requests may be open as well and their order does not matter, so the types are
    // collected and searched.
    std::vector<int> asked;
    for (size_t i = 0; i < network.open.size(); ++i) asked.push_back(network.type(i));
    EXPECT_TRUE(std::ranges::count(asked, CG_QUALIFYING_MATCH_OPENMessage::type));
}

TEST_F(Wars, whoStillWaitsInTheUltimateTournamentAfterAnOutageGoesOnAsking) {
    SceneManager::enter(SceneType.FINAL_PVP_SCENE);
    // Leaves the state of an earlier search behind. The WAITING in the later info must still start
    // the questions again, and five seconds on exactly one of them may be open.
    arrives(GC_UltTounament_FightMessage{});  // of a search before
    send(CG_UltTounament_InfoMessage{});      // as its action asks again
    network.reply(0, Reply().tell(GC_UltTounament_InfoMessage{.matchStatus = GC_UltTounament_FightMessage::WAITING}));
    client.after(5000);
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_UltTounament_FightMessage::type);
}

TEST_F(Wars, whoJoinsTheMeleeBeforeItsStateHasComeStaysInTheQueue) {
    SceneManager::enter(SceneType.FUZION_SCENE);
    send(CG_Fuzion_InfoMessage{});
    press(*SceneManager::getCurrentScene(), 1);
    // Request 1, the joining, is answered before request 0, the state asked for earlier. The older
    // answer knows nothing of the queue and must not take the player out of it.
    network.reply(1, Reply().tell(GC_Fuzion_FightMessage{{FuzionQueue::WAITING}}));
    network.reply(0, Reply().tell(GC_Fuzion_InfoMessage{}));
    client.after(5000);
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_Fuzion_FightMessage::type);
}

TEST_F(Wars, anArenaThatIsClosedIsAskedForAgain) {
    const auto standing = make<ArenaLeftView>();
    int asked = 0;
    standing->settled = [&] { ++asked; };
    // A negative time marks the arena as closed. It must still ask again within the minute, but
    // once and not in a loop.
    standing->updata({.seconds = -1});
    client.after(60'000);
    EXPECT_EQ(asked, 1);
}

TEST_F(Wars, aBannerFillsOneOfSeveralEmptySlots) {
    const auto banner = [](const char* id) { return Cells{{0, id}, {1, "1"}, {2, "9"}}; };
    readRows("app_jingjiXuanze.csv", {banner("7"), banner("8")});
    const auto outfit = make<FinalPvPOutfit>();
    outfit->update({});
    client.stage->addChild(outfit);
    outfit->moveTo({100, 100});
    const auto cell = [&](size_t place) { return allOf<VexilSimpleItem>(*outfit).at(place); };
    // With banner 7 in slot 0, only 8 is left to offer for the empty slot that is clicked next.
    // The outfit has to be on the stage by then, as that click goes through the client.
    outfit->changeVexil(0, 7);
    client.click(*cell(1));
    Event chosen(mouse::CLICK);
    cell(6)->dispatch(chosen);  // the first that is offered
    GameByteArray body = readHttpFrame(network.open.at(0).body)->body;
    // A braced list is evaluated from left to right, which keeps the two reads in the order of the
    // message.
    EXPECT_EQ((std::array{body.readInt(), body.readInt()}), (std::array{0, 8}));
}

TEST_F(Wars, theBracketLinksEachWinnerAndIgnoresSeatsThatItLacks) {
    const Long first{0, 1}, second{0, 2};
    // An entry starts with its round and seat, and the winner of seats 16 and 17 moves on to seat
    // 8, half of either. B is found there, so one line is drawn, from B's seat. Round -1, round 6
    // and seat 32 of round 0 lie outside the bracket and must be skipped without adding a line.
    MSWarUtil::seat({{0, 16, first, "A", "s1"},
                     {0, 17, second, "B", "s1"},
                     {1, 8, second, "B", "s1"},
                     {-1, 0, first, "", ""},
                     {0, 32, first, "", ""},
                     {6, 0, first, "", ""}});
    ASSERT_EQ(MSWarData.lineInfoList.size(), 1u);
    const MSWarLine& line = MSWarData.lineInfoList[0];
    EXPECT_EQ((std::array{line.startPoint.x, line.startPoint.y, line.endPoint.x, line.endPoint.y}),
              (std::array{900., 112., 885., 97.}));
    EXPECT_EQ(MSWarData.btnPosInfoList[0].size(), 16u);
}

TEST_F(Wars, stakesAreThoseOfStageAndLevelFromTheSmallest) {
    const auto stake = [](const char* amount) { return Cells{{1, "1"}, {2, "60"}, {3, "12"}, {6, amount}}; };
    // Columns 2 and 3 are level and stage, and both must match exactly. The rows are out of order,
    // so the ascending result shows that stakesFor sorts.
    readRows("app_warbet.csv", {stake("10000"), stake("50000"), stake("20000")});
    std::vector<int> amounts;
    for (const auto& one : MSWarUtil::stakesFor(12, 60)) amounts.push_back(one.itemPayNum);
    EXPECT_EQ(amounts, (std::vector{10000, 20000, 50000}));
    EXPECT_TRUE(MSWarUtil::stakesFor(12, 61).empty() && MSWarUtil::stakesFor(11, 60).empty());
}

TEST_F(Wars, aBetOfTheLastMomentLeavesTheNextStageOpen) {
    const Long backed{0, 2};
    MSWarData.curWarStage = MSWarType::STEP_ELEVENTH;
    MSWarUtil::seat({{1, 0, backed, "B", "s1"}});
    SceneManager::enter(SceneType.MSWAR_HIGH_SCENE);
    const auto offered = [] { return allOf<Button>(*SceneManager::getCurrentScene()).size(); };
    // The reply is built without a stage, so only the request it answers tells which stage the bet
    // belongs to. A bet on stage 10 that is confirmed late must leave the buttons of stage 11
    // alone.
    const auto told = [&](const char* stage, const GC_BET_INFOMessage& bet) {
        send(CG_BET_INFOMessage{1, stage});
        network.reply(0, Reply().tell(bet));
    };
    told("11", {});
    const size_t all = offered();
    told("10", {backed, "s1"});
    EXPECT_EQ(offered(), all);
    told("11", {backed, "s1"});
    EXPECT_LT(offered(), all);
}

TEST_F(Wars, theResultLeadsOnOnceHoweverItCloses) {
    int followUps = 0;
    showWarFightResult({1, "A", "B", "unionWar"}, [&](const std::string&) { ++followUps; });
    // Opening one panel and closing another follow each other at once, and the follow-up may be
    // counted only once for both.
    open(140);
    UIManager::closePanel(163);
    client.after(200);
    EXPECT_EQ(followUps, 1);
}

TEST_F(Wars, aPageOfMembersHasNoResultCodeAndLargeIdsAreSentWhole) {
    BasePanel& window = open(189);
    send(CG_ARMYFIGHT_XF_TURNMessage{2});
    // The numbers start with the page count, the page and the number of members, with no result
    // code before them. The id is split into high and low halves: 0x00200000 and 1 make 2^53 + 1 =
    // 9007199254740993, which a double cannot hold. The name follows as its length, 4, and its
    // bytes.
    network.reply(0, Reply().id(23813).ints({3, 2, 1, 0x00200000, 1, 4, 0x416E6E61, 77, 0}));
    EXPECT_TRUE(reads(window, "Anna") && reads(window, "77") && reads(window, "2/3"));
    const auto click = [](Button* button) { button->clickCallback(*button); };
    for (const Ref<Button> add : allOf<Button>(window))
        if (textsOn(*add).starts_with("Thêm")) click(add.get());
    const auto buttons = allOf<Button>(window);
    click(buttons[buttons.size() - 2]);
    const auto& sent = network.open.back().body;
    EXPECT_NE(std::string(sent.begin(), sent.end()).find("9007199254740993:1"), std::string::npos);
}

TEST_F(Wars, theSuppliesAreReadInTheirFixedOrder) {
    BasePanel& window = open(519);
    send(CG_CORPS_CONTRI_PANELMessage{});
    // Different values in neighbouring places reveal a field that is read one position off. The
    // 90'000 is in milliseconds and reads 00:01:30, and the 2 after it is the factor.
    network.reply(0, Reply().id(32626).ints({1000, 0, 0, 0, 0, 111, 222, 333, 90'000, 2, 35, 0, 0}));
    for (const char* const shown : {"111", "222", "333", "00:01:30", "2倍"}) EXPECT_TRUE(reads(window, shown)) << shown;
}

TEST_F(Wars, theBonusEventNamesOnlyTheKindsWhoseDigitIsOne) {
    // The digits are read one by one: 1, 2, 1 shows two kinds and hides the one whose digit is 2.
    // It is set before the panel opens.
    GuildWarManager.activeType = 121;
    BasePanel& window = open(553);
    EXPECT_TRUE(reads(window, "参战人员") && reads(window, "夺城人员"));
    EXPECT_FALSE(reads(window, "夺城军团"));
}

TEST_F(Wars, aScoutedGuildIsNotThatOfAnotherServerWithItsNumber) {
    using Scout = CG_GET_CORPS_SEEMessage;
    readRow("app_city.csv", {{0, "3"}});
    BasePanel& city = open(468);
    showIn(468, given(3));
    arrives(GC_GET_CORPS_INFOMessage{.cityId = 3, .attackers = {{5, 1, "A"}, {5, 2, "B"}}});
    // Both attackers have the number 5, and the reply carries no server. Only the request passed
    // along with it says server 1, so the count of 40 may appear at A and not at B.
    const Request asked = Scout{Scout::ATTACKER, 5, "1"};
    arrives(GC_GET_CORPS_SEEMessage{40, Scout::ATTACKER, 5}, {.request = &asked});
    EXPECT_TRUE(reads(city, "1-A|40"));
    EXPECT_TRUE(reads(city, "2-B|???"));
}

TEST_F(Wars, whileAScoutIsOutNoOtherCostsAToken) {
    readRow("app_city.csv", {{0, "3"}});
    GuildWarManager.currentStep = MapWarStep::ATTACK;
    BasePanel& city = open(468);
    showIn(468, given(3));
    arrives(GC_GET_CORPS_INFOMessage{.cityId = 3, .attackers = {{5, 1, "A"}}});
    // The search is repeated on each call, since a scout that is sent disables its button and
    // shrinks the list.
    const auto scouts = [&] {
        auto all = allOf<Button>(city);
        std::erase_if(all, [](const Button* one) {  // one at the city, one at each guild
            const Point at{one->x, one->y};
            return !one->enable() || (at != Point{600, 78} && at != Point{316, 0});
        });
        return all;
    };
    ASSERT_EQ(scouts().size(), 2u);
    for (const size_t left : {1, 0}) {
        scouts()[0]->clickCallback(*scouts()[0]);
        // The click opens a further panel on top, and the scout goes out only once its first
        // button is pressed.
        press(*UIManager::getPanelByID(UIManager::openedIds().back()), 0);
        EXPECT_EQ(scouts().size(), left);
    }
}

TEST_F(Wars, ofTwoCitiesTheOneChosenLastIsShown) {
    BasePanel& window = open(270);
    for (const int city : {0, 23}) send(CG_Robcity_ViewCityMessage{city});  // his own, then another one
    // The later request is answered first. The answer for city 0 comes last and must not replace
    // the 900 of city 23.
    network.reply(1, Reply().tell(GC_Robcity_ViewCityMessage{.produce = 900}));
    network.reply(0, Reply().tell(GC_Robcity_ViewCityMessage{.produce = 100}));
    EXPECT_TRUE(reads(window, "900"));
}

TEST_F(Wars, whoRobsACityFromWhichAnotherHasThrownHimOutIsToldWhereHeStands) {
    SceneManager::enter(SceneType.CITY_INFO_SCENE);
    press(*SceneManager::getCurrentScene(), 0);
    ASSERT_EQ(network.type(0), CG_Robcity_RobMessage::type);
    // A refusal with -10 must not end the matter: the client has to ask for the player's own zone
    // next.
    network.reply(0, Reply().id(GC_Robcity_RobMessage::type).ints({-10}));
    EXPECT_EQ(network.type(0), CG_Robcity_MyZoneMessage::type);
}

TEST_F(Wars, silverCanBeClaimedAlsoIfTheServerTellsTheEndBeforeTheCountdown) {
    const auto claim = [] { return allOf<Button>(*SceneManager::getCurrentScene()).back()->enable(); };
    SceneManager::enter(SceneType.CITY_INFO_SCENE);
    arrives(GC_Robcity_MyZoneMessage{.actEndTime = 2, .silverNum = 70});
    EXPECT_FALSE(claim());
    // An end time of 0 arrives without any countdown having run down on the client, and that alone
    // must enable the claim.
    arrives(GC_Robcity_MyZoneMessage{.actEndTime = 0, .silverNum = 70});
    EXPECT_TRUE(claim());
}

}  // namespace
