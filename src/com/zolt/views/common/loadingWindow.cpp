/*
 * Keeps a loading screen's text and share done as plain values, and draws them once there is
 * something to draw on. Callers may set both before open(), which runs build() once and then puts
 * the kept values on screen. Subclasses change the look through build(), background() and
 * showPart().
 */
#include "com/zolt/views/common/loadingWindow.h"

#include "com/zolt/global/global.h"
#include "com/zolt/utils/textStyle.h"
#include "runtime/graphics.h"

namespace {

constexpr double BOX_WIDTH = 290, BOX_HEIGHT = 60, BAR_WIDTH = 240, BAR_HEIGHT = 8;

}  // namespace

void LoadingWindow::open() {
    if (!_built) {
        _built = true;
        build();
        // A text set before this point found no label, so it is handed over again.
        text(_text);
    }
    showPart(_part);
    if (Global.promptLayer) Global.promptLayer->addChildAt(this, 0);
}

void LoadingWindow::text(std::string_view text) {
    _text = text;
    if (_label) _label->text(text);
}

void LoadingWindow::progress(double done, double total) {
    // With an unknown total the bar stays empty; 30 of 120 gives 0.25, and more than the total
    // counts as 1.
    _part = total > 0 ? std::clamp(done / total, 0.0, 1.0) : 0;
    if (_built) showPart(_part);
}

void LoadingWindow::dim(double alpha) {
    graphics().beginFill(0, alpha);
    graphics().rect({0, 0, double(Global.GAME_WIDTH()), double(Global.GAME_HEIGHT)});
    graphics().endFill();
}

void LoadingWindow::label(const Box& at, uint32_t color, bool outlined) {
    _label = make<TextField>();
    _label->defaultTextFormat(zolt::TextStyle::getTextFormat(color, 11, false, "center"));
    _label->moveTo({at.x, at.y});
    _label->resize(at.width, at.height);
    if (outlined) zolt::TextStyle::addTextFrame(_label, 0);
    addChild(_label);
}

void LoadingWindow::build() {
    // Children added later lie on top, so the background has to come before the box, the bar and
    // the label.
    background();
    const double left = (Global.GAME_WIDTH() - BOX_WIDTH) / 2, top = (Global.GAME_HEIGHT - BOX_HEIGHT) / 2;
    const auto box = make<Shape>();
    box->graphics().beginFill(0x555555);
    box->graphics().rect({left, top, BOX_WIDTH, BOX_HEIGHT});
    box->graphics().endFill();
    addChild(box);
    _bar = make<Shape>();
    _bar->moveTo({(Global.GAME_WIDTH() - BAR_WIDTH) / 2, Global.GAME_HEIGHT / 2 + 10.0});
    addChild(_bar);
    label({left, top + 10, BOX_WIDTH, 20}, 0xCCCCCC, false);
}

// Needs the _bar that build() makes; a subclass whose build() makes none must override this too.
void LoadingWindow::showPart(double part) {
    auto& bar = _bar->graphics();
    bar.clear();
    bar.beginFill(0x222222);
    bar.rect({0, 0, BAR_WIDTH, BAR_HEIGHT});
    bar.beginFill(0x00FF00, 0.5);
    bar.rect({1, 1, part * BAR_WIDTH, 6});
}
