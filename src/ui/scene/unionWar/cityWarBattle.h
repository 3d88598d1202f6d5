#pragma once
#include "net/message/cityWar.h"

// A battle of the city war is shown on two scenes, which hand it back and forth.
using CityWarBattle = std::shared_ptr<const GC_Alliance_challenge_reportMessage>;

void replayVanguardDuels(const CityWarBattle&);                              // loads the fighters first
void showVanguardResult(const CityWarBattle&, const std::string& sentence);  // then chariots and soldiers fight
