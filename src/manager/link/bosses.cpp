#include "manager/link/bosses.h"

#include "globals/bossData.h"
#include "globals/constantType.h"
#include "globals/heroBossData.h"
#include "manager/link/linkWorld.h"
#include "manager/sendFight.h"
#include "net/message/heroBoss.h"

void LinkManager::enterBossWorldScene() {
    Link{.set = PackageSet::bossBattle, .scene = SceneType.BOSS_WORLD}.then([] {
        ask(19901);
        askSide({7});
    });
}

void LinkManager::enterSuperBossWorldScene(int type) {
    SuperBossData.enter(type);
    Link{.set = PackageSet::lords}.then([type] {
        const bool isGuildBoss = type == SuperBossData.TYPE_UNION_BOSS;
        const Gate gate{
            .wave = ConstantType.SUPER_BOSS_OPEN_WAVE, .notice = Gate::error, .key = "superBoss_open_condition"};
        if (type < SuperBossData.TYPE_SUPER_BOSS || type > SuperBossData.TYPE_UNION_BOSS) return;
        if (!isGuildBoss && !gate.pass()) return;
        Link{.set = PackageSet::worldBoss}.then([isGuildBoss] {
            if (!isGuildBoss) ask(31018);
            ask(isGuildBoss ? 13400 : 31000);
            const Link scene{.scene = SceneType.SUPER_BOSS_WAR};
            if (SuperBossData.canSend())
                scene.then([isGuildBoss] {
                    SuperBossData.addTimeSign();
                    ask(isGuildBoss ? 13412 : 31012);
                });
            else
                scene.go(given());  // from what it holds
        });
    });
}

void LinkManager::toSuperBossAward() {
    Link{.load = {"BoxAssets"}}.then([] {
        if (SuperBossData.myData) Link{.panel = 136, .shows = true}();
    });
}

void LinkManager::heroBossBeginFight() {
    const Answer answer{.refused = [] { ask(20501); }};  // its window has taken off the attempt already
    Link{.set = PackageSet::worldBoss}.then(
        [answer] { sendFight(FightType::PVP_FIGHT_BOSS, CG_BossWarAlone_FightMessage{}, {}, wholeRun(), answer); });
}
void LinkManager::tofoodBossBeginFight(int id) {
    Link{.set = PackageSet::worldBoss}.then([id] {
        HeroBossData.foodBossId = id;
        sendFight(FightType::PVP_FIGHT_FOOTBOSS, CG_Food_FightBossMessage{id});
    });
}
void LinkManager::toExpeditionWaveInfoPanel(Long city) {
    Link{.load = {"", "pvpHero vexilMix wuXingShow"}, .replyOpens = 320}.then([city] { ask(20113, city); });
}
