#pragma once

// Where a wave stands in the campaign.
namespace WaveUtil {

bool waveIsInMapt(int mapId, int wave);
int placeOnMap(int mapId, int waveId);  // among the waves of its row, counted from 1; 0: it is none of them

}  // namespace WaveUtil
