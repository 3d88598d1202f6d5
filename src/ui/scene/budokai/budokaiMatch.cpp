/*
 * Keeps the match server's socket in step with what the player sees. connect() opens it, a
 * confirmation message opens the panel, and opening the panel sends the consent. A lost
 * connection, a cancelled match, an exit message and a timeout end in giveUp(), which closes the
 * socket and, unless a fight is on screen, puts the player back in the lobby.
 */
#include "ui/scene/budokai/budokaiMatch.h"

#include "base/launch.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/events/gameEvent.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/global.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/sendFight.h"
#include "net/message/budokai.h"
#include "net/networkView.h"
#include "net/socketManager.h"
#include "ui/kit/window.h"

namespace {

constexpr PanelFlags CONFIRM{
    .panelId = 395, .isMask = true, .isPopType = true, .size = {400, 140}, .picture = "confirm_bg", .close = {""}};

// That it shows is the player's consent. It stands above the windows, so that it outlasts the change of scene.
class ConfirmPanel final : public BasePanel {
public:
    ConfirmPanel() : BasePanel(CONFIRM) {}

    void open(bool centred) override {
        constexpr double PATIENCE = 30'000;
        BasePanel::open(centred);
        Global.game->topLayer->addChild(this);
        SocketManager::getInstance().send(CG_InteractiveArena_ConfirmMessage{});
        after(shown, PATIENCE, [] { BudokaiMatch::giveUp("Đối thủ không vào trận"); });
    }

private:
    void initChildUI() override { picture("confirm_txt1", {30, 54}, {340, 32}); }
};
const PanelEntry<ConfirmPanel> entry{"confirmPanel"};

void confirm(const GC_InteractiveArena_ConfirmMessage& match) {
    if (match.state == match.CALLED_OFF) return BudokaiMatch::giveUp("Đối thủ không vào trận");
    // A repeated message must not open the panel again, since each opening sends another consent.
    if (SceneType.curType == SceneType.BUDOKAI_SCENE && !whileShown<ConfirmPanel>()) openPanel<ConfirmPanel>();
}
const OnReply<&confirm> onConfirm;

void leave(const GC_InteractiveArena_ExitMessage&) { BudokaiMatch::giveUp("Trận đấu đã bị hủy"); }
const OnReply<&leave> onExit;

}  // namespace

void BudokaiMatch::connect(const GC_InteractiveArena_FightMessage& server) {
    MessageSocket& socket = SocketManager::getInstance();
    // Set before open(), so that a connection that fails early already has its handler.
    socket.lost = [] {
        giveUp("Mất kết nối với máy chủ Võ Đạo Hội");
        NetworkView.outOfStep();
    };
    socket.open(server.serverIp, server.serverPort, CG_InteractiveArena_ConnInfoMessage{UserData.uId, Launch.sNum});
}

void BudokaiMatch::closeConfirmation() {
    if (whileShown<ConfirmPanel>()) UIManager::closePanel(CONFIRM.panelId);
}

void BudokaiMatch::giveUp(std::string_view notice) {
    SocketManager::getInstance().close();
    // The socket is closed in either case, but once the fight shows there is no notice and no
    // change of scene.
    if (isFightOnScreen()) return;  // the server has done its part
    closeConfirmation();
    AutoTip::addItem(std::string(notice));
    // The lobby scene listens for this and puts its search button back to idle.
    EventManager::dispatchEvent(GameEvent(BUDOKAI_SEARCH_ENDED));
    if (SceneType.curType == SceneType.BUDOKAI_BATTLE_SCENE) LinkManager::toBudokaiScene();
}
