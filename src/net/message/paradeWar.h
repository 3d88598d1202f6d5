/*
 * Carries a run from its start to its last wave. Between runs the panel shows progress and prizes,
 * and heroes and equipment are unlocked by code. StarLoad begins a run or resumes it; cards,
 * merging, placing, wearing and skills then change what the player fights with. StarBattle names
 * the wave, and EndBattle reports how it went and learns which one follows. Inside a run, heroes
 * and equipment go by their Long id, while the code tells what kind they are.
 */
#pragma once
#include "net/message/claimState.h"

// The battlefield run: waves that are fought with heroes, equipment and skills of the run's own.
struct WaveCode {  // map, difficulty and the wave's number from 1, as one number
    // Map 3, difficulty 2, wave 5 gives 3'000'000 + 20'000 + 5 = 3'020'005. The wave must stay
    // within 0 to 9999 and the difficulty within 0 to 99, or they spill into the part above. The
    // sum is made in 64 bits, but the result has to fit in 32: maps up to 2146 do with every such
    // difficulty and wave.
    static constexpr int32_t of(int32_t map, int32_t difficulty, int32_t wave = 1) {
        return int32_t(int64_t(map) * 1'000'000 + int64_t(difficulty) * 10'000 + wave);
    }
    static constexpr int32_t map(int32_t code) { return code / 1'000'000; }
    // Cuts off the map first: 3'020'005 leaves 20'005, and the division gives 2.
    static constexpr int32_t difficulty(int32_t code) { return code % 1'000'000 / 10'000; }
    static constexpr int32_t wave(int32_t code) { return code % 10'000; }
};

// One number under many ids; what it means, a code, a place or a wave, depends on the alias.
template <int Type>
struct ParadeNumber {
    static constexpr int type = Type;
    int32_t number = 0;
    void fields(Fields& f) { f(number); }
};
// A list of any entry type; each entry that is a struct lays itself out through its own fields().
template <int Type, class Entry>
struct ParadeList {
    static constexpr int type = Type;
    std::vector<Entry> list{};
    void fields(Fields& f) { f(list); }
};

// ---------------------------------------------------------------------------------------------------- between runs

using CG_Battle_Field_PanelMessage = Empty<3550>;
struct GC_Battle_Field_PanelMessage {
    static constexpr int type = 3551;
    int32_t curMapId = 0, curWaveId = 0, curMaxWaveId = 0, dayScore = 0;
    int32_t status = 0;  // 1: a run is under way
    int32_t lastHp = 0, freecount = 0;
    // The reward reply brings a list of the same type, so it can replace this one whole.
    std::vector<ClaimState> prizeStates{};
    void fields(Fields& f) { f(curMapId, curWaveId, curMaxWaveId, dayScore, status, lastHp, freecount, prizeStates); }
};
using CG_Battle_Field_RewardMessage = Empty<3576>;
using GC_Battle_Field_RewardMessage = ParadeList<3577, ClaimState>;  // the states of the prizes

struct ParadeUnlock {  // what is open may turn up in a run
    int32_t code = 0;
    bool isOpen = false;
    void fields(Fields& f) { f(code, isOpen); }
};
using CG_Battle_Field_OpenEquipListMessage = Empty<3558>;
using GC_Battle_Field_OpenEquipListMessage = ParadeList<3559, ParadeUnlock>;
using CG_Battle_Field_OpenEquipMessage = ParadeNumber<3560>;  // its code, as in the next three
using GC_Battle_Field_OpenEquipMessage = ParadeNumber<3561>;
using CG_Battle_Field_OpenHeroMessage = ParadeNumber<3564>;
using GC_Battle_Field_OpenHeroMessage = ParadeNumber<3565>;
using CG_Battle_Field_OpenHeroListMessage = Empty<3562>;
using GC_Battle_Field_OpenHeroListMessage = ParadeList<3563, ParadeUnlock>;

// ---------------------------------------------------------------------------------------------------------- the run

struct ParadeRecruit {
    // Names this one hero, where heroCode may be shared by several.
    Long id{};
    int32_t heroCode = 0;
    void fields(Fields& f) { f(id, heroCode); }
};
struct ParadeHeroBean : ParadeRecruit {
    int32_t xIndex = -1, yIndex = -1;  // -1: not on the map

    bool isPlaced() const { return xIndex >= 0 && yIndex >= 0; }
    // Hides the fields() of ParadeRecruit, so it has to name id and heroCode again, and first, to
    // begin with the same layout.
    void fields(Fields& f) { f(id, heroCode, xIndex, yIndex); }
};
struct ParadeEquipBean {
    Long id{};
    int32_t code = 0;
    Long heroId{};  // who wears it
    void fields(Fields& f) { f(id, code, heroId); }
};

struct CG_Battle_Field_StarLoadMessage {
    static constexpr int type = 3554;
    enum Kind : int32_t { NEW_RUN, GO_ON };
    // waveCode is built as in WaveCode; the default kind starts afresh, so resuming must be asked
    // for with GO_ON.
    int32_t waveCode = 0, kind = NEW_RUN;
    void fields(Fields& f) { f(waveCode, kind); }
};
struct GC_Battle_Field_StarLoadMessage {
    static constexpr int type = 3555;
    // Everything needed to set up the run again comes here except recruits and equipment, which
    // have requests of their own.
    int32_t waveCode = 0, lastHp = 0, coin = 0, score = 0, cardNum = 1;
    std::vector<ParadeHeroBean> heroes{};
    std::vector<int32_t> skills{};
    void fields(Fields& f) { f(waveCode, lastHp, coin, score, cardNum, heroes, skills); }
};
using CG_Battle_Field_HadHeroMessage = Empty<3552>;
using GC_Battle_Field_HadHeroMessage = ParadeList<3553, ParadeRecruit>;
using CG_Battle_Field_HadEquipMessage = Empty<3556>;
using GC_Battle_Field_HadEquipMessage = ParadeList<3557, ParadeEquipBean>;

// Request and reply share this layout, so the reply itself tells which hero went where. An
// untouched one takes him off.
template <int Type>
struct ParadePlacing {
    static constexpr int type = Type;
    Long id{};
    int32_t xIndex = -1, yIndex = -1;  // -1 takes him off
    void fields(Fields& f) { f(id, xIndex, yIndex); }
};
using CG_Battle_Field_HeroOptMessage = ParadePlacing<3580>;
using GC_Battle_Field_HeroOptMessage = ParadePlacing<3581>;
template <int Type>
struct ParadeWearing {
    static constexpr int type = Type;
    Long equipId{}, heroId{};  // no hero takes it off
    void fields(Fields& f) { f(equipId, heroId); }
};
using CG_Battle_Field_EquipOptMessage = ParadeWearing<3582>;
using GC_Battle_Field_EquipOptMessage = ParadeWearing<3583>;

struct CG_Battle_Field_SynthetizeMessage {
    static constexpr int type = 3570;
    int32_t heroCode = 0;
    // The heroes to be used up, by their Long id and not by code, since two of them may have the
    // same code.
    std::vector<Long> materials{};
    void fields(Fields& f) { f(heroCode, materials); }
};
// The layout is inherited: the id of the hero that came of it, then his code.
struct GC_Battle_Field_SynthetizeMessage : ParadeRecruit {
    static constexpr int type = 3571;
};

struct ParadeCard {
    enum Kind : int32_t { SOLD, HERO, EQUIPMENT };
    // A place that was bought stays in the list as SOLD, so the other cards keep the numbers by
    // which they are bought.
    int32_t kind = SOLD, code = 0, price = 0;
    void fields(Fields& f) { f(kind, code, price); }
};
// Kept on the client's side, with no id and no fields(). The card is a copy, so it stays as it was
// when the list is replaced.
struct ParadeCardAsked {  // what its purchase carries: by then the window may have closed, or a new wave dealt anew
    size_t place = 0;
    ParadeCard card{};
};
using CG_Battle_Field_CardMessage = ParadeNumber<3572>;  // always 0
struct GC_Battle_Field_CardMessage {
    static constexpr int type = 3573;
    int32_t cardNum = 1;  // the level of the cards
    std::vector<ParadeCard> cards{};
    void fields(Fields& f) { f(cardNum, cards); }
};
using CG_Battle_Field_CardOptMessage = ParadeNumber<3574>;  // the place of the card, from 0
struct GC_Battle_Field_CardOptMessage {
    static constexpr int type = 3575;
    int32_t kind = 0;
    // The purchased thing's own id, which later placing or wearing needs; the card itself had only
    // a code and a price.
    Long id{};
    int32_t code = 0;
    void fields(Fields& f) { f(kind, id, code); }
};
using CG_Battle_Field_CardLevelMessage = Empty<3578>;
struct GC_Battle_Field_CardLevelMessage {
    static constexpr int type = 3579;
    int32_t level = 1, coin = 0;
    void fields(Fields& f) { f(level, coin); }
};

struct CG_Battle_Field_SkillOptMessage {
    static constexpr int type = 3584;
    enum Operation : int32_t { LOOK, LEARN };
    // The skill matters for LEARN; LOOK leaves it at 0.
    int32_t operation = LOOK, skillId = 0;
    void fields(Fields& f) { f(operation, skillId); }
};
struct GC_Battle_Field_SkillOptMessage {
    static constexpr int type = 3585;
    // Both lists come in full, so they can replace the old ones without merging.
    std::vector<int32_t> owned{}, offered{};
    void fields(Fields& f) { f(owned, offered); }
};

// ------------------------------------------------------------------------------------------------------- its battles

using CG_Battle_Field_StarBattleMessage = ParadeNumber<3566>;  // the wave's code
using GC_Battle_Field_StarBattleMessage = Empty<3567>;
using CG_Battle_Field_SkillCastMessage = ParadeNumber<3586>;
using GC_Battle_Field_SkillCastMessage = Empty<3587>;

struct CG_Battle_Field_EndBattleMessage {
    static constexpr int type = 3568;
    int32_t waveCode = 0, result = 0, blood = 0, score = 0;  // the result is winNum or loseNum of GlobalVarData
    void fields(Fields& f) { f(waveCode, result, blood, score); }
};
struct GC_Battle_Field_EndBattleMessage {
    static constexpr int type = 3569;
    // Test for 0 before taking it apart with WaveCode, which would give map 0 and wave 0. After
    // 3'020'005 the next wave of the same map would be 3'020'006.
    int32_t wavecode = 0;  // that comes next; 0: the run is over
    int32_t maxwaveCode = 0, coin = 0, score = 0, freecount = 0, cardNum = 1;
    std::vector<ParadeEquipBean> equipList{};  // that it has brought
    void fields(Fields& f) { f(wavecode, maxwaveCode, coin, score, freecount, cardNum, equipList); }
};
