/*
 * Filters the player's equipment into the lists that screens and hero bonds need. The queries read
 * shared state in UserData: the pool of held pieces and the slots of each hero. They hand back
 * references to the held objects, not copies, so a change made through a result shows wherever
 * that piece is in use. The list of all bond candidates also contains pieces made on the spot,
 * which never enter the pool.
 */
#include "util/equipPool.h"

#include "base/number.h"
#include "data/gearPosition.h"
#include "data/suit.h"
#include "globals/constantType.h"
#include "globals/lockedEquip.h"
#include "globals/userData.h"
#include "util/equipUtil.h"

namespace {

constexpr int SHOWN_TYPE = 1, OFFERED_FROM_STAR = 10;

}  // namespace

bool EquipUtil::suits(EquipUse use, const EquipVo& equip) {
    if (equip.tempData->type != SHOWN_TYPE || equip.place == ConstantType.EQUIP_TEMP_BAG) return false;
    const bool isJewel = equip.position == GearPosition::ORNAMENT;
    switch (use) {
        case EquipUse::putOn:
            return equip.place == ConstantType.EQUIP_PLACE_BEIBAO;
        case EquipUse::strengthen:
            return !isJewel;
        case EquipUse::offer:
            return !isJewel && equip.tempData->godType == 1 && equip.starLevel >= OFFERED_FROM_STAR;
        default:
            return isJewel;
    }
}

// Keeps the order of the reply. An id that the pool does not hold is skipped, so the pieces must
// have been entered into the pool before this is called.
std::vector<EquipRef> EquipUtil::listedFor(EquipUse use, const GC_Send_Bag_ListMessage& list) {
    std::vector<EquipRef> fitting;
    for (const auto& bean : list.dataProvider)
        if (const EquipRef equip = getEquipByID(bean.id); equip && suits(use, *equip)) fitting.push_back(equip);
    return fitting;
}

std::vector<EquipRef> EquipUtil::getCodeEquipFormPool(int code) {
    std::vector<EquipRef> held;
    for (const EquipRef& equip : UserData.equip)
        if (equip->codeId == code) held.push_back(equip);
    return held;
}

std::vector<EquipRef> EquipUtil::getSpareEquip(int code) {
    auto spare = getCodeEquipFormPool(code);
    std::erase_if(spare, [](const EquipRef& piece) {
        const bool isLocked = LockedEquip && LockedEquip->contains(piece->id);
        return piece->place != ConstantType.EQUIP_PLACE_BEIBAO || isLocked;
    });
    // The tuple compares refining first, then stars, then level: a piece with 0, 2, 50 comes
    // before one with 1, 0, 1. Equal pieces keep their order from the pool.
    std::ranges::stable_sort(spare, {}, [](const EquipRef& piece) {
        return std::tuple(piece->jingLianTime, piece->starLevel, piece->level);
    });
    return spare;
}

EquipRef EquipUtil::getCodeEquipOnHeroFromPool(int code, const Long& heroId) {
    const auto worn = UserData.equipOnHero.find(heroId);
    if (worn == UserData.equipOnHero.end()) return nullptr;
    // An empty slot holds null, so the reference is tested before its code is read.
    for (const EquipRef& equip : worn->second)
        if (equip && equip->codeId == code) return equip;
    return nullptr;
}

std::vector<EquipRef> EquipUtil::getHeroComboSuitEquipList(const HeroVo& hero) {
    std::vector<EquipRef> named;
    // The check for the id keeps getItem from making a piece. What is left for getItem is to
    // switch a held piece to the named code if it differs.
    for (const auto& [id, code] : hero.comboSuitData.comboSuitEquipList)
        if (getEquipByID(id)) named.push_back(getItem(id, code));
    return named;
}

std::vector<EquipRef> EquipUtil::getHeroComboSuitAllEquipList(const HeroVo& hero) {
    std::vector<EquipRef> all;
    for (const auto& bond : hero.comboSuit()) {
        const auto* row = comboSuitData().find(bond.id);
        if (!row || row->type != Prize::EQUIPMENT) continue;
        for (const auto& group : row->items)
            for (const auto& code : group) {
                const auto held = getCodeEquipFormPool(toInt(code));
                all.insert(all.end(), held.begin(), held.end());
                if (held.empty()) all.push_back(std::make_shared<EquipVo>(toInt(code)));
            }
    }
    return all;
}
