/*
 * Builds the controls that lie over the hidden pass: a row of four shortcut icons, the sweep
 * button and the fight button. Both buttons first ask price(), which yields nothing unless a
 * battle is possible and the player's level has a cost row. The scene reports the stars through
 * updataStarLv(), which opens or closes the sweep.
 */
#include "ui/scene/hidePass/hidePassFaceLayer.h"

#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "data/hiddenPass.h"
#include "globals/hidePassData.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "manager/link/campaign.h"
#include "manager/link/equipment.h"
#include "manager/link/heroes.h"
#include "net/message/hidePass.h"
#include "net/serviceManager.h"
#include "ui/face/clipIcon.h"
#include "ui/kit/ask.h"
#include "ui/scene/battle/battleStart.h"
#include "ui/scene/battle/fieldScene.h"
#include "util/bagItem.h"
#include "util/stringUtil.h"

namespace {

constexpr struct {
    std::string_view clip;
    void (*go)();
} ICONS[]{{"FaceHeroIcon", LinkManager::getHeroList},
          {"FaceTrainIcon", [] { LinkManager::toTrain(); }},
          {"FaceEquipStrongIcon", [] { LinkManager::equipToStrong(); }},
          {"FaceBagIcon", LinkManager::toBag}};

const HideMapCostTemplateData* price() {  // null: nobody of this level may fight here
    // The row is looked up by level at each press, so a level gained meanwhile is charged at its
    // own rate.
    return readyForBattle() ? hideWaveCostData().find(static_cast<int>(UserData.level)) : nullptr;
}

void fight() {
    const auto* const cost = price();
    if (!cost) return;
    // The order in costList is fixed, silver first and tickets second, though the question names
    // the tickets first.
    const BagItemVo silver = EquipUtil::getBagItemVo(cost->costList[0]),
                    tickets = EquipUtil::getBagItemVo(cost->costList[1]);
    confirmThen(
        sceneLife(),
        substitute("vào Phụ Bản sẽ tiêu hao {0} {1} và {2} {3}, xác nhận?",
                   {tickets.num, tickets.name, silver.num, silver.name}),
        [battle = CG_HiddenMap_WarStartMessage{{HidePassData.mapId, HidePassData.waveId}}] { askForBattle(battle); });
}
void sweep() {
    if (price()) LinkManager::toFastBattlePanel();
}

}  // namespace

HidePassFaceLayer::HidePassFaceLayer() {
    mouseEnabled = false;
    const bool isPhone = PlatformParam.device == PlatformParam.D_MOBI;
    // The row starts at 80, 544 on a phone and at 340, 553 elsewhere.
    Point at = Point{30, 568} + (isPhone ? Point{50, -24} : Point{310, -15});
    for (const auto& icon : ICONS) {
        const auto shown = put(clipIcon({icon.clip, "iconMovie"}, icon.go), at);
        // Only the overhang is taken off: a bottom edge 12 below the screen lifts the icon by 12,
        // one within it by 0. Each icon is lifted alone, as the start point keeps its y.
        shown->y -= std::max(0.0, shown->bounds().bottom() - Global.GAME_HEIGHT);  // its caption stays on the screen
        at.x += 70;
    }
    const double left = Global.GAME_WIDTH() - 111.0;
    _sweep = button({.at = {left, 390}, .background = "copyArea_quickBtn"}, sweep);
    button({.at = {left, 457}, .background = "hidePassScene_battleIcon"}, fight);
}

void HidePassFaceLayer::updataStarLv(int starLv) {
    constexpr int MASTERED = 3;
    _sweep->enable(starLv >= MASTERED);
    tooltip(*_sweep, substitute(getString("hidePass_tip_1"), {starLv}), 150);
}
