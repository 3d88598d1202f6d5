/*
 * Fills one cell of a hero list from a HeroRef and empties it again. The constructor builds the
 * children once; update() and clear() only change what they show. The HeroRef that is held tells a
 * filled cell from an empty one. A name that takes more than one line moves itself and the stars
 * up.
 */
#include "ui/panel/common/heroItem.h"

#include "com/zolt/resource/resourcePath.h"
#include "util/constUtil.h"
#include "util/heroTooltips.h"

namespace {
constexpr double NAME = 90, LINE = 17;  // where a name of one line stands, and how high it is
}

HeroItem::HeroItem(std::function<void(HeroItem&)> click, Detail detail)
    : _detail(detail), _portrait(make<SWFLoader>()) {
    const double width = picture("common_heroBg")->width();
    _ring = picture("common_heroSelectedBg");
    put(_portrait, {8, 7})->scale(0.6);
    _level = text({.at = {6, 6}, .size = 11});
    _name = text({.at = {0, NAME}, .width = std::max(width, 90.0), .size = 11, .align = "center", .leading = 0});
    _stars = text({.color = 0xffcc00, .size = 11});
    _icon = picture("");
    mouseChildren = false;
    handCursor = true;
    // Touches nearly all the children, so it has to come after they are made.
    clear();
    onClick([this, click = std::move(click)] {
        if (click) click(*this);
    });
}

void HeroItem::update(const HeroRef& hero) {
    _hero = hero;
    _portrait->load(ResourcePath.getHeroUrl(hero->imgKey));
    _name->myHtmlText(coloured(hero->grade, hero->name));
    // The height is known only once the text is set. A name 30 high gives higher() = 30 - 17 = 13,
    // so it stands at 90 - 13 = 77.
    _name->y = NAME - higher();  // the next cell begins below
    _level->text("Lv" + std::to_string(hero->level));
    if (_detail == brief) return;
    showStar(hero->lvStar(), {70, 75});
    tooltip(*this, HeroUtil::getHeroTooltip(*hero), 160);
}

void HeroItem::clear() {
    _hero = {};
    _portrait->clear();
    _name->text("");
    _level->text("");
    _stars->text("");
    _icon->show("");
    // update() gives a brief cell no tooltip, so one that its owner has hung on it is left alone
    // here.
    if (_detail == inFull) tooltip(*this, "");
    selected(false);
}

void HeroItem::setIcon(std::string_view symbol, Point at) {
    _icon->show(symbol);
    _icon->moveTo(at);
}
void HeroItem::showStar(int stars, Point at) {
    _stars->text(stars > 0 ? "★" + std::to_string(stars) : "");
    _stars->moveTo({at.x, at.y - higher()});
}
double HeroItem::higher() const { return std::max(0.0, _name->height() - LINE); }
