/*
 * Puts together the tooltip texts for heroes, lords, bonds and materials as coloured markup. Each
 * public function picks the figures and the kind of bonus, and the helpers here and in tip turn
 * them into labelled lines. Nothing is stored or changed, so a text is only as fresh as the record
 * passed in.
 */
#include "util/heroTooltips.h"

#include <algorithm>
#include <cmath>

#include "base/lang.h"
#include "data/suit.h"
#include "util/constUtil.h"
#include "util/tipHtml.h"

namespace {

// The level is put right after the name, outside its colour, and is empty unless the caller passes
// one.
std::string nameAndPost(const HeroVo& hero, const std::string& level = "") {
    return tip::label("name") + coloured(hero.grade, hero.name) + level + tip::label("heroPost", "<br>") +
           coloured(hero.trait, hero.postName);
}

std::string grows(const std::string& byLevel) { return "  (" + getString("levelAdd") + byLevel + ")"; }

std::string origins(const HeroTemplateData& row) {
    std::string text;
    // The material text appears only if it contains a Chinese character; any other content is
    // passed over.
    if (StringUtil::hasChineseCharacter(row.metrialStr))
        text = StringUtil::setColor("<br>" + getString("metrialStr") + row.metrialStr, tip::LABEL);
    std::vector<std::string> ways;
    // A way without a text under its key is skipped, and if none is left the source heading is
    // dropped too.
    for (const auto& way : row.getWay)
        if (!way.empty())
            if (auto name = getString("heroFame_getWay_" + way); !name.empty()) ways.push_back(std::move(name));
    if (ways.empty()) return text;
    return text + StringUtil::setColor("<br>" + getString("source") + StringUtil::join(ways, "、"), tip::LABEL);
}

// Both callers fill this by position, so the order of the fields matters: three figures first,
// then their bonuses in the same order.
struct LordFigures {
    double attack, speed, hp;
    double attackBonus, speedBonus, hpBonus;
};
std::string lordTooltip(const LordFigures& lord) {
    const auto figure = [](std::string_view key, double value, double bonus) {
        // Only the bonus loses its fraction, towards zero: 12.9 is shown as a gain of 12, while
        // the figure itself is passed on unrounded.
        return tip::label(key) + tip::figure(value, tip::gain(std::trunc(bonus)));
    };
    return figure("attack", lord.attack, lord.attackBonus) + "<br>" +
           figure("attackSpeed", lord.speed, lord.speedBonus) + "<br>" + figure("blood", lord.hp, lord.hpBonus);
}

// Empty for a bond without a row. An active bond is shown in green, any other in red.
std::string bond(const ComboSuitSingleBean& bean) {
    const auto* row = comboSuitData().find(bean.id);
    if (!row) return "";
    const auto& properties = row->propertyList;
    auto property = std::ranges::find(properties, bean.grade, &ComboSuitPropertyTempData::grade);
    // No property for this grade: show the one of the lowest grade. If the row lists none at all,
    // a default one keeps the text from reading past the end.
    if (property == properties.end())
        property = std::ranges::min_element(properties, {}, &ComboSuitPropertyTempData::grade);
    const auto shown = property == properties.end() ? ComboSuitPropertyTempData{} : *property;
    const std::string_view colour = bean.state ? "#00ff00" : "#ff0000";
    // The description has two places to fill: first the colour of the grade, then the value of the
    // property.
    const std::string des = substitute(row->des, {"#" + colorStr(shown.grade), shown.shownValue()});
    return tip::pair("Kim Lan: ", tip::LABEL, row->name, colour) + "<br>" +
           tip::pair("Mô Tả: ", tip::LABEL, des, colour);
}

}  // namespace

std::string HeroUtil::getHeroTooltip(const HeroVo& hero, bool bonuses) {
    // With bonuses off each gain becomes an empty text, so the same chain below serves both forms.
    const auto gain = [bonuses](double amount) { return bonuses ? tip::gain(amount) : ""; };
    const auto* row = heroData().find(hero.heroCode);
    // Up to ten stars are shown in yellow, more in red. The origins at the end are left out if the
    // hero's code has no row.
    return nameAndPost(hero) + tip::label("godStarLevel", "<br>") +
           StringUtil::setColor(tip::stars(hero.lvStar()), hero.lvStar() <= 10 ? "#FFD800" : "#FF0000") +
           tip::label("attack", "<br><br>") + tip::figure(hero.attackDisplay(), gain(hero.attackAddDisplay())) +
           grows(hero.attackGrow()) + tip::label("attackSpeed", "<br>") +
           tip::figure(hero.speed, gain(hero.attSpeedAdd())) + tip::label("range", "<br>") +
           tip::figure(hero.range, gain(hero.rangeAdd())) + tip::label("blood", "<br>") +
           tip::figure(hero.hpDisplay(), gain(hero.hpAddDisplay())) + grows(hero.hpGrow()) + (row ? origins(*row) : "");
}

std::string HeroUtil::getHeroFightTooltip(const HeroVo& hero, bool fightBonus) {
    // Rounds up, unlike the lord's tooltip, so a gain of 12.1 is shown as 13.
    const auto gain = [](double amount) { return tip::gain(std::ceil(amount), true); };
    // Level 0 leaves the level out. Fight bonuses of attack and hp are divided by 100 to match the
    // displayed figures beside them: 1250 becomes 12.5 and is shown as 13. Speed is not scaled.
    return nameAndPost(hero, hero.level ? " Lv" + std::to_string(hero.level) : "") + tip::label("attack", "<br><br>") +
           tip::figure(hero.attackDisplay(), gain(fightBonus ? hero.attackPvpAdd / 100 : hero.attackAddDisplay())) +
           tip::label("attackSpeed", "<br>") +
           tip::figure(hero.speed, gain(fightBonus ? hero.attSpeedPvpAdd : hero.attSpeedAdd())) +
           tip::label("blood", "<br>") +
           tip::figure(hero.hpDisplay(), gain(fightBonus ? hero.hpPvpAdd / 100 : hero.hpAddDisplay()));
}

std::string HeroUtil::getRoleTooltip(const RoleVo& lord, bool fightBonus) {
    // With fightBonus the gains come from what parsePveRoleItem() stored, otherwise from the
    // lord's own additions. As for heroes, only attack and hp are divided by 100.
    return lordTooltip({lord.attackDisplay(), double(lord.attSpeed), lord.hpDisplay(),
                        fightBonus ? lord.attackPvpAdd / 100 : lord.attackAddDisplay(),
                        fightBonus ? lord.attSpeedPvpAdd : lord.attSpeedAdd(),
                        fightBonus ? lord.hpPvpAdd / 100 : lord.hpAddDisplay()});
}
std::string HeroUtil::getRoleTooltip(const RoleOtherVo& lord) {
    // Attack and hp are scaled here, as the figures are read raw from this kind of lord: 12345 is
    // passed on as 123.45. The bonus is the one from the fight in each case.
    return lordTooltip({double(lord.attack) / 100, double(lord.attSpeed), double(lord.hp) / 100,
                        lord.attackPvpAdd / 100, lord.attSpeedPvpAdd, lord.hpPvpAdd / 100});
}

std::string HeroUtil::getQingYuanTips(const std::vector<ComboSuitSingleBean>& bonds) {
    std::vector<std::string> texts;
    for (const auto& bean : bonds) texts.push_back(bond(bean));
    return StringUtil::join(texts, "<br><br>");
}

std::string HeroUtil::getCailiaoTips(const HeroVo& hero) {
    const auto* row = heroData().find(hero.heroCode);
    // Without a row only the heading remains. Unlike origins(), this shows the material text
    // whatever it contains.
    return StringUtil::setColor(getString("metrialStr") + (row ? row->metrialStr : ""), tip::LABEL);
}

// The bounds grow with scale, for values kept in finer units: at scale 10 a value of 850 lies
// between 710 and 900 and gets the colour of quality 4, as 85 does at scale 1. Values below 50
// times scale stay uncoloured.
std::string HeroUtil::getBaseAttriColorNumStr(int value, int scale) {
    const auto within = [=](int from, int to) { return value >= from * scale && value <= to * scale; };
    const int quality = value >= 91 * scale ? 5 : within(71, 90) ? 4 : within(50, 70) ? 3 : 0;
    return quality ? coloured(quality, std::to_string(value)) : std::to_string(value);
}
