#pragma once

// What a player's progress through the waves brings with it.
namespace WaveUtil {

void trigger();  // after every won battle of the campaign: introduces what the best wave opens

bool waveIsInMapt(int mapId, int wave);

}  // namespace WaveUtil
