#include "ui/kit/ask.h"

#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/panel/search/searchAlertPanel.h"

void askOnce(Lives about, ConfirmFlag& flag, std::string_view html, Call action) {
    if (flag.value)
        action();
    else
        ConfirmPanelNew::show(std::move(about), flag, html, {.ok = std::move(action)});
}
void askOnce(Lives about, SearchFlag& flag, std::string_view html, Call action) {
    if (flag.value)
        action();
    else
        SearchAlertPanel::show(std::move(about), flag, html, std::move(action));
}

Life& lifeAround(const DisplayObject& part) {
    for (auto* place = part.parent(); place; place = place->parent()) {
        if (auto* const window = dynamic_cast<BasePanel*>(place)) return window->shown;
        if (auto* const scene = dynamic_cast<Scene*>(place)) return scene->current;
    }
    return sceneLife();
}
