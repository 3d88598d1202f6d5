#include "ui/panel/qqYellowVip/heroOfferSheet.h"

#include "ui/panel/common/heroFigures.h"
#include "ui/panel/common/skillItem.h"
#include "vo/heroVo.h"

HeroOfferSheet::HeroOfferSheet(bool ofBlueDiamond, bool withGrade) {
    constexpr double RIGHT = 130;
    _portrait = put(make<HeroPortrait>(withGrade), {0, 24});
    _name = text({.at = {0, 156}, .width = HeroPortrait::SIZE.width, .bold = true, .align = "center"});
    text({.at = {RIGHT, 24}, .color = Ink::label})->myHtmlText(getString("qqYellow_heroDesc"));
    _figures = put(make<HeroFigures>(), {RIGHT + 80, 24});
    _skill = put(make<SkillItem>(), {RIGHT, 126});
    _joined = text({.at = {0, 194}, .width = SIZE.width, .color = Ink::gain});
    if (!ofBlueDiamond) return;
    picture("qqBlueVip_label_6");
    picture("qqBlueVip_icon", {88, 24});
    picture("qqBlueVip_property", {RIGHT, 0});
    picture("qqBlueVip_inproc", {RIGHT, 104});
}
HeroOfferSheet::~HeroOfferSheet() = default;

void HeroOfferSheet::update(const HeroVo& hero) {
    _portrait->update(hero);
    _name->myHtmlText(hero.colorName());
    _figures->update(hero);
    _skill->update(hero.skillId);
}

void HeroOfferSheet::joined(std::string_view key, int players) {
    _joined->mytext(substitute(getString(key), {players}));
}
