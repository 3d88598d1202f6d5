/*
 * Builds the ways to two neighbouring panels, the gathering (274) and the pavilion (387), and to
 * what lies behind them; soulRecords first passes through the lucky users, because its record
 * button is pressed there.
 */
#include "manager/link/equipment.h"
#include "ways.h"

namespace {

void gathering() { LinkManager::toPolySoulPanel(); }
void pavilion() { LinkManager::toPolySoulNewPanel(); }

// Shared by both pavilion rows, which open the same panel and so meet the same complaint. It is
// copied into them and has to be built first.
const std::vector<Excuse> PRICES{{"which the window did not name", "the rules name it, no reply does"}};

const std::vector<Way> rows{
    {.name = "toPolySoulPanel", .go = gathering, .panel = 274},
    {.name = "soulLuckyUsers", .go = gathering, .panel = 296, .steps = {"press polySoul_luckyWord"}},
    {.name = "soulRecords",
     .go = gathering,
     .panel = 286,
     .order = "gathered=6",
     .steps = {"press polySoul_luckyWord", "press polySoul_myRecordBtn_1"}},
    {.name = "toPolySoulNewPanel", .go = pavilion, .panel = 387, .excuses = PRICES},
    {.name = "pavilionTactics",
     .go = pavilion,
     .panel = 387,
     .steps = {"press polySoulNew_menuBtn_0"},
     .excuses = PRICES},
};
const Ways ways{"polySoul", rows};

}  // namespace
