#pragma once
#include "net/message/warEnd.h"
#include "ui/scene/battle/battleCore.h"
#include "ui/scene/battle/monsterProgressBar.h"

// A wave of the campaign or a stage of a dungeon, fought on the player's own battlefield.
class BattleScene final : public Scene {
public:
    BattleScene();
    void enter() override;
    void exit() override;

    void updateSkills() { _core.updateSkills(); }
    void forceFightEnd();  // as a win: the wave was passed in another way

private:
    void playDialog();
    void dialogEnded();
    void heroesReady();
    void beginFight();
    void count(const MonsterDeath&);
    void report();
    void openResult();

    const BaseWarTemplateData* _curTemplate = nullptr;  // null: nobody knows what comes
    bool _hasSpoken = false, _heroesAreReady = false, _begun = false;
    std::vector<KilledMonster> _dieMonster;  // in a dungeon
    BattleCore _core;
    const Ref<MonsterProgressBar> _monsterProgressBar = make<MonsterProgressBar>();
    Life _wholeLife;
};
