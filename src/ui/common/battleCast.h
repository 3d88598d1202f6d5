#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

// Who takes part in the battle that is about to begin. The battle engine answers, so that loading needs nothing of it.
struct BattleCast {
    std::string monsterKind = "1";    // the package of the map's monsters
    std::vector<int> towerSkills{};   // of the heroes who stand in towers
    std::vector<int> paradeSkills{};  // in the main scene of the parade war alone
    std::optional<int> petSkillDomain{};
};
inline std::function<BattleCast()> battleCast = [] { return BattleCast(); };
