/*
 * Sets up the application and later takes it down. The constructor reads the settings, puts the
 * three init steps into HandOver and fits the design to the screen. The steps then run in the
 * order initGameStage(), initGame(), initGameData(), since each uses objects that the one before
 * has made. The destructor empties the stage before it lets go of its own references.
 */
#include "app.h"

#include "base/fault.h"
#include "base/settings.h"
#include "base/utf8.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/tween.h"
#include "game.h"
#include "gameWz4.h"
#include "globals/platformParam.h"
#include "globals/serverParam.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/handOver.h"
#include "mobi/scene/loadingScene.h"
#include "runtime/files.h"
#include "ui/common/moduleLoading.h"
#include "ui/scene/sceneManager.h"
#include "ui/uiManager.h"
#include "util/debugUtil.h"
#include "util/resourceUtil.h"

namespace {

Main* only = nullptr;

bool isIos(std::string_view maker) { return utf8::lowered(maker).find("ios") != std::string::npos; }

void readSettings() {
    const auto text = applicationFolder().readText("settings.xml");
    // A file that can't be read goes on as an empty text; the message then says "missing" instead
    // of naming a line.
    if (!Settings.read(text.value_or("")))
        reportFault((applicationFolder().root() / "settings.xml").string() + ": " +
                    (text ? xmlFault(*text) : "missing"));
    LocalConfig.useBuiltIn();
    ServerParam.useBuiltIn();
    DebugUtil::OPEN_LOG = setting("open_log") == "1";
}

}  // namespace

Main& Main::instance() { return *only; }

Main::Main(Stage& stage, const SystemFacts& facts) : _stage(&stage) {
    // Set before all else, so that instance() already works for what the constructor calls; the
    // destructor clears it last.
    only = this;
    readSettings();
    HandOver = {.initGameStage = [this] { initGameStage(); },
                .initGame = [this] { initGame(); },
                .initGameData = [this] { initGameData(); }};
    PlatformParam.device = PlatformParam.D_MOBI;
    ResourcePath.resourcePath = "pc/";
    const bool ios = isIos(facts.maker);
    if (ios) {
        PlatformParam.os = PlatformParam.O_IOS;
        ResourceMode.mode = ResourceMode.NORMAL;
        LocalConfig.cdnUrl += "ios/";
        Global.IOS_BLACKAREA = facts.screenWidth / 28;
    }
    stage.color = 0;
    if (ios)
        fit(facts.screenWidth, facts.screenHeight);
    else
        fit(facts.stageWidth, facts.stageHeight);
    stage.on(event::ENTER_FRAME, _life, [] { Tweens::run(); });  // the start screens move before the game runs
}

Main::~Main() {
    ModuleLoading::clear();  // nothing arrives for a game that is gone
    UIManager::reset();      // what is on the display ends before the services that it uses
    SceneManager::reset();
    // These callbacks hold `this` and must not outlive it.
    HandOver = {};
    forgetStartScreens();
    _stage->removeChildren();
    _game = {};
    _chatRoot = {};
    resetFrameServices();  // tweens and timeouts hold what they were to move, and would keep it until the statics end
    only = nullptr;
}

void Main::start() { _stage->addChild(&startScreen<LoadingScene>()); }

// The smaller ratio becomes the scale, so the whole design fits, and a wider screen gets more
// logical width instead of borders. With a design of 980 x 600, a screen of 1334 x 750 gives scale
// 1.25 and width 1067; one of 1024 x 768 gives about 1.045, and the width stays 980.
void Main::fit(double width, double height) {
    Global.STAGE_SCALE = std::min(width / Global.GAMESTD_WIDTH, height / Global.GAMESTD_HEIGHT);
    _stage->detail = Global.STAGE_SCALE;
    Launch.GAME_WIDTH = std::max(Global.GAMESTD_WIDTH, static_cast<int>(Global.GAMESTD_HEIGHT * width / height));
}

void Main::scale(DisplayObject& object) const { object.scale(Global.STAGE_SCALE); }

void Main::initGameStage() {
    _container = std::make_unique<StageContainer>(*_stage);
    _promptLayer = make<Container>();
    scale(*_promptLayer);
    _stage->addChild(_promptLayer);
    // The globals get bare pointers; the members here keep the objects alive.
    Global.stage = _container.get();
    Global.promptLayer = _promptLayer.get();
}

void Main::initGame() {
    _chatRoot = make<GameWz4>();
    _game = make<Game>();
    for (const Ref<Container>& object : {Ref<Container>(_chatRoot), Ref<Container>(_game)}) {
        scale(*object);
        // Counts on the prompt layer being the last child. With three children the chat root goes
        // to index 2 and the game to index 3, so the game lies above the chat root.
        _stage->addChildAt(object, _stage->numChildren() - 1);  // just beneath the prompt layer
    }
    Global.gameWz4 = _chatRoot.get();
    Global.game = _game.get();
    Global.battlefield = _game->battlefield.get();
}

void Main::initGameData() {
    ResourceUtil::addFilterResources();
    _game->init();
    // Put on again after init(), so that the prompt layer stands above what the stage has got by
    // then.
    _stage->addChild(_promptLayer);
}
