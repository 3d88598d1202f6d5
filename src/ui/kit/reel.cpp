/*
 * Stacks pictures upward from the window and slides the strip down until the last one stands in
 * it. play() turns a numbered face into such a list for roll(), and lay() sets up the strip both
 * for a roll and for rest.
 */
#include "ui/kit/reel.h"

#include "com/zolt/utils/tween.h"

Reel::Reel(const ReelLook& look) : _look(look), _prefix(look.prefix) {
    mask = Box{0, 0, look.size.x, look.size.y};
    _strip = put(make<View>(), {});
    clear();
}

void Reel::play(Life& life, int face, Call done, double longer) {
    constexpr int LEAST_PASSING = 18;
    std::vector<std::string> pictures;
    if (face >= _look.first && face <= _look.last) {
        // Rounded up to whole turns: faces 3 to 6 need 5, so face 5 comes last of 23 pictures.
        const int faces = _look.last - _look.first + 1, turns = (LEAST_PASSING + faces - 1) / faces;
        for (int i = 0; i <= turns * faces + face - _look.first; ++i)
            pictures.push_back(pictureOf(_look.first + i % faces));
    }
    roll(life, pictures, std::move(done), longer);
}

void Reel::roll(Life& life, const std::vector<std::string>& pictures, Call done, double longer) {
    const auto end = [this, done = std::move(done)] {
        // Leaves just the goal on the strip before the caller hears, who may then start another
        // roll.
        stop();
        if (done) done();
    };
    if (pictures.empty()) return end();
    lay(pictures);
    // After lay(), which empties _running.
    _running = life.token();
    // 23 pictures in a window 80 high travel 22 * 80 = 1760.
    const double length = static_cast<double>(pictures.size() - 1) * _look.size.y;
    tween(life, *_strip, _look.seconds + longer, {.y = length, .end = end});
}

void Reel::stop() { lay({_goal}); }
void Reel::clear() { lay({_look.first <= _look.last ? pictureOf(_look.first) : ""}); }

void Reel::lay(const std::vector<std::string>& pictures) {  // the first in the window, the others above it
    stopTweens(*_strip);
    _running = {};
    _strip->removeChildren();
    _strip->y = 0;
    for (double top = 0; const auto& symbol : pictures) {
        const auto face = _strip->picture(symbol);
        face->scale(_look.scale);
        face->moveTo({(_look.size.x - face->width()) / 2, top + (_look.size.y - face->height()) / 2});
        top -= _look.size.y;
    }
    _goal = pictures.back();
}
