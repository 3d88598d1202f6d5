/*
 * Plays the world map and the windows reached from it against a fake network: sweeping won waves,
 * dungeons, choosing where a run begins, notices and dropped things. The fixture writes a few
 * table rows and puts the player on a wave; a test then enters the scene or calls LinkManager,
 * presses buttons, and answers the requests that are open. What counts is which requests go out,
 * with which body, and which panel or scene stands afterwards. An answered request leaves
 * network.open, so the indexes of those behind it move up.
 */
#include "ui/scene/worldMap/worldMapScene.h"

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "com/zolt/global/resources.h"
#include "globals/campaignData.h"
#include "globals/dieWarData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "manager/link/campaign.h"
#include "manager/link/openings.h"
#include "net/message/dungeon.h"
#include "net/message/sweep.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "ui/map/placement.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/dropPanel.h"
#include "ui/scene/pvp/fightKinds.h"
#include "ui/scene/worldMap/buttonMap.h"
#include "ui/scene/worldMap/waveLayer.h"

namespace {

// Joins a range as the tables write it: counted(201, 203) gives 201|202|203. With last below first
// it still gives first.
std::string counted(int first, int last) {
    std::string all = std::to_string(first);
    for (int i = first + 1; i <= last; ++i) all += "|" + std::to_string(i);
    return all;
}

class WorldMap : public GameDataTest {
protected:
    WorldMap() {
        UIManager::init();
        Resources.merged.insert({"WorldMapAssets", "VisitAssets", "map/worldMap.jpg"});
        for (const char* domain : {"hideMapMovie", "worldMap"}) Resources.addToDomain(domain);
        // Three maps with their waves: 11 has 201 to 220, 12 has 221 to 240, and 10001 has 501 to
        // 550. The numbers expected in the tests below are counted from these ranges.
        readRows("app_mapSite.csv", {{{0, "11"}, {1, counted(201, 220)}, {5, "Kỳ Sơn"}},
                                     {{0, "12"}, {1, counted(221, 240)}, {5, "Ngũ Trượng"}},
                                     {{0, "10001"}, {1, counted(501, 550)}}});
        readRows("app_mapWorld.csv", {{{0, "11"}, {4, "100,100"}}, {{0, "12"}, {4, "300,100"}}});
        UserData.newGuidIndex = UserData.newGuidTotal + 1;
        stand(12, 225);
    }
    // These globals outlive the test, so each is put back to its initial state for the next one.
    // This body runs before the members network and client are destroyed.
    ~WorldMap() override {
        UserData = {};
        CampaignData = {};
        SceneType = {};
        DieWarData = {};
        Placements = {};
        Resources = {};
    }
    // Sets the furthest point reached and the present one to the same place.
    static void stand(int map, int wave) {
        UserData.maxMapId = UserData.curMapId = map;
        UserData.maxWaveId = UserData.curWaveId = wave;
    }
    WorldMapScene& enter() {
        SceneManager::enter(SceneType.WORLD_MAP);
        client.after(50);
        return scene<WorldMapScene>();
    }
    // Lists the types of the requests still unanswered, in the order of network.open, each
    // followed by a space.
    std::string asked() const {
        std::string all;
        for (size_t i = 0; i < network.open.size(); ++i) all += std::to_string(network.type(i)) + ' ';
        return all;
    }
    Client client;
    FakeNetwork network;
};

TEST_F(WorldMap, aWonWaveIsSweptAndTheNextOneIsFoughtAtHome) {
    auto& map = enter();
    // Entering the map sends three requests, so the one that follows a press has index 3.
    EXPECT_EQ(asked(), "10331 5710 4000 ");
    press(map, 3);
    ASSERT_EQ(network.type(3), 10329);
    network.reply(3, Reply().id(10330).ints({1000}));
    auto* const sweep = UIManager::getPanelByID(37);
    ASSERT_TRUE(sweep->isOpened);
    press(*sweep, 1);
    EXPECT_FALSE(sweep->isOpened);
    // The question at index 3 has been answered and is gone, and the sweep itself now has that
    // place. It names map 12 and wave 223, the third of 221 to 240.
    GameByteArray body = readHttpFrame(network.open.at(3).body)->body;
    EXPECT_EQ((std::array{body.readInt(), body.readInt(), body.readInt()}), (std::array{12, 223, 1}));
    network.reply(3, Reply().id(10320).ints({-7}));  // refused: he may pick again

    press(map, 5);
    EXPECT_EQ(SceneType.curType, SceneType.MAIN);
    // The fifth wave is 225, where he stands. It is not swept: he is taken to the main scene to
    // fight it.
    EXPECT_EQ(UserData.curWaveId, 225);
}

TEST_F(WorldMap, aWaveIsNotOfferedOnceAnotherMapIsChosen) {
    auto& map = enter();
    press(map, 3);
    Event click(mouse::CLICK);
    // The other map is chosen while the question about the wave is still on its way.
    allOf<ButtonMap>(map).at(0)->dispatch(click);
    network.reply(3, Reply().id(10330).ints({1000}));
    const auto* const sweep = UIManager::getPanelByID(37);
    // The panel may never have been made, in which case the pointer is null.
    EXPECT_FALSE(sweep && sweep->isOpened);
}

TEST_F(WorldMap, theVisitorsAreAskedForAgainAlsoAfterADuelWithOne) {
    enter();
    SceneManager::enter(SceneType.MAIN);
    fightKind(FightType::PVP_HERO_VISIT).wayBack();
    while (!network.open.empty()) network.reply(0, Reply());
    askForWindows();  // as after a lost answer: he may have paid for others
    // All earlier requests were answered above, so a 5710 found here has been sent anew.
    EXPECT_NE(asked().find("5710"), std::string::npos);
}

TEST_F(WorldMap, dungeonsOpenWithTheEleventhWaveOfTheirMap) {
    // The eleventh wave of map 11 is 201 + 10 = 211, that of map 12 is 221 + 10 = 231. Each is
    // tried together with the wave before it.
    for (const auto& [mapId, wave, open] :
         {std::tuple(11, 210, false), {11, 211, true}, {12, 230, false}, {12, 231, true}}) {
        stand(mapId, wave);
        EXPECT_EQ(allOf<WaveLayer>(enter()).at(0)->dungeonBtn->enable(), open) << wave;
        // Leaves the map, so that the next round enters it anew with the new wave.
        SceneManager::enter(SceneType.MAIN);
    }
}

TEST_F(WorldMap, whatIsNewIsShownBeforeThePlayerGoesHome) {
    const auto film = std::make_shared<ClipSymbol>();
    film->frames.resize(24);
    Resources.symbols["EnterNewMap"] = film;
    CampaignData.hadNewMap = true;
    enter();
    EXPECT_EQ(SceneType.curType, SceneType.WORLD_MAP);
    // 30 steps of 42 ms are 1260 ms, enough for the 24 frames to run out; only then does the scene
    // change.
    for (int frame = 0; frame < 30; ++frame) client.after(42);
    EXPECT_EQ(SceneType.curType, SceneType.MAIN);
    EXPECT_EQ(asked().find("10301"), std::string::npos);  // the end of the battle has asked for the map
}

TEST_F(WorldMap, aSweepOffersTheRarestFirstAndReportsTheSum) {
    readRows("app_equip.csv", {{{0, "1"}, {6, "3"}}, {{0, "2"}, {6, "5"}}});
    readRow("app_item.csv", {{0, "7"}, {1, "Ngọc"}});
    // One row with four prizes, each given by three columns that include its code: 7, 1, 2 and 9,
    // in this order.
    readRow("app_poker.csv", {{0, "4"},
                              {2, "3"},
                              {3, "7"},
                              {4, "2"},
                              {6, "2"},
                              {7, "1"},
                              {8, "1"},
                              {10, "2"},
                              {11, "2"},
                              {12, "1"},
                              {14, "5"},
                              {15, "9"},
                              {16, "1"}});
    // Wave 223, the one pressed below, leads to row 4 of app_poker.
    readRow("app_wave.csv", {{0, "223"}, {11, "4"}});
    press(enter(), 3);
    network.reply(3, Reply().id(10330).ints({1000}));
    std::vector<int> codes;
    for (const auto* const cell : allOf<PrizeItem>(*UIManager::getPanelByID(37))) codes.push_back(cell->data()->codeId);
    // 9 comes first and 7 last, though the row begins with 7. Code 1, with a 3 in its app_equip
    // row, is left out; code 2, with a 5, is shown.
    EXPECT_EQ(codes, (std::vector{9, 2, 7}));

    press(*UIManager::getPanelByID(37), 1);
    Reply won;
    // The id and the 1000 are written by hand because bodyOf supplies just the fields that follow
    // them.
    won.id(GCFastWarStartMessage::type).ints({1000});
    won.writeBytes(bodyOf(GCFastWarStartMessage{.pokerId = 4, .poker = "1|1", .itemList = {{3, 7, 0}}}).bytes());
    network.reply(3, won);
    EXPECT_EQ(textsOn(*UIManager::getPanelByID(20)), "Ngọc|5|1/1");
    EXPECT_NE(asked().find("10201 "), std::string::npos);  // he may have risen by several levels
}

TEST_F(WorldMap, aDungeonOpensOnTheLevelFoughtLast) {
    LinkManager::dungeonWarEnd(101230);
    auto* const list = UIManager::getPanelByID(39);
    ASSERT_TRUE(list->isOpened);
    while (!network.open.empty()) network.reply(0, Reply());  // only so many are on their way at once
    arrives(GCDungeonInfoMessage{.mapId = 12, .openNum = 3});
    // With the earlier requests out of the way, the level just fought is the one thing asked for.
    ASSERT_EQ(asked(), "10327 ");
    EXPECT_EQ(readHttpFrame(network.open[0].body)->body.readInt(), 101230);
    arrives(GC_Dungeon_Horn_ListMessage{{{"<b>Mã Siêu", "{0} thắng"}}});
    // The name takes the place of {0}, and its <b> appears as plain text instead of being read as
    // markup.
    EXPECT_NE(textsOn(*list).find("<b>Mã Siêu thắng"), std::string::npos);
}

TEST_F(WorldMap, aRunBeginsAtAMilestoneThatWasReached) {
    // The milestones of map 10001 are waves 10 and 20.
    readRows("app_deathWave.csv", {{{0, "1"}, {1, "10001"}, {3, "10"}}, {{0, "2"}, {1, "10001"}, {3, "20"}}});
    Placements.towerHadBuild[{1, 1}] = 1;
    UserData.curMapHeroInUse = {Long(0, 1)};
    DieWarData.orderNum = 1;
    LinkManager::toChooseWave(10001, 515);
    auto* const choice = UIManager::getPanelByID(80);
    const auto tabs = allOf<ButtonTab>(*choice);
    ASSERT_EQ(tabs.size(), 3u);
    // Wave 515 is the fifteenth from 501: the start and milestone 10 can be chosen, 20 cannot. The
    // start is selected at first.
    EXPECT_TRUE(tabs[0]->selected() && tabs[1]->enable() && !tabs[2]->enable());
    tabs[1]->clickCallback(*tabs[1]);
    press(*choice, 1);
    GameByteArray body = readHttpFrame(network.open.at(0).body)->body;
    // The tenth wave is 501 + 10 - 1 = 510.
    EXPECT_EQ((std::array{body.readInt(), body.readInt()}), (std::array{10001, 510}));
}

TEST_F(WorldMap, theBattleGoesOnHoweverTheNoticeIsClosed) {
    int gone = 0;
    LinkManager::toWantedPanel(nullptr, [&gone] { ++gone; });
    EXPECT_EQ(gone, 0);
    // Closes the notice from outside, not by its button. The callback still has to come, and the
    // 6000 ms afterwards must not bring it a second time.
    UIManager::clear();
    client.after(6000);
    EXPECT_EQ(gone, 1);
}

TEST_F(WorldMap, rowsOfThingsFlyOffOneAfterTheOther) {
    std::string told;
    for (const char name : {'a', 'b'}) updateDrop({{}}, {.gone = [&told, name] { told += name; }});
    // Lets the time pass in steps of 50 ms instead of one leap.
    const auto pass = [this](int milliseconds) {
        for (int i = 0; i < milliseconds; i += 50) client.after(50);
    };
    pass(1400);
    // Both rows were handed over together, yet after 1400 ms only the first is gone. The second
    // needs part of the next 1500 ms, and the panel stays open until then.
    EXPECT_EQ(told, "a");
    EXPECT_TRUE(UIManager::getPanelByID(70)->isOpened);
    pass(1500);
    EXPECT_EQ(told, "ab");
    EXPECT_FALSE(UIManager::getPanelByID(70)->isOpened);
}

}  // namespace
