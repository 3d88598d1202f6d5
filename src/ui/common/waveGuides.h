#pragma once

namespace WaveUtil {
void trigger();  // after every won battle of the campaign: introduces what the best wave opens
}
