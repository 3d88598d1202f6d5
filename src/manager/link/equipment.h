#pragma once
#include "base/lives.h"
#include "manager/link/link.h"

struct LegendVo;

// Equipment, jewelry, artifacts, legend equipment and souls.
namespace LinkManager {

inline constexpr Packages LEGEND{"legendAssets", "legendeffectsMc"};

extern const Link toExtract, toEquipSeclectPanel, toNewComboSuitPanel, toJewelryStrongPanel, toExtractStonePanel,
    toSpecialEquipScene, toArtifactBackPanel, toEquipHolyPanel;
extern const Link toEquipHolySelectPanel;  // rows
extern const Link toPolySoulPanel, toPolySoulNewPanel;
extern const Link toPolySoulRecordPanel;  // kind, records
extern const Link tolegendExtendsPanel;
extern const Link tolegendInscriptionAutoPanel;  // inscription, item

extern const LinkWith<int> toOneKeyStrong;
extern const Link toArtifactScene;                // hero
extern const LinkWith<int> toTherionScene;        // hero code
extern const LinkWith<int> tolegendForgingPanel;  // hero code

extern const LinkWith<Lives, std::string, std::function<void(bool)>>
    toPolySoulSpeedPanel;  // what it speaks of, question, call with whether to ask no more

extern const LinkWith<Long> tolegendRefineEquipPanel;  // hero

extern const LinkWith<Long, int> toLegendBagPanel;  // hero, kind of panel

extern const LinkWith<std::vector<std::shared_ptr<LegendVo>>> tolegendArtificePanel;

void equipToStrong(Long equipId = {}, int page = 1, int tab = 0);  // strengthen, combine, break up, melt, offer
void toLegendMainScene(Long heroId = {});                          // zero: the first that may wear legend equipment
void toLegendLevelUpPanel(const LegendVo&);
void toLegendStarLvPanel(const LegendVo&);
void toLegendEngravePanel(const LegendVo&);
void tolegendInscriptionPanel(int index, const LegendVo&);
inline void toPutOnEquip(const auto&...) {}  // the windows of heroes do it themselves

}  // namespace LinkManager
