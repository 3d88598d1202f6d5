#pragma once
#include "base/life.h"

// In the first waves heroes come to help a new player. Each brings his own tower, speaks, and leaves with the battle.
class HelpHeroes {
public:
    static bool hasHeroHelp();                  // in the current wave
    static void addHelpHero();                  // as the fight begins
    static void removeTowerAndHero(Call then);  // after their closing words
};
