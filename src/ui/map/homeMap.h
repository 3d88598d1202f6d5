#pragma once

// The player's own map, as the server lays it out. Until it has come, nobody builds or fights there.
namespace HomeMap {

void ask(int mapId, int waveId);  // until an answer comes
void askAgain();                  // where the server has the player; if he is elsewhere, once he returns

}  // namespace HomeMap
