/*
 * Applies the server's answers about work on equipment to the pieces held by the client. Handlers
 * that alter a piece go through change, which finds it by id, edits it and then announces it;
 * pieces used up go through drop, before the piece they were spent on is altered. The ids of
 * locked pieces are kept apart in LockedEquip, which has no value until takeLocks fills it.
 */
#include "net/message/equipWork.h"

#include "globals/lockedEquip.h"
#include "net/message/bag.h"
#include "net/reply.h"
#include "ui/common/rewards.h"
#include "util/equipChanged.h"
#include "util/equipUtil.h"

namespace {

// An id that is not held is passed over: how is not called and nothing is announced. how runs
// before equipChanged, so that listeners see the new values.
template <class Change>
void change(const Long& id, Change how) {
    const EquipRef piece = EquipUtil::getEquipByID(id);
    if (!piece) return;
    how(*piece);
    equipChanged(*piece);
}
// The new code goes to getItem instead of being written on the piece. Going through change keeps
// an id that is not held from reaching getItem, and announces the piece afterwards.
void recode(const Long& id, int code) {
    change(id, [&](EquipVo&) { EquipUtil::getItem(id, code); });
}
void drop(const std::vector<Long>& ids) {
    for (const Long& id : ids) EquipUtil::dropItem(id);
}

void sell(const GC_Sell_BagMessage& sale) {
    // A piece goes only when nothing of it is left; with left at 1 it stays. Other item types are
    // not handled here.
    if (sale.itemType == BagItemType::EQUIPMENT && !sale.left) EquipUtil::dropItem(sale.id);
}
const OnReply<&sell> onSold;

void strengthen(const GC_Equip_Update_OperatorMessage& result) {
    // A stopCode other than zero leaves the level as it was.
    if (!result.stopCode) change(result.id, [&](EquipVo& piece) { piece.level = result.level; });
}
const OnReply<&strengthen> onStrengthened;

template <class Reply>
void demote(const Reply& result) {
    // The value is the new level itself, not a step down: 3 leaves the piece at level 3.
    change(result.id, [&](EquipVo& piece) { piece.level = result.value; });
}
const OnReply<&demote<GC_Equip_Demotion_OperatorMessage>> onDemoted;
const OnReply<&demote<GC_Demote_lowestMessage>> onDemotedWholly;

void synthesise(const GC_GodEquip_SynthesisMessage& result) {
    drop(result.used);
    recode(result.id, result.code);
}
const OnReply<&synthesise> onSynthesised;

template <class Reply>
void giveUp(const Reply& result) {
    drop(result.gone);
    showRewards(result.gained);
}
const OnReply<&giveUp<GC_SPLIT_GOD_EQUIPMessage>> onBrokenUp;
const OnReply<&giveUp<GC_SPLIT_COMMON_EQUIPMessage>> onMelted;
const OnReply<&giveUp<GC_ONEKEY_SPLIT_EQUIPMessage>> onAllMelted;

// The new set replaces the former one whole. An empty list still makes a set, and from then on
// lock can work.
void takeLocks(const GC_CHECK_LOCK_EQUIPMessage& locked) { LockedEquip.emplace(locked.ids.begin(), locked.ids.end()); }
const OnReply<&takeLocks> onLocks;

void lock(const GC_CHANGE_STATUS_EQUIPMessage& piece) {
    // Before the full list has come there is nothing to amend, and a set begun here with one id
    // would pass for the whole list.
    if (!LockedEquip) return;
    // Erased in either case, then put back if value is set; so zero unlocks, and a repeated answer
    // changes nothing.
    LockedEquip->erase(piece.id);
    if (piece.value) LockedEquip->insert(piece.id);
}
const OnReply<&lock> onLocked;

void offer(const GC_JILIAN_STARTMessage& result) {
    drop(result.used);
    change(result.id, [&](EquipVo& piece) { piece.offerLv = result.level; });
}
const OnReply<&offer> onOffered;

void takeBack(const GC_BACK_JILIAN_EQUIPMessage& result) {
    change(result.id, [](EquipVo& piece) { piece.offerLv = 0; });
    showRewards(result.things);
}
const OnReply<&takeBack> onTakenBack;

void improve(const GC_GetEquip_ImproveMessage& result) { recode(result.id, result.value); }
const OnReply<&improve> onImproved;

// The spent pieces are read from the request, not from the reply.
void forge(const GC_HolyWeapons_RemoldingMessage&, const CG_HolyWeapons_RemoldingMessage& asked) { drop(asked.used); }
const OnReply<&forge> onForged;

template <class Reply>
void rank(const Reply& result) {
    // Reply types without a used member compile without this step.
    if constexpr (requires { result.used; }) drop(result.used);
    // The level is read into what getItem returns for the new code, so the code has to come first.
    change(result.id, [&](EquipVo&) { EquipUtil::getItem(result.id, result.code)->readLevel(result.level); });
}
const OnReply<&rank<GC_HolyWeapons_ForgingMessage>> onRankedUp;
const OnReply<&rank<GC_HolyWeapons_ForgingDownMessage>> onRankedDown;
const OnReply<&rank<GC_HolyWeapons_ElevationMessage>> onElevated;

}  // namespace
