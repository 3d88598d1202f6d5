/*
 * Sends a player's team requests and keeps TeamFightData.hasInTeam in step with the answers. The
 * flag changes only on a reply, either to the request itself or to the team info message, which
 * keepTeam() reads.
 */
#include "ui/panel/battle3V3/teamOperations.h"

#include "globals/teamFightData.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "net/message/teamFight.h"
#include "ui/kit/window.h"

namespace {

void keepTeam(const GC_Teamfight_MyTeamInfoMessage& team) {
    // A zero team id means he is in no team, so the ready panel is closed as well.
    if (team.teamId.isZero())
        forgetTeam();
    else
        TeamFightData.hasInTeam = true;
}
const OnReply<&keepTeam> onTeam;

}  // namespace

void enterTeam(const Request& createOrJoin) {
    const Call entered = [] {
        TeamFightData.hasInTeam = true;
        LinkManager::toBattle3V3ReadyPanel();
    };
    const auto refused = [](int feedback) {
        // Should he be in a team after all, the answer reaches keepTeam(), which sets the flag
        // right.
        if (feedback == Feedback::LOST) send(CG_Teamfight_MyTeamInfoMessage{});  // he may be in one all the same
    };
    send(createOrJoin, sceneLife(), {.done = entered, .refused = refused});
}
void changeTeam(const Request& change) {
    send(change, sceneLife(), {.done = [] { send(CG_Teamfight_MyTeamInfoMessage{}); }});
}
void leaveTeam() {
    const Call left = [] {
        forgetTeam();
        send(CG_Teamfight_MyTeamInfoMessage{});  // the list offers the other teams again at once
    };
    send(CG_Teamfight_QuitMessage{UserData.uId}, wholeRun(), {.done = left});
}
void forgetTeam() {
    TeamFightData.hasInTeam = false;
    UIManager::closePanel(LinkManager::toBattle3V3ReadyPanel.panel);
}
