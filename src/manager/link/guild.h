/*
 * Declares the ways into guilds, their wars and families, for callers that need not know window
 * numbers or packages. Constant rows and functions are called alike; a LinkWith fixes the types of
 * what it takes along.
 */
#pragma once
#include "manager/link/link.h"

// Enough for the rows below, but whoever calls one needs the full type, since the call builds a
// tuple that holds it.
struct UnionThNewTemplateData;

// Guilds with their wars, and families.
namespace LinkManager {

// GUILD_BOSS names UnionAssets again because a row takes a single Packages, which must list all
// that its place needs.
inline constexpr Packages GUILD{"UnionAssets"}, GUILD_BOSS{"UnionAssets SuperBossAssets", "superBoss"};
inline constexpr Packages GUILD_WAR{"UnionAssets", "UnionWarFightEffect unionWarBgEffect"}, FAMILY{"familyAssets"};

extern const Link toUnion, toUnionRank, toUnionTownScene, toUnionDonate, toCreatUnion, toUnionCheckPosition,
    toUnionEvents, toUnionChooseRedPanel, toUnionSelectRolePanel, toUnionGetRedShopPanel, toUnionGetRedPanel,
    toGuildRenamePanel, toUnionBossFundPanel, toUnionBossPanel, toUnionTechnologyNewPanel, toUnionChariot,
    toUnionWarPanel, toUnionVanguardPanel, toUnionCityScene, toGuildWarScene, toGuildWarSupportPanel;

extern const Link toFamilyCreateScene, tofamilyScene, toFamilySetupPanel, toFamilyManagerPanel, toFamilyNMainPanel,
    toFamilyApplyListPanel, toFamilyBossScene, tofamilyFightScene, toFamilyCountryScene;

extern const LinkWith<int> toUnionTechnology;  // 1: with the guild's money

// Called with the post alone, it passes an empty Long as the member.
extern const LinkWith<int, Long> toUnionSetPosition;  // post, member

extern const LinkWith<UnionThNewTemplateData> toUnionTechnologyStPanel;
extern const LinkWith<UnionThNewTemplateData> toUnionTechnologyUpPanel;

void toUnionMy();
void toUnionDaikySign();
void toSetupInUnion(int kind);  // 0 conditions of joining, 1 bid for a recommendation
void toOutUnion(int post, std::string_view name, std::string_view guild);
// Does nothing while UnionData.redIsOpen is false, so a caller need not test that first.
void toUnionRedPanel();

void toUnionWarArmyScene();
// Leads to the same scene as toUnionWarArmyScene.
void toUnionWarVanguardScene();
void toUnionCityInfoPanel(int cityId);
void toCityJoinUnionPanel(int cityId);
void toGuildWarCityPanel(int cityId);
void toUnionFightResultPanel(int first, int second);
void toUnionWarRulePanel(std::string rule = "unionWar");
void toUnionWarExchangePanel(int num, int num1, int num2, int num3, int num4);

void toFamilyListPanel();
inline void toUnionLimits() {}  // guilds have no limits in this edition

}  // namespace LinkManager
