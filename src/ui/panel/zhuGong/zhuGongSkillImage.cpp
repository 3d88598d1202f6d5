/*
 * Draws one skill slot from two stacked pictures: a symbol for normal and special skills and
 * signs, and a loaded image for skills against players. Each setter goes through showSymbol, which
 * clears the loaded image, so the two do not show together. The setters also record the id that
 * currentSkillId gives to the panels.
 */
#include "ui/panel/zhuGong/zhuGongSkillImage.h"

#include "base/lang.h"
#include "com/zolt/resource/expectedSize.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/pvpSkill.h"
#include "globals/roleData.h"
#include "util/colorUtil.h"
#include "util/lordForms.h"
#include "util/stringUtil.h"
#include "util/tipHtml.h"

namespace {
constexpr double ICON = 56, TIP_WIDTH = 150;
}

ZhuGongSkillImage::ZhuGongSkillImage(Call click) {
    picture("common_skillBg", {}, {64, 64});
    _icon = picture("", {4, 4});
    _pvpIcon = put(make<SWFLoader>(), {4, 4});
    _pvpIcon->resize(ICON, ICON);
    _ring = picture("role_skillSelected", {}, {64, 64});
    _ring->visible = false;
    mouseChildren = false;
    handCursor = bool(click);
    // hasOpened is read at the moment of the click, so its owner can lock or open the slot later.
    onClick([this, click = std::move(click)] {
        if (click && hasOpened) click();
    });
}

void ZhuGongSkillImage::showSymbol(std::string_view symbol) {
    if (!symbol.empty()) expectSize(symbol, ICON, ICON);
    _icon->show(symbol);
    _pvpIcon->clear();
}

bool ZhuGongSkillImage::setImage(int skillId, bool isAoYi) {
    const auto* skill = RoleData.getRoleTowerVo(skillId, isAoYi);
    if (!skill) return false;
    _skillId = skillId;
    showSymbol(skill->flag() + "_" + Value(skill->bodyKey).text);
    tooltip(*this, HeroUtil::getHeroSkillTips(skillId, isAoYi), TIP_WIDTH);
    return true;
}

// showSymbol must come before load, as it clears the loader. An unknown id changes nothing.
void ZhuGongSkillImage::setPvpSkillImage(int skillId) {
    const auto* skill = skillPvpData().find(skillId);
    if (!skill) return;
    _skillId = skillId;
    showSymbol("");
    _pvpIcon->load(ResourcePath.getSkillPvpUrl(skill->imgKey));
    tooltip(*this,
            substitute(getString("zhu_gong_skill_name"), {tip::LABEL, skill->name}) + "<br>" +
                substitute(getString("zhu_gong_effect"), {tip::LABEL, skill->des}),
            TIP_WIDTH);
}

// A sign stands for no skill, so the id goes back to 0.
void ZhuGongSkillImage::setSign(std::string_view sign, std::string_view tip) {
    _skillId = 0;
    showSymbol(sign);
    tooltip(*this, tip, TIP_WIDTH);
}

void ZhuGongSkillImage::grey(bool on) { ColorUtil::greyIf(on, *this); }
