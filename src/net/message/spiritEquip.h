#pragma once
#include "net/message/aboutHero.h"

// The spirit equipment of a hero of the highest grades, which is his third skill.
template <int Type>
struct SpiritEquipState {
    static constexpr int type = Type;
    int32_t skillId = 0, held = 0;  // of what raises it
    void fields(Fields& f) { f(skillId, held); }
};
using CG_SPREQUP_INFOMessage = AboutHero<32526>;
using GC_SPREQUP_INFOMessage = SpiritEquipState<32527>;
using CG_SPREQUP_DOMessage = AboutHero<32528>;
using GC_SPREQUP_DOMessage = SpiritEquipState<32529>;
