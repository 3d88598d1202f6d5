#pragma once

// Fights between heroes tell what they bring themselves: the server sends no gain beside them.
struct FightGains {
    double silver = 0;
    int exploit = 0;
    int level = 0;  // as the player stands after them
    double exp = 0;
};
void bookFightGains(const FightGains&);

int winRate(int wins, int losses);  // in percent
