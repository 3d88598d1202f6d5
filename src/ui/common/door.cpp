/*
 * Plays the closing and opening of a door clip and hands control on when the clip's own end events
 * arrive. play() fetches the clip and sets its listeners on first use, and tries again next time
 * if that failed.
 */
#include "ui/common/door.h"

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/manager/resourceManager.h"

bool Door::play(std::string_view label) {
    if (!_wings) {
        _wings = ResourceManager::getMovieClip("GameDoor", "door");
        if (!_wings) return false;
        put(_wings, {Global.GAME_WIDTH() - Global.STAGE_MOVECENTER(), 0});
        _wings->on("closeEnd2", [this] {
            // In a full close this event is passed over and the clip runs on to closeEnd.
            if (!_brief) return;
            _wings->stop();
            closed();
        });
        _wings->on("closeEnd", [this] { closed(); });
        _wings->on("openEnd", [this] { opened(); });
    }
    _wings->gotoAndPlay(label);
    return true;
}

void Door::closed() {
    _isClose = true;
    // Emptied before the call, so a callback can start another close() without losing the new one.
    if (const Call call = std::exchange(_closeCallback, {})) call();
}
void Door::opened() {
    removeFromParent();
    if (const Call call = std::exchange(_openCallback, {})) call();
}

void Door::close(Call closed, bool brief) {
    _closeCallback = std::move(closed);
    _brief = brief;
    Global.game->panelLayer->addChild(this);
    if (!play("close")) this->closed();
}

void Door::open(Call opened, bool alternative) {
    if (!_isClose) {
        if (opened) opened();
        return;
    }
    _openCallback = std::move(opened);
    if (!play(alternative ? "open2" : "open")) this->opened();
}
