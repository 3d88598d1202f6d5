#pragma once

// Gold was won: coins rain for a moment.
struct MoneyDrop {
    static void run(int coinsAcross = 6, double seconds = 1);
};
