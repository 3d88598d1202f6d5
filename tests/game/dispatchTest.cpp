/*
 * Plays through sending heroes to towers, the tutorial that guides it, and the lord that walks the
 * home map. The tests build a battleground in memory, feed table rows and symbols to it, and use a
 * fake network on which requests stay open until a test answers them. Opening the hero sheet sends
 * a request, its reply fills the sheet, and a click on a hero sends the next one. The steps of a
 * test have to keep that order. Panels are addressed by number: 2 is the hero sheet and 10 the
 * question before a removal.
 */
#include "../fakeNetwork.h"
#include "arrives.h"
#include "battleground.h"
#include "com/zolt/events/eventManager.h"
#include "data/building.h"
#include "globals/gameConfig.h"
#include "net/message/heroList.h"
#include "screen.h"
#include "ui/common/newGuide.h"
#include "ui/kit/panel.h"
#include "ui/map/mapManager.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/tower/towerMenu.h"
#include "ui/panel/zhuGong/zhuGongNPC.h"
#include "ui/units/lordAndTown.h"

namespace {

// Puts the player on the home map, outside any fight. The destructor clears CurrentMap, as it is
// global and would carry the scene into the next test.
class HomeMap : public Battleground {
protected:
    HomeMap() {
        UIManager::init();
        SceneType.curType = CurrentMap.scene = SceneType.MAIN;
        UserData.isInPve = UserData.isInPveFighting = false;
        UserData.newGuidIndex = 31;
    }
    ~HomeMap() override { CurrentMap = {}; }

    static std::vector<int> offered() {
        std::vector<int> codes;
        // A slot without data shows no hero and is passed over.
        for (const auto* item : allOf<HeroItem>(*UIManager::getPanelByID(2)))
            if (item->data()) codes.push_back(item->data()->heroCode);
        return codes;
    }
    FakeNetwork network;
};

TEST_F(HomeMap, heroesAreOfferedWhoMayEnter) {
    Client::symbol("heroDispatch_panelBg", 800, 170);
    Client::symbol("common_heroBg", 90, 110);
    for (int id = 1; id <= 9; ++id) hero(id, id <= 8 ? 3 : 2);
    UserData.hero[0]->heroCode = 120080;  // is never sent out
    // A hero is known to the map by its id. This is the second one, since the list counts from 0.
    UserData.curMapHeroInUse = {UserData.hero[1]->id};
    TowerMenu::askForHero({.towerType = 3, .towerLevel = 2, .cell = {4, 5}});
    const auto* const sheet = UIManager::getPanelByID(2);
    ASSERT_TRUE(sheet->isOpened);
    EXPECT_EQ(network.type(0), 10203);
    // The sheet opens before the server has answered and offers nobody until then.
    EXPECT_TRUE(offered().empty());
    arrives(GC_Loading_HeroMessage{});
    // Of nine heroes three drop out: the first by its code, the second because it is in use on the
    // map, and the ninth, which was made with 2 where the others have 3.
    EXPECT_EQ(offered(), (std::vector{1003, 1004, 1005, 1006, 1007, 1008}));

    client.after(250);
    client.click(*allOf<HeroItem>(*sheet)[1]);
    ASSERT_EQ(network.open.size(), 2u);
    // Here a type and a level were given along with the cell. The tutorial tests below give the
    // cell alone, and a request of type 10307 goes out instead.
    EXPECT_EQ(network.type(1), 10303);
    EXPECT_FALSE(sheet->isOpened);
}

TEST_F(HomeMap, theTutorialPointsAtTheCellAgainAfterARefusal) {
    Client::symbol("heroDispatch_panelBg", 800, 170);
    Client::symbol("common_heroBg", 90, 110);
    GameConfig.openNewGuide = true;
    UserData.newGuidIndex = 1;
    // Two rows under the same step 1, so the pointer has a second place to go on to when the cell
    // has been pressed.
    readRows("app_newGuide.csv", {{{1, "1"}, {5, "400"}, {6, "100"}, {7, "50"}, {8, "50"}, {9, "1"}},    // a cell
                                  {{1, "1"}, {5, "130"}, {6, "500"}, {7, "50"}, {8, "50"}, {9, "1"}}});  // a hero
    hero(1, 3);
    auto& guide = NewGuide::getInstance();
    guide.toStepGuide(1);
    const auto cell = guide.pointsAt();
    // Opening the menu of a tower that already stands must not count as pressing the cell the
    // tutorial means.
    TowerMenu::open(*tower({6, 5}));
    EXPECT_EQ(guide.pointsAt(), cell) << "that tower may only go";
    TowerMenu::askForHero({.cell = {4, 5}});
    EXPECT_NE(guide.pointsAt(), cell);
    arrives(GC_Loading_HeroMessage{});
    client.after(250);
    client.click(*allOf<HeroItem>(*UIManager::getPanelByID(2))[0]);
    ASSERT_EQ(network.type(1), 10307);
    // A failed request has two effects: the tutorial returns to the cell, and the map is asked for
    // again, because the client can't tell what the server did.
    network.answer(1, {.error = "lost"});
    EXPECT_EQ(guide.pointsAt(), cell);
    EXPECT_EQ(network.type(network.open.size() - 1), CGInitMapMessage::type) << "the tower may stand there";
    // While a reply is awaited the tutorial points nowhere. The returned function takes the
    // result, and a refusal such as -5 brings the last place back.
    const auto refused = guide.awaitReply();
    EXPECT_EQ(guide.pointsAt(), std::nullopt);
    refused(-5);
    EXPECT_EQ(guide.pointsAt(), cell) << "what was pressed in vain";
    // HomeMap's destructor doesn't put this back, and the tutorial would stay on for later tests.
    GameConfig = {};
}

TEST_F(HomeMap, whoBuildsOneMoreTowerThanHeWasToldCanGoOnAtOnce) {
    Client::symbol("heroDispatch_panelBg", 790, 190);
    Client::symbol("common_heroBg", 90, 110);
    GameConfig.openNewGuide = true;
    UserData.newGuidIndex = 1;
    readRow("app_newGuide.csv", {{1, "1"}, {5, "880"}, {6, "441"}, {7, "88"}, {8, "88"}, {9, "4"}});  // the battle
    hero(1, 3);
    auto& guide = NewGuide::getInstance();
    guide.toStepGuide(1);
    const auto battle = guide.pointsAt();
    TowerMenu::askForHero({.cell = {4, 5}});
    arrives(GC_Loading_HeroMessage{});
    client.after(500);
    client.click(*allOf<HeroItem>(*UIManager::getPanelByID(2))[0]);
    EXPECT_EQ(network.type(network.open.size() - 1), 10307);
    // The step waits for the battle and not for a tower, so sending the request leaves the pointer
    // where it is and the player isn't held up.
    EXPECT_EQ(guide.pointsAt(), battle);
    GameConfig = {};
}

TEST_F(HomeMap, theButtonThatRemovesATowerNeverOutstaysIt) {
    Client::symbol("tower_remove", 30, 30);
    Tower* const first = tower({4, 5});
    const auto offer = [&] {
        TowerMenu::open(*first);
        // Held by a Ref, so that the button can still be asked whether it is on stage after its
        // menu has gone. It is the last button on the layer, being the newest.
        return Ref(allOf<Button>(*Global.game->panelLayer).back());
    };
    const auto remove = offer();
    TowerMenu::askForHero({.towerType = 1, .towerLevel = 2, .cell = {4, 5}});
    // Opening the menu again has to close the hero sheet and the earlier button. The click then
    // lands on the new button and brings up the question.
    client.click(*offer());
    EXPECT_TRUE(UIManager::getPanelByID(10)->isOpened) << "the question";
    EXPECT_FALSE(UIManager::getPanelByID(2)->isOpened);
    EXPECT_FALSE(remove->stage());
    press(*UIManager::getPanelByID(10), 1);

    const auto again = offer();
    SceneManager::enter(SceneType.WORLD_MAP);
    EXPECT_FALSE(again->stage());
}

TEST_F(HomeMap, theBattlefieldLiesOnlyBeneathItsScenes) {
    SceneManager::enter(SceneType.WORLD_MAP);
    EXPECT_FALSE(battlefield().stage());
    SceneManager::enter(SceneType.MAIN);
    // Child 0 is the lowest in the layer, so whatever else the scene shows is drawn above the
    // battlefield.
    EXPECT_EQ(&*Global.game->sceneLayer->childAt(0), &battlefield());
}

TEST_F(HomeMap, aSuperHeroStandsInPlaceOfHisTower) {
    figure("SuperHero1001", "towerHero1001", {{}, {.label = "stand", .stops = 1}});
    readRow("app_building.csv", {{0, "314"}, {3, "1"}, {4, "4"}, {8, "1"}, {11, "1"}, {15, "1"}});
    readRow("app_heroSuperSkill.csv", {{0, "3145"}});
    // Hero 1 has the code 1001, with which the name of the figure registered above ends.
    const auto soul = hero(1);
    soul->grade = 8;
    soul->superSkill = 3145;
    const auto high = make<Tower>();
    high->init(*buildingData().find(314));
    high->updateHeroInTower(soul);
    // The tower may hold several clips. The hero's figure is the last of them, in place of the
    // ordinary towerHero1001.
    const auto clips = allOf<Clip>(*high);
    ASSERT_FALSE(clips.empty());
    EXPECT_EQ(clips.back()->symbolName(), "SuperHero1001");
    EXPECT_EQ(clips.back()->currentLabel(), "stand");
}

class LordOnMap : public HomeMap {
protected:
    LordOnMap() {
        figure("Master_1", "Master1", {{.stops = 1}, {.label = "walk"}, {.label = "move"}, {.label = "stand"}});
        readRows("app_xingxiang.csv", {{{0, "1"}, {3, "1"}, {9, "1"}}, {{0, "2"}, {3, "1"}}});
        GlobalVarData.zhuGongOpen = GlobalVarData.zhuGongIconOpen = RoleData.xingXiangComplete = true;
        UserData.maxWaveId = 300;
        // The cells (0,1) and (1,1) are left out, so the way from (0,0) to (0,2) leads through
        // column 2.
        CurrentMap.grid.upMapData("0,0|1,0|2,0|2,1|2,2|1,2|0,2");  // around an obstacle
    }
    static ZhuGongNPC& lord(int form) {
        RoleData.curXingXiangId(form);
        UnitsManager::addZhuGongNPC();
        return *Units.zhuGongNpc;
    }
    // Calls move() directly, so these tests count steps of the lord and not milliseconds.
    static void frames(ZhuGongNPC& lord, int count) {
        for (int i = 0; i < count; ++i) lord.move();
    }
};

TEST_F(LordOnMap, itWalksAroundWhatStandsInItsWayAndTalks) {
    ZhuGongNPC& lord = this->lord(1);
    lord.initZhugong();
    frames(lord, 100);
    lord.moveTo(Grid::middle({0, 0}));
    int lines = 0;
    lord.starPointMove(Grid::middle({0, 2}), true, {.mirrored = true, .talk = [&] { ++lines; }});
    EXPECT_TRUE(lord.isTalking());
    double farthest = 0;
    for (int i = 0; i < 60; ++i) {
        lord.move();
        farthest = std::max(farthest, lord.x);
    }
    EXPECT_EQ(lines, 1);
    EXPECT_EQ(lord.scaleX, -1);
    // Getting past the middle of column 1 is possible only on the way round. A walk straight down
    // would have stayed in column 0.
    EXPECT_GT(farthest, Grid::middle({1, 0}).x);
    EXPECT_EQ(Grid::cellAt({lord.x, lord.y}), (GridPoint{0, 2}));

    lord.starPointMove(Grid::middle({0, 0}), true);  // not while it talks
    frames(lord, 60);
    EXPECT_EQ(Grid::cellAt({lord.x, lord.y}), (GridPoint{0, 2}));
}

TEST_F(LordOnMap, aClickSelectsItAndTheNextSendsIt) {
    ZhuGongNPC& lord = this->lord(2);
    // Without a selection the click is not taken, and each sending uses the selection up.
    EXPECT_FALSE(UnitsManager::sendLord({300, 300}));
    UnitsManager::selectLord(true);
    EXPECT_TRUE(UnitsManager::sendLord({300, 20}));
    EXPECT_FALSE(RoleData.isSelected);
    frames(lord, 400);
    EXPECT_NEAR(lord.x, 300, 5);
    // The click was at y 20, but the lord stops near 70: the goal is shifted down while x is kept.
    EXPECT_NEAR(lord.y, 70, 5);
}

}  // namespace
