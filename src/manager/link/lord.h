#pragma once
#include "manager/link/link.h"

// The lord: skills, elements, banners, soldiers and the books of skills.
namespace LinkManager {

inline constexpr Link toZhuGongPvpSkillContiner{.load = {"RoleAssets"}, .panel = 178};
inline constexpr Link toChooseRoleSkill{.panel = 98};
inline constexpr Link toZhuGongUpPanel{.load = {"RoleAssets"}, .panel = 215, .ask = {10203}};
inline constexpr Link toRoleReachPanel{.load = {"roleChangeAssets"}, .panel = 225, .ask = {{5211, 1}}};
inline constexpr Link toRenamePanel{.load = {"renameAssets"}, .ask = {5858}, .replyOpens = 266};
inline constexpr Link toSoldierPanel{.load = {"commanderAssets", "polySoul"}, .panel = 361, .ask = {{5492, 1}}};
inline constexpr Link toComAbilityPanel{.load = {"commanderAssets"}, .panel = 360, .shows = true};
inline constexpr Link toSelectHeroPanel{
    .load = {"PvpAssets"}, .panel = 546, .shows = true};  // or for an entry of the book
inline constexpr Link toPvpBookScene{.load = {"PvpBookAssets"}, .scene = scenes::PVP_BOOK, .ask = {3110}};
inline constexpr Link toPvpZhuanShuPanel{.load = {"sponsorAssets"}, .panel = 741, .ask = {4200}};

inline constexpr LinkWith<std::string> toSkillContiner{
    {.load = {"RoleAssets"}, .panel = 98}};  // "skill": those of towers, else the secret ones

inline constexpr LinkWith<Long> toSealPanel{{.load = {"commanderAssets", "SealEffect"}, .panel = 362}};  // hero

void toVexilPanel();
void toZhuGong();
void toZhuGongEquipStrong(int tab);
void toWuXingPanel();
void toSoldierListPanel(int list = 1);
void toPvpSoulScene();
void toPvpTongHuaPanel(Long heroId, int soulCode);

}  // namespace LinkManager
