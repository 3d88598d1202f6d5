/*
 * Keeps the pool of held pieces and the slots of the heroes in step. A piece is one shared object:
 * UserData.equip lists it, and UserData.equipOnHero refers to the same object while it is worn, so
 * a change of wearer must alter the piece and the slot together. equipOnHandle and equipOffHandle
 * do that, move the piece out of or into the caller's free list, and then have the dependent hero
 * figures worked out anew through wearerChanged.
 */
#include "util/equipUtil.h"

#include <algorithm>

#include "data/gearPosition.h"
#include "globals/constantType.h"
#include "globals/roleData.h"
#include "util/gone.h"
#include "util/heroBonds.h"
#include "util/heroUtil.h"

namespace {

constexpr int SLOTS = 9;

auto byId(std::vector<EquipRef>& list, const Long& id) {
    return std::ranges::find(list, id, [](const EquipRef& item) { return item->id; });
}

// Positions count from 1 and slots from 0, so position 3 is index 2. Values outside the range land
// at its ends: 0 goes to the first slot, 12 to the ninth. The list grows as needed, which may move
// its slots, so do not keep the reference across another call for the same hero.
EquipRef& slotOf(UserDataState::Worn& worn, const EquipVo& item) {
    const size_t slot = std::clamp(item.position, 1, SLOTS) - 1;
    if (worn.size() <= slot) worn.resize(slot + 1);
    return worn[slot];
}

void loseWearer(EquipVo& item) {
    item.heroId = {};
    item.heroHtmlName.clear();
    item.place = ConstantType.EQUIP_PLACE_BEIBAO;
    item.updateSuitState();
    item.invalidateAttack();
}

// A piece in the universal slot carries that slot's position. Back in the bag it needs its
// template's position again, or it would be sorted under the wrong slot.
void comeOff(EquipVo& item) {
    item.position = item.tempData->position;
    loseWearer(item);
}

// Changes the piece in place because slots and lists refer to this very object. Its id, wearer,
// level and stars stay. The position is worked out from the current place, so a piece in the
// universal slot remains there under its new code.
void takeTemplate(EquipVo& item, int code) {
    const EquipVo other(code);
    item.codeId = code;
    item.tempData = other.tempData;
    item.trait = other.trait;
    item.sellPrice = other.sellPrice;
    item.name = other.name;
    item.des = other.des;
    item.imgKey = other.imgKey;
    item.equipType = other.equipType;
    item.step = other.step;
    item.position = EquipUtil::positionAt(item.place, *other.tempData);
    item.invalidateAttack();
}

void wearerChanged(const Long& heroId) {
    HeroUtil::invalidateComboSuitAppend(heroId);
    HeroUtil::invalidateEquipAppend();
}

}  // namespace

EquipRef EquipUtil::getItem(const Long& id, int code) {
    if (EquipRef held = getEquipByID(id); held || !code) {
        if (held && code && held->codeId != code) takeTemplate(*held, code);
        return held;
    }
    auto item = std::make_shared<EquipVo>(code);
    item->id = id;
    return UserData.equip.emplace_back(std::move(item));
}

EquipRef EquipUtil::getEquipByID(const Long& id) {
    const auto held = byId(UserData.equip, id);
    return held == UserData.equip.end() ? nullptr : *held;
}

EquipRef EquipUtil::getZhuGongEquip(const Long& id, int code) {
    for (const EquipRef& item : RoleData.equipOnRole)
        if (item && item->id == id) return item;
    auto item = std::make_shared<EquipVo>(code, true);
    item->id = id;
    // A new piece replaces whatever the slot held. The index can still be read from item here,
    // since std::move is a mere cast and the assignment empties item afterwards.
    return RoleData.equipOnRole[std::clamp(item->position, 1, SLOTS) - 1] = std::move(item);
}

void EquipUtil::dropItem(const Long& id) {
    // Noted before the lookup, so an id that is not held at present is also remembered as gone.
    shell<Gone>().equipment.add(id);
    const EquipRef item = getEquipByID(id);
    if (!item) return;
    std::vector<EquipRef> takenOff;
    equipOffHandle(item->heroId, id, takenOff);
    std::erase(UserData.equip, item);
}

int EquipUtil::positionAt(int place, const EquipTemplateData& row) {
    constexpr int IN_UNIVERSAL_SLOT = 5;
    return place == IN_UNIVERSAL_SLOT ? GearPosition::UNIVERSAL : row.position;
}

void EquipUtil::addEquipOn(const EquipRef& item) { slotOf(UserData.equipOnHero[item->heroId], *item) = item; }

void EquipUtil::equipOnHandle(const Long& heroId, const Long& equipId, std::vector<EquipRef>& free, int place) {
    const auto found = byId(free, equipId);
    if (found == free.end()) return;
    // Copied before the erase, which makes the iterator invalid and could otherwise destroy the
    // piece.
    const EquipRef item = *found;
    free.erase(found);
    item->place = place;
    item->position = positionAt(place, *item->tempData);
    item->heroId = heroId;

    // Must follow the change of position above, as slotOf picks the slot by it.
    EquipRef& slot = slotOf(UserData.equipOnHero[heroId], *item);
    if (slot) {
        comeOff(*slot);
        free.push_back(slot);
    }
    slot = item;
    wearerChanged(heroId);
}

void EquipUtil::equipOffHandle(const Long& heroId, const Long& equipId, std::vector<EquipRef>& free) {
    const auto worn = UserData.equipOnHero.find(heroId);
    if (worn == UserData.equipOnHero.end()) return;
    for (EquipRef& slot : worn->second) {
        if (!slot || slot->id != equipId) continue;
        comeOff(*slot);
        free.push_back(std::move(slot));
        // The slot is emptied, not removed: its index stands for a position, and removing it would
        // shift the pieces behind it.
        slot = nullptr;
    }
    wearerChanged(heroId);
}

void EquipUtil::allEquipOff(const Long& heroId) {
    const auto worn = UserData.equipOnHero.find(heroId);
    if (worn == UserData.equipOnHero.end()) return;
    for (const EquipRef& item : worn->second)
        if (item) loseWearer(*item);  // its slot is set when it is put on again
    UserData.equipOnHero.erase(worn);
}

bool EquipUtil::hadEquipOn(const Long& heroId) {
    const auto worn = UserData.equipOnHero.find(heroId);
    // A hero's entry can outlive the pieces, as equipOffHandle leaves empty slots behind. Finding
    // the entry is therefore not enough.
    return worn != UserData.equipOnHero.end() &&
           std::ranges::any_of(worn->second, [](const EquipRef& item) { return item != nullptr; });
}
