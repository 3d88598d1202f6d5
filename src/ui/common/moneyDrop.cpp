/*
 * Drops coins from above the screen, four for each column, and lets every one fall on a tween of
 * its own that also removes it. The coins are drawn in code and need no loaded package.
 */
#include "ui/common/moneyDrop.h"

#include "base/clock.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/tween.h"
#include "runtime/graphics.h"

namespace {

Ref<Shape> coin() {
    auto made = make<Shape>();
    made->graphics().line(2, 0x9a5a00);
    made->graphics().beginGradient({{0xfff2a0, 1, 0}, {0xf0a818, 1, 1}}, {0, -11}, {0, 11});
    made->graphics().ellipse({-11, -11, 22, 22});
    return made;
}

}  // namespace

void MoneyDrop::run(int coinsAcross, double seconds) {
    constexpr int ROWS = 4;
    const double width = double(Global.GAME_WIDTH()) / coinsAcross;
    for (int i = 0; i < ROWS * coinsAcross; ++i) {
        const auto falling = coin();
        // With 6 across, coin 8 belongs to column 2, and a random 0.5 puts it 2.5 columns from the
        // left. At -20 its radius of 11 is still out of sight.
        falling->moveTo({(i % coinsAcross + randomNumber()) * width, -20});
        Global.game->topLayer->addChild(falling);
        // Time and delay differ from coin to coin, so the rows break up into a shower.
        tween(wholeRun(), *falling, seconds * (0.8 + 0.4 * randomNumber()),
              {.y = Global.GAME_HEIGHT + 20,
               .rotation = by(360),
               .ease = ease::sineIn,
               .delay = seconds * randomNumber(),
               .end = [falling] { falling->removeFromParent(); }});
    }
}
