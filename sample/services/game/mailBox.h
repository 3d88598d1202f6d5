#pragma once

struct Player;

void fillMailBox(Player&);  // with what a veteran has been sent in the last days
