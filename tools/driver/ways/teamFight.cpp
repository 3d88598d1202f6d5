#include "manager/link/fights.h"
#include "ways.h"

namespace {

const Call enter = [] { LinkManager::enter3V3Scence(); };

// The first team of the list takes him in, and its leader asks for a match once he is ready.
std::vector<std::string> joined(std::vector<std::string> more) {
    more.insert(more.begin(), {"until text \"Gia nhập\"", "press \"Gia nhập\"", "until panel 256", "wait 3500"});
    return more;
}

const std::vector<Way> rows{
    {.name = "enter3V3Scence", .go = enter, .scene = scenes::BATTLE_3V3},
    {.name = "newTeam", .go = enter, .panel = 257, .steps = {"until text \"Gia nhập\"", "press \"Lập đội\""}},
    {.name = "findTeam", .go = enter, .panel = 257, .steps = {"until text \"Gia nhập\"", "press \"Tìm đội\""}},
    {.name = "teamRoom", .go = enter, .panel = 256, .steps = joined({})},
    {.name = "teamFight",
     .go = enter,
     .scene = scenes::FIGHT_3V3,
     .steps = joined({"press team_word4", "until scene 25 20000", "wait 4000"})},
    {.name = "teamResult", .go = enter, .panel = 255, .steps = joined({"press team_word4", "until panel 255 120000"})},
    {.name = "teamRecords",
     .go = enter,
     .panel = 254,
     .steps = joined({"press team_word4", "until panel 255 120000", "press result33_ok", "until text \"Gia nhập\"",
                      "press \"Chiến báo\""})},
};
const Ways ways{"teamFight", rows};

}  // namespace
