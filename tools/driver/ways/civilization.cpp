/*
 * Ties two civilization links to the panel 505 and the scene they should lead to, in a table
 * handed to a Ways object.
 */
#include "manager/link/fights.h"
#include "manager/link/soldiers.h"
#include "ways.h"

namespace {

const std::vector<Way> rows{
    {.name = "toCivilizationBattlePanel", .go = [] { LinkManager::toCivilizationBattlePanel(); }, .panel = 505},
    {.name = "toCivilizationBattleScene",
     .go = LinkManager::toCivilizationBattleScene,
     .scene = scenes::CIVILIZATION_SCENE},
};
// Stays below rows: objects at this level are built in order of definition, so the table is filled
// by then.
const Ways ways{"civilization", rows};

}  // namespace
