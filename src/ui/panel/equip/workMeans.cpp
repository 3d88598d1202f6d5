#include "ui/panel/equip/workMeans.h"

#include "base/lang.h"
#include "manager/link/linkWorld.h"
#include "ui/common/autoTip.h"
#include "util/equipPool.h"

std::vector<WorkMaterial> withHeld(const std::vector<Prize>& needs, const std::vector<Prize>& held) {
    std::vector<WorkMaterial> materials;
    for (const Prize& need : needs) {
        const auto own = std::ranges::find_if(
            held, [&](const Prize& one) { return one.itemType == need.itemType && one.itemId == need.itemId; });
        materials.push_back({need, own == held.end() ? 0 : own->itemNum});
    }
    return materials;
}

std::vector<Long> spareFor(const EquipVo& subject, int code, int count) {
    std::vector<Long> ids;
    for (const EquipRef& piece : EquipUtil::getSpareEquip(code))
        if (int(ids.size()) < count && piece->id != subject.id && !piece->starLevel && !piece->offerLv)
            ids.push_back(piece->id);
    return ids;
}

WorkMaterial spareMaterial(const EquipVo& subject, int code, int count) {
    return {{count ? Prize::EQUIPMENT : 0, code, count}, int64_t(spareFor(subject, code, INT32_MAX).size())};
}

GrowthLine stepLine(std::string_view label, const Value& now, const Value& next) {
    return {std::string(label), now.text + " → " + next.text};
}

std::vector<GrowthLine> nextPieceLines(const EquipVo& piece, const EquipVo& next) {
    const Attributes then = equipFigures(*next.tempData, {piece.level, piece.starLevel});
    return {stepLine(getString("attack"), piece.figures.attackDisplay(), then.attackDisplay()),
            stepLine(getString("blood"), piece.figures.hpDisplay(), then.hpDisplay())};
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
