#pragma once
#include "base/lives.h"
#include "manager/link/link.h"

struct LegendVo;

// Equipment, jewelry, artifacts, legend equipment and souls.
namespace LinkManager {

inline constexpr Packages LEGEND{"legendAssets", "legendeffectsMc"};

inline constexpr Link toExtract{.load = {"AlchemyAssets", "AlchemyEffect"}, .panel = 174};
inline constexpr Link toEquipSeclectPanel{.panel = 152};
inline constexpr Link toNewComboSuitPanel{.load = {"NewComboSuitAssets"}, .panel = 147, .ask = {10203}};
inline constexpr Link toJewelryStrongPanel{
    .load = {"JewelryAssets", "equipSynthesis JewelryEffect"}, .panel = 284, .askFirst = true, .ask = {11000}};
inline constexpr Link toExtractStonePanel{
    .load = {"double11Assets MonoPolyAssets", "boxOpenMc"}, .panel = 507, .ask = {7122}};
inline constexpr Link toSpecialEquipScene{
    .load = {"SpecialEquipAssets", "SpecialEquipEffect"}, .scene = scenes::SPECIALEQUIP_SCENE, .ask = {3150, 3154}};
inline constexpr Link toArtifactBackPanel{.load = {"ArtifactBackAssets"}, .panel = 459, .ask = {19954}};
inline constexpr Link toEquipHolyPanel{.load = {"equipHolyAssets", "equipHolySynMc"}, .panel = 718, .shows = true};
inline constexpr Link toEquipHolySelectPanel{.load = {"equipHolyAssets"}, .panel = 719};  // rows
inline constexpr Link toPolySoulPanel{
    .load = {"PolySoulAssets", "polySoul"}, .panel = 274, .askFirst = true, .ask = {{13700, 1}}};  // 1: with jewelry
inline constexpr Link toPolySoulNewPanel{
    .load = {"PolySoulNewAssets", "polySoul PolySoulMc"}, .panel = 387, .shows = true};
inline constexpr Link toPolySoulRecordPanel{.panel = 286};  // kind, records
inline constexpr Link tolegendExtendsPanel{.load = LEGEND, .panel = 766};
inline constexpr Link tolegendInscriptionAutoPanel{.load = LEGEND, .panel = 776};  // inscription, item

inline constexpr LinkWith<int> toOneKeyStrong{{.panel = 157}};
inline constexpr LinkWith<int> toArtifactScene{{.load = {"ArtifactAssets", "ArtifactEffect TherionEffect"},
                                                .scene = scenes::ARTIFACT_SCENE,
                                                .ask = {{5786, 1}, 5788}}};  // hero
inline constexpr LinkWith<int> toTherionScene{
    {.load = {"ArtifactAssets TheriontAssets", "ArtifactEffect TherionEffect"},
     .scene = scenes::THERION_SCENE,
     .ask = {{32535, 1}, 32537}}};                                                    // hero
inline constexpr LinkWith<int> tolegendForgingPanel{{.load = LEGEND, .panel = 764}};  // hero code

inline constexpr LinkWith<Lives, std::string, std::function<void(bool)>> toPolySoulSpeedPanel{
    {.panel = 287}};  // what it speaks of, question, call with whether to ask no more

inline constexpr LinkWith<Long> tolegendRefineEquipPanel{{.load = LEGEND, .panel = 767}};  // hero

inline constexpr LinkWith<Long, int> toLegendBagPanel{
    {.load = LEGEND, .panel = 760, .ask = {4324}}};  // hero, kind of panel

inline constexpr LinkWith<std::vector<std::shared_ptr<LegendVo>>> tolegendArtificePanel{{.load = LEGEND, .panel = 765}};

void equipToStrong(Long equipId = {}, int page = 1, int tab = 0);  // strengthen, combine, break up, melt, offer
void toLegendMainScene(Long heroId = {});                          // zero: the first that may wear legend equipment
void toLegendLevelUpPanel(const LegendVo&);
void toLegendStarLvPanel(const LegendVo&);
void toLegendEngravePanel(const LegendVo&);
void tolegendInscriptionPanel(int index, const LegendVo&);
inline void toPutOnEquip(const auto&...) {}  // the windows of heroes do it themselves

}  // namespace LinkManager
