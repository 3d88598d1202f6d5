#pragma once
#include "net/message/workShapes.h"

// The pet: its skills, the offerings that raise its level, and its stars.

using CG_DOGZY_OPENPANELMessage = AboutNumber<13630>;  // the tab, from 1; one of the next three answers
struct GC_DOGZ_STATE_OPENPANELMessage {
    static constexpr int type = 13631;
    int32_t petId = 0, pveSkillId = 0, pvpSkillId = 0, passiveSkillId = 0, attack = 0, speed = 0, hp = 0;
    void fields(Fields& f) { f(petId, pveSkillId, pvpSkillId, passiveSkillId, attack, speed, hp); }
};
struct GC_DOGZ_JISI_OPENPANELMessage {
    static constexpr int type = 13633;
    int32_t petId = 0;
    std::vector<Prize> held{};
    void fields(Fields& f) { f(petId, held); }
};
struct GC_DOGZ_STAR_OPENPANELMessage {
    static constexpr int type = 13635;
    int32_t star = 0, exp = 0;
    void fields(Fields& f) { f(star, exp); }
};

template <int Type>
struct PetDeed {  // asked with a count, answered with what it brought
    static constexpr int type = Type;
    int32_t id = 0, value = 1;
    void fields(Fields& f) { f(id, value); }
};
using CG_DOGZ_CHOICE_SKILLMessage = PetDeed<13636>;
using GC_DOGZ_CHOICE_SKILLMessage = PetDeed<13637>;
using CG_DOGZ_UP_SKILLMessage = PetDeed<13638>;
using GC_DOGZ_UP_SKILLMessage = PetDeed<13639>;
using CG_DOGZ_UNLOCKMessage = PetDeed<13640>;  // the passive skill
using GC_DOGZ_UNLOCKMessage = PetDeed<13641>;
using CG_DOGZ_JISHIMessage = PetDeed<13642>;  // an offering
using GC_DOGZ_JISHIMessage = PetDeed<13643>;
using CG_DOGZ_UP_STARMessage = PetDeed<13644>;
using GC_DOGZ_UP_STARMessage = PetDeed<13645>;
using CG_DOGZ_STRONG_STARMessage = PetDeed<13646>;  // fills the star's experience at once
using GC_DOGZ_STRONG_STARMessage = PetDeed<13647>;
using CG_DOGZ_ADD_STARMessage = PetDeed<13648>;
using GC_DOGZ_ADD_STARMessage = PetDeed<13649>;
