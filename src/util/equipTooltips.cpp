/*
 * Builds the tooltips of equipment by joining text fragments in a fixed order: name, type and
 * level, growth, attributes, then refining and suits. The tooltips for heroes' gear branch by
 * position first, where jewels go to jewelryTooltip, and then by kindOf, whose result picks the
 * growth lines and decides whether refining and suits follow. Those last fragments start with
 * their own line break and are empty without data, so they are joined unchecked. The wearing hints
 * call getEquipTooltip and add one line at its end. The lord's gear and seals have shorter layouts
 * of their own.
 */
#include "util/equipTooltips.h"

#include <array>

#include "base/number.h"
#include "data/equipGrowth.h"
#include "data/gearPosition.h"
#include "data/hero.h"
#include "data/jewelryActivity.h"
#include "globals/constObject.h"
#include "util/constUtil.h"
#include "util/equipTexts.h"
#include "util/tipHtml.h"

namespace {

constexpr int HOLY_QUALITY = 9;
constexpr std::string_view FADED = "#A2A2A2", GOLD = "#FFD800", ORANGE = "#f76300";

std::string sized(std::string_view colour, int size, const Value& value) {
    return substitute("<font color='{0}' size='{1}'>{2}</font>", {colour, size, value});
}

// Reads the first code of the first group alone: "12|7" names hero 12. Without groups, or without
// a hero for that code, the mark is empty and the name stands by itself.
std::string heroMark(const EquipVo& equip) {  // the hero that the piece belongs to
    const auto& heroes = equip.tempData->yuanHeros;
    const auto* hero = heroes.empty() ? nullptr : heroData().find(toInt(splitText(heroes[0], "|")[0]));
    return hero ? StringUtil::setColor("(" + hero->name + ")", "#00ff00") : "";
}

std::string nameLine(const EquipVo& equip, int quality, std::string_view suffix = {}) {
    return tip::label("name") + coloured(quality, equip.name) + std::string(suffix) + heroMark(equip);
}
// The slot comes from the template, not from equip.position, because a piece worn in the universal
// slot has its position overwritten by EquipUtil::positionAt. The tooltip thus still tells what
// the piece really is.
std::string typeAndLevel(const EquipVo& equip) {
    const std::string slot = ConstObject.equipTypeName(equip.tempData->position);
    return tip::line("type", slot + EquipUtil::getHeroPostName(equip)) +
           tip::line("putLevel", equip.tempData->requireHeroLv);
}

// Shows the refining step that the piece has reached in green. Before the first one it shows the
// next step, faded, as something to work for. With neither, the whole section is left out.
std::string refining(const EquipVo& equip) {
    const auto* reached = equip.jingLianTemplate();
    const auto* step = reached ? reached : equip.nextJingLianTemplate();
    if (!step) return "";
    const std::string_view colour = reached ? tip::GREEN : FADED;
    return "<br>" + StringUtil::setColor("Tinh Luyện", tip::LABEL) + EquipUtil::getAttriTipStr(*step, {colour, colour});
}
std::string refiningAndSuits(const EquipVo& equip) {
    return refining(equip) + EquipUtil::getSuitTooltip(equip) + EquipUtil::getSoulSuitTooltip(equip);
}

// ------------------------------------------------------------------------------------------------ jewelry

struct NatureName {
    std::string_view label;
    int divisor;
    std::string_view unit;
};
// The index is the type number in the data, so the order of the entries must not change. Entry 0
// is a filler, as types start at 1. The division is in whole numbers: an amount of 155 with
// divisor 10 and unit "%" reads 15%.
constexpr std::array<NatureName, 13> NATURES{{{},
                                              {"Công：", 100, ""},
                                              {"Tốc：", 1, ""},
                                              {"SLực：", 100, ""},
                                              {"PVi：", 1, ""},
                                              {"Né：", 10, "%"},
                                              {"CXác：", 10, "%"},
                                              {"Bạo：", 10, "%"},
                                              {"GBạo：", 10, "%"},
                                              {"ST Bạo：", 10, "%"},
                                              {"ST pve：", 1, ""},
                                              {"Né pvp：", 10, "%"},
                                              {"CXác pvp：", 10, "%"}}};

// Used for the current stage and for the next one. An inactive stage keeps the colour of its
// quality in the title, while labels and values are faded.
std::string degree(const EquipTemplateData& row, std::string_view title, bool active) {
    std::string text = "<br><br>" + coloured(row.trait, title);
    const std::string label = active ? "#" + colorStr(row.trait) : std::string(FADED);
    for (size_t i = 0; i < row.degreeUpNatureList.size(); ++i) {
        const auto& [type, amount] = row.degreeUpNatureList[i];
        if (type < 1 || type >= int(NATURES.size())) continue;  // its place in the line stays taken
        const auto& [name, divisor, unit] = NATURES[size_t(type)];
        text +=
            EquipUtil::getPreStr("<br>", i) +
            tip::pair(name, label, std::to_string(amount / divisor) + std::string(unit), active ? tip::WHITE : FADED);
    }
    return text;
}

// activeList and the row's poten run side by side: entry i holds the value for potential i, and 0
// means that it is not activated. Types 1 and 3 are cut to whole units one by one before they are
// added, so 250 and 120 give 2 and 1, together 3. Type 2 is added as it is. Without a row for the
// code the section is left out.
std::string potential(const EquipVo& equip) {
    const auto* row = jewelryPotentialData().find(equip.codeId);
    if (!row) return "";
    int activated = 0, attack = 0, speed = 0, hp = 0;
    for (size_t i = 0; i < equip.activeList.size(); ++i) {
        const int value = equip.activeList[i];
        if (!value) continue;
        ++activated;
        if (row->poten[i].type == 1) attack += value / 100;
        if (row->poten[i].type == 2) speed += value;
        if (row->poten[i].type == 3) hp += value / 100;
    }
    // A figure of zero gives no text, so its name and the gap behind it vanish together.
    const auto figure = [](std::string_view name, int value, std::string_view gap) {
        return value > 0 ? StringUtil::setColor(name, "#FE6601") + std::to_string(value) + std::string(gap) : "";
    };
    return substitute("<br>Tiềm năng {0} / 5 <font color='#00ff00'>(Chuyên dụng)</font><br>", {activated}) +
           (attack || speed || hp
                ? figure("Công: ", attack, "  ") + figure("Tốc: ", speed, "  ") + figure("S.Lực: ", hp, "")
                : "Chưa kích hoạt");
}

std::string jewelryTooltip(const EquipVo& equip, std::string_view suffix = {}) {
    // The row after a jewel's own code is its next stage. For the last stage there is none, and
    // the section about the next one is dropped.
    const auto* next = jewelryData().find(equip.codeId + 1);
    return nameLine(equip, equip.trait, suffix) + typeAndLevel(equip) +
           tip::line("godStarLevel", sized(GOLD, 12, tip::stars(equip.starLevel))) +
           EquipUtil::getAttriTipStr(equip.figures) + degree(*equip.tempData, "[Cấp hiện tại +]", true) +
           (next ? degree(*next, "[Cấp tiếp theo +]", false) : "") + potential(equip);
}

// ------------------------------------------------------------------------------------------ other equipment

enum class Kind { plain, divine, offered, holy, holyUniversal };

// A piece with a godType passes through stages: divine until it has exactly 10 stars and an
// offering level, then offered, then holy once hallowlevel is above zero or otherwise set. With 10
// stars, offerLv 3 and hallowlevel 0 it is offered; with 9 stars it is divine whatever its
// offerLv. Without a godType, position and quality alone tell holyUniversal from plain.
Kind kindOf(const EquipVo& equip) {
    if (equip.tempData->godType) {
        if (equip.starLevel != 10 || !equip.offerLv) return Kind::divine;
        return equip.hallowlevel() ? Kind::holy : Kind::offered;
    }
    return equip.position == GearPosition::UNIVERSAL && equip.trait == HOLY_QUALITY ? Kind::holyUniversal : Kind::plain;
}

// Each further stage replaces the figure of the one before: stars give way to the offering level,
// and that to the hallow level. The strengthening level follows in every case but holyUniversal.
// The plus sign affects holy and offered pieces only, as the others do not call raised.
std::string growth(const EquipVo& equip, Kind kind, std::string_view plus) {  // how far the piece has been raised
    const auto raised = [&](int level) { return sized(GOLD, 12, std::string(plus) + std::to_string(level)); };
    const std::string strong = tip::line("strongLevel", equip.level),
                      grade = tip::line("hallowGrade", equip.hallowGrade());
    // Above 10 stars the colour changes to orange. That can be seen on divine pieces alone, since
    // kindOf asks for exactly 10 stars for the later stages.
    const std::string_view starColour = equip.starLevel <= 10 ? GOLD : ORANGE;
    switch (kind) {
        case Kind::holy:
            return tip::line("hallowlevel", raised(equip.hallowlevelShow())) + grade + strong;
        case Kind::offered:
            return tip::line("godOfferingLevel", raised(equip.offerLv)) + strong;
        case Kind::divine:
            return tip::line("godStarLevel", sized(starColour, 10, tip::stars(equip.starLevel))) + strong;
        case Kind::holyUniversal:
            return tip::line("hallowlevel", equip.hallowlevelShow()) + grade;
        default:
            return strong;
    }
}

}  // namespace

// The two early returns must come before kindOf, which does not know jewels or seals. A holy piece
// has its name coloured as quality 9, whatever its own trait; the other kinds keep theirs.
std::string EquipUtil::getEquipTooltip(const EquipVo& equip) {
    if (equip.position == GearPosition::ORNAMENT) return jewelryTooltip(equip);
    if (equip.position == GearPosition::SEAL) return "";
    const Kind kind = kindOf(equip);
    return nameLine(equip, kind == Kind::holy ? HOLY_QUALITY : equip.trait) + typeAndLevel(equip) +
           growth(equip, kind, "+") + getAttriTipStr(equip.figures) +
           (kind == Kind::holyUniversal ? "" : refiningAndSuits(equip));
}

// Differs from getEquipTooltip in three ways: the name keeps the colour of the piece's own trait,
// levels stand without a plus, and holyUniversal pieces get the strengthening level that growth
// leaves out. The suffix goes behind the name of jewels and of other pieces unless they are plain.
std::string EquipUtil::getEquipStrongTip(const EquipVo& equip, std::string_view suffix) {
    if (equip.position == GearPosition::ORNAMENT) return jewelryTooltip(equip, suffix);
    const Kind kind = kindOf(equip);
    return nameLine(equip, equip.trait, kind == Kind::plain ? "" : suffix) + typeAndLevel(equip) +
           (kind == Kind::holyUniversal ? tip::line("strongLevel", equip.level) : "") + growth(equip, kind, "") +
           getAttriTipStr(equip.figures) + (kind == Kind::holyUniversal ? "" : refiningAndSuits(equip));
}

std::string EquipUtil::getRoleEquipTooltips(const EquipVo& equip) {
    std::string text = tip::label("name") + coloured(equip.trait, equip.name) +
                       tip::line("type", ConstObject.equipTypeName(equip.position)) +
                       tip::line("putLevel", equip.tempData->requireHeroLv) +
                       tip::line("godStarLevel", sized(GOLD, 10, tip::stars(equip.starLevel))) +
                       tip::line("strongLevel", equip.level) + getAttriTipStr(equip.figures);
    const auto& extras = equip.tempData->addZhuGongAttribute;
    // An extra attribute with an unknown type has no name and is skipped, but its index still
    // counts towards the three on a line.
    for (size_t i = 0; i < extras.size(); ++i)
        if (const auto name = getNewAttributeName(extras[i].type); !name.empty())
            text += getPreStr("<br>", i) +
                    tip::pair(name, tip::LABEL, std::to_string(toInt(extras[i].value)) + "%", tip::WHITE);
    return text + "<br>" + StringUtil::setColor("Cấp đúc: ", tip::LABEL) + std::to_string(equip.recastLevel);
}

std::string EquipUtil::getSealTooltip(const EquipVo& equip) {
    return tip::label("name") + coloured(equip.trait, equip.name) +
           tip::line("tipLevel", coloured(equip.trait, std::to_string(equip.level))) + getAttriTipStr(equip.figures);
}

std::string EquipUtil::getHadOnHeroTip(const EquipVo& equip) {
    return getEquipTooltip(equip) + tip::redLine("havePut");
}

// The caller has already judged whether the hero can wear the piece; here the verdict just selects
// the last line. Both obstacles are in red, and what remains is the green invitation to click.
std::string EquipUtil::getWillOnHeroTip(const EquipVo& equip, Wearing wearing) {
    const std::string text = getEquipTooltip(equip);
    if (wearing == Wearing::levelTooLow) return text + tip::redLine("levelNot");
    if (wearing == Wearing::wrongHero) return text + tip::redLine("heroNotMatch");
    return text + "<br>" + StringUtil::setColor(getString("clickPut"), tip::GREEN);
}

// The type is the index. One that is out of range, negative ones included, falls back to entry 0,
// whose empty name getRoleEquipTooltips takes as the sign to skip it.
std::string EquipUtil::getNewAttributeName(int type) {
    constexpr std::array<std::string_view, 8> names{"",         "Chính Xác：", "Né：",         "Bạo：",
                                                    "ST Bạo：", "Kỹ Năng：",   "ST Kỹ Năng：", "Giảm Bạo："};
    return std::string(names[type > 0 && type < int(names.size()) ? size_t(type) : 0]);
}
