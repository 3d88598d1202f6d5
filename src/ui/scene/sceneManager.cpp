/*
 * Keeps the scenes by type, makes each one when it is first asked for and switches between them.
 * enter() takes the old scene through leave(), makes the new one current, runs its enter() and
 * then puts it on the layer. A scene that is left is kept for the next visit, so its clear() and
 * exit() have to ready it for that.
 */
#include "ui/scene/sceneManager.h"

#include <map>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameLayers.h"
#include "manager/tooltipManager.h"
#include "net/questions.h"
#include "ui/kit/scene.h"
#include "ui/scene/wishes.h"
#include "ui/uiManager.h"

namespace {

struct Entry {
    SceneManager::Maker maker;
    Ref<Scene> scene;
};
struct Registry {
    std::map<int, Entry> entries;
    Ref<Scene> current;
};
Registry& registry() {  // scenes enter it before main() begins
    // A local static is built on first use, so it is there whichever file registers its scene
    // first.
    static Registry only;
    return only;
}

Entry* find(int sceneType) {
    const auto found = registry().entries.find(sceneType);
    return found == registry().entries.end() ? nullptr : &found->second;
}

void leave(const Ref<Scene>& scene) {
    // The scene's life and the open questions end first, so that no late answer reaches a scene
    // that clear() has emptied.
    endWishes();
    scene->clear();
    scene->exit();
    Global.game->sceneLayer->removeChild(scene);
    TooltipManager::closeTip();
}

}  // namespace

void SceneManager::registerScene(const Maker& maker) {
    // A second registration under the same type is ignored and the first maker stays.
    registry().entries.try_emplace(maker.sceneType, Entry{maker, {}});
}
bool SceneManager::hadRegister(int sceneType) { return find(sceneType); }

int SceneManager::typeOf(std::type_index type) {
    for (const auto& [sceneType, entry] : registry().entries)
        if (entry.maker.type == type) return sceneType;
    return 0;
}

Scene* SceneManager::getCurrentScene() { return registry().current.get(); }
Scene* SceneManager::getSceneByID(int sceneType) {
    const Entry* entry = find(sceneType);
    return entry ? entry->scene.get() : nullptr;
}
std::vector<Scene*> SceneManager::madeScenes() {
    std::vector<Scene*> made;
    for (const auto& [sceneType, entry] : registry().entries)
        if (entry.scene) made.push_back(entry.scene.get());
    return made;
}
Scene* SceneManager::getGameScene(int sceneType) {
    Entry* entry = find(sceneType);
    if (!entry) return nullptr;
    if (!entry->scene) entry->scene = entry->maker.make();
    return entry->scene.get();
}

void SceneManager::enter(int sceneType) {
    // Comes before the checks, so it also happens for an unknown type or for the scene that is
    // already current.
    UIManager::clear();
    const Ref<Scene> next = getGameScene(sceneType), before = registry().current;
    if (!next || next == before) return;
    if (before) leave(before);
    // Set before next->enter(), so that sceneLife() already gives the new scene's life in there.
    registry().current = next;
    SceneType.curType = sceneType;
    next->enter();
    EventManager::dispatchEvent(GameEvent(GameEvent::SCENE_CHANGED, sceneType));
    if (registry().current == next) Global.game->sceneLayer->addChild(next);  // it may have led on to another at once
}

void SceneManager::reset() {
    // Only the scenes are dropped; the makers stay, so each scene can be made anew.
    for (auto& [sceneType, entry] : registry().entries) entry.scene = {};
    registry().current = {};
    SceneType = {};
}

void endWishes() {
    if (Scene* const current = SceneManager::getCurrentScene()) current->current.end();
    Questions::visit.end();
}

Life& sceneLife() {
    Scene* current = SceneManager::getCurrentScene();
    // With no current scene there is no visit to tie things to, so wholeRun() stands in.
    return current ? current->current : wholeRun();
}
