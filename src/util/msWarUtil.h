#pragma once
#include "data/arena.h"
#include "globals/msWarData.h"

// The championship's bracket, as it stands in MSWarData, and its stakes.
namespace MSWarUtil {

inline constexpr double SEAT_WIDTH = 60, SEAT_HEIGHT = 24;
inline constexpr int FINAL_TIER = 4, CHAMPION_TIER = 5;

void initPosition();                               // an empty bracket
void seat(const std::vector<SideMatch::Player>&);  // those with a place in it, and a line behind each winner

std::vector<MSWarBetTemplateData> stakesFor(int stage, int level);  // the smallest first
const MSWarBetTemplateData* stakeOf(const ChampionshipBet&);        // null: the table lacks it

}  // namespace MSWarUtil
