/*
 * Builds a row of clickable animated icons out of symbol, action and opening condition, with
 * ready-made entries for four common links. The constructor makes and centres the icons, then lets
 * update() decide which are visible. Icons and entries share their indices.
 */
#include "ui/kit/iconRow.h"

#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/link/heroes.h"
#include "manager/link/lord.h"
#include "ui/face/clipIcon.h"

RowIcon RowIcon::lord() {
    // Open while the feature's global switch is off, or once the player's highest wave reaches the
    // threshold.
    return {{"FaceZhuGong", "iconMovie"},
            [] { LinkManager::toZhuGong(); },
            [] { return !GlobalVarData.zhuGongOpen || UserData.maxWaveId >= ConstantType.zhuGongOpenWave(); }};
}
RowIcon RowIcon::heroes() {
    return {{"FaceHeroIcon", "iconMovie"}, [] { LinkManager::getHeroList(); }};
}
RowIcon RowIcon::lineUp() {
    return {{"ArenaFightIcon", "arenaIcon"}, [] { LinkManager::toHeroPvpSelectPanel(); }};
}
RowIcon RowIcon::banners() {
    return {{"VexilIcon", "arenaIcon"}, [] { LinkManager::toVexilPanel(); }};
}

IconRow::IconRow(std::vector<RowIcon> row, double step) : _row(std::move(row)) {
    for (const RowIcon& entry : _row) {
        const auto icon = clipIcon(entry.symbol, entry.action);
        const Box drawn = icon->content();  // the packages do not agree on where an icon has its origin
        constexpr Point MIDDLE{30, 30};
        // Subtracting the middle of the drawn box centres icon i on x = 30 + i * step, y = 30;
        // with a step of 90 the third is centred on x = 210. The size is read before the push, so
        // the first gets 0.
        icons.push_back(
            put(icon,
                Point{double(icons.size()) * step - drawn.x - drawn.width / 2, -drawn.y - drawn.height / 2} + MIDDLE));
    }
    update();
}

void IconRow::update() {
    // An entry without a condition is open. A hidden icon keeps its place, so the others do not
    // move.
    for (size_t i = 0; i < _row.size(); ++i) icons[i]->visible = !_row[i].isOpen || _row[i].isOpen();
}
