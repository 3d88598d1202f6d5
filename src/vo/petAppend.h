#pragma once
#include "data/pet.h"

// The player's pet.
struct PetAppendState {
    static constexpr bool PET_OPENED = true;
    static constexpr uint32_t LEVEL = 80;  // of the player, from which on he has it
    int id = 0;
    int pveSkillId = 201, pvpSkillId = 0, passiveSkillId = 0;  // of petSkillData
    int attack = 0, speed = 0, hp = 0;

    int pveId() const { return skillOf(pveSkillId); }  // the battle skills behind them; 0: none
    int pvpId() const { return skillOf(pvpSkillId); }

private:
    static int skillOf(int id) {
        const auto* row = petSkillData().find(id);
        return row ? row->skillId : 0;
    }
};
inline PetAppendState PetAppend;
