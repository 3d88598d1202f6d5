/*
 * Builds the layers of the game, brings its services up in order and then drives them once a
 * frame. The constructor makes only the layers; init() loads the resources and leads to start(),
 * which opens the main scene and hooks frame() to the stage. Listeners and the token timer are
 * tied to _life.
 */
#include "game.h"

#include "base/clock.h"
#include "base/debugLog.h"
#include "base/lang.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/utils/cdUtil.h"
#include "com/zolt/utils/gameTimeout.h"
#include "com/zolt/utils/gameTween.h"
#include "com/zolt/views/fpsMonitor.h"
#include "gameWz4.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/serverParam.h"
#include "manager/enterFrameManager.h"
#include "manager/pageActions.h"
#include "mobi/util/damagedContent.h"
#include "net/message/role.h"
#include "net/message/token.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "ui/common/loadRun.h"
#include "ui/common/networkNotices.h"
#include "ui/common/session.h"
#include "ui/component/button.h"
#include "ui/kit/scene.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/map/placement.h"
#include "ui/panel/alertNotice.h"
#include "ui/uiManager.h"
#include "ui/units/depthOrder.h"
#include "ui/units/monsterManager.h"
#include "ui/units/unitsManager.h"
#include "util/debugUtil.h"
#include "util/jsUtil.h"

Game::Game() : battlefield(make<Battlefield>()) {
    // On a taller screen the strip below stays empty. The width was cut to a whole number, and a pixel may lie beyond.
    mask = Box{0, 0, Global.GAME_WIDTH() + 1.0, Global.GAME_HEIGHT};
    // A later child is drawn over an earlier one, so this order puts scenes lowest and topLayer
    // highest.
    for (const auto& layer : {sceneLayer, faceLayer, panelLayer, topLayer}) {
        layer->mouseEnabled = false;
        addChild(layer);
    }
    sceneLayer->addChild(battlefield);
}

// The body runs before the members go, so these globals are let go while the battlefield still
// exists.
Game::~Game() {
    Units.reset();
    CurrentMap = {};
    Placements = {};
}

void Game::init() {
    const auto background = make<Image>("map_mapBg");
    background->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    // Index 0 puts it beneath the four layers that the constructor has added.
    addChildAt(background, 0);
    _tokenTimer.start(_life, [] { unprompted([] { send(CGGetTokenMessage{}); }); });
    LoadRun::loadResources(_life, {"GameAssets", "GameAssets2"}, {}, [this] { start(); });
}

void Game::start() {
    if (Global.isDebug) {
        const auto monitor = make<FPSMonitor>();
        // It lies over all the layers and would otherwise catch clicks meant for them.
        monitor->mouseEnabled = monitor->mouseChildren = false;
        addChild(monitor);
    }
    UIManager::init();
    showNetworkNotices();
    DamagedContent::tell();  // what the start has found
    UIManager::showMask();
    SoundManager::init();
    Button::clickSound = [] { SoundManager::playAudio("btnOver"); };
    SceneManager::enter(SceneType.MAIN);
    if (PlatformParam.device != PlatformParam.D_MOBI) Global.gameWz4->chatInit();
    // A listed player stops here: the main scene is entered, but no frame() is hooked up and no
    // role is asked for.
    if (std::ranges::find(GameConfig.blacklist, GameParam.uid) != GameConfig.blacklist.end())
        return AlertNotice::show(getString("tip_blacklist"));

    Global.stage->stage.on(event::ENTER_FRAME, _life, [this] { frame(); });
    Global.stage->stage.on(event::RENDER, _life, [] { UnitsManager::sortLayers(); });
    // Lines logged from here on go to DebugUtil.
    debugLog = [](std::string_view line) { DebugUtil::instance().addLog(line); };
    DebugUtil::instance().listen(Global.stage->stage);
    Session::demand(CG_Loading_RoleMessage{}, _life);
    offerPageActions();
    JSUtil::init();
    DebugUtil::instance().addLog("地址：" + GameParam.appUrl);
    DebugUtil::instance().addLog("平台:" + GameParam.pf);
    ServerParam.init();
}

// The time stamp is set first, so that what runs below finds the time of this frame. The order of
// the calls decides who sees whose changes within the same frame: units run before monsters, and
// GameTimeout comes last.
void Game::frame() {
    Global.timeStamp = static_cast<int64_t>(clockMilliseconds());
    GameTween::run();
    TimerManager::run();
    GameIndexTimeout::run();
    UnitsManager::run();
    CDUtil::run();
    EnterFrameManager::run();
    MonsterManager::run();
    GameTimeout::onEnterFrame();
}
