#pragma once
#include "base/life.h"

// Pages that present what has just opened.

void showGuideIntro(int kind, int image = 0, Call closed = {});  // at certain waves

enum class Feature {
    ZHUGONG = 1,
    WUXING,
    QIANCENGTA,
    PANLONGZHEN,
    BAGUALU,
    JINGJICHANG,
    GUOGUANZHANJIANG,
    JINLANTING,
    MACHANG,
    MINGJU,
    NewArena
};
void announceFeature(Feature);  // that it is open; leads to the explanation
void explainFeature(Feature);   // in one to three pages
