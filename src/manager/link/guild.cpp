#include "manager/link/guild.h"

#include "base/lang.h"
#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "runtime/html.h"
#include "ui/kit/ask.h"
#include "ui/scene/sceneManager.h"
#include "util/stringUtil.h"
#include "util/unionUtil.h"

void LinkManager::toUnionMy() {
    Link{.load = GUILD_BOSS, .panel = 109}.then([] {
        ask(5008);
        if (UnionData.redIsOpen) ask(5080);
    });
}
void LinkManager::toUnionDaikySign() {
    Link{.panel = 111}.then([] { ask(5100, UserData.uId); });
}
void LinkManager::toSetupInUnion(int kind) {
    if (kind == 0) Link{.ask = {{5024, 0, 0, 0}}, .replyOpens = 112}();
    if (kind == 1) Link{.ask = {{5022, 0, 0}}, .replyOpens = 112}();
}
void LinkManager::toOutUnion(int post, std::string_view name, std::string_view guild) {
    const std::string who = UnionData.getPosition(post) + escapeHtml(name);
    confirmThen(sceneLife(), substitute(getString("union_outTips_1"), {who, escapeHtml(guild)}), toUnionRank);
}
void LinkManager::toUnionRedPanel() {
    if (UnionData.redIsOpen) Link{.load = GUILD, .panel = 412, .ask = {5080}}();
}
void LinkManager::toUnionWarArmyScene() {
    Link{.set = PackageSet::lords, .load = GUILD_WAR}.then(
        [] { Link{.set = PackageSet::pvpFight, .scene = SceneType.UNION_WAR_ARMY_SCENE}(); });
}
void LinkManager::toUnionWarVanguardScene() { toUnionWarArmyScene(); }
void LinkManager::toUnionCityInfoPanel(int cityId) { Link{.panel = 188, .ask = {{23804, cityId}}}(cityId); }
void LinkManager::toCityJoinUnionPanel(int cityId) { Link{.panel = 191, .ask = {{23816, cityId}}}(); }
void LinkManager::toGuildWarCityPanel(int cityId) { Link{.panel = 468, .ask = {{32503, cityId}}}(cityId); }
void LinkManager::toUnionFightResultPanel(int first, int second) {
    Link{.panel = 196, .ask = {{5042, first, second}}}();
}
void LinkManager::toUnionWarRulePanel(std::string rule) { Link{.panel = 190, .showFirst = true}(std::move(rule)); }
void LinkManager::toUnionWarExchangePanel(int num, int num1, int num2, int num3, int num4) {
    Link{.load = {"ArenaAssets"}}.then([=] {
        if (!isOpen(192)) Link{.panel = 192}();
        showIn(192, given(num, num1, num2, num3, num4));
    });
}

void LinkManager::toFamilyListPanel() {
    Link{.load = FAMILY, .panel = 728}.then([] { ask(9185, std::string()); });  // of any name
}
