#pragma once
#include <string>
#include <vector>

#include "util/tipHtml.h"
#include "vo/equipVo.h"

// The parts of equipment tooltips that several windows show: attributes, who may wear a piece, suits and bonds.
namespace EquipUtil {

// Anything that gives attributes: a piece, a suit, a refining step.
struct Figures {
    template <class Record>
    Figures(const Record& r)
        : attack(r.attack),
          lucky(r.lucky),
          speed(r.speed),
          range(r.range),
          hp(r.hp),
          attackDisplay(double(r.attackDisplay())),
          hpDisplay(double(r.hpDisplay())) {}
    int64_t attack, lucky, speed, range, hp;
    double attackDisplay, hpDisplay;
};
struct AttributeLook {
    std::string_view label = tip::LABEL, value = tip::WHITE;
    std::string_view separator = "<br>";  // three on a line; any other one stands before each
};
std::string getAttriTipStr(const Figures&, const AttributeLook& = {});  // "" without any
std::string getPreStr(std::string_view separator, size_t index);        // what stands before the attribute there

std::string getHeroPostName(const EquipVo&);  // " (the types of heroes that may wear it)"
std::string getSuitTooltip(const EquipVo&);
std::string getSoulSuitTooltip(const EquipVo&);
std::string getGambleStoreSuitTip(const EquipVo&);  // one line for each number of pieces, without the suit's name
std::string getYuanTips(int comboSuitId, const std::vector<std::string>& heroGroups);  // groups of codes: "1|2"

}  // namespace EquipUtil
