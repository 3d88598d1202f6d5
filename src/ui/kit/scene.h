#pragma once
#include "ui/kit/view.h"
#include "ui/scene/sceneManager.h"

// A full-screen mode. It is made when it is first needed, and kept. Leaving it calls clear(), then exit().
class Scene : public View {
public:
    virtual void enter() = 0;
    virtual void exit() {}
    virtual void clear() {}
    Life current;  // while it is the one shown; over before its clear()
};

// One line in a scene's own file:
//     const SceneEntry<HidePassScene> entry{SceneType.HIDE_PASS_SCENE};
template <class S>
struct SceneEntry {
    explicit SceneEntry(int sceneType) {
        SceneManager::registerScene({sceneType, typeid(S), []() -> Ref<Scene> { return make<S>(); }});
    }
};

template <class S>
S& scene() {  // also while it is not shown
    return static_cast<S&>(*SceneManager::getGameScene(SceneManager::typeOf(typeid(S))));
}
template <class S>
S& enterScene() {
    SceneManager::enter(SceneManager::typeOf(typeid(S)));
    return scene<S>();
}
