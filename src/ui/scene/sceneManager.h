#pragma once
#include <typeindex>
#include <vector>

#include "base/life.h"
#include "runtime/ref.h"
#include "ui/scene/sceneType.h"

class Scene;

// All scenes by their number. One is shown at a time, above the battlefield and beneath the windows.
class SceneManager {
public:
    struct Maker {
        int sceneType;
        std::type_index type;
        Ref<Scene> (*make)();
    };
    static void registerScene(const Maker&);  // the first for a number stays
    static bool hadRegister(int sceneType);
    static int typeOf(std::type_index);  // the first number of the class; 0: none

    static void enter(int sceneType);  // an unknown or present scene only closes the windows
    static Scene* getCurrentScene();
    static Scene* getGameScene(int sceneType);  // makes it where needed; null: no such scene
    static Scene* getSceneByID(int sceneType);  // null also while it has not been made
    static std::vector<Scene*> madeScenes();
    static void reset();  // no scene made yet
};

Life& sceneLife();  // of the scene now shown
