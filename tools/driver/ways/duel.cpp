/*
 * Leads to the player fights and their windows, through links or by sending a fight directly. Rows
 * that need preparation share a helper, so the row for a fight and the row for its window start
 * alike.
 */
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/sendFight.h"
#include "net/message/pvpFight.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Stands both in the message and in enemyUID, so that the two name the same opponent.
constexpr Long RIVAL = Long::of(int64_t{900'001});

// Starts the fight without any window before it: duel ends in the battle scene, while duelResult
// goes on through scene 5 to panel 24.
void challenge() { sendFight(FightType::PVP_NORMAL, CG_PVP_FightMessage{RIVAL}, {.enemyUID = RIVAL}); }
void meetWaveBoss() {
    // Set before the panel is opened, so that the boss is already chosen when the panel comes up.
    UserData.curWaveBossId = 301;
    toPvpWavePopPanel();
}

const std::vector<Way> rows{
    {.name = "enterPvpWorldMap",
     .go = [] { enterPvpWorldMap(true); },
     .scene = scenes::PVP_WORLD,
     .excuses = {{"at PvpMapLayer", "each time others are there"}}},
    {.name = "toPvpQuickBattlePanel",
     .go = [] { enterPvpWorldMap(true); },
     .panel = 115,
     .steps = {"until text \"Bá Vương\"", "press pvpMain_labelBg"}},
    {.name = "qualifyingLineUp", .go = [] { toHeroPvpSelectPanel(3); }, .panel = 23},
    {.name = "expeditionAttendance", .go = [] { toHeroPvpSelectPanel(1); }, .panel = 23},
    {.name = "duel", .go = challenge, .scene = scenes::PVP_BATTLE},
    {.name = "duelResult",
     .go = challenge,
     .panel = 24,
     .steps = {"until scene 5", "wait 3000", "click middle 455", "until panel 24", "wait 2500"}},
    {.name = "toPvpWavePopPanel",
     .go = meetWaveBoss,
     .panel = 139,
     .excuses = {{"orders instead of", "the client counts the order on the way back to the wave"}}},
    {.name = "waveBoss",
     .go = meetWaveBoss,
     .scene = scenes::PVP_BATTLE,
     .steps = {"until panel 139", "press word_label_7"}},
};
const Ways ways{"duel", rows};

}  // namespace
