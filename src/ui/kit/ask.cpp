/*
 * Defers a request until the player agrees, and skips the question when its flag is already set.
 * Both forms of askOnce differ only in the dialog they open.
 */
#include "ui/kit/ask.h"

#include "net/serviceManager.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/panel/search/searchAlertPanel.h"

Call Deed::sending(Request order) {
    return [order = std::move(order)] { send(order); };
}

void askOnce(Lives about, ConfirmFlag& flag, std::string_view html, Deed deed) {
    if (flag.value)
        deed();
    else
        ConfirmPanelNew::show(std::move(about), flag, html, {.ok = std::move(deed)});
}
void askOnce(Lives about, SearchFlag& flag, std::string_view html, Deed deed) {
    if (flag.value)
        deed();
    else
        SearchAlertPanel::show(std::move(about), flag, html, std::move(deed));
}

Life& lifeAround(const DisplayObject& part) {
    // Starts at the parent, so the part itself is not tested; the nearest window or scene wins. A
    // part that stands in neither gets the life of the scene.
    for (auto* place = part.parent(); place; place = place->parent()) {
        if (auto* const window = dynamic_cast<BasePanel*>(place)) return window->shown;
        if (auto* const scene = dynamic_cast<Scene*>(place)) return scene->current;
    }
    return sceneLife();
}
