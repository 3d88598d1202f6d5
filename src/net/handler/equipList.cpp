/*
 * Brings the equipment in line with the server, from whole lists and from single pieces put on or
 * taken off. Single changes go through Outfits, which carries them out at once and can repeat
 * them. A list first drops what is gone, then takes its pieces and jewels, and then has Outfits
 * redo what was changed after it was asked for. EquipNews likewise shields single pieces from
 * older lists.
 */
#include "net/message/equipList.h"

#include "data/equip.h"
#include "data/roleEquip.h"
#include "globals/constantType.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/heroGrowth.h"
#include "net/reply.h"
#include "ui/scene/sceneType.h"
#include "util/equipChanged.h"
#include "util/equipUtil.h"
#include "util/gone.h"
#include "util/heldWhenAsked.h"
#include "util/heroUtil.h"
#include "util/outfits.h"
#include "util/sectionMissions.h"

namespace {

void putOn(const GC_Equip_OnMessage& gear) {
    // Copies the message and looks the piece up by id inside, because the change may run again
    // after a list has been taken, or when the piece is gone.
    Outfits.make([=] {
        const EquipRef piece = EquipUtil::getEquipByID(gear.equipId);
        if (!piece) return;
        std::vector<EquipRef> free{piece};
        EquipUtil::equipOffHandle(piece->heroId, gear.equipId, free);  // he may have given it to two heroes
        EquipUtil::equipOnHandle(gear.heroId, gear.equipId, free, gear.place);
    });
}
const OnReply<&putOn> onPutOn;

void takeOff(const GC_Equip_OffMessage& gear) {
    Outfits.make([=] {
        std::vector<EquipRef> free;
        EquipUtil::equipOffHandle(gear.heroId, gear.equipId, free);
    });
}
const OnReply<&takeOff> onTakenOff;

// Empties the slot instead of erasing it, so the hero's other pieces keep their positions.
void leaveSlot(const EquipRef& equip) {
    const auto worn = UserData.equipOnHero.find(equip->heroId);
    if (worn != UserData.equipOnHero.end()) std::ranges::replace(worn->second, equip, EquipRef());
}

// Each star of the lord's gear has a code of its own, and its recasting stands where others have their offerings.
void takeOfLord(const EquipItemBean& bean) {
    // After a change of star the same id comes with another code; the piece with the old code must
    // not stay worn beside the new one.
    for (EquipRef& worn : RoleData.equipOnRole)
        if (worn && worn->id == bean.id && worn->codeId != bean.code) worn = {};
    const EquipRef piece = EquipUtil::getZhuGongEquip(bean.id, bean.code);
    piece->readLevel(bean.lv);
    // Has to follow readLevel, which is where the value to be moved comes from.
    piece->recastLevel = std::exchange(piece->offerLv, 0);
    piece->place = bean.place;
    piece->invalidateAttack();
}

void place(const EquipRef& equip, const EquipItemBean& bean, int position) {
    const bool inBag = bean.place == ConstantType.EQUIP_PLACE_BEIBAO || bean.place == ConstantType.EQUIP_TEMP_BAG;
    if (inBag || !bean.heroId.isZero()) {
        // Must come before heroId is overwritten, since the old wearer is found through it.
        leaveSlot(equip);
        equip->heroId = bean.heroId;
        equip->heroHtmlName.clear();  // the next one's name comes with his bonuses
    }
    equip->place = bean.place;
    equip->position = position;
    if (!bean.heroId.isZero()) EquipUtil::addEquipOn(equip);
    // Positions count from 1, so position 3 fills index 2. The check keeps out 0, which would wrap
    // around, and anything beyond the last slot.
    if (bean.place == ConstantType.EQUIP_PLACE_ZHUGONG && position >= 1 && position <= int(RoleData.equipOnRole.size()))
        RoleData.equipOnRole[size_t(position - 1)] = equip;
}

void take(const EquipItemBean& bean) {
    // The list may be older than what the player did since: a piece that is gone would come back,
    // and a changed one would fall back to its former state.
    if (shell<Gone>().equipment.has(bean.id) || EquipNews[bean.id].isNews()) return;
    if (bean.place == ConstantType.EQUIP_PLACE_ZHUGONG && roleEquipData().has(bean.code)) return takeOfLord(bean);
    const auto* row = wornTemplate(bean.code);
    if (!row) return;
    const EquipRef equip = EquipUtil::getItem(bean.id, bean.code);
    place(equip, bean, EquipUtil::positionAt(bean.place, *row));
    equip->readLevel(bean.lv);
    equip->time = static_cast<uint32_t>(bean.time);
    equip->jingLianTime = bean.jingLianTimes;
    equip->invalidateAttack();
}

void take(const JewelryStateBean& bean) {
    const EquipRef jewel = EquipUtil::getEquipByID(bean.id);
    if (!jewel || EquipNews[bean.id].isNews()) return;
    jewel->isActive = bean.state != 0;
    jewel->activeList = {};
    // Clearing first leaves no old entry behind a shorter list, and a longer one is cut to the
    // room there is.
    std::copy_n(bean.posList.begin(), std::min(bean.posList.size(), jewel->activeList.size()),
                jewel->activeList.begin());
}

// Compares with what was held when the list was asked for, not with what is held now. If 7 and 8
// were held and only 7 is listed, 8 goes; a 9 gained since then stays.
void dropMissing(const GC_Send_Bag_ListMessage& list, const EquipmentAsked& asked) {
    for (const Long& id : asked.held)
        if (!std::ranges::count(list.dataProvider, id, &EquipItemBean::id)) EquipUtil::dropItem(id);
}

void takeEquipment(const GC_Send_Bag_ListMessage& list, const EquipmentAsked& asked) {
    dropMissing(list, asked);
    for (const auto& bean : list.dataProvider) take(bean);
    // Jewels come second because their state is put on a piece that must already be known; one
    // that isn't found is skipped.
    for (const auto& bean : list.jewelryList) take(bean);
    Outfits.redo();
    // The bonuses are dropped only after the redo, when the outfits stand as they will stay.
    HeroUtil::invalidateEquipAppend();
    HeroUtil::invalidateRoleEquipAppend();
    if (list.currentPage == 1 && SceneType.curType != SceneType.LEGEND_MAIN_SCENE) refreshCompleteMission();
}
const OnReply<&takeEquipment> onEquipment;

}  // namespace
