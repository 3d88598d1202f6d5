/*
 * Offers ways to the equipment and artifact windows. Some windows have a link of their own; others
 * are opened straight from their class or function, with sample values in place of a player's
 * choice. Those over the artifact scene first need its assets, which a small helper loads.
 */
#include "globals/userData.h"
#include "manager/link/equipment.h"
#include "ui/panel/equip/equipBreakSurePanel.h"
#include "ui/scene/artifact/artifactWindows.h"
#include "util/heroUtil.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Looked up anew on each call, so the pool is asked when a way runs and not at start-up, when rows
// is built.
HeroRef saint() { return HeroUtil::getCodeHeroFormPool(142011); }
// Borrows only the load list of toArtifactScene, so the assets arrive without the scene being
// entered, and open runs after them.
void overArtifacts(Call open) { Link{.load = toArtifactScene.load}.then(std::move(open)); }

// The first two rows take the front of UserData.equip, so the player must own at least one piece
// by the time go runs.
const std::vector<Way> rows{
    {.name = "equipToStrong", .go = [] { equipToStrong(UserData.equip.front()->id); }, .panel = 9},
    {.name = "toOneKeyStrong",
     .go = [] { equipToStrong(UserData.equip.front()->id); },
     .panel = 157,
     .steps = {"press \"Tự Động\""}},
    {.name = "EquipBreakSurePanel",
     .go =
         [] {
             // The callback is empty: the question is shown, but a yes breaks nothing up.
             EquipBreakSurePanel::ask(wholeRun(), EquipBreakSurePanel::BREAK_UP,
                                      "Phân giải trang bị này để nhận:", [] {}, {{3, 4, 5}});
         },
     .panel = 171},
    {.name = "toEquipHolyPanel", .go = [] { toEquipHolyPanel(); }, .panel = 718},
    {.name = "toEquipHolySelectPanel", .go = [] { toEquipHolySelectPanel(UserData.equip); }, .panel = 719},
    {.name = "toArtifactScene", .go = [] { toArtifactScene(saint()); }, .scene = scenes::ARTIFACT_SCENE},
    {.name = "artifactStones", .go = [] { overArtifacts([] { openStones(saint()->id); }); }, .panel = 510},
    {.name = "spiritEquip", .go = [] { overArtifacts([] { openSpiritEquip(saint()->id, 7101, 12); }); }, .panel = 477},
    {.name = "artifactReset",
     .go = [] { overArtifacts([] {
                    // Here too the callback does nothing, so confirming resets no artifact.
                    confirmArtifactReset({30, 15, 3}, true, [] {});
                }); },
     .panel = 432},
    {.name = "toExtractStonePanel", .go = [] { toExtractStonePanel(); }, .panel = 507},
};
const Ways ways{"workshop", rows};

}  // namespace
