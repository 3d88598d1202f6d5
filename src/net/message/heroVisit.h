#pragma once
#include "net/message/workShapes.h"

// Famous heroes stay on the world map for a while; wine and sparring win their favour. Requests name the hero's code.

using CG_VisitHero_InfoMessage = AboutNumber<5712>;
struct GC_VisitHero_InfoMessage {
    static constexpr int type = 5713;
    int32_t heroCode = 0, favour = 0, wine = 0, freeUsed = 0, paidUsed = 0, secondsLeft = 0;
    void fields(Fields& f) { f(heroCode, favour, wine, freeUsed, paidUsed, secondsLeft); }
};
struct CG_VisitHero_ToastMessage {
    static constexpr int type = 5714;
    int32_t heroCode = 0, cups = 1;
    void fields(Fields& f) { f(heroCode, cups); }
};
struct GC_VisitHero_ToastMessage {
    static constexpr int type = 5715;
    int32_t favour = 0, wine = 0;
    void fields(Fields& f) { f(favour, wine); }
};
using CG_VisitHero_ChallengeMessage = AboutNumber<5716>;  // a fight answers it
using CG_VisitHero_AwardMessage = AboutNumber<5717>;
using GC_VisitHero_AwardMessage = Empty<5718>;
