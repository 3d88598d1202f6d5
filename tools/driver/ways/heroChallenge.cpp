/*
 * Opens the hero challenge, its line-up, a running fight and the result, each row tied to activity
 * 305.
 */
#include "manager/link/fights.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Gives the seven steps from the line-up into the fight; only the last differs, "wait 1200" to
// stop at panel 350 or "until panel 349 30000" to see the result.
std::vector<std::string> fought(std::string last) {
    return {"until panel 348", "wait 300",        "press word_autoSelect", "press word_sure",
            "until panel 10",  "press word_sure", std::move(last)};
}

const std::vector<Way> rows{
    {.name = "toChallengePanel", .go = [] { toChallengePanel(); }, .panel = 347, .activities = {305}},
    {.name = "toChallengeHeroPanel", .go = [] { toChallengeHeroPanel(); }, .panel = 348, .activities = {305}},
    {.name = "challengeFights",
     .go = [] { toChallengeHeroPanel(); },
     .panel = 350,
     .activities = {305},
     .steps = fought("wait 1200")},
    {.name = "challengeResult",
     .go = [] { toChallengeHeroPanel(); },
     .panel = 349,
     .activities = {305},
     .steps = fought("until panel 349 30000")},
};
const Ways ways{"heroChallenge", rows};

}  // namespace
