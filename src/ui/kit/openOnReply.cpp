/*
 * Opens a window on a server reply only if the player is still waiting for it. awaitWindow() notes
 * the wish with the current scene, openOnReply() uses it up, and a listener drops wishes when
 * another window takes over. Wishes are kept by window id, so asking twice leaves one.
 */
#include "ui/kit/openOnReply.h"

#include <map>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/events/gameEvent.h"
#include "manager/link/linkWorld.h"

namespace {

bool closesOthers(uint32_t panelId) {
    // An id without a window closes nothing.
    const auto* const window = UIManager::getPanelByID(panelId);
    return window && !window->isPopType;
}

struct Awaited : Counted {
    Awaited() {  // who opens another window meanwhile has changed his mind
        EventManager::addEventListener(GameEvent::PANEL_OPENED, _life, [this](Event& event) {
            if (!closesOthers(std::any_cast<uint32_t>(event.data))) return;
            // Wishes for pop-ups survive, since those can stand beside the window just opened.
            std::erase_if(windows, [](const auto& wish) { return closesOthers(wish.first); });
        });
    }
    std::map<uint32_t, LifeToken> windows;  // each with the scene that it was asked for in

private:
    Life _life;
};

bool takeWish(uint32_t panelId) {
    // Extracting uses up the wish even if its scene has ended, in which case the answer is no.
    const auto wish = shell<Awaited>().windows.extract(panelId);
    return wish && wish.mapped();
}

}  // namespace

void awaitWindow(uint32_t panelId) { shell<Awaited>().windows[panelId] = sceneLife().token(); }

void openOnReply(BasePanel& window, const ReplyOpens& how, Call fill) {
    // Taken before the check for an open window, so that this reply uses up the wish there too; a
    // later one could otherwise reopen the window.
    const bool awaited = takeWish(window.panelId);
    if (window.isOpened) return fill();
    if (!awaited) return;
    linkWorld().load(PackageSet::none, how.load, [&window, fill = std::move(fill), scene = sceneLife().token()] {
        // Loading takes time, and he may have left the scene meanwhile.
        if (!scene) return;
        UIManager::openPanel(window);
        fill();
    });
}
