#pragma once
#include <cstddef>
#include <vector>

// Which activities a player gets to see.

constexpr int FOR_ALL = 1, FOR_SOME = 2;  // the status of an activity
constexpr int GARDEN = 343;

bool isOpenToPlayer(int status);
bool isHeldBack(int activity);                                           // until he has come further
bool isInGarden(int activity);                                           // reached from there while it is open
bool staysWhenFolded(int activity);                                      // of the rows at the top
void placeAt(std::vector<int>& activities, int activity, size_t place);  // if it is among them
