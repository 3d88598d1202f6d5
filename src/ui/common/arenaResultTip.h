#pragma once

namespace ArenaUtil {
void battleResultAutoTip(int rankBefore, int rankAfter, bool won);  // what a fight has changed
}
