#pragma once
#include "manager/link/link.h"

// The lord: skills, elements, banners, soldiers and the books of skills.
namespace LinkManager {

extern const Link toZhuGongPvpSkillContiner, toChooseRoleSkill, toZhuGongUpPanel, toRoleReachPanel, toRenamePanel,
    toSoldierPanel, toComAbilityPanel;
extern const Link toSelectHeroPanel;  // or for an entry of the book
extern const Link toPvpBookScene, toPvpZhuanShuPanel;

extern const LinkWith<std::string> toSkillContiner;  // "skill": those of towers, else the secret ones

extern const LinkWith<Long> toSealPanel;  // hero

void toVexilPanel();
void toZhuGong();
void toZhuGongEquipStrong(int tab);
void toWuXingPanel();
void toSoldierListPanel(int list = 1);
void toPvpSoulScene();
void toPvpTongHuaPanel(Long heroId, int soulCode);

}  // namespace LinkManager
