#pragma once
#include "manager/link/link.h"
#include "ui/panel/introPages.h"
#include "ui/panel/rulePanel.h"

// The player's home, the ways back to it and what is explained there.
namespace LinkManager {

void enterMainScene(int mapId, int waveId, bool enter = true);
void backToMainScene();
void toMainTownScene();

void toCityHome(bool toOwn = true);
void toFriendHome(Long friendId, int option1 = 0, int option2 = 0);
void npcWalk(int npcCode, int npcId);                   // a townsperson was clicked
void removeTower(int towerId, int xIndex, int yIndex);  // once the player has agreed
void toTax();
void reduceCd(int kind);  // see ConstantType.CD_UP_TYPE_TU_FEI and its like
void refreshUserData();
void setGuidStep();

extern const Link toGardenScene, toChatPanel;

void toReadme(int page = 1);  // 1 towers, 2 monsters ...

extern const LinkWith<std::string> toMonsterDesc;

inline void toGuideIntroPanel(int background, int picture = 0) { showGuideIntro(background, picture); }
inline void toIntroducePopPanel(int kind) { announceFeature(Feature(kind)); }
inline void toRulePanel(std::string_view rule = "unionWar") { showRule(rule); }
inline void toRulePanelNew(std::string_view key, int pages) { showRule(key, pages); }

}  // namespace LinkManager
