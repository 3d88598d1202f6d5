/*
 * Covers the main scene, the town and garden, chat and tax, and the rings of buttons around towers
 * and free cells. Scenes and common windows go through links, while the tower menus are called
 * directly.
 */
#include "manager/link/home.h"
#include "manager/link/daily.h"
#include "manager/link/guild.h"
#include "ui/panel/tower/towerMenu.h"
#include "ui/scene/sceneType.h"
#include "ui/units/tower.h"
#include "ui/units/units.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// One cell for both openBuildings and askForHero, so the two rows speak of the same place.
constexpr GridPoint FREE{14, 10};

// Opens the menu of the first tower that has a hero, in the order of towerDic, and stops there. If
// no tower is manned it opens nothing, and panel 5 does not come.
void openManned() {
    for (const auto& [cell, tower] : Units.towerDic)
        if (tower->heroData()) return TowerMenu::open(*tower);
}

// The request in askForHero gives type and level as 0.
const std::vector<Way> rows{
    {.name = "home", .go = backToMainScene, .scene = SceneType.MAIN},
    {.name = "toTax", .go = [] { toTax(); }, .panel = 19},
    {.name = "toChatPanel",
     .go = [] { toChatPanel(); },
     .panel = 175,
     .excuses = {{"goes on beneath the button \"chat_face", "the faces to choose from lie over the lines"},
                 {"at RichTextField", "nobody tells lines again that were lost"}}},
    {.name = "openManned", .go = openManned, .panel = 5, .excuses = {{"is empty", "a ring of buttons"}}},
    {.name = "openBuildings",
     .go = [] { TowerMenu::openBuildings(FREE); },
     .panel = 6,
     .excuses = {{"is empty", "a ring of buttons"}}},
    {.name = "askForHero",
     .go = [] { TowerMenu::askForHero({.towerType = 0, .towerLevel = 0, .cell = FREE}); },
     .panel = 2},
    {.name = "toMainTownScene", .go = [] { toMainTownScene(); }, .scene = SceneType.MAIN_TOWN_SCENE},
    {.name = "toGardenScene", .go = [] { toGardenScene(); }, .scene = SceneType.GARDEN_SCENE},
};
const Ways ways{"home", rows};

}  // namespace
