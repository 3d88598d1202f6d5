/*
 * Loads the packages of a horse and of the star effect, then adds the stars first so that they lie
 * behind the horse; clear() ends a load under way, so an earlier horse cannot turn up beside the
 * next.
 */
#include "ui/panel/horseSystem/horseFigure.h"

#include "ui/common/loadRun.h"

void HorseFigure::show(int code, bool withStars) {
    clear();
    if (!code) return;
    const std::string horse = "Horse" + std::to_string(code), stars = "HorseStarEffect";
    const auto loaded = [=, this] {
        if (withStars) clip({stars, stars});
        clip({horse, horse});
    };
    LoadRun::loadResources(_loading, {}, {horse, stars}, loaded, false);
}

void HorseFigure::clear() {
    _loading.end();
    removeChildren();
}
