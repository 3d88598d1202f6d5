#pragma once
#include "app.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/gameData.h"
#include "frames.h"
#include "game.h"
#include "globals/arenaHub.h"
#include "globals/platformParam.h"
#include "globals/pvpFight.h"
#include "globals/roleData.h"
#include "globals/unionData.h"
#include "manager/link/soldiers.h"
#include "mobi/global/localConfig.h"
#include "runtime/outside.h"
#include "ui/scene/sceneManager.h"
#include "ui/uiManager.h"

// What the application root settles for the whole run.
struct LaunchedOnce {
    ~LaunchedOnce() {
        Launch = {};
        PlatformParam = {};
        ResourcePath = {};
        ResourceMode = {};
        LocalConfig = {};
    }
};

// What the client has learned of a player, whom the next test doesn't know.
struct Acquaintance {
    ~Acquaintance() {
        clearGameData();
        RoleData = {};
        ArenaHub = {};
        PvpFight = {};
        UnionData = {};
        LinkManager::Robbing = {};
    }
};

// The client as it stands once the first packages are in, on a screen of the design's size.
struct Client {
    Client() {
        main.initGameStage();
        main.initGame();
    }
    ~Client() {  // leaves nothing on its way that the next test would wait for
        while (isSomethingOut()) deliverOutside();
    }
    void after(double milliseconds) {
        frames.clock.advance(milliseconds);
        stage->frame();
        main.game().frame();
    }
    void click(Point at) {
        stage->pointerMove(at);
        stage->pointerDown(at);
        stage->pointerUp(at);
    }
    void click(const DisplayObject& object) { click(object.toStage()(object.content()).centre()); }

    static Ref<Picture> symbol(std::string_view name, int width, int height, uint32_t argb = 0xFF808080) {
        const auto picture = make<Picture>(Pixels(width, height, argb));
        ResourceManager::addBitmapDataToCache(name, picture);
        return picture;
    }

    LaunchedOnce launched;
    Acquaintance player;
    Frames frames;
    Ref<Stage> stage = make<Stage>(980, 600);
    Main main{*stage, {.stageWidth = 980, .stageHeight = 600}};
};
