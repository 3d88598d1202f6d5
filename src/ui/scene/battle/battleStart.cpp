#include "com/zolt/events/eventManager.h"
#include "globals/campaignData.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "net/message/warStart.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/loadRun.h"
#include "ui/common/newGuide.h"
#include "ui/map/mapManager.h"
#include "ui/map/placement.h"
#include "ui/scene/battle/battleScene.h"

// What the server's consent to a battle sets off: its files, the heroes as they are now, and the scene.
namespace {

void startWave(const GCWarStartMessage&) {
    LoadRun::loadWarAssets(wholeRun(), [] {
        CampaignData.dungeonId = 0;
        NewGuide::getInstance().closeGuide();  // its veil would lie over the battlefield
        enterScene<BattleScene>();
        EventManager::dispatchEvent(GameEvent(GameEvent::DIALOG_PLAY));
        UserData.pveWarStartSign = true;
        const Call ready = [] { MapManager::heroListData(); };
        send(CG_Loading_HeroMessage{}, wholeRun(), {.done = ready, .refused = ready});
    });
}
const OnReply<&startWave> onWaveStart;

void layOutDungeon(const GCDungeonStartMessage& map) {
    const int id = CampaignData.dungeonId = map.dungeonId;  // 1, three digits of the map, the level, 0
    CampaignData.mapId = id / 100 % 1000;
    CampaignData.levelType = id / 10 % 10;
    scene<BattleScene>();  // hears of the heroes even before it is entered
    UserData.pveWarStartSign = true;
    MapManager::updateDungeon(map, CampaignData.levelType);
}

// The map comes first: it says which monsters and whose skills are to be loaded.
void startDungeon(const GCDungeonStartMessage& map) {
    MapManager::loadTowers(map, [map] {
        layOutDungeon(map);
        LoadRun::loadWarAssets(wholeRun(), [] { enterScene<BattleScene>(); });
    });
}
const OnReply<&startDungeon> onDungeonStart;

}  // namespace
