/*
 * Defines the requests and replies for raising heroes to their highest form, for the heavenly
 * book, magic slots, upgrade materials and skins. Each message pairs a type number with a fields()
 * that hands its members to Fields one after another, so the order inside f(...) is the layout and
 * must change on both ends together. The book and magic requests double as queries: with their
 * last number left at 0 they only ask, and the same reply type carries the current state back.
 */
#pragma once
#include "base/prize.h"
#include "net/message/aboutHero.h"
#include "net/message/heroList.h"

// The highest form of heroes, and their skins.
using CG_Hero_UpGradeMessage = AboutHero<4670>;
struct GC_Hero_UpGradeMessage {  // heroes that have just reached it
    static constexpr int type = 4671;
    struct Entry {
        Long id;
        int32_t heroCode = 0;
        void fields(Fields& f) { f(id, heroCode); }
    };
    std::vector<Entry> heroList;
    void fields(Fields& f) { f(heroList); }
};

struct CG_Hero_HeavenlyBook_OptMessage {
    static constexpr int type = 4672;
    Long heroId{};
    int32_t raise = 0;  // 0 only asks
    void fields(Fields& f) { f(heroId, raise); }
};
struct GC_Hero_HeavenlyBook_OptMessage {
    static constexpr int type = 4673;
    Long heroId{};
    int32_t level = 0;
    void fields(Fields& f) { f(heroId, level); }
};

// Each magic slot holds a skill, and perhaps a candidate that may take its place.
struct HeroMagicSlot {
    int32_t slot = 1, skill = 0, candidate = 0;
    void fields(Fields& f) { f(slot, skill, candidate); }
};
// With the defaults, slot 0 and take 0, this is a plain query; HeroMagicSlot itself starts from
// slot 1.
struct CG_Hero_Magic_OptMessage {
    static constexpr int type = 4676;
    Long heroId{};
    int32_t slot = 0, take = 0;  // 0 only asks
    void fields(Fields& f) { f(heroId, slot, take); }
};
struct GC_Hero_Magic_OptMessage {
    static constexpr int type = 4677;
    Long heroId{};
    std::vector<HeroMagicSlot> slots{};
    void fields(Fields& f) { f(heroId, slots); }
};
struct CG_Hero_Magic_RefreshMessage {
    static constexpr int type = 4678;
    Long heroId{};
    int32_t slot = 1;
    void fields(Fields& f) { f(heroId, slot); }
};
// Brings only the slot and its candidate, not the skill, unlike the whole slots in
// GC_Hero_Magic_OptMessage.
struct GC_Hero_Magic_RefreshMessage {
    static constexpr int type = 4679;
    Long heroId{};
    int32_t slot = 1, candidate = 0;
    void fields(Fields& f) { f(heroId, slot, candidate); }
};

// Opening and exchanging share this body, so both replies bring a list of the same form and differ
// only in their type number.
template <int Type>
struct HeroUpgradeMaterials {  // what the player holds of each
    static constexpr int type = Type;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(items); }
};
using CG_Hero_Material_OpenMessage = Empty<4682>;
using GC_Hero_Material_OpenMessage = HeroUpgradeMaterials<4683>;
struct CG_Hero_Material_ExchangeMessage {
    static constexpr int type = 4684;
    int32_t itemId = 0, count = 1;
    void fields(Fields& f) { f(itemId, count); }
};
using GC_Hero_Material_ExchangeMessage = HeroUpgradeMaterials<4685>;

using CG_Skin_GetInfoMessage = AboutHero<3840>;
struct GC_Skin_GetInfoMessage {
    static constexpr int type = 3841;
    struct Skin {
        // Counts from 0, so SHOWN is 0, which agrees with the shown state in HeroSkinBean;
        // NOT_OWNED is 3.
        enum State : int32_t { SHOWN, HIDDEN, OWNED, NOT_OWNED };
        int32_t skinCode = 0, state = NOT_OWNED;
        void fields(Fields& f) { f(skinCode, state); }
    };
    std::vector<Skin> skins{};
    void fields(Fields& f) { f(skins); }
};

struct CG_Skin_OptMessage {
    static constexpr int type = 3842;
    // Counts on from wear, so takeOff is 2, hide 3 and show 4. These numbers are what is sent, so
    // reordering the names changes the request.
    enum Option { wear = 1, takeOff, hide, show };
    Long heroId;
    int32_t skinCode = 0, option = show;
    void fields(Fields& f) { f(heroId, skinCode, option); }
};
// Takes its members and fields() from HeroSkinBean, so a change to that bean also changes this
// reply.
struct GC_Skin_OptMessage : HeroSkinBean {
    static constexpr int type = 3843;
};
