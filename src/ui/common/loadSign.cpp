/*
 * Draws a ring of dots that grow brighter around the circle and turns it while something is
 * awaited. The delay and the turning both hang on _busy, so ending that stops either.
 */
#include "ui/common/loadSign.h"

#include <numbers>

#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "runtime/graphics.h"

namespace {
constexpr int DOTS = 12;
constexpr double PATIENCE = 300, RADIUS = 22;
}  // namespace

LoadSign::LoadSign() {
    mouseEnabled = mouseChildren = false;
    for (int i = 0; i < DOTS; ++i) {
        const double turn = 2 * std::numbers::pi * i / DOTS;
        // Opacity rises from 1/12 at the first dot to 1 at the last.
        _wheel->graphics().beginFill(0xffe9b0, (i + 1.0) / DOTS);
        _wheel->graphics().circle({RADIUS * std::cos(turn), RADIUS * std::sin(turn)}, 3.5);
    }
    addChild(_wheel);
}

void LoadSign::change(bool busy) {
    // Even a repeated "busy" takes the sign down and begins the delay anew.
    _busy.end();
    removeFromParent();
    if (!busy) return;
    after(_busy, PATIENCE, [this] {
        moveTo({Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0});
        Global.game->topLayer->addChild(this);
        // 30 degrees a frame is exactly one dot's distance, so the dots seem to stand while the
        // brightness travels.
        everyFrame(_busy, [this] { _wheel->rotation += 360.0 / DOTS; });
    });
}
