/*
 * Runs the start of the game against a loopback server and the fitting of the display against
 * several screen sizes. GameTest loads the asset packages and sets the player's uid before a test
 * calls init, and resets the globals afterwards, since they would otherwise reach the next test.
 * The tests of Main build it themselves on a stage of their own, which has to outlive it.
 */
#include "game.h"

#include <gtest/gtest.h>

#include "../loopback.h"
#include "base/lang.h"
#include "client.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/resources.h"
#include "globals/gameConfig.h"
#include "net/networkView.h"
#include "screen.h"
#include "ui/map/battlefield.h"
#include "ui/panel/alert.h"

namespace {

class GameTest : public testing::Test {
protected:
    GameTest() {
        for (const auto* package : {"GameAssets", "GameAssets2"}) Resources.merged.insert(package);
        GameParam.uid = "12";
    }
    ~GameTest() override {
        GameParam = {};
        GameConfig = {};
        Resources = {};
    }
    Client client;
};

}  // namespace

TEST_F(GameTest, startsAndAsksForThePlayerUntilHeComes) {
    std::atomic<int> asked = 0;
    const Loopback server(
        [&](int connection) {
            // The request is known by its last six bytes, the final two being 10201 in big-endian
            // order. The cast is needed because 0xD9 does not fit a signed char within braces.
            const std::string role{0, 0, 0, 6, 0x27, char(0xD9)};
            asked +=
                Loopback::readUntil(connection, [&](const auto& all) { return all.ends_with(role); }).ends_with(role);
            Loopback::write(connection, "HTTP/1.1 500 Out of order\r\nConnection: close\r\nContent-Length: 0\r\n\r\n");
        },
        2);
    GameConfig.serverUrl = "http://127.0.0.1:" + std::to_string(server.port) + "/";
    // Both entries resemble the uid 12 without being equal to it, so a comparison by prefix or by
    // part would wrongly keep the player out.
    GameConfig.blacklist = {"123", "1"};
    Main::instance().game().init();
    NetworkView.outOfStep = [] {};  // the purse would be asked for as well
    EXPECT_EQ(Global.game->numChildren(), 5);
    EXPECT_EQ(Global.game->sceneLayer->childAt(0).get(), Global.battlefield);
    ASSERT_TRUE(turnUntil([] { return Alert::isOpened(); }));
    EXPECT_EQ(asked, 1);
    press(*Global.game->topLayer, 0);
    EXPECT_TRUE(turnUntil([&] { return asked == 2; }));
    client.frames.clock.advance(40);
    client.stage->frame();
    EXPECT_EQ(Global.timeStamp, 40);
}

TEST_F(GameTest, keepsListedPlayersOut) {
    LangManager.langPackage["tip_blacklist"] = "blocked";
    GameConfig.blacklist = {"7", "12"};
    Main::instance().game().init();
    EXPECT_EQ(textsOn(*Global.game->topLayer), "blocked");
    client.frames.clock.advance(40);
    client.stage->frame();
    EXPECT_EQ(Global.timeStamp, 0);  // nothing moves any more
    LangManager = {};
}

TEST(MainTest, leavesNothingOfTheDisplayBehind) {
    const LaunchedOnce launched;
    const Frames frames;
    const auto stage = make<Stage>(980, 600);
    Weak<Container> moved;
    {
        const Main main(*stage, {.stageWidth = 980, .stageHeight = 600});
        const auto object = make<Container>();
        // The tween is still running when the block ends. The local reference goes before main
        // does, so an object that survives is held by something that Main left behind.
        tween(wholeRun(), *object, 10, {.x = 1});
        moved = object;
    }
    EXPECT_FALSE(moved);
}

TEST(MainTest, fitsTheDesignToTheScreen) {
    struct Case {
        const char* maker;
        double width, height, scale;
        int gameWidth;
        double centre, blackArea;
    };
    // The smaller ratio to 980 by 600 gives the scale: 1920 by 1080 yields min(1.96, 1.8) = 1.8, a
    // width of 1920 / 1.8 = 1066 rounded down, and a centre of (1066 - 980) / 2 = 43.
    for (const auto& c : {Case{"Linux", 1920, 1080, 1.8, 1066, 43, 0},
                          {"Linux", 1024, 768, 1024 / 980.0, 980, 0, 0},
                          {"Linux", 992, 600, 1, 992, 6, 0},
                          {"Apple iOS", 2436, 1125, 1.875, 1299, 159.5, 87},
                          {"Linux", 800, 480, 0.8, 1000, 10, 0}}) {
        const LaunchedOnce launched;
        const auto stage = make<Stage>(c.width, c.height);
        Main main(*stage, {c.maker, c.width, c.height, c.width, c.height});
        main.initGameStage();
        EXPECT_EQ(Global.STAGE_SCALE, c.scale);
        EXPECT_EQ(Global.GAME_WIDTH(), c.gameWidth);
        EXPECT_EQ(Global.STAGE_MOVECENTER(), c.centre);
        EXPECT_EQ(Global.IOS_BLACKAREA, c.blackArea);
        stage->pointerMove({360, 180});
        EXPECT_EQ(Global.stage->mouseX(), 360 / c.scale);
    }
}
