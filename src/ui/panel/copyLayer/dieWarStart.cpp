/*
 * Checks for a built tower, a hero in use and an order, in that sequence; the first one missing
 * shows its notice and nothing is sent.
 */
#include "ui/panel/copyLayer/dieWarStart.h"

#include "base/lang.h"
#include "globals/dieWarData.h"
#include "globals/userData.h"
#include "net/message/dieWar.h"
#include "net/serviceManager.h"
#include "ui/map/placement.h"
#include "ui/panel/alertNotice.h"

void startDieWar(int mapId, int waveId, bool continues) {
    if (Placements.towerHadBuild.empty()) return AlertNotice::show(getString("noTower"));
    if (UserData.curMapHeroInUse.empty()) return AlertNotice::show(getString("noHero"));
    // A run that continues passes even with orderNum at 0.
    if (!continues && DieWarData.orderNum <= 0) return AlertNotice::show(getString("dieWar_noOrderProp"));
    send(CG_DieWarStartMessage{.mapId = mapId, .waveId = waveId, .isFightSave = continues});
}
