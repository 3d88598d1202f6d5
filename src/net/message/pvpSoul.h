/*
 * Gives number and shape to the messages by which war souls are bought, worn, raised and set with
 * gems. Four templates supply the common shapes, and what a bare number means, such as a code, a
 * level or the essence left, depends on the alias that uses it. An id names one owned thing, a
 * code its kind, and the two must not be mixed up. Many replies are empty or do not repeat the
 * hero or soul, so the sender has to remember what it asked about.
 */
#pragma once
#include <array>

#include "base/prize.h"
#include "net/wire/message.h"

// War souls. Many of their messages have the same few fields.
template <int Type>
struct SoulOfHero {
    static constexpr int type = Type;
    Long heroId{};
    void fields(Fields& f) { f(heroId); }
};
template <int Type>
struct SoulNumber {
    static constexpr int type = Type;
    int32_t number = 0;
    void fields(Fields& f) { f(number); }
};
template <int Type>
struct SoulHeroAndNumber {
    static constexpr int type = Type;
    Long heroId{};
    int32_t number = 0;
    void fields(Fields& f) { f(heroId, number); }
};
// The vector is handed over whole, so Entry must be something Fields can take, such as a struct
// with its own fields method.
template <int Type, class Entry>
struct SoulList {
    static constexpr int type = Type;
    std::vector<Entry> list{};
    void fields(Fields& f) { f(list); }
};

// ------------------------------------------------------------------------------------------------ altar and shop

using CG_PvpSoul_AltarMessage = Empty<3740>;
using CG_PvpSoul_Altar_UpgradeMessage = Empty<3742>;
struct GC_PvpSoul_AltarMessage {  // answers both
    static constexpr int type = 3741;
    int32_t level = 0, exp = 0, essence = 0;
    void fields(Fields& f) { f(level, exp, essence); }
};

using CG_PvpSoul_ShopOptMessage = Empty<3758>;
struct GC_PvpSoul_ShopOptMessage {
    static constexpr int type = 3759;
    struct Offer {
        int32_t soulCode = 0, price = 0;
        bool owned = false;
        void fields(Fields& f) { f(soulCode, price, owned); }
    };
    int32_t essence = 0;
    std::vector<Offer> offers{};
    void fields(Fields& f) { f(essence, offers); }
};
using CG_PvpSoul_ShopBuyMessage = SoulNumber<3760>;  // the soul's code
using GC_PvpSoul_ShopBuyMessage = SoulNumber<3761>;  // essence left
// Selling goes by the id of one owned soul, while buying goes by a code. The reply holds what is
// left, so it replaces the shown essence and is not added to it.
struct CG_PvpSoul_SellMessage {
    static constexpr int type = 3767;
    Long soulId{};
    void fields(Fields& f) { f(soulId); }
};
using GC_PvpSoul_SellMessage = SoulNumber<3768>;  // the same

using CG_PvpSoul_ExchangeOpenMessage = Empty<3775>;
using GC_PvpSoul_ExchangeOpenMessage = SoulList<3776, Prize>;  // what he holds of the things asked for
struct CG_PvpSoul_ExchangeMessage {
    static constexpr int type = 3773;
    int32_t row = 0, count = 1;
    void fields(Fields& f) { f(row, count); }
};
using GC_PvpSoul_ExchangeMessage = SoulList<3774, Prize>;

// --------------------------------------------------------------------------------------------------- who wears what

struct OwnedSoul {
    Long soulId{};
    int32_t soulCode = 0, level = 0;
    Long heroId{};
    void fields(Fields& f) { f(soulId, soulCode, level, heroId); }
};
using CG_PvpSoul_ListMessage = Empty<3762>;
using GC_PvpSoul_ListMessage = SoulList<3763, OwnedSoul>;

// The same link as in OwnedSoul, seen from the hero. It holds only the code, so it cannot tell
// which of two souls of one kind he wears.
struct SoulWearer {
    Long heroId{};
    int32_t soulCode = 0;  // 0: none
    void fields(Fields& f) { f(heroId, soulCode); }
};
using CG_PvpSoul_HeroMessage = Empty<3764>;
using GC_PvpSoul_HeroMessage = SoulList<3765, SoulWearer>;

using CG_PvpSoul_Hero_InfoMessage = SoulOfHero<3743>;
// One message serves for putting on and taking off. A soulId left at its default means taking off,
// so it must be filled in before a soul is put on.
struct CG_PvpSoul_HeroUpMessage {
    static constexpr int type = 3766;
    Long heroId{}, soulId{};  // 0 takes it off
    void fields(Fields& f) { f(heroId, soulId); }
};
struct GC_PvpSoul_Hero_InfoMessage : SoulWearer {  // answers both
    static constexpr int type = 3744;
    // An attack of 1250 therefore stands for 12.5, while speed is taken as it is.
    struct Figures {  // attack and hit points in hundredths
        int32_t attack = 0, speed = 0, hp = 0;
    };
    int32_t strengthenLevel = 0, refineLevel = 0;
    std::array<Figures, 6> attList{};  // of the soul itself, strengthening, refining, gems, assimilation and gathering
    void fields(Fields& f) {
        f(heroId, soulCode, strengthenLevel, refineLevel);
        // The six entries are known by position alone and no count is passed: 6 times 3 makes 18
        // numbers after the first four. A new source in the middle would shift all that follow.
        for (auto& one : attList) f(one.attack, one.speed, one.hp);
    }
};

// ------------------------------------------------------------------------- raising one; replies tell the new level

using CG_PvpSoul_Strengthen_OptMessage = SoulHeroAndNumber<3745>;  // how many times
using GC_PvpSoul_Strengthen_OptMessage = SoulNumber<3746>;
using CG_PvpSoul_Refine_OptMessage = SoulOfHero<3747>;
using GC_PvpSoul_Refine_OptMessage = SoulNumber<3748>;
using CG_PvpSoul_Refine_UpgradeMessage = SoulOfHero<3769>;
using GC_PvpSoul_Refine_UpgradeMessage = SoulNumber<3770>;
using CG_PvpSoul_ZhuanjingMessage = SoulOfHero<4208>;
using GC_PvpSoul_ZhuanjingMessage = SoulNumber<4209>;
using CG_PvpSoul_ResetMessage = SoulOfHero<4214>;
using GC_PvpSoul_ResetMessage = SoulList<4215, Prize>;  // the refund

// Needs its own fields, because the inherited one would still compile but leave out level.
struct SoulBond : SoulWearer {
    int32_t level = 0;
    void fields(Fields& f) { f(heroId, soulCode, level); }
};
using CG_PvpSoul_ZhuanShuMessage = Empty<4200>;
using GC_PvpSoul_ZhuanShuMessage = SoulList<4201, SoulBond>;
// Type number and fields come from the base. The operation travels in number, whose default of 0
// is RAISE; LOOSEN is 1.
struct CG_PvpSoul_ZhuanShuOptMessage : SoulHeroAndNumber<4202> {
    enum : int32_t { RAISE, LOOSEN };
};
using GC_PvpSoul_ZhuanShuOptMessage = Empty<4203>;

// The panel and the raising have replies of the same shape, so one display can be filled from
// either. Neither names the soul.
template <int Type>
struct SoulAssimilation {
    static constexpr int type = Type;
    int32_t level = 0, held = 0;  // of what it costs
    void fields(Fields& f) { f(level, held); }
};
using CG_PvpSoul_TongHua_PanelMessage = SoulNumber<4204>;  // the soul's code
using GC_PvpSoul_TongHua_PanelMessage = SoulAssimilation<4205>;
using CG_PvpSoul_TongHuaMessage = SoulHeroAndNumber<4206>;  // the same
using GC_PvpSoul_TongHuaMessage = SoulAssimilation<4207>;

using CG_PvpSoul_Juhun_PanelMessage = SoulNumber<4210>;  // the same
struct GC_PvpSoul_Juhun_PanelMessage {
    static constexpr int type = 4211;
    int32_t actIndex = 0, level = 0;  // the talent that is awake; 0: none
    std::vector<Prize> held{};
    void fields(Fields& f) { f(actIndex, level, held); }
};
// RAISE is 0 and RESET 1, so a request whose operation is left alone raises.
struct CG_PvpSoul_Juhun_OptMessage {
    static constexpr int type = 4212;
    enum Operation : int32_t { RAISE, RESET };
    int32_t soulCode = 0, operation = RAISE;
    void fields(Fields& f) { f(soulCode, operation); }
};
using GC_PvpSoul_Juhun_OptMessage = Empty<4213>;

// ------------------------------------------------------------------------------------------------------------- gems

struct SoulGems {
    Long gemId{};
    int32_t gemCode = 0, num = 0;
    void fields(Fields& f) { f(gemId, gemCode, num); }
};
using CG_PvpSoul_Gem_ListMessage = Empty<3749>;
using CG_PvpSoul_Gem_ClearUpMessage = Empty<3757>;
using GC_PvpSoul_Gem_ListMessage = SoulList<3750, SoulGems>;  // answers both

// An entry does not prove that a gem is set: look at gemCode before using gemId.
struct SetGem {
    Long gemId{};
    int32_t gemCode = 0, gemIndex = 0;  // code 0: the slot is empty
    void fields(Fields& f) { f(gemId, gemCode, gemIndex); }
};
using CG_PvpSoul_Gem_HeroMessage = SoulOfHero<3751>;
using GC_PvpSoul_Gem_HeroMessage = SoulList<3752, SetGem>;
// gemIndex matters in both directions. When a gem is taken out, gemId is 0, and the slot is all
// that tells which one is meant.
struct CG_PvpSoul_Gem_InlayMessage {
    static constexpr int type = 3753;
    Long heroId{}, gemId{};  // 0 takes it out
    int32_t gemIndex = 0;
    void fields(Fields& f) { f(heroId, gemId, gemIndex); }
};
using GC_PvpSoul_Gem_InlayMessage = Empty<3754>;

// count is the number of results, so the gems used up have to be reckoned separately.
struct CG_PvpSoul_Gem_SynMessage {
    static constexpr int type = 3755;
    int32_t gemCode = 0, count = 1;  // of the better ones that are to be made
    void fields(Fields& f) { f(gemCode, count); }
};
using GC_PvpSoul_Gem_SynMessage = SoulNumber<3756>;  // the new code
struct CG_PvpSoul_GemForgeMessage {
    static constexpr int type = 3777;
    Long gemId{};
    void fields(Fields& f) { f(gemId); }
};
using GC_PvpSoul_GemForgeMessage = SoulNumber<3778>;  // the same
// The request holds a list of these, so several gems can be given at once, each with its own
// number.
struct GemsGiven {
    Long gemId{};
    int32_t num = 1;
    void fields(Fields& f) { f(gemId, num); }
};
using CG_PvpSoul_Gem_ResolveMessage = SoulList<4216, GemsGiven>;
using GC_PvpSoul_Gem_ResolveMessage = SoulList<4217, Prize>;  // the refund
