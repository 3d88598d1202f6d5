/*
 * Opens the windows and scenes around the lord and sends the questions that belong to them. Where
 * everything is known beforehand, a constant row names packages, window or scene, and requests,
 * and calling the row runs it. Where something depends on the moment, such as the player's id, a
 * tab or the grade of the heroes, a function builds its link on the spot and runs it at once.
 */
#include "manager/link/lord.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/barracks.h"
#include "net/message/heroList.h"
#include "net/message/improveAct.h"
#include "net/message/lord.h"
#include "net/message/lordEquip.h"
#include "net/message/lordGrowth.h"
#include "net/message/pvpBook.h"
#include "net/message/pvpSoul.h"
#include "net/message/vexil.h"
#include "net/message/vexilList.h"
#include "ui/common/autoTip.h"
#include "ui/kit/panel.h"
#include "util/sectionMissions.h"
#include "vo/heroVo.h"

namespace LinkManager {

const Link toZhuGongPvpSkillContiner{.load = {"RoleAssets"}, .panel = 178};
const Link toChooseRoleSkill{.panel = 98};
const Link toZhuGongUpPanel{.load = {"RoleAssets"}, .panel = 215, .ask = {CG_Loading_HeroMessage{}}};
const Link toRoleReachPanel{.load = {"roleChangeAssets"}, .panel = 225, .ask = {CG_ImproveAct_InfoMessage{}}};
const Link toRenamePanel{.load = {"renameAssets"}, .ask = {CG_OPEN_RENAME_PANALMessage{}}, .replyOpens = 266};
// Asks for list 1, as toSoldierListPanel does by default, but for window 361 instead of 363 and
// with polySoul besides.
const Link toSoldierPanel{.load = {"commanderAssets", "polySoul"}, .panel = 361, .ask = {CG_Soldier_InfosMessage{1}}};
const Link toComAbilityPanel{.load = {"commanderAssets"}, .panel = 360, .shows = true};
const Link toSelectHeroPanel{.load = {"PvpAssets"}, .panel = 546, .shows = true};
const Link toPvpBookScene{.load = {"PvpBookAssets"}, .scene = scenes::PVP_BOOK, .ask = {CG_PvpBook_OpenMessage{}}};
const Link toPvpZhuanShuPanel{.load = {"sponsorAssets"}, .panel = 741, .ask = {CG_PvpSoul_ZhuanShuMessage{}}};
// The same window 98 as toChooseRoleSkill, but this row loads RoleAssets and takes one string at
// the call.
const LinkWith<std::string> toSkillContiner{{.load = {"RoleAssets"}, .panel = 98}};
const LinkWith<Long> toSealPanel{{.load = {"commanderAssets", "SealEffect"}, .panel = 362}};

}  // namespace LinkManager

void LinkManager::toVexilPanel() {
    // Built at the call so that uId is read then; a constant row would keep whatever it held at
    // program start.
    Link{.panel = 51, .ask = {CG_Get_Vexillum_ListMessage{.uid = UserData.uId}, CG_Get_VexHero_ListMessage{}}}();
}

void LinkManager::toZhuGong() {
    // Sent before the link below is even built, so this question does not wait for the packages.
    ask(CG_Xing_Xiang_Open_ListMessage{});
    Link{.set = PackageSet::lords,
         .load = {"RoleAssets", "roleTower zhugongMc/loongMc"},
         .ask = {CG_Zg_Grid_StatusMessage{}},
         .replyOpens = 97}();
}
void LinkManager::toZhuGongEquipStrong(int tab) {
    // Tab 1 asks with CG_GET_QH_INFOMessage, while 0, 2 or another value asks with
    // CG_ZG_GET_ITEMMessage. Request around both gives the two arms one type.
    const Request asked = tab == 1 ? Request(CG_GET_QH_INFOMessage{}) : Request(CG_ZG_GET_ITEMMessage{});
    Link{.panel = 106, .showFirst = true, .ask = {asked}}(tab);
}
void LinkManager::toWuXingPanel() {
    Link{.load = {"RoleAssets", "wuXingShow wuxingUp"}, .panel = 99, .ask = {CG_GET_WXINFOMessage{}}}.go(given(), [] {
        // The step is handed no window, so it looks 99 up by id; if it is not there, nothing is
        // hooked to its closing.
        if (auto* const window = UIManager::getPanelByID(99)) window->closeCallback([] { refreshCompleteMission(); });
    });
}
void LinkManager::toSoldierListPanel(int list) {
    Link{.load = {"commanderAssets"}, .panel = 363, .ask = {CG_Soldier_InfosMessage{list}}}();
}

void LinkManager::toPvpSoulScene() {
    const auto isTop = [](const HeroRef& hero) { return hero->grade == HeroGrade::HOLY; };
    // An empty hero list counts as none too. The return comes before the link, so nothing is
    // loaded, entered or asked.
    if (std::ranges::none_of(UserData.hero, isTop))
        return AutoTip::alert("cần tướng Thánh để  sử  dụng chức năng này.");
    constexpr Packages SOUL{"PvpSoulAssets", "PvpSoulEffect PvpSoul PvPSoulEffect2"};
    Link{.load = SOUL, .scene = SceneType.PVPSOUL_SCENE, .ask = {CG_PvpSoul_AltarMessage{}}}();
}
void LinkManager::toPvpTongHuaPanel(Long heroId, int soulCode) {
    // The window gets both values, the server just soulCode.
    Link{.load = {"sponsorAssets"}, .panel = 742, .ask = {CG_PvpSoul_TongHua_PanelMessage{soulCode}}}(heroId, soulCode);
}
