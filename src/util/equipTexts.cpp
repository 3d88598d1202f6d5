/*
 * Turns a piece's attributes, suits and bonds into rich-text fragments that tooltips append to one
 * another. getAttriTipStr is the common core: Figures lets it take different kinds of records, and
 * the suit and soul texts call it with a colour that tells whether a stage is reached. The
 * attribute and suit fragments are empty when there is nothing to show, so callers can join them
 * without asking first.
 */
#include "util/equipTexts.h"

#include <algorithm>
#include <limits>

#include "base/number.h"
#include "data/equipGrowth.h"
#include "data/hero.h"
#include "data/suit.h"
#include "globals/constObject.h"
#include "util/constUtil.h"
#include "util/tipHtml.h"

namespace {

constexpr std::string_view REACHED = tip::GREEN, NOT_REACHED = "#999999";

// A suit id holds two numbers: the quotient by suitTypeValue picks the group of rows, and the
// remainder is the number of pieces that piecesLine prints. With a factor of 100, for instance, id
// 1204 would lie in group 12 and stand for 4 pieces.
const SuitTemplateData* suitRow(int id) {
    const auto* suit = suitData().find(id / ConstObject.suitTypeValue);
    return suit ? suit->find(id) : nullptr;
}

std::string piecesLine(const EquipVo::SuitState& state, std::string_view separator) {
    const std::string_view colour = state.state ? REACHED : NOT_REACHED;
    return substitute("({0} món)", {state.id % ConstObject.suitTypeValue}) +
           EquipUtil::getAttriTipStr(*suitRow(state.id), {colour, colour, separator});
}

// The sum stays in raw units and is divided as a double at the very end, so 150 shows as 1.5 and
// no fraction is lost while levels are added.
struct SoulFigures : Attributes {  // shown with their fraction
    double attackDisplay() const { return double(attack) / 100; }
    double hpDisplay() const { return double(hp) / 100; }
};

}  // namespace

// With "<br>", indices 0, 1 and 2 share a line and index 3 opens the next one; those between get
// two spaces. Index 0 gets a break too, so the result can follow straight after other text.
std::string EquipUtil::getPreStr(std::string_view separator, size_t index) {
    return std::string(separator != "<br>" || index % 3 == 0 ? separator : "  ");
}

std::string EquipUtil::getAttriTipStr(const Figures& of, const AttributeLook& look) {
    const struct {
        int64_t raw;
        std::string_view key;
        Value shown;
    } all[]{{of.attack, "attack", of.attackDisplay},
            {of.lucky, "lucky", of.lucky},
            {of.speed, "attackSpeed", of.speed},
            {of.range, "range", of.range},
            {of.hp, "addBlood", of.hpDisplay}};
    std::string text;
    size_t shown = 0;
    // The raw amount decides whether an attribute appears. The counter moves on for shown ones
    // alone, so an attribute of zero leaves no gap in the three on a line.
    for (const auto& [raw, key, value] : all)
        if (raw > 0)
            text += getPreStr(look.separator, shown++) + tip::pair(getString(key), look.label, value, look.value);
    return text;
}

std::string EquipUtil::getHeroPostName(const EquipVo& equip) {
    const auto& types = equip.tempData->heroTypeItems;
    if (types.size() == ConstObject.heroTypeTotal || equip.tempData->isForAll()) return " (" + getString("all") + ")";
    std::vector<std::string> names;
    for (const int type : types) names.push_back(ConstObject.heroPostName(type));
    return " (" + StringUtil::join(names, "、") + ")";
}

std::string EquipUtil::getSuitTooltip(const EquipVo& equip) {
    const auto states = equip.suitStateArr();
    if (states.empty()) return "";
    // The states are taken to be stages of one suit, so the first one supplies the name and colour
    // for them all.
    const auto* suit = suitRow(states[0].id);
    std::string text = "<br>" + coloured(suit->trait, suit->name);
    for (const auto& state : states) text += "<br>" + piecesLine(state, "<br>");
    return text;
}

// The first level decides what is summed. If it is reached, all reached levels add up and the last
// of them is named: with 3 and 6 reached and 9 not, the text says 6 and adds the rows of 3 and 6.
// If it is not reached, that level stands alone in grey. A level without a row adds nothing but
// can still be the one named.
std::string EquipUtil::getSoulSuitTooltip(const EquipVo& equip) {
    const auto levels = equip.soulSuitInfoList();
    if (levels.empty()) return "";
    const bool reached = levels[0].state;
    SoulFigures sum;
    int soulLevel = levels[0].lv;
    for (const auto& level : levels) {
        if (level.state != reached) continue;
        if (const auto* row = soulSuitData().find(level.key))
            sum += {row->attack, row->lucky, row->speed, row->range, row->hp};
        soulLevel = level.lv;
        if (!reached) break;  // the first one is what the player can reach next
    }
    std::string text;
    if (const auto suits = equip.suitStateArr(); !suits.empty()) {
        const auto* suit = suitRow(suits[0].id);
        text = "<br>" + coloured(suit->trait, suit->name + " Hồn Cấp");
    }
    const std::string_view colour = reached ? REACHED : NOT_REACHED;
    return text + substitute("<br>toàn bộ Hồn Cấp +{0}", {soulLevel}) + getAttriTipStr(sum, {colour, colour});
}

std::string EquipUtil::getGambleStoreSuitTip(const EquipVo& equip) {
    std::vector<std::string> lines;
    for (const auto& state : equip.suitStateArr()) lines.push_back(piecesLine(state, "&#12288;"));
    return StringUtil::join(lines, "<br>");
}

std::string EquipUtil::getYuanTips(int comboSuitId, const std::vector<std::string>& heroGroups) {
    std::vector<std::string> names;
    for (const auto& group : heroGroups) {
        // A group is represented by its lowest code, so "12|7" gives the name of hero 7. A group
        // whose lowest code has no hero is left out.
        int lowest = std::numeric_limits<int>::max();
        for (const auto& code : splitText(group, "|")) lowest = std::min(lowest, toInt(code));
        if (const auto* hero = heroData().find(lowest)) names.push_back(hero->name);
    }
    const auto* bond = comboSuitData().find(comboSuitId);
    return (bond ? StringUtil::setColor("Kim Lan: ", tip::LABEL) + bond->name + "<br>" : "") +
           StringUtil::setColor("Tướng: ", tip::LABEL) + StringUtil::join(names, ",");
}
