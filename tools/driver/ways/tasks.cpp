/*
 * Offers ways to task, online gift and liveness panels, each by one link call. Order strings set
 * the state a panel is to show, such as the third day of the first week. The online gift has three
 * rows for panel 14 that differ in pf alone. In the first week's panel a claim changes what it
 * shows next, hence its excuse.
 */
#include "manager/link/daily.h"
#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Way> rows{
    {.name = "to3Activity", .go = [] { to3Activity(); }, .panel = 13, .order = "minutes=1", .steps = {"wait 500"}},
    {.name = "toOnLineActivity", .go = [] { toOnLineActivity(); }, .panel = 14},
    {.name = "onlineGiftInGameHall", .go = [] { toOnLineActivity(); }, .panel = 14, .pf = "qqgame"},
    {.name = "onlineGiftOnQzone", .go = [] { toOnLineActivity(); }, .panel = 14, .pf = "qzone"},
    {.name = "to7Activity",
     .go = [] { to7Activity(); },
     .panel = 12,
     .order = "firstWeek=3",
     .excuses = {{"opened again", "after a claim it shows what tomorrow brings"}}},
    {.name = "toMainTask", .go = [] { toMainTask(); }, .panel = 15},
    {.name = "toLivenessPanel",
     .go = [] { toLivenessPanel(); },
     .panel = 537,
     .order = "liveness=70,520",
     .excuses = {{"press \"Liveness_b", "a box that is not reached only tells what it holds"}}},
    {.name = "toDailyListPanel", .go = [] { toDailyListPanel(); }, .panel = 211},
    {.name = "toMergePanel", .go = [] { toMergePanel(); }, .panel = 345},
};
const Ways ways{"tasks", rows};

}  // namespace
