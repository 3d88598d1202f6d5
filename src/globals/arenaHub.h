#pragma once

// Three arenas share one scene.
struct ArenaHubState {
    bool isInMSArena = false, isTopWar = false;  // across servers, and its final; neither: the ordinary one
    bool hasApplay = false;                      // for the arena across servers
    int lineNum = 0;                             // of the player there, from 1 to 3
};
inline ArenaHubState ArenaHub;
