/*
 * Shows short messages and one-off clips above the game. Notices from `addItem` wait in a queue
 * and zoom in one after another, while the `alert` methods put their text up at once. Clips from
 * `addMc` are kept in a list until they end, so that `clearAllMc` can stop them early. Everything
 * shares one `Tips` object, whose `life` carries the texts and whose `effectLife` carries the
 * clips, so clearing the clips leaves the texts running.
 */
#include "ui/common/autoTip.h"

#include <deque>

#include "base/lang.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/tween.h"
#include "ui/kit/shell.h"
#include "ui/uiManager.h"
#include "util/textStyle.h"

namespace {

constexpr uint32_t YELLOW = 0xfeef00;

class Tips final : public Counted {
public:
    void addItem(std::string_view text, Container* parent) {
        _waiting.push_back({std::string(text), parent});
        // While a notice is being read `_running` stays true, and the newcomer waits for the
        // `next` that follows.
        if (!_running) next();
    }

    void fadeOut(const Ref<TextField>& text) {
        tween(life, *text, 1.3, {.y = by(-100), .alpha = 0, .end = [text] { text->removeFromParent(); }});
    }

    struct Effect {
        // A clip may lay a mask over the game. `over` lifts it before calling `end`, so the
        // callback meets the screen without this clip's mask.
        Ref<Clip> clip;
        Call end;
        bool modal = false;
        void over(bool call) const {
            if (modal) {
                UIManager::hideMask();
                UIManager::placeMask();
            }
            if (call && end) end();
        }
    };
    Life life, effectLife;
    std::vector<std::shared_ptr<Effect>> effects;

private:
    struct Notice {
        std::string text;
        Ref<Container> parent;
    };
    void next() {
        _running = !_waiting.empty();
        if (!_running) return;
        // Moved out before `pop_front` destroys the element.
        const Notice notice = std::move(_waiting.front());
        _waiting.pop_front();
        zoomIn(notice);
    }
    void zoomIn(const Notice&);

    std::deque<Notice> _waiting;
    bool _running = false;
};

Ref<TextField> floatingText(const TextFormat& format) {
    auto text = make<TextField>();
    text->mouseEnabled = false;
    text->defaultTextFormat(format);
    text->autoSize(AutoSize::Left);
    TextStyle::addTextFrame(text);
    return text;
}

Point middle(double width, double height) {
    return {(Global.GAME_WIDTH() - width) / 2, (Global.GAME_HEIGHT - height) / 2};
}
constexpr double ABOVE_MIDDLE = Global.GAME_HEIGHT / 2.0 - 50;

void Tips::zoomIn(const Notice& notice) {
    const auto text = floatingText(TextStyle::getTextFormat(YELLOW, 20, true, "center"));
    text->multiline(true);
    text->text(notice.text);
    // Measured at normal size, before scaling. A text 100 wide in a game 1000 wide starts at x
    // 350, three times as large, and shrinks to x 450, so it stays centred throughout.
    const double width = text->width(), height = text->height();
    const Point place = middle(width, height);
    text->scale(3);
    text->moveTo(middle(3 * width, 3 * height));
    text->alpha = 0;
    (notice.parent ? notice.parent : Global.game->topLayer)->addChild(text);

    // 600 ms for each line: with two lines the next notice comes after 1200 ms, and this one
    // begins to fade at 1400, so the two overlap briefly.
    const double reading = 600.0 * double(1 + std::ranges::count(notice.text, '\n'));
    const auto shown = [this, text, reading] {
        after(life, reading + 200, [this, text] { fadeOut(text); });
        after(life, reading, [this] { next(); });
    };
    tween(life, *text, 0.25, {.x = place.x, .y = place.y, .scaleX = 1, .scaleY = 1, .alpha = 1, .end = shown});
}

}  // namespace

void AutoTip::addItem(std::string_view text, Container* parent) {
    if (!text.empty()) shell<Tips>().addItem(text, parent);
}

void AutoTip::claimed() { addItem(getString("getSuccess")); }

void AutoTip::alert(std::string_view html, std::string_view align, double delay) {
    const auto text = floatingText(TextStyle::getTextFormat(YELLOW, 18, false, align));
    text->multiline(true);
    text->htmlText(html);
    text->moveTo({middle(text->width(), 0).x, ABOVE_MIDDLE});
    Global.game->topLayer->addChild(text);
    // `delay` is in milliseconds and starts at once, with no regard to the queue.
    after(shell<Tips>().life, delay, [text] { shell<Tips>().fadeOut(text); });
}

void AutoTip::alertRise(std::string_view html, uint32_t color, Container& parent, const Rise& way) {
    if (html.empty()) return;
    const auto text = floatingText(TextStyle::getTextFormat(color, 14, false, "left", 4, 0, "Arial Black"));
    text->htmlText(html);
    // `way.at` gives the middle of the text's upper edge, so half the width is taken off.
    text->moveTo({way.at.x - text->width() / 2, way.at.y});
    parent.addChild(text);
    tween(
        shell<Tips>().life, *text, 0.7,
        {.y = by(way.by), .alpha = 0, .ease = ease::sineIn, .delay = 0.2, .end = [text] { text->removeFromParent(); }});
}
void AutoTip::alertBlood(std::string_view html, Container& parent, const Rise& way) {
    alertRise(html, 0xff0000, parent, way);
}
void AutoTip::alertBaoBlood(std::string_view html, Container& parent, const Rise& way) {
    alertRise(html, 0xffff00, parent, way);
}
void AutoTip::alertGetEquip(std::string_view html, uint32_t color, Container& parent, double by) {
    alertRise(html, color, parent, {{middle(0, 0).x, ABOVE_MIDDLE}, by});
}

Ref<Clip> AutoTip::addMc(Symbol symbol, const ClipShow& show, Call end, bool modal) {
    if (symbol.name.starts_with("Shout")) {  // the shouts of units are not shown
        // The callback still runs, so whatever waits for the clip goes on.
        if (end) end();
        return {};
    }
    auto& tips = shell<Tips>();
    const auto effect = std::make_shared<Tips::Effect>();
    effect->end = std::move(end);
    effect->clip = playOnce(tips.effectLife, symbol, show, [effect] {
        // Taken off the list before `over`, whose callback may add or clear clips itself.
        std::erase(shell<Tips>().effects, effect);
        effect->over(true);
    });
    if (!effect->clip) return {};
    // Set only once there is a clip, so `over` never lifts a mask that was not laid.
    effect->modal = modal;
    if (modal) UIManager::showMask();
    tips.effects.push_back(effect);
    return effect->clip;
}

void AutoTip::clearAllMc(bool runCallbacks) {
    auto& tips = shell<Tips>();
    // Ended first, so that the clips' own endings do not come on top of the calls below.
    tips.effectLife.end();
    // The list is emptied before any callback runs: a clip added by one of them goes into the new
    // list and is not cleared here. Masks are lifted even when `runCallbacks` is false.
    for (const auto& effect : std::exchange(tips.effects, {})) {
        effect->clip->removeFromParent();
        effect->over(runCallbacks);
    }
}
