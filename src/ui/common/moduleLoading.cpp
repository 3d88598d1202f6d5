/*
 * Holds the loading queue that the whole game shares, together with the window that shows its
 * progress. queue() makes both at the first call, whichever that is, even running(); clear() drops
 * them. The public functions otherwise just pass their call on to the queue.
 */
#include "ui/common/moduleLoading.h"

#include "base/lang.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "globals/platformParam.h"
#include "runtime/files.h"

namespace {

// A picture bar that fills from the left, with a glow at its end and a hero who runs along.
class RunningHeroWindow final : public LoadingWindow {
protected:
    void build() override {
        dim(0.3);
        const auto pieces = shippedPieces();
        // Without the package the bitmaps get no picture and the two clips are null, which is why
        // the clips are tested before each use.
        const auto back = make<Bitmap>(pieces ? pieces->picture("BarBg") : nullptr);
        back->moveTo({(Global.GAME_WIDTH() - back->width()) / 2, 295});
        addChild(back);
        // Places a piece over the middle of the back but does not add it: the order of the
        // addChild() calls decides what covers what. A piece 380 wide on a back of 400 starts 10
        // further right.
        const auto centred = [&](const char* symbol) {
            auto bitmap = make<Bitmap>(pieces ? pieces->picture(symbol) : nullptr);
            bitmap->moveTo(
                {back->x + (back->width() - bitmap->width()) / 2, back->y + (back->height() - bitmap->height()) / 2});
            return bitmap;
        };
        const auto front = centred("BarFront");
        // Has to be read before the bar is moved to the origin of its container below. From there
        // the mask can count from the bar's own left edge.
        _left = front->x;
        _width = front->width();
        _front = make<Container>();
        _front->moveTo({front->x, front->y});
        front->moveTo({});
        _front->addChild(front);
        addChild(_front);
        addChild(centred("BarFrame"));
        _tip = pieces ? pieces->clip("LoadingBarMc") : nullptr;
        _hero = pieces ? pieces->clip("HeroRunMc") : nullptr;
        if (_tip) _tip->y = back->y + 9;
        if (_hero) _hero->y = back->y - 8;
        label({back->x, 330, back->width(), 20}, 0xFFFFFF, true);
        setChild(_tip, true);
        setChild(_hero, true);
    }

    void showPart(double part) override {
        // With a width of 400, a part of 0.5 uncovers 200 and puts the tip at _left + 200. The
        // hero keeps 5 from either end: he starts at _left + 5 and arrives at _left + 395.
        _front->mask = Box{0, 0, _width * part, 100};
        if (_tip) _tip->x = _left + _width * part;
        if (_hero) _hero->x = _left + 5 + (_width - 10) * part;
    }

private:
    static std::shared_ptr<const Package>
    shippedPieces() {  // with the program, since it shows before anything is loaded
        auto file = applicationFolder().read("assets/loading/moduleLoading.pkg");
        std::string error;
        return file ? Package::read(std::move(*file), error) : nullptr;
    }
    Ref<Container> _front;
    Ref<Clip> _tip, _hero;
    double _left = 0, _width = 0;
};

std::unique_ptr<GameLoading>& kept() {
    static std::unique_ptr<GameLoading> queue;
    return queue;
}

GameLoading& queue() {
    if (!kept()) {
        // Device and platform are read once, when the queue is made, so they must be known before
        // the first call here.
        const bool web = PlatformParam.device == PlatformParamState::D_WEB;
        kept() = std::make_unique<GameLoading>(web ? webSource : storageSource, make<RunningHeroWindow>());
        if (GameParam.pf == PlatformParamState::PF_FACEBOOK) kept()->defaultTxt(getString("initResource"));
    }
    return *kept();
}

}  // namespace

void ModuleLoading::addItems(LoadBatch batch) { queue().addLoadItems(std::move(batch)); }
void ModuleLoading::text(std::string_view text) { queue().text(text); }
bool ModuleLoading::running() { return queue().isLoading(); }
void ModuleLoading::openWindown(bool open) {
    if (open && running())
        queue().window().open();
    else
        queue().window().close();
}
// The next call makes a new queue and window and reads device and platform again.
void ModuleLoading::clear() { kept().reset(); }
