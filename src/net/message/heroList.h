#pragma once
#include "net/wire/message.h"

// All heroes of the player.
using CG_Loading_HeroMessage = Empty<10203>;

struct CG_Loading_Other_HeroMessage {  // the heroes of another player
    static constexpr int type = 10293;
    std::string uid;
    void fields(Fields& f) { f(uid); }
};
struct CG_Up_Hero_InfoMessage {  // heals all heroes with the offer that a platform's members choose from
    static constexpr int type = 28013;
    int32_t offer = 1;  // or 2
    void fields(Fields& f) { f(offer); }
};

struct HeroBean {
    Long heroId;
    int32_t heroCode = 0, level = 1, trait = 1, pvpState = 0, exp = 0;
    int32_t attackAppend = 0, luckyAppend = 0, speedAppend = 0, squareAppend = 0, hpAppend = 0;
    int32_t attackAppend1 = 0, luckyAppend1 = 0, speedAppend1 = 0, squareAppend1 = 0, hpAppend1 = 0;
    int32_t lvStar = 0, wnEquipOpenType = 0;
    bool isLock = false;
    void fields(Fields& f) {
        f(heroId, heroCode, level, trait, pvpState, exp);
        f(attackAppend, luckyAppend, speedAppend, squareAppend, hpAppend);
        f(attackAppend1, luckyAppend1, speedAppend1, squareAppend1, hpAppend1);
        f(lvStar, wnEquipOpenType, isLock);
    }
};
struct HeroSkinBean {
    Long heroId;
    int32_t skinCode = 0, state = 0;  // 0: it is shown
    void fields(Fields& f) { f(heroId, skinCode, state); }
};
struct HeroBondsBean {  // with other heroes; those with equipment follow from what he wears
    struct Bond {
        int32_t id = 0, grade = 0, state = 0;  // 1: it holds
        void fields(Fields& f) { f(id, grade, state); }
    };
    Long heroId;
    std::vector<Bond> bonds;
    void fields(Fields& f) { f(heroId, bonds); }
};
struct GC_Loading_HeroMessage {
    static constexpr int type = 10204;
    std::vector<HeroBean> dataProvider;
    std::vector<HeroSkinBean> skins;
    std::vector<HeroBondsBean> bonds{};
    void fields(Fields& f) {
        f(dataProvider, skins);
        f.ifSent(bonds);
    }
};
