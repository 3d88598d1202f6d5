/*
 * Offers ways through the three-against-three fights. The first goes by the daily list and tests
 * that entrance, while the others use the link directly and press on to a team, its records or a
 * fight.
 */
#include "manager/link/daily.h"
#include "manager/link/fights.h"
#include "ways.h"

namespace {

const Call enter = [] { LinkManager::enter3V3Scence(); };
// Given to the rows that need an earlier fight, such as the records. teamFight and teamResult
// replay the same record, but one stops in the fight and the other waits for panel 255.
constexpr auto FOUGHT = "teamFight=fought";

const std::vector<Way> rows{
    {.name = "enter3V3Scence",
     .go = [] { LinkManager::toDailyListPanel(); },
     .scene = scenes::BATTLE_3V3,
     .steps = {"wait 1000", "press \"Tham gia\" 2"}},
    {.name = "newTeam", .go = enter, .panel = 257, .steps = {"press \"Lập đội\""}},
    {.name = "findTeam", .go = enter, .panel = 257, .steps = {"press \"Tìm đội\""}},
    {.name = "teamRoom", .go = enter, .panel = 256, .order = FOUGHT, .steps = {"press \"Đội của tôi\""}},
    {.name = "teamRecords", .go = enter, .panel = 254, .order = FOUGHT, .steps = {"press \"Chiến báo\""}},
    {.name = "teamFight",
     .go = enter,
     .scene = scenes::FIGHT_3V3,
     .order = FOUGHT,
     .steps = {"press \"Chiến báo\"", "press record33_word", "until scene 25", "wait 4000"}},
    {.name = "teamResult",
     .go = enter,
     .panel = 255,
     .order = FOUGHT,
     .steps = {"press \"Chiến báo\"", "press record33_word", "until panel 255 120000"}},
};
const Ways ways{"teamFight", rows};

}  // namespace
