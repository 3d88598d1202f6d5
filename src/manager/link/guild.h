#pragma once
#include "manager/link/link.h"

struct UnionThNewTemplateData;

// Guilds with their wars, and families.
namespace LinkManager {

inline constexpr Packages GUILD{"UnionAssets"}, GUILD_BOSS{"UnionAssets SuperBossAssets", "superBoss"};
inline constexpr Packages GUILD_WAR{"UnionAssets", "UnionWarFightEffect unionWarBgEffect"}, FAMILY{"familyAssets"};

inline constexpr Link toUnion{.ask = {5000}};
inline constexpr Link toUnionRank{.load = GUILD_BOSS, .panel = 108, .ask = {{5002, 0, 1}}};
inline constexpr Link toUnionTownScene{.load = {"", "unionMc"}, .scene = scenes::UNION_MAIN_SCENE, .ask = {5008}};
inline constexpr Link toUnionDonate{.panel = 113, .ask = {{5014, 1}}};
inline constexpr Link toCreatUnion{.panel = 110};
inline constexpr Link toUnionCheckPosition{.panel = 156};
inline constexpr Link toUnionEvents{.panel = 128, .shows = true, .ask = {{5028, -1}}};
inline constexpr Link toUnionChooseRedPanel{.panel = 300, .ask = {5084}};
inline constexpr Link toUnionSelectRolePanel{.load = GUILD, .panel = 415, .ask = {5008}};
inline constexpr Link toUnionGetRedShopPanel{.load = {"MallAssets"}, .panel = 301, .shows = true};
inline constexpr Link toUnionGetRedPanel{.load = {"MallAssets UnionAssets"}, .panel = 302, .ask = {5080}};
inline constexpr Link toGuildRenamePanel{.load = {"renameAssets"}, .panel = 371, .ask = {5520}};
inline constexpr Link toUnionBossFundPanel{.panel = 308, .ask = {5098}};
inline constexpr Link toUnionBossPanel{.load = GUILD_BOSS, .panel = 410, .ask = {13400}};
inline constexpr Link toUnionTechnologyNewPanel{.load = GUILD, .panel = 413, .ask = {5056}};
inline constexpr Link toUnionChariot{.load = GUILD, .panel = 414, .ask = {5036}};
inline constexpr Link toUnionWarPanel{.load = {"UnionAssets", "UnionWar"}, .panel = 411, .ask = {23800}};
inline constexpr Link toUnionVanguardPanel{.panel = 189, .ask = {23808}};
inline constexpr Link toUnionCityScene{.load = GUILD_WAR, .scene = scenes::UNIONWAR_CITY_SCENE, .ask = {23814}};
inline constexpr Link toGuildWarScene{
    .load = {"GuildWarAssets", "UnionWarFightEffect GuildWarEffect GuildWarBattleEffect GuildWarItemEffect"},
    .scene = scenes::GUILDWAR_SCENE,
    .ask = {32501}};
inline constexpr Link toGuildWarSupportPanel{.load = {"GuildWarAssets"}, .panel = 519, .ask = {32625}};

inline constexpr Link toFamilyCreateScene{.load = FAMILY, .scene = scenes::FAMILY_CREATE_SCENE};
inline constexpr Link tofamilyScene{.load = FAMILY, .scene = scenes::FAMILY_SCENE, .ask = {9181}};
inline constexpr Link toFamilySetupPanel{.load = FAMILY, .panel = 727};
inline constexpr Link toFamilyManagerPanel{.load = FAMILY, .panel = 729, .shows = true};
inline constexpr Link toFamilyNMainPanel{.load = FAMILY, .panel = 730, .ask = {9189}};
inline constexpr Link toFamilyApplyListPanel{.load = FAMILY, .panel = 731, .ask = {9191}};
inline constexpr Link toFamilyBossScene{.load = FAMILY, .ask = {3950}};
inline constexpr Link tofamilyFightScene{.load = FAMILY, .ask = {3970}};
inline constexpr Link toFamilyCountryScene{.load = {"familyAssets", "FamilyCountryEffect"}, .ask = {4220}};

inline constexpr LinkWith<int> toUnionTechnology{{.panel = 187}};  // 1: with the guild's money

inline constexpr LinkWith<int, Long> toUnionSetPosition{{.panel = 155}};  // post, member

inline constexpr LinkWith<UnionThNewTemplateData> toUnionTechnologyStPanel{{.panel = 278}};
inline constexpr LinkWith<UnionThNewTemplateData> toUnionTechnologyUpPanel{{.panel = 277}};

void toUnionMy();
void toUnionDaikySign();
void toSetupInUnion(int kind);  // 0 conditions of joining, 1 bid for a recommendation
void toOutUnion(int post, std::string_view name, std::string_view guild);
void toUnionRedPanel();

void toUnionWarArmyScene();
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
