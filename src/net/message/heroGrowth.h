#pragma once
#include "net/message/aboutHero.h"

// What the hero screens do to a hero: gear, lock, dismissal, post, next form, stars, and room for more of them.

template <int Type>
struct GearOnHero {
    static constexpr int type = Type;
    enum Place : int32_t { WORN = 3, UNIVERSAL_SLOT = 5 };
    Long equipId{}, heroId{};
    int32_t place = WORN;
    void fields(Fields& f) { f(equipId, heroId, place); }
};
using CG_Equip_OnMessage = GearOnHero<10505>;
using GC_Equip_OnMessage = GearOnHero<10506>;
template <int Type>
struct GearOffHero {
    static constexpr int type = Type;
    Long equipId{}, heroId{};
    void fields(Fields& f) { f(equipId, heroId); }
};
using CG_Equip_OffMessage = GearOffHero<10507>;
using GC_Equip_OffMessage = GearOffHero<10508>;
using CG_Hero_Open_UniversalEquipMessage = AboutHero<10632>;
using GC_Hero_Open_UniversalEquipMessage = AboutHero<10633>;

using CG_Delete_HeroMessage = AboutHero<10619>;
using GC_Delete_HeroMessage = AboutHero<10620>;

template <int Type>
struct HeroLock {
    static constexpr int type = Type;
    enum Action : int32_t { LOCK = 1, UNLOCK };
    int32_t action = LOCK;
    Long heroId{};
    void fields(Fields& f) { f(action, heroId); }
};
using CG_LOCK_DOMessage = HeroLock<32579>;
using GC_LOCK_DOMessage = HeroLock<32580>;

using CG_Hero_TraitUpMessage = AboutHero<10611>;  // to his next post
struct GC_Hero_TraitUpMessage {
    static constexpr int type = 10612;
    Long heroId{};
    int32_t level = 1, trait = 1;
    void fields(Fields& f) { f(heroId, level, trait); }
};

// To his next form. The first of the heroes is the one who is raised, the others are used up.
struct GodHeroMaterial {
    Long id{};
    int32_t heroCode = 0, grade = 0;
    void fields(Fields& f) { f(id, heroCode, grade); }
};
struct CG_Get_GodHeroMessage {
    static constexpr int type = 10623;
    std::vector<GodHeroMaterial> heroes{};
    void fields(Fields& f) { f(heroes); }
};
struct CG_Get_God_Omnipotent_HeroMessage {  // universal cards stand in for those who are missing
    static constexpr int type = 11627;
    int32_t kind = 6;
    std::vector<GodHeroMaterial> heroes{};
    void fields(Fields& f) { f(kind, heroes); }
};
template <int Type>
struct GodHeroRaised {
    static constexpr int type = Type;
    Long heroId{};
    std::vector<Long> consumed{};
    void fields(Fields& f) { f(heroId, consumed); }
};
using GC_Get_GodHeroMessage = GodHeroRaised<10624>;
using GC_Get_God_Omnipotent_HeroMessage = GodHeroRaised<11628>;
struct CG_Get_God_CountMessage {
    static constexpr int type = 11629;
    int32_t grade = 4;  // or 5
    void fields(Fields& f) { f(grade); }
};
struct GC_Get_God_CountMessage {
    static constexpr int type = 11630;
    int32_t cards = 0;
    void fields(Fields& f) { f(cards); }
};

using CG_Get_HeroSpiritCountMessage = Empty<10625>;
struct GC_Get_HeroSpiritCountMessage {
    static constexpr int type = 10626;
    int32_t spirits = 0;
    void fields(Fields& f) { f(spirits); }
};
using CG_Hero_AwakeningMessage = AboutHero<10627>;
struct GC_Hero_AwakeningMessage {
    static constexpr int type = 10628;
    Long heroId{};
    int32_t lvStar = 0, spirits = 0;
    void fields(Fields& f) { f(heroId, lvStar, spirits); }
};
using CG_Hero_SealMessage = AboutHero<10629>;  // he is given up for spirits
struct GC_Hero_SealMessage {
    static constexpr int type = 10630;
    int32_t spirits = 0;
    std::vector<Long> heroIds{};
    void fields(Fields& f) { f(spirits, heroIds); }
};

using CG_Hero_OpenGridOpenPanelMessage = Empty<10640>;
struct GC_Hero_OpenGridOpenPanelMessage {
    static constexpr int type = 10641;
    int32_t added = 0, held = 0;  // slots so far, and what pays for more
    void fields(Fields& f) { f(added, held); }
};
template <int Type>
struct HeroSlots {
    static constexpr int type = Type;
    int32_t count = 0;
    void fields(Fields& f) { f(count); }
};
using CG_Hero_OpenGridMessage = HeroSlots<10642>;
using GC_Hero_OpenGridMessage = HeroSlots<10643>;
struct GC_HERO_GRID_INFOMessage : HeroSlots<11954> {  // all that were ever added; comes by itself
    static constexpr bool hasResult = false;
};

// The k-th slot that is added costs k.
constexpr int heroSlotsPrice(int added, int count) { return count * (2 * added + count + 1) / 2; }
