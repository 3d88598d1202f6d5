/*
 * Shows the present level of a hero's spirit equipment and the material that the next one takes.
 * update does all the drawing, both when openSpiritEquip opens the window and when the server
 * answers. The button only sends the request; the display changes when the reply arrives, and
 * replies about another hero are dropped.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/artifact.h"
#include "data/spiritEquip.h"
#include "net/message/spiritEquip.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/scene/artifact/artifactWindows.h"
#include "util/bagItem.h"

namespace {

// Raises the spirit equipment of a hero by one level.
class SpiEquipPanel final : public BasePanel {
public:
    SpiEquipPanel()
        : BasePanel({.panelId = 477,
                     .isMask = true,
                     .isPopType = true,
                     .size = {340, 350},
                     .picture = "spiequip_bg",
                     .title = "spiequip_title",
                     .close = {"button2_close"}}) {}

    // The hero is noted before anything can return early, so later requests and replies go by the
    // right one even if the skill has no row and the old picture stays.
    void update(Long heroId, int skillId, int held) {
        _heroId = heroId;
        _effect.end();
        const auto* const now = spiequipData().find(skillId);
        if (!now) return;
        // Levels follow one another by id: the next level of skill n is row n + 1, and a missing
        // row means that the last level is reached.
        const auto* const next = spiequipData().find(skillId + 1);
        const auto* const effect = artifactAttrData().find(now->effectID);
        _skill->load(ResourcePath.getSkillUrl(now->icon));
        _name->myHtmlText((effect ? effect->name : "") + " Lv." + std::to_string(now->level));
        _desc->myHtmlText(effect ? effect->desc : "");
        // At the last level the present row still supplies the name and picture of the material,
        // but the need is 0. Holding 3 of 5 gives "3 / 5" with the 3 marked as lacking; at the
        // last level the same 3 gives "3 / 0" unmarked.
        const BagItemVo material = EquipUtil::getBagItemVo((next ? next : now)->needItem);
        const int need = next ? material.num : 0;
        const std::string own = std::to_string(held);
        _material->show("Hero_" + std::to_string(material.codeId));
        _need->myHtmlText(substitute("{0} {1} / {2}", {material.name, held < need ? Ink::lacking(own) : own, need}));
    }
    void ask() override {
        // The id is zero until update has been given a hero, and until then there is nobody to ask
        // about.
        if (!_heroId.isZero()) send(CG_SPREQUP_INFOMessage{_heroId});
    }
    void told(const GC_SPREQUP_INFOMessage& spirit, const CG_SPREQUP_INFOMessage& asked) {
        if (asked.heroId == _heroId) update(_heroId, spirit.skillId, spirit.held);
    }
    void raised(const GC_SPREQUP_DOMessage& spirit, const CG_SPREQUP_DOMessage& asked) {
        if (asked.heroId != _heroId) return;
        // update ends any running effect, so it has to come before playOnce; the other way round
        // it would cut off the new effect at once.
        update(_heroId, spirit.skillId, spirit.held);
        playOnce(_effect, {"Therion_Upgrade", "TherionEffect"}, {.at = Point{170, 88}, .parent = this, .endEvent = ""});
    }
    void clear() override {
        _skill->clear();
        _effect.end();
    }

private:
    void initChildUI() override {
        _skill = put(make<SWFLoader>(), {141, 56});
        _skill->resize(58, 65);
        picture("spiequip_slotBG1", {137, 52}, {66, 73});
        _name = text({.at = {0, 134}, .width = 340, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _desc = text({.at = {36, 164}, .width = 268, .align = "center"});
        _material = picture("Hero_25000300", {70, 232}, {40, 40});
        _need = text({.at = {118, 242}, .size = 13});
        button({.at = {121, 292}, .word = "spiequip_txt1", .background = "button2_normalBtn"},
               [this] { send(CG_SPREQUP_DOMessage{_heroId}); });
    }

    Long _heroId;
    Life _effect;
    Ref<SWFLoader> _skill;
    Ref<Image> _material;
    Ref<GameTextField> _name, _desc, _need;
};
const PanelEntry<SpiEquipPanel> entry{"spiEquipPanel"};
const ReplyTo<&SpiEquipPanel::told> onTold;
const ReplyTo<&SpiEquipPanel::raised> onRaised;

}  // namespace

void openSpiritEquip(const Long& heroId, int skillId, int held) {
    openWith(&SpiEquipPanel::update, heroId, skillId, held);
}
