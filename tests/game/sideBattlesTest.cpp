/*
 * Plays the battles beside the main campaign against a server whose answers are written by hand.
 * The SideBattle fixture sets up maps and waves; a test then sends a request, answers it by its
 * number, lets monsters through or kills them, and reads the next request the game makes. An
 * answer needs its request to be open, and a map must have arrived before a run on it can start.
 * Scenes, blood, prizes and the fields of outgoing messages are what is checked.
 */
#include <gmock/gmock.h>

#include "arrives.h"
#include "globals/campaignData.h"
#include "globals/dieWarData.h"
#include "globals/hidePassData.h"
#include "globals/sixWarData.h"
#include "manager/link/openings.h"
#include "modules/paradeWar/data/paradeData.h"
#include "net/message/dieWar.h"
#include "net/message/hidePass.h"
#include "net/message/robWar.h"
#include "screen.h"
#include "ui/map/placement.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/scene/dieWar/dieBattleScene.h"
#include "ui/scene/dieWar/dieWarWorldScene.h"
#include "util/purse.h"
#include "waveBattle.h"

namespace {

// The same numbers stand as text in the table rows of the fixture, so a change here has to be made
// there too.
constexpr int AREA = 10001, ISLAND = 20001;

class SideBattle : public WaveBattle {
protected:
    SideBattle() {
        UIManager::init();
        // Puts the guide's index past its total.
        UserData.newGuidIndex = UserData.newGuidTotal + 1;
        const auto map = [](const char* id, const char* waves) {
            return Cells{{0, id}, {1, waves}, {7, "500|300"}, {9, "1"}};
        };
        readRows("app_mapSite.csv", {map("10001", "1|2"), map("20001", "9")});
        const auto wave = [](const char* id) { return Cells{{0, id}, {1, "10001"}, {4, "1"}, {11, "1"}}; };
        readRows("app_deathWave.csv", {wave("1"), wave("2")});
        // The same wave data serves both waves of the area, so each fight costs the base one blood
        // and yields two kills.
        readRow("app_deathWaveRandom.csv", {{0, "1"}, {1, "0,5,2,0,1|0,5,1,0,2"}});  // one of three gets through
        readRow("app_hideWave.csv", {{0, "9"}, {4, "0,5,2,0,1|0,6,10,0,2"}, {32, "1"}});
        SceneManager::enter(SceneType.MAIN);
        // Clears what entering the main scene has asked for, so that a test finds its own
        // requests.
        refuseAll();
    }
    // These globals outlive a test, and the next one would otherwise begin with the area, blood or
    // monsters of this one.
    ~SideBattle() override {
        DieWarData = {};
        HidePassData = {};
        SixWarData = {};
        ParadeData = {};
    }

    // Answers an open map request with the fields both kinds of map share, followed by the
    // caller's own. The request number decides which map id is sent back, so 4002 brings the area
    // and any other number the island.
    void mapArrives(int request, int reply, std::initializer_list<int32_t> ownFields) {
        answer(request, Reply().id(reply).ints({1000, request == 4002 ? AREA : ISLAND, 1, 0, 0}).ints(ownFields));
        refuseAll();  // not more than five can be under way
        Placements.towerHadBuild[{3, 5}] = 1;
        UserData.curMapHeroInUse = {Long::of(int64_t{1})};
    }
    void enterArea() {
        send(CG_InDieWarMapMessage{.mapId = AREA});
        mapArrives(4002, 4003, {2, 3});
    }
    // Reads a request without closing it, so it can be taken twice and answered afterwards. When
    // none of that kind is open, at() throws and the test fails.
    template <class Request>
    Request take() {  // what was asked last of that kind
        Request asked;
        // Has to live as long as the reader, which works on its body.
        auto frame = readHttpFrame(network.open.at(find(Request::type)).body);
        FieldReader reader(frame->body);
        asked.fields(reader);
        return asked;
    }
    // The blood given here is what the server grants for the wave. A boss of 0 means there is
    // none.
    void startWave(int wave, int blood, int boss = 0) {
        answer(4014, Reply().id(4015).ints({1000, wave, blood, boss, 2}));
    }
    void startPass() {
        send(CG_HiddenMap_InItMessage{});
        mapArrives(4101, 4102, {2});
        EXPECT_EQ(SceneType.curType, SceneType.HIDE_PASS_SCENE);
        send(CG_HiddenMap_WarStartMessage{{ISLAND, 1}});
        // The 77 identifies this fight and must come back in the message that ends it.
        answer(4113, Reply().id(4114).ints({1000, 77}));
        EXPECT_EQ(SceneType.curType, SceneType.HIDE_PASS_BATTLE_SCENE);
    }
    // The 20 frames let the monsters come out and the harmless ones get through; whoever is left
    // is then killed.
    void fight() {
        frame(20);
        killAll();
    }
    // Goes in steps of one second instead of one jump, then gives the scenes 20 frames to act on
    // what has come due.
    void seconds(int count) {
        while (count--) client.after(1000);
        frame(20);
    }
};

}  // namespace

// One monster gets through in each wave, so the blood goes from 15 to 14 to 13. The second wave
// must be asked for as a continued run, and after it the player is back in the area.
TEST_F(SideBattle, aRunGoesOnWithTheBloodAndMagicOfItsLastWaveUntilNoneIsLeft) {
    enterArea();
    EXPECT_EQ(SceneType.curType, SceneType.DIE_WORLD);
    DieWarWorldScene::toWarStart(AREA, 1);
    EXPECT_FALSE(take<CG_DieWarStartMessage>().isFightSave);
    startWave(1, 15);
    EXPECT_EQ(SceneType.curType, SceneType.DIE_BATTLE);
    fight();
    EXPECT_EQ(take<CG_DieWarEndMessage>().blood, 14);
    EXPECT_EQ(take<CG_DieWarEndMessage>().monsterNum, 2);
    answer(4016, Reply().id(4017).ints({1000, AREA, 1, 2, 2, 0}));

    // The game asks for the next wave by itself after a pause; nothing is pressed here.
    seconds(6);
    EXPECT_TRUE(take<CG_DieWarStartMessage>().isFightSave);
    startWave(2, 14);
    EXPECT_EQ(UserData.magic, 36);
    fight();
    EXPECT_EQ(take<CG_DieWarEndMessage>().blood, 13);
    answer(4016, Reply().id(4017).ints({1000, AREA, 2, 2, 2, 0}));
    seconds(2);
    EXPECT_EQ(SceneType.curType, SceneType.DIE_WORLD);
    EXPECT_FALSE(UserData.isInPve);
}

// Both requests are under way at once. The answer for the area chosen first comes first and must
// change nothing.
TEST_F(SideBattle, ofTwoAreasOnlyTheOneChosenLastIsEntered) {
    for (const int area : {AREA + 1, AREA}) send(CG_InDieWarMapMessage{.mapId = area});
    const auto arrives = [this](int area) { answer(4002, Reply().id(4003).ints({1000, area, 1, 0, 0, 2, 3})); };
    arrives(AREA + 1);
    EXPECT_EQ(SceneType.curType, SceneType.MAIN);
    arrives(AREA);
    EXPECT_EQ(DieWarData.curMapId, AREA);
}

// The blood falls from 10 to 9, and the boss's answer adds 3. The next wave is started with 9 from
// the server, yet the base must have 12.
TEST_F(SideBattle, aBossWhoFallsLastStillHealsTheBaseForTheNextWave) {
    constexpr int BOSS = 5;
    enterArea();
    DieWarWorldScene::toWarStart(AREA, 1);
    startWave(1, 10, BOSS);
    fight();
    EXPECT_EQ(take<CG_DieWarEndMessage>().blood, 9);
    answer(4018, Reply().id(4019).ints({1000, 3, 0}));
    answer(4016, Reply().id(4017).ints({1000, AREA, 1, 2, 2, 0}));
    refuseAll();
    seconds(6);
    startWave(2, 9);
    EXPECT_EQ(DieWarData.curHp, 12);
}

// Two ways for a run to break off: the report of the last wave is refused, or it is answered with
// 0 where a continued run has 2.
TEST_F(SideBattle, aRunThatTheServerDoesNotContinueLeadsBackToItsArea) {
    for (const bool atTheEnd : {true, false}) {
        SCOPED_TRACE(atTheEnd);
        enterArea();
        DieWarWorldScene::toWarStart(AREA, 1);
        startWave(1, 15);
        fight();
        if (!atTheEnd) {
            answer(4016, Reply().id(4017).ints({1000, AREA, 1, 0, 2, 0}));
        } else {
            refuseAll();  // nobody knows whether the server has heard of it
        }
        seconds(6);
        // The battle stays on the screen this long; the way back opens once the requests still
        // under way have been refused too.
        EXPECT_EQ(SceneType.curType, SceneType.DIE_BATTLE);
        refuseAll();
        seconds(2);
        EXPECT_EQ(SceneType.curType, SceneType.DIE_WORLD);
        SceneManager::enter(SceneType.MAIN);
        refuseAll();
    }
}

TEST_F(SideBattle, aNextWaveThatComesAfterThePlayerHasStoppedIsNotFought) {
    enterArea();
    DieWarWorldScene::toWarStart(AREA, 2);
    startWave(2, 15);
    DieWarData.curSaveWaveId = 2;
    // Asks to go on with the saved run and leaves before the answer is in. The wave that then
    // arrives must neither change the scene nor start a fight.
    DieWarWorldScene::toWarStart(AREA, 2, true);
    SceneManager::enter(SceneType.DIE_WORLD);
    startWave(2, 15);
    EXPECT_EQ(SceneType.curType, SceneType.DIE_WORLD);
    EXPECT_FALSE(UserData.isInPve);
}

// Without orders a new run does not even reach the network, while a continued one still sends its
// request.
TEST_F(SideBattle, onlyARunCostsAnOrder) {
    enterArea();
    DieWarData.orderNum = 0;
    DieWarWorldScene::toWarStart(AREA, 1);
    EXPECT_TRUE(network.open.empty());
    DieWarWorldScene::toWarStart(AREA, 1, true);
    EXPECT_EQ(network.open.size(), 1U);
}

// The map is fetched anew twice while the player stays in the area, and the last answer has to
// count when the run begins.
TEST_F(SideBattle, whoStaysInAnAreaOverNightCanBeginTheNewDaysRuns) {
    enterArea();
    askForWindows();
    mapArrives(4002, 4003, {2, 0});
    askForWindows();
    mapArrives(4002, 4003, {2, 3});
    DieWarWorldScene::toWarStart(AREA, 1);
    EXPECT_EQ(take<CG_DieWarStartMessage>().waveId, 1);
}

// Ten through are enough to lose. The way back must work whether or not the server answers the
// final report, so the prize panel opens in both cases.
TEST_F(SideBattle, aLostHiddenPassEarnsNoStarsAndAlwaysLeadsBack) {
    for (const bool isAnswered : {true, false}) {
        SCOPED_TRACE(isAnswered);
        startPass();
        fight();  // ten harmless ones get through
        const auto end = take<CG_HidHiddenMap_WarEndMessage>();
        EXPECT_EQ(end.result, GlobalVarData.loseNum);
        EXPECT_EQ(end.warRan, 77);
        EXPECT_EQ(end.stars, 0);
        EXPECT_EQ(HidePassData.curHp, 10);
        if (isAnswered) answer(4115, Reply().id(4116).ints({1000, 0, 0, 0, 0}));
        seconds(2);
        EXPECT_TRUE(panel<FightPrizePanel>()->isOpened);
        seconds(30);
        // After the panel has had its 30 seconds, the game asks for the map again. That request is
        // then refused, so that the next round starts with none open.
        EXPECT_EQ(take<CG_HiddenMap_InItMessage>().mapId, ISLAND);
        refuseAll();
        SceneManager::enter(SceneType.MAIN);
        refuseAll();
    }
}

TEST_F(SideBattle, theHiddenPassBooksTheCurrenciesAmongItsPrizes) {
    startPass();
    fight();
    // Set after the fight and before the answer, so the 5 in the answer is the whole difference.
    UserData.gold = 10;
    // The result is not needed; the call makes sure that the report has gone out.
    take<CG_HidHiddenMap_WarEndMessage>();
    answer(4115, Reply().id(4116).ints({1000, 0, 0, 0, 1, 1, 2, 5}));
    seconds(30);
    EXPECT_EQ(UserData.gold, 15u);
}

TEST_F(SideBattle, theReversedWarBooksTheCurrenciesAmongItsPrizes) {
    UserData.gold = 10;
    GC_RobWar_EndMessage end;
    end.items = {{Prize::CURRENCY, Currency::GOLD, 5}};
    arrives(end);
    EXPECT_EQ(UserData.gold, 15u);
}

TEST_F(SideBattle, theReversedWarWaitsForTheMonstersOfASlowMachine) {
    readRow("app_sixyearMonster.csv", {{0, "7"}});
    SixWarData.monsters = {7};
    SceneManager::enter(SceneType.SIX_YEAR_WAR_SCENE);
    // 200 frames of a whole second each: much time but few frames, as on a slow machine. The fight
    // must still be on, and end within the three minutes of normal frames that follow.
    frame(200, 1000);
    EXPECT_TRUE(UserData.isInPveFighting);
    frame(180 * 24);
    EXPECT_FALSE(UserData.isInPveFighting);
}

TEST_F(SideBattle, whoIsPlacedJustBeforeAWaveOfTheRunJoinsItThoughTheAnswerComesLate) {
    const Long recruit = Long::of(int64_t{7});
    tower({9, 9});  // of the only building
    readRow("app_battlefieldHero.csv", {{0, "3"}, {2, "1"}, {36, "1"}});
    // Links the recruit's long id to hero 3. The placing message carries the id alone, and the
    // tower must show the hero.
    ParadeData.heroList = {{{recruit, 3}}};
    SceneManager::enter(SceneType.PARADE_WARMAIN_SCENE);
    SceneManager::enter(SceneType.PARADE_WARBATTLE_SCENE);
    arrives(GC_Battle_Field_HeroOptMessage{recruit, 4, 5});
    const auto* const tower = UnitsManager::towerAt({4, 5});
    ASSERT_TRUE(tower);
    EXPECT_EQ(tower->heroCode(), 3);
}

TEST_F(SideBattle, theHiddenPassGrowsWithItsPlayerAndForgivesNineThatGetThrough) {
    // One fewer gets through than in the fixture's row, nine instead of ten, and that turns a
    // defeat into a win with three stars.
    readRow("app_hideWave.csv", {{0, "9"}, {4, "0,5,2,0,1|0,6,9,0,2"}, {32, "1"}});
    UserData.level = 300;
    startPass();
    EXPECT_EQ(UserData.magic, 30);
    frame(20);
    ASSERT_EQ(Units.monsters.size(), 2U);
    // For level 300 this is 9,000,000 - 8,180,000 = 820,000.
    EXPECT_EQ(Units.monsters[0]->dataVo()->blood, 100 * 300 * 300 - 8'180'000);
    killAll();
    const auto end = take<CG_HidHiddenMap_WarEndMessage>();
    EXPECT_EQ(end.result, GlobalVarData.winNum);
    EXPECT_EQ(end.stars, 3);
}

TEST_F(SideBattle, sweepsAsOftenAsTicketsAndSilverAllow) {
    struct Case {
        const char *silverEach, *ticketsEach;
        double silver;
        int tickets, most;
    };
    constexpr uint32_t SWEEP = 472, PLUS = 2;
    // The scarcer of the two decides, rounded down: 10,000 silver at 3000 and 7 tickets at 2 both
    // allow 3, while 5000 silver allows 1. What costs 0 sets no limit, and if both are free the
    // cap is 99.
    for (const Case& c : {Case{"3000", "2", 10'000, 7, 3},
                          {"3000", "2", 5000, 7, 1},
                          {"0", "2", 0, 7, 3},
                          {"0", "0", 0, 0, 99},
                          {"3000", "2", 2000, 7, 0}}) {
        SCOPED_TRACE(c.most);
        UserData.level = 30;
        UserData.silver = c.silver;
        readRow("app_japanMoney.csv",
                {{0, "30"}, {1, "1"}, {2, "1"}, {3, c.silverEach}, {4, "3"}, {5, "13"}, {6, c.ticketsEach}});
        UIManager::openPanel(SWEEP);
        auto& window = *UIManager::getPanelByID(SWEEP);
        send(CG_HIDMAP_INFOMessage{});
        answer(32524, Reply().id(32525).ints({1000, c.tickets}));
        // More presses than the cap of 99, so the number has to stop by itself.
        for (int i = 0; i < 120; ++i) press(window, PLUS);
        // The bar after the number keeps a longer number such as 30 from passing for 3.
        EXPECT_THAT(textsOn(window), testing::StartsWith(std::to_string(c.most) + "|"));
        UIManager::closePanel(SWEEP);
        refuseAll();
    }
}
