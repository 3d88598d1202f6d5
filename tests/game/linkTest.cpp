/*
 * Tests how links open windows and scenes, hand them data and continue, and how link actions
 * choose their steps from the player's state. The first tests use a real window and scene defined
 * here, which write into the shared text told. The later ones put a LinkRecord in between and
 * compare its text, where the order of steps counts. The fixture resets the globals that the
 * actions read and write.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "base/debugLog.h"
#include "client.h"
#include "globals/arenaHub.h"
#include "globals/bossData.h"
#include "globals/globalVarData.h"
#include "globals/heroBossData.h"
#include "globals/pvpFight.h"
#include "globals/unionData.h"
#include "globals/userData.h"
#include "linkRecord.h"
#include "manager/linkManager.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "vo/heroVo.h"

namespace {

std::string told;

// Accepts either a number with a name or nothing at all, so a test can see which of the two forms
// a link picks.
class Listed : public BasePanel, public Shows<int, std::string>, public Shows<> {
public:
    Listed() : BasePanel({.panelId = 9301}) {}
    void open(bool centre) override {
        BasePanel::open(centre);
        told += "open ";
    }
    void show(int tab, std::string name) override { told += std::to_string(tab) + name + " "; }
    void show() override { told += "fill "; }
};
// Being global, it exists before any test runs, which is how links find window 9301 by its number.
const PanelEntry<Listed> listed{"testListed"};

class Place : public Scene, public Shows<int> {
public:
    void enter() override { told += "enter "; }
    void exit() override {}
    void clear() override {}
    void show(int hero) override { told += "hero" + std::to_string(hero) + " "; }
};
const SceneEntry<Place> place{911};

class LinkTest : public testing::Test {
protected:
    LinkTest() {
        UIManager::init();
        debugLog = [](std::string_view line) {
            // Lines about pictures that are not loaded would only clutter the expected texts.
            if (!line.starts_with("no picture")) told += "[" + std::string(line) + "] ";
        };
        told.clear();
        UserData.newGuidIndex = UserData.newGuidTotal + 1;
    }
    // The tests share these globals within one process, so whatever one of them sets has to be
    // gone before the next.
    ~LinkTest() override {
        debugLog = [](std::string_view) {};
        clearGameData();
        UserData = {};
        UnionData = {};
        GlobalVarData = {};
        ArenaHub = {};
        PvpFight = {};
        SceneType = {};
        SuperBossData = {};
        LinkManager::Robbing = {};
    }
    Client client;
};

HeroRef heroOfGrade(int grade) {
    auto hero = std::make_shared<HeroVo>();
    hero->grade = grade;
    return hero;
}

}  // namespace

TEST_F(LinkTest, handsWindowsAndScenesWhatTheyShow) {
    // Arguments left out at the end take their default: window(3) shows 3 with an empty name.
    const LinkWith<int, std::string> window{{.panel = 9301}};
    window(2, "a");
    window(3);
    // With showFirst the data arrives before the window opens, hence 4b ahead of open. Without it
    // the order is open, then data.
    Link{.panel = 9301, .showFirst = true}(4, std::string("b"));
    // Without arguments a window is filled only if shows is set. This picks the empty form, noted
    // as fill.
    Link{.panel = 9301, .shows = true}();
    LinkWith<int>{{.scene = 911}}(5);
    EXPECT_EQ(told, "open 2a open 3 4b open open fill enter hero5 ");
}

TEST_F(LinkTest, endsWhereSomethingIsNotThereYet) {
    const auto then = [] { told += "then "; };
    Link{.panel = 9399}.then(then);
    Link{.panel = 9399}.go(given(1), then);
    Link{.panel = 9301}.go(given(1.5), then);
    Link{.scene = 919}.then(then);
    EXPECT_EQ(told,
              "[Window 9399 does not exist yet, or its activity is closed] then "
              "[Window 9399 does not exist yet, or its activity is closed] [Window 9399 is not there to be filled] "
              "open [Window 9301 does not show what it is given] "
              "[Scene 919 does not exist yet] ");
}

TEST_F(LinkTest, goesThroughItsStepsInOrder) {
    LinkRecord record;
    LinkManager::toCatchTreasureScene();
    LinkManager::toSpecialEquipScene();
    LinkManager::toMonsterDesc("x");
    LinkManager::toMall(7);
    // The order differs by action: the first sends its request before entering s23, the second
    // enters s56 before sending its two, and toMonsterDesc hands over its text before window 167
    // opens.
    EXPECT_EQ(record.all, "28021 s23 s56 3150 3154 show 167 28001 4 show 10417 ");
}

TEST_F(LinkTest, closedFeaturesSayWhy) {
    LinkRecord record;
    const std::string parade = "tip Chưa mở, cần đạt cấp 60 và vượt ải Kiến Nghiệp!";
    struct Case {
        uint32_t level;
        int wave;
        void (*go)();
        std::string_view does;
    };
    // Most limits are tried from both sides: the parade needs level 60 and wave 1400 together, the
    // thousand towers level 35, the horn wave 5, the first super boss wave 301. An empty text
    // means that the action does nothing and gives no reason.
    const Case cases[]{
        {60, 1399, [] { LinkManager::toParadeWarStartScene(); }, parade},
        {59, 1400, [] { LinkManager::toParadeWarStartScene(); }, parade},
        {60, 1400, [] { LinkManager::toParadeWarStartScene(); }, "s68 3550"},
        {34, 1, [] { LinkManager::toThousandTowerPanel(); }, "error "},
        {35, 1, [] { LinkManager::toThousandTowerPanel(); }, "179 13470"},
        {1, 4, [] { LinkManager::getHornMsg(); }, ""},
        {1, 5, [] { LinkManager::getHornMsg(); }, "23006"},
        {1, 300, [] { LinkManager::enterSuperBossWorldScene(1); }, "error "},
        {1, 301, [] { LinkManager::enterSuperBossWorldScene(1); }, "31018 31000 s11 31012"},
        {1, 1, [] { LinkManager::enterSuperBossWorldScene(3); }, "13400 s11 13412"},
        {1, 1, [] { LinkManager::toUnionRedPanel(); }, ""},
        {1, 1, [] { LinkManager::toPvpSoulScene(); }, ""},
        {1, 1, [] { LinkManager::toLegendMainScene(); }, ""},
    };
    UserData.hero = {heroOfGrade(8)};
    for (const Case& one : cases) {
        UserData.level = one.level;
        UserData.maxWaveId = one.wave;
        // Empties the texts only. The scene entered by an earlier case stays the current one.
        record.clear();
        one.go();
        // Each note ends in a blank, so one is added to the expected text unless nothing at all is
        // expected.
        EXPECT_EQ(record.all, one.does.empty() ? "" : std::string(one.does) + ' ') << one.level << ' ' << one.wave;
    }
}

TEST_F(LinkTest, askForWhatTheirArgumentsMean) {
    LinkRecord record;
    // A 0 repeats the type asked for last, so 0, 2, 0 sends 0, 2, 2. The first 0 stays 0 only
    // because nothing is remembered yet.
    for (const int type : {0, 2, 0}) LinkManager::toPlunderScene(type);
    // All four open window 68, but only grades 4 and 6 send 11629, with 4 and 5 as the body.
    for (const int grade : {3, 4, 6, 7}) LinkManager::toHeroTraitUpPanel(heroOfGrade(grade));
    // Being in this arena changes what reduceCd sends: 12356 in place of the 10907 seen in
    // homeTest.cpp.
    ArenaHub = {.isInMSArena = true, .hasApplay = true, .lineNum = 3};
    LinkManager::reduceCd(1);
    LinkManager::toMSArenaRecordPanel();
    EXPECT_EQ(record.all,
              "21601 0 21601 2 21601 2 68 show 68 show 11629 4 68 show 11629 5 68 "
              "show 12356 0 226 side 40 862 ");
}

TEST_F(LinkTest, theWayHomeDependsOnWhereThePlayerWas) {
    LinkRecord record;
    UserData.curMapId = 2;
    UserData.curWaveId = 25;
    GlobalVarData.isBackFromDieWar = GlobalVarData.isBackFromGarden = true;
    // Each return uses up one flag: the first goes to s1 and asks for map 2, wave 25, the second
    // goes to s48, and the third, with both flags spent, gives the bare s1.
    for (int i = 0; i < 3; ++i) LinkManager::backToMainScene();
    // Map 100002 is sent as map 1, and with false as the last argument the request goes out
    // without entering the scene again.
    LinkManager::enterMainScene(100002, 5, false);
    EXPECT_EQ(record.all, "s1 10301 2 25 s48 s1 10301 1 5 ");
}

TEST_F(LinkTest, fightsOfEachKindDropTheirOwn) {
    LinkRecord record;
    readRow("app_foodDrop.csv", {{0, "31"}, {1, "3"}, {2, "500"}, {3, "1"}});
    struct Case {
        int type;
        LinkManager::FightOutcome fight;
        int silver;
        std::vector<int> items;  // codes, each followed by its count
    };
    const LinkManager::FightPrizes paid{.isWin = 1, .silver = 9};
    // Three drops of code 31 become one item 500 with a count of 3, by way of the table row above.
    // The list stays set for all cases, which also shows that the other kinds of fight leave it
    // alone.
    HeroBossData.willGetPropList = {{.code = 31}, {.code = 31}, {.code = 31}};
    // In a soldier battle the first number after the prizes decides: with 1 the 300 replaces the
    // silver of 9, with 3 it becomes four of item 88. A super boss gives one of item 77, or none
    // for code 0. A normal fight ignores these numbers.
    const Case cases[]{
        {FightType::PVP_SUPER_BOSS, {paid, 0, 0, 0}, 9, {}},
        {FightType::PVP_SUPER_BOSS, {paid, 0, 77, 0}, 9, {77, 1}},
        {FightType::SOLDIERBATTLE, {paid, 1, 1, 300}, 300, {}},
        {FightType::SOLDIERBATTLE, {paid, 3, 88, 4}, 9, {88, 4}},
        {FightType::PVP_FIGHT_FOOTBOSS, {paid, 0, 0, 0}, 9, {500, 3}},
        {FightType::PVP_NORMAL, {paid, 1, 12345, 1}, 9, {}},
    };
    class Prizes : public Counted, public Shows<LinkManager::FightPrizes> {
    public:
        void show(LinkManager::FightPrizes got) override { prizes = got; }
        LinkManager::FightPrizes prizes;
    };
    for (const Case& one : cases) {
        LinkManager::FightOutcome fight = one.fight;
        fight.type = one.type;
        LinkManager::toFightPvpPrizePanel(fight);
        Prizes window;
        // Hands the recorded data to a window of this test. The action must have shown something
        // to a window, since back() needs a list that is not empty.
        record.shown.back().data.show(window);
        std::vector<int> items;
        for (const auto& item : window.prizes.items) {
            items.push_back(item.codeId);
            items.push_back(item.num);
        }
        EXPECT_EQ(window.prizes.silver, one.silver);
        EXPECT_EQ(items, one.items);
    }
    // The fixture does not reset this global by name, so the test does it itself.
    HeroBossData = {};
}
