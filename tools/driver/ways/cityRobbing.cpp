/*
 * Registers the city battle under the feature "cityRobbing": signing up through the daily list,
 * then the map and two windows that are opened from it.
 */
#include "manager/link/daily.h"
#include "manager/link/fights.h"
#include "ways.h"

namespace {

void enter() { LinkManager::toCityBattle(); }

// The three rows that use enter order "robCity=3" first. cityMap stops at the scene, cityInfo
// presses on to 270 and cityReports to 271.
const std::vector<Way> rows{
    {.name = "robbingSignUp",
     .go = [] { LinkManager::toDailyListPanel(); },
     .panel = 269,
     .steps = {"wait 1000", "press \"Tham gia\" 3"},
     .excuses = {{"opened again picture citySign_signEd", "the button keeps its word until then"}}},
    {.name = "cityMap", .go = enter, .scene = scenes::CITY_INFO_SCENE, .order = "robCity=3"},
    {.name = "cityInfo",
     .go = enter,
     .panel = 270,
     .order = "robCity=3",
     .steps = {"press \"Ngụy 22\"", "press \"Tấn công\""}},
    {.name = "cityReports",
     .go = enter,
     .panel = 271,
     .order = "robCity=3",
     .steps = {"press cityMain_citybtn3_default"}},
};
const Ways ways{"cityRobbing", rows};

}  // namespace
