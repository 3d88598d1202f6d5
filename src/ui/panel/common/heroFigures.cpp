/*
 * Presents a hero in two separate views, one with his picture and signs, the other with four
 * figures in a column. Both are filled from the same hero data and can be emptied for reuse.
 */
#include "ui/panel/common/heroFigures.h"

#include "com/zolt/resource/resourcePath.h"
#include "ui/panel/common/pubHeroItem.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/heroTooltips.h"

HeroPortrait::HeroPortrait(bool withGrade) {
    _picture = put(make<SWFLoader>(), {});
    _picture->resize(SIZE.width, SIZE.height);
    _grade = picture("");
    _grade->visible = withGrade;
    _type = picture("", {2, SIZE.height - 28});
}
HeroPortrait::~HeroPortrait() = default;

void HeroPortrait::update(const HeroVo& hero) {
    _picture->load(ResourcePath.getHeroUrl(hero.imgKey));
    // Visibility is set by the constructor's argument; a portrait made without a grade skips
    // loading its sign.
    if (_grade->visible) _grade->show("panel_heroLevelIcon_" + std::to_string(hero.grade));
    _type->show(heroTypeIcon(hero.type));
    ColorUtil::addColorRing(*_type, qualityColor(hero.trait));
}

void HeroPortrait::clear() {
    _picture->clear();
    _grade->show("");
    _type->show("");
}

HeroFigures::HeroFigures() {
    // exchange returns the old height while moving on to the next, so the lines stand at 0, 19, 38
    // and 57.
    for (double top = 0; auto& line : _lines) line = text({.at = {0, std::exchange(top, top + LINE)}});
}

void HeroFigures::update(const HeroVo& hero) {
    using HeroUtil::getBaseAttriColorNumStr;
    // The cast drops the fraction, so 120.9 is shown as 120.
    _lines[0]->myHtmlText(getBaseAttriColorNumStr(static_cast<int>(hero.attackDisplay())));
    _lines[1]->myHtmlText(getBaseAttriColorNumStr(hero.speed));
    _lines[2]->myHtmlText(getBaseAttriColorNumStr(hero.range));
    _lines[3]->myHtmlText(getBaseAttriColorNumStr(static_cast<int>(hero.hpDisplay()), 10));
}

void HeroFigures::clear() {
    for (const auto& line : _lines) line->mytext("");
}
