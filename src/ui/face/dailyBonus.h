#pragma once

// One feature gives more for some hours. Its icon among the activities tells which, and leads there.
void askDailyBonus();
void openDailyBonus();
