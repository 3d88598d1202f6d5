#pragma once
#include "net/wire/message.h"

// Which heroes fight, in their order.
template <int Type>
struct FormationHeroes {
    static constexpr int type = Type;
    int32_t formation = 0;
    std::vector<Long> heroIds{};
    void fields(Fields& f) { f(formation, heroIds); }
};
template <int Type>
struct FormationAsked {
    static constexpr int type = Type;
    int32_t formation = 0;  // 0: the one in use
    void fields(Fields& f) { f(formation); }
};
using CG_PVP_Hero_UPMessage = FormationHeroes<27002>;  // see sendLineUp()
struct LineUpAsked {
    bool changeHero = false;  // the formation that is stored is the one that fights
};
using CG_UpHero_StyleMessage = FormationAsked<10333>;
using GC_PVP_Hero_UPMessage = FormationHeroes<27005>;  // answers both

// The two of the season's qualifying.
using CG_QUALIFYING_MOULD_SETMessage = FormationAsked<32418>;
using GC_QUALIFYING_MOULD_SETMessage = FormationHeroes<32419>;
using CG_QUALIFYING_MOULD_CONFIRMMessage = FormationHeroes<32420>;
using GC_QUALIFYING_MOULD_CONFIRMMessage = Empty<32421>;

template <int Type>
struct HeroesChosen {
    static constexpr int type = Type;
    std::vector<Long> heroIds{};
    void fields(Fields& f) { f(heroIds); }
};
using CG_Expedition_Hero_AttendMessage = HeroesChosen<20103>;
using GC_Expedition_Hero_AttendMessage = Empty<20104>;
using CG_Expedition_Hero_Up2FightMessage = HeroesChosen<20107>;
using GC_Expedition_Hero_Up2FightMessage = Empty<20108>;  // the fight follows
