#pragma once

// What a player's progress through the waves brings with it.
namespace WaveUtil {

void trigger();  // after every won battle of the campaign: introduces what the best wave opens

bool waveIsInMapt(int mapId, int wave);
int placeOnMap(int mapId, int waveId);  // among the waves of its row, counted from 1; 0: it is none of them

}  // namespace WaveUtil
