/*
 * Offers one way, which opens the daily sign-in on panel 26.
 */
#include "manager/link/daily.h"
#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Way> rows{
    {.name = "toDailySign", .go = [] { toDailySign(); }, .panel = 26},
};
const Ways ways{"signIn", rows};

}  // namespace
