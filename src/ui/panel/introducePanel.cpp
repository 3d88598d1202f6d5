/*
 * Shows explaining pictures in windows that grow from the middle of the screen to their resting
 * place. IntroducePanel picks a picture by number and can close itself after a given time.
 * MonsterIntroducePanel builds the picture's name from a key, covers the whole game area and
 * closes at a press or after five seconds. Both start their motion in open() through springUp().
 */
#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/tween.h"
#include "ui/kit/panel.h"
#include "ui/kit/shows.h"
#include "ui/kit/veil.h"

// Pictures that explain towers and monsters. Both windows spring up from the middle of the screen.
namespace {

// Width and height are those at full scale. In a game area 1000 wide, a window 400 wide starts 80
// wide at x (1000 - 80) / 2 = 460; the division is cut to whole pixels.
void springUp(BasePanel& window, Point rest, double width, double height) {
    constexpr double SMALL = 0.2;
    window.scale(SMALL);
    window.moveTo(
        {std::trunc((Global.GAME_WIDTH() - width * SMALL) / 2), std::trunc((Global.GAME_HEIGHT - height * SMALL) / 2)});
    tween(window.shown, window, 0.3, {.x = rest.x, .y = rest.y, .scaleX = 1, .scaleY = 1, .ease = ease::backOut});
}

class IntroducePanel final : public BasePanel, public Shows<int>, public Shows<int, double> {
public:
    IntroducePanel() : BasePanel({.panelId = 32, .isMask = true}) {}

    void show(int kind) override { show(kind, 0); }
    void show(int kind, double closesAfter) override {  // milliseconds; 0: the player closes it
        constexpr std::string_view pictures[]{"introduce_tower", "introduce_monster", "introduce_towerUp"};
        // Kinds count from 1, so kind 2 takes pictures[1]. Any other number leaves the present
        // picture as it is.
        if (kind >= 1 && kind <= std::ssize(pictures)) _bg->show(pictures[kind - 1]);
        _closesAfter = closesAfter;
    }
    void open(bool centred) override {
        BasePanel::open(centred);
        // The pictures may differ in width, so the close button is placed at each opening, 5 in
        // from the right edge.
        resetClosePosition({_bg->width() - _closeButton->width() - 5, 5});
        springUp(*this, {x, y}, _bg->width(), _bg->height());
        if (_closesAfter > 0) after(shown, _closesAfter, [this] { closeHandler(); });
    }

private:
    void initUI() override {
        addChild(_bg);
        _closeButton = button({.background = "introduce_close"}, [this] { closeHandler(); });
    }
    double _closesAfter = 0;
};
const PanelEntry<IntroducePanel> introduction{"introducePanel"};

// Whom the next wave brings.
class MonsterIntroducePanel final : public BasePanel, public Shows<std::string> {
public:
    MonsterIntroducePanel() : BasePanel({.panelId = 167}) {}

    void show(std::string key) override {
        _bg->show("introduce_monster" + key);
        _bg->moveTo({(Global.GAME_WIDTH() - _bg->width()) / 2, (Global.GAME_HEIGHT - _bg->height()) / 2});
    }
    // Does not go through BasePanel::open(), so it adds itself to the panel layer and sets
    // isOpened by hand. The window is as large as the game area and rests at 0, 0; show() centres
    // the picture within it.
    void open(bool) override {
        constexpr double READ = 5000;
        springUp(*this, {}, Global.GAME_WIDTH(), Global.GAME_HEIGHT);
        Global.game->panelLayer->addChild(this);
        isOpened = true;
        after(shown, READ, [this] { closePanel(); });
    }

private:
    void initUI() override {
        drawVeil(graphics(), 0.1);
        // Presses on the picture count as presses on the window, so one anywhere closes it.
        mouseChildren = false;
        addChild(_bg);
        onClick([this] { closePanel(); });
    }
};
const PanelEntry<MonsterIntroducePanel> monster{"monsterIntroducePanel"};

}  // namespace
