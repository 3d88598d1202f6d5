/*
 * Checks when the houses of the town open, how the town and garden pictures are chosen and panned,
 * and how the beacon counts its claims. place() builds a small picture package in memory, enter()
 * goes to a scene and waits until its loading is done, and drag() moves the pointer over it.
 * LinkRecord holds where a house led and what the player was told. Tests that depend on the hour
 * install a ManualClock of their own and hand the clock back to the client before that local
 * object is gone.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "arrives.h"
#include "base/lang.h"
#include "client.h"
#include "globals/bossData.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "linkRecord.h"
#include "manager/link/openings.h"
#include "mobi/util/assetUtil.h"
#include "net/message/beacon.h"
#include "package/packageWriter.h"
#include "runtime/outside.h"
#include "screen.h"
#include "ui/scene/mainTownScene.h"
#include "ui/scene/townHouses.h"

namespace {

class Town : public testing::Test {
protected:
    Town() {
        UserData = {};
        UIManager::init();
        ResourcePath.resourcePath = "pc/";
    }
    // This body runs before the members are destroyed, so the clock inside client is let go while
    // it still exists.
    ~Town() override {
        UserData = {};
        SuperBossData = {};
        GameConfig.platform = 0;
        Resources = {};
        useClock(nullptr);
    }
    // A ground with one house of 50 x 50 in it, whose foot stands at (100, 100).
    static void place(const std::string& package, int width, int height, std::string_view house) {
        PackageWriter writer;
        const auto part = [&](int w, int h) { return writer.picture("", w, h, encodePng(Pixels(w, h, 0xFF808080))); };
        const auto ground = part(width, height), wall = part(50, 50);
        const auto building = writer.clip("", {.slots = {""}, .frames = {{.placed = {{}}}}}, {wall});
        writer.root(writer.clip("",
                                {.slots = {"", std::string(house)},
                                 .frames = {{.placed = {{}, {.slot = 1, .part = 1, .x = 100, .y = 100}}}}},
                                {ground, building}));
        ASSERT_TRUE(openContent("pc/" + package + ".pkg", writer.file()).package);
    }
    // Loading can start further loading, so it waits and delivers until nothing is out, then
    // delivers once more for results that came in before the last check. The cast throws if the
    // scene is not a PanScene.
    static PanScene& enter(int place) {
        SceneManager::enter(place);
        while (isSomethingOut()) {
            waitOutside(1);
            deliverOutside();
        }
        deliverOutside();
        return dynamic_cast<PanScene&>(*SceneManager::getCurrentScene());
    }
    void drag(Point from, Point to) {
        client.stage->pointerMove(from);
        client.stage->pointerDown(from);
        client.stage->pointerMove(to);
        client.stage->pointerUp(to);
    }
    // Goes forward by whole hours from a fixed moment until the local hour fits, so the time zone
    // of the machine does not matter.
    static int64_t at(int hour) {  // a moment of that hour, wherever this runs
        int64_t moment = 1'700'000'000'000;
        while (localTime(moment).hour != hour) moment += 3'600'000;
        return moment;
    }

    Client client;
    LinkRecord record;
};

TEST_F(Town, housesOpenWithWavesAndLevelsAndTellWhyNot) {
    struct Case {
        const char* house;
        int wave;
        uint32_t level;
        std::string where, told = {};
    };
    const std::string from100 = "tip Chúa Công đạt cấp 100 sẽ mở tính năng!";
    // Pairs on both sides of a limit fix where a house opens: comboSuit is shut at wave 122 and
    // open at 123, thousandTower at levels 34 and 35. An empty place with nothing told means that
    // the click stays silent, while "tip " is a notice without text.
    const Case cases[]{
        {"comboSuit", 122, 1, ""},         {"comboSuit", 123, 1, "147"}, {"ore", 1, 1, "", "tip "},
        {"horse", 602, 1, "s15"},          {"thousandTower", 1, 34, ""}, {"thousandTower", 1, 35, "179"},
        {"holyEquip", 1, 99, "", from100}, {"holyEquip", 1, 100, "718"}, {"soldierBattle", 9999, 999, "", "tip "},
        {"heroUpgrade", 9999, 999, ""},    {"superBoss", 9999, 999, ""}, {"a name that no house has", 9999, 999, ""}};
    auto& town = scene<MainTownScene>();
    for (const auto& one : cases) {
        record.clear();
        UserData.maxWaveId = one.wave;
        UserData.level = one.level;
        enterTownHouse(one.house, town);
        const std::string where = record.places.empty() ? "" : record.places.back();
        EXPECT_EQ(where, one.where) << one.house;
        EXPECT_EQ(record.told.empty() ? "" : record.told.back(), one.told) << one.house;
    }
}

TEST_F(Town, theArenaOpensEarlierOnOnePlatform) {
    UserData.maxWaveId = 61;
    EXPECT_FALSE(isArenaOpen());
    GameConfig.platform = PlatformParam.FACE_BOOK;
    EXPECT_TRUE(isArenaOpen());
}

TEST_F(Town, dayAndNightHavePicturesOfTheirOwn) {
    place("MainTown", 1200, 800, "ore");
    place("MainTownNight", 1200, 800, "family");
    // Night ends between 5 and 6 and begins between 18 and 19. The two pictures hold different
    // houses, so the house that is found tells which picture was loaded.
    for (const auto& [hour, night] : {std::pair{5, true}, {6, false}, {18, false}, {19, true}}) {
        ManualClock clock(at(hour));
        useClock(&clock);
        auto& town = enter(SceneType.MAIN_TOWN_SCENE);
        EXPECT_EQ(bool(town.house("family")), night) << hour;
        EXPECT_EQ(bool(town.house("ore")), !night) << hour;
        SceneManager::enter(SceneType.MAIN);
    }
    useClock(&client.frames.clock);
}

TEST_F(Town, itsHousesStandByDayLightWhereTheNightIsMissing) {
    place("MainTown", 1200, 800, "ore");
    ManualClock clock(at(23));
    useClock(&clock);
    EXPECT_TRUE(enter(SceneType.MAIN_TOWN_SCENE).house("ore"));
    useClock(&client.frames.clock);
}

TEST_F(Town, thePictureIsPannedByItsGroundAndNeverPastItsEdges) {
    ManualClock clock(at(12));
    useClock(&clock);
    place("MainTown", 2000, 1200, "heroFameHall");
    auto& town = enter(SceneType.MAIN_TOWN_SCENE);
    const auto corner = [&] { return town.house("heroFameHall")->parent()->toGlobal({}); };
    // The ground starts centred on a screen of 980 x 600: (980 - 2000) / 2 = -510 and (600 - 1200)
    // / 2 = -300.
    EXPECT_EQ(corner(), (Point{-510, -300}));

    // One drag moves by 660 and 290, which takes y only from -300 to -10. The second reaches the
    // edge, where both axes stop at 0.
    drag({300, 300}, {960, 590});
    drag({300, 300}, {960, 590});
    EXPECT_EQ(corner(), (Point{0, 0}));
    drag({120, 120}, {20, 20});  // begins on the house
    EXPECT_EQ(corner(), (Point{0, 0}));
    EXPECT_TRUE(record.places.empty());
    client.click({120, 120});
    EXPECT_EQ(record.places.back(), "162");
    useClock(&client.frames.clock);
}

TEST_F(Town, theGardenIsPannedToItsEndsOnEveryScreen) {
    place("GardenEffect", 2900, 600, "Pub");
    for (const int width : {980, 1300}) {
        Launch.GAME_WIDTH = width;
        const auto* const garden = enter(SceneType.GARDEN_SCENE).house("Pub")->parent();
        EXPECT_EQ(garden->toGlobal({}).x, 0);
        // Three drags of 890 ask for 2670, more than the 1920 or 1600 that the picture can move,
        // so it must stop with its right edge at the screen's.
        for (int i = 0; i < 3; ++i) drag({900, 300}, {10, 300});
        EXPECT_EQ(garden->toGlobal({}).x, width - 2900);
        SceneManager::enter(SceneType.MAIN);
    }
}

TEST_F(Town, theBeaconGivesFiveTimesWithAWaitBetween) {
    auto& town = scene<MainTownScene>();
    const auto shown = [&] { return textsOn(town); };
    // The wait is in milliseconds: 65'000 reads 00:01:05.
    arrives(GC_Beacon_OpenMessage{.usedClaims = 1, .wait = Long::of(int64_t(65'000))});
    EXPECT_NE(shown().find("Thời gian chờ nhận: 00:01:05"), std::string::npos);
    arrives(GC_Beacon_RewardMessage{.usedClaims = 5});
    EXPECT_NE(shown().find("Đã hết số lần!"), std::string::npos);
    EXPECT_EQ(shown().find("Thời gian chờ"), std::string::npos);
}

TEST_F(Town, theBeaconBurnsAgainOnTheNextDayForWhoHasStayed) {
    FakeNetwork network;
    UserData.level = BEACON_LEVEL;
    place("MainTown", 1200, 800, "fenghuoTower");
    enter(SceneType.MAIN_TOWN_SCENE);
    network.reply(0, Reply().tell(GC_Beacon_OpenMessage{.usedClaims = 5}));
    // No clock is moved here. This call alone makes the client ask for the beacon again, and the
    // reply without used claims replaces the five from before, so the house asks for a reward once
    // more.
    askForWindows();
    ASSERT_EQ(network.open.size(), 1u);
    network.reply(0, Reply().tell(GC_Beacon_OpenMessage{}));
    enterTownHouse("fenghuoTower", scene<MainTownScene>());
    EXPECT_EQ(network.type(0), CG_Beacon_RewardMessage::type);
}

}  // namespace
