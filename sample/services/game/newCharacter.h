#pragma once

struct Player;

void settle(Player&);  // what a new character begins with: his server decides how far he has come
