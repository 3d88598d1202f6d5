/*
 * Offers ways to the special copies: their list, their map, a fight and the prizes after it. The
 * list is reached through the daily list and the fight through the map, while the prize panel gets
 * a message made up here, so no fight has to be won first.
 */
#include "manager/link/campaign.h"
#include "manager/link/daily.h"
#include "net/message/specialCopy.h"
#include "net/serviceManager.h"
#include "ui/scene/duplicate/duplicateWorldScene.h"
#include "ui/scene/sceneType.h"
#include "ways.h"

namespace {

using namespace LinkManager;

constexpr int SPECIAL_COPY = 30101;
const std::vector<Prize> PRIZES{{1, 1, 500}, {3, 3, 2}, {3, 5, 1}};  // silver and two kinds of items

void openCopyPrizes() {
    constexpr int ROBBER = 3001;
    GC_SpecialCopy_EndMessage end;
    // The first prize stands in both lists: here tied to the robber, and below among all three.
    end.normalPrizeList = {{PRIZES[0], ROBBER, 5}};
    end.alllPrizeList = PRIZES;
    Link{.panel = 214}(end);
}
void enterSpecialCopy() { send(CG_SpecialCopy_MapMessage{.mapId = SPECIAL_COPY}); }

const std::vector<Way> rows{
    {.name = "specialCopies",
     .go = [] { toDailyListPanel(); },
     .panel = 213,
     .steps = {"wait 1000", "press \"Tham gia\" 1"}},
    {.name = "copyPrizes", .go = openCopyPrizes, .panel = 214},
    {.name = "specialCopy",
     .go = [] { DuplicateWorldScene::ask(SPECIAL_COPY); },
     .scene = SceneType.DUPLICATE_WORLD_SCENE},
    {.name = "fightInSpecialCopy",
     .go = enterSpecialCopy,
     .scene = SceneType.DUPLICATE_BATTLE_SCENE,
     .steps = {"until scene 20", "wait 1000", "press FightBtn"}},
};
const Ways ways{"specialCopies", rows};

}  // namespace
