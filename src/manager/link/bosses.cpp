/*
 * Leads to the boss scenes, the towers and the expedition, and starts two of the boss fights.
 * Constant links cover the plain windows; the functions chain steps, loading packages first and
 * then checking conditions, entering a scene or sending a fight. What a later step needs is
 * captured by value or kept in SuperBossData and HeroBossData, since the steps run as callbacks.
 */
#include "manager/link/bosses.h"

#include "globals/bossData.h"
#include "globals/constantType.h"
#include "globals/heroBossData.h"
#include "manager/link/linkWorld.h"
#include "manager/sendFight.h"
#include "net/message/bossWar.h"
#include "net/message/expedition.h"
#include "net/message/heroBoss.h"
#include "net/message/killBoss.h"
#include "net/message/side.h"
#include "net/message/superBoss.h"
#include "net/message/towers.h"
#include "net/message/unionBoss.h"

namespace LinkManager {

// The gate asks for level 35 and otherwise reports thousandTower_noOpen as an error.
const Link toThousandTowerPanel{.gate = {.level = 35, .notice = Gate::error, .key = "thousandTower_noOpen"},
                                .set = PackageSet::ownLord,
                                .load = {"ThousandTowerAssets BoxAssets PvpAssets", "thousandTowerFastFight pvpScene"},
                                .panel = 179,
                                .ask = {CG_BASIL_OPEN_PANELMessage{}}};
const Link toThousandTowerRankPanel{.panel = 180, .shows = true};
const Link toThousandToweFightTipPanel{.load = {"WorldMapAssets"}, .panel = 181};
const Link toHeroTowerScene{.load = {"HeroTowerAssets", "heroTowerFight1"}, .scene = scenes::HERO_TOWER_SCENE};
const Link toHeroTowerRankPanel{.panel = 292};
const Link toHeroTowerChangePanel{.panel = 305};
const Link toFigthBossPanel{.panel = 339, .ask = {CG_BossWarAlone_Panel_InfoMessage{}}};
const Link toFigthRewardShowPanel{.panel = 340, .shows = true};
const Link toHurtShowPanel{.panel = 341, .ask = {CG_BossWarAlone_RankMessage{}}};
const Link toExpeditionScene{.load = {"ExpeditionAssets PvpAssets", "arenaIcon iconMovie ExpeditionMc"},
                             .scene = scenes::EXPEDITION_SCENE,
                             .ask = {CG_Expedition_InfoMessage{}}};
const Link toExpeditionExchangePanel{
    .load = {"ArenaAssets"}, .panel = 321, .ask = {CG_Expedition_Exchange_TokenMessage{}}};
const Link toSetautoFightBossPanel{.load = {"SuperBossAssets"}, .panel = 359, .shows = true};
const Link toBossInfoPanel{.load = {"SuperBossAssets"}, .panel = 370, .shows = true};
const Link toKillBossPanel{.load = {"KillBossAssets"}, .panel = 1016, .ask = {CG_KillTheGenerals_OpenMessage{}}};

}  // namespace LinkManager

// The ranks are a separate side request, made as the follow-up of the scene's link.
void LinkManager::enterBossWorldScene() {
    const Link scene{.set = PackageSet::bossBattle, .scene = SceneType.BOSS_WORLD, .ask = {CG_GET_GGZJ_INFOMessage{}}};
    scene.then([] { askSide({SideKind::BOSS_RANKS}); });
}

// The type is entered in SuperBossData first, because canSend() and the later steps consult that
// shared state. Loading then happens in two stages: the lords set before the checks, the worldBoss
// set only once they are passed.
void LinkManager::enterSuperBossWorldScene(int type) {
    SuperBossData.enter(type);
    Link{.set = PackageSet::lords}.then([type] {
        const bool isGuildBoss = type == SuperBossData.TYPE_UNION_BOSS;
        const Gate gate{
            .wave = ConstantType.SUPER_BOSS_OPEN_WAVE, .notice = Gate::error, .key = "superBoss_open_condition"};
        // A type outside the range from TYPE_SUPER_BOSS to TYPE_UNION_BOSS ends here without a
        // scene.
        if (type < SuperBossData.TYPE_SUPER_BOSS || type > SuperBossData.TYPE_UNION_BOSS) return;
        // The wave condition holds for the other bosses only; the guild's boss is entered without
        // it.
        if (!isGuildBoss && !gate.pass()) return;
        Link{.set = PackageSet::worldBoss}.then([isGuildBoss] {
            // The requests to open are filled in below, as the guild's boss and the others use
            // different messages.
            Link scene{.scene = SceneType.SUPER_BOSS_WAR, .askFirst = true};
            if (isGuildBoss)
                scene.ask = {CG_ARMYBOSS_OPENPANELMessage{}};
            else
                scene.ask = {CG_WORLDBOSS_AUTOFIGHT_INFOMessage{}, CG_WORLDBOSS_OPENPANELMessage{}};
            // When canSend() refuses, the scene is entered without the INFO request that otherwise
            // follows it.
            if (!SuperBossData.canSend()) return scene.go(given());  // from what it holds
            scene.then([isGuildBoss] {
                if (isGuildBoss)
                    linkWorld().insistOnLast(CG_ARMYBOSS_INFOMessage{});
                else
                    linkWorld().insistOnLast(CG_WORLDBOSS_INFOMessage{});
            });
        });
    });
}

void LinkManager::toSuperBossAward() {
    Link{.load = {"BoxAssets"}}.then([] {
        // Tested after loading, when the window is about to open; without myData nothing opens.
        if (SuperBossData.myData) Link{.panel = 136, .shows = true}();
    });
}

void LinkManager::heroBossBeginFight() {
    // If the fight is refused, the panel's state is asked for again, which brings the count shown
    // back in line with the server's.
    const FollowUp then{
        .refused = [] { ask(CG_BossWarAlone_Panel_InfoMessage{}); }};  // its window has taken off the attempt already
    Link{.set = PackageSet::worldBoss}.then(
        [then] { sendFight(FightType::PVP_FIGHT_BOSS, CG_BossWarAlone_FightMessage{}, {}, wholeRun(), then); });
}
void LinkManager::tofoodBossBeginFight(int id) {
    Link{.set = PackageSet::worldBoss}.then([id] {
        // The id is stored before the fight is sent, so it is in place for whatever the fight sets
        // off.
        HeroBossData.foodBossId = id;
        sendFight(FightType::PVP_FIGHT_FOOTBOSS, CG_Food_FightBossMessage{id});
    });
}
// The request waits until the pictures are loaded, because its reply is what opens window 320.
void LinkManager::toExpeditionWaveInfoPanel(Long city) {
    Link{.load = {"", "pvpHero vexilMix wuXingShow"}, .replyOpens = 320}.then(
        [city] { ask(CG_Expedition_CityInfoMessage{city}); });
}
