#include "ui/kit/openOnReply.h"

#include <map>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/events/gameEvent.h"
#include "com/zolt/frame.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"

namespace {

bool closesOthers(uint32_t panelId) {
    const auto* const window = UIManager::getPanelByID(panelId);
    return window && !window->isPopType;
}

struct Awaited : Counted {
    Awaited() {  // who opens another window meanwhile has changed his mind
        EventManager::addEventListener(GameEvent::PANEL_OPENED, _life, [this](Event& event) {
            if (!closesOthers(std::any_cast<uint32_t>(event.data))) return;
            std::erase_if(windows, [](const auto& wish) { return closesOthers(wish.first); });
        });
    }
    std::map<uint32_t, LifeToken> windows;  // each with the scene that it was asked for in

private:
    Life _life;
};

bool takeWish(uint32_t panelId) {
    const auto wish = shell<Awaited>().windows.extract(panelId);
    return wish && wish.mapped();
}

}  // namespace

bool mayOpenUnasked() {
    using namespace scenes;
    constexpr std::array REPLAYS{PVP_BATTLE, FIGHT_3V3, BUDOKAI_BATTLE_SCENE, ZHUGONG_BATTLE_SCENE};
    return !UserData.isInPve && !shows(SORTED_IN_BATTLE) && !shows(REPLAYS);
}

void afterBattle(const Call& open) {
    constexpr double PAUSE = 1000;
    if (mayOpenUnasked()) return open();
    after(wholeRun(), PAUSE, [open] { afterBattle(open); });
}

void awaitWindow(uint32_t panelId) { shell<Awaited>().windows[panelId] = sceneLife().token(); }

void openOnReply(BasePanel& window, const ReplyOpens& how, Call fill) {
    const bool awaited = takeWish(window.panelId);
    if (window.isOpened) return fill();
    if (!awaited && !how.unasked) return;
    if (!awaited && !mayOpenUnasked()) return afterBattle([=, &window] { openOnReply(window, how, fill); });
    linkWorld().load(PackageSet::none, how.load, [&window, fill = std::move(fill), scene = sceneLife().token()] {
        if (!scene) return;
        UIManager::openPanel(window);
        fill();
    });
}
