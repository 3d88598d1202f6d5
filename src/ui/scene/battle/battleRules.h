#pragma once

// What tells one kind of wave battle from another. They are all fought by BattleCore.
struct BattleRules {
    int bloodLimit = 10;                    // of the base
    int magicStart = 30, magicLimit = 50;   // the next wave of the same run starts with what is left
    int escapesLose = 0;                    // so many lose the battle, whatever blood is left; 0: only blood counts
    int unkilledLose = 0;                   // so many that got away or vanished lose it in the end; 0: any number may
    bool timed = false;                     // the scene ends it when time is over
    bool castByDoubleTap = false;           // on phones; elsewhere and otherwise by a click
    bool firepower = false;                 // the activity that makes skills free counts here
    double barLeft = 0, barRight = 10'000;  // clicks down there between them are meant for the skill bar
    bool hasPet = true, hasLord = true;
    double petSkillRight = 98, petSkillTop = 432;  // from the right edge; the home that is defended lies at the left
};

namespace battles {
inline constexpr BattleRules CAMPAIGN{.magicStart = 20,
                                      .magicLimit = 30,
                                      .escapesLose = 10,
                                      .castByDoubleTap = true,
                                      .firepower = true,
                                      .barLeft = 135,
                                      .barRight = 850},
    SPECIAL_COPY{.bloodLimit = 50,
                 .unkilledLose = 50,
                 .timed = true,
                 .petSkillRight = 162,  // below the skills that are items
                 .petSkillTop = 520},
    DIE_WAR{.bloodLimit = 15, .escapesLose = 15}, HIDE_PASS{.unkilledLose = 10, .hasPet = false};
}  // namespace battles
