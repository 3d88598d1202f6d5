/*
 * Builds the sheet's texts, stars and buttons once in the constructor, so that update() only has
 * to fill them in for another horse. open() and close() add it to the panel layer and take it
 * away; the drop and the fade run on separate lives, so a change of horse does not disturb the
 * drop.
 */
#include "ui/panel/horseSystem/horsePanel.h"

#include "base/utf8.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/tween.h"
#include "manager/link/bag.h"
#include "ui/panel/introPages.h"
#include "util/constUtil.h"
#include "util/horseUtil.h"

namespace {
constexpr Extent SIZE{270, 400};
constexpr int TABS = 4, RISE_STAR = 1, STARS = 10, BEST_ORDINARY = 4;

std::string shortened(const std::string& text) {
    // Counts characters, not bytes, so no accented letter is cut in half. A text of 28 stays
    // whole; one of 29 becomes 26 and three dots.
    return utf8::length(text) > 28 ? std::string(utf8::sub(text, 0, 26)) + "..." : text;
}
}  // namespace

HorsePanel::HorsePanel() {
    picture("horsePanel_panel", {}, SIZE);
    _figure = put(make<HorseFigure>(), {SIZE.width / 2 - 8, 178});
    _properties = put(make<View>(), {20, 16});
    _name = _properties->text({.width = 230, .size = 15, .bold = true, .align = "center"});
    _level = _properties->text({.at = {0, 24}, .width = 230, .color = Ink::gold, .align = "center"});
    for (int i = 0; i < STARS; ++i) _stars.push_back(_properties->picture("common_starMiddle", {10 + 21.0 * i, 176}));
    _properties->text({.at = {4, 206}, .color = Ink::label})->myHtmlText(getString("horse_propty_1"));
    _properties->text({.at = {120, 206}, .color = Ink::label})->myHtmlText(getString("horse_propty_2"));
    _left = _properties->text({.at = {54, 206}});
    _right = _properties->text({.at = {180, 206}});
    _description = _properties->text({.at = {4, 252}, .width = 226, .color = Ink::faint});
    for (int i = 0; i < TABS; ++i) {
        // Two rows of two: button 3 stands at x = 22 + 118 = 140 and y = 304 + 42 = 346.
        const auto made = button({.at = {22 + i % 2 * 118.0, 304 + i / 2 * 42.0},
                                  .word = "horsePanel_label_" + std::to_string(i + 1),
                                  .background = "horsePanel_btn"},
                                 [i] { LinkManager::toHorseStrongPanel(i); });
        // Only the star tab can be closed; it then stays in place, disabled, with the reason in
        // its tooltip.
        if (i != RISE_STAR || HorseUtil::HORSE_OPEN_STAR) continue;
        made->enable(false);
        tooltip(*made, getString("horse_up_star_not_open"));
    }
    button({.at = {228, 14}, .background = "introduceNew_what"}, [] { explainFeature(Feature::MACHANG); });
}

void HorsePanel::update(const EquipVo& horse) {
    _figure->show(horse.codeId, horse.trait > BEST_ORDINARY);
    // The old fade must end before alpha is set, or two tweens would work on the same texts when
    // horses are changed quickly.
    _fade.end();
    _properties->alpha = 0;
    tween(_fade, *_properties, 0.5, {.alpha = 1, .ease = ease::linear});
    _name->myHtmlText(coloured(horse.trait, horse.name));
    _level->mytext("Lv " + std::to_string(horse.level));
    _description->mytext(shortened(horse.des));
    _left->mytext(substitute("{0}\n{1}", {horse.figures.attackDisplay(), horse.figures.speed}));
    _right->mytext(substitute("{0}\n{1}", {horse.figures.range, horse.figures.hpDisplay()}));
    // A star level of 3 shows the stars with index 0 to 2.
    for (int i = 0; i < STARS; ++i) _stars[size_t(i)]->visible = i < horse.starLevel;
}

void HorsePanel::open() {
    // Opening a sheet that is already there does nothing, so the drop is not repeated.
    if (parent()) return;
    // Index 0 puts it beneath everything else in the layer.
    Global.game->panelLayer->addChildAt(this, 0);
    // Starts a full height above the screen, at -400, and falls to y = 0.
    moveTo({Global.GAME_WIDTH() - SIZE.width - 14, -SIZE.height});
    tween(_open, *this, 0.7, {.y = 0, .ease = ease::bounceOut});
}

void HorsePanel::close() {
    _open.end();
    _fade.end();
    _figure->clear();
    removeFromParent();
}
