#include "ui/scene/battle/battleStart.h"

#include "com/zolt/events/eventManager.h"
#include "globals/campaignData.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "net/message/warStart.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/battleReport.h"
#include "ui/common/loadRun.h"
#include "ui/common/newGuide.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"
#include "ui/map/mapManager.h"
#include "ui/map/placement.h"
#include "ui/map/placementRequests.h"
#include "ui/scene/battle/battleScene.h"

// What the server's consent to a battle sets off: its files, the heroes as they are now, and the scene.
namespace {

void startWave(const GCWarStartMessage&) {
    LoadRun::loadWarAssets(sceneLife(), [] {
        CampaignData.dungeonId = 0;
        auto& guide = NewGuide::getInstance();
        guide.giveUp(SideGuide::fujiGuide);  // no screen ends this one
        guide.closeGuide();                  // its veil would lie over the battlefield
        enterScene<BattleScene>();
        UIManager::hideMask();  // the tutorial's first battle was asked for behind it
        EventManager::dispatchEvent(GameEvent(GameEvent::DIALOG_PLAY));
        UserData.pveWarStartSign = true;
        const Call ready = [] { MapManager::heroListData(); };
        send(CG_Loading_HeroMessage{}, wholeRun(), {.done = ready, .refused = ready});
    });
}
const GoOnReply<&startWave> onWaveStart;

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
    MapManager::loadTowers(sceneLife(), map, [map] {
        layOutDungeon(map);
        LoadRun::loadWarAssets(sceneLife(), [] { enterScene<BattleScene>(); });
    });
}
const GoOnReply<&startDungeon> onDungeonStart;

struct Beginning : Counted {
    bool isAsked = false;
    LifeToken loading;  // the server has agreed; the scene from which it was asked lasts until the files are there
};

bool mayBegin() {
    const auto& beginning = shell<Beginning>();
    if (beginning.isAsked || beginning.loading) return false;
    if (!tellsLastBattle()) return true;
    AutoTip::addItem("Đang báo kết quả trận trước");
    return false;
}

}  // namespace

bool askForBattle(const Request& request, FollowUp then) {
    if (!mayBegin()) {
        then.refused(0);
        return false;
    }
    shell<Beginning>().isAsked = true;
    then.done = [] {
        shell<Beginning>().isAsked = false;
        if (!replyIsLate()) shell<Beginning>().loading = sceneLife().token();
    };
    then.refused = PlacementRequests::elseAskForMap([refused = std::move(then.refused)](int feedback) {
        shell<Beginning>().isAsked = false;
        refused(feedback);
    });
    send(request, wholeRun(), std::move(then));
    return true;
}
