#include "game.h"

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/utils/cdUtil.h"
#include "com/zolt/utils/gameTimeout.h"
#include "com/zolt/utils/gameTween.h"
#include "manager/enterFrameManager.h"
#include "ui/kit/scene.h"
#include "ui/uiManager.h"

Game::Game() {
    for (const auto& layer : {sceneLayer, faceLayer, panelLayer, topLayer}) {
        layer->mouseEnabled = false;
        addChild(layer);
    }
    sceneLayer->addChild(battlefield);
}

void Game::init() {
    const auto background = make<Image>("map_mapBg");
    background->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    addChildAt(background, 0);
    start();
}

void Game::start() {
    UIManager::init();
    UIManager::showMask();
    SceneManager::enter(SceneType.MAIN);
    Global.stage->stage.on(event::ENTER_FRAME, _life, [this] { frame(); });
}

void Game::frame() {
    Global.timeStamp = static_cast<int64_t>(clockMilliseconds());
    GameTween::run();
    TimerManager::run();
    GameIndexTimeout::run();
    if (units) units();
    CDUtil::run();
    EnterFrameManager::run();
    if (monsters) monsters();
    GameTimeout::onEnterFrame();
}
