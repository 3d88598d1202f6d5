/*
 * Registers the dungeon, wave and quick battle windows, the world map and a battle under the
 * feature "campaign". Some rows open a window by a link, while others first fill it with sample
 * prizes or ask the service to start a wave.
 */
#include "manager/link/campaign.h"
#include "data/dungeon.h"
#include "globals/userData.h"
#include "net/message/warStart.h"
#include "net/serviceManager.h"
#include "ui/kit/panel.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/scene/sceneManager.h"
#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Prize> PRIZES{{1, 1, 500}, {3, 3, 2}, {3, 5, 1}};  // silver and two kinds of items

void openFightPrizes() {
    Link{.load = {"", "fightResult"}}.then([] {  // as a battle would have loaded it
        // The panel is filled before it is opened, and only once the load is done, so it never
        // shows without its prizes.
        panel<FightPrizePanel>()->update({120, 30, 60, PRIZES}, {});
        toFightPrizePanel();
    });
}
// Only sends the request, for the map and wave the player is at. The battle scene has to follow
// from the answer.
void startWave() { send(CGWarStartMessage{.mapId = UserData.curMapId, .waveId = UserData.curWaveId}); }

// The lambdas put off look-ups such as dungeonData().find(101110) until the way is taken. The rows
// themselves are built at start-up.
const std::vector<Way> rows{
    {.name = "toTranScriptPanel",
     .go = [] { toTranScriptPanel(101210); },
     .panel = 39,
     .excuses = {{"at NewsBand", "its news roll by"}}},
    {.name = "toWantedPanel", .go = [] { toWantedPanel(dungeonData().find(101110), Call()); }, .panel = 40},
    {.name = "toChooseWave", .go = [] { toChooseWave(1, 5); }, .panel = 80},
    {.name = "toQuickBattlePanel", .go = [] { toQuickBattlePanel(); }, .panel = 37},
    {.name = "toFastBattlePanel", .go = [] { toFastBattlePanel(); }, .panel = 472, .order = "give=3,13,20"},  // tickets
    {.name = "fightPrizes", .go = openFightPrizes, .panel = 11},
    {.name = "worldMap", .go = [] { SceneManager::enter(SceneType.WORLD_MAP); }, .scene = SceneType.WORLD_MAP},
    {.name = "startWave", .go = startWave, .scene = SceneType.BATTLE},
};
const Ways ways{"campaign", rows};

}  // namespace
