#pragma once
#include "manager/link/link.h"
#include "net/followUp.h"

// Mines that players rob with soldiers, and the battles of soldiers.
namespace LinkManager {

extern const Link toBattleHistory;

void toPlunderScene(int plunderType = 0, FollowUp::Refused refused = {});  // 0: as last time
void toCivilizationBattleScene();

// The clips of soldiers come in packages that the server names.
void loadSoldiers(const std::vector<std::string>& clips, Call loaded);

void toOpenPlunderScene(const std::vector<std::string>& clips, const auto&... mine) {
    constexpr Packages SCENE{"SoldierBattleAssets",
                             "soldierBattle/oreEffect_1 soldierBattle/oreEffect_2 soldierBattle/oreEffect_3 pvpScene"};
    Link{.load = SCENE}.then([=] { loadSoldiers(clips, [=] { Link{.scene = scenes::PLUNDER_SCENE}(mine...); }); });
}
void toSoldierBattleScene(const auto& battle, std::vector<std::string> clips = {}) {
    clips.insert(clips.begin(), {"soldierBattle/battleShowEff", "soldierBattle/other", "soldierBattle/meffect_013"});
    loadSoldiers(clips, [=] { Link{.scene = scenes::SOLDIERBATTLE_SCENE}(battle); });
}

// A line-up is chosen in two steps: the first asks the server for the player's soldiers, its answer takes the second.
using LineUp = std::vector<std::pair<int, Long>>;  // places and soldiers
using LineUpChosen = std::function<void(const LineUp&)>;
void toFormationPanel(int battleType, int oreType, LineUpChosen, Long battleLog = {});

struct RobbingState {
    int lastPlunderType = 0;
    LineUpChosen lineUpChosen{};  // of the latest first step
};
inline RobbingState Robbing;

void toOpenFormationPanel(const std::vector<std::string>& clips, const auto& soldiers, const auto& present) {
    loadSoldiers(clips, [=] { Link{.panel = 381}(Robbing.lineUpChosen, soldiers, present); });
}

}  // namespace LinkManager
