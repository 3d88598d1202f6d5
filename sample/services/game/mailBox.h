#pragma once
#include <vector>

struct Player;
struct Prize;
struct Visit;

void fillMailBox(Player&);                               // with what a veteran has been sent in the last days
void mailLateReward(Visit&, const std::vector<Prize>&);  // for a contest that is over; none: no mail
