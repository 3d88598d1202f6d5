/*
 * Offers two pairs of ways, one pair for the copy area and one for the hidden pass. In each pair
 * the first way sends the opening message alone and ends in the outer scene, while the second
 * chains a war start to it.
 */
#include "globals/hidePassData.h"
#include "net/message/dieWar.h"
#include "net/message/hidePass.h"
#include "net/serviceManager.h"
#include "ui/scene/dieWar/dieWarWorldScene.h"
#include "ui/scene/sceneType.h"
#include "ways.h"

namespace {

constexpr int COPY_AREA = 10001;

void fightInCopyArea() {
    send(CG_InDieWarMapMessage{.mapId = COPY_AREA}, wholeRun(),
         {.done = [] { DieWarWorldScene::toWarStart(COPY_AREA, 1); }});
}
void fightInHiddenPass() {
    // HidePassData is read inside done, so the second message carries the ids held at that moment,
    // not those from before the first send.
    send(CG_HiddenMap_InItMessage{}, wholeRun(), {.done = [] {
             send(CG_HiddenMap_WarStartMessage{{HidePassData.mapId, HidePassData.waveId}});
         }});
}

const std::vector<Way> rows{
    {.name = "copyArea", .go = [] { send(CG_InDieWarMapMessage{.mapId = COPY_AREA}); }, .scene = SceneType.DIE_WORLD},
    {.name = "fightInCopyArea", .go = fightInCopyArea, .scene = SceneType.DIE_BATTLE},
    {.name = "hiddenPass", .go = [] { send(CG_HiddenMap_InItMessage{}); }, .scene = SceneType.HIDE_PASS_SCENE},
    {.name = "fightInHiddenPass", .go = fightInHiddenPass, .scene = SceneType.HIDE_PASS_BATTLE_SCENE},
};
const Ways ways{"sideBattles", rows};

}  // namespace
