/*
 * Holds what field scenes share: arrive shows the battlefield, the way out and the sound switches,
 * and clear puts people to rest and asks for fresh user data. readyForBattle is the check before a
 * fight.
 */
#include "ui/scene/battle/fieldScene.h"

#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "ui/common/npcManager.h"
#include "ui/component/backButtton.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/shell.h"
#include "ui/map/battlefield.h"
#include "ui/map/placement.h"
#include "ui/panel/alertNotice.h"
#include "ui/units/lordAndTown.h"

void FieldScene::arrive(BackButtton& wayOut, Call leadsTo) {
    battlefield().setMapSpaceVisible(true);
    wayOut.show(*this, {Global.GAME_WIDTH() - 65.0, 552}, std::move(leadsTo));
    addChild(&shell<MusicUnit>());
}

void FieldScene::clear() {
    NpcManager::clear();
    UnitsManager::lordRests();
    LinkManager::refreshUserData();
}

bool readyForBattle() {
    const bool hasTowers = !Placements.towerHadBuild.empty();
    if (hasTowers && !UserData.curMapHeroInUse.empty()) return true;
    // Towers are asked for first: with neither towers nor heroes, the player hears of the towers.
    AlertNotice::show(getString(hasTowers ? "noHero" : "noTower"));
    return false;
}
