#include "manager/link/lord.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "ui/common/autoTip.h"
#include "ui/kit/panel.h"
#include "util/sectionMissions.h"
#include "vo/heroVo.h"

void LinkManager::toVexilPanel() {
    Link{.panel = 51, .ask = {26024}}.then([] { ask(26001, std::string(), UserData.uId); });
}

void LinkManager::toZhuGong() {
    ask(19024);
    Link{.set = PackageSet::lords,
         .load = {"RoleAssets", "roleTower zhugongMc/loongMc"},
         .ask = {19122},
         .replyOpens = 97}();
}
void LinkManager::toZhuGongEquipStrong(int tab) {
    Link{.panel = 106, .showFirst = true, .ask = {tab == 1 ? 19810 : 19807}}(tab);
}
void LinkManager::toWuXingPanel() {
    Link{.load = {"RoleAssets", "wuXingShow wuxingUp"}, .panel = 99, .ask = {19221}}.go(given(), [] {
        if (auto* const window = UIManager::getPanelByID(99)) window->closeCallback([] { refreshCompleteMission(); });
    });
}
void LinkManager::toSoldierListPanel(int list) {
    Link{.load = {"commanderAssets"}, .panel = 363, .ask = {{5492, list}}}();
}

void LinkManager::toPvpSoulScene() {
    const auto isTop = [](const HeroRef& hero) { return hero->grade == HeroGrade::HOLY; };
    if (std::ranges::none_of(UserData.hero, isTop))
        return AutoTip::alert("cần tướng Thánh để  sử  dụng chức năng này.");
    constexpr Packages SOUL{"PvpSoulAssets", "PvpSoulEffect PvpSoul PvPSoulEffect2"};
    Link{.load = SOUL, .scene = SceneType.PVPSOUL_SCENE, .ask = {3740}}();
}
void LinkManager::toPvpTongHuaPanel(Long heroId, int soulCode) {
    Link{.load = {"sponsorAssets"}, .panel = 742, .ask = {{4204, soulCode}}}(heroId, soulCode);
}
