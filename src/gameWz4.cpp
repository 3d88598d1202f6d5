/*
 * Loads the chat's packages, puts the window on the stage and then polls the server for new lines,
 * which the reply handler below passes to the window.
 */
#include "gameWz4.h"

#include "com/zolt/global/stageContainer.h"
#include "component/centerFrame.h"
#include "component/root.h"
#include "game/window/chat/chat.h"
#include "globals/platformParam.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/loadRun.h"

GameWz4::GameWz4() { CenterFrame::instance().star(30); }

void GameWz4::chatInit() {
    // All that follows waits for the packages, so neither the window nor the polling exists before
    // they are there.
    LoadRun::loadResources(_life, {}, {"../res/index", "../res/ui/ui0", "../res/ui/ui1"}, [this] {
        Root& root = Root::instance();
        root.scale(Global.STAGE_SCALE);
        Global.stage->stage.addChild(&root);
        Chat& window = Chat::instance();
        // The y is counted from the bottom edge, so the window's origin stays 180 above it at
        // whatever game height is set.
        window.moveTo({5, Global.GAME_HEIGHT - 180.0});
        root.addChild(&window);
        _chatTimer.start(_life, [] { unprompted([] { send(CG_ChatPullMesMessage{}); }); });
    });
}

void GameWz4::chatShowInputForShortChat(bool on) { Chat::instance().shortChatShowInput(on); }

namespace {

void takeLines(const GC_ChatPullMesMessage& news) {
    // Phones drop the lines here, before instance() could create this window.
    if (PlatformParam.device == PlatformParam.D_MOBI) return;
    for (const auto& line : news.lines) Chat::instance().addMSG(line);
}
const OnReply<&takeLines> onLines;

}  // namespace
