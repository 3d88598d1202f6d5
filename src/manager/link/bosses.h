/*
 * Declares the links to bosses, towers and the expedition, with functions for what takes several
 * steps or depends on a type, an id or a city.
 */
#pragma once
#include "manager/link/link.h"

// Bosses, towers to climb and the expedition.
namespace LinkManager {

extern const Link toThousandTowerPanel, toThousandTowerRankPanel;
extern const Link toThousandToweFightTipPanel;  // sweep
extern const Link toHeroTowerScene, toHeroTowerRankPanel, toHeroTowerChangePanel, toFigthBossPanel,
    toFigthRewardShowPanel, toHurtShowPanel, toExpeditionScene, toExpeditionExchangePanel, toSetautoFightBossPanel,
    toBossInfoPanel, toKillBossPanel;

void enterBossWorldScene();
// Types outside the range lead nowhere, and the guild's boss needs no wave.
void enterSuperBossWorldScene(int type);  // see SuperBossData::Type
void toSuperBossAward();
void heroBossBeginFight();
void tofoodBossBeginFight(int id);
void toExpeditionWaveInfoPanel(Long city);

}  // namespace LinkManager
