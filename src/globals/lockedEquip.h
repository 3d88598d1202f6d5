#pragma once
#include <optional>
#include <set>

#include "base/long.h"

// The pieces of equipment that the player has locked. None: the server has not told yet which.
inline std::optional<std::set<Long>> LockedEquip;
