/*
 * Judges what a lord's form needs to open and writes the tips for forms, skills and elements. A
 * form's openCondition holds entries parted by "|", each with fields parted by ",". Every entry
 * becomes a Condition with a verdict and a line of text: canOpenXingXiang reads the verdicts and
 * getOpenFigureCondition the lines, so the two agree. The player's figures are read from UserData
 * and RoleData at each call.
 */
#include "util/lordForms.h"

#include "base/lang.h"
#include "base/number.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/tipHtml.h"

namespace {

// The defaults, met and without text, are what judge returns for a kind it doesn't know, so such
// an entry neither blocks the form nor shows.
struct Condition {
    bool met = true;
    std::string line{};
};
std::string_view colourOf(bool met) { return met ? "#ffffff" : "#ff0000"; }

std::string filled(std::string_view key, std::initializer_list<Value> values) {
    return substitute(getString(key), values) + "<br>";
}

// The figure shown is capped at the need: with 500 held and 300 wanted it is 300. The wanted text
// is printed as it came.
Condition amount(std::string_view key, double have, const std::string& wanted) {
    const double need = toInt(wanted);
    return {have >= need,
            filled(key, {colourOf(have >= need), StringUtil::getFormatNum(std::min(have, need)), wanted})};
}

Condition wave(int wanted) {  // two hundred of them make a chapter here
    constexpr int CHAPTER = 200;
    // Rounding up keeps the last wave in its own chapter: 200 gives chapter 1, wave 200, while 201
    // gives chapter 2, wave 1.
    const auto chapter = [](int id) { return std::max(1, (id + CHAPTER - 1) / CHAPTER); };
    const auto within = [](int id) { return id % CHAPTER ? id % CHAPTER : CHAPTER; };
    const int best = UserData.maxWaveId;
    return {best >= wanted, filled("zhu_gong_zhangJie", {colourOf(best >= wanted), chapter(best), within(best),
                                                         chapter(wanted), within(wanted)})};
}

// Stock is counted for Prize::ITEM alone, and the count shown stops at the wanted one, so 7 held
// of 5 reads 5/5.
Condition item(int kind, int code, int wanted) {
    const int have = kind == Prize::ITEM ? RoleData.itemCount(code) : 0;
    const bool met = kind != Prize::ITEM || have >= wanted;
    return {met,
            EquipUtil::getBagItemVo({Prize::ITEM, code, 1}).name +
                substitute("  <font color='{0}'>{1}/{2}</font><br>", {colourOf(met), std::min(have, wanted), wanted})};
}

// Takes a level or a yes/no flag alike, since it tests and prints merely whether the value is
// above zero, as 1 or 0.
Condition membership(std::string_view name, int level) {
    return {level > 0, filled("zhu_gong_QQ_" + std::string(name) + "_order", {colourOf(level > 0), int(level > 0)})};
}

Condition vip(int wanted) {
    const auto level = static_cast<int>(UserData.vipLv());
    return {level >= wanted,
            substitute("VIP<font color='{0}'>{1}</font>/{2}<br>",
                       {colourOf(level >= wanted), substitute(getString("zhu_gong_what_level"), {level}), wanted})};
}

// The first field picks the kind and the others are its parameters: "14,30" asks for level 30, and
// "16" takes a prize kind, a code and a count.
Condition judge(const RoleXingXiangVo& form, std::vector<std::string> fields) {
    // Pads short entries with empty strings, so that the fields up to index 3 can be read.
    fields.resize(4);
    const int first = toInt(fields[1]);
    // For the memberships of kinds 17 and 19, "1" asks for the plain one and any other text for
    // the super one.
    const bool isPlain = fields[1] == "1";
    switch (toInt(fields[0])) {
        case 1:
            return amount("zhu_gong_yinLiang", UserData.silver, fields[1]);
        case 3:
            return amount("zhu_gong_gongXun", UserData.exploit, fields[1]);
        case 14: {
            const auto level = static_cast<int>(UserData.level);
            return {level >= first, filled("zhu_gong_level", {colourOf(level >= first), level, first})};
        }
        case 15:
            return wave(first);
        case 16:
            return item(first, toInt(fields[2]), toInt(fields[3]));
        case 17:
            return isPlain ? membership("yellow", UserData.yellowLv)
                           : membership("superYellow", UserData.isSuperYellow);
        case 18:
            return vip(first);
        case 19:
            return isPlain ? membership("blue", UserData.blueLv) : membership("superBlue", UserData.isSuperBlue);
        case 20:  // opened by the server, as the rest
            // The field is joined on as text, so "20,3" shows mswar_xing_xiang_state3.
            return {false, getString("mswar_xing_xiang_state" + fields[1])};
        case 21:
            return {RoleData.roleId >= first, substitute(getString("mswar_xing_xiang_state5"),
                                                         {coloured(first, getString("heroNatural_" + fields[1]))})};
        // These kinds are never met here, which makes canOpenXingXiang false for a form that has
        // one; the form's own description explains it.
        case 22:
        case 23:
        case 24:
            return {false, form.des.empty() ? "" : form.des + "<br>"};
        default:
            return {};
    }
}

std::vector<Condition> conditions(const RoleXingXiangVo& form) {
    std::vector<Condition> all;
    for (const auto& one : splitText(form.openCondition, "|")) all.push_back(judge(form, splitText(one, ",")));
    return all;
}

std::string formName(const RoleXingXiangVo& form) {
    return substitute(getString("zhu_gong_profession_name"), {tip::LABEL, form.name});
}

}  // namespace

// All conditions must hold together; an empty list counts as open.
bool HeroUtil::canOpenXingXiang(const RoleXingXiangVo& form) {
    return std::ranges::all_of(conditions(form), &Condition::met);
}

std::string HeroUtil::getOpenFigureCondition(const RoleXingXiangVo& form) {
    std::string text =
        formName(form) + StringUtil::setColor(getString("zhu_gong_open_state") + "：", tip::LABEL) + "<br>";
    for (const auto& condition : conditions(form)) text += condition.line;
    return text;
}

std::string HeroUtil::getZhuGongXingXiangTips(const RoleXingXiangVo& form) {
    return getZhuGongXingXiangTipsforChange(form) + (form.hasOpened ? "" : getString("zhu_gong_click_check"));
}
std::string HeroUtil::getZhuGongXingXiangTipsforChange(const RoleXingXiangVo& form) {
    return formName(form) + substitute(getString("zhu_gong_profession_special"), {tip::LABEL, form.buffDes});
}

std::string HeroUtil::getHeroSkillTips(int skillId, bool isAoYi) {
    const auto* skill = RoleData.getRoleTowerVo(skillId, isAoYi);
    if (!skill) return "";
    const double lord = UserData.roleVo ? UserData.roleVo->attackTotal() : 0;
    // Multiplied as doubles, so that large attacks don't overflow an int before the division: 200
    // * 3 * 5000 / 10,000 is 300. Without a roleVo the lord's attack is 0, and so is the harm.
    const int harm = toInt(double(skill->attackTotal()) * skill->attackNum * lord / 10'000);
    return filled("zhu_gong_skill_name", {tip::LABEL, skill->name}) + filled("zhu_gong_hurt", {tip::LABEL, harm}) +
           substitute(getString("zhu_gong_effect"), {tip::LABEL, skill->des});
}

// The list holds copies; changing them leaves RoleData as it was.
std::vector<RoleTowerVo> HeroUtil::getOpenedSkillList(bool isAoYi) {
    std::vector<RoleTowerVo> open;
    for (const auto& skill : isAoYi ? RoleData.towerAoYiData() : RoleData.towerNormalData())
        if (skill.isOpen()) open.push_back(skill);
    return open;
}

int HeroUtil::getWuXingBuffNum(int element) {
    const auto known = RoleData.wuXing.find(element);
    return known == RoleData.wuXing.end() ? 0 : wuXingBuffNum(element, known->second.lv);
}

// A level without a row gives 1, not 0.
int HeroUtil::getWuXingExp(int level) {
    const auto* row = pveBuffData().find(level);
    return row ? row->exp : 1;
}
// At level 5 this reads row 6, or row 5 again if the table has no row 6.
int HeroUtil::getWuXingExpTotal(int level) { return getWuXingExp(pveBuffData().has(level + 1) ? level + 1 : level); }

std::string HeroUtil::getWuXingMaterialTips(int element, const Value& have, const Value& need) {
    constexpr std::array<std::string_view, 5> names{"jin", "mu", "shui", "huo", "tu"};
    // Relies on the element codes running on from WU_XING_JIN in the order of names; a code
    // outside these five gives an empty text.
    const int place = element - ConstantType.WU_XING_JIN;
    if (place < 0 || place >= int(names.size())) return "";
    return substitute(getString("wuXing_level_" + std::string(names[size_t(place)])),
                      {tip::LABEL, have, tip::LABEL, need});
}
