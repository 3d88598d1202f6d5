#include "base/clock.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/utils/gameTimer.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "manager/link/linkWorld.h"
#include "manager/link/social.h"
#include "net/message/horn.h"
#include "net/occasion.h"
#include "ui/common/globalRun.h"
#include "ui/common/npcManager.h"
#include "ui/face/faceLayer.h"
#include "ui/kit/scene.h"
#include "ui/kit/shell.h"
#include "ui/units/lordAndTown.h"

namespace {

// The player's own battlefield. It lies beneath the scenes of maps and battles; here only the heads-up layer lies over
// it.
class GameScene final : public Scene {
public:
    GameScene() {
        mouseEnabled = false;
        addChild(&shell<FaceLayer>());
        EventManager::addEventListener(GameEvent::NEW_GUIDE, _life, [this] {
            if (SceneType.curType != SceneType.MAIN) return;
            listen();
            poll();
            GlobalRun::run();
        });
    }

    void enter() override {
        shell<FaceLayer>().collect();
        SoundManager::clear();
        if (!UserData.inTutorial()) listen();
        SoundManager::playMusic(randomNumber() < 0.3 ? "dorvakelin/City" : "dorvakelin/Main", 0);
    }
    void exit() override {
        pollIfDue();
        _visit.end();
        SoundManager::stopMusic();
        LinkManager::toCityHome();  // a friend's home is a part of this scene
    }
    void clear() override {
        NpcManager::clear();
        UnitsManager::lordRests();
    }

private:
    // News are fetched every few minutes, as long as somebody is there to read them.
    void listen() {
        _visit.end();
        startTimer();
        Global.stage->stage.on(mouse::CLICK, _visit, [this] { pollIfDue(); });
    }
    void startTimer() {
        _pollTimer.reset();
        _pollTimer.start(_visit, poll);
    }
    void pollIfDue() {
        if (_pollTimer.running()) return;
        poll();
        startTimer();
    }
    static void poll() {
        unprompted([] {
            LinkManager::getHornMsg();
            LinkManager::getNewHornMsg();
            LinkManager::getActivityHornMsg();
            ask(CG_Sys_Horn_ListMessage{});
            ask(CG_Egg_PublicAwardMessage{});
        });
    }

    GameTimer _pollTimer{300'000, 1};
    Life _life, _visit;
};
const SceneEntry<GameScene> scene{SceneType.MAIN};

}  // namespace
