/*
 * Opens the windows that explain rules and features, plus one that lists prizes. Nothing has to be
 * pressed on the way: where a link needs arguments, the row passes fixed ones, such as
 * Feature::ZHUGONG.
 */
#include "base/prize.h"
#include "manager/link/games.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// The rows excused as empty show one picture, so a window without text is expected there.
const std::vector<Way> rows{
    {.name = "toReadme", .go = [] { toReadme(); }, .panel = 32, .excuses = {{"is empty", "one picture"}}},
    {.name = "toMonsterDesc",
     .go = [] { toMonsterDesc("1000"); },
     .panel = 167,
     .excuses = {{"is empty", "one picture"}}},
    {.name = "toGuideIntroPanel", .go = [] { toGuideIntroPanel(1, 1); }, .panel = 203},
    {.name = "toIntroducePopPanel", .go = [] { toIntroducePopPanel(1); }, .panel = 246},
    {.name = "explainFeature",
     .go = [] { explainFeature(Feature::ZHUGONG); },
     .panel = 245,
     .excuses = {{"is empty", "one picture"}}},
    {.name = "toRulePanel", .go = [] { toRulePanel(); }, .panel = 416},
    {.name = "toUnionWarRulePanel", .go = [] { toUnionWarRulePanel(); }, .panel = 190},
    {.name = "toMonoPolyRewardPanel",
     .go =
         [] {
             std::vector<Prize> prizes;
             // Gives {3, 1, 2} up to {3, 12, 2}: the code runs from 1 to 12 while the last number
             // stays 2.
             for (int code = 1; code <= 12; ++code) prizes.push_back({3, code, 2});
             toMonoPolyRewardPanel(prizes);
         },
     .panel = 219},
};
const Ways ways{"explanations", rows};

}  // namespace
