/*
 * Gives war scenes their background, fires and back button, with helpers for captions and standing
 * figures. showBackdrop puts up a placeholder at once and swaps in the real picture when
 * loadWarPicture hands it over, blurred if asked. _file tells which picture is wanted and _loading
 * carries its load, so clearBackdrop ends both together.
 */
#include "ui/scene/warScene.h"

#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "runtime/graphics.h"
#include "ui/common/loadRun.h"
#include "ui/component/backButtton.h"
#include "ui/scene/pvp/heroPvpNpc.h"
#include "util/arenaUtil.h"

namespace {

void fillScreen(Bitmap& ground) {
    ground.scale(1);
    if (ground.picture()) ground.resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
}

// Each five by five pixels become one, which smoothing then spreads out again.
Ref<Picture> blur(const Ref<Picture>& sharp) {
    constexpr int SPAN = 5;
    const Pixels& from = sharp->pixels();
    Pixels to(from.width / SPAN, from.height / SPAN);
    for (int y = 0; y < to.height; ++y)
        for (int x = 0; x < to.width; ++x)
            for (int shift = 0; shift < 32; shift += 8) {
                uint32_t sum = 0;
                // i walks the block row by row: 7 is column 2 of row 1, counted from 0. The sum is
                // at most 25 * 255 = 6375 and its average fits in 8 bits, so no channel spills
                // into the next.
                for (int i = 0; i < SPAN * SPAN; ++i)
                    sum += from.at(x * SPAN + i % SPAN, y * SPAN + i / SPAN) >> shift & 0xFF;
                to.at(x, y) |= sum / (SPAN * SPAN) << shift;
            }
    // A picture under 5 pixels in width or height leaves nothing to average and is returned as it
    // came.
    return to.argb.empty() ? sharp : make<Picture>(std::move(to));
}

}  // namespace

void loadWarPicture(Life& life, const std::string& file, bool announced,
                    std::function<void(const Ref<Picture>&)> take) {
    const auto arrived = [file, take = std::move(take)] {
        const auto loaded = Resources.loadCache.find(ResourcePath.in("", file, ""));
        if (loaded != Resources.loadCache.end()) take(loaded->second);
    };
    LoadRun::load(life, {{.file = file, .type = RequestType::ASSETS, .text = "initMapIng"}}, arrived, announced);
}

WarScene::WarScene() {
    _backdrop = picture("");
    for (auto& fire : _fires) {
        fire = put(make<SWFLoader>(), {});
        fire->mouseEnabled = fire->mouseChildren = false;
    }
}

void WarScene::showBackdrop(const Backdrop& wanted) {
    if (wanted.file == _file) return;
    // This has to come before _file is set, because it empties _file. It also ends the load of the
    // earlier picture, which could otherwise arrive late and cover the new one.
    clearBackdrop();
    _file = wanted.file;
    _backdrop->show(wanted.placeholder);
    fillScreen(*_backdrop);
    loadWarPicture(_loading, _file, wanted.announced, [this, blurred = wanted.blurred](const Ref<Picture>& loaded) {
        _backdrop->picture(blurred ? blur(loaded) : loaded);
        fillScreen(*_backdrop);
    });
}

void WarScene::clearBackdrop() {
    _loading.end();
    // Left filled, it would make the next showBackdrop of the same file return at once with
    // nothing on the screen.
    _file.clear();
    _backdrop->show("");
}

void WarScene::lightFires() {
    _fires[0]->load(ResourcePath.getMapEffect("zhanhuo"));
    _fires[1]->load(ArenaUtil::getArenaMCPath("arenaFire"));
    for (const auto& fire : _fires) fire->scaleX = Global.SCALE_WIDTH();
}

void WarScene::clearFires() {
    for (const auto& fire : _fires) fire->clear();
}

void WarScene::showBack(BackButtton& back, Call onceInstead) {
    back.show(*this, {Global.GAME_WIDTH() - 60.0, 552}, std::move(onceInstead));
}

void shadeCaption(Container& view, const Box& box) {
    view.graphics().beginFill(0, 0.5);
    view.graphics().roundRect(box, 6);
    view.graphics().endFill();
}

WarFigure::WarFigure(int form, double tallness, std::string_view captionHtml) {
    // A figure without height cannot be scaled, so then only the caption is made. A tallness of
    // 120 and a figure 240 high give a scale of 0.5.
    if (const auto figure = lordFigure(form); figure && figure->height() > 0)
        put(figure, {})->scale(tallness / figure->height());
    const auto caption = text({.at = {-65, 6}, .width = 130, .align = "center", .leading = 1});
    caption->myHtmlText(captionHtml);
    // The shade is drawn once the text is set, since its height follows the number of caption
    // lines.
    shadeCaption(*this, {-58, 5, 116, caption->height() + 2});
    mouseChildren = false;
}
