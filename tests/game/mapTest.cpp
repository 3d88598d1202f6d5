/*
 * Checks that the map on show, the towers and heroes on it and the requests to the server stay in
 * step when answers come late, twice, for another map or not at all. The fixture writes a site
 * with three building cells and puts a fake network in place of the server; receive() plays an
 * answer, asked() lists what is still unanswered and placed() decodes a request for many towers.
 * Most tests lay out a map first, place something, let answers arrive in a chosen order and then
 * compare cells, towers, UserData and open requests. The tests after the fixture's part also cover
 * the tower ring, dragging and path finding.
 */
#include <gmock/gmock.h>

#include "../fakeNetwork.h"
#include "battleground.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "net/message/dieWar.h"
#include "net/message/heroList.h"
#include "net/message/hidePass.h"
#include "net/message/placement.h"
#include "net/serviceManager.h"
#include "runtime/outside.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "ui/map/allHeroes.h"
#include "ui/map/homeMap.h"
#include "ui/map/mapManager.h"
#include "ui/map/mapSpace.h"
#include "ui/map/placement.h"
#include "ui/map/placementRequests.h"

namespace {

class MapTest : public Battleground {
protected:
    MapTest() {
        // The first is the scene the player is in, the second the one whose map is laid out. They
        // can differ while a map is on its way, and several tests set them apart for that reason.
        SceneType.curType = CurrentMap.scene = SceneType.MAIN;
        UserData.isInPve = false;
        UserData.maxWaveId = 30;
        // Column 4 holds the cells to build on: 3,4 and 5,4 and 20,4. Nearly all towers below
        // stand on one of them.
        readRow("app_mapSite.csv", {{0, "1"}, {1, "11|12"}, {4, "3,4|5,4|20,4"}, {5, "Hills"}, {13, "40,8|41,8"}});
        tower({0, 0});  // its row
        // The helper also put up a tower; it goes at once, so that tests start from an empty map.
        UnitsManager::removeAllTower();
    }
    // As the server says it, whatever was asked.
    template <class Message>
    void receive(const Message& message, std::initializer_list<int32_t> result = {1000}) {
        send(Empty<10801>{});
        Reply reply;
        reply.id(Message::type).ints(result);
        const auto body = bodyOf(message);
        auto bytes = reply.bytes();
        bytes.insert(bytes.end(), body.bytes().begin(), body.bytes().end());
        network.answer(network.open.size() - 1, {.status = 200, .body = bytes});
    }
    // Answered requests drop out and the later ones move up, which is why tests can answer index 0
    // again and again.
    std::vector<int> asked() const {
        std::vector<int> types;
        for (size_t i = 0; i < network.open.size(); ++i) types.push_back(network.type(i));
        return types;
    }
    // The type is not checked here: the index must be that of a CGInsertManyTowerMessage, or the
    // body is read as the wrong fields.
    CGInsertManyTowerMessage placed(size_t index) const {  // by the request of that index
        CGInsertManyTowerMessage sent;
        GameByteArray body = readHttpFrame(network.open[index].body)->body;
        FieldReader reader(body);
        sent.fields(reader);
        return sent;
    }
    static bool isFree(GridPoint cell) { return battlefield().mapSpace(cell); }

    FakeNetwork network;
};

}  // namespace

TEST_F(MapTest, theHomeMapComesWithItsTowersAndThenItsHeroes) {
    const HeroRef archer = hero(7);
    MapTitle title;
    Life life;
    EventManager::addEventListener(GameEvent::MAP_CHANGED, life,
                                   [&](const Event& event) { title = std::any_cast<MapTitle>(event.data); });
    GCInitMapMessage map;
    map.mapId = 1;
    map.waveId = 12;
    map.heroInUse = {{archer->id, 3, 4}};
    map.towersHadBuild = {{1, 3, 4}};
    receive(map);
    // The tower takes its cell right away, while its hero stays off it until the request for the
    // heroes, 10203, has been answered or lost.
    EXPECT_FALSE(isFree({3, 4}));
    EXPECT_TRUE(isFree({5, 4}));
    // Wave 12 is second in the site's list "11|12", and the title carries 2.
    EXPECT_EQ(title.wave, 2);
    EXPECT_EQ(title.name, "Hills");
    EXPECT_FALSE(UnitsManager::towerAt({3, 4})->heroData());
    ASSERT_THAT(asked(), testing::ElementsAre(10203));
    EXPECT_THAT(UserData.curMapHeroInUse, testing::ElementsAre(archer->id)) << "he is not idle until then";
    network.answer(0, {.error = "lost"});  // the heroes known so far must do
    EXPECT_EQ(UnitsManager::towerAt({3, 4})->heroData(), archer);
    EXPECT_THAT(UserData.curMapHeroInUse, testing::ElementsAre(archer->id));
    EXPECT_THAT(asked(), testing::ElementsAre(5790, 11000, 6100, 21201, 21309));
    // The lost hero list is not given up: once 144 frames have passed, the next answer that
    // succeeds makes the game ask for it again.
    frame(6 * 24);
    network.answer(0, {.status = 200});
    EXPECT_THAT(asked(), testing::Contains(10203)) << "the others come with the next answer";
}

TEST_F(MapTest, aNewPlayerFindsOneTower) {
    UserData.maxWaveId = 1;
    receive(GCInitMapMessage{{.mapId = 1, .waveId = 11}});
    // 9,9 is not among the site's cells and must not be recorded as built, although a tower stands
    // there.
    ASSERT_TRUE(UnitsManager::towerAt({9, 9}));
    EXPECT_FALSE(Placements.towerHadBuild.contains({9, 9}));
}

TEST_F(MapTest, aHeroWaitsForItsTowerToRise) {
    // The rising takes three frames and reports its end on the third, so four frames are enough
    // below.
    figure("BuildTower1", "tower1", {{}, {}, {.events = {"playEnd"}}});
    receive(GCInitMapMessage{{.mapId = 1}});
    const HeroRef archer = hero(7);
    GCInsertTowerMessage built;
    built.towerId = 1;
    built.xIndex = 5;
    built.yIndex = 4;
    built.heroId = archer->id;
    receive(built);
    // In between, the cell is taken but there is no tower yet, so the hero has to be remembered
    // until it stands.
    EXPECT_FALSE(isFree({5, 4}));
    EXPECT_FALSE(UnitsManager::towerAt({5, 4}));
    frame(4);
    ASSERT_TRUE(UnitsManager::towerAt({5, 4}));
    EXPECT_EQ(UnitsManager::towerAt({5, 4})->heroData(), archer);

    built.xIndex = 3;
    receive(built);
    MapManager::clear();
    frame(4);
    EXPECT_TRUE(Units.towers.empty()) << "what was rising belongs to the old map";
}

TEST_F(MapTest, everyKindOfMapAnswersInItsOwnForm) {
    receive(GCInitMapMessage{{.mapId = 1}});
    // Puts a tower on 3,4 and returns a question about that cell, not about that tower. The first
    // question can thus be asked again after later calls have put up new ones. The inner function
    // uses no local variable and may outlive the call.
    const auto stands = [&] {
        MapManager::addTower(1, {3, 4});
        return [&] { return bool(UnitsManager::towerAt({3, 4})); };
    };
    const auto gone = [](auto message) {
        message.xIndex = 3;
        message.yIndex = 4;
        return message;
    };
    auto tower = stands();
    // An answer counts on the kind of map it belongs to: a hidden map's removal must leave the
    // home tower alone.
    receive(gone(GC_HiddenMap_RemoveTowerMessage{}), {});
    EXPECT_TRUE(tower()) << "that was on another map";
    receive(gone(GCRemoveTowerMessage{}));
    EXPECT_FALSE(tower());
    EXPECT_TRUE(isFree({3, 4}));
    CurrentMap.scene = SceneType.DUPLICATE_WORLD_SCENE;
    stands();
    receive(gone(GC_SpecialCopy_RemoveTowerMessage{}));
    EXPECT_FALSE(tower());
    CurrentMap.scene = SceneType.HIDE_PASS_SCENE;
    stands();
    receive(gone(GC_HiddenMap_RemoveTowerMessage{}), {});
    EXPECT_FALSE(tower());
    auto refused = gone(GC_HiddenMap_RemoveTowerMessage{});
    // With a negative feedback the server has refused, so the tower stays.
    refused.feedback = -5;
    stands();
    receive(refused, {});
    EXPECT_TRUE(tower());
}

TEST_F(MapTest, homeIsAskedForUntilItComesAndIsLaidOutOnlyWhereItBelongs) {
    HomeMap::ask(1, 12);
    // Nothing may be placed while the home map is awaited, since its cells are not known yet.
    EXPECT_FALSE(MapManager::mayPlace());
    network.answer(0, {.error = "lost"});
    SceneType.curType = CurrentMap.scene = SceneType.DIE_WORLD;
    // The repeat waits for the clock, and 5.5 seconds are enough for it. It goes on although the
    // player is elsewhere by now, but no longer blocks placing there.
    client.after(5500);
    ASSERT_THAT(asked(), testing::ElementsAre(10301));
    EXPECT_TRUE(MapManager::mayPlace()) << "another map has been laid out since";
    SceneType.curType = SceneType.MAIN;
    UserData.isFriendHome = true;
    // He is in the home scene but at a friend's, so his own map must not be laid out over it; it
    // is noted as still to be fetched.
    receive(GCInitMapMessage{{.mapId = 1}});
    EXPECT_FALSE(MapManager::mayPlace());
    EXPECT_TRUE(GlobalVarData.isBackFromDieWar);  // the way back asks for it again
    // A refusal is treated differently from a loss: the game does not repeat 10301 but asks 10201.
    network.reply(0, Reply().id(10302).ints({-1}));
    EXPECT_THAT(asked(), testing::ElementsAre(10201)) << "where may he be?";
    UserData.isFriendHome = false;
    receive(GCInitMapMessage{{.mapId = 1}});
    EXPECT_TRUE(MapManager::mayPlace());
}

TEST_F(MapTest, afterALostPlacementACopyAreasMapIsAskedForUntilItComes) {
    SceneType.curType = CurrentMap.scene = SceneType.DIE_WORLD;
    PlacementRequests::insertHero({}, {3, 4});
    while (!network.open.empty()) network.answer(0, {.error = "lost"});
    // The loop has lost every request, the one for the map included. It can end because a repeat
    // is sent by the clock and not straight from the loss.
    client.after(5500);
    EXPECT_THAT(asked(), testing::Contains(CG_InDieWarMapMessage::type));
}

TEST_F(MapTest, aHiddenPassShowsTheStarsOfABattleWhoseEndTheServerHearsLate) {
    SceneType.curType = SceneType.HIDE_PASS_SCENE;
    // No battle has been started here, so the end of one must by itself lead to a request for the
    // map.
    receive(GC_HidHiddenMap_WarEndMessage{});
    EXPECT_THAT(asked(), testing::Contains(CG_HiddenMap_InItMessage::type));
}

TEST_F(MapTest, whomHePlacesWhileACopysMapIsOnItsWayStandsThereOnce) {
    SceneType.curType = CurrentMap.scene = SceneType.DIE_WORLD;
    PlacementRequests::insertTower({}, {3, 4});
    // A lost answer leaves open whether the tower was built, so the map is asked for. The second
    // placement goes out while that is still waiting.
    network.answer(0, {.error = "lost"});
    PlacementRequests::insertTower({}, {5, 4});
    ASSERT_THAT(asked(), testing::ElementsAre(CG_InDieWarMapMessage::type, 4008));
    GC_DieWarInsertTowerMessage built;
    built.towerId = 1;
    built.xIndex = 5;
    built.yIndex = 4;
    // The later request is answered first; answering index 0 before it would move it up. The map
    // that follows does not know the tower on 5,4, must not wipe it out and is asked for once
    // more.
    network.reply(1, Reply().tell(built));
    network.reply(0, Reply().tell(GC_InDieWarMapMessage{}));  // as it was before
    EXPECT_TRUE(Placements.towerHadBuild.contains({5, 4}));
    EXPECT_THAT(asked(), testing::Contains(CG_InDieWarMapMessage::type));
    MapManager::clear();
    MapManager::addTower(1, {5, 4});  // the new map tells of it
    // The same tower is told of twice, by the map and by the late answer, and must stand once.
    receive(built);
    EXPECT_EQ(Units.towers.size(), 1u);
}

TEST_F(MapTest, whatWasPlacedInOneCopyAreaDoesNotStandInTheNext) {
    readRow("app_mapSite.csv", {{0, "2"}, {4, "3,4|5,4"}});
    receive(GC_InDieWarMapMessage{{.mapId = 1}});
    PlacementRequests::insertTower({}, {5, 4});
    // The index stays right because receive() answers the request at the end, behind this one.
    const size_t late = network.open.size() - 1;
    const auto built = [&] {
        Reply reply;
        // The numbers are the result 1000, tower 1 and the cell 5,4. Both answers are alike, so
        // just the map that was on show when the request was sent can tell them apart.
        reply.id(GC_DieWarInsertTowerMessage::type).ints({1000, 1, 5, 4, 0, 0});
        return reply;
    };
    receive(GC_InDieWarMapMessage{{.mapId = 2}});
    network.reply(late, built());
    EXPECT_TRUE(isFree({5, 4}));
    PlacementRequests::insertTower({}, {5, 4});
    network.reply(network.open.size() - 1, built());
    EXPECT_FALSE(isFree({5, 4}));
}

TEST_F(MapTest, aHeroWhoIsPlacedElsewhereLeavesHisTower) {  // the answer to his first placement was lost
    receive(GCInitMapMessage{{.mapId = 1}});
    const HeroRef archer = hero(7);
    // Both placements are confirmed in turn; the second has to take him off the first tower and
    // must not list him twice as in use.
    for (const GridPoint cell : {GridPoint{3, 4}, GridPoint{5, 4}}) {
        MapManager::addTower(1, cell);
        MapManager::heroDispatchSuccess(archer->id, cell);
    }
    EXPECT_FALSE(UnitsManager::towerAt({3, 4})->heroData());
    EXPECT_EQ(UnitsManager::towerAt({5, 4})->heroData(), archer);
    EXPECT_THAT(UserData.curMapHeroInUse, testing::ElementsAre(archer->id));

    const HeroRef next = hero(8);  // chosen for the same tower before the answer about the first came
    MapManager::heroDispatchSuccess(next->id, {5, 4});
    EXPECT_EQ(UnitsManager::towerAt({5, 4})->heroData(), next);
    EXPECT_THAT(UserData.curMapHeroInUse, testing::ElementsAre(next->id)) << "the other is idle again";
}

TEST_F(MapTest, idleHeroesTakeTheCellsNearestToTheWayIn) {
    receive(GCInitMapMessage{{.mapId = 1}});
    MapManager::addTower(1, {3, 4});
    network.answer(0, {.error = "lost"});
    while (!network.open.empty()) network.answer(0, {.error = "lost"});
    // Two cells are free for three heroes. Those with 900 and 100 are taken and the one with 10
    // stays idle, although he is of an even kind too. The order by kind comes after that choice.
    const HeroRef arrows = hero(1, 1, 900), guns = hero(2, 2, 100), weak = hero(3, 2, 10);
    arrows->trait = 3;
    arrows->superSkill = guns->superSkill = 0;
    MapManager::getAllHeroToShangZhen();
    ASSERT_THAT(asked(), testing::ElementsAre(10203));
    // The placement is sent when the hero list has been answered, even if the answer brings no
    // hero.
    network.reply(0, Reply().id(10204).ints({1000, 0, 0, 0}));
    ASSERT_THAT(asked(), testing::ElementsAre(10339));
    const auto sent = placed(0);
    ASSERT_EQ(sent.towers.size(), 3U);
    EXPECT_EQ(sent.towers[0].heroId, guns->id);  // even kinds first
    // Of the free cells 20,4 lies nearest to 40,8, the first cell in column 13 of the site's row,
    // so it is filled first.
    EXPECT_EQ(sent.towers[0].xIndex, 20);
    EXPECT_EQ(sent.towers[0].towerCode, 2);
    EXPECT_EQ(sent.towers[1].heroId, arrows->id);
    // The hero with trait 3 gets code 113, while the one whose trait was left as made gets 2.
    EXPECT_EQ(sent.towers[1].towerCode, 113);
    EXPECT_TRUE(sent.towers[2].heroId.isZero());  // the tower that stands there already
    EXPECT_EQ(sent.towers[2].towerCode, 1);
}

TEST_F(MapTest, whoIsStillOnTheWayKeepsHisTowerWhenAllArePlaced) {
    const HeroRef archer = hero(7);
    hero(8);
    // The call comes before the map, so its hero request is index 0 and is answered while the
    // archer is named by the map but not yet on his tower.
    MapManager::getAllHeroToShangZhen();  // answered before the towers have their heroes
    receive(GCInitMapMessage{{.mapId = 1, .heroInUse = {{archer->id, 3, 4}}, .towersHadBuild = {{1, 3, 4}}}});
    network.reply(0, Reply().id(10204).ints({1000, 0, 0, 0}));
    const auto order = asked();
    // Laying out the map sends requests too, so the placement has to be looked up by its type.
    const auto all = std::ranges::find(order, CGInsertManyTowerMessage::type);
    ASSERT_NE(all, order.end());
    const auto sent = placed(size_t(all - order.begin()));
    ASSERT_EQ(sent.towers.size(), 2U);
    EXPECT_EQ(sent.towers[1].heroId, archer->id);
}

TEST_F(MapTest, whoseTowerStillRisesKeepsItWhenAllArePlaced) {  // the server forgets whoever is not named
    figure("BuildTower1", "tower1", {{}, {}, {.events = {"playEnd"}}});
    receive(GCInitMapMessage{{.mapId = 1}});
    const HeroRef archer = hero(7);
    // The third argument lets the tower rise, and no frame passes afterwards, so it is still
    // rising when all are placed.
    MapManager::addTower(1, {3, 4}, true);
    MapManager::heroDispatchSuccess(archer->id, {3, 4});
    while (!network.open.empty()) network.answer(0, {.error = "lost"});
    MapManager::getAllHeroToShangZhen();
    network.reply(0, Reply().id(10204).ints({1000, 0, 0, 0}));
    const auto sent = placed(0);
    ASSERT_EQ(sent.towers.size(), 1U);
    EXPECT_EQ(sent.towers[0].heroId, archer->id);
}

TEST_F(MapTest, nobodyFillsOrEmptiesAMapThatIsNotHereYet) {
    receive(GCInitMapMessage{{.mapId = 1}});
    MapManager::addTower(1, {3, 4});
    hero(7);
    while (!network.open.empty()) network.answer(0, {.error = "lost"});
    HomeMap::ask(1, 12);
    MapManager::getAllHeroToShangZhen();
    // Index 0 is the home map's request and must stay open; the heroes' answer must not lead to a
    // placement.
    network.reply(1, Reply().id(10204).ints({1000, 0, 0, 0}));
    MapManager::removeAllTowerToMap();
    EXPECT_THAT(asked(), testing::ElementsAre(10301)) << "the cells and towers on show are another map's";
}

TEST_F(MapTest, aRingAroundATowerOffersItsNextLevel) {
    UIManager::init();
    readRow("app_building.csv", {{0, "1"}, {2, "112"}, {3, "1"}, {4, "1"}, {8, "1"}, {11, "1"}});
    readRow("app_building.csv", {{0, "112"}, {7, "112"}});
    MapManager::addTower(1, {5, 5});
    UnitsManager::addHeroToTower(hero(7), {5, 5});
    Event click(mouse::CLICK);
    UnitsManager::towerAt({5, 5})->dispatch(click);
    auto* const ring = UIManager::getPanelByID(5);
    ASSERT_TRUE(ring->isOpened);
    client.click({600, 500});
    EXPECT_TRUE(ring->isOpened) << "the click that opened it goes on to the stage";
    // The ring takes no notice of stage clicks at first; by now that time has passed.
    client.after(70);
    // The scene is changed while the ring is open, so the button has to choose its request when
    // pressed, here 4111.
    SceneType.curType = CurrentMap.scene = SceneType.HIDE_PASS_SCENE;
    const auto buttons = allOf<Button>(*ring);
    ASSERT_EQ(buttons.size(), 3U);
    buttons[0]->clickCallback(*buttons[0]);
    EXPECT_THAT(asked(), testing::ElementsAre(4111));
    client.after(500);
    client.click({600, 500});
    EXPECT_FALSE(ring->isOpened);
}

TEST_F(MapTest, cellsOpenOneByOne) {
    UserData.maxWaveId = 4;
    // With the best wave at 4, cell 3,4 is visible from 2 but usable from 5, and 5,4 is not
    // visible before 5. Cell 20,4 has no row and is usable at once.
    readRow("app_newGuideTower.csv", {{1, "2"}, {2, "5"}, {3, "3,4"}});
    readRow("app_newGuideTower.csv", {{1, "5"}, {2, "6"}, {3, "5,4"}});
    receive(GCInitMapMessage{{.mapId = 1}});
    EXPECT_TRUE(battlefield().mapSpace({3, 4})->visible);
    EXPECT_FALSE(battlefield().mapSpace({3, 4})->enable());
    EXPECT_FALSE(battlefield().mapSpace({5, 4})->visible);
    EXPECT_TRUE(battlefield().mapSpace({20, 4})->enable());
}

TEST_F(MapTest, aLargeMapIsDraggedWithinItsEdges) {
    Resources.addToCacheResources(ResourcePath.getMapUrl("large"), make<Picture>(Pixels(1200, 700, 0xFF000000)));
    battlefield().updateMapImg("large");
    deliverOutside();
    // The picture is centred on the stage, half of what sticks out on either side: 110 of 220
    // pixels across and 50 of 100 down.
    EXPECT_EQ((Point{battlefield().x, battlefield().y}), (Point{-110, -50}));
    client.stage->pointerMove({500, 300});
    client.stage->pointerDown({500, 300});
    client.stage->pointerMove({900, 310});
    // The drag is 400 to the right and 10 down. -110 + 400 would be 290 and stops at the edge, 0;
    // -50 + 10 gives -40.
    EXPECT_EQ((Point{battlefield().x, battlefield().y}), (Point{0, -40}));
    client.stage->pointerUp({900, 310});
    client.stage->pointerMove({500, 300});
    EXPECT_EQ(battlefield().x, 0);
}

TEST(GridTest, leadsTheLordAroundWhatIsInTheWay) {
    Grid grid;
    EXPECT_FALSE(grid.isGridCom());
    // A ring of cells around the gap at 1,1 and 2,1, and one cell apart from the rest.
    grid.upMapData("0,0|1,0|2,0|3,0|0,1|3,1|0,2|1,2|2,2|3,2|9,9");
    EXPECT_FALSE(grid.hasBarrier({0, 0}, {3, 0}));
    EXPECT_TRUE(grid.hasBarrier({1, 0}, {1, 2}));
    const auto path = grid.findPath({1, 0}, {1, 2});
    // Round the left side by 0,0 and 0,1 and 0,2, both ends counted. Steps go along rows and
    // columns; with slanting ones it would be 3, and round the right side it is 7.
    EXPECT_EQ(path.size(), 5U);
    EXPECT_EQ(path.front(), (GridPoint{1, 0}));
    EXPECT_EQ(path.back(), (GridPoint{1, 2}));
    EXPECT_TRUE(grid.findPath({0, 0}, {9, 9}).empty());
    EXPECT_EQ(Grid::cellAt(Grid::middle({7, 3})), (GridPoint{7, 3}));
}
