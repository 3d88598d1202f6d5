#pragma once
#include <string>
#include <vector>

#include "data/arena.h"

// Rewards and levels of the arenas. All arenas share one reward table, each with rows of its own.
struct Arena {
    enum Kind { ordinary, crossServer, topWar } kind = ordinary;
    int number = 1;  // the level of the ordinary arena, the line of the one across servers
};

namespace ArenaUtil {

Arena current();  // whose scene the player is in, with his own level or line

const ArenaRewardTempData* getMyBoxData(int rank, Arena = {});  // of the band that the rank lies in; null: none
std::vector<const ArenaRewardTempData*> getFrontBoxsData(int rank, Arena);  // the three bands to aim at
std::string getArenaBoxRewardStr(const ArenaRewardTempData&, int rank = 0,
                                 bool lines = true);  // rank 0: of the whole band

int getExchangeShowNum(int ratingId);
int getUserAreanLv();  // that the player's campaign allows
std::string getArenaMCPath(std::string_view name);

std::string getShowStr(std::string_view text, double width = 100, int size = 12);  // cut to fit, then with "..."

struct PlatformMarks {
    int yellowLv = 0, isYearBlue = 0, bluelv = 0;
};
PlatformMarks platformMarks(int packed);  // as rankings carry them

}  // namespace ArenaUtil
