/*
 * Takes the player to the windows and scenes of guilds, guild wars and families. What is known
 * beforehand stands in constant rows; a function builds its Link at the call when a request or a
 * step depends on an argument or on the present state. Either way Link::go does the work: packages
 * first, then the place, then its data, then the requests. UnionData.redIsOpen decides in two of
 * the functions whether red gifts are asked for.
 */
#include "manager/link/guild.h"

#include "base/lang.h"
#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/cityWar.h"
#include "net/message/family.h"
#include "net/message/familyActivities.h"
#include "net/message/mapWar.h"
#include "net/message/union.h"
#include "net/message/unionBoss.h"
#include "net/message/unionRed.h"
#include "runtime/html.h"
#include "ui/kit/ask.h"
#include "ui/scene/sceneManager.h"
#include "util/stringUtil.h"
#include "util/unionUtil.h"

namespace LinkManager {

// With neither a scene nor a window in the row, a call goes nowhere by itself and just sends the
// request.
const Link toUnion{.ask = {CG_Alliance_EnterMessage{}}};
const Link toUnionRank{.load = GUILD_BOSS, .panel = 108, .ask = {CG_Alliance_RankMessage{}}};
const Link toUnionTownScene{
    .load = {"", "unionMc"}, .scene = scenes::UNION_MAIN_SCENE, .ask = {CG_Alliance_myInfoMessage{}}};
const Link toUnionDonate{.panel = 113, .ask = {CG_Alliance_offerMessage{}}};
const Link toCreatUnion{.panel = 110};
const Link toUnionCheckPosition{.panel = 156};
// Because of shows, a call without arguments still runs the window's show() once it is open,
// before the events are asked for.
const Link toUnionEvents{.panel = 128, .shows = true, .ask = {CG_Alliance_eventsMessage{}}};
const Link toUnionChooseRedPanel{.panel = 300, .ask = {CG_Alliance_RedGiftsMessage{}}};
const Link toUnionSelectRolePanel{.load = GUILD, .panel = 415, .ask = {CG_Alliance_myInfoMessage{}}};
const Link toUnionGetRedShopPanel{.load = {"MallAssets"}, .panel = 301, .shows = true};
// Both names stand in one string and are assets; after a comma the second would count as a domain
// instead.
const Link toUnionGetRedPanel{
    .load = {"MallAssets UnionAssets"}, .panel = 302, .ask = {CG_Alliance_HasRedGiftMessage{}}};
const Link toGuildRenamePanel{.load = {"renameAssets"}, .panel = 371, .ask = {CG_Alliance_RenameInfoMessage{}}};
const Link toUnionBossFundPanel{.panel = 308, .ask = {CG_BossFund_PanelMessage{}}};
const Link toUnionBossPanel{.load = GUILD_BOSS, .panel = 410, .ask = {CG_ARMYBOSS_OPENPANELMessage{}}};
const Link toUnionTechnologyNewPanel{.load = GUILD, .panel = 413, .ask = {CG_Alliance_TechInfoMessage{}}};
const Link toUnionChariot{.load = GUILD, .panel = 414, .ask = {CG_Alliance_getBuildingInfoMessage{}}};
const Link toUnionWarPanel{
    .load = {"UnionAssets", "UnionWar"}, .panel = 411, .ask = {CG_ARMYFIGHT_OPEN_PANELMessage{}}};
const Link toUnionVanguardPanel{.panel = 189, .ask = {CG_ARMYFIGHT_OPEN_XFMessage{}}};
const Link toUnionCityScene{
    .load = GUILD_WAR, .scene = scenes::UNIONWAR_CITY_SCENE, .ask = {CG_ARMYFIGHT_OPEN_MAPMessage{}}};
const Link toGuildWarScene{
    .load = {"GuildWarAssets", "UnionWarFightEffect GuildWarEffect GuildWarBattleEffect GuildWarItemEffect"},
    .scene = scenes::GUILDWAR_SCENE,
    .ask = {CG_GET_MAP_INFOMessage{}}};
const Link toGuildWarSupportPanel{.load = {"GuildWarAssets"}, .panel = 519, .ask = {CG_CORPS_CONTRI_PANELMessage{}}};
const Link toFamilyCreateScene{.load = FAMILY, .scene = scenes::FAMILY_CREATE_SCENE};
const Link tofamilyScene{.load = FAMILY, .scene = scenes::FAMILY_SCENE, .ask = {CG_FamilyStronghold_PanelMessage{}}};
const Link toFamilySetupPanel{.load = FAMILY, .panel = 727};
const Link toFamilyManagerPanel{.load = FAMILY, .panel = 729, .shows = true};
const Link toFamilyNMainPanel{.load = FAMILY, .panel = 730, .ask = {CG_FamilyStronghold_InfoMessage{}}};
const Link toFamilyApplyListPanel{.load = FAMILY, .panel = 731, .ask = {CG_FamilyStronghold_ApplyMessage{}}};
// No scene is set here, so the packages are loaded and the request goes out by the plain send, not
// by insistOnLast as for rows that enter a scene.
const Link toFamilyBossScene{.load = FAMILY, .ask = {CG_FamilyBoss_PanelMessage{}}};
const Link tofamilyFightScene{.load = FAMILY, .ask = {CG_FamilyFight_PanelMessage{}}};
const Link toFamilyCountryScene{.load = {"familyAssets", "FamilyCountryEffect"},
                                .ask = {CG_FamilyCountry_MainMessage{}}};
const LinkWith<int> toUnionTechnology{{.panel = 187}};
const LinkWith<int, Long> toUnionSetPosition{{.panel = 155}};
const LinkWith<UnionThNewTemplateData> toUnionTechnologyStPanel{{.panel = 278}};
const LinkWith<UnionThNewTemplateData> toUnionTechnologyUpPanel{{.panel = 277}};

}  // namespace LinkManager

void LinkManager::toUnionMy() {
    // A local copy, because the list of requests depends on the flag at the time of the call. It
    // may end before loading does, as Link::go takes its own copy along.
    Link guild{.load = GUILD_BOSS, .panel = 109, .ask = {CG_Alliance_myInfoMessage{}}};
    if (UnionData.redIsOpen) guild.ask.push_back(CG_Alliance_HasRedGiftMessage{});
    guild();
}
void LinkManager::toUnionDaikySign() { Link{.panel = 111, .ask = {CG_Alliance_BoonInitListMessage{UserData.uId}}}(); }
// Window 112 is not opened here: it is noted as awaited before the request leaves, so that the
// reply can open it. A kind other than 0 or 1 does nothing.
void LinkManager::toSetupInUnion(int kind) {
    if (kind == 0) Link{.ask = {CG_Alliance_normalMessage{}}, .replyOpens = 112}();
    if (kind == 1) Link{.ask = {CG_Alliance_bidRankMessage{}}, .replyOpens = 112}();
}
void LinkManager::toOutUnion(int post, std::string_view name, std::string_view guild) {
    // Both names are escaped because the text is shown as markup; a guild called "<b>" would
    // otherwise change how the question looks.
    const std::string who = UnionData.getPosition(post) + escapeHtml(name);
    confirmThen(sceneLife(), substitute(getString("union_outTips_1"), {who, escapeHtml(guild)}), toUnionRank);
}
void LinkManager::toUnionRedPanel() {
    if (UnionData.redIsOpen) Link{.load = GUILD, .panel = 412, .ask = {CG_Alliance_HasRedGiftMessage{}}}();
}
void LinkManager::toUnionWarArmyScene() {
    // A Link holds one shared set, and this scene needs two. So the first one loads the lords and
    // the war packages, and the second starts when they are there, loads the set for the current
    // PvpFight.type and enters the scene.
    Link{.set = PackageSet::lords, .load = GUILD_WAR}.then(
        [] { Link{.set = PackageSet::pvpFight, .scene = SceneType.UNION_WAR_ARMY_SCENE}(); });
}
void LinkManager::toUnionWarVanguardScene() { toUnionWarArmyScene(); }
void LinkManager::toUnionCityInfoPanel(int cityId) {
    // The city goes to the server and to the window as well, so the window knows its city before
    // the reply comes.
    Link{.panel = 188, .ask = {CG_ARMYFIGHT_CITY_INFOMessage{cityId}}}(cityId);
}
void LinkManager::toCityJoinUnionPanel(int cityId) {
    Link{.panel = 191, .ask = {CG_ARMYFIGHT_FIGHTARMYINFOMessage{cityId}}}();
}
void LinkManager::toGuildWarCityPanel(int cityId) {
    Link{.panel = 468, .ask = {CG_GET_CORPS_INFOMessage{cityId}}}(cityId);
}
void LinkManager::toUnionFightResultPanel(int first, int second) {
    Link{.panel = 196, .ask = {CG_Alliance_fight_teamMessage{first, second}}}();
}
// The rule is handed over before the window opens. If the window is missing or does not show a
// std::string, it stays closed.
void LinkManager::toUnionWarRulePanel(std::string rule) { Link{.panel = 190, .showFirst = true}(std::move(rule)); }
void LinkManager::toUnionWarExchangePanel(int num, int num1, int num2, int num3, int num4) {
    Link{.load = {"ArenaAssets"}}.then([=] {
        // An open window is not opened again, it just gets the new numbers. showIn needs the
        // window to exist, not to be open, and to show exactly five ints.
        if (!isOpen(192)) Link{.panel = 192}();
        showIn(192, given(num, num1, num2, num3, num4));
    });
}

void LinkManager::toFamilyListPanel() {
    Link{.load = FAMILY, .panel = 728, .ask = {CG_FamilyStronghold_ListMessage{}}}();  // of any name
}
