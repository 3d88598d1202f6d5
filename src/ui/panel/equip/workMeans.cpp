/*
 * Works out what the equipment benches have in common: how much of each needed material is held,
 * which spare pieces may be used up, and how a change reads as text. The same choice of spareFor
 * serves both to count pieces for display and, through idsOf, to name them in a request. The last
 * two functions turn the outcome of a strengthening into a message.
 */
#include "ui/panel/equip/workMeans.h"

#include "base/lang.h"
#include "globals/lockedEquip.h"
#include "manager/link/linkWorld.h"
#include "ui/common/autoTip.h"
#include "ui/panel/common/prizeItem.h"
#include "util/constUtil.h"
#include "util/equipPool.h"

std::vector<WorkMaterial> withHeld(const std::vector<Prize>& needs, const std::vector<Prize>& held) {
    std::vector<WorkMaterial> materials;
    for (const Prize& need : needs) {
        // Type and id must both match. Something needed but not held at all is still listed, with
        // 0.
        const auto own = std::ranges::find_if(
            held, [&](const Prize& one) { return one.itemType == need.itemType && one.itemId == need.itemId; });
        materials.push_back({need, own == held.end() ? 0 : own->itemNum});
    }
    return materials;
}

std::vector<EquipRef> spareFor(const EquipVo& subject, int code, int count) {
    std::vector<EquipRef> spare;
    // Without the lock list no piece is given out as spare, so callers get an empty list.
    if (!LockedEquip) return spare;
    for (const EquipRef& piece : EquipUtil::getSpareEquip(code))
        if (int(spare.size()) < count && piece->id != subject.id && !piece->starLevel && !piece->offerLv)
            spare.push_back(piece);
    return spare;
}
std::vector<Long> idsOf(const std::vector<EquipRef>& pieces) {
    std::vector<Long> ids;
    for (const EquipRef& piece : pieces) ids.push_back(piece->id);
    return ids;
}

std::string trainedLoss(std::string_view kind, const std::vector<EquipRef>& used) {
    constexpr size_t MOST_NAMED = 8;
    std::vector<std::string> trained;
    for (const EquipRef& piece : used)
        if (piece->level > 1 || piece->starLevel || piece->jingLianTime)
            trained.push_back(coloured(piece->trait, piece->name) + " " +
                              PrizeItem::levelText(piece->level, piece->starLevel));
    if (trained.empty()) return "";
    // Twelve trained pieces read as eight names and an ellipsis, which keeps the question short.
    if (trained.size() > MOST_NAMED) {
        trained.resize(MOST_NAMED);
        trained.emplace_back("…");
    }
    return substitute("{0} sẽ mất vĩnh viễn: {1}. Vẫn dùng?", {kind, StringUtil::join(trained, ", ")});
}

WorkMaterial spareMaterial(const EquipVo& subject, int code, int count) {
    // INT32_MAX lifts the limit, so the held number tells all the spare pieces, not just up to
    // count. If count is 0, the type is 0 too.
    return {{count ? Prize::EQUIPMENT : 0, code, count}, int64_t(spareFor(subject, code, INT32_MAX).size())};
}

GrowthLine stepLine(std::string_view label, const Value& now, const Value& next) {
    return {std::string(label), now.text + " → " + next.text};
}

std::vector<GrowthLine> nextPieceLines(const EquipVo& piece, EquipVo next) {
    next.level = piece.level;
    next.starLevel = piece.starLevel;
    // The attack must be worked out again, since level and stars have just changed.
    next.invalidateAttack();
    return EquipUtil::getChange(piece.figures, next.figures);
}

std::string_view stopKey(int stopCode) {
    return stopCode == 1   ? "oneK_notEnough2"
           : stopCode == 2 ? "oneK_notEnough3"
           : stopCode == 3 ? "oneK_notEnough1"
                           : "oneK_beyond";
}

void tellStrengthening(int stopCode, bool success) {
    if (isOpen(ONE_KEY_PANEL)) return;  // its log tells
    AutoTip::addItem(stopCode  ? getString(stopKey(stopCode))
                     : success ? "Cường hóa thành công!"
                               : "Cường hóa thất bại");
}
