/*
 * Redraws one bar for each message, fitted to its text and centred on the top layer. A timer then
 * takes it away again.
 */
#include "ui/common/errorTip.h"

#include "com/zolt/global/gameLayers.h"
#include "runtime/graphics.h"
#include "util/textStyle.h"

ErrorTip::ErrorTip() {
    mouseEnabled = mouseChildren = false;
    _text->defaultTextFormat(TextStyle::getTextFormat(0xffffff, 11));
    _text->autoSize(AutoSize::Left);
    addChild(_text);
}

void ErrorTip::alert(std::string_view text, int seconds) {
    constexpr double HEIGHT = 50;
    _text->text(text);
    // The padding is shared by both sides: a text 300 wide gives a bar of 500 with 100 left and
    // right.
    const double width = _text->textWidth() + 200;
    graphics().clear();
    graphics().beginGradient({{0, 0, 0}, {0, 0.5, 0.216}, {0, 1, 0.392}, {0, 1, 0.608}, {0, 0.5, 0.784}, {0, 0, 1}},
                             {0, 0}, {width, 0});
    graphics().rect({0, 0, width, HEIGHT});
    _text->moveTo({(width - _text->width()) / 2, 15});
    moveTo({(Global.GAME_WIDTH() - width) / 2, (Global.GAME_HEIGHT - HEIGHT) / 2});
    Global.game->topLayer->addChild(this);

    // A countdown left from an earlier message would close this one too soon. The timer ticks once
    // a second, so the repeat count is the duration.
    _timer.reset();
    _timer.repeatCount = seconds;
    if (seconds > 0) _timer.start(_life, {}, [this] { close(); });
}

void ErrorTip::close() {
    _timer.reset();
    removeFromParent();
}
