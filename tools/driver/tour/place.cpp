/*
 * Finds the window or scene that a way leads to, names what can be pressed there and closes
 * windows. get looks the container up at each call, so its answer may turn null after any wait and
 * has to be tested.
 */
#include "place.h"

#include <algorithm>
#include <map>

#include "com/zolt/global/gameLayers.h"
#include "driver.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ways.h"

BasePanel* openWindow(uint32_t id) {
    // The top layer goes first, so its window wins if both hold the same id.
    for (const auto& layer : {Global.game->topLayer, Global.game->panelLayer})
        for (const auto& child : layer->children())
            if (auto* const window = dynamic_cast<BasePanel*>(child.get()); window && window->panelId == id)
                return window;
    BasePanel* const elsewhere = UIManager::getPanelByID(id);
    return elsewhere && elsewhere->isOpened && elsewhere->stage() ? elsewhere : nullptr;
}

bool isQuestion(uint32_t panelId) { return panelId == 10 || panelId == 418 || panelId == 453 || panelId == 235; }

std::vector<Target> targetsOn(Container& place) {
    std::vector<Target> targets;
    std::map<std::string, int> counts;
    for (const Pressable& one : pressablesOn(place)) {
        const std::string& name = one.names.front();
        const int nth = ++counts[name];
        // Two buttons named OK become press "OK" and press "OK" 2, so a report can tell them
        // apart.
        targets.push_back({one, "press \"" + name + '"' + (nth > 1 ? " " + std::to_string(nth) : "")});
    }
    return targets;
}

Container* Place::get() const {
    if (_way.panel) return openWindow(uint32_t(_way.panel));
    return SceneType.curType == _way.scene ? SceneManager::getCurrentScene() : nullptr;
}

Container* Place::question() const {
    const auto open = windowsShown();
    return !open.empty() && isQuestion(open.back()) ? openWindow(open.back()) : nullptr;
}

bool Place::isCovered() const {
    const auto open = windowsShown();
    const bool isOnTop = open.empty() || openWindow(open.back()) == front();
    // In front and yet without anything to press: that is how a mask over the place is recognised.
    return isOnTop && front() && pressablesOn(*front()).empty();
}

void Place::closeAll() const { close(windowsShown()); }

void Place::closeWhatCovers() const {
    auto open = windowsShown();
    const auto own = std::ranges::find(open, uint32_t(_way.panel));
    // Drops the own window and those listed before it: with 3, 7 and 9 open and 7 its own, only 9
    // is closed.
    open.erase(open.begin(), own == open.end() ? own : own + 1);
    if (!open.empty()) close(open);
}

void Place::close(const std::vector<uint32_t>& windows) const {
    constexpr double GONE = 400;
    for (const uint32_t id : windows)
        if (auto* const window = openWindow(id)) UIManager::closePanel(*window);
    _driver.wait(GONE);
}
