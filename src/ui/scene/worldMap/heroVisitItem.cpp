/*
 * Shows one visiting hero on the map: a portrait centred on his position, his name, and a small
 * menu that a click opens. The menu is built once, starts detached, and carries the countdown that
 * hides the whole item at its end.
 */
#include "ui/scene/worldMap/heroVisitItem.h"

#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "manager/link/heroes.h"
#include "ui/component/timerLabel.h"
#include "util/constUtil.h"

namespace {
constexpr double SIZE = 46;
}

HeroVisitItem::HeroVisitItem(const HeroVisitTemplateData& hero, int leftSeconds) {
    // Comes first, since buildMenu() reads x to pick a side.
    moveTo(hero.positionItems);
    picture("visit_headBg", {-SIZE / 2 - 2, -SIZE / 2 - 2});
    const auto portrait = put(make<SWFLoader>(ResourcePath.getHeroUrl(hero.imgKey)), {-SIZE / 2, -SIZE / 2});
    portrait->width(SIZE);
    portrait->height(SIZE);
    text({.at = {-50, SIZE / 2}, .width = 100, .size = 11, .align = "center"})
        ->myHtmlText(coloured(hero.grade, hero.name));
    handCursor = true;
    buildMenu(hero, leftSeconds);
    onClick([this](const Event& event) {
        if (!_menu->contains(*event.target)) setChild(_menu, true);
    });
}

void HeroVisitItem::buildMenu(const HeroVisitTemplateData& hero, int leftSeconds) {
    constexpr double WIDTH = 130, BUTTONS = 100;  // at the screen's right edge
    constexpr double ASIDE = 40;                  // of the name, which is wider than the picture
    // With a game width of 1000 the limit is 900: an item at x = 700 ends at 870 and opens to the
    // right, one at 750 would reach 920 and opens to the left, from -170 to -40.
    const bool fits = x + ASIDE + WIDTH < Global.GAME_WIDTH() - BUTTONS;
    _menu->moveTo({fits ? ASIDE : -ASIDE - WIDTH, -SIZE / 2});
    _menu->stretched("panel_noticeBg", {15, 15, 16, 16}, {0, 0, WIDTH, 62});
    _menu->put(make<TimerLabel>("Còn "), {8, 8})->countDown(leftSeconds, [this] { visible = false; });
    _menu->button({.at = {32, 28}, .word = "visit_wordMeet"}, [this, code = hero.heroCode] {
        closeMenu();
        LinkManager::toHeroVisitPanel(code);
    });
}
