/*
 * Reaches the fuzion scene by its link, and a fight by way of the anniversary scene, opened with
 * an empty list, and then scene 38.
 */
#include "manager/link/arenas.h"
#include "manager/link/events.h"
#include "ways.h"

namespace {

const std::vector<Way> rows{
    {.name = "toFuzionScene", .go = LinkManager::toFuzionScene, .scene = scenes::FUZION_SCENE},
    {.name = "fuzionFight",
     .go = [] { LinkManager::toAnniversaryScene(std::vector<int>()); },
     .scene = scenes::PVP_BATTLE,
     .steps = {"press Anniversary_enter1 3", "until scene 38", "wait 500", "press FinalPvP_battleBtn",
               "until scene 5 8000", "wait 3000"}},
};
const Ways ways{"fuzion", rows};

}  // namespace
