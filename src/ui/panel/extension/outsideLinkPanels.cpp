/*
 * Offers two windows that open a web page whose address is read from the settings at the moment of
 * the press. The second also hides the mouse pointer over its link and lets a picture of a hand
 * follow the mouse instead, so it has to give the pointer back on every way out.
 */
#include "base/settings.h"
#include "runtime/stage.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

// Promotes another page of the platform.
class ExtensionPanel final : public BasePanel {
public:
    ExtensionPanel()
        : BasePanel({.panelId = 380, .size = {493, 432}, .picture = "extension_bg", .title = "extension_title"}) {}

private:
    void initChildUI() override {
        picture("extension_bg2", {26, 50}, {441, 300});
        centreAcross(*button({.at = {0, 366}, .background = "extension_receiveBtn"},
                             [] { JSUtil::openURL(setting("promotion_url")); }));
    }
};
const PanelEntry<ExtensionPanel> promotion{"extensionPanel"};

// Points to a post on the microblog, with a hand of its own.
class WeiboPanel final : public BasePanel {
public:
    WeiboPanel()
        : BasePanel({.panelId = 186,
                     .size = {442, 362},
                     .picture = "panel_frame4",
                     .lines = GridLines{40, 40, 60, 60},
                     .title = "weibo_title"}) {}

    // Gives the pointer back without waiting for the link's out handler.
    void clear() override { showHand(false); }

private:
    void initChildUI() override {
        picture("weibo_bg", {26, 48}, {390, 240});
        const auto link =
            button({{0, 302}, "weibo_word", "weibo_btn"}, [] { JSUtil::openURL(setting("microblog_url")); });
        centreAcross(*link);
        link->on(mouse::MOVE, [this] { showHand(true); });
        link->onOutHandler = [this](Button&) { showHand(false); };
        // The hand lies right under the mouse; if it took mouse events, the link would lose the
        // pointer as soon as the hand appeared.
        _hand->mouseEnabled = false;
    }
    void showHand(bool on) {
        if (on) _stage = stage();
        if (auto* const screen = _stage.get()) screen->cursorHidden = on;
        // Forgotten once the pointer is back, so a repeated showHand(false) touches no stage.
        if (!on) _stage = {};
        _hand->show("weibo_hand");
        _hand->moveTo(on ? mousePoint() : Point{});
        setChild(_hand, on);
    }

    const Ref<Image> _hand = make<Image>();
    Weak<Stage> _stage;  // whose pointer is hidden; a window that is closing is off it already
};
const PanelEntry<WeiboPanel> microblog{"weiboPanel", 254};

}  // namespace
