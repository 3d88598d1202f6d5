#pragma once

struct FriendBean;

namespace FriendVisit {
void begin(const FriendBean&, bool isNpc = false);  // the own entry leads home
}
