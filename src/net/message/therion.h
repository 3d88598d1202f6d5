#pragma once
#include "net/message/workShapes.h"

// The divine beast of a hero: its tree, five talents and four combos.
struct TherionTalent {
    int32_t slot = 0;  // 1 to 5
    Long Id{};
    int32_t soulId = 0, soulId2 = 0;  // the second has been rolled and not taken yet; 0: none
    void fields(Fields& f) { f(slot, Id, soulId, soulId2); }
};
struct TherionCombo {
    int32_t index = 0;  // 0 to 3
    Long Id{};
    std::vector<int32_t> item{};  // the kinds of talents that it needs
    void fields(Fields& f) { f(index, Id, item); }
};

using CG_THERION_GET_INFOMessage = AboutId<32531>;  // the hero
struct GC_THERION_GET_INFOMessage {
    static constexpr int type = 32532;
    std::vector<int32_t> steps{};
    std::vector<TherionTalent> talents{};
    std::vector<TherionCombo> combos{};
    void fields(Fields& f) { f(steps, talents, combos); }
};

using CG_THERION_DO_GODMessage = AboutNumber<32533>;  // the step
using GC_THERION_DO_GODMessage = Empty<32534>;

using CG_THERION_HERO_LISTMessage = AboutNumber<32535>;
using GC_THERION_HERO_LISTMessage = AboutIds<32536>;  // whose beast may be raised

using CG_THERION_MATERIAL_REMINDMessage = Empty<32537>;
struct GC_THERION_MATERIAL_REMINDMessage {
    static constexpr int type = 32538;
    int32_t material = 0, refreshItems = 0;
    void fields(Fields& f) { f(material, refreshItems); }
};

using GC_THERION_RESETMessage = Empty<32540>;

template <int Type>
struct TherionPart {  // a talent's slot, or a combo
    static constexpr int type = Type;
    Long heroId{}, id{};
    void fields(Fields& f) { f(heroId, id); }
};
using CG_THERION_REF_BOTTOMMessage = TherionPart<32541>;
struct GC_THERION_REF_BOTTOMMessage {
    static constexpr int type = 32542;
    int32_t talent = 0, unused = 0;
    void fields(Fields& f) { f(talent, unused); }
};
using CG_THERION_SURE_BOTTOMMessage = TherionPart<32543>;
using GC_THERION_SURE_BOTTOMMessage = Empty<32544>;

using CG_THERION_REF_RIGHTMessage = TherionPart<32545>;
struct GC_THERION_REF_RIGHTMessage {
    static constexpr int type = 32546;
    std::vector<int32_t> item{};
    void fields(Fields& f) { f(item); }
};

using CG_THERION_EAT_HORSEMessage = AboutIds<32547>;
using GC_THERION_EAT_HORSEMessage = AboutNumber<32548>;  // the material held now
