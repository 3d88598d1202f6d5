/*
 * Shows a hero as a card whose ground lights up under the pointer or when the card is selected.
 * _enable is set by update() and dropped by clear(); _selected changes through selected(). Hover
 * and click read both, so an empty card does nothing and a selected one keeps its light.
 */
#include "ui/panel/common/pubHeroItem.h"

#include "com/zolt/resource/resourcePath.h"
#include "globals/userData.h"
#include "ui/common/newGuide.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/heroTooltips.h"
#include "vo/heroVo.h"

namespace {
constexpr std::string_view PLAIN = "common_heroBg", LIT = "common_heroSelectedBg";
}

std::string_view heroTypeIcon(int type) {
    constexpr std::array<std::string_view, 4> ICONS{"common_arrowIcon", "common_shellIcon", "common_magicIcon",
                                                    "common_assistIcon"};
    // Types count from 1: type 1 takes ICONS[0] and type 4 takes ICONS[3], while 0 and 5 give "".
    return type >= 1 && type <= int(ICONS.size()) ? ICONS[size_t(type - 1)] : "";
}

PubHeroItem::PubHeroItem(std::function<void(PubHeroItem&)> click) {
    _bg = picture("");
    put(_portrait, {8, 12})->scale(0.62);
    _nameBg = picture("common_heroNameBg", {0, 3});
    _name = text({.at = {0, 4}, .width = 1, .height = 20, .size = 11, .align = "center"});
    _light = put(make<View>(), {3, 3});
    _type = picture("", {6, 82});
    _levelLabel = text({.at = {40, 88}, .width = 55, .size = 11, .align = "right"});
    _star = put(make<View>(), {3, 3});
    // Gives the name its real width in place of the 1 above, and needs _bg, _nameBg and _name to
    // exist.
    updateBg(PLAIN);
    mouseChildren = false;

    on(mouse::ROLL_OVER, [this] {
        if (_enable && !_selected) _bg->show(LIT);
    });
    on(mouse::ROLL_OUT, [this] {
        if (_enable && !_selected) _bg->show(PLAIN);
    });
    onClick([this, click = std::move(click)] {
        if (!_enable) return;
        auto& guide = NewGuide::getInstance();
        if (!guide.asksForAnother()) guide.goOn();  // else he looks at others before he hires one
        // The guide has moved on by now, so pressing a selected card still counts for it, though
        // the callback is not called.
        if (!_selected && click) click(*this);
    });
}

void PubHeroItem::update(const HeroVo& hero) {
    _heroId = hero.id;
    _enable = handCursor = true;
    _portrait->load(ResourcePath.getHeroUrl(hero.imgKey));
    _type->show(heroTypeIcon(hero.type));
    ColorUtil::addColorRing(*_type, qualityColor(hero.trait));
    _name->myHtmlText(coloured(hero.grade, hero.name));
    _levelLabel->text("Lv" + std::to_string(hero.level));
    tooltip(*this, HeroUtil::getHeroTooltip(hero, false), 160);
    selected(false);
}

void PubHeroItem::clear() {
    // _heroId keeps the last hero's id, so ask enable() before using heroId().
    _enable = handCursor = false;
    _portrait->clear();
    _type->show("");
    _name->text("");
    _levelLabel->text("");
    tooltip(*this, "");
    selected(false);
}

void PubHeroItem::selected(bool on) {
    _selected = on;
    // Replaces a ground set by updateBg(), so a special ground has to be set again after update(),
    // clear() or a selection.
    _bg->show(on ? LIT : PLAIN);
}

void PubHeroItem::updateBg(std::string_view symbol) {
    _bg->show(symbol);
    // Centres the name's ground: 90 wide on a card of 100, it starts at 5.
    _nameBg->x = (_bg->width() - _nameBg->width()) / 2;
    _name->width(_bg->width());
}

void PubHeroItem::addEffect() {
    // The old clips go first, so repeated calls do not pile them up.
    removeEffect();
    _light->clip({"LightEffect", "iconMovie"});
    _star->clip({"StarEffect", "iconMovie"});
}
void PubHeroItem::removeEffect() {
    _light->removeChildren();
    _star->removeChildren();
}
