/*
 * Remembers what was asked for each window and for the scene, so that it can be asked again after
 * a lost answer. Noting an opening replaces the record under its id; askForWindows then goes
 * through the scene first and the open windows after it.
 */
#include "manager/link/openings.h"

#include <map>

#include "com/zolt/global/gameLayers.h"
#include "manager/link/linkWorld.h"
#include "net/questions.h"
#include "ui/kit/offer.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/kit/shell.h"

namespace {

struct Opening {
    LifeToken isShown;
    std::vector<Request> asked;
    Call askOthers{};
};
constexpr uint32_t SCENE = 0;  // no window's id
struct Openings : Counted {
    std::map<uint32_t, Opening> last;  // of each window, and of a scene
};
Opening& lastOpening(uint32_t panelId) { return shell<Openings>().last[panelId]; }

void askAgain(uint32_t panelId) {
    const Opening& opening = lastOpening(panelId);
    // The record outlives its window, so a closed one is recognised by its token and sends
    // nothing.
    if (!opening.isShown) return;
    for (const Request& request : opening.asked) linkWorld().send(request);
    if (opening.askOthers) opening.askOthers();
}

bool asks(BasePanel& window) {
    const int before = Questions::count();
    askAgain(window.panelId);
    window.refresh();
    // Counts what both calls above sent: 7 before and 9 after gives true, 7 and 7 false.
    return Questions::count() > before;
}

}  // namespace

void noteOpening(uint32_t panelId, Life& shown, const std::vector<Request>& asked) {
    // Replaces the whole record, askOthers included, so a scene's own question must be set after
    // its entering is noted.
    lastOpening(panelId) = {shown.token(), asked};
}
void noteEntering(const std::vector<Request>& asked) { noteOpening(SCENE, sceneLife(), asked); }
void askWithScene(Call ask) {
    ask();
    askAgainWithScene(std::move(ask));
}
void askAgainWithScene(Call ask) {
    // Without a living record askAgain would return early and never reach askOthers.
    if (!lastOpening(SCENE).isShown) noteEntering({});  // no action has led there
    lastOpening(SCENE).askOthers = std::move(ask);
}

std::vector<BasePanel*> askForWindows() {
    std::vector<BasePanel*> silent;
    anew([&] {
        askAgain(SCENE);
        for (const uint32_t id : UIManager::openedIds()) {
            BasePanel& window = *UIManager::getPanelByID(id);
            const bool stays = isOffered(id) || window.parent() != Global.game->panelLayer.get();
            // asks stands first because it does the asking; behind !stays it would be skipped for
            // windows that stay.
            if (!asks(window) && !stays) silent.push_back(&window);
        }
    });
    return silent;
}
