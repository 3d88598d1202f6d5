/*
 * Collects the windows or scenes made so far that a reply may reach, as Counted pointers for the
 * caller to cast to its own class; id 0 takes all that qualify.
 */
#include "ui/kit/replyTo.h"

std::vector<Counted*> windowsIn(Reach how, int id) {
    std::vector<Counted*> found;
    for (auto* const window : UIManager::madePanels()) {
        // Content must be there even for an open window.
        const bool isReached = window->hadInitChild && (window->isOpened || how == Reach::built);
        if (isReached && (!id || window->panelId == uint32_t(id))) found.push_back(window);
    }
    return found;
}

std::vector<Counted*> scenesIn(Reach how, int id) {
    std::vector<Counted*> found;
    for (auto* const scene : SceneManager::madeScenes()) {
        const bool isReached = scene == SceneManager::getCurrentScene() || how == Reach::built;
        if (isReached && (!id || scene == SceneManager::getSceneByID(id))) found.push_back(scene);
    }
    return found;
}
