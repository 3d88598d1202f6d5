/*
 * Applies the answers about jewels: stars, grades, splitting, extraction and potentials. A changed
 * or new jewel goes through put, which overwrites the object already held, so that pointers to it
 * stay good, and then announces it. Jewels used up are dropped by id.
 */
#include "net/message/jewelry.h"

#include "net/message/polySoul.h"
#include "net/reply.h"
#include "ui/common/autoTip.h"
#include "ui/common/rewards.h"
#include "util/equipChanged.h"
#include "util/equipUtil.h"
#include "util/purse.h"

namespace {

// One object stands for a jewel through all its grades, so that whoever wears or lists it follows.
void put(const JewelBean& bean, const Long& formerId) {
    // The former id finds the object even when the server has given the jewel a new one. If it is
    // not held, getItem supplies one under the new id.
    EquipRef jewel = EquipUtil::getEquipByID(formerId);
    if (!jewel) jewel = EquipUtil::getItem(bean.id, bean.code);
    if (!jewel) return;
    // Built afresh from the code, so that nothing of the former grade stays behind, and moved over
    // the old object at the end.
    EquipVo now(bean.code);
    now.id = bean.id;
    now.place = bean.place;
    now.position = EquipUtil::positionAt(bean.place, *now.tempData);
    now.heroId = bean.heroId;
    // The bean does not carry the potentials, so they are copied from the old state before it is
    // overwritten.
    now.isActive = jewel->isActive;
    now.activeList = jewel->activeList;
    now.readLevel(bean.lv);
    *jewel = std::move(now);
    equipChanged(*jewel);
}

void takeStars(const GC_Jewelry_Star_UpMessage& done) {
    for (const Long& id : done.used) EquipUtil::dropItem(id);
    put(done.jewel, done.jewel.id);
}
const OnReply<&takeStars> onStars;

void takeGrade(const GC_Jewelry_Grade_UpMessage& done) {
    // The codes have to be compared before put, which overwrites this same object. An unchanged
    // code means that the attempt failed.
    const EquipRef before = EquipUtil::getEquipByID(done.oldId);
    AutoTip::addItem(before && before->codeId == done.jewel.code ? "Tiến bậc thất bại" : "Tiến bậc thành công");
    put(done.jewel, done.oldId);
}
const OnReply<&takeGrade> onGrade;

void takeSplit(const GC_Split_JewelryMessage& done) {
    // Changed and added jewels need no separate treatment: put makes those it does not find.
    for (const auto* beans : {&done.changed, &done.added})
        for (const auto& bean : *beans) put(bean, bean.id);
}
const OnReply<&takeSplit> onSplit;

void takeExtraction(const GC_Leach_JewelryMessage& done) {
    for (const Long& id : done.gone) EquipUtil::dropItem(id);
    showRewards(done.gained);
}
const OnReply<&takeExtraction> onExtraction;

void takePotentials(const GC_Jewelry_ActivationMessage& done) {
    const EquipRef jewel = EquipUtil::getEquipByID(done.id);
    if (!jewel) return;
    jewel->isActive = done.state != 0;
    // Emptied first, so that positions missing from the reply do not keep old values.
    jewel->activeList = {};
    for (const auto& [pos, value] : done.jewelryInfo)
        if (pos >= 1 && pos < int(jewel->activeList.size())) jewel->activeList[size_t(pos)] = value;
    equipChanged(*jewel);
}
const OnReply<&takePotentials> onPotentials;

// The pavilion has taken jewels back, and names only their kinds.
void giveBack(const GC_TreasurePavilion_Ornament_BackItemMessage&) { askWhatHeHas(); }
const OnReply<&giveBack> onGivenBack;

}  // namespace
