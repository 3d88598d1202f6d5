#pragma once
#include "manager/link/link.h"

// Bosses, towers to climb and the expedition.
namespace LinkManager {

inline constexpr Link toThousandTowerPanel{
    .gate = {.level = 35, .notice = Gate::error, .key = "thousandTower_noOpen"},
    .set = PackageSet::ownLord,
    .load = {"ThousandTowerAssets BoxAssets PvpAssets", "thousandTowerFastFight pvpScene"},
    .panel = 179,
    .ask = {13470}};
inline constexpr Link toThousandTowerRankPanel{.panel = 180, .shows = true};
inline constexpr Link toThousandToweFightTipPanel{.load = {"WorldMapAssets"}, .panel = 181};  // sweep
inline constexpr Link toHeroTowerScene{.load = {"HeroTowerAssets", "heroTowerFight1"},
                                       .scene = scenes::HERO_TOWER_SCENE};
inline constexpr Link toHeroTowerRankPanel{.panel = 292};
inline constexpr Link toHeroTowerChangePanel{.panel = 305};
inline constexpr Link toFigthBossPanel{.panel = 339, .ask = {20501}};
inline constexpr Link toFigthRewardShowPanel{.panel = 340, .shows = true};
inline constexpr Link toHurtShowPanel{.panel = 341, .ask = {20513}};
inline constexpr Link toExpeditionScene{.load = {"ExpeditionAssets PvpAssets", "arenaIcon iconMovie ExpeditionMc"},
                                        .scene = scenes::EXPEDITION_SCENE,
                                        .ask = {20101}};
inline constexpr Link toExpeditionExchangePanel{.load = {"ArenaAssets"}, .panel = 321, .ask = {20109}};
inline constexpr Link toSetautoFightBossPanel{.load = {"SuperBossAssets"}, .panel = 359, .shows = true};
inline constexpr Link toBossInfoPanel{.load = {"SuperBossAssets"}, .panel = 370, .shows = true};
inline constexpr Link toKillBossPanel{.load = {"KillBossAssets"}, .panel = 1016, .ask = {9205}};

void enterBossWorldScene();
void enterSuperBossWorldScene(int type);  // see SuperBossData::Type
void toSuperBossAward();
void heroBossBeginFight();
void tofoodBossBeginFight(int id);
void toExpeditionWaveInfoPanel(Long city);

}  // namespace LinkManager
