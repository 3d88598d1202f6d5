#include "manager/link/home.h"
#include "ways.h"

namespace {

using namespace LinkManager;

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
};
const Ways ways{"explanations", rows};

}  // namespace
