/*
 * Turns a skill's id into a picture and a tooltip. update() chooses a lookup by kind, and each
 * lookup returns a Face, or nothing when the id is unknown. Nothing clears the item, so skillID()
 * tells afterwards whether the skill was found.
 */
#include "ui/panel/common/skillItem.h"

#include "com/zolt/resource/expectedSize.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/artifact.h"
#include "data/pvpSkill.h"
#include "data/spiritEquip.h"
#include "util/skillUtil.h"
#include "util/tipHtml.h"

namespace {

struct Face {
    std::string url, tip;
};

std::optional<Face> battleFace(int id, double attack) {
    auto skill = SkillUtil::createSkillData(id);
    if (!skill) return {};
    // baseAttack is a factor: 1.5 with an attack of 200 gives 300. It is stored before harmTotal()
    // is asked, and the tip names the harm only if that is above 0.
    skill->attack = skill->baseAttack * attack;
    const std::string harm = skill->harmTotal() > 0 ? tip::line("hurt", skill->harmTotal()) : "";
    return Face{ResourcePath.getSkillUrl(skill->imgKey), tip::described(skill->name, skill->des) + harm};
}

std::optional<Face> pvpFace(int id) {
    const auto* const skill = skillPvpData().find(id);
    if (!skill) return {};
    return Face{ResourcePath.getSkillPvpUrl(skill->imgKey), tip::described(skill->name, skill->des)};
}

std::optional<Face> spiritFace(int id) {
    const auto* const skill = spiequipData().find(id);
    // An id that this table lacks is tried as a PvP skill, so the lookup fails only if both lack
    // it.
    if (!skill) return pvpFace(id);
    const auto* const effect = artifactAttrData().find(skill->effectID);
    // Without an effect row the picture still shows, with an empty tip.
    return Face{ResourcePath.getSkillUrl(skill->icon), effect ? tip::described(effect->name, effect->desc) : ""};
}

}  // namespace

SkillItem::SkillItem() {
    expectSize("common_skillBg", SIZE, SIZE);
    _bg = picture("common_skillBg");
    addChild(_img);
    // 64 - 8 = 56, which leaves a margin of (64 - 56) / 2 = 4 on each side.
    imageSize(SIZE - 8);
    mouseChildren = false;
}

void SkillItem::update(int skillId, int kind, double attack) {
    // Any kind other than battle and spirit ends in pvpFace(), so pvp and secondPvp share one
    // table.
    const auto face = kind == battle   ? battleFace(skillId, attack)
                      : kind == spirit ? spiritFace(skillId)
                                       : pvpFace(skillId);
    if (!face) return clear();
    _skillId = skillId;
    _img->load(face->url);
    tooltip(*this, face->tip, 180);
}

void SkillItem::clear() {
    _skillId = 0;
    _img->clear();
    tooltip(*this, "");
}

void SkillItem::imageSize(double size) {
    _img->width(size);
    _img->height(size);
    _img->moveTo({(SIZE - size) / 2, (SIZE - size) / 2});
}
