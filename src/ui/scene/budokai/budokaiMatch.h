#pragma once
#include <string_view>

struct GC_InteractiveArena_FightMessage;

inline constexpr std::string_view BUDOKAI_SEARCH_ENDED = "budokai_search_ended";  // without a match

// The connection to the tournament's server, from the search to the fight.
namespace BudokaiMatch {
void connect(const GC_InteractiveArena_FightMessage&);
void closeConfirmation();
void giveUp(std::string_view notice);  // the player is back in the lobby, and searches no longer
}  // namespace BudokaiMatch
