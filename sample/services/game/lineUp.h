#pragma once
#include "../game.h"

// Who fights where he has chosen others than for his ordinary duels; none, as long as he has not.
enum class Formation : int32_t { MAIN = 1, WORLD_BOSS, CHAMPIONSHIP };
std::vector<Long> lineUpFor(Player&, Formation);

struct QualifyingLineUp {
    int32_t mould = 1;
    std::vector<Long> heroIds{};
};
QualifyingLineUp qualifyingLineUp(Player&, int32_t mould = 0);  // 0: the one that was saved last, and fights
