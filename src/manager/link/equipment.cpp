/*
 * Defines how the windows and scenes for equipment, artifacts, souls and legend gear are opened.
 * Fixed cases are constant links, and LinkWith versions also fix the types of the arguments a
 * caller must pass. Functions build their link at call time when a request carries an item's id or
 * when heroes must be collected first. The legend entries share the LEGEND packages, so a change
 * to that constant reaches all of them.
 */
#include "manager/link/equipment.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/artifact.h"
#include "net/message/artifactBack.h"
#include "net/message/equipList.h"
#include "net/message/gemStoneDraw.h"
#include "net/message/heroList.h"
#include "net/message/legend.h"
#include "net/message/polySoul.h"
#include "net/message/specialEquip.h"
#include "net/message/therion.h"
#include "ui/common/autoTip.h"
#include "ui/common/loadRun.h"
#include "ui/common/newGuide.h"
#include "ui/scene/sceneManager.h"
#include "vo/heroVo.h"
#include "vo/legendVo.h"

namespace LinkManager {

const Link toExtract{.load = {"AlchemyAssets", "AlchemyEffect"}, .panel = 174};
const Link toEquipSeclectPanel{.panel = 152};
const Link toNewComboSuitPanel{.load = {"NewComboSuitAssets"}, .panel = 147, .ask = {CG_Loading_HeroMessage{}}};
// With askFirst the bag list is requested ahead of the window.
const Link toJewelryStrongPanel{.load = {"JewelryAssets", "equipSynthesis JewelryEffect"},
                                .panel = 284,
                                .askFirst = true,
                                .ask = {CG_Get_Bag_ListMessage{}}};
const Link toExtractStonePanel{.load = {"double11Assets MonoPolyAssets", "boxOpenMc"},
                               .panel = 507,
                               .ask = {CG_Act_OpenGemStone_OpenPanelMessage{}}};
const Link toSpecialEquipScene{.load = {"SpecialEquipAssets", "SpecialEquipEffect"},
                               .scene = scenes::SPECIALEQUIP_SCENE,
                               .ask = {CG_SpecialEquip_OpenMessage{}, CG_SpecialEquip_MaterialMessage{}}};
const Link toArtifactBackPanel{.load = {"ArtifactBackAssets"}, .panel = 459, .ask = {CG_GOD_BAKC_PANELMessage{}}};
const Link toEquipHolyPanel{.load = {"equipHolyAssets", "equipHolySynMc"}, .panel = 718, .shows = true};
const Link toEquipHolySelectPanel{.load = {"equipHolyAssets"}, .panel = 719};
const Link toPolySoulPanel{.load = {"PolySoulAssets", "polySoul"}, .panel = 274};
const Link toPolySoulNewPanel{.load = {"PolySoulNewAssets", "polySoul PolySoulMc"}, .panel = 387, .shows = true};
const Link toPolySoulRecordPanel{.panel = 286};
const Link tolegendExtendsPanel{.load = LEGEND, .panel = 766};
const Link tolegendInscriptionAutoPanel{.load = LEGEND, .panel = 776};
// The inner braces fill the Link settings and the outer ones belong to LinkWith. The int is what
// the caller has to hand over.
const LinkWith<int> toOneKeyStrong{{.panel = 157}};
const Link toArtifactScene{.load = {"ArtifactAssets", "ArtifactEffect TherionEffect"},
                           .scene = scenes::ARTIFACT_SCENE,
                           .ask = {CG_GOD_HERO_LISTMessage{1}, CG_GOD_MATERIAL_REMINDMessage{}}};
const LinkWith<int> toTherionScene{{.load = {"ArtifactAssets TheriontAssets", "ArtifactEffect TherionEffect"},
                                    .scene = scenes::THERION_SCENE,
                                    .ask = {CG_THERION_HERO_LISTMessage{1}, CG_THERION_MATERIAL_REMINDMessage{}}}};
const LinkWith<int> tolegendForgingPanel{{.load = LEGEND, .panel = 764}};
const LinkWith<Lives, std::string, std::function<void(bool)>> toPolySoulSpeedPanel{{.panel = 287}};
const LinkWith<Long> tolegendRefineEquipPanel{{.load = LEGEND, .panel = 767}};
// Asks for the legend equipment list with the same request as toLegendMainScene.
const LinkWith<Long, int> toLegendBagPanel{{.load = LEGEND, .panel = 760, .ask = {CG_LegendEquip_ListMessage{}}}};
const LinkWith<std::vector<std::shared_ptr<LegendVo>>> tolegendArtificePanel{{.load = LEGEND, .panel = 765}};

}  // namespace LinkManager

void LinkManager::equipToStrong(Long equipId, int page, int tab) {
    // The window takes tab, id, page, while the function takes id, page, tab. For example,
    // equipToStrong(id, 2, 4) passes 4, id, 2. Page and tab are both int, so swapping them would
    // still compile. The guide's step is handed to go as a callback and not run here.
    Link{.panel = 9, .centre = false}.go(given(tab, equipId, page),
                                         [] { NewGuide::getInstance().obeyed(SideGuide::equipStrongGuide, 1); });
}

// Gets to the scene in three stages, each started from the callback of the one before: the legend
// packages, then the animations of the fitting heroes, then the scene itself.
void LinkManager::toLegendMainScene(Long heroId) {
    Link{.load = LEGEND}.then([heroId] {
        std::vector<HeroRef> wearers;
        std::vector<int> codes;
        // The heroes are read after the packages have loaded, so the list is current at that
        // moment. Both vectors grow together, which keeps equal positions on the same hero.
        for (const auto& hero : UserData.hero)
            if (hero->grade >= HeroGrade::HOLY) {
                wearers.push_back(hero);
                codes.push_back(hero->heroCode);
            }
        // Stops here when no hero reaches the grade, before any animation is loaded or the scene
        // changes.
        if (wearers.empty()) return AutoTip::alert("Cần có Thánh tướng để sử dụng tính năng này!");
        // The callback copies wearers and heroId, because the local vector is gone once this outer
        // callback returns and loading may finish later.
        LoadRun::loadHeroMC(sceneLife(), codes, [=] {
            // Has to be read before the link runs, since entering the new scene may overwrite
            // curType.
            const int before = SceneType.curType;  // the scene's way back
            Link{.scene = SceneType.LEGEND_MAIN_SCENE, .ask = {CG_LegendEquip_ListMessage{}}}(wearers, heroId, before);
        });
    });
}

// These windows open with a question; the legend screens send the same requests with other numbers to act.
void LinkManager::toLegendLevelUpPanel(const LegendVo& item) {
    // Only the id of the item goes into the request. The window is opened without arguments, here
    // and in the three functions below.
    Link{.load = LEGEND, .panel = 761, .ask = {CG_LegendEquip_ResonateMessage{LegendOp::QUERY, item.id}}}();
}
void LinkManager::toLegendStarLvPanel(const LegendVo& item) {
    Link{.load = LEGEND, .panel = 762, .ask = {CG_LegendEquip_StarOptMessage{LegendOp::QUERY, item.id}}}();
}
void LinkManager::toLegendEngravePanel(const LegendVo& item) {
    Link{.load = LEGEND, .panel = 763, .ask = {CG_LegendEquip_EngraveMessage{LegendOp::QUERY, item.id}}}();
}
void LinkManager::tolegendInscriptionPanel(int index, const LegendVo& item) {
    // The index comes between the operation and the id, unlike in the three requests above, where
    // the id follows the operation directly.
    Link{.load = LEGEND, .panel = 768, .ask = {CG_LegendEquip_InscriptionMessage{LegendOp::QUERY, index, item.id}}}();
}
