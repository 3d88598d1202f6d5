#pragma once

// The player's own map, as the server lays it out. Until it has come, nobody builds or fights there.
namespace HomeMap {

void ask(int mapId, int waveId);  // until an answer comes
void refresh();                   // the same for where he is; if he is elsewhere, once he returns
void askAgain();                  // likewise, but telling him of each failure

}  // namespace HomeMap
